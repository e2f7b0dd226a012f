import { openFields } from '@/components/form/sending';
import { LoadFailure } from '@/components/LoadFailure';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { useLoad } from '@/core/service/useLoad';
import { type AddNewFormParams, KeyedRecordForm } from './AddNewForm';
import { pressureInjury, pressureInjuryPatient } from './forms/pressureInjury';
import type { KeyedForm } from './keyedForm';

const newInjury: KeyedForm = { ...pressureInjury, title: 'AddBasincKayitForm' };

export const AddBasincKayitForm = () => (
  <KeyedRecordForm form={newInjury} params={useParams<AddNewFormParams>()} />
);

const { entries } = pressureInjuryPatient;

/** The same fields on pages to swipe. They are only saved with a whole injury. */
const pagedPatient: KeyedForm = {
  ...pressureInjuryPatient,
  title: 'BasincKayitItemDetail',
  pages: () =>
    [entries.slice(0, 10), entries.slice(10, 25), entries.slice(25, 40), entries.slice(40)].map((page) => ({
      title: 'Basınç Kayıt Formu Detay Bilgileri',
      entries: page,
    })),
  refusal: (inputs) =>
    openFields(pressureInjury.entries.flat(), inputs).length > 0
      ? 'Aşağıdaki alanları kontrol ediniz: ["Vücut Bölge","Oluş Yeri","Ebat En/Boy","","Evre","Hedefler","Uygulama"]'
      : undefined,
};

export function BasincKayitItemDetail() {
  const { item } = useParams<AddNewFormParams>();
  const id = item?.id;
  const { data, failure, reload } = useLoad(
    () => recordOf(HttpClient.Get<AddNewFormParams['item']>(servicePath`medical/get/IndikatorBasi/${id}`)),
    [id],
    { ready: Boolean(id), overlay: true },
  );
  if (id && !data) return failure ? <LoadFailure onRetry={reload} /> : null;
  return <KeyedRecordForm form={pagedPatient} params={{ item: data }} />;
}
