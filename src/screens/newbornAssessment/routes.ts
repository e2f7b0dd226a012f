/*
 * Maps the screen names of the newborn assessment area to functions that require their module when
 * called, so neither './diagnoses' nor './parts' is loaded when this table is built.
 */
import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    NewBornPatientDiagnosisTabView: () => require('./diagnoses').NewBornPatientDiagnosisTabView,
    // Resolves to the tab view too, so both names open the same component.
    NewBornPatientDiagnosisList: () => require('./diagnoses').NewBornPatientDiagnosisTabView,
    NewBornPatientDiagnosisDetail: () => require('./diagnoses').NewBornPatientDiagnosisDetail,
    AddNewBornPatientDiagnosis: () => require('./diagnoses').AddNewBornPatientDiagnosis,

    NewBornMedicinesDeliveredFromThePatientList: () =>
      require('./parts').NewBornMedicinesDeliveredFromThePatientList,
    AddNewMedicineNewBorn: () => require('./parts').AddNewMedicineNewBorn,
    NewBornPatientDevelopmentInformationList: () =>
      require('./parts').NewBornPatientDevelopmentInformationList,
    AddNewBornPatientDevelopmentInformation: () => require('./parts').AddNewBornPatientDevelopmentInformation,
  }),
};
