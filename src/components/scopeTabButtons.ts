/*
 * Maps routes to their buttons, each with a text and the route it opens, fixed or worked out from
 * the patient; `satisfies` checks the entries yet keeps the exact route keys in the type.
 */
import type { ScopeButton } from './ScopeTabView';

/** What stands under the tabs, by route. Where nothing stands here, the list brings its own buttons. */
export const scopeTabButtons = {
  PatientDropRiskTabView: [
    {
      text: 'AddNewRiskForm',
      // '19' opens the Itaki form, '18' the Harizmi one. A missing age parses to NaN, which is not
      // above 18, so it opens Harizmi too.
      opens: ({ hastaGelis }) =>
        Number.parseInt(hastaGelis?.yas ?? '', 10) > 18
          ? 'PatientDropRiskItakiAdd'
          : 'PatientDropRiskHarizmiAdd',
    },
  ],
  NutritionTabView: [{ text: 'AddNutrition', opens: 'AddNutrition' }],
  PainAssessmentTabView: [{ text: 'AddNewPainIntensityForm', opens: 'AddNewPainIntensityForm' }],
  NurseObservationTabView: [{ text: 'ObservationNewForm', opens: 'AddNurseObservation' }],
  LiquidTraceTabView: [
    { text: 'AddLiquidTracking', opens: 'AddLiquidTrace' },
    { text: 'DailyTrackingValues', opens: 'DailyLiquidTrace', kind: 'view' },
  ],
  PatientTransferTraceTabView: [{ text: 'Yeni Transfer Takip Formu Ekle', opens: 'AddPatientTransferTrace' }],
  PatientCareTabView: [{ text: 'PatientCareNewForm', opens: 'AddCareform' }],
} satisfies Record<string, ScopeButton[]>;
