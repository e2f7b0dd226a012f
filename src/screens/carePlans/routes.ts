/*
 * Ties the route names of the care plan screens to their components. Each `require` sits inside a
 * function, so a screen's module is not loaded before its entry is called.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  PatientCareTabView: () => require('./lists').PatientCareTabView,
  // Two names lead to the same tab view, so a change to it shows under both.
  PatientCareForm: () => require('./lists').PatientCareTabView,
  WoundTracking: () => require('./lists').WoundTrackingList,
  PatientCareFormDetail: () => require('./PatientCareFormDetail').PatientCareFormDetail,
  Addsymptom: () => require('./Addsymptom').Addsymptom,
  AddCareform: () => require('./AddCareform').AddCareform,
  DegerlendirmeList: () => require('./DegerlendirmeList').DegerlendirmeList,
  AddDegerlendirme: () => require('./AddDegerlendirme').AddDegerlendirme,
  AsamaBilgileri: () => require('./AsamaBilgileri').AsamaBilgileri,
  AddAsamaBilgisi: () => require('./AddAsamaBilgisi').AddAsamaBilgisi,
});
