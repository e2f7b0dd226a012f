/*
 * Ties the screens for handing patients over, drains and surgery transfers to their route names,
 * and gives them to both stacks through `routesOfBothStacks`. Each value is a function that
 * requires its module when called, so importing this table loads none of those modules. Other code
 * navigates by these names: the surgery form returns to 'SurgeryTransferTabView', for one.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  PatientTransferTraceNewTabView: () => require('./handOver/handOverList').PatientTransferTraceNewTabView,
  AddPatientTransferTraceNew: () => require('./handOver/handOverScreens').AddPatientTransferTraceNew,
  PatientTransferTraceNewSummary: () => require('./handOver/handOverScreens').PatientTransferTraceNewSummary,
  PatientTransferTraceNewDetail: () => require('./handOver/handOverScreens').PatientTransferTraceNewDetail,
  DrenList: () => require('./handOver/drains').DrenList,
  AddDren: () => require('./handOver/drains').AddDren,
  DrenDetail: () => require('./handOver/drains').DrenDetail,

  SurgeryTransferTabView: () => require('./surgery/surgeryScreens').SurgeryTransferTabView,
  SurgeryTransferDetail: () => require('./surgery/surgeryScreens').SurgeryTransferDetail,
  NewSurgeryTransferForm: () => require('./surgery/surgeryScreens').NewSurgeryTransferForm,

  PatientTransferTraceTabView: () => require('./handOver/olderScreens').PatientTransferTraceTabView,
  // A second name for the screen of `PatientTransferTraceTabView`: both lead to the same
  // component.
  PatientTransferTraceList: () => require('./handOver/olderScreens').PatientTransferTraceTabView,
  AddPatientTransferTrace: () => require('./handOver/olderScreens').AddPatientTransferTrace,
  PatientTransferTraceDetail: () => require('./handOver/olderScreens').PatientTransferTraceDetail,
  PatientTransferTraceSummary: () => require('./handOver/olderScreens').PatientTransferTraceSummary,
});
