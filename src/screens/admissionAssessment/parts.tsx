/*
 * Binds the shared medicine and measurement components to the sources of this assessment, giving
 * the routes screens that need no props. A list and its form receive the same source object.
 */
import { MeasurementForm, Measurements } from '@/components/clinical/assessment/growth';
import { ReceivedMedicineForm, ReceivedMedicines } from '@/components/clinical/assessment/receivedMedicines';
import { growth, medicines } from './assessment';

export const MedicinesDeliveredFromThePatientList = () => <ReceivedMedicines medicines={medicines} />;
export const AddNewMedicine = () => <ReceivedMedicineForm medicines={medicines} />;

export const PatientDevelopmentInformationList = () => <Measurements growth={growth} />;
export const AddPatientDevelopmentInformation = () => <MeasurementForm growth={growth} />;
