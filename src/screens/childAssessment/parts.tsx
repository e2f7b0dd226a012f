/*
 * Binds the medicine and growth components to the child assessment. The list and the form of each
 * pair get the same definition, so both work on the same kind of record.
 */
import { MeasurementForm, Measurements } from '@/components/clinical/assessment/growth';
import { ReceivedMedicineForm, ReceivedMedicines } from '@/components/clinical/assessment/receivedMedicines';
import { growth, medicines } from './assessment';

export const ChildMedicinesDeliveredFromThePatientList = () => <ReceivedMedicines medicines={medicines} />;
export const AddNewMedicineChild = () => <ReceivedMedicineForm medicines={medicines} />;

export const ChildPatientDevelopmentInformationList = () => <Measurements growth={growth} />;
export const AddChildPatientDevelopmentInformation = () => <MeasurementForm growth={growth} />;
