import { useRef, useState } from 'react';
import { useFilterSheet } from '@/components/engines/filters/useFilterSheet';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';

/** Under this name the device remembers whether the lists open with their filter. */
export const FILTER_OPENS = 'ConsultationListPoliclinicFilter';

/** The sheets of the list. The filter and the patient search make way for the scanner and come back after it. */
export function useVisitSheets() {
  const patientSheet = useRef<SheetController>(null);
  const sortSheet = useRef<SheetController>(null);
  const [picksUnits, setPicksUnits] = useState(false);
  /** What the patient search starts with. */
  const [scanned, setScanned] = useState('');
  const searchesPatient = useRef(false);
  const sheets = useFilterSheet(FILTER_OPENS, () => {
    if (searchesPatient.current) patientSheet.current?.present();
    searchesPatient.current = false;
  });
  return {
    ...sheets,
    patientSheet,
    sortSheet,
    picksUnits,
    setPicksUnits,
    makeWay: () => {
      sheets.makeWay();
      patientSheet.current?.close();
    },
    scanned,
    forgetScanned: () => setScanned(''),
    /** Opens the search once the scanner has closed. */
    searchPatient: (text = scanned) => {
      setScanned(text);
      searchesPatient.current = true;
    },
  };
}
