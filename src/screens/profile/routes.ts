/*
 * Offers the profile screen under home, requiring its module only on call.
 */
import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({ OwnProfileScreen: () => require('./OwnProfileScreen').OwnProfileScreen }),
};
