import { readNumber } from '@/core/records/numbers';
import { SliderComponent } from '../../SliderComponent';
import type { ControlProps } from '../inputs';

interface SliderOptions {
  minimum: number;
  maximum: number;
  step?: number;
  /** At its minimum nothing has been measured: the field then holds 0 and shows no value. */
  emptyAtMinimum?: boolean;
  /** Less than the minimum can be typed, down to this number. */
  typedMinimum?: number;
}

/** A measured number, which the service also sends as text. Nothing measured is 0 where the bounds allow it. */
export function SliderControl({ field, title, value, write }: ControlProps<SliderOptions>) {
  const { minimum, maximum, step = 1, emptyAtMinimum = false, typedMinimum } = field;
  const none = minimum > 0 && !emptyAtMinimum ? null : 0;
  const held = readNumber(value as string | number | null | undefined) ?? none;
  return (
    <SliderComponent
      label={title}
      value={emptyAtMinimum && held === 0 ? null : held}
      minimumValue={minimum}
      maximumValue={maximum}
      step={step}
      emptyAtMinimum={emptyAtMinimum}
      typedMinimum={typedMinimum}
      onChange={([next]) => write(next ?? none)}
    />
  );
}
