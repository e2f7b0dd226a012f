import { useRoute } from '@react-navigation/native';
import { RecordCard, recordCard } from '@/components/engines/records/RecordCard';
import type { RouteName } from '@/core/navigation/routes';
import type { PatientPanel } from '@/core/records/patient';
import { userName } from '@/core/records/person';
import {
  type FormPlace,
  loadCardRecords,
  newFormRecord,
  patientRecord,
  type ServiceForm,
  savedFormRecord,
} from './forms';

export interface FormPlaceProps {
  place?: FormPlace;
  /** The row that the patient was opened from, where new records take default answers from it. */
  opened?: object;
}

interface DynamicFormRecordCardProps extends FormPlaceProps {
  form: ServiceForm;
  patientData?: PatientPanel;
}

/** What has been filled in of one form for the open patient. Lies in a patient's screen, which forms return to. */
export function DynamicFormRecordCard({
  form,
  patientData,
  place = patientRecord,
  opened,
}: DynamicFormRecordCardProps) {
  const navigateTo = useRoute().name as RouteName;
  const card = recordCard({
    title: form.adi,
    empty: 'Hastaya Ait Tanımlanmış Form Bulunamadı',
    ids: ({ openReferralId, admissionId = 0, patientId = 0 }) => [openReferralId, admissionId, patientId],
    sendsZero: true,
    load: (referralId, hastaGelisId, hastaId) =>
      loadCardRecords(place, form.id, referralId, { hastaGelisId, hastaId }),
    columns: { Date: ({ etar }) => etar, AddedUser: ({ ekul }) => userName(ekul) },
    onRow: (record) => savedFormRecord(form, record, navigateTo),
    onSeeAll: ({ patient }) => [
      place.seeAll,
      { item: { dinamikEkran: form }, headerTitle: form.adi, _data: opened ?? patient, navigateTo },
    ],
    seeAllWhenEmpty: place.seeAllWhenEmpty,
    onAdd: ({ ids, patient }) =>
      newFormRecord(form, { iliski: ids.openReferralId, _data: opened ?? patient, navigateTo }),
  });
  return <RecordCard card={card} patientData={patientData} />;
}
