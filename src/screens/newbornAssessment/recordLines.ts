/*
 * Describes the read-only view of a stored assessment as a table of lines, each with a title, a
 * key and sometimes a condition for showing it. The detail screen hands RecordView this table
 * together with the result of `readable`, which copies the answers and adds what the lines need:
 * izolasyonGerekli, true only for 1, and the names of two people. The copy also puts words over
 * the values of oksijenSistemi and kuvozFrenleri, so it is for display and must not be sent back
 * as answers.
 */
import { caption, flagged, listed, written } from '@/components/clinical/assessment/RecordView';
import { all, any, type Inputs, isEmpty, isSet } from '@/components/engines/form/inputs';
import { staffName, userName } from '@/core/records/person';
import type { Answers } from './assessment';

/** Answered, be it with no. */
const isAnswered =
  (key: string) =>
  ({ [key]: value }: Inputs) =>
    value !== undefined && value !== null;

/** Chosen codes and a word on them. */
const findings = (title: string, name: string) => [
  listed(title, `${name}List`),
  written('Açıklama', `${name}Aciklama`),
];
/**
 * For questions where a no is worth showing as well: the condition holds for 0 and fails only for
 * null and undefined. Oxygen, resuscitation, vitamin K and the hearing test use it.
 */
const answered = (title: string, key: string) => flagged(title, key, isAnswered(key));

/**
 * Decides on the caption of the contact block and, through `contact`, on each line below it.
 */
const hasContact = isSet('iletisimKurulacakKisi');
/**
 * Needs both conditions. A stored phone number stays hidden while iletisimKurulacakKisi is not
 * set, and a contact without a phone number gets no line for it.
 */
const contact = (title: string, key: string) => written(title, key, all(hasContact, isSet(key)));
/**
 * Used alone for the explanation of the transfusion, and again as one half of `hadReaction`, so a
 * change here moves three lines.
 */
const wasTransfused = isSet('kanTransfuzyonu');
/** Also where the question above it was left open. */
const hadReaction = any(wasTransfused, isSet('kanTransfuzyonReaksiyonu'));
/**
 * Guards only the explanation; the line for the allergy itself passes no condition of its own.
 */
const isAllergic = isSet('alerji');

/** What shows of a stored assessment, in this order. */
export const recordLines = [
  flagged('İzolasyon İhtiyacı', 'izolasyonGerekli', isSet('izolasyonIhtiyaci')),
  written('Açıklama', 'izolasyonIhtiyaciAciklama'),
  written('Doğum Tarihi:', 'dogumTarihi'),
  written('Kullandığı Lisan(Aile):', 'kullandigiLisan'),
  written('Anne Tc No:', 'anneTc'),
  ...findings('Hastanın Şikayetleri', 'hastaninSikayetleri'),
  flagged('Anomali', 'sikayetAnomali'),
  flagged('Enfeksiyon', 'sikayetEnfeksiyon'),
  flagged('Emme Refleksi', 'sikayetEmmeRefleksi'),
  listed('Hastanın Servis Kabulünde Ailesine Açıklanan Konular', 'aileKonularList'),
  listed('Kardiyovasküler Tipi', 'kardiyovaskulerTipiList'),
  ...findings('Deri Tipi', 'deriTipi'),
  ...findings('Hareketlilik', 'hareketlilik'),
  ...findings('İzolasyon Tipi', 'izolasyonTipi'),
  ...findings('Ağız/Dil', 'agizDil'),

  ...findings('Gastrointestinal', 'gastrointestinal'),
  written('Gastrointestinal İshal Gün', 'gastroIshalGun'),
  written('Gastrointestinal İshal Kaç Kez', 'gastroIshalKacKez'),
  written('Gastrointestinal Distansiyon Gün', 'gastroDistansiyonGun'),
  written('Gastrointestinal Distansiyon Kaç Kez', 'gastroDistansiyonKacKez'),
  written('Gastrointestinal Konstipasyon Gün', 'gastroKonstipasyonGun'),
  written('Gastrointestinal Konstipasyon Kaç Kez', 'gastroKonstipasyonKacKez'),
  ...findings('Güvenli Çevreyi Sağlama', 'guvenliCevreyiSaglama'),
  written('Oksijen Sistemi:', 'oksijenSistemi'),
  written('Küvöz Frenleri:', 'kuvozFrenleri'),
  ...findings('Geldiği Yer', 'geldigiYer'),
  ...findings('Görme', 'gorme'),
  ...findings('Beslenme Şekli', 'beslenmeSekli'),
  ...findings('Aşılar', 'asilar'),
  written('Tarih', 'asilarTarih'),
  ...findings('Duygusal/Psikolojik', 'duygusalPsikolojik'),
  ...findings('Üriner', 'uriner'),
  ...findings('Solunum', 'solunum'),
  caption('Gerektiğinde İletişim Kurulabilecek Kişi', hasContact),
  contact('Adı Soyadı:', 'iletisimKisiAdiSoyadi'),
  contact('Tel No:', 'iletisimKisiTelNo'),
  contact('Yakınlık Derecesi:', 'iletisimKisiYakinlik'),
  contact('Adres:', 'iletisimKisiAdres'),

  ...findings('Beslenme Türü', 'beslenmeTuru'),
  flagged('Doğum Sonrası Ambu', 'dogumSonrasiAmbu'),
  answered('Doğum Sonrası Oksijen', 'dogumSonrasiOksijen'),
  answered('Doğum Sonrası Resusitasyon', 'dogumSonrasiResusitasyon'),
  ...findings('İletişim / Konuşamama', 'iletisimKonusamama'),
  listed('Birime Geliş Şekli', 'birimeGelisSekliList'),
  flagged('Daha Önce Kan Transfüzyonu', 'kanTransfuzyonu'),
  written('Kan Transfüzyonu Açıklama', 'kanTransfuzyonuAciklama', wasTransfused),
  flagged('Kan Transfüzyon Reaksiyonu', 'kanTransfuzyonReaksiyonu', hadReaction),
  written('Kan Transfüzyon Reaksiyonu Açıklama', 'kanTransfuzyonReaksiyonuAciklama', hadReaction),
  flagged('Alerji', 'alerji'),
  written('Alerji Açıklama', 'alerjiAciklama', isAllergic),
  listed('Fenilketoniri Taraması', 'fenilketoniriTaramasiList'),
  written('Açıklama I.', 'fenilketoniriTaramasiIAciklama'),
  written('Açıklama II.', 'fenilketoniriTaramasiIIAciklama'),
  answered('K Vitamini', 'kVitamini'),
  answered('İşitme Testi', 'isitmeTesti'),

  written('Kabul Eden Hemşire', 'kabulEden'),
  written('Kabul Tarihi', 'kabulTarihi'),
  written('Değiştiren Kullanıcı', 'degistiren'),
  written('Değiştirme Tarihi', 'dtar'),
  written('Görüşme Yapılan Kişi:', 'gorusmeYapilanKisi'),
  written('Görüşme Yapılan Kişi Yakınlık:', 'gorusmeYapilanKisiYakinlik'),
  written('Görüşme Tarihi:', 'gorusmeTarihi'),
];

/**
 * Emptiness is tested first, or an unanswered question would read as 'Kapalı'. An empty state
 * gives false and not a text; of the others, a truthy one such as 1 gives 'Açık' and a falsy one
 * 'Kapalı'.
 */
const openOrClosed = (state: unknown) => !isEmpty(state) && (state ? 'Açık' : 'Kapalı');

/** The fields that the lines read. */
export const readable = (answers: Answers): Inputs => ({
  ...answers,
  izolasyonGerekli: answers.izolasyonIhtiyaci === 1,
  oksijenSistemi: openOrClosed(answers.oksijenSistemi),
  kuvozFrenleri: openOrClosed(answers.kuvozFrenleri),
  kabulEden: staffName(answers.kabulEdenHemsire),
  degistiren: userName(answers.dkul),
});
