import { useRef } from 'react';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DatePicker, type DatePickerProps } from '@/components/widgets/pickers/DatePicker';
import { FilterEntry } from './FilterEntry';

interface MomentFilterProps extends Omit<DatePickerProps, 'sheetRef'> {
  caption: string;
  value: string | undefined;
  /** What the picker opens on while nothing is picked. */
  proposal?: string;
  /** The line shows the proposal, too. */
  showsProposal?: boolean;
  /** A press on a picked moment takes it back. */
  onClear?: () => void;
  /** The picker opens on the present minute, whatever is picked. */
  fromNow?: boolean;
  disabled?: boolean;
}

/** A line of a filter sheet that sets a moment, usually one end of a period. */
export function MomentFilter({
  caption,
  value,
  proposal,
  showsProposal = false,
  onClear,
  fromNow,
  disabled,
  ...picker
}: MomentFilterProps) {
  const sheet = useRef<SheetController>(null);
  return (
    <>
      <FilterEntry
        caption={caption}
        value={value ?? (showsProposal ? proposal : undefined)}
        set={value !== undefined}
        disabled={disabled}
        onPress={() => (value && onClear ? onClear() : sheet.current?.present())}
      />
      <DatePicker {...picker} sheetRef={sheet} value={fromNow ? null : (value ?? proposal)} />
    </>
  );
}
