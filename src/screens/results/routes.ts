/*
 * Maps the route names of the result screens to functions that load them, for the home and the
 * modules stack. Each require sits inside its function, so a screen's module is not evaluated
 * until that function is called. Screens under the same names in both stacks are declared once and
 * spread into each.
 */
import { type AreaRoutes, homeRoutes, modulesRoutes, routesOfBothStacks } from '@/core/navigation/routes';

const shared = routesOfBothStacks({
  LabList: () => require('./laboratory/LabList').LabList,
  LabDetail: () => require('./laboratory/LabDetail').LabDetail,
  LabChart: () => require('./laboratory/LabChart').LabChart,
  ServiceList: () => require('./services/ServiceList').ServiceList,
  ServiceDetail: () => require('./services/ServiceDetail').ServiceDetail,
  PathologyList: () => require('./pathology/PathologyList').PathologyList,
  PathologyDetail: () => require('./pathology/PathologyDetail').PathologyDetail,
  ConsultationList: () => require('./consultation/ConsultationList').ConsultationList,
  ConsultationDetail: () => require('./consultation/ConsultationDetail').ConsultationDetail,
});

/** The modules tab has screens of its own under the names of the two imaging routes. */
export const routes: AreaRoutes = {
  home: [
    ...shared.home,
    ...homeRoutes({
      RadiologyList: () => require('./radiology/RadiologyList').RadiologyList,
      RadiologyDetail: () => require('./radiology/RadiologyDetail').RadiologyDetail,
    }),
  ],
  modules: [
    ...shared.modules,
    ...modulesRoutes({
      // Same modules as the home stack but other exports; the property read after require has to
      // match the export's name.
      RadiologyListPoliclinic: () => require('./radiology/RadiologyList').RadiologyListPoliclinic,
      RadiologyDetailPoliclinic: () => require('./radiology/RadiologyDetail').RadiologyDetailPoliclinic,
    }),
  ],
};
