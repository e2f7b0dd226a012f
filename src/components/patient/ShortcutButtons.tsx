/*
 * Draws a row of four buttons that lead to the patient's result lists. It has two looks, chosen by
 * params: tiles under a title on a record's tab, or an underlined row that marks the current list
 * on top of a list. A press navigates with the button's own parameters, a shortcut mark and the
 * patient's panel, so that the next list gets the same patientData as this row.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { IconComponent } from '@/components/widgets/basics/Label';
import { Label } from '@/components/widgets/basics/Label';
import { staysChosen } from '@/components/widgets/basics/staysChosen';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import type { PatientPanel } from '@/core/records/patient';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface ShortcutButtonsProps {
  /** 1 on a record's tab, under a title; 2 on top of one of the four lists. */
  params?: 1 | 2;
  /** The number of the list on view. */
  selected?: number;
  /**
   * When false, the whole row fades and the buttons take no presses; the row keeps its place.
   */
  isEnable?: boolean;
  patientData?: PatientPanel;
}

/**
 * The order is part of the contract with callers: selected counts these entries from 1, so moving
 * one would mark the wrong button. The route also serves as the React key and must stay unique.
 */
const buttons: { caption: string; icon: IconComponent; route: RouteName; params?: object }[] = [
  { caption: 'Laboratuvar', icon: Icons.Laboratuvar, route: 'LabList' },
  { caption: 'Radyoloji', icon: Icons.Radyoloji, route: 'RadiologyList' },
  { caption: 'Hizmet Listesi', icon: Icons.HizmetListesi, route: 'ServiceList' },
  {
    caption: 'Konsultasyon',
    icon: Icons.Konsultasyon,
    route: 'ConsultationList',
    params: { isEhu: false, step: 1 },
  },
];

/** The way to the patient's four result lists, and from each of them to the others. */
export function ShortcutButtons({
  params: place = 1,
  selected,
  isEnable = true,
  patientData,
}: ShortcutButtonsProps) {
  // Leaving params out gives 1, the look with tiles.
  const onTab = place === 1;
  return (
    <View style={!isEnable && styles.disabled}>
      {onTab && <Label text="Hızlı Erişim" type="mediumExtraBold" containerStyle={styles.title} />}
      <View style={[styles.row, onTab ? styles.tiles : styles.underlined]}>
        {buttons.map(({ caption, icon: Icon, route, params }, index) => {
          // The index counts from 0 and selected from 1: a selected of 3 marks index 2, Hizmet
          // Listesi. On a tab no button is marked, even if selected is given.
          const isSelected = !onTab && selected === index + 1;
          return (
            <Pressable
              key={route}
              accessibilityRole="button"
              accessibilityLabel={caption}
              {...staysChosen(isSelected)}
              disabled={!isEnable}
              onPress={() => navigate(route, { ...params, shortcut: 1, patientData })}
              style={({ pressed }) => [
                styles.button,
                !onTab && styles.ownWidth,
                isSelected && styles.selected,
                pressed && styles.pressed,
              ]}
            >
              <View style={onTab && styles.tile}>
                <Icon width={20} height={20} fill={onTab || isSelected ? colors.NeonBlue : '#8EA0AC'} />
              </View>
              <Label
                text={caption}
                numberOfLines={1}
                style={[styles.caption, { color: onTab ? '#5f6b76' : isSelected ? '#356FFF' : '#8EA0AC' }]}
              />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The outer margin of -4 cancels the 4 at each tile's side. The first and last tiles thus reach
 * the row's edges, while two neighbours stand 8 apart.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.3 },
  title: { marginTop: 8, marginBottom: 8 },
  row: { flexDirection: 'row' },
  /** The gaps are the tiles' own margins, so that a caption may be wider than its tile. */
  tiles: { marginHorizontal: -4 },
  underlined: { marginBottom: 10, borderBottomWidth: 0.5, borderColor: colors.LightGray },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 48,
    paddingBottom: 4,
  },
  /** Equal shares would let the longer captions touch on a narrow phone. */
  ownWidth: { flexBasis: 'auto' },
  selected: { borderBottomWidth: 1, borderColor: '#356FFF' },
  pressed: { opacity: 0.6 },
  tile: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    marginHorizontal: 4,
    borderRadius: 10,
    backgroundColor: colors.LightBlue,
  },
  caption: { fontSize: 11, fontWeight: '500' },
});
