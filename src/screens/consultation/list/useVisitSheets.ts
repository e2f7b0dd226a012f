import { useRef } from 'react';
import type { SheetController } from '@/components/CustomBottomSheetNew';
import { useFilterSheet } from '@/components/filters/useFilterSheet';

/** Under this name the device remembers whether the lists open with their filter. */
export const FILTER_OPENS = 'ConsultationListPoliclinicFilter';

/** The filter's sheet and the patient search above it. Both make way for the scanner and come back after it. */
export function useVisitSheets() {
  const patientSheet = useRef<SheetController>(null);
  const searchesPatient = useRef(false);
  const sheets = useFilterSheet(FILTER_OPENS, () => {
    if (searchesPatient.current) patientSheet.current?.present();
    searchesPatient.current = false;
  });
  return {
    ...sheets,
    patientSheet,
    makeWay: () => {
      sheets.makeWay();
      patientSheet.current?.close();
    },
    searchPatient: () => {
      searchesPatient.current = true;
    },
  };
}
