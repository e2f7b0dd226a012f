import type { ReactNode } from 'react';
import { t } from '@/core/texts';
import { Button } from '../Button';
import { type BottomSheetProps, CustomBottomSheetNew } from '../CustomBottomSheetNew';

interface FilterSheetProps extends Pick<BottomSheetProps, 'sheetRef' | 'bottomSheetHeight' | 'onClose'> {
  /** "Uygula" by default. */
  applyText?: string;
  onApply: () => void;
  /** `FilterEntry`, `DateRangeFilter`, `SearchFilter`, `ChoiceFilter` and text fields. */
  children: ReactNode;
}

/** The filter of a list. What is set in it counts once it is applied. */
export function FilterSheet({ sheetRef, applyText, onApply, children, ...sheet }: FilterSheetProps) {
  return (
    <CustomBottomSheetNew
      {...sheet}
      sheetRef={sheetRef}
      header={t('Filter')}
      renderContent={() => children}
      renderFooter={() => (
        <Button
          type="primary"
          rounded
          text={applyText ?? t('Apply')}
          onPress={() => {
            onApply();
            sheetRef.current?.close();
          }}
        />
      )}
    />
  );
}
