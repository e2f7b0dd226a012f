import type { Unit } from '@/core/records/person';

type UnitsPicked = (units: (Unit & { id: number })[]) => void;

/**
 * The parameters of the routes where a misspelt one would go unnoticed: a callback that is never called, a viewer
 * that stays empty. The screen reads them with `useParams<RouteParams['PdfViewer']>()`.
 */
export interface RouteParams {
  BarcodeScanner: {
    /** Gets the text exactly as it stands in the code. */
    onBarcodeRead: (text: string) => void;
    /** False leaves the way from the scanner to `onBarcodeRead`. */
    navigationBack?: boolean;
  };
  PdfViewer: {
    /** The document as base64 text. */
    pdfSource: string | undefined;
    /** Stands in the header. */
    pdfTitle?: string;
    patientData?: object;
  };
  SelectUnit: { setSelectedUnitClinic: UnitsPicked; setSelectedBedClinic: UnitsPicked };
  PatientNote: {
    /** The patient's row in the handover list. */
    item: object;
    birimId: number;
    refreshData: () => void;
    /** Reads that row anew. */
    newest: () => Promise<object | undefined>;
  };
}

export type ParamsOf<Name> = Name extends keyof RouteParams ? RouteParams[Name] : object;
