import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { plainStorage } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';

/**
 * The sheet of a filter whose fields can be scanned: it makes way for the scanner and comes back after it. The device
 * remembers under `key` whether the list opens with its filter: "1" or "0".
 */
export function useFilterSheet(key: string, onReturn?: () => void) {
  const filterSheet = useRef<SheetController>(null);
  const returned = useRef(onReturn);
  returned.current = onReturn;

  useFocusEffect(
    useCallback(() => {
      let inFront = true;
      void plainStorage.get(key).then((opens) => {
        if (!inFront) return;
        if (opens === '1') filterSheet.current?.present();
        returned.current?.();
      });
      return () => {
        inFront = false;
      };
    }, [key]),
  );

  const makeWay = () => {
    void plainStorage.set(key, '1');
    filterSheet.current?.close();
  };
  return {
    filterSheet,
    makeWay,
    scan: (onBarcodeRead: (text: string) => void) => {
      makeWay();
      navigate('BarcodeScanner', { onBarcodeRead });
    },
  };
}
