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

/** What the guide shows of a question about interactions; `core/treatment/question` alone writes it. */
export interface MedicationGuideState {
  medicationGuideVisible: boolean;
  medicationGuideData: MedicationGuideItem[];
  /** The service's own page, in place of the list. */
  medicationData: string;
  medicationInputKey: string;
  /** Without a yes to it something isn't done. */
  holdsBack: boolean;
  /** The body of the treatment check that raised the question, as JSON; "" when another request did. */
  medicationPostData: string;
  socketMessageId: string | number;
}

export const noGuide: MedicationGuideState = {
  medicationGuideVisible: false,
  medicationGuideData: [],
  medicationData: '',
  medicationInputKey: '',
  holdsBack: false,
  medicationPostData: '',
  socketMessageId: '',
};

interface AppStateRecord extends MedicationGuideState {
  lang: string;
  alertDialog: AlertDialogRecord | null;
  /** The cover that the application starts under. All later ones are held in `busy.ts`. */
  loading: boolean;
  isLoggedIn: boolean;
  isTwoFA: boolean;
  socketCookie: string;
  user: SignedInUser;
  isRegisterActive: boolean;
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
  ...noGuide,
  isRegisterActive: false,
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
    setMedicationGuide: (state, { payload }: PayloadAction<Partial<MedicationGuideState>>) => ({
      ...state,
      ...payload,
    }),
    setSocketMessageId: replace('socketMessageId'),
    setIsRegisterActive: replace('isRegisterActive'),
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
  setMedicationGuide,
  setSocketMessageId,
  setIsRegisterActive,
  setCurrentOrganisation,
} = AppState.actions;
