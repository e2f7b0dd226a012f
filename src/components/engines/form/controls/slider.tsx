import { SliderComponent, type SliderRange } from '@/components/widgets/inputs/SliderComponent';
import { readNumber } from '@/core/records/numbers';
import { type ControlProps, isEmpty } from '../inputs';

interface SliderOptions {
  minimum: number;
  maximum: number;
  step?: number;
  /** At the least of its track nothing has been measured: the field then holds 0. A lower number can be typed. */
  emptyAtMinimum?: boolean;
  whole?: boolean;
}

export const rangeOf = ({ minimum, maximum, emptyAtMinimum, whole }: SliderOptions): SliderRange => ({
  minimumValue: minimum,
  maximumValue: maximum,
  emptyAtMinimum,
  whole,
});

/**
 * A measured number, which the service also sends as text. Nothing measured is 0 where the bounds allow it. What is
 * typed and can't be taken is held as text, and keeps the form from being sent.
 */
export function SliderControl({ field, title, value, stored, write }: ControlProps<SliderOptions>) {
  const { minimum, step = 1, emptyAtMinimum = false } = field;
  const none = minimum > 0 && !emptyAtMinimum ? null : 0;
  const held = readNumber(value as string | number | null | undefined) ?? none;
  const shown = emptyAtMinimum && held === 0 ? null : held;
  return (
    <SliderComponent
      {...rangeOf(field)}
      label={title}
      step={step}
      value={shown}
      assumed={shown !== null && isEmpty(value)}
      draft={typeof value === 'string' && value !== stored ? value : undefined}
      onDraft={write}
      onChange={([next]) => write(next ?? (isEmpty(stored) && !emptyAtMinimum ? stored : none))}
    />
  );
}
