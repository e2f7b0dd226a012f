import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Inputs, isSet } from '@/components/engines/form/inputs';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { numberText } from '@/core/records/numbers';
import type { EnumItem } from '@/core/records/person';

interface ViewLine {
  title: string;
  key: string;
  kind: 'text' | 'number' | 'flag' | 'list';
  visible: (record: Inputs) => boolean;
}

const line =
  (kind: ViewLine['kind']) =>
  (title: string, key: string, visible = isSet(key)): ViewLine => ({ kind, title, key, visible });

// The lines of a stored record, each shown while its field says something, unless told otherwise.

/** A text or a number with its caption. */
export const written = line('text');
/** A number that the service may keep as text. */
export const measured = line('number');
/** The caption itself; ticked, unless the answer was no. */
export const flagged = line('flag');
/** A caption over the names of the chosen codes. */
export const listed = line('list');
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

/** A stored assessment, to read only: what was left open doesn't show. */
export const RecordView = ({ lines, record }: { lines: readonly ViewLine[]; record: Inputs }) =>
  lines
    .filter(({ visible }) => visible(record))
    .map(({ kind, title, key }, index) => (
      <Fragment key={index}>
        {kind === 'text' && <DetailRow label={title} value={record[key] as string} />}
        {kind === 'number' && <DetailRow label={title} value={numberText(record[key] as string)} />}
        {kind === 'flag' && <Cards names={[title]} ticked={isSet(key)(record)} />}
        {kind === 'list' && (
          <>
            {title !== '' && <Label text={title} type="normalBold" containerStyle={styles.caption} />}
            <Cards names={((record[key] ?? []) as EnumItem[]).map(({ adi }) => adi)} />
          </>
        )}
      </Fragment>
    ));

const styles = StyleSheet.create({
  caption: { marginTop: 16 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  card: { flexGrow: 1, flexBasis: 240, minHeight: 44, paddingVertical: 8, marginVertical: 4 },
});
