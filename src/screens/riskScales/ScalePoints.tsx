/*
 * Lists the points of a pressure scale: under each item its possible answers with what they count,
 * then the ranges of the total with the risk they stand for. Items and ranges come from the
 * scale's definition, the answers from code lists, and an answer's id is itself its points.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import type { EnumItem } from '@/core/records/person';
import { northampton, norton, type PressureScale } from '@/core/scores';
import { defaultTheme } from '@/core/theme';

const Line = ({ text, value }: { text: string; value: string | number }) => (
  <View style={styles.line}>
    <Label text={text} type="small" containerStyle={styles.text} />
    <Label text={value} type="smallBold" />
  </View>
);

/** What each answer counts, and what the total comes to. */
function ScalePoints({ scale: { items, bands } }: { scale: PressureScale }) {
  // The keys built here must match those used to read `lists` below; a list that isn't there
  // leaves its item with only a caption.
  const lists: Record<string, EnumItem[]> = useCodeLists(items.map(([, , codes]) => `enumByType/${codes}`));
  return (
    <>
      {items.map(([field, caption, codes]) => (
        <View key={field} style={styles.item}>
          <Label text={caption} type="mediumBold" />
          {lists[`enumByType/${codes}`]?.map(({ id, adi }) => (
            <Line key={id} text={adi} value={id} />
          ))}
        </View>
      ))}
      <MissingNames lists={Object.values(lists)} />
      <Label text="Toplam Puan" type="mediumBold" />
      {bands.map(([from, risk], place) => {
        // Ranges have to be ordered from the highest down, as each one ends a point below the one
        // before it. With starts of 20 and 15, say, the first reads "20 ve üzeri" and the second
        // "15-19".
        const above = bands[place - 1]?.[0];
        return <Line key={from} text={risk} value={above ? `${from}-${above - 1}` : `${from} ve üzeri`} />;
      })}
    </>
  );
}

export const NortonPoints = () => <ScalePoints scale={norton} />;
export const NorthamptonPoints = () => <ScalePoints scale={northampton} />;

const styles = StyleSheet.create({
  item: { marginBottom: 16 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: defaultTheme.colors.Solitude50,
  },
  text: { flex: 1 },
});
