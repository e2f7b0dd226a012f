import { check, date, type FormItemDescriptor, pick, search, text } from '@/components/engines/form/fields';
import { type Choice, type Inputs, replaceOr } from '@/components/engines/form/inputs';
import { sentInputs, withoutTakenBack } from '@/components/engines/form/sending';
import { inDoubt, isChanged, laidOver } from '@/core/records/changes';
import { type EnumItem, type Staff, staffName } from '@/core/records/person';
import { isSame } from '@/core/records/values';
import { loadedId } from '@/core/service/save';

/** Something to teach; a group of topics when it has no group itself. */
export interface Topic extends EnumItem {
  siraNo?: number;
  ustDinamikHastaEgitim?: Partial<EnumItem> & { siraNo?: number };
}

export const isGroup = ({ ustDinamikHastaEgitim }: Topic) => ustDinamikHastaEgitim?.id === undefined;

const groupOf = (topic: Topic) => (isGroup(topic) ? topic : topic.ustDinamikHastaEgitim);

/** In the order of the groups, each of which stands above its topics. */
export const inOrder = (topics: readonly Topic[]): Topic[] =>
  [...topics].sort(
    (one, other) =>
      (groupOf(one)?.siraNo ?? 0) - (groupOf(other)?.siraNo ?? 0) ||
      (groupOf(one)?.id ?? 0) - (groupOf(other)?.id ?? 0) ||
      Number(isGroup(other)) - Number(isGroup(one)) ||
      one.id - other.id,
  );

/** A second press on a code takes it back. None is null here and 0 to the service, which also names entries by 0. */
const code = (key: string, title: string, list: string, offers?: (choices: readonly Choice[]) => Choice[]) =>
  pick(key, title, list, { rule: replaceOr(null), offers });

const nameKey = (key: string) => `${key}AdiExclude`;
const staff = (key: string, title: string) =>
  search(key, title, 'ameliyat_yardimci', nameKey(key), { header: 'Arama', takesBack: 'held' });
const moment = (key: string, title: string) => date(key, title, { mode: 'datetime' });

export const situationFields = [
  code('egitimDurumu', 'Öğrenim Durumu', 'OgrenimDurumu'),
  check('ogrenmeEngeli', 'Öğrenme Engeli', { visible: ({ egitimDurumu }) => !egitimDurumu }),
  code('mevcutYasamKosullari', 'Mevcut Yaşam Koşulu', 'YasamKosulu'),
  text('mevcutYasamKosullariAciklama', 'Description'),
];

/** "08:00-09:30" -> "08.00-09.30" */
const withPoints = ({ id, adi }: Choice) => ({
  id,
  adi: (adi ?? '')
    .split('-')
    .map((time) => time.replace(':', '.'))
    .join('-'),
});

export const topicFields = [
  code('egitimAlan', 'Eğitim Alan', 'EgitimiAlan'),
  code('egitimZamani', 'Eğitim Zamanı', 'HastaYakiniEgitimiEgitimZamani', (times) => times.map(withPoints)),
  code('ogrenmeYontemi', 'Öğrenme Yöntemi', 'OgrenmeYontemi'),
  code('geriBildirim', 'Geri Bildirim', 'GeriBildirim'),
  code('egitimiVeren', 'Eğitim Veren', 'EgitimiVeren'),
  staff('personel', 'Personel'),
  text('aciklama', 'Description'),
  moment('ikinciEgitimTarihi', 'İkinci Eğitim Tarihi'),
  staff('ikinciEgitimPersonel', 'İkinci Eğitim Personel'),
  moment('ucuncuEgitimTarihi', 'Üçüncü Eğitim Tarihi'),
  staff('ucuncuEgitimPersonel', 'Üçüncü Eğitim Personel'),
];

const codesOf = (
  fields: readonly FormItemDescriptor[],
  inputs: Inputs,
  value: (held: unknown) => unknown,
): Inputs =>
  Object.fromEntries(
    fields.filter(({ kind }) => kind === 'pick').map(({ key }) => [key, value(inputs[key])]),
  );

/** The fields of `blank`, as the record holds them. */
const heldOf = (record: Inputs = {}, blank: Inputs, fields: readonly FormItemDescriptor[]): Inputs => ({
  ...Object.fromEntries(Object.entries(blank).map(([key, none]) => [key, record[key] ?? none])),
  ...codesOf(fields, record, (id) => id || null),
});

const sentOf = (fields: readonly FormItemDescriptor[], inputs: Inputs): Inputs => ({
  ...sentInputs(fields, inputs),
  ...codesOf(fields, inputs, (id) => id ?? 0),
});

const newSituation = {
  egitimDurumu: 0,
  ogrenmeEngeli: 0,
  mevcutYasamKosullari: 0,
  mevcutYasamKosullariAciklama: '',
};

/** How well the patient can learn, as it is saved: a level of education takes the place of what keeps from learning. */
export const savedSituation = (situation: Inputs, stored: Inputs) =>
  withoutTakenBack(() => situationFields, situation, stored, newSituation);

const untaught = {
  egitimAlan: 0,
  egitimZamani: 0,
  ogrenmeYontemi: 0,
  egitimiVeren: 0,
  geriBildirim: 0,
  aciklama: '',
  personel: null,
  ikinciEgitimTarihi: '',
  ikinciEgitimPersonel: null,
  ucuncuEgitimTarihi: '',
  ucuncuEgitimPersonel: null,
};

/** With the names too, so that a pasted topic leaves none of the former ones. */
const blankTopic: Inputs = {
  ...heldOf({}, untaught, topicFields),
  ...Object.fromEntries(
    topicFields.filter(({ kind }) => kind === 'search').map(({ key }) => [nameKey(key), '']),
  ),
};

/** One entry: how well the patient can learn, and what has been taught. */
export interface EducationRecord {
  dinamikHastaEgitimGiris?: Inputs & { id?: number; tarih?: string; birimSevk?: { id?: number } };
  dinamikHastaEgitimGirisDetayList?: (Inputs & { dinamikHastaEgitim?: { id?: number } })[];
}

/** What has been taught of one topic. */
export interface TaughtTopic {
  topicId: number;
  inputs: Inputs;
}

export const situationOf = ({ dinamikHastaEgitimGiris }: EducationRecord) =>
  heldOf(dinamikHastaEgitimGiris, newSituation, situationFields);

export const taughtOf = ({ dinamikHastaEgitimGirisDetayList: rows = [] }: EducationRecord): TaughtTopic[] =>
  rows.flatMap((row) => {
    const topicId = row.dinamikHastaEgitim?.id;
    if (topicId === undefined) return [];
    const inputs = heldOf(row, untaught, topicFields);
    for (const { key, kind } of topicFields) {
      if (kind !== 'search') continue;
      const member = inputs[key] as Staff | null;
      inputs[key] = member?.id ? { id: member.id } : null;
      inputs[nameKey(key)] = staffName(member ?? undefined);
    }
    return { topicId, inputs };
  });

/** The topic that was changed last stands last. */
export function updateData(taught: readonly TaughtTopic[], topicId: number, patch: Inputs): TaughtTopic[] {
  const held = taught.find((row) => row.topicId === topicId)?.inputs ?? blankTopic;
  return [...taught.filter((row) => row.topicId !== topicId), { topicId, inputs: { ...held, ...patch } }];
}

const inputsOf = (taught: readonly TaughtTopic[], topicId: number) =>
  taught.find((row) => row.topicId === topicId)?.inputs;

/** What the next change is told by once the answer to this one got lost. */
export const taughtInDoubt = (before: readonly TaughtTopic[], sent: readonly TaughtTopic[]): TaughtTopic[] =>
  sent.map(({ topicId, inputs }) => ({
    topicId,
    inputs: inDoubt(inputsOf(before, topicId) ?? blankTopic, inputs),
  }));

/** What has been entered for a topic can have been taken out again. */
export const isTaught = ({ inputs }: TaughtTopic) =>
  Object.entries(inputs).some(([name, value]) => !isSame(value, blankTopic[name]));

/**
 * What is taught by now, with what the user has changed of each topic since it was `before`. One that somebody else has taken
 * out is back as the user sees it, if the user has changed it.
 */
export function taughtOver(
  newest: readonly TaughtTopic[],
  before: readonly TaughtTopic[],
  now: readonly TaughtTopic[],
): TaughtTopic[] {
  return now.reduce<readonly TaughtTopic[]>((taught, topic) => {
    const { topicId, inputs } = topic;
    const was = inputsOf(before, topicId) ?? blankTopic;
    if (!Object.keys(inputs).some((name) => isChanged(was[name], inputs[name]))) return taught;
    const held = inputsOf(newest, topicId);
    if (held) return updateData(taught, topicId, laidOver(held, was, inputs));
    return isTaught(topic) ? updateData(taught, topicId, inputs) : taught;
  }, newest) as TaughtTopic[];
}

interface Entered {
  /** The entry that is changed. */
  entry?: EducationRecord;
  openedAt: string;
  situation: Inputs;
  taught: readonly TaughtTopic[];
  referralId?: number;
}

export const bodyOf = ({ entry, openedAt, situation, taught, referralId }: Entered) => ({
  dinamikHastaEgitimGiris: {
    ...sentOf(situationFields, savedSituation(situation, situationOf(entry ?? {}))),
    id: entry ? loadedId(entry.dinamikHastaEgitimGiris?.id) : null,
    tarih: entry?.dinamikHastaEgitimGiris?.tarih ?? openedAt,
    // A changed entry remains with the stay that it was made in.
    birimSevk: { id: loadedId(entry?.dinamikHastaEgitimGiris?.birimSevk?.id ?? referralId) },
  },
  dinamikHastaEgitimGirisDetayList: taught.map(({ topicId, inputs }) => ({
    ...sentOf(topicFields, inputs),
    dinamikHastaEgitim: { id: topicId },
  })),
  silinecekDinamikHastaEgitimGirisDetayIdList: entry ? [] : [0],
});
