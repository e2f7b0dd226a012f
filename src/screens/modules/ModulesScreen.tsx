import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomHeader } from '@/components/widgets/basics/CustomHeader';
import { Label } from '@/components/widgets/basics/Label';
import { navigate } from '@/core/navigation/navigate';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { defaultTheme, useAppWidth } from '@/core/theme';
import { getModulList } from './moduleTiles';

const { colors } = defaultTheme;

/** One tile for each hospital module that the user may use. */
export function ModulesScreen() {
  const tiles = getModulList(useAppSelector((state) => state.appState.user));
  const moduleList = tiles.map(({ adi, id }) => ({ key: adi, title: adi, id }));
  const { grid, tile, circle, icon } = measuresFor(useAppWidth());

  return (
    <View style={styles.screen}>
      <CustomHeader headerText={t('Modules')} style={[styles.header, { width: grid.width }]} />
      <ScrollView contentContainerStyle={[styles.grid, grid]} showsVerticalScrollIndicator={false}>
        {tiles.map(({ adi, icon: Icon }, activeTab) => (
          <Pressable
            key={adi}
            style={({ pressed }) => [styles.tile, tile, pressed && styles.pressed]}
            onPress={() => navigate('ModulesTabsScreen', { activeTab, moduleList })}
            accessibilityRole="button"
            accessibilityLabel={adi}
          >
            <Label text={adi} type="mediumBold" />
            <View style={[styles.circle, circle]}>
              <Icon width={icon} height={icon} fill={colors.NeonBlue} />
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/** Two tiles side by side on a phone; a tablet has room for more of them rather than for larger ones. */
function measuresFor(appWidth: number) {
  const measure = Math.min(appWidth, 500);
  const tile = measure * 0.42;
  const gap = measure * 0.05;
  const columns = Math.floor((appWidth - 20 + gap) / (tile + gap));
  const circle = tile * 0.37;
  return {
    // Rounded up, or the last tile of a row could miss its place by a fraction of a point.
    grid: { gap, width: Math.ceil(columns * (tile + gap) - gap) },
    // Large text widens its tile: a name is one word as a rule.
    tile: { minWidth: tile, minHeight: measure * 0.27 },
    circle: { width: circle, height: circle, borderRadius: circle / 2 },
    icon: circle * 0.7,
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.White },
  header: { alignSelf: 'center', maxWidth: '100%' },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    maxWidth: '100%',
    paddingTop: 10,
    paddingBottom: 24,
  },
  tile: {
    justifyContent: 'space-between',
    gap: 4,
    maxWidth: '100%',
    padding: 12,
    borderRadius: 15,
    backgroundColor: colors.White,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.12)',
  },
  pressed: { opacity: 0.7 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.LightBlue,
  },
});
