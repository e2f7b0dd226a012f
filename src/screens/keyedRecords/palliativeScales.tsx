/*
 * Describes the lists and details of two palliative assessments, Edmonton and Karnofsky, and turns
 * them into four screens. Both share one base definition for their columns, which the lists spread
 * and the details use as their headline. A row opens the detail with its record, and the edit
 * entry of the detail hands that record to AddNewForm with the form key of its scale.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { type Staff, staffName, userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { symptomScale } from './forms/edmonton';
import { keyedList } from './keyedList';

/**
 * Inputs opens the record to the field keys of both scales; personel is spelled out because
 * staffName needs it as Staff.
 */
type Assessment = PatientRecord & Inputs & { personel?: Staff };

/**
 * The columns stand after the spread so that they win over any that keyedList brings. Pick narrows
 * only the type: whatever else keyedList holds is still there at run time and travels along into
 * the lists and headlines below.
 */
const table: Pick<RecordListDef<Assessment>, 'criterion' | 'beside' | 'columns'> = {
  ...keyedList,
  columns: { Date: ({ etar }) => etar, AddedUser: ({ ekul }) => userName(ekul) },
};

/**
 * Shared by both details. A record may come without personel, in which case staffName is called
 * with undefined.
 */
const assessor = ({ personel }: Assessment) => staffName(personel);

const symptoms: RecordListDef<Assessment> = {
  ...table,
  path: 'medical/list/EdmontonSemptom',
  onRow: (item) => ['EdmontonDetail', { item }],
  add: { text: 'Yeni Edmonton Formu Ekle', opens: ['AddNewForm', { formKey: 'EDMONTON' }] },
};

/**
 * Builds the pair of key and choices from one name, so the two can't drift apart: scored('agri')
 * gives ['agri', symptomScale('agri')]. The parameter borrows its type from symptomScale, and as
 * const keeps the result a pair instead of a loose array.
 */
const scored = (symptom: Parameters<typeof symptomScale>[0]) => [symptom, symptomScale(symptom)] as const;

const symptomRecord: RecordDetailDef<Assessment> = {
  load: 'medical/get/EdmontonSemptom',
  headline: table,
  fields: {
    Ağrı: scored('agri'),
    'İyi Hissetme': scored('iyiHissetme'),
    Yorgunluk: scored('yorgunluk'),
    Depresyon: scored('depresyon'),
    Nefes: scored('nefes'),
    Stres: scored('stres'),
    'Ağız Yaraları': scored('agizYaralari'),
    Uyku: scored('uykuEgilimi'),
    Cilt: scored('ciltDegisikligi'),
    İştah: scored('istah'),
    Kabızlık: scored('kabizlik'),
    Bulantı: scored('bulanti'),
    Personel: assessor,
    Notlar: 'notlar',
  },
  edit: (item) => ['AddNewForm', { formKey: 'EDMONTON', item, showDelete: true }],
  list: 'EdmontonTabView',
};

const prognoses: RecordListDef<Assessment> = {
  ...table,
  path: 'medical/list/KarnofskyPrognostik',
  onRow: (item) => ['KarnofskyDetail', { item }],
  add: { text: 'Yeni Karnofsky Formu Ekle', opens: ['AddNewForm', { formKey: 'KARNOFSKY' }] },
};

/**
 * Three fields share the list KarnofskyPrognostikVarYok, so a change to that list touches all of
 * them. The keys have to match the record letter for letter, including palyatifPerfomansSkoru.
 */
const prognosis: RecordDetailDef<Assessment> = {
  load: 'medical/get/KarnofskyPrognostik',
  headline: table,
  fields: {
    Parametre: ['parametre', 'KarnofskyPrognostikParametreleri'],
    'Oral Alım': ['oralAlim', 'KarnofskyPrognostikOralAlim'],
    Ödem: ['odem', 'KarnofskyPrognostikVarYok'],
    'İstirahat Dispnesi': ['istirahatDispnesi', 'KarnofskyPrognostikVarYok'],
    Deliryum: ['deliryum', 'KarnofskyPrognostikVarYok'],
    Personel: assessor,
    'Karnofsky Performans Skoru': 'karnofskyPerformansSkoru',
    'Palyatif Performans Skoru': 'palyatifPerfomansSkoru',
    'Ortalama Yaşam Süresi(Gün)': 'ortalamaYasamSuresi',
  },
  edit: (item) => ['AddNewForm', { formKey: 'KARNOFSKY', item, showDelete: true }],
  list: 'KarnofskyTabView',
};

export const EdmontonTabView = () => <RecordTabView list={symptoms} />;
export const EdmontonDetail = () => <RecordDetail detail={symptomRecord} />;
export const KarnofskyTabView = () => <RecordTabView list={prognoses} />;
export const KarnofskyDetail = () => <RecordDetail detail={prognosis} />;
