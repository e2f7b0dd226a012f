import { note } from '@/components/clinical/assessment/entries';
import { type Entry, label, pick, picks, text } from '@/components/engines/form/fields';
import { codes } from './cards';

/** How the child lives at home, and what it can't do by itself. */
export const discharge: Entry[] = [
  label('Taburculuk Planı', 'descriptionBold'),
  picks('hastaninYasamSekliList', 'Hastanın Yaşam Şekli', codes('HastaninYasamSekli')),
  note('okulOgrenimi', 'hastaninYasamSekliList', 3, 'Öğrenimi'),
  text('anneBabaMeslekleri', 'Anne/Baba meslekleri:'),
  text('geceProblemleri', 'Gece Problemleri:'),
  text('sevdigiAktiviteler', 'Sevdiği aktiviteler/oyuncaklar:'),
  pick('evYasami', 'Ev Yaşamı', codes('EvYasami')),

  label('Hastanın Yeterlilikleri'),
  pick('hareketEtmeGuclugu', 'Hareket etme güçlüğü:', 'VarYok'),
  pick('fonksiyonYetersizligi', 'Fonksiyon Yetersizliği:', 'VarYok'),
  pick('gormeEngeli', 'Görme Engeli:', 'VarYok'),
  pick('isitmeKonusmaEngeli', 'İşitme/Konuşma engeli:', 'VarYok'),
  pick('okumaYazmaEngeli', 'Okuma/Yazma engeli:', 'VarYok'),
  text('hastaninYeterlilikleriDiger', 'Diğer'),
];
