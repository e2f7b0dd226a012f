/*
 * Lists the education entries by `tarih` in descending order, asking for up to 1000 rows at page
 * 0, and opens the entry form from a row.
 */
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import type { Education } from '@/core/records/rows';
import { sortBy } from '@/core/service/query';

const educations: RecordListDef<Education> = {
  path: 'nurse/list/post/DinamikHastaEgitimGirisKayitListFilter',
  sort: sortBy('tarih', 'DESC'),
  limit: 1000,
  beside: (filter) => ({ page: 0, filterMap: { filter } }),
  columns: { Date: ({ tarih }) => tarih, FormType: ({ hastaEgitimleri }) => hastaEgitimleri },
  alwaysTable: true,
  // The row goes along as `data`, but the form takes only its id and loads the full entry itself.
  onRow: (data, { patientData }) => ['AddPatientEducationForm', { data, patientData }],
};

export const PatientEducationFormTabView = () => (
  <RecordTabView list={educations} buttons={scopeTabButtons.PatientEducationFormTabView} />
);
