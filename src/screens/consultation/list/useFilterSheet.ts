import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { SheetController } from '@/components/CustomBottomSheetNew';
import { plainStorage } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';

/** The device remembers under this name whether the lists open with their filter: "1" or "0". */
export const FILTER_OPENS = 'ConsultationListPoliclinicFilter';

/** The filter's sheet and the patient search above it. Both make way for the scanner and come back after it. */
export function useFilterSheet() {
  const filterSheet = useRef<SheetController>(null);
  const patientSheet = useRef<SheetController>(null);
  const searchesPatient = useRef(false);

  useFocusEffect(
    useCallback(() => {
      let inFront = true;
      void plainStorage.get(FILTER_OPENS).then((opens) => {
        if (!inFront) return;
        if (opens === '1') filterSheet.current?.present();
        if (searchesPatient.current) patientSheet.current?.present();
        searchesPatient.current = false;
      });
      return () => {
        inFront = false;
      };
    }, []),
  );

  const makeWay = () => {
    void plainStorage.set(FILTER_OPENS, '1');
    filterSheet.current?.close();
    patientSheet.current?.close();
  };
  const searchPatient = () => {
    searchesPatient.current = true;
  };
  const scan = (onBarcodeRead: (text: string) => void) => {
    makeWay();
    navigate('BarcodeScanner', { onBarcodeRead });
  };
  return { filterSheet, patientSheet, makeWay, searchPatient, scan };
}
