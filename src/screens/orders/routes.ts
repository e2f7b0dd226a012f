/*
 * Ties the names of the order screens to functions that load them. Each `require` runs when its
 * function is called, so importing this table loads no screen. The polyclinic's names share the
 * functions of the home stack, so a screen changed for one is changed for both. Other code
 * navigates by these keys, such as `useReturnToOrders` with "EorderList" and
 * "EorderListPoliklinik", and they must be renamed together.
 */
import { type AreaRoutes, homeRoutes, modulesRoutes } from '@/core/navigation/routes';

const EorderList = () => require('./list/EorderList').EorderList;
const IlacMalzemeList = () => require('./entry/IlacMalzemeList').IlacMalzemeList;
const MuadilIlacMalzemeListesi = () => require('./entry/MuadilIlacMalzemeListesi').MuadilIlacMalzemeListesi;
const TakipDirektifList = () => require('./entry/TakipDirektifList').TakipDirektifList;
/**
 * The module and its export end in "Listesi", unlike the route.
 */
const KendiIlaclariList = () => require('./entry/KendiIlaclariListesi').KendiIlaclariListesi;
const EklenenIlacSarfListesi = () => require('./added/EklenenIlacSarfListesi').EklenenIlacSarfListesi;

/** A polyclinic's list and entry screens have names of their own; what only the home stack names serves both. */
export const routes: AreaRoutes = {
  home: homeRoutes({
    EorderList,
    IlacMalzemeList,
    MuadilIlacMalzemeListesi,
    EklenenIlacSarfListesi,
    TakipDirektifList,
    EklenenTakipDirektifListesi: () =>
      require('./added/EklenenTakipDirektifListesi').EklenenTakipDirektifListesi,
    KendiIlaclariList,
    EklenenKendiIlaclariListesi: () =>
      require('./added/EklenenKendiIlaclariListesi').EklenenKendiIlaclariListesi,
    TreatmentProceduresEorder: () => require('./list/TreatmentProceduresEorder').TreatmentProceduresEorder,
  }),
  modules: modulesRoutes({
    EorderListPoliklinik: EorderList,
    IlacMalzemeListPoliklinik: IlacMalzemeList,
    MuadilIlacMalzemeListesiPoliklinik: MuadilIlacMalzemeListesi,
    EklenenIlacSarfListesiPoliklinik: EklenenIlacSarfListesi,
    TakipDirektifListPoliklinik: TakipDirektifList,
    KendiIlaclariListPoliklinik: KendiIlaclariList,
  }),
};
