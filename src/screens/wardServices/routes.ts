/*
 * Maps the screen names of the ward area to their components. Each require runs inside a function,
 * so a screen's module is loaded when that function is first called, not when this table is.
 */
import { type AreaRoutes, modulesRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  modules: modulesRoutes({
    TriageList: () => require('./triage/TriageList').TriageList,
    TriageDetail: () => require('./triage/TriageDetail').TriageDetail,
    TriageAddOrEdit: () => require('./triage/TriageAddOrEdit').TriageAddOrEdit,

    HandoverList: () => require('./handover/HandoverList').HandoverList,
    ServiceNote: () => require('./handover/ServiceNote').ServiceNote,
    NobetNote: () => require('./handover/NobetNote').NobetNote,
    PatientNote: () => require('./handover/PatientNote').PatientNote,
    ShowPatientNote: () => require('./handover/ShowPatientNote').ShowPatientNote,

    // This key and the next must match the names passed to navigate, as the survey list does for
    // the detail screen.
    ConsultationListManuelSurvey: () =>
      require('./surveys/ConsultationListManuelSurvey').ConsultationListManuelSurvey,
    ConsultationDetailManuelSurvey: () =>
      require('./surveys/ConsultationDetailManuelSurvey').ConsultationDetailManuelSurvey,

    ZiyaretciDefteriListesi: () => require('./visitors/ZiyaretciDefteriListesi').ZiyaretciDefteriListesi,
  }),
};
