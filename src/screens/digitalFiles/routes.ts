import { type AreaRoutes, homeRoutes, modulesRoutes } from '@/core/navigation/routes';

const DigitalFileList = () => require('./DigitalFileList').DigitalFileList;

export const routes: AreaRoutes = {
  home: homeRoutes({ DigitalFileList }),
  modules: modulesRoutes({
    DigitalFileListPolyclinic: DigitalFileList,
    DigitalFileModList: () => require('./DigitalFileModList').DigitalFileModList,
    ModFilePage: () => require('./ModFilePage').ModFilePage,
  }),
};
