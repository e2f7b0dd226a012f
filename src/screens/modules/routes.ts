/*
 * Ties the route names of the modules area to their screens. Each entry is a function that
 * requires its file only when called, so building this table loads no screen.
 */
import { type AreaRoutes, modulesRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  modules: modulesRoutes({
    ModulesScreen: () => require('./ModulesScreen').ModulesScreen,
    ModulesTabsScreen: () => require('./ModulesTab').ModulesTab,
    // From here on the screens come out of the one table `menuScreens`, and each name must match a
    // key there.
    PatientArrivalScreen: () => require('./ModuleMenu').menuScreens.PatientArrivalScreen,
    PoliclinicScreen: () => require('./ModuleMenu').menuScreens.PoliclinicScreen,
    ClinicScreen: () => require('./ModuleMenu').menuScreens.ClinicScreen,
    XrayScreen: () => require('./ModuleMenu').menuScreens.XrayScreen,
    NuclearMedicineScreen: () => require('./ModuleMenu').menuScreens.NuclearMedicineScreen,
    HemodialysisScreen: () => require('./ModuleMenu').menuScreens.HemodialysisScreen,
    PharmacyScreen: () => require('./ModuleMenu').menuScreens.PharmacyScreen,
  }),
};
