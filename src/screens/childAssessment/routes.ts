/*
 * Maps the route names of the child assessment to their screens. Each entry is a function that
 * calls `require` only when it runs, so a screen's module is not loaded just because the routes
 * are.
 */
import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    ChildPatientDiagnosisTabView: () => require('./diagnoses').ChildPatientDiagnosisTabView,
    // Leads to the same component as the name above, so navigating to either opens the same
    // screen; removing one breaks whoever uses that name.
    ChildPatientDiagnosisList: () => require('./diagnoses').ChildPatientDiagnosisTabView,
    ChildPatientDiagnosisDetail: () => require('./diagnoses').ChildPatientDiagnosisDetail,

    AddChildPatientDiagnosis: () => require('./sections').AddChildPatientDiagnosis,
    ChildMotherInfo: () => require('./sections').ChildMotherInfo,
    OzellikliHastaSistemSorgulama: () => require('./sections').OzellikliHastaSistemSorgulama,
    TaburculukPlani: () => require('./sections').TaburculukPlani,

    ChildMedicinesDeliveredFromThePatientList: () =>
      require('./parts').ChildMedicinesDeliveredFromThePatientList,
    AddNewMedicineChild: () => require('./parts').AddNewMedicineChild,
    ChildPatientDevelopmentInformationList: () => require('./parts').ChildPatientDevelopmentInformationList,
    AddChildPatientDevelopmentInformation: () => require('./parts').AddChildPatientDevelopmentInformation,
  }),
};
