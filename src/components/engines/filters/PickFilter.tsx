import { type ReactNode, useRef } from 'react';
import {
  type BottomSheetProps,
  CustomBottomSheetNew,
  type SheetController,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { FilterEntry } from './FilterEntry';

export interface PickFilterProps {
  caption: string;
  /** The name of what is picked; none while nothing is. */
  value: string | undefined;
  /** Title of the sheet. */
  header: string;
  height?: BottomSheetProps['bottomSheetHeight'];
  /** Stands before the text of the line. */
  mark?: ReactNode;
}

interface PickFilterContent extends PickFilterProps {
  loading?: boolean;
  /** A press on a filled entry takes the pick back. Without it a press always opens the sheet. */
  onClear?: () => void;
  renderPicks: (close: () => void) => ReactNode;
}

/** A line of a filter sheet that opens a sheet of its own to pick from. */
export function PickFilter({
  caption,
  value,
  header,
  height,
  mark,
  loading,
  onClear,
  renderPicks,
}: PickFilterContent) {
  const sheet = useRef<SheetController>(null);
  return (
    <>
      <FilterEntry
        caption={caption}
        value={value}
        mark={mark}
        onPress={() => (value && onClear ? onClear() : sheet.current?.present())}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={header}
        bottomSheetHeight={height}
        loading={loading}
        renderContent={() => renderPicks(() => sheet.current?.close())}
      />
    </>
  );
}
