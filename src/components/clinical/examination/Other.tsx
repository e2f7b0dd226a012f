/*
 * Builds the record card of vital findings, once without a waiting value for general use and once
 * for the open patient, whose value comes from the patient state.
 */
import { useMemo } from 'react';
import { RecordCard, recordCard } from '@/components/engines/records/RecordCard';
import { usePatientState } from '@/core/state/openPatient';
import { getPoliklnikData, waitingSince } from './vitalFindings';

const vitalCard = (waiting?: string) =>
  recordCard({
    title: 'Vital Bulgular',
    empty: 'Kayıt bulunamadı',
    // The order matters: `load` receives these ids by position, the referral first and the patient
    // second.
    ids: ({ openReferralId, patientId }) => [openReferralId, patientId],
    load: (birimSevkId, hastaId) => getPoliklnikData(birimSevkId, hastaId, waiting),
    columns: { Date: ({ displayTime }) => displayTime, Kullanıcı: ({ user }) => user },
    widths: [1.3, 1],
    onRow: (item) => ['OtherDetail2', { item }],
    onSeeAll: () => 'Other3',
    onAdd: () => 'AddOther2',
  });

/** What was measured since the acceptance. */
export const measured = vitalCard();

/** The vital findings of the open polyclinic referral. */
export function Other() {
  // The card is rebuilt only when this value changes; other renders keep the same card object.
  const waiting = usePatientState(waitingSince);
  return <RecordCard card={useMemo(() => vitalCard(waiting), [waiting])} />;
}
