import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    DietItem: () => require('./DietItem').DietItem,
    DietAdd: () => require('./DietAdd').DietAdd,
    DietList: () => require('./DietList').DietList,
  }),
};
