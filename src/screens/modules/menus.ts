/*
 * Holds the table that says what each module leads to, as data without any drawing. A menu is
 * found by the caption of its module: the `adi` of a tile becomes the key of a tab, and ModulesTab
 * passes that key on as the name of the menu. A caption changed in moduleTiles therefore needs the
 * same change in a key here, down to the Turkish letters.
 */
import { plainStorage } from '@/core/device/storage';
import type { RouteName } from '@/core/navigation/routes';
import type { SignedInUser } from '@/core/session/user';

export interface MenuRow {
  caption: string;
  route: RouteName;
  /**
   * Typed loosely, so the compiler does not check these against what the route expects.
   */
  params?: Record<string, unknown>;
  background?: string;
  /** Everybody sees a row; some may not open it. */
  guard?: { allows: (user: SignedInUser) => boolean; refusal: string };
}

/**
 * Only Poliklinik has an `onShown`. It returns nothing, so a caller cannot wait for the stored
 * filter.
 */
interface Menu {
  rows: MenuRow[];
  /** Runs once, when the menu is first shown. */
  onShown?: () => void;
}

/**
 * Shared shape of a restriction: a test on the signed-in user and the text for those who fail it.
 * Only the row 'EHU Onay' carries this one.
 */
const infectiousDiseases: MenuRow['guard'] = {
  // Both comparisons are strict. personelTuru 1 with the text '1200' passes; the text '1' as
  // personelTuru fails, and so does 1200 as a number. A missing speciality code becomes an empty
  // text, which is not in the list.
  allows: ({ personelTuru, personelUzmanlikKodu }) =>
    personelTuru === 1 && ['1200', '1592'].includes(personelUzmanlikKodu ?? ''),
  refusal: 'Sadece Enfeksiyon Hastalıkları Uzmanları işlem yapabilir.',
};

/**
 * Sets a row apart from its neighbours; used for the second row of Eczane and of Hasta Geliş.
 */
const SECOND_ROW = '#e4f5ff';

/**
 * One object that stands in both Poliklinik and Klinik, so a change to it shows in both menus.
 */
const treatmentVerification: MenuRow = {
  caption: 'Tedavi Doğrulama & Uygulama',
  route: 'TreatmentVerificationAndAdministration',
};

/** What each module leads to. */
export const menus: Record<string, Menu> = {
  Poliklinik: {
    // Both lists open with their filter when they are next shown.
    onShown: () => void plainStorage.set('ConsultationListPoliclinicFilter', '1'),
    rows: [
      { caption: 'Konsültasyon Listesi', route: 'ConsultationListPoliclinic', params: { step: 1 } },
      { caption: 'Poliklinik Listesi', route: 'ConsultationListPoliclinic2', params: { step: 2 } },
      treatmentVerification,
    ],
  },
  Görüntüleme: {
    rows: [{ caption: 'Görüntüleme Kabul & Rapor', route: 'RadiologyList2', params: { shortcut: 0 } }],
  },
  Ameliyathane: {
    rows: [
      { caption: 'Ameliyathane Liste', route: 'ConsultationListOperation' },
      { caption: 'Ameliyathane Saat Bilgisi Form', route: 'AmeliyatSaatBilgisiForm' },
    ],
  },
  Kalite: { rows: [{ caption: 'Manuel Anket Giriş', route: 'ConsultationListManuelSurvey' }] },
  Eczane: {
    rows: [
      { caption: 'Eorder teslim süreçleri', route: 'EOrderTeslimSurecleri' },
      {
        caption: 'Diğer Depolardan İstem/Transfer Kabul',
        route: 'DigerDepolardanIstem',
        background: SECOND_ROW,
      },
      { caption: 'Stok Devir Teslim Listesi', route: 'StokDevirTeslimListesi' },
    ],
  },
  Klinik: {
    rows: [
      { caption: 'Klinik', route: 'HomeTab' },
      { caption: 'Anne Sütü Doğrulama & Uygulama', route: 'BreastMilkVerification' },
      { caption: 'E-Order Teslim Süreçleri', route: 'EOrderTeslimSurecleriKlinik' },
      { caption: 'E-Order Doğrulama ve İade', route: 'EOrderVerification' },
      { caption: 'Hemşire Nöbet Devir Teslim', route: 'HandoverList' },
      { caption: 'Kan Ürünü Doğrulama', route: 'BloodProductVerification' },
      { caption: 'Laboratuvar Numune Doğrula', route: 'SampleVerification' },
      treatmentVerification,
      { caption: 'TPN Order Doğrula', route: 'TpnOrderVerification' },
      { caption: 'EHU Onay', route: 'EhuOnayList', guard: infectiousDiseases },
    ],
  },
  Hemodiyaliz: { rows: [{ caption: 'Diyaliz Seans Randevu ve Kabul', route: 'DialysisList' }] },
  'Nükleer Tıp': { rows: [{ caption: 'Nükleer Tıp Kabul & Rapor', route: 'NuclearMedicineList' }] },
  'Hasta Geliş': {
    rows: [
      { caption: 'Hasta Triaj', route: 'TriageList' },
      { caption: 'Dijital Dosya Listesi', route: 'DigitalFileModList', background: SECOND_ROW },
    ],
  },
  Danışma: { rows: [{ caption: 'Ziyaretçi Defteri', route: 'ZiyaretciDefteriListesi' }] },
  Diğer: { rows: [{ caption: 'Ana depolara çıkış', route: 'AnaDepolaraCikisListesi' }] },
};
