/*
 * Lists the entries of the form's second page, many of which appear only after another answer.
 * Choosing code 5 in gastrointestinalList, for one, brings up gastroIshalGun and
 * gastroIshalKacKez, since `trouble` makes two number inputs for each complaint. Those keys are
 * put together from parts, so a search for the full key finds it in recordLines but not here.
 */
import { note } from '@/components/clinical/assessment/entries';
import { type Entry, number, pick, text } from '@/components/engines/form/fields';
import { holds, isSet } from '@/components/engines/form/inputs';
import { chosen, findings, moment } from './answers';

/** For how many days, and how often. */
const trouble = (name: string, title: string, code: number) =>
  Object.entries({ Gün: 'Gun', 'Kaç Kez': 'KacKez' }).map(([caption, ending]) =>
    number(`gastro${name}${ending}`, `Gastrointestinal ${title} ${caption}`, {
      counted: true,
      emptiesToZero: true,
      keyboard: 'number-pad',
      visible: holds('gastrointestinalList', code),
    }),
  );

/**
 * Serves both the note on the vaccines and the visibility of their date, so that the two appear
 * for the same choice.
 */
const VACCINE = 3;
/**
 * One condition for the four contact fields, which come and go together with the answer to
 * iletisimKurulacakKisi.
 */
const hasContact = { visible: isSet('iletisimKurulacakKisi') };

/** Digestion, safety, vaccines, and whom to call. */
export const care: Entry[] = [
  chosen('gastrointestinal', 'Gastrointestinal'),
  ...trouble('Ishal', 'İshal', 5),
  ...trouble('Distansiyon', 'Distansiyon', 6),
  ...trouble('Konstipasyon', 'Konstipasyon', 7),
  note('gastrointestinalAciklama', 'gastrointestinalList', 8, 'Gastrointestinal Açıklama'),

  chosen('guvenliCevreyiSaglama', 'Güvenli Çevreyi Sağlama'),
  note('guvenliCevreyiSaglamaAciklama', 'guvenliCevreyiSaglamaList', 3, 'Güvenli Çevreyi Sağlama'),
  pick('oksijenSistemi', 'Oksijen Sistemi', 'AcikKapali'),
  pick('kuvozFrenleri', 'Küvöz Frenleri', 'AcikKapali'),
  ...findings('geldigiYer', 'Geldiği Yer', 5),
  ...findings('gorme', 'Görme', 4),
  ...findings('beslenmeSekli', 'Beslenme Şekli', 3),
  ...findings('asilar', 'Aşılar', VACCINE),
  moment('asilarTarih', 'Aşı Tarihi', { picker: { title: 'Tarih' }, visible: holds('asilarList', VACCINE) }),
  ...findings('duygusalPsikolojik', 'Duygusal / Psikolojik', 3),
  ...findings('uriner', 'Üriner', 3),
  ...findings('solunum', 'Solunum', 3),

  pick('iletisimKurulacakKisi', 'Gerektiğinde İletişim Kurulabilecek Kişi', 'VarYok'),
  text('iletisimKisiAdiSoyadi', 'Adı Soyadı:', hasContact),
  text('iletisimKisiTelNo', 'Tel No:', hasContact),
  text('iletisimKisiYakinlik', 'Yakınlık Derecesi:', hasContact),
  text('iletisimKisiAdres', 'Adres:', hasContact),
];
