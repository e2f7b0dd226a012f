import { RecordCard, recordCard } from '@/components/engines/records/RecordCard';
import { usePatientState } from '@/core/state/openPatient';
import { acceptedWhenOpened, getPoliklnikData } from './vitalFindings';

const vitalCard = (accepted: boolean) =>
  recordCard({
    title: 'Vital Bulgular',
    empty: 'Kayıt bulunamadı',
    ids: ({ openReferralId, patientId }) => [openReferralId, patientId],
    load: (birimSevkId, hastaId) => getPoliklnikData(birimSevkId, hastaId, accepted),
    columns: { Date: ({ displayTime }) => displayTime, Kullanıcı: ({ user }) => user },
    widths: [1.3, 1],
    onRow: (item) => ['OtherDetail2', { item }],
    onSeeAll: () => 'Other3',
    onAdd: () => 'AddOther2',
  });

/** What was measured since the acceptance. */
export const measured = vitalCard(true);
const withTriage = vitalCard(false);

/** The vital findings of the open polyclinic referral. */
export const Other = () => <RecordCard card={usePatientState(acceptedWhenOpened) ? measured : withTriage} />;
