import { type AreaRoutes, modulesRoutes } from '@/core/navigation/routes';

const radiologyList = () => require('./RadiologyList').RadiologyList;

/** Two of the names also belong to the patient's own results in the home tab. */
export const routes: AreaRoutes = {
  modules: modulesRoutes({
    RadiologyList: radiologyList,
    RadiologyList2: radiologyList,
    RadiologyDetail: () => require('./RadiologyDetail').RadiologyDetail,
    RadiologyFormList: () => require('./formLists').RadiologyFormList,
    NuclearMedicineList: () => require('./NuclearMedicineList').NuclearMedicineList,
    NuclearMedicineDetail: () => require('./NuclearMedicineDetail').NuclearMedicineDetail,
    NuclearMedicineFormList: () => require('./formLists').NuclearMedicineFormList,
  }),
};
