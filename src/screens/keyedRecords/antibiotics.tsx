/*
 * Lists a patient's antibiotic courses and shows one of them in detail, with ways into the form
 * that enters or changes it. A pressed row hands its listed course to the detail screen, which
 * looks for a fresher copy in the admission's list before showing it. The list definition also
 * serves as the headline of the detail.
 */
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { datePart } from '@/core/records/dates';
import { type AuditUser, userName } from '@/core/records/person';
import type { Antibiotic } from '@/core/records/rows';
import { dateDiff } from '@/core/scores';
import { getAntibiyotikTakipList } from '@/core/service/nursingRequests';
import { dataOf } from '@/core/service/useLoad';
import { courseItem } from './forms/antibiotic';
import { keyedList } from './keyedList';

interface Course extends Antibiotic {
  aciklama?: string;
  bitirenKullanici?: AuditUser;
}

const courses: RecordListDef<Course> = {
  ...keyedList,
  path: 'medical/list/AntibiyotikTakip',
  columns: {
    'Stok Adı': ({ stok }) => stok?.adi,
    Başlangıç: ({ baslangicTarihi }) => datePart(baslangicTarihi),
    Bitiş: ({ bitisTarihi }) => datePart(bitisTarihi),
  },
  widths: [1.2, 0.8, 0.8],
  onRow: (item) => ['AntibiyotikTakipDetail', { item }],
  add: { text: 'Yeni Antibiyotik Takip Formu ', opens: ['AddNewForm', { formKey: 'ANTIBIYOTIKTAKIP' }] },
};

const course: RecordDetailDef<Course> = {
  uncovered: true,
  /** The service has no path to a single course. One of an earlier admission stays as it was listed. */
  async load(listed, { clinicAdmissionId, admissionId }) {
    // The clinic admission goes first; the general one stands in when it is null or undefined.
    // With neither there is nothing to ask for, and the listed course is shown.
    const admission = clinicAdmissionId ?? admissionId;
    if (admission === undefined) return listed;
    const current = await dataOf(getAntibiyotikTakipList<Course>(admission));
    // Ids are compared as text, so 12 and '12' are the same course.
    return current?.find(({ id }) => String(id) === String(listed.id)) ?? listed;
  },
  headline: courses,
  fields: {
    'Stok Adı': ({ stok }) => stok?.adi,
    'Başlangıç Tarihi': 'baslangicTarihi',
    'Bitiş Tarihi': 'bitisTarihi',
    Açıklama: 'aciklama',
    Gün({ baslangicTarihi, bitisTarihi }) {
      // A difference that cannot be worked out comes as NaN and is shown as a dash; 0 days stays
      // 0.
      const days = dateDiff(baslangicTarihi, bitisTarihi);
      return Number.isNaN(days) ? '-' : days;
    },
    'Ekleyen Kullanıcı': ({ ekul }) => userName(ekul),
    'Bitiren Kullanıcı': ({ bitirenKullanici }) => userName(bitirenKullanici),
  },
  // `courseItem` narrows the course to the fields the form takes. Deleting is offered inside the
  // form through `showDelete`, as this detail has no `remove` of its own.
  edit: (item) => [
    'AddNewForm',
    { formKey: 'ANTIBIYOTIKTAKIP', item: courseItem({ ...item }), showDelete: true },
  ],
  list: 'AntibiyotikTakipTabView',
};

export const AntibiyotikTakipTabView = () => <RecordTabView list={courses} />;
export const AntibiyotikTakipDetail = () => <RecordDetail detail={course} />;
