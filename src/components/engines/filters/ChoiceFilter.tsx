import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { PickFilter, type PickFilterProps } from './PickFilter';

interface Entry<Id> {
  id: Id;
  adi?: string | null;
}

interface ChoiceFilterProps<Id> extends Omit<PickFilterProps, 'value'> {
  choices: readonly Entry<Id>[] | undefined;
  /** Stands before the others, whether or not their list is there. */
  first?: Entry<Id>;
  picked: Id | undefined;
  /** Called without an id when the pick is taken back. */
  onPick: (id: Id | undefined) => void;
  /** One of the choices always holds: a press opens the sheet instead of taking the pick back. */
  always?: boolean;
}

/** Narrows a list to one entry of a short list, usually a code list. */
export function ChoiceFilter<Id extends number | string>({
  choices = [],
  first,
  picked,
  onPick,
  always = false,
  ...entry
}: ChoiceFilterProps<Id>) {
  const entries = first ? [first, ...choices] : choices;
  // A pick narrows the list also where the choices don't name it.
  const unnamed = always || picked === undefined || picked === '' ? undefined : '-';
  return (
    <PickFilter
      {...entry}
      value={entries.find(({ id }) => id === picked)?.adi || unnamed}
      onClear={always ? undefined : () => onPick(undefined)}
      renderPicks={(close) => (
        <>
          {entries.map(({ id, adi }) => (
            <ChoiceRow
              key={id}
              text={adi ?? ''}
              chosen={id === picked}
              onPress={() => {
                onPick(id);
                close();
              }}
            />
          ))}
          <NoChoices choices={choices} />
        </>
      )}
    />
  );
}
