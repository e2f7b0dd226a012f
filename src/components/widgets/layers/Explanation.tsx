import { type ReactNode, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { t } from '@/core/texts';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { type BottomSheetProps, CustomBottomSheetNew, type SheetController } from './CustomBottomSheetNew';

interface ExplanationProps extends Pick<BottomSheetProps, 'header' | 'bottomSheetHeight'> {
  /** The link that opens it. */
  text: string;
  /** A text, or whatever else there is to read or look at. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A link to something that helps to answer or to understand. */
export function Explanation({
  text,
  header = t('Description'),
  bottomSheetHeight = '60%',
  children,
  style,
}: ExplanationProps) {
  const sheetRef = useRef<SheetController>(null);
  return (
    <>
      <Button
        type="link"
        text={text}
        onPress={() => sheetRef.current?.present()}
        style={[{ height: 'auto', minHeight: 50 }, style]}
        labelAdditionalProps={{ numberOfLines: undefined }}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={header}
        bottomSheetHeight={bottomSheetHeight}
        renderContent={() =>
          typeof children === 'string' ? <Label text={children} type="normalMedium" /> : children
        }
      />
    </>
  );
}
