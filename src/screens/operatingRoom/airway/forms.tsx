import type { FormItemDescriptor } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import { useParams } from '@/core/navigation/screen';
import { readNumber } from '@/core/records/numbers';
import { type Staff, staffName } from '@/core/records/person';
import { isSame } from '@/core/records/values';
import { bmiHesapla, withIdLists } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { filterMembers } from '@/core/service/nulls';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { ANAESTHETIST, afterCare, assessment, COMPLICATIONS, fieldsOf, procedure } from './fields';
import type { AirwayRecord } from './records';

const unanswered = (field: FormItemDescriptor) => {
  if (field.kind === 'check') return 0;
  if (field.kind === 'text') return '';
  return field.kind === 'pick' && field.several ? [] : undefined;
};

/** What nobody has picked stays open. */
const blankOf = (fields: readonly FormItemDescriptor[]): Inputs =>
  Object.fromEntries(fields.map((field) => [field.key, unanswered(field)]));

/** The assessment begins a record with every part, also those that are filled in later. */
const wholeBlank = { ...blankOf(fieldsOf(assessment, procedure, afterCare)), vki: '', personel: null };

/** Follows height and weight; one that was typed stands until either of them changes. */
function bodyMassIndex(patch: Inputs, before: Inputs): Inputs {
  if (!('boy' in patch || 'kilo' in patch)) return {};
  const { boy, kilo } = { ...before, ...patch };
  const index = Number(bmiHesapla(readNumber(boy as string), readNumber(kilo as string)));
  return { vki: Number.isFinite(index) ? index.toFixed(2) : '' };
}

const getAirwayRecord = (id: number) =>
  HttpClient.Get<AirwayRecord>(servicePath`surgery/get/guvenliAnesteziHavaYoluYonetimi/${id}`);

const formOf = (part: typeof assessment, blank: Inputs, brings?: RecordFormDef['brings']): RecordFormDef => ({
  pages: () => part.map((entries) => ({ entries })),
  listLoading: { overlay: 4 },
  start: (record) => ({
    ...blank,
    ...withIdLists(record),
    [ANAESTHETIST]: staffName(record.personel as Staff),
  }),
  brings,
  /** The service takes a record back as a whole. What others have entered in their parts meanwhile stays. */
  async body(sent, { sureId, record: { id }, changes, over }) {
    if (!id) return { ...sent, id: null, birimSevk: { id: await sureId('referralId') } };
    const { ekul: _, ...latest } = await recordOf(getAirwayRecord(id));
    const { birim: _unit, ...referral } = latest.birimSevk ?? {};
    const changed = filterMembers(over(latest), (key) => key in latest || key in changes);
    const isSameBody = isSame(changed.boy, sent.boy) && isSame(changed.kilo, sent.kilo);
    return {
      ...changed,
      // Of height and weight one may be the user's, and the other a colleague's.
      ...(!isSameBody && brings?.(changes, changed)),
      ...(latest.birimSevk && { birimSevk: referral }),
    };
  },
  paths: {
    create: 'surgery/create/guvenliAnesteziHavaYoluYonetimi',
    update: 'surgery/update/guvenliAnesteziHavaYoluYonetimi',
  },
  doneWhen: 200,
});

/** A new record, or one part of the record `item`, which is loaded first: the service takes it back as a whole. */
const screenOf = (form: RecordFormDef) => () => {
  const { item } = useParams<{ item: { id?: number } }>();
  if (!item?.id) return <RecordForm form={form} />;
  return (
    <OpenedRecord id={item.id} load={getAirwayRecord}>
      {(record) => <RecordForm form={form} record={record} />}
    </OpenedRecord>
  );
};

export const AddGuvenliAnesteziHavaYoluYonetimi = screenOf(formOf(assessment, wholeBlank, bodyMassIndex));
export const AddHavaYoluYonetimiIslem = screenOf(formOf(procedure, blankOf(fieldsOf(procedure))));
export const AddHavaYoluYonetimiSonrasi = screenOf(formOf(afterCare, { [COMPLICATIONS]: [] }));
