/*
 * Names the patient detail route and loads its screen only when asked.
 */
import { routesOfBothStacks } from '@/core/navigation/routes';

export const routes = routesOfBothStacks({
  PatientDetailPoliklinik: () => require('./PatientDetailPoliklinik').PatientDetailPoliklinik,
});
