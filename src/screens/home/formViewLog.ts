import { ownAddress } from '@/core/device/ownAddress';
import { HttpClient } from '@/core/service/client';
import { isSwitchedOn } from '@/core/session/parameters';
import type { ClinicRow } from './patientList';

const CLINIC_RECORD_FORM = 100020002;

/** Tells the service whose record is being opened, in hospitals that keep account of it. */
export async function logFormView({ hastaGelis, klinik }: ClinicRow): Promise<void> {
  if (!(await isSwitchedOn('TEKNIKSERVIS3'))) return;
  try {
    await HttpClient.Post('administration/add/kullaniciLog/formViewLog', {
      id: null,
      durum: 1,
      clientIP: await ownAddress(),
      form: { id: CLINIC_RECORD_FORM },
      birimSevkID: klinik?.birimSevk?.id ?? '',
      hastaID: hastaGelis?.id ?? '',
    });
  } catch {
    // The record opens all the same.
  }
}
