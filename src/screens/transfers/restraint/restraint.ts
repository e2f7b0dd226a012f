import { date } from '@/components/engines/form/fields';
import { type Inputs, idOf, isEmpty } from '@/components/engines/form/inputs';
import { withoutSeconds } from '@/core/records/dates';
import type { Staff } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { confirmDelete } from '@/core/service/save';
import type { OpenPatient } from '@/core/state/openPatient';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';

/** As its list shows it. */
export interface RestraintRow extends PatientRecord {
  uygBaslamaTarihi?: string;
}

export interface AgitationEntry extends Inputs {
  id: number;
  tarih?: string;
  hemsire?: Staff;
}

export interface DrugEntry {
  id: number;
  ilac?: { id?: number; adi?: string };
}

/** A restraint with what nurses enter while it lasts. New entries have no id yet. */
export interface RestraintRecordEnvelope {
  id?: number;
  hastaKisitlama: Inputs;
  ajiteDurumuList?: AgitationEntry[];
  farmakolojikTedaviList?: DrugEntry[];
}

interface SentRestraint {
  hastaKisitlama?: Inputs;
  ajiteDurumuList?: (Inputs & { hemsire?: Staff })[];
  farmakolojikTedaviList?: Inputs[];
  silinecekAjiteDurumuList?: number[];
  silinecekFarmakolojikTedaviList?: number[];
}

export const UPDATE_RESTRAINT = 'patient/update/hastaKisitlama';

export const getRestraint = (id: number) =>
  HttpClient.Get<RestraintRecordEnvelope>(servicePath`patient/get/hastaKisitlama/${id}`);

/** Its id may stand beside it alone. */
export const restraintIn = ({ id, hastaKisitlama }: RestraintRecordEnvelope) =>
  hastaKisitlama && { id: hastaKisitlama.id ?? id };

export const readRestraint = (id: number) => recordOf(getRestraint(id), restraintIn);

export const eraseRestraint = (
  { id, uygBaslamaTarihi = '' }: RestraintRow,
  after: { done?: () => void; reload?: () => void },
) =>
  confirmDelete(() => HttpClient.Post(servicePath`patient/delete/hastaKisitlama/${id}`), {
    question: `${withoutSeconds(uygBaslamaTarihi)}\n\nKaydı silmek istediğinizden emin misiniz?`.trim(),
    doneWhen: 'success',
    ...after,
  });

const reference = (record: unknown) => (record ? { id: idOf(record) } : undefined);

const withoutIdentity = ({ kimlik: _, ...staff }: Staff) => staff;

/**
 * The body for a change. Entries and drugs have no paths of their own: whatever changes, the whole record is sent. It
 * is read anew for that, so that what others have entered in the meantime stays.
 */
export async function changedRestraint(
  id: number,
  sureId: OpenPatient['sureId'],
  change: (restraint: RestraintRecordEnvelope) => SentRestraint,
): Promise<Inputs> {
  const stored = await readRestraint(id);
  const changed = { ...stored, ...change(stored) };
  const { hastaKisitlama, ajiteDurumuList } = changed;
  return {
    ...changed,
    hastaKisitlama: {
      ...hastaKisitlama,
      kstKararVerenPersonel: reference(hastaKisitlama.kstKararVerenPersonel),
      kstSonlandiranPersonel: reference(hastaKisitlama.kstSonlandiranPersonel),
      // A restraint of an earlier stay remains with that stay.
      birimSevk: reference(hastaKisitlama.birimSevk) ?? { id: await sureId('referralId') },
      id,
    },
    ajiteDurumuList: ajiteDurumuList?.map((entry) => ({
      ...entry,
      hemsire: entry.hemsire && withoutIdentity(entry.hemsire),
    })),
  };
}

/** For `instead` of a form: what is said of the first of these inputs that is still empty. */
export const demands = (texts: Record<string, string>) => (inputs: Inputs) => {
  const open = Object.keys(texts).find((key) => isEmpty(inputs[key]));
  return open !== undefined && (() => showToast('error', 'Uyarı', texts[open]));
};

/** A field for day and time, which reads its caption until it has them. */
export const moment = (key: string, caption: string) =>
  date(key, caption, {
    mode: 'datetime',
    placeholder: caption,
    show: (held) => held.replace(' ', '  '),
    picker: { title: t('Date') },
  });

/** Code lists that both forms bring onto the device, though neither shows them. */
export const keptLists = ['HastaKisitlamaEvetHayirUyg', 'HastaGelisKabulSekli'];
