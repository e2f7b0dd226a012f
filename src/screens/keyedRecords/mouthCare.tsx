/*
 * Describes as data how the list and the detail of oral care assessments are shown, and wraps each
 * description in a screen. A row of the list hands its record to AgizDegerlendirmeDetail, whose
 * edit entry passes it on to AddNewForm under the same form key that a new assessment uses. The
 * list definition also serves as the headline of the detail, so the two have to be changed with
 * each other in mind.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { codeName, userName } from '@/core/records/person';
import type { MouthCare } from '@/core/records/rows';
import { keyedList } from './keyedList';

const assessments: RecordListDef<MouthCare & Inputs> = {
  ...keyedList,
  path: 'medical/list/AgizBakim',
  codes: 'AgizOlcekDurumu',
  columns: {
    Tarih: ({ tarih }) => tarih,
    'Ölçek Durumu': ({ olcekDurumu }, bands) => codeName(bands, olcekDurumu),
    'Toplam Puan': ({ agizToplam }) => agizToplam,
  },
  widths: [1, 0.9, 0.8],
  centred: true,
  onRow: (item, { patientData }) => ['AgizDegerlendirmeDetail', { item, patientData }],
  add: {
    text: 'Yeni Ağız Değerlendirme Formu ',
    opens: ['AddNewForm', { formKey: 'AGIZDEGERLENDIRME' }],
  },
};

/**
 * A field is a bare key, a key with its code list, or a function. The function for the user
 * ignores the loaded record and takes ekul from its second argument.
 */
const assessment: RecordDetailDef<MouthCare & Inputs> = {
  load: 'medical/get/AgizBakim',
  headline: assessments,
  fields: {
    Dudaklar: ['dudak', 'Dudak'],
    'Ağız Mukozası Diş Eti': ['agizmukozasidiseti', 'AgizMukozasiDisEti'],
    Dil: ['dil', 'Dil'],
    Diş: ['dis', 'Dis'],
    Tükürük: ['tukuruk', 'Tukuruk'],
    'Toplam Puan': 'agizToplam',
    'Ağız Ölçek Durumu': ['olcekDurumu', 'AgizOlcekDurumu'],
    'Ekleyen Kullanıcı': (_loaded, { ekul }) => userName(ekul),
  },
  edit: (item) => ['AddNewForm', { formKey: 'AGIZDEGERLENDIRME', item, showDelete: true }],
  list: 'AgizDegerlendirmeTabView',
};

export const AgizDegerlendirmeTabView = () => <RecordTabView list={assessments} />;
export const AgizDegerlendirmeDetail = () => <RecordDetail detail={assessment} />;
