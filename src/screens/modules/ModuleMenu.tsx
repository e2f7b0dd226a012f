/*
 * Draws the buttons of a module's menu and follows the pressed one, unless its guard turns the
 * user away. The rows come from menus by name, and menuScreens wraps some of those names as
 * screens without props.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { defaultTheme } from '@/core/theme';
import { type MenuRow, menus } from './menus';
import { NavigationButton } from './NavigationButton';

/** The menu of one module, by its name. */
export function ModuleMenu({ name }: { name: string }) {
  const user = useAppSelector((state) => state.appState.user);
  // A name that menus doesn't know gives undefined, which leaves the screen empty instead of
  // failing.
  const menu = menus[name];
  // Runs when the menu appears or changes. The arrow passes the result of onShown back to React,
  // so a function returned from it serves as the cleanup.
  useEffect(() => menu?.onShown?.(), [menu]);

  // The guard is asked at the press, with the user of the latest render; rows without one navigate
  // at once.
  const open = ({ route, params, guard }: MenuRow) =>
    guard && !guard.allows(user) ? notice('Uyarı', guard.refusal) : navigate(route, params);

  // Captions serve as keys, so they must be unique within a menu.
  return (
    <ScrollView style={styles.menu} contentContainerStyle={styles.rows}>
      {menu?.rows.map((row) => (
        <NavigationButton
          key={row.caption}
          title={row.caption}
          background={row.background}
          onPress={() => open(row)}
        />
      ))}
    </ScrollView>
  );
}

const menuScreen = (name: string) => () => <ModuleMenu name={name} />;

/** Some menus are also screens of their own. */
export const menuScreens = {
  PatientArrivalScreen: menuScreen('Hasta Geliş'),
  PoliclinicScreen: menuScreen('Poliklinik'),
  ClinicScreen: menuScreen('Klinik'),
  XrayScreen: menuScreen('Görüntüleme'),
  NuclearMedicineScreen: menuScreen('Nükleer Tıp'),
  HemodialysisScreen: menuScreen('Hemodiyaliz'),
  PharmacyScreen: menuScreen('Eczane'),
};

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: defaultTheme.colors.White },
  rows: { paddingBottom: 24 },
});
