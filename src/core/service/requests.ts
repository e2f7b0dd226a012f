import * as nursing from './nursingRequests';
import * as patient from './patientRequests';
import * as results from './resultRequests';

/** Every shared request under one name, for tables that pick one by name. */
export const PatientApi = { ...patient, ...nursing, ...results };
