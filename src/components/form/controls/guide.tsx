import { type ComponentType, useRef } from 'react';
import { Button } from '../../Button';
import { CustomBottomSheetNew, type SheetController } from '../../CustomBottomSheetNew';
import type { ControlProps } from '../inputs';

/** Opens something to read while filling in the form: a picture, the meaning of the points. */
export function GuideControl({ field, title }: ControlProps<{ content: ComponentType }>) {
  const sheetRef = useRef<SheetController>(null);
  const { content: Content } = field;
  return (
    <>
      <Button type="link" text={title} onPress={() => sheetRef.current?.present()} />
      <CustomBottomSheetNew sheetRef={sheetRef} header={title} renderContent={() => <Content />} />
    </>
  );
}
