import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { PickFilter, type PickFilterProps } from './PickFilter';

interface ChoiceFilterProps<Id> extends Omit<PickFilterProps, 'value'> {
  choices: readonly { id: Id; adi: string }[] | undefined;
  picked: Id | undefined;
  /** Called without an id when the pick is taken back. */
  onPick: (id: Id | undefined) => void;
  /** One of the choices always holds: a press opens the sheet instead of taking the pick back. */
  always?: boolean;
}

/** Narrows a list to one entry of a short list, usually a code list. */
export function ChoiceFilter<Id extends number | string>({
  choices = [],
  picked,
  onPick,
  always = false,
  ...entry
}: ChoiceFilterProps<Id>) {
  // A pick narrows the list also where the choices don't name it.
  const unnamed = always || picked === undefined || picked === '' ? undefined : '-';
  return (
    <PickFilter
      {...entry}
      value={choices.find(({ id }) => id === picked)?.adi || unnamed}
      onClear={always ? undefined : () => onPick(undefined)}
      renderPicks={(close) => (
        <>
          {choices.map(({ id, adi }) => (
            <ChoiceRow
              key={id}
              text={adi}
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
