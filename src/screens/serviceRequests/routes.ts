/*
 * Names the service request screens for the home and modules stacks, with a radiology form of its
 * own in each. Every require sits in a function, so a screen's module isn't loaded before that
 * function is called.
 */
import { type AreaRoutes, homeRoutes, modulesRoutes, routesOfBothStacks } from '@/core/navigation/routes';

const shared = routesOfBothStacks({
  AddConsultation: () => require('./consultation/AddConsultation').AddConsultation,
  AddLabRequest: () => require('./single/screens').AddLabRequest,
  AddService: () => require('./single/screens').AddLabRequest,
  AddTopluGiris: () => require('./bulk/AddTopluGiris').AddTopluGiris,
  AddTopluPanel: () => require('./panel/AddTopluPanel').AddTopluPanel,
});

export const routes: AreaRoutes = {
  home: [...shared.home, ...homeRoutes({ RadiologyAdd: () => require('./single/screens').RadiologyAdd })],
  modules: [
    ...shared.modules,
    ...modulesRoutes({ RadiologyAddPoliclinic: () => require('./single/screens').RadiologyAddPoliclinic }),
  ],
};
