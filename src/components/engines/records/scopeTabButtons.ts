import { yearsOf } from '@/core/records/patient';
import type { ScopeButton } from './ScopeTabView';
import type { ByPatient } from './useOpenByPatient';

/** The fall-risk scale depends on the patient's age. */
export const newFallRiskForm: ByPatient = ({ hastaGelis }) =>
  yearsOf(hastaGelis) > 18 ? 'PatientDropRiskItakiAdd' : 'PatientDropRiskHarizmiAdd';

/** What stands under the tabs, by route. Where nothing stands here, the list brings its own buttons. */
export const scopeTabButtons = {
  PatientDropRiskTabView: [{ text: 'AddNewRiskForm', opens: newFallRiskForm }],
  NutritionTabView: [{ text: 'AddNutrition', opens: 'AddNutrition' }],
  PainAssessmentTabView: [{ text: 'AddNewPainIntensityForm', opens: 'AddNewPainIntensityForm' }],
  NurseObservationTabView: [{ text: 'ObservationNewForm', opens: 'AddNurseObservation' }],
  VitalFindingsTabView: [{ text: 'Yeni Vital Bulgu Ekle', opens: 'AddVitalFinding' }],
  LiquidTraceTabView: [
    { text: 'AddLiquidTracking', opens: 'AddLiquidTrace' },
    { text: 'DailyTrackingValues', opens: 'DailyLiquidTrace', kind: 'view' },
  ],
  PatientTransferTraceTabView: [{ text: 'Yeni Transfer Takip Formu Ekle', opens: 'AddPatientTransferTrace' }],
  PatientCareTabView: [{ text: 'PatientCareNewForm', opens: 'AddCareform' }],
  PatientEducationFormTabView: [{ text: 'Yeni Ekle', opens: 'AddPatientEducationForm' }],
} satisfies Record<string, ScopeButton[]>;
