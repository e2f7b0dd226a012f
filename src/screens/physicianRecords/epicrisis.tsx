/*
 * Lists the epicrises of the open referral and shows one as tabs of titled sections. The tabs
 * table drives both the types and the rendering: its outer keys become the tabs, its inner keys
 * the panel titles, and its values the record fields to read. A row passes its record to the
 * detail, which loads the full text by the id of the nested epikriz. List and headline share their
 * doctor and unit columns and the approval day, under different captions.
 */
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { Label } from '@/components/widgets/basics/Label';
import { Panel } from '@/components/widgets/layout/Panel';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { datePart } from '@/core/records/dates';
import { type AuditFields, staffName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';

/** Text key of a tab -> text key of a section -> field. */
const tabs = {
  ClinicResult: {
    Complaint: 'sikayet',
    Story: 'hikaye',
    Resume: 'ozGecmis',
    PhysicalExamination: 'fizikiMuayene',
    ClinicMonitoring: 'klinikIzlem',
    FeaturedTracking: 'ozellikliIzlemNotu',
    AdministeringTreatment: 'tedaviUygulama',
    DecisionTreatment: 'kararTedavi',
    Diagnosis_: 'tani',
    Consultation: 'konsultasyon',
    Suggestions: 'oneriler',
  },
  ExaminationAssay: {
    LabList: 'laboratuarListesi',
    PatList: 'patolojiListesi',
    BloodProductList: 'kanUrunListesi',
  },
  MedicineConsumption: { MedicineList: 'ilacListesi', ConsumablesList: 'sarfMalzemeListesi' },
} as const satisfies Record<string, Record<string, string>>;

type Tabs = typeof tabs;
/**
 * Union of the field names at the innermost level, such as 'sikayet' or 'ilacListesi'. A section
 * added to the tabs table thereby becomes a field of Epicrisis too.
 */
type Section = { [Tab in keyof Tabs]: Tabs[Tab][keyof Tabs[Tab]] }[keyof Tabs];

interface Epicrisis extends PatientRecord, Partial<Record<Section, string | null>> {
  /**
   * The epicrisis has an id of its own inside the record, and that is the one to load by. The
   * approval may be null or absent, so reads of it need optional chaining.
   */
  epikriz?: { id?: number; epikrizOnayDurum?: AuditFields | null };
}

/**
 * Day of the approval, taken from the audit fields of epikrizOnayDurum; both steps on the way
 * there may be missing.
 */
const approvalDay = ({ epikriz }: Epicrisis) => datePart(epikriz?.epikrizOnayDurum?.etar);
/**
 * Spread behind the date in both places, so the order is date, doctor, unit. The three widths of
 * the headline rely on that order.
 */
const columns = {
  Doctor: ({ birimSevk }: Epicrisis) => staffName(birimSevk?.personel),
  Unit_: ({ birimSevk }: Epicrisis) => birimSevk?.birim?.adi,
};

/**
 * Sorted by the id of the nested epikriz, in line with the id used for loading the detail.
 */
const epicrises: RecordListDef<Epicrisis> = {
  path: 'epicrisis/list/epicrisisRecords',
  criterion: { isEnum: false },
  sort: sortBy('epikriz.id'),
  limit: 20,
  loadsOnce: true,
  columns: { TransactionDate: approvalDay, ...columns },
  onRow: (item) => ['EpikrizDetail', { item }],
};

const epicrisis: RecordDetailDef<Epicrisis> = {
  // A function and not a plain path, because the id has to be taken from epikriz inside the row's
  // record.
  load: ({ epikriz }) => dataOf(HttpClient.Get(servicePath`epicrisis/get/epicrisisDetail/${epikriz?.id}`)),
  headline: { columns: { OperationDate: approvalDay, ...columns }, widths: [0.8, 1, 1] },
};

export function EpikrizList() {
  const { referralId } = usePatientIds();
  // Scoped to the referral, so epicrises of other referrals in the same admission do not appear.
  const records = useScopeRecords<Epicrisis>(epicrises, { property: 'birimSevk.id', value: referralId });
  return <RecordPage title="ResultList" list={epicrises} records={records} />;
}

/** The summary of a stay; sections that say nothing are left out. */
export const EpikrizDetail = () => (
  <RecordDetail detail={epicrisis}>
    {(record) => (
      <TabsView
        tabRoutes={Object.keys(tabs).map((key) => ({ key, title: t(key) }))}
        renderScene={({ route }) =>
          Object.entries<Section>(tabs[route.key as keyof Tabs]).map(
            ([title, field]) =>
              record[field]?.trim() && (
                <Panel key={field} title={t(title)}>
                  <Label text={record[field]} type="small" />
                </Panel>
              ),
          )
        }
      />
    )}
  </RecordDetail>
);
