import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  AddNewForm: { screen: () => require('./AddNewForm').AddNewForm, opensAnew: true },
  YaraDegerlendirmeTabView: () => require('./wounds').YaraDegerlendirmeTabView,
  DusmeTabView: () => require('./falls').DusmeTabView,
  DusmeDetail: () => require('./falls').DusmeDetail,
  GlukometreTabView: () => require('./glucose').GlukometreTabView,
  GlukometreDetail: () => require('./glucose').GlukometreDetail,
  NewGlukometreForm: () => require('./glucose').NewGlukometreForm,
});
