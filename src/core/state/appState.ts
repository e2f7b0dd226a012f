import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SignedInUser } from '@/core/session/user';

export interface AlertButton {
  Text: string;
  /** "None" closes the dialog and does nothing else; every other type runs `onPress`, which closes it itself. */
  Type: 'None' | 'Ok' | 'Submit' | 'Cancel';
  onPress?: () => void;
}

/** What the global dialog shows. */
export interface AlertDialogRecord {
  ErrorTitle?: string;
  Description?: string;
  Buttons?: AlertButton[];
  IsSuccess?: boolean;
  renderButtonsOnRow?: boolean;
  isVersion?: boolean;
  buttonUrl?: string;
  isDynamicForm?: boolean;
  dynamicFormData?: { baslik: string }[];
}

/** One drug interaction of the guide. */
export interface MedicationGuideItem {
  renkKodu?: string;
  etkilesimTuru?: string | number;
  ilac?: string;
  etkilesimliIlac?: string;
  aciklama?: string;
}

interface AppStateRecord {
  lang: string;
  alertDialog: AlertDialogRecord | null;
  /** The cover that the application starts under. All later ones are held in `busy.ts`. */
  loading: boolean;
  isLoggedIn: boolean;
  isTwoFA: boolean;
  socketCookie: string;
  user: SignedInUser;
  medicationGuideVisible: boolean;
  medicationGuideSendApply: boolean;
  medicationGuideData: MedicationGuideItem[];
  medicationData: string;
  medicationInputKey: string;
  /** The body of the treatment check that raised the open question, as JSON; "" when another request did. */
  medicationPostData: string;
  socketMessageId: string | number;
  isRegisterActive: boolean;
  lastMedicationGuideAnswer: true | null;
  organisation: string;
}

const initialState: AppStateRecord = {
  lang: 'tr',
  alertDialog: null,
  loading: true,
  isLoggedIn: false,
  isTwoFA: false,
  socketCookie: '',
  user: {},
  medicationGuideVisible: false,
  medicationGuideSendApply: false,
  medicationGuideData: [],
  medicationData: '',
  medicationInputKey: '',
  medicationPostData: '',
  socketMessageId: '',
  isRegisterActive: false,
  lastMedicationGuideAnswer: null,
  organisation: '',
};

const replace =
  <K extends keyof AppStateRecord>(field: K) =>
  (state: AppStateRecord, action: PayloadAction<AppStateRecord[K]>) => {
    state[field] = action.payload;
  };

export const AppState = createSlice({
  name: 'appState',
  initialState,
  reducers: {
    setLanguage: replace('lang'),
    setAlertDialog: replace('alertDialog'),
    setLoadingStatus: replace('loading'),
    setIsLoggedIn: replace('isLoggedIn'),
    setIsTwoFA: replace('isTwoFA'),
    setSocketCookie: replace('socketCookie'),
    setUser: replace('user'),
    setMedicationGuideVisible: replace('medicationGuideVisible'),
    setMedicationGuideSendApply: replace('medicationGuideSendApply'),
    setMedicationGuideData: replace('medicationGuideData'),
    setMedicationData: replace('medicationData'),
    setMedicationInputKey: replace('medicationInputKey'),
    setMedicationPostData: replace('medicationPostData'),
    setSocketMessageId: replace('socketMessageId'),
    setIsRegisterActive: replace('isRegisterActive'),
    setLastMedicationGuideAnswer: replace('lastMedicationGuideAnswer'),
    setCurrentOrganisation: replace('organisation'),
  },
});

export const {
  setLanguage,
  setAlertDialog,
  setLoadingStatus,
  setIsLoggedIn,
  setIsTwoFA,
  setSocketCookie,
  setUser,
  setMedicationGuideVisible,
  setMedicationGuideSendApply,
  setMedicationGuideData,
  setMedicationData,
  setMedicationInputKey,
  setMedicationPostData,
  setSocketMessageId,
  setIsRegisterActive,
  setLastMedicationGuideAnswer,
  setCurrentOrganisation,
} = AppState.actions;
