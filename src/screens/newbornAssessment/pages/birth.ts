/*
 * Lists the entries of the form's first page in the order in which they are asked. The helpers
 * build the keys: `findings` with 'deriTipi' and 11 gives the input deriTipiList and the note
 * deriTipiAciklama, tied to code 11. The recordLines table reads many of the same keys as plain
 * texts, so a key renamed here must be renamed there too, and the compiler will not point it out.
 */
import { without } from '@/components/clinical/assessment/entries';
import { type Entry, pick, text } from '@/components/engines/form/fields';
import { chosen, codes, explained, findings, moment } from './answers';

/**
 * Named like the option, so that it can be passed in shorthand. Each code list on this page gets
 * it; those of the care page do not.
 */
const hiddenWhenEmpty = true;

/** Its caption ends with a colon once an answer follows it. */
const captioned = (key: string, title: string, choices: string) =>
  pick(key, `${title}:`, choices, { placeholder: title });

/** Birth, parents, complaints and what is seen of the body. */
export const birth: Entry[] = [
  ...explained('izolasyonIhtiyaci', 'İzolasyon İhtiyaci', 'VarYok'),
  text('gestasyonHaftasi', 'Gestasyon Haftası'),
  captioned('dogumSekli', 'Doğum Şekli', codes('DogumSekli')),
  moment('dogumTarihi', 'Doğum Tarihi', { picker: { title: 'Tarih' } }),
  text('kullandigiLisan', 'Kullandığı Lisan(Aile):'),
  text('anneTc', 'Anne T.C. No:', { keyboardType: 'numeric', maxLength: 11 }),
  captioned('ebeveynMedeniDurum', 'Ebeveyn Medeni Durum', codes('EbeveynMedeniDurum')),

  ...findings('hastaninSikayetleri', 'Hastanın Şikayetleri', 14, { hiddenWhenEmpty, offers: without(6) }),
  pick('sikayetAnomali', 'Anomali', 'VarYok'),
  captioned('sikayetEnfeksiyon', 'Enfeksiyon', 'VarYok'),
  captioned('sikayetEmmeRefleksi', 'Emme refleksi', 'VarYok'),
  chosen('aileKonular', 'Hastanın Servis Kabulünde Ailesine Açıklanan Konular', { hiddenWhenEmpty }),

  ...findings('kardiyovaskulerTipi', 'Kardiyovasküler Tipi', 6, { hiddenWhenEmpty }),
  ...findings('deriTipi', 'Deri Tipi', 11, { hiddenWhenEmpty }),
  ...findings('hareketlilik', 'Hareketlilik', 5, { hiddenWhenEmpty }),
  ...findings('izolasyonTipi', 'İzolasyon Tipi', 4, { hiddenWhenEmpty }),
  ...findings('agizDil', 'Ağız / Dil', 4, { hiddenWhenEmpty }),
];
