import { RecordTable } from '@/components/engines/records/RecordList';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useParams } from '@/core/navigation/screen';
import { withoutSeconds } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { userName } from '@/core/records/person';
import { useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { type FormRecord, getAllRecords, newFormRecord, type ServiceForm, savedFormRecord } from './forms';

/** With which the screens are opened that list the records of one form. */
export interface FormTabViewParams {
  item: { dinamikEkran: ServiceForm };
  /** Handed on to a new record, which takes default answers from it. */
  _data: object;
  /** The patient's screen that the form was opened from. */
  navigateTo: RouteName;
}

export const ADD_FORM_RECORD = 'Yeni Dinamik Form Ekle';

interface FormListProps {
  form: ServiceForm;
  /** Where there are none, the list shows the records of the open referral. */
  referrals?: number[];
  patientData?: PatientPanel;
  /** The patient's screen that forms return to, where the list wasn't told. */
  detail?: RouteName;
  /** Its screen offers a new record itself. */
  withoutAdd?: boolean;
}

/** All records of one form, and the way to a new one. */
export function FormList({ form, referrals = [], patientData, detail, withoutAdd = false }: FormListProps) {
  const { _data, navigateTo = detail } = useParams<FormTabViewParams>();
  const { openReferralId, admissionId: hastaGelisId = 0, patientId: hastaId = 0 } = usePatientIds();
  const wanted = referrals.length > 1 ? referrals : [openReferralId ?? 0];
  const records = useLoad(
    () => getAllRecords(form.id, wanted, { hastaGelisId, hastaId }),
    [form.id, wanted, hastaGelisId, hastaId],
  );
  useFresh(records.reload);
  return (
    <RecordTable<FormRecord>
      scope={{ patientData }}
      records={records}
      list={{
        columns: { Date: ({ etar = '' }) => withoutSeconds(etar), AddedUser: ({ ekul }) => userName(ekul) },
        onRow: (record) => savedFormRecord(form, record, navigateTo),
        add: withoutAdd
          ? undefined
          : {
              text: ADD_FORM_RECORD,
              opens: newFormRecord(form, { iliski: openReferralId, _data, navigateTo }),
            },
      }}
    />
  );
}
