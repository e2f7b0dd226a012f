/*
 * Binds the shared medicine and growth screens to the newborn's definitions, a list and a form for
 * each. The export names equal the route names used in the tab view and in those definitions.
 */
import { MeasurementForm, Measurements } from '@/components/clinical/assessment/growth';
import { ReceivedMedicineForm, ReceivedMedicines } from '@/components/clinical/assessment/receivedMedicines';
import { growth, medicines } from './assessment';

export const NewBornMedicinesDeliveredFromThePatientList = () => <ReceivedMedicines medicines={medicines} />;
export const AddNewMedicineNewBorn = () => <ReceivedMedicineForm medicines={medicines} />;

export const NewBornPatientDevelopmentInformationList = () => <Measurements growth={growth} />;
export const AddNewBornPatientDevelopmentInformation = () => <MeasurementForm growth={growth} />;
