/*
 * Configures the shared record card for one service-defined form: which ids it loads by, what its
 * columns show and where a row, the full list and a new record lead.
 */
import { useRoute } from '@react-navigation/native';
import type { PatientPanel } from '@/core/records/patient';
import { userName } from '@/core/records/person';
import { dataOf } from '@/core/service/useLoad';
import { RecordCard, recordCard } from '../records/RecordCard';
import { getFormRecords, newFormRecord, type ServiceForm, savedFormRecord } from './forms';

interface DynamicFormRecordCardProps {
  form: ServiceForm;
  patientData?: PatientPanel;
}

/** What has been filled in of one form for the open referral. Lies in a patient's screen, which forms return to. */
export function DynamicFormRecordCard({ form, patientData }: DynamicFormRecordCardProps) {
  // The name of the screen the card lies in travels with each route below as the place to return
  // to.
  const { name: navigateTo } = useRoute();
  const card = recordCard({
    title: form.adi,
    empty: 'Hastaya Ait Tanımlanmış Form Bulunamadı',
    // The order must match the parameters of `load`. A missing admission or patient becomes 0, as
    // `FormSubject` expects; the referral gets no such default.
    ids: ({ openReferralId, admissionId = 0, patientId = 0 }) => [openReferralId, admissionId, patientId],
    load: (referralId, hastaGelisId, hastaId) =>
      dataOf(getFormRecords(form.id, [referralId], { hastaGelisId, hastaId })),
    columns: { Date: ({ etar }) => etar, AddedUser: ({ ekul }) => userName(ekul) },
    onRow: (record) => savedFormRecord(form, record, navigateTo),
    onSeeAll: ({ patient }) => [
      'FormTabView',
      { item: { dinamikEkran: form }, headerTitle: form.adi, _data: patient, navigateTo },
    ],
    seeAllWhenEmpty: true,
    // The new record is tied to the open referral through `iliski`.
    onAdd: ({ ids, patient }) =>
      newFormRecord(form, { iliski: ids.openReferralId, _data: patient, navigateTo }),
  });
  return <RecordCard card={card} patientData={patientData} />;
}
