import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { wayToAskAgain } from '@/core/codeLists';
import { type Choice, type ControlProps, includesId, isTicked } from '../inputs';

interface ChecksOptions {
  /** A code list's name, or the choices themselves. */
  choices: string | readonly Choice[];
  /** The input of the first choice, of the second …; further choices have none and don't show. */
  inputs: readonly string[];
  /** A ticked input holds its choice's id and an unticked one nothing, in place of 1 and 0. */
  holdsId?: boolean;
}

/** Cards to tick, each with an input of its own. */
export const ChecksControl = ({ field, inputs, change, choices }: ControlProps<ChecksOptions>) => {
  const askAgain = wayToAskAgain(choices);
  if (askAgain) return <LoadFailure onRetry={askAgain} />;
  return choices.slice(0, field.inputs.length).map(({ id, adi }, place) => {
    const key = field.inputs[place] ?? '';
    const ticked = field.holdsId ? includesId(inputs[key], id) : isTicked(inputs[key]);
    return (
      <SelectableCard
        key={id}
        type="row"
        hasCheckbox
        text={adi}
        selected={ticked}
        onPress={() => change({ [key]: field.holdsId ? (ticked ? undefined : id) : Number(!ticked) })}
      />
    );
  });
};
