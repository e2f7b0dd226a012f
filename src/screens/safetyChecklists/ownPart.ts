import { nativeAlert } from '@/core/device/alert';
import type { Staff } from '@/core/records/person';

export const isOwnPart = (nurse: Staff | undefined, staffId: number | undefined) =>
  nurse?.id !== undefined && String(nurse.id) === String(staffId);

/** A part that nobody has filled in yet is open to all. Anybody else than its nurse is told so. */
export function mayChange(nurse: Staff | undefined, staffId: number | undefined): boolean {
  if (!nurse || isOwnPart(nurse, staffId)) return true;
  nativeAlert('Hata', 'Ekleyen personel değiştirebilir!');
  return false;
}
