/*
 * Ties the route names of the surgery, birth, pre-operative and anaesthesia checklists to their
 * screens. An entry is a function that requires its module when called, so reading this table
 * doesn't load the screens. The result of require is untyped, which means that the compiler won't
 * notice a misspelt export name here.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

/**
 * The paths are written out as literals in each entry because React Native's bundler has to find
 * them when it builds.
 */
export const routes: AreaRoutes = routesOfBothStacks({
  BeforeLeavingTheClinicList: () => require('./surgeryLists').BeforeLeavingTheClinicList,
  BeforeLeavingTheClinicList2: () => require('./surgeryLists').BeforeLeavingTheClinicList2,
  NewBeforeLeavingTheClinicForm: () => require('./surgeryStages').NewBeforeLeavingTheClinicForm,
  NewBeforeAnesthesiaGivenForm: () => require('./surgeryStages').NewBeforeAnesthesiaGivenForm,
  NewBeforeTheIncisionForm: () => require('./surgeryStages').NewBeforeTheIncisionForm,
  NewBeforeTheIncisionAnestesiaForm: () => require('./surgeryStages').NewBeforeTheIncisionAnestesiaForm,
  NewBeforeTheIncisionNurseForm: () => require('./surgeryStages').NewBeforeTheIncisionNurseForm,
  NewBeforeLeavingTheSurgery: () => require('./surgeryStages').NewBeforeLeavingTheSurgery,
  NewBeforeLeavingTheSurgeryAnestesia: () => require('./surgeryStages').NewBeforeLeavingTheSurgeryAnestesia,
  NewBeforeLeavingTheSurgeryNurse: () => require('./surgeryStages').NewBeforeLeavingTheSurgeryNurse,

  SafeBirthCheckListTabView: () => require('./birthList').SafeBirthCheckListTabView,
  AtTheTimeOfApplicationForm: () => require('./birthStages').AtTheTimeOfApplicationForm,
  BeforeBirthForm: () => require('./birthStages').BeforeBirthForm,
  AfterBirthForm: () => require('./birthStages').AfterBirthForm,
  BeforeDischargeForm: () => require('./birthStages').BeforeDischargeForm,

  // Both pre-operative forms return to this name after a save.
  EveningBeforeSurgeryTabView: () => require('./preoperativeLists').EveningBeforeSurgeryTabView,
  // A second name for the same tab view. The inner list of this name isn't exported and couldn't
  // stand alone, since it needs the scope that the tab view gives it.
  EveningBeforeSurgeryList: () => require('./preoperativeLists').EveningBeforeSurgeryTabView,
  EveningBeforeSurgeryDetail: () => require('./preoperativeDetails').EveningBeforeSurgeryDetail,
  NewEveningBeforeSurgeryForm: () => require('./preoperativeForms').NewEveningBeforeSurgeryForm,
  SurgeryDayMorningList: () => require('./preoperativeLists').SurgeryDayMorningList,
  SurgeryDayMorningDetail: () => require('./preoperativeDetails').SurgeryDayMorningDetail,
  // Reached without an item from the list and with one from the detail, so the form has to cope
  // with both.
  NewSurgeryDayMorningForm: () => require('./preoperativeForms').NewSurgeryDayMorningForm,

  // These two keys begin with a small letter, their exports with a capital; navigation goes by the
  // key.
  addAnesthesiaSecurityCheck: () => require('./anaesthesiaCheck').AddAnesthesiaSecurityCheck,
  anesthesiaSecurityCheckList: () => require('./anaesthesiaCheck').AnesthesiaSecurityCheckList,
});
