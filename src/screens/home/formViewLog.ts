/*
 * Logs that a ward patient was viewed, under one fixed form number, without making the caller
 * wait.
 */
import { logFormView } from '@/core/service/formViewLog';
import type { ClinicRecordRow } from './patientList';

const CLINIC_RECORD_FORM = 100020002;

export const logClinicView = ({ hastaGelis, klinik }: ClinicRecordRow) =>
  void logFormView({
    form: CLINIC_RECORD_FORM,
    birimSevkID: klinik?.birimSevk?.id ?? '',
    hastaID: hastaGelis?.id ?? '',
  });
