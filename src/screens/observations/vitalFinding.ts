/*
 * Describes a vital finding: its fields, the rows of its detail, the starting values of a new one
 * and how a stored one is loaded. The rows come from one table of titles and fields, and the code
 * lists and the list of text fields decide how each value is shown. loadVitalFinding flattens the
 * service's answer, so the rows can read the day after surgery like any other field.
 */
import { codeName, type EnumItem } from '@/core/records/person';
import { getNurseObservationDetail } from '@/core/service/nursingRequests';
import { recordOf } from '@/core/service/recordOf';
import { type FindingRow, isMeasured } from './ObservationDetail';
import type { Measured, ObservationRecord } from './observation';

export interface VitalFinding extends ObservationRecord {
  /** Stands beside the record in the service's answer. */
  postopGun?: Measured;
  /**
   * Most values here may be a number, a text or null, so the rows test them with isMeasured and
   * not by truth.
   */
  tansiyonOrtalama?: Measured;
  covidDurumu?: Measured;
  solukSayi?: Measured;
  gozbebekleri?: Measured;
  bilincDuzeyi?: Measured;
  agriSkalasi1?: Measured;
  kanama?: Measured;
  gazGaitaCikisi?: string;
  diger?: string;
  alarm?: Measured;
  cvpDeger?: string;
}

/** The code lists of a finding, by its fields. */
export const codeLists = {
  covidDurumu: 'CovidDurumu',
  bilincDuzeyi: 'HemsireGozlemBilincDurumu',
  alarm: 'HemsireGozlemAlarm',
} as const;

/** Title -> field, in the order of the detail. */
const fields: Readonly<Record<string, keyof VitalFinding>> = {
  'Postup/Gün': 'postopGun',
  Ateş: 'ates',
  Nabız: 'nabiz',
  'Kan Şekeri': 'kanSekeri',
  'Büyük Tansiyon': 'tansiyon',
  'Küçük Tansiyon': 'tansiyon2',
  'Ortalama Tansiyon': 'tansiyonOrtalama',
  'Covid Durumu': 'covidDurumu',
  SPO: 'spo',
  Solunum: 'solukSayi',
  'Göz Bebekleri': 'gozbebekleri',
  'Bilinç Düzeyi': 'bilincDuzeyi',
  'Vital Bulgular Açıklaması': 'aciklama1',
  'Hemşire Gözlem Açıklaması': 'aciklama3',
  Tür: 'tur',
  'Ağrı Skalası': 'agriSkalasi1',
  Kanama: 'kanama',
  'Gaz/Gaita': 'gazGaitaCikisi',
  Diğer: 'diger',
  Alarm: 'alarm',
  'Cvp Değeri': 'cvpDeger',
};

/**
 * Free texts among the fields. They are marked as text for the detail and open when they are not
 * empty; a new text field has to be added here too.
 */
const texts: readonly string[] = ['aciklama1', 'aciklama3', 'gazGaitaCikisi', 'diger', 'cvpDeger'];

/**
 * Expects the code lists under their type names, not the field names: `alarm` is looked up in
 * lists.HemsireGozlemAlarm.
 */
export const vitalFindingRows = (
  lists: Readonly<Record<string, readonly EnumItem[]>>,
): FindingRow<VitalFinding>[] =>
  Object.entries(fields).map(([title, field]) => ({
    title,
    isText: texts.includes(field),
    read(finding) {
      const value = finding[field] as Measured | undefined;
      // The pulse is shown even when it is missing: undefined, null and 0 all give '0 Bpm', and 72
      // gives '72 Bpm'.
      if (field === 'nabiz') return `${value || 0} Bpm`;
      // Only three fields have a code list; for the others this is undefined and the value is
      // passed on as it stands.
      const list = (codeLists as Partial<Record<string, string>>)[field];
      return list ? codeName(lists[list], value) : value;
    },
    // The pulse opens in any case, in keeping with its reading of 0. Texts need content, and
    // isMeasured decides for the rest.
    opens: (finding) =>
      field === 'nabiz' || (texts.includes(field) ? Boolean(finding[field]) : isMeasured(finding[field])),
  }));

/** A new finding before anything is entered. Some fields are filled by devices only. */
export const newVitalFinding = {
  id: null,
  vitalCihazId: '',
  ates: '0',
  nabiz: 0,
  kanSekeri: '0',
  tansiyon: '0',
  tansiyon2: '0',
  tansiyonOrtalama: '0',
  covidDurumu: 0,
  spo: '',
  solukSayi: '0',
  gozbebekleri: '0',
  bilincDuzeyi: '0',
  aciklama1: '',
  aciklama3: '',
  tur: 'Vital Bulgular',
  cocukKalpSesi: '',
  oksijenMiktariManuel: '',
  agriSkalasi1: '',
  kanama: '',
  gazGaitaCikisi: '',
  diger: '',
  alarm: '0',
  cvpDeger: '',
};

/**
 * The answer as the service nests it, with the day beside the record; callers see only the
 * flattened VitalFinding.
 */
interface VitalFindingAnswer {
  hemsireGozlem: VitalFinding;
  postopGun?: VitalFinding['postopGun'];
}

/**
 * Loads one finding by its id and moves the day after surgery into the record.
 */
export async function loadVitalFinding(id: number): Promise<VitalFinding> {
  const { hemsireGozlem, postopGun } = await recordOf(
    getNurseObservationDetail<VitalFindingAnswer>(id),
    'hemsireGozlem',
  );
  // The day comes after the spread, so the one beside the record counts, even if it is undefined
  // and the record holds one of its own.
  return { ...hemsireGozlem, postopGun };
}
