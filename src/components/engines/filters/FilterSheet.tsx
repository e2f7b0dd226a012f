import type { ReactNode } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import {
  type BottomSheetProps,
  CustomBottomSheetNew,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { t } from '@/core/texts';

interface FilterSheetProps extends Pick<BottomSheetProps, 'sheetRef' | 'bottomSheetHeight' | 'onClose'> {
  /** "Uygula" by default. */
  applyText?: string;
  /** Too little is set to ask for anything. */
  disabled?: boolean;
  onApply: () => void;
  /** `FilterEntry`, `DateRangeFilter`, `SearchFilter`, `ChoiceFilter` and text fields. */
  children: ReactNode;
}

/** The filter of a list. What is set in it counts once it is applied. */
export function FilterSheet({
  sheetRef,
  applyText,
  disabled,
  onApply,
  children,
  ...sheet
}: FilterSheetProps) {
  return (
    <CustomBottomSheetNew
      {...sheet}
      sheetRef={sheetRef}
      header={t('Filter')}
      renderContent={() => children}
      renderFooter={() => (
        <Button
          type="primary"
          text={applyText ?? t('Apply')}
          disabled={disabled}
          onPress={() => {
            onApply();
            sheetRef.current?.close();
          }}
        />
      )}
    />
  );
}
