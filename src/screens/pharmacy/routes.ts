/*
 * Ties the names of the pharmacy's screens to their components, in one group for home and one for
 * modules. Each entry requires its module inside a function, so a screen's code is run when it is
 * first asked for, not when this table is imported.
 */
import { type AreaRoutes, homeRoutes, modulesRoutes } from '@/core/navigation/routes';

export const routes: AreaRoutes = {
  home: homeRoutes({
    ConsumableList: () => require('./consumables/ConsumableList').ConsumableList,
  }),
  modules: modulesRoutes({
    EOrderTeslimSurecleri: () => require('./delivery/EOrderTeslimSurecleri').EOrderTeslimSurecleri,
    EOrderTeslimSurecleriKlinik: () =>
      require('./delivery/EOrderTeslimSurecleriKlinik').EOrderTeslimSurecleriKlinik,
    EOrderVerification: () => require('./returns/EOrderVerification').EOrderVerification,
    // `EOrderVerification` opens this screen by this very name, so the two must change together.
    EOrderVerificationDetail: () => require('./returns/EOrderVerificationDetail').EOrderVerificationDetail,
    DigerDepolardanIstem: () => require('./storeRequests/DigerDepolardanIstem').DigerDepolardanIstem,
    StokDevirTeslimListesi: () => require('./stockCount/StokDevirTeslimListesi').StokDevirTeslimListesi,
    StokDevirTeslimForm: () => require('./stockCount/StokDevirTeslimForm').StokDevirTeslimForm,
    AnaDepolaraCikisListesi: () => require('./issues/AnaDepolaraCikisListesi').AnaDepolaraCikisListesi,
    StokCikisFisiForm: () => require('./issues/StokCikisFisiForm').StokCikisFisiForm,
    StokCikislari: () => require('./issues/StokCikislari').StokCikislari,
    StokMalzemeList: () => require('./issues/StokMalzemeList').StokMalzemeList,
  }),
};
