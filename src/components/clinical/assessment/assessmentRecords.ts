import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import type { RouteName } from '@/core/navigation/routes';
import { type AuditFields, userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { NoRecord } from '@/core/service/failures';
import { hasId } from '@/core/service/recordOf';
import { t } from '@/core/texts';
import { loadWhole } from './whole';

interface AssessmentDef<Whole> {
  /** The list's path. */
  path: string;
  /** As in "nurse/get/nursePatientDiagnosis/7". */
  noun: string;
  /** The part of the whole that holds the answers, and who entered them. */
  main: keyof Whole & string;
  /** When it was made, as the list tells it. */
  date?: (listed: PatientRecord) => string | undefined;
  /** The routes of one assessment and of the form. */
  detail: RouteName;
  form: RouteName;
  /** The whole as the form takes it. */
  editable: (whole: Whole) => Whole;
  remove: RecordDetailDef<PatientRecord>['remove'];
}

/** The admission assessments of one kind of patient: their list, and one of them with its `whole` to read. */
export function assessmentRecords<Whole extends Inputs>({
  path,
  noun,
  main,
  date = ({ tarih }) => tarih,
  detail,
  form,
  editable,
  remove,
}: AssessmentDef<Whole>) {
  const list: RecordListDef<PatientRecord> = {
    path,
    limit: 50,
    keepsRows: true,
    criterion: { isEnum: false },
    // The whole time needs more room than a name.
    widths: [1.15, 1],
    columns: { Date: date, AddedUser: ({ ekul }) => userName(ekul) },
    onRow: (item, { patientData }) => [detail, { item, patientData }],
    add: { text: 'AddPatientDiagnosis', opens: [form] },
  };
  const record: RecordDetailDef<PatientRecord & { whole?: Whole }> = {
    async load(listed) {
      const whole = await loadWhole<Whole>(noun, listed.id);
      const answers = whole?.[main] as AuditFields | undefined;
      return { ...listed, ekul: answers?.ekul ?? listed.ekul, whole };
    },
    headline: list,
    edit({ whole }, patientData) {
      // Without its answers the form would enter a second assessment.
      if (!whole || !hasId(whole[main])) throw new NoRecord();
      return [form, { item: editable(whole), patientData }];
    },
    remove,
    ownerOnly: { title: t('Error'), remove: 'Ekleyen kullanıcı silebilir!', of: 'listed' },
  };
  return { list, record };
}
