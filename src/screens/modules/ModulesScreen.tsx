import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomHeader } from '@/components/CustomHeader';
import { Label } from '@/components/Label';
import { navigate } from '@/core/navigation/navigate';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { AppWidth, defaultTheme } from '@/core/theme';
import { modulesOf } from './moduleTiles';

const { colors } = defaultTheme;

/** One tile for each hospital module that the user may use. */
export function ModulesScreen() {
  const tiles = modulesOf(useAppSelector((state) => state.appState.user));
  const moduleList = tiles.map(({ adi, id }) => ({ key: adi, title: adi, id }));

  return (
    <View style={styles.screen}>
      <CustomHeader headerText={t('Modules')} style={styles.header} />
      <ScrollView contentContainerStyle={styles.grid} showsVerticalScrollIndicator={false}>
        {tiles.map(({ adi, icon: Icon }, activeTab) => (
          <Pressable
            key={adi}
            style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
            onPress={() => navigate('ModulesTabsScreen', { activeTab, moduleList })}
            accessibilityRole="button"
            accessibilityLabel={adi}
          >
            <Label text={adi} type="mediumBold" />
            <View style={styles.circle}>
              <Icon width={ICON} height={ICON} fill={colors.NeonBlue} />
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

// Two tiles side by side on a phone; a tablet has room for more of them rather than for larger ones.
const MEASURE = Math.min(AppWidth, 500);
const TILE = MEASURE * 0.42;
const GAP = MEASURE * 0.05;
const COLUMNS = Math.floor((AppWidth - 20 + GAP) / (TILE + GAP));
const WIDTH = COLUMNS * (TILE + GAP) - GAP;
const CIRCLE = TILE * 0.37;
const ICON = CIRCLE * 0.7;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.White },
  header: { alignSelf: 'center', width: WIDTH },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    gap: GAP,
    width: WIDTH,
    paddingTop: 10,
    paddingBottom: 24,
  },
  tile: {
    width: TILE,
    height: MEASURE * 0.27,
    justifyContent: 'space-between',
    padding: 12,
    borderRadius: 15,
    backgroundColor: colors.White,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.12)',
  },
  pressed: { opacity: 0.7 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.LightBlue,
  },
});
