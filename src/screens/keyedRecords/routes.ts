/*
 * Maps the route names of the keyed record screens to functions that fetch their components, and
 * registers them through routesOfBothStacks. The names are the very strings that the lists and
 * details pass on when they navigate, so renaming one means changing it there too.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  AddNewForm: { screen: () => require('./AddNewForm').AddNewForm, opensAnew: true },

  // The require sits inside the function, so a screen's module is run when its route is first
  // asked for and not when this table is built. As require is typed any, the compiler doesn't
  // notice a renamed export; the route would then yield undefined.
  GlukometreTabView: () => require('./glucose').GlukometreTabView,
  GlukometreDetail: () => require('./glucose').GlukometreDetail,
  NewGlukometreForm: () => require('./glucose').NewGlukometreForm,
  BasincKayitTabView: () => require('./pressureInjuries').BasincKayitTabView,
  BasincKayitFormDetail: () => require('./pressureInjuries').BasincKayitFormDetail,
  YaraDegerlendirmeTabView: () => require('./wounds').YaraDegerlendirmeTabView,
  PainDiagnosisTabView: () => require('./painDiagnoses').PainDiagnosisTabView,
  DusmeTabView: () => require('./falls').DusmeTabView,
  DusmeDetail: () => require('./falls').DusmeDetail,
  KataterTabView: () => require('./catheters').KataterTabView,
  KataterDetail: () => require('./catheters').KataterDetail,
  EdmontonTabView: () => require('./palliativeScales').EdmontonTabView,
  EdmontonDetail: () => require('./palliativeScales').EdmontonDetail,
  KarnofskyTabView: () => require('./palliativeScales').KarnofskyTabView,
  KarnofskyDetail: () => require('./palliativeScales').KarnofskyDetail,
  AgizDegerlendirmeTabView: () => require('./mouthCare').AgizDegerlendirmeTabView,
  AgizDegerlendirmeDetail: () => require('./mouthCare').AgizDegerlendirmeDetail,
  AntibiyotikTakipTabView: () => require('./antibiotics').AntibiyotikTakipTabView,
  AntibiyotikTakipDetail: () => require('./antibiotics').AntibiyotikTakipDetail,
  PartografTabView: () => require('./partographs').PartografTabView,
  PartografDetail: () => require('./partographs').PartografDetail,
});
