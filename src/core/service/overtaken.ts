import { notice } from '@/core/state/dialogs';
import { Told } from './failures';

/** Ends a change of something that a colleague has changed since it came to view. */
export function refuseOvertaken(): never {
  notice('Uyarı', 'Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
  throw new Told('A colleague has changed the record');
}
