/*
 * Registers the screens of this area under their route names for both navigation stacks. Each
 * `require` stands inside a function, so a screen's module is loaded when its route is first asked
 * for and not along with this table.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  PatientDiagnosisTabView: () => require('./diagnoses').PatientDiagnosisTabView,
  // A second name for the same screen, so navigation by either name works.
  PatientDiagnosisList: () => require('./diagnoses').PatientDiagnosisTabView,
  PatientDiagnosisDetail: () => require('./diagnoses').PatientDiagnosisDetail,
  AddPatientDiagnosis: () => require('./AddPatientDiagnosis').AddPatientDiagnosis,

  MedicinesDeliveredFromThePatientList: () => require('./parts').MedicinesDeliveredFromThePatientList,
  AddNewMedicine: () => require('./parts').AddNewMedicine,
  PatientDevelopmentInformationList: () => require('./parts').PatientDevelopmentInformationList,
  AddPatientDevelopmentInformation: () => require('./parts').AddPatientDevelopmentInformation,
});
