import type { ControlProps } from '../inputs';
import { BarControl } from './bar';
import { CheckControl } from './check';
import { ChecksControl } from './checks';
import { DateControl } from './date';
import { FacesControl } from './faces';
import { GuideControl } from './guide';
import { LabelControl } from './label';
import { DynamicFormBottomSheet } from './lookup';
import { NumberControl } from './number';
import { PickControl } from './pick';
import { QuestionControl } from './question';
import { SearchControl } from './search';
import { SliderControl } from './slider';
import { TextControl } from './text';
import { TickControl } from './tick';
import { TimeControl } from './time';
import { ValueControl } from './value';

/** Every kind of field. A new kind is a new control and a line here. */
export const FormItemTypes = {
  text: TextControl,
  number: NumberControl,
  slider: SliderControl,
  date: DateControl,
  time: TimeControl,
  pick: PickControl,
  check: CheckControl,
  checks: ChecksControl,
  tick: TickControl,
  question: QuestionControl,
  search: SearchControl,
  lookup: DynamicFormBottomSheet,
  value: ValueControl,
  label: LabelControl,
  guide: GuideControl,
  bar: BarControl,
  faces: FacesControl,
  /** An empty place in a row, or an empty line. */
  gap: (_field: ControlProps) => null,
};
