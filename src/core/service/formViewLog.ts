import { ownAddress } from '@/core/device/ownAddress';
import { isSwitchedOn } from '@/core/session/parameters';
import { HttpClient } from './client';

interface FormView {
  /** Which form is opened. */
  form: number;
  birimSevkID: number | string;
  hastaID: number | string;
}

/** Tells the service whose record is being opened, in hospitals that keep account of it. Never rejects. */
export async function logFormView({ form, ...whose }: FormView): Promise<void> {
  try {
    if (!(await isSwitchedOn('TEKNIKSERVIS3'))) return;
    await HttpClient.Post('administration/add/kullaniciLog/formViewLog', {
      id: null,
      durum: 1,
      clientIP: await ownAddress(),
      form: { id: form },
      ...whose,
    });
  } catch {
    // The record opens all the same.
  }
}
