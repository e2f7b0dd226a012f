import { growthMeasurements, MeasurementForm } from '@/components/assessment/growth';
import { ReceivedMedicineForm, receivedMedicines } from '@/components/assessment/receivedMedicines';
import { SubRecords } from '@/components/assessment/SubRecords';
import { useParams } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';
import { growth, medicines } from './assessment';

const useAssessmentId = () => useParams<{ item: PatientRecord }>().item?.id;

const medicineRecords = receivedMedicines(medicines);
const growthRecords = growthMeasurements(growth);

export const MedicinesDeliveredFromThePatientList = () => (
  <SubRecords records={medicineRecords} assessmentId={useAssessmentId()} />
);
export const AddNewMedicine = () => <ReceivedMedicineForm medicines={medicines} />;

export const PatientDevelopmentInformationList = () => (
  <SubRecords records={growthRecords} assessmentId={useAssessmentId()} />
);
export const AddPatientDevelopmentInformation = () => <MeasurementForm growth={growth} />;
