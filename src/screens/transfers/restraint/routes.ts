/*
 * Ties the restraint screens to their route names for the home stack, each module being required
 * when its function is called.
 */
import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    AddPatientLimit: () => require('./forms').AddPatientLimit,
    PainLimitTabView: () => require('./RestraintList').PainLimitTabView,
    AjiteListTabView: () => require('./parts').AjiteListTabView,
    AddAjiteStatus: () => require('./forms').AddAjiteStatus,
    FarmaKolojikListTabView: () => require('./parts').FarmaKolojikListTabView,
  }),
};
