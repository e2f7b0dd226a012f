import type { RouteName } from '@/core/navigation/routes';
import { type PatientPanel, yearsOf } from '@/core/records/patient';
import type { ScopeButton } from './ScopeTabView';

/** The fall-risk scale depends on the patient's age. */
export const newFallRiskForm = ({ hastaGelis }: PatientPanel): RouteName =>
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
