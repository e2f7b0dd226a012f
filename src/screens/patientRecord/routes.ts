/*
 * Gives both stacks the patient's record, required only on demand.
 */
import { routesOfBothStacks } from '@/core/navigation/routes';

export const routes = routesOfBothStacks({
  PatientDetail: () => require('./PatientDetail').PatientDetail,
});
