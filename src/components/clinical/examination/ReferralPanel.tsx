/*
 * Shows where and when the patient was referred, and who examines. Facts of the referral are read
 * from `record`, while the acceptance time, doctor and assistant come from `examined` and go back
 * through `change`. Two separate flags decide what can be picked.
 */
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { staffName } from '@/core/records/person';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { t } from '@/core/texts';
import { Lines, Panel } from './Lines';
import { SearchPick } from './PickLine';
import type { ExaminedProps } from './useExamined';

/**
 * `editing` is left out because one flag isn't enough here: the acceptance time and the assistant
 * follow `accepting`, the doctor follows `picksDoctor`.
 */
interface ReferralPanelProps extends Omit<ExaminedProps, 'editing'> {
  record: PolyclinicRecordEnvelope;
  /** The acceptance isn't saved yet: its time and the assistant can be picked. */
  accepting: boolean;
  /**
   * Independent of `accepting`: the doctor can be open to change while the acceptance time and the
   * assistant are only shown, and the other way round.
   */
  picksDoctor: boolean;
}

/** Who sent the patient where and when, and who examines. */
export const ReferralPanel = ({
  record: { birimSevk, poliklinik },
  examined,
  change,
  accepting,
  picksDoctor,
}: ReferralPanelProps) => (
  <Panel title="Sevk Bilgileri">
    <Lines>
      <DetailRow label="Sevk Tarihi:" value={birimSevk?.sevkTarihi} />
      {accepting ? (
        <DateTimeField
          label="Kabul Tarihi:"
          face="field"
          value={examined.kabulTarihi}
          show={(moment) => moment}
          onChange={(kabulTarihi) => change({ kabulTarihi })}
        />
      ) : (
        <DetailRow label="Kabul Tarihi:" value={examined.kabulTarihi} />
      )}
      <DetailRow label="Bitiş Tarihi:" value={poliklinik?.muayeneBitisTarihi} />
    </Lines>
    <DetailRow label="Birim:" value={birimSevk?.birim?.adi} />
    <SearchPick
      label="Doktor:"
      header={t('SelectDoctor')}
      value={staffName(examined.doctor)}
      editing={picksDoctor}
      kind="dialysis_doctor2"
      placeholder={t('SearchDoctor')}
      onPick={(doctor) => change({ doctor })}
    />
    <SearchPick
      label="Asistan:"
      header="Asistan Seçim"
      value={staffName(examined.assistant)}
      editing={accepting}
      kind="employees"
      placeholder="Asistan Ara"
      onPick={(assistant) => change({ assistant })}
    />
  </Panel>
);
