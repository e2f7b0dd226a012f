import type { DateRange } from '@/components/engines/filters/DateRangeFilter';
import { wholeToday } from '@/core/records/dates';
import type { Inpatient } from '@/core/records/patient';
import type { EnumItem, Staff, Unit } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, type ListQuery, listBody, type SortOption } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { wholeList } from '@/core/service/wholeList';
import type { SignedInUser } from '@/core/session/user';
import { applied, momentCriterion } from '../moments';

/** A nurse's active watch. */
export interface NurseWatch {
  id: number;
  nobetNotu?: string | null;
}

/** null when the nurse has none. */
export const loadWatch = async (personelID: number | undefined): Promise<NurseWatch | null> =>
  (await dataOf(
    HttpClient.Get<NurseWatch | null>(servicePath`nurse/get/nurseHandoversByPersonnelId/${personelID}`),
  )) ?? null;

/** A stay in the unit, and where its handover stands. */
export interface NurseWatchHandover {
  /** Of the stay's unit referral. */
  id: number;
  hastaTeslimDurumu?: number | null;
  hemsireNobetHastaId?: number | null;
  teslimAlanPersonel?: string;
  teslimEdenPersonel?: string;
  teslimAlanPersonelNot?: string;
  teslimEdenPersonelNot?: string;
  defekasyonAciklama?: string;
  kronikHastalikAciklama?: string;
  ameliyatGunSayisi?: number;
  taniKoduList?: string;
  hastaGelis?: {
    kodu?: number | string;
    yas?: number | string;
    hasta?: {
      kimlik?: {
        adiSoyadi?: string;
        tcKimlikNo?: number | string;
        cinsiyet?: number;
        kanGrubu?: number;
      };
    };
  };
  klinik?: Inpatient;
  birim?: Unit;
  personel?: Staff;
}

export const patientName = (row: NurseWatchHandover | undefined) => row?.hastaGelis?.hasta?.kimlik?.adiSoyadi;

const TAKEN_OVER = 0;
const HANDED_OVER = 1;

export type HandoverTab = 'teslimAlinacak' | 'teslimEdilecek' | 'tamamlananlar';

/** The service knows the nurses of a row by their names alone. */
export const ownName = ({ kullanici }: SignedInUser) =>
  `${kullanici?.kimlik?.adi ?? ''} ${kullanici?.kimlik?.soyadi ?? ''}`;

const belongs: Record<HandoverTab, (row: NurseWatchHandover, nurse: string) => boolean> = {
  teslimAlinacak: ({ hastaTeslimDurumu }) => hastaTeslimDurumu !== TAKEN_OVER,
  teslimEdilecek: ({ hastaTeslimDurumu, teslimAlanPersonel }, nurse) =>
    hastaTeslimDurumu === TAKEN_OVER && teslimAlanPersonel === nurse,
  tamamlananlar: ({ hastaTeslimDurumu, teslimEdenPersonel }, nurse) =>
    hastaTeslimDurumu === HANDED_OVER && teslimEdenPersonel === nurse,
};

/** A patient whom the nurse has handed over also waits to be taken over. */
export const rowsOf = (tab: HandoverTab, rows: readonly NurseWatchHandover[], nurse: string) =>
  rows.filter((row) => belongs[tab](row, nurse));

export const stayStates: EnumItem[] = [
  'Tümü',
  'Kabul Edilmeyenler',
  'Yatışı Devam Edenler',
  'Nakli Olanlar',
  'Ön Taburcu Olanlar',
  'Taburcu Olanlar',
  'İzinli Olanlar',
].map((adi, id) => ({ id, adi }));

/** For patients who wait for their bed or lie in it, the period doesn't matter. */
export const ignoresPeriod = ({ stayState }: HandoverFilter) => stayState === 1 || stayState === 2;

export interface HandoverFilter extends DateRange {
  unit?: Unit;
  bedUnit?: Unit;
  stayState: number;
  handoverState?: number;
  processNumber: string;
  myPatients: boolean;
  inDateRange: boolean;
}

const code = { type: 'int', ...applied };
const flag = (property: string) => criterion(property, '1', { type: 'String', ...applied });

export const handoverQuery = (filter: HandoverFilter, sort: SortOption): ListQuery =>
  listBody(
    [
      criterion('birim.id', filter.unit?.id, applied),
      ...(filter.bedUnit ? [criterion('klinik.yatak.oda.birim.id', filter.bedUnit.id, applied)] : []),
      criterion('yatisDurumu', filter.stayState, code),
      ...(filter.handoverState === undefined
        ? []
        : [criterion('hastaTeslimDurumu', filter.handoverState, code)]),
      momentCriterion('baslangicTarihi', filter.start),
      momentCriterion('bitisTarihi', filter.end),
      // A text without leading digits becomes null, which no patient has.
      ...(filter.processNumber
        ? [criterion('hastaGelis.kodu', Number.parseInt(filter.processNumber, 10), code)]
        : []),
      ...(filter.myPatients ? [flag('benimHastalarim')] : []),
      ...(filter.inDateRange ? [flag('tarihAraligindaYatmis')] : []),
    ],
    [sort.value],
    100,
  );

export const loadHandovers = async (filter: HandoverFilter, sort: SortOption) =>
  (await wholeList<NurseWatchHandover>('clinic/list/nurseWatchHandover', handoverQuery(filter, sort))) ?? [];

/** A listed row as it is by now, also when its patient has been discharged or moved since. */
export async function newestHandover(
  { id, hastaGelis }: NurseWatchHandover,
  filter: HandoverFilter,
  sort: SortOption,
): Promise<NurseWatchHandover | undefined> {
  const find = async (wanted: Omit<HandoverFilter, 'processNumber'>) => {
    const ofPatient = await loadHandovers({ ...wanted, processNumber: `${hastaGelis?.kodu ?? ''}` }, sort);
    return ofPatient.find((row) => row.id === id);
  };
  const { unit, start, end } = filter;
  const period = ignoresPeriod(filter) ? wholeToday() : { start, end };
  return (
    (await find(filter)) ?? find({ ...period, unit, stayState: 0, inDateRange: true, myPatients: false })
  );
}

/** The steps of a handover: where they are sent, and what stops them. */
export const steps = {
  onPickUpPatients: {
    path: 'nurse/pickUpPatients',
    noWatch: 'Hasta teslim alabilmek için nöbet başlatmalısınız',
    noRows: 'Teslim almak istediğiniz kayıtları seçiniz',
  },
  onSubmissionTakeBack: {
    path: 'nurse/submissionTakeBack',
    noWatch: 'Kayıt geri alabilmek için nöbet başlatmalısınız',
    noRows: 'Geri almak istediğiniz kayıtları seçiniz',
  },
  onHandoverPatients: {
    path: 'nurse/update/handoverPatients',
    noWatch: 'Kayıt teslim edebilmek için nöbet başlatmalısınız',
    noRows: 'Teslim etmek istediğiniz kayıtları seçiniz',
  },
} as const;

export type HandoverStep = keyof typeof steps;

/** What the screens of the handover's notes are opened with. */
export interface HandoverNoteParams {
  birimId: number;
  birimAdi?: string;
  personelId: number;
  /** The nurse's watch. */
  hemsireNobetId: number;
  birimSevkId: number;
  /** Whose notes they are. */
  item: NurseWatchHandover;
}
