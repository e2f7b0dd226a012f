import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/Label';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { LabResultRow, Range } from './labResultRows';

interface RangeLook {
  text: string;
  cell: string;
  icon: string;
}

export const rangeLooks: Record<Range, RangeLook> = {
  above: { text: '#ff4466', cell: '#ffd8e3', icon: '#ff7e96' },
  below: { text: '#3e4df9', cell: '#dcdafe', icon: '#9683ff' },
  within: { text: '#000', cell: '#D0CFD1', icon: '#5D5B5C' },
};

/** The service's level codes: slightly or far, up or down. */
const levels = [
  { icon: Icons.MediumLevelVector, range: 'within' },
  { icon: Icons.LowLevelArrowDown, range: 'below' },
  { icon: Icons.LowLevelArrowUp, range: 'above' },
  { icon: Icons.HighLevelArrowUp, range: 'above' },
  { icon: Icons.HighLevelArrowDown, range: 'below' },
] as const;

/** Without a level of the service the arrow follows the reference range. */
const levelOf = ({ seviye, renk }: LabResultRow) =>
  levels[seviye ?? -1] ?? (levels.find(({ range }) => range === renk) as (typeof levels)[number]);

/** The arrow of a result in the colour of its range. */
export function LevelIcon({ result }: { result: LabResultRow }) {
  const { icon: Icon } = levelOf(result);
  return <Icon width={17} height={27} fill={rangeLooks[result.renk].icon} />;
}

const words: Record<Range, string> = { above: 'Yüksek', below: 'Düşük', within: '' };

/** Says in a word what colour and arrow say, so that nobody has to tell colours apart. */
export function RangeWord({ result }: { result: LabResultRow }) {
  const range = result.renk === 'within' ? levelOf(result).range : result.renk;
  if (range === 'within') return null;
  return (
    <View style={[styles.word, { backgroundColor: rangeLooks[range].text }]}>
      <Label text={words[range]} type="LabelLabel2" style={styles.wordText} />
    </View>
  );
}

const styles = StyleSheet.create({
  word: { flexShrink: 0, paddingHorizontal: 8, paddingVertical: 1, borderRadius: 10 },
  wordText: { color: defaultTheme.colors.White },
});
