import { useEffect, useState } from 'react';
import { TextField } from '@/components/widgets/inputs/TextField';
import { NoResultSearch } from '@/components/widgets/lists/NoResultSearch';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { toggled } from '@/components/widgets/pickers/picks';
import { dropdownSearch } from '@/components/widgets/pickers/SelectBottomSheet';
import { isFoundBy } from '@/core/texts';
import { PickFilter } from './PickFilter';

/** A unit, store, person … that a list can be narrowed to. */
export interface Choice {
  id: number;
  adi?: string | null;
}

interface ChoicesProps {
  choices: readonly Choice[] | null | undefined;
  picked: readonly Choice[];
  /** Gets all that is picked by then, in the order of the picks. */
  onPick: (picked: Choice[]) => void;
  /** A pick adds to those before it, or takes itself back. */
  several?: boolean;
  /** The service searches; `choices` are what it found. */
  onSearch?: (text: string) => void;
  /** Of the search field. */
  placeholder?: string;
  /** The sheet looks like that of a drop-down. */
  dropdown?: boolean;
}

interface RecordFilterProps extends ChoicesProps {
  caption: string;
  /** Title of the sheet; the caption unless told otherwise. */
  header?: string;
}

/** Narrows a list to one or several of many records, found by their names. A press on a filled line empties it. */
export const RecordFilter = ({ caption, header = caption, ...props }: RecordFilterProps) => (
  <PickFilter
    caption={caption}
    header={header}
    height={props.dropdown ? '60%' : '70%'}
    value={props.picked.map(({ adi }) => adi || '-').join(', ')}
    onClear={() => props.onPick([])}
    renderPicks={(close) => <Choices {...props} close={close} />}
  />
);

function Choices({
  choices,
  picked,
  onPick,
  several = false,
  onSearch,
  placeholder = 'Arama',
  dropdown = false,
  close,
}: ChoicesProps & { close: () => void }) {
  const [text, setText] = useState('');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the search ends with the sheet, whose field opens empty
  useEffect(() => () => onSearch?.(''), []);
  const rows = (choices ?? []).filter(({ adi }) => onSearch || !text || isFoundBy(adi ?? '', text));
  const pick = (row: Choice) => {
    onPick(several ? toggled(picked, row, ({ id }) => id) : [row]);
    if (!several) close();
  };
  return (
    <>
      <TextField
        {...(dropdown ? dropdownSearch : { placeholder })}
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          onSearch?.(typed);
        }}
      />
      <NoChoices choices={choices}>{choices && rows.length === 0 && <NoResultSearch />}</NoChoices>
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          const row = rows[index] as Choice;
          return (
            <ChoiceRow
              key={row.id}
              text={row.adi ?? ''}
              chosen={picked.some(({ id }) => id === row.id)}
              multiple={several}
              square={several && !dropdown}
              type={dropdown ? 'mediumBold' : undefined}
              onPress={() => pick(row)}
            />
          );
        }}
      />
    </>
  );
}
