import type { Field } from '@/components/form/fields';
import type { Inputs } from '@/components/form/inputs';
import { RecordForm, type RecordFormDef } from '@/components/form/RecordForm';
import { OpenedRecord } from '@/components/records/OpenedRecord';
import { useParams } from '@/core/navigation/screen';
import { readNumber } from '@/core/records/numbers';
import { type Staff, staffName } from '@/core/records/person';
import { bmiHesapla } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { loadedId } from '@/core/service/save';
import { ANAESTHETIST, afterCare, assessment, fieldsOf, procedure } from './fields';
import type { AirwayRecord } from './records';

const unanswered = (field: Field) => {
  if (field.kind === 'check') return 0;
  if (field.kind === 'text') return '';
  return field.kind === 'pick' && field.several ? [] : undefined;
};

/** A new record has every part, also those that are filled in later. What nobody has picked stays open. */
const blank: Inputs = {
  ...Object.fromEntries(
    fieldsOf(assessment, procedure, afterCare).map((field) => [field.key, unanswered(field)]),
  ),
  personel: null,
};

/** An index that was measured elsewhere stays while neither height nor weight is known. */
function bodyMassIndex({ boy, kilo }: Inputs): Inputs {
  if (!boy && !kilo) return {};
  const index = Number(bmiHesapla(readNumber(boy as string), readNumber(kilo as string)));
  return { vki: Number.isFinite(index) ? index.toFixed(2) : '' };
}

const formOf = (part: typeof assessment, derive?: RecordFormDef['derive']): RecordFormDef => ({
  pages: () => part.map((entries) => ({ entries })),
  start: (record) => ({ ...blank, ...record, [ANAESTHETIST]: staffName(record.personel as Staff) }),
  derive,
  body({ ekul: _, ...sent }, { ids, record }) {
    const birimSevk = (record.birimSevk as Inputs | undefined) ?? {
      id: loadedId(ids.referralId ?? ids.openReferralId),
    };
    return { ...sent, id: record.id ?? null, birimSevk: { ...birimSevk, birim: undefined } };
  },
  paths: {
    create: 'surgery/create/guvenliAnesteziHavaYoluYonetimi',
    update: 'surgery/update/guvenliAnesteziHavaYoluYonetimi',
  },
});

/** A new record, or one part of the record `item`, which is loaded first: the service takes it back as a whole. */
const screenOf = (form: RecordFormDef) => () => {
  const { item } = useParams<{ item: { id?: number } }>();
  if (!item?.id) return <RecordForm form={form} />;
  return (
    <OpenedRecord<AirwayRecord>
      id={item.id}
      load={(id) => HttpClient.Get(servicePath`surgery/get/guvenliAnesteziHavaYoluYonetimi/${id}`)}
    >
      {(record) => <RecordForm form={form} record={record} />}
    </OpenedRecord>
  );
};

export const AddGuvenliAnesteziHavaYoluYonetimi = screenOf(formOf(assessment, bodyMassIndex));
export const AddHavaYoluYonetimiIslem = screenOf(formOf(procedure));
export const AddHavaYoluYonetimiSonrasi = screenOf(formOf(afterCare));
