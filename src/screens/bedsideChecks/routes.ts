/*
 * Maps the names of the bedside screens to their components and hands the table to
 * `routesOfBothStacks`.
 */
import { routesOfBothStacks } from '@/core/navigation/routes';

/**
 * Each entry calls `require` only when it is run, so a screen's module isn't loaded along with
 * this table. The keys are the names given to `navigate`, such as 'BreastMilkApplication';
 * renaming one means changing its callers.
 */
export const routes = routesOfBothStacks({
  BloodProductVerification: () => require('./ItemVerification').BloodProductVerification,
  BreastMilkVerification: () => require('./ItemVerification').BreastMilkVerification,
  SampleVerification: () => require('./ItemVerification').SampleVerification,
  TpnOrderVerification: () => require('./ItemVerification').TpnOrderVerification,
  BreastMilkApplication: () => require('./BreastMilkApplication').BreastMilkApplication,
  BloodTransfusionList: () => require('./BloodTransfusionList').BloodTransfusionList,
  NewBloodTransfusionForm: () => require('./NewBloodTransfusionForm').NewBloodTransfusionForm,
  TransfusionMonitoringList: () => require('./TransfusionMonitoringList').TransfusionMonitoringList,
  NewTransfusionMonitor: () => require('./NewTransfusionMonitor').NewTransfusionMonitor,
  EhuOnayList: () => require('./EhuOnayList').EhuOnayList,
  EhuOnayDetail: () => require('./EhuOnayDetail').EhuOnayDetail,
});
