/*
 * Ties the dialysis route names to loaders that require each screen's module only when called.
 */
import { type AreaRoutes, modulesRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  modules: modulesRoutes({
    DialysisList: () => require('./DialysisList').DialysisList,
    DialysisDetail: () => require('./DialysisDetail').DialysisDetail,
    LabListDialysis: () => require('./LabListDialysis').LabListDialysis,
  }),
};
