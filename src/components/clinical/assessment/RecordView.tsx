import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Inputs, isEmpty, isSet } from '@/components/engines/form/inputs';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { numberText } from '@/core/records/numbers';
import type { EnumItem } from '@/core/records/person';

interface ViewLine {
  title: string;
  key: string;
  kind: 'text' | 'number' | 'answer' | 'flag' | 'list' | 'each' | 'names' | 'pair';
  visible: (record: Inputs) => boolean;
  /** What a pair is made of. */
  halves?: readonly ViewLine[];
}

const line =
  (kind: ViewLine['kind']) =>
  (title: string, key: string, visible = isSet(key)): ViewLine => ({ kind, title, key, visible });

// The lines of a stored record, each shown while its field says something, unless told otherwise.

/** A text or a number with its caption. */
export const written = line('text');
/** A number that the service may keep as text. */
export const measured = line('number');
/** "Evet" or "Hayır", once it has been answered. */
export const yesOrNo = (
  title: string,
  key: string,
  visible: ViewLine['visible'] = (record) => !isEmpty(record[key]),
) => line('answer')(title, key, visible);
/** The caption itself; ticked, unless the answer was no. */
export const flagged = line('flag');
/** A caption over the names of the chosen codes. */
export const listed = line('list');
/** The same with the caption over every name. */
export const eachListed = line('each');
/** The same with the names as plain texts. */
export const named = line('names');
/** Two lines side by side. Each keeps its place, also where the other doesn't show. */
export const paired = (...halves: [ViewLine, ViewLine]): ViewLine => ({
  ...line('pair')('', '', (record) => halves.some(({ visible }) => visible(record))),
  halves,
});
/** A caption for the lines that follow. */
export const caption = (title: string, visible: ViewLine['visible']) => line('list')(title, '', visible);

/** One below the other on a phone, side by side where there is room. */
const Cards = ({ names, ticked = true }: { names: readonly string[]; ticked?: boolean }) => (
  <View style={styles.cards}>
    {names.map((name, index) => (
      <SelectableCard
        key={index}
        type="row"
        hasCheckbox
        selected={ticked}
        disabled
        text={name}
        containerStyle={styles.card}
      />
    ))}
  </View>
);

function Line({ line: { kind, title, key, halves }, record }: { line: ViewLine; record: Inputs }) {
  if (kind === 'text') return <DetailRow label={title} value={record[key] as string} />;
  if (kind === 'number') return <DetailRow label={title} value={numberText(record[key] as string)} />;
  if (kind === 'answer') return <DetailRow label={title} value={isSet(key)(record) ? 'Evet' : 'Hayır'} />;
  if (kind === 'flag') return <Cards names={[title]} ticked={isSet(key)(record)} />;
  if (halves)
    return (
      <View style={styles.pair}>
        {halves.map((half) => (
          <View key={half.key} style={styles.half}>
            <RecordView lines={[half]} record={record} />
          </View>
        ))}
      </View>
    );

  const names = ((record[key] ?? []) as EnumItem[]).map(({ adi }) => adi);
  return (kind === 'each' ? names.map((name) => [name]) : [names]).map((group, place) => (
    <Fragment key={place}>
      {title !== '' && <Label text={title} type="normalBold" containerStyle={styles.caption} />}
      {kind === 'names' ? (
        group.map((name, index) => <Label key={index} text={name} type="normalMedium" />)
      ) : (
        <Cards names={group} />
      )}
    </Fragment>
  ));
}

/** A stored assessment, to read only: what was left open doesn't show. */
export const RecordView = ({ lines, record }: { lines: readonly ViewLine[]; record: Inputs }) =>
  lines.map((line, index) => line.visible(record) && <Line key={index} line={line} record={record} />);

const styles = StyleSheet.create({
  caption: { marginTop: 16 },
  pair: { flexDirection: 'row', columnGap: 12 },
  half: { flex: 1 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  card: { flexGrow: 1, flexShrink: 1, flexBasis: 240, minHeight: 44, paddingVertical: 8, marginVertical: 4 },
});
