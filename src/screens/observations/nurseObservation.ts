/*
 * Describes how a nurse observation is read: the shape of the service's answer, the rows of its
 * detail and the starting values of a new one. The answer has two halves, the observation and the
 * patient's allergies, and either may be missing. Each row carries a function that reads its value
 * from the whole answer and one that says whether it opens, built by `observed` or `allergy`
 * depending on the half it needs.
 */
import { numberText } from '@/core/records/numbers';
import { codeName, type EnumItem } from '@/core/records/person';
import type { FindingRow } from './ObservationDetail';
import type { Measured, ObservationRecord } from './observation';

interface NurseObservation extends ObservationRecord {
  kilo?: Measured;
  aliskanlikSigaraPaket?: Measured;
  kusma?: string;
  /**
   * A code, not a text; nurseObservationRows looks up its name in the list it is given.
   */
  bilincDurumu?: number | null;
  /** What the service calls the conditions that the form ticks. */
  damarYoluAdi?: string;
  agriTakibiAdi?: string;
  kanTransfuzyonuAdi?: string;
  basiYarasiAdi?: string;
  gobekBakimiAdi?: string;
}

/**
 * `allergy` picks from these fields by key, so a field added here can be shown with one more row.
 */
interface AllergyInfo {
  alerjiBesin?: string;
  alerjiDiger?: string;
  alerjiEtkenMaddeleri?: string;
  alerjiFlaster?: string;
  alerjiIlac?: string;
}

/**
 * Both halves can be absent or null, so each row checks the half it reads.
 */
export interface NurseObservationAnswer {
  hemsireGozlem?: NurseObservation | null;
  hastaAlerjiInfo?: AllergyInfo | null;
}

type Row = FindingRow<NurseObservationAnswer>;

/**
 * Makes a row from the observation half. `read` is given an empty object where there is no
 * observation, so the readers can destructure without a check of their own.
 */
const observed = (title: string, read: (observation: NurseObservation) => Measured | undefined): Row => ({
  title,
  read: ({ hemsireGozlem }) => read(hemsireGozlem ?? {}),
  // Asks only whether there is an observation, not whether this field is filled: a row with an
  // empty value opens too.
  opens: ({ hemsireGozlem }) => Boolean(hemsireGozlem),
});

/**
 * The counterpart of `observed` for the allergy half; it depends on that half alone, so allergies
 * open even without an observation.
 */
const allergy = (title: string, field: keyof AllergyInfo): Row => ({
  title,
  read: ({ hastaAlerjiInfo }) => hastaAlerjiInfo?.[field],
  opens: ({ hastaAlerjiInfo }) => Boolean(hastaAlerjiInfo),
});

/**
 * Undefined, null, an empty text and 0 all reach numberText as 0, so the combined pulse and weight
 * row has a number in both places.
 */
const amount = (value: Measured | undefined) => numberText(value || 0);

/**
 * A function because the consciousness row needs the code list, which the caller passes in. The
 * order here is the order of the rows.
 */
export const nurseObservationRows = (consciousness: readonly EnumItem[]): readonly Row[] => [
  {
    ...observed('PulseKg', ({ nabiz, kilo }) => `${amount(nabiz)} Bpm - ${amount(kilo)} Kg`),
    // Placed after the spread to replace the condition from `observed`: this row opens even
    // without an observation, with both amounts taken as 0.
    opens: () => true,
  },
  observed('SPO', ({ spo }) => spo),
  observed('Ateş', ({ ates }) => ates),
  observed('Tansiyon1', ({ tansiyon }) => tansiyon),
  observed('Tansiyon2', ({ tansiyon2 }) => tansiyon2),
  observed('BloodSugar', ({ kanSekeri }) => kanSekeri),
  observed('ConsState', ({ bilincDurumu }) => codeName(consciousness, bilincDurumu)),
  { ...observed('Vomiting', ({ kusma }) => kusma), isText: true },
  observed('Hemşire Gözlem Açıklaması', ({ aciklama3 }) => aciklama3),
  observed('VascularAccess', ({ damarYoluAdi }) => damarYoluAdi),
  observed('PainTracking', ({ agriTakibiAdi }) => agriTakibiAdi),
  observed('BloodTransfusion', ({ kanTransfuzyonuAdi }) => kanTransfuzyonuAdi),
  observed('PressureSore', ({ basiYarasiAdi }) => basiYarasiAdi),
  observed('HabitCigarettePack', ({ aliskanlikSigaraPaket }) => aliskanlikSigaraPaket),
  observed('BellyCare', ({ gobekBakimiAdi }) => gobekBakimiAdi),
  allergy('Besin', 'alerjiBesin'),
  allergy('Diger', 'alerjiDiger'),
  allergy('Etken Maddeleri', 'alerjiEtkenMaddeleri'),
  allergy('Flaster', 'alerjiFlaster'),
  allergy('İlaç', 'alerjiIlac'),
];

/** A new observation before anything is entered. The application has no field for many of these. */
export const newNurseObservation = {
  nabiz: 0,
  kilo: 0,
  spo: '',
  damarYolu: 0,
  agriTakibi: 0,
  kanTransfuzyonu: 0,
  basiYarasi: 0,
  aliskanlikSigaraPaket: 0,
  kanReaksiyon: '',
  id: null,
  tur: 'Hemşire Gözlem',
  solukSayi: 0,
  idrar: '',
  gobekBakimi: 1,
  idrarTorbasi: 0,
  yemekSaatleri: '',
  gunlukVizitSaatleri: '',
  ziyaretSaatiKurallari: '',
  refakatciKurallari: '',
  bilincDurumu: 1,
  ates: '0',
  kanSekeri: '0',
  tansiyon: '0',
  kusma: '',
  insulinMiktari: '',
  tansiyon2: '0',
  diski: '',
  aspirasyonSaat: '',
  aliskanlikMadde: '',
  aliskanlikDiger: '',
  kronikList: [],
  aciklama1: '',
  devirTeslimNotu: '',
  mesaneEgzersizleriSaat: '',
  beslenmeList: [],
  solunumEgzersiziSaat: '',
  buharInhalasyonuSaat: '',
  sogukUygulamaSaat: '',
  agizBakimiSaat: '',
  servisTanitimiList: [],
  aciklama2: '',
  tarih: '',
  personel: {},
  aciklama: '',
  hemsirelikGirisimi: '',
  aciklama3: '',
  birimSevk: {},
};
