/*
 * Ties the names of the observation and fluid routes to their screens. Each entry is a function
 * that requires its module only when called, so importing this table does not load the screens.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  NurseObservationTabView: () => require('./lists').NurseObservationTabView,
  // A second name for the same screen as NurseObservationTabView; both must stay in step.
  NurseObservationList: () => require('./lists').NurseObservationTabView,
  NurseObservationDetail: () => require('./NurseObservationDetail').NurseObservationDetail,
  AddNurseObservation: () => require('./AddNurseObservation').AddNurseObservation,
  VitalFindingsTabView: () => require('./lists').VitalFindingsTabView,
  VitalFindingDetail: () => require('./VitalFindingDetail').VitalFindingDetail,
  AddVitalFinding: () => require('./AddVitalFinding').AddVitalFinding,
  LiquidTraceTabView: () => require('./lists').LiquidTraceTabView,
  AddLiquidTrace: () => require('./liquidTrace').AddLiquidTrace,
  LiquidTraceDetail: () => require('./liquidTrace').LiquidTraceDetail,
  DailyLiquidTrace: () => require('./DailyLiquidTrace').DailyLiquidTrace,
});
