/*
 * Gives each screen name of the risk scales a function that fetches its component. The `require`
 * sits inside the function, so a screen's module is first evaluated when one of its routes is
 * asked for, and the module cache then serves its other routes. Screens are opened by these names
 * as plain strings, so a renamed key has to be changed wherever it is navigated to.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  // Two names lead to the same view, here as for pain and fall risk.
  Nutrition: () => require('./nutrition').NutritionTabView,
  NutritionTabView: () => require('./nutrition').NutritionTabView,
  NutritionDetail: () => require('./nutrition').NutritionDetail,
  AddNutrition: () => require('./nutrition').AddNutrition,

  NutritionChildTabView: () => require('./childNutrition').NutritionChildTabView,
  NutritionChildDetail: () => require('./childNutrition').NutritionChildDetail,
  AddNutritionChild: () => require('./childNutrition').AddNutritionChild,

  PainAssessment: () => require('./pain').PainAssessmentTabView,
  PainAssessmentTabView: () => require('./pain').PainAssessmentTabView,
  PainAssessmentDetail: () => require('./pain').PainAssessmentDetail,
  AddNewPainIntensityForm: () => require('./pain').AddNewPainIntensityForm,
  // The route's name differs from that of the export, which ends in a small-v `Tabview`.
  EdmontonSymptomTabView: () => require('./pain').EdmontonSymptomEvaluationTabview,

  PatientDropRiskList: () => require('./fallRisk').PatientDropRiskTabView,
  PatientDropRiskTabView: () => require('./fallRisk').PatientDropRiskTabView,
  FallRegistrationTabView: () => require('./fallRisk').FallRegistrationTabView,
  PatientDropRiskDetail: () => require('./fallRisk').PatientDropRiskDetail,
  PatientDropRiskItakiAdd: () => require('./fallRisk').PatientDropRiskItakiAdd,
  PatientDropRiskHarizmiAdd: () => require('./fallRisk').PatientDropRiskHarizmiAdd,

  BasincYarasiRiskDegerlendirmeTabView: () =>
    require('./pressureUlcers').BasincYarasiRiskDegerlendirmeTabView,
  // The pressure-ulcer list opens this name from a row and the next one for a new form; the detail
  // uses the next one for editing.
  BasincYarasiRiskDegerlendirmeDetail: () => require('./pressureUlcers').BasincYarasiRiskDegerlendirmeDetail,
  AddBasincYarasiRiskDegerlendirme: () => require('./pressureUlcers').AddBasincYarasiRiskDegerlendirme,
});
