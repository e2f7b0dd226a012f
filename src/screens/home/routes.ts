/*
 * Hands the home area its screens as functions, so that each require runs only when its function
 * is called.
 */
import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    HomeScreen: () => require('./HomeScreen').HomeScreen,
    SelectUnit: () => require('./SelectUnit').SelectUnit,
    SearchPatient: () => require('./SearchPatient').SearchPatient,
    PatientListScreen: () => require('./PatientListScreen').PatientListScreen,
  }),
};
