/*
 * Builds the catalogue of hospital services and the order-form groups that point into it.
 * Laboratory and imaging entries are derived from the imported panels and examinations, with a few
 * written out after them; the other kinds are written out in full. All six lists are joined into
 * one when the module loads. Form groups, panels and ready-made sets hold no service objects: they
 * name services by pieces of a name or code, so renaming or renumbering a service can silently
 * drop it from a panel.
 */
import { examinations } from './examinations';
import { labPanels } from './labTests';

/** What the rules of the hospital ask for a service, as the service's check names it. */
export interface ServiceRules {
  selectList?: 1;
  selectListName?: 'doktor';
  sagSolZorunlu?: true;
  uygulamaSekliZorunlu?: true;
  birimZorunlu?: true;
  kesiZorunlu?: true;
  hasKesiBoyutSayi?: true;
  hizmetAciklamaGirisiZorunlu?: true;
  /**
   * Doğum sets this to 25 beside hizmetAciklamaGirisiZorunlu; Cilt biyopsisi sets that flag alone
   * and so names no minimum.
   */
  hizmetAciklamaMinKarakterSayisi?: number;
  risRaporIstemiSorulsun?: true;
  hivIstemNedeni?: true;
  hizmetEngelSebebi?: string;
  hizmetTurGrubu?: number;
}

/** What a service says of itself, before it is checked. */
export interface ServiceNeeds {
  /**
   * Typed 1 here but true in ServiceRules, so the two birimZorunlu members can't be assigned to
   * each other.
   */
  birimZorunlu?: 1;
  personelZorunlu?: 1;
  personelZorunluTuru?: 2;
  bolgeZorunlu?: 1;
  girisAciklamaZorunlu?: 1;
}

export interface ServiceSeed {
  kodu: string;
  adi: string;
  tur: keyof typeof serviceTypes;
  gilPuan: number;
  rules?: ServiceRules;
  needs?: ServiceNeeds;
}

export const serviceTypes = {
  laboratory: { id: 1, kodu: 'LAB', adi: 'LABORATUVAR' },
  imaging: { id: 2, kodu: 'RAD', adi: 'RADYOLOJİ' },
  nursing: { id: 3, kodu: 'HEM', adi: 'HEMŞİRELİK HİZMETLERİ' },
  procedure: { id: 4, kodu: 'TIB', adi: 'TIBBİ İŞLEMLER' },
  surgery: { id: 5, kodu: 'AML', adi: 'AMELİYAT VE GİRİŞİMLER' },
  consultation: { id: 6, kodu: 'KON', adi: 'MUAYENE VE KONSÜLTASYON' },
};

/**
 * Codes follow the place in the list, ten apart: with first 530010, the third seed (index 2) gets
 * 530030. A seed inserted in the middle renumbers all those after it, so new ones belong at the
 * end.
 */
const series = (first: number, tur: ServiceSeed['tur'], seeds: Omit<ServiceSeed, 'kodu' | 'tur'>[]) =>
  seeds.map((seed, index) => ({ ...seed, tur, kodu: `${first + index * 10}` }));

/**
 * The code leaves two digits for a test's place in its panel: id 3, index 4 gives L101304, and a
 * hundred and first test would run into the codes of id 4. gilPuan is computed, so it is the same
 * at each start, and stays between 3 and 22: id 2, index 4 gives 3 + (26 % 20) = 9.
 */
const laboratory: ServiceSeed[] = [
  ...labPanels.flatMap(({ id, tests }) =>
    tests.map(({ adi }, index) => ({
      kodu: `L${101_000 + id * 100 + index}`,
      adi,
      tur: 'laboratory' as const,
      gilPuan: 3 + ((id * 7 + index * 3) % 20),
    })),
  ),
  { kodu: 'L100220', adi: 'Genetik hastalık paneli', tur: 'laboratory', gilPuan: 1200 },
  { kodu: 'L106410', adi: 'Anti-HIV', tur: 'laboratory', gilPuan: 14, rules: { hivIstemNedeni: true } },
  {
    kodu: 'L106420',
    adi: 'Kan kültürü (aerob ve anaerob şişe)',
    tur: 'laboratory',
    gilPuan: 32,
    needs: { girisAciklamaZorunlu: 1 },
  },
];

/**
 * A name with BT gets both the need for a description and the report question, one with MR only
 * the need. The test is case-sensitive and finds the letters anywhere in the name. The two entries
 * written out come last, so their codes move when examinations grows.
 */
const imaging = series(801_010, 'imaging', [
  ...examinations.map(({ adi }, index) => ({
    adi,
    gilPuan: 20 + index * 35,
    needs: /BT|MR/.test(adi) ? { girisAciklamaZorunlu: 1 as const } : undefined,
    rules: /BT/.test(adi) ? { risRaporIstemiSorulsun: true as const } : undefined,
  })),
  { adi: 'Meme ultrasonografisi', gilPuan: 40, rules: { sagSolZorunlu: true } },
  { adi: 'Yatak başı akciğer grafisi', gilPuan: 25 },
]);

/**
 * The panel Hemşirelik Bakımı finds these by the code piece 5300. The eight seeds end at 530080; a
 * tenth would get 530100, which no longer contains that piece.
 */
const nursing = series(530_010, 'nursing', [
  { adi: 'Yara pansumanı (küçük)', gilPuan: 6 },
  { adi: 'Yara pansumanı (büyük)', gilPuan: 12 },
  { adi: 'Damar yolu açılması', gilPuan: 5 },
  { adi: 'Mesane sondası uygulanması', gilPuan: 9 },
  { adi: 'Nazogastrik sonda uygulanması', gilPuan: 9 },
  { adi: 'Nebülizatör ile ilaç uygulanması', gilPuan: 4 },
  {
    adi: 'Ağız içi, diş eti ve mukozaya yönelik bakım ve antiseptik uygulama',
    gilPuan: 4,
    needs: { personelZorunluTuru: 2 },
  },
  { adi: 'Hasta başı glukoz ölçümü', gilPuan: 2 },
]);

const procedures = series(540_010, 'procedure', [
  { adi: 'EKG çekimi', gilPuan: 6 },
  { adi: 'Lomber ponksiyon', gilPuan: 45, needs: { personelZorunlu: 1 } },
  { adi: 'Torasentez', gilPuan: 60, needs: { bolgeZorunlu: 1 } },
  { adi: 'Uyku çalışması', gilPuan: 150, needs: { birimZorunlu: 1 } },
  {
    adi: 'Eklem içi enjeksiyon',
    gilPuan: 22,
    rules: { sagSolZorunlu: true, selectList: 1, selectListName: 'doktor' },
  },
  {
    adi: 'Hiperbarik oksijen tedavisi',
    gilPuan: 90,
    rules: { hizmetEngelSebebi: 'Sağlık kurulu raporu gerekir.' },
  },
]);

const surgery = series(610_010, 'surgery', [
  { adi: 'Apse boşaltılması', gilPuan: 70, rules: { kesiZorunlu: true, hasKesiBoyutSayi: true } },
  { adi: 'Cilt biyopsisi', gilPuan: 55, rules: { hizmetAciklamaGirisiZorunlu: true } },
  {
    adi: 'Doğum',
    gilPuan: 300,
    rules: {
      uygulamaSekliZorunlu: true,
      hizmetAciklamaGirisiZorunlu: true,
      hizmetAciklamaMinKarakterSayisi: 25,
    },
  },
]);

const consultations = series(520_010, 'consultation', [
  { adi: 'Konsültasyon', gilPuan: 15 },
  { adi: 'Acil poliklinik muayenesi', gilPuan: 18, rules: { hizmetTurGrubu: 3 } },
]);

export const services: ServiceSeed[] = [
  ...laboratory,
  ...imaging,
  ...nursing,
  ...procedures,
  ...surgery,
  ...consultations,
];

/**
 * A service can belong to several panels: Damar yolu açılması, code 530030, fits Hemşirelik Bakımı
 * by its code and Doğum by its name.
 */
interface PanelSeed {
  adi: string;
  /** A part of the names, or of the codes, of its services. */
  services: string[];
}

/** Form groups with their panels. Groups of the platform 1 are for the web application. */
export const formGroups: { adi: string; hizmetTuru: string; platformTuru: number; panels: PanelSeed[] }[] = [
  {
    adi: 'LABORATUVAR',
    hizmetTuru: 'LABORATORY',
    platformTuru: 3,
    panels: [
      ...labPanels.map(({ id, adi }) => ({ adi, services: [`L${1010 + id}`] })),
      { adi: 'Mikrobiyoloji ve Seroloji', services: ['Anti-HIV', 'Kan kültürü', 'Genetik'] },
    ],
  },
  {
    adi: 'RADYOLOJİ',
    hizmetTuru: 'RADIOLOGY',
    platformTuru: 3,
    panels: [
      { adi: 'Grafiler', services: ['grafisi'] },
      { adi: 'Ultrasonografi ve Doppler', services: ['ultrasonografisi', 'doppler'] },
      { adi: 'BT ve MR', services: ['BT', 'MR'] },
    ],
  },
  {
    adi: 'SERVİS İŞLEMLERİ',
    hizmetTuru: 'CLINIC',
    platformTuru: 2,
    panels: [
      { adi: 'Hemşirelik Bakımı', services: ['5300', '53001'] },
      {
        adi: 'Girişimler',
        services: ['EKG', 'ponksiyon', 'enjeksiyon', 'Apse', 'biyopsisi', 'Uyku', 'Hiperbarik'],
      },
      { adi: 'Doğum', services: ['Doğum', 'Damar yolu', 'Mesane'] },
    ],
  },
  { adi: 'KURUL RAPORLARI', hizmetTuru: 'REPORT', platformTuru: 1, panels: [] },
];

/** Ready-made sets that are asked for under one name. */
export const serviceGroups = [
  { id: 41, adi: 'Damar yolu ve sonda seti', services: ['Damar yolu', 'Mesane sondası'] },
];
