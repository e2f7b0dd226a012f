/*
 * Names the home area's diet screens, each behind a function that requires its module when called.
 */
import { type AreaRoutes, homeRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    Diet: () => require('./Diet').Diet,
    DietItem: () => require('./DietItem').DietItem,
    DietAdd: () => require('@/components/clinical/diagnoses/AddStayDiagnoses').AddStayDiagnoses,
    DietList: () => require('./DietList').DietList,
  }),
};
