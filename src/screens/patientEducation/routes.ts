/*
 * Maps this area's route names to their screens; each `require` runs only when its function is
 * called, not when this module loads.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  PatientEducationFormTabView: () => require('./PatientEducationFormTabView').PatientEducationFormTabView,
  AddPatientEducationForm: () => require('./AddPatientEducationForm').AddPatientEducationForm,
  PatientEducation: () => require('./PatientEducation').PatientEducation,
});
