/*
 * Builds the entries of the form's last page. It is a function and not a fixed list because one
 * entry depends on the stored record: with an admitting nurse the name is only shown, without one
 * it can be searched for. assessmentForm decides this by the nurse's id, the same test by which an
 * update leaves out a picked nurse, so the two must change together. The inputs ending in
 * 'Exclude' hold display texts that the form's `start` fills in. The phenylketonuria list has two
 * notes, for codes 0 and 1, and so does not fit `findings`.
 */
import { note } from '@/components/clinical/assessment/entries';
import { type Entry, label, pick, search, text, value } from '@/components/engines/form/fields';
import { isSet } from '@/components/engines/form/inputs';
import { chosen, codes, explained, moment } from './answers';

/**
 * Shared by both variants, so that the caption stays the same whether or not the nurse can be
 * chosen.
 */
const NURSE = 'Kabul eden hemşire';

/** Food, first care, screening, and who admitted the newborn. A stored admitting nurse stays. */
export const screening = (isAdmitted: boolean): Entry[] => [
  chosen('beslenmeTuru', 'Beslenme Türü'),
  note('beslenmeTuruAciklama', 'beslenmeTuruList', 2, 'Beslenme Türü açıklama'),

  label('Doğum Sonrası'),
  pick('dogumSonrasiAmbu', 'Ambu', 'EvetHayir', { prompts: true }),
  pick('dogumSonrasiOksijen', 'Oksijen', 'EvetHayir', { prompts: true }),
  pick('dogumSonrasiResusitasyon', 'Resüsitasyon', 'EvetHayir', { prompts: true }),
  chosen('iletisimKonusamama', 'İletişim / Konuşamama'),
  note('iletisimKonusamamaAciklama', 'iletisimKonusamamaList', 1),
  chosen('birimeGelisSekli', 'Birime Geliş Şekli'),
  ...explained('kanTransfuzyonu', 'Daha Önce Kan Transfüzyonu', 'EvetHayir'),
  ...explained('kanTransfuzyonReaksiyonu', 'Kan Transfüzyon Reaksiyonu', 'EvetHayir'),
  ...explained('alerji', 'Alerji', 'VarYok'),
  chosen('fenilketoniriTaramasi', 'Fenilketoniri Taraması'),
  note('fenilketoniriTaramasiIAciklama', 'fenilketoniriTaramasiList', 0, 'Açıklama I.'),
  note('fenilketoniriTaramasiIIAciklama', 'fenilketoniriTaramasiList', 1, 'Açıklama II.'),
  pick('kVitamini', 'K Vitamini', 'EvetHayir'),
  pick('isitmeTesti', 'İşitme Testi', 'EvetHayir'),
  pick('uykuDuzeni', 'Uyku', codes('UykuDuzeni')),

  label('Kabul Bilgileri'),
  isAdmitted
    ? value('hemsireExclude', NURSE)
    : search('kabulEdenHemsire', NURSE, 'ebe_hemsire', 'hemsireExclude', { dropdown: true }),
  moment('kabulTarihi', 'Kabul Tarihi'),
  value('degistirenExclude', 'Değiştiren Kullanıcı', { visible: isSet('degistirenExclude') }),
  value('degistirmeExclude', 'Değiştirme Tarihi', { visible: isSet('degistirmeExclude') }),

  label('Görüşme Bilgileri'),
  text('gorusmeYapilanKisi', 'Görüşme Yapılan Kişi'),
  text('gorusmeYapilanKisiYakinlik', 'Görüşme Yapılan Kişi Yakınlık'),
  moment('gorusmeTarihi', 'Görüşme Tarihi'),
];
