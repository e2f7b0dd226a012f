import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  AddNewForm: { screen: () => require('./AddNewForm').AddNewForm, opensAnew: true },
  GlukometreTabView: () => require('./glucose').GlukometreTabView,
  GlukometreDetail: () => require('./glucose').GlukometreDetail,
});
