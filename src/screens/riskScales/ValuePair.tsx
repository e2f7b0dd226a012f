/*
 * Draws two captioned values side by side as one box split down the middle. Place in the tuple,
 * not content, decides the look: the first gets the rounded left edge and the strong fill, the
 * second the rounded right edge and the pale one. A null or undefined value shows as '-', while 0
 * is printed as 0.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';

/**
 * The caption is both the text key and the React key, so the two captions of a pair must differ.
 */
interface Value {
  caption: string;
  value: string | number | null | undefined;
}

/** Two values that belong together, joined under their captions; the first one weighs more. */
export const ValuePair = ({ values }: { values: readonly [Value, Value] }) => (
  <View style={styles.pair}>
    {values.map(({ caption, value }, place) => (
      <View key={caption} style={styles.side}>
        <Label text={t(caption)} type="small" style={styles.caption} />
        <View style={[styles.box, place === 0 ? styles.first : styles.second]}>
          <Label
            text={String(value ?? '-')}
            type="descriptionBold"
            style={{ color: place === 0 ? colors.White : colors.NeonBlue, textAlign: 'center' }}
          />
        </View>
      </View>
    ))}
  </View>
);

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', marginVertical: 12 },
  side: { flex: 1, gap: 4 },
  caption: { color: colors.DimGray },
  box: { flexGrow: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center', padding: 8 },
  first: { borderTopLeftRadius: 14, borderBottomLeftRadius: 14, backgroundColor: colors.NeonBlue },
  second: { borderTopRightRadius: 14, borderBottomRightRadius: 14, backgroundColor: colors.LightBlue },
});
