import { registerRoutes } from '@/core/navigation/routes';
import { routes as admissionAssessment } from '@/screens/admissionAssessment/routes';
import { routes as bedsideChecks } from '@/screens/bedsideChecks/routes';
import { routes as carePlans } from '@/screens/carePlans/routes';
import { routes as childAssessment } from '@/screens/childAssessment/routes';
import { routes as consultation } from '@/screens/consultation/routes';
import { routes as dialysis } from '@/screens/dialysis/routes';
import { routes as diet } from '@/screens/diet/routes';
import { routes as digitalFiles } from '@/screens/digitalFiles/routes';
import { routes as dynamicForms } from '@/screens/dynamicForms/routes';
import { routes as examination } from '@/screens/examination/routes';
import { routes as home } from '@/screens/home/routes';
import { routes as imaging } from '@/screens/imaging/routes';
import { routes as keyedRecords } from '@/screens/keyedRecords/routes';
import { routes as modules } from '@/screens/modules/routes';
import { routes as newbornAssessment } from '@/screens/newbornAssessment/routes';
import { routes as observations } from '@/screens/observations/routes';
import { routes as operatingRoom } from '@/screens/operatingRoom/routes';
import { routes as orders } from '@/screens/orders/routes';
import { routes as patientEducation } from '@/screens/patientEducation/routes';
import { routes as patientRecord } from '@/screens/patientRecord/routes';
import { routes as pharmacy } from '@/screens/pharmacy/routes';
import { routes as physicianRecords } from '@/screens/physicianRecords/routes';
import { routes as profile } from '@/screens/profile/routes';
import { routes as results } from '@/screens/results/routes';
import { routes as riskScales } from '@/screens/riskScales/routes';
import { routes as safetyChecklists } from '@/screens/safetyChecklists/routes';
import { routes as serviceRequests } from '@/screens/serviceRequests/routes';
import { routes as restraint } from '@/screens/transfers/restraint/routes';
import { routes as transfers } from '@/screens/transfers/routes';
import { routes as treatment } from '@/screens/treatment/routes';
import { routes as wardServices } from '@/screens/wardServices/routes';

/** Every area of the application with its routes; their screens load when they are first opened. */
registerRoutes([
  admissionAssessment,
  bedsideChecks,
  carePlans,
  childAssessment,
  consultation,
  dialysis,
  diet,
  digitalFiles,
  dynamicForms,
  examination,
  home,
  imaging,
  keyedRecords,
  modules,
  newbornAssessment,
  observations,
  operatingRoom,
  orders,
  patientEducation,
  patientRecord,
  pharmacy,
  physicianRecords,
  profile,
  restraint,
  results,
  riskScales,
  safetyChecklists,
  serviceRequests,
  transfers,
  treatment,
  wardServices,
]);
