/*
 * Two screens for pressure injuries on top of KeyedRecordForm: a single form for the injury
 * itself, and a paged one for the details of its patient. The paged screen loads the whole record
 * by the id of the item it was given before it shows the form, because its refusal checks fields
 * of the injury that the pages don't have to contain.
 */
import { type Inputs, isEmpty } from '@/components/engines/form/inputs';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { useLoad } from '@/core/service/useLoad';
import { type AddNewFormParams, KeyedRecordForm } from './AddNewForm';
import { pressureInjury, pressureInjuryPatient } from './forms/pressureInjury';
import type { KeyedForm } from './keyedForm';

/**
 * The title stands after the spread so that it replaces the one from pressureInjury.
 */
const newInjury: KeyedForm = { ...pressureInjury, title: 'AddBasincKayitForm' };

export const AddBasincKayitForm = () => (
  <KeyedRecordForm changesItem form={newInjury} params={useParams<AddNewFormParams>()} />
);

const { entries } = pressureInjuryPatient;

/** A size that the service doesn't hold passes; one that is empty or 0 doesn't. */
const isWhole = (injury: Inputs) =>
  ['vucutBolge', 'basincOlusYeri', 'evre', 'hedefler', 'uygulamaIdList'].every(
    (key) => !isEmpty(injury[key]),
  ) && [injury.ebatEn, injury.ebatBoy].every((size) => size !== '' && size !== 0);

/** The same fields on pages to swipe. They are only saved with a whole injury. */
const pagedPatient: KeyedForm = {
  ...pressureInjuryPatient,
  title: 'BasincKayitItemDetail',
  // The slices join without gap or overlap, as the end of each is exclusive: entries 0 to 9, 10 to
  // 24, 25 to 39, then the rest. They go by position, so an entry inserted early pushes later ones
  // onto the next page.
  pages: () =>
    [entries.slice(0, 10), entries.slice(10, 25), entries.slice(25, 40), entries.slice(40)].map((page) => ({
      title: 'Basınç Kayıt Formu Detay Bilgileri',
      entries: page,
    })),
  refusal: (inputs) =>
    isWhole(inputs)
      ? undefined
      : 'Aşağıdaki alanları kontrol ediniz: ["Vücut Bölge","Oluş Yeri","Ebat En/Boy","","Evre","Hedefler","Uygulama"]',
  refusalButton: 'Ok',
  keep: 'never',
};

export function BasincKayitItemDetail() {
  const { item } = useParams<AddNewFormParams>();
  const id = item?.id;
  const { data, failure, reload } = useLoad(
    () => recordOf(HttpClient.Get<AddNewFormParams['item']>(servicePath`medical/get/IndikatorBasi/${id}`)),
    [id],
    { ready: Boolean(id), overlay: true },
  );
  // With an id the form waits for its record, and a failure offers a retry instead. Without an id
  // nothing is loaded and the form opens with an undefined item.
  if (id && !data) return failure ? <LoadFailure onRetry={reload} /> : null;
  return <KeyedRecordForm form={pagedPatient} params={{ item: data }} />;
}
