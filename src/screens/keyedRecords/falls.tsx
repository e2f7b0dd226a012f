/*
 * Lists a patient's falls and shows the full report of one, with ways to change or delete it. A
 * row gives the detail screen little more than its id; the report is then fetched by that id, and
 * the fetched record is what goes on to the form.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { datePart } from '@/core/records/dates';
import { type Staff, staffName } from '@/core/records/person';
import type { Fall } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { keyedList } from './keyedList';

const falls: RecordListDef<Fall> = {
  ...keyedList,
  path: 'indicator/list/getKayitListHastaDusme',
  columns: {
    Date: ({ dusmeTarihi }) => datePart(dusmeTarihi),
    Açıklama: ({ aciklama }) => aciklama,
  },
  onRow: (item) => ['DusmeDetail', { item }],
  add: { text: 'Yeni Düşme Formu Ekle', opens: ['AddNewForm', { formKey: 'DUSMEFORM' }] },
};

/**
 * The fetched report has more fields than a listed fall, hence the added `Inputs`. A field given
 * as a pair names the input and the enum it is chosen from, the same enum the form's `pick` entry
 * uses, so the two must change together. The three source fields pass through `Boolean`, which
 * makes a missing value read as false.
 */
const fall: RecordDetailDef<Fall & Inputs> = {
  // This service reads by POST, with the id in the path; nothing is changed by it.
  load: ({ id }) => recordOf(HttpClient.Post(servicePath`indicator/get/HastaDusme/${id}`)),
  headline: {
    columns: { Date: ({ dusmeTarihi }) => dusmeTarihi, Açıklama: ({ aciklama }) => aciklama },
  },
  fields: {
    'Düşme Tipi': ['dusulenBolum', 'HastaDusmeBolumTipi'],
    'Bildiren Kullanıcı': ({ bildirenKullanici }) => staffName(bildirenKullanici as Staff | undefined),
    'Düşme Tarihi': 'dusmeTarihi',
    'Düşülen Yer': ['dusulenYer', 'HastaDusmeDusulenYerTipi'],
    'Yaralanma Şiddeti:': ['yaralanmaSiddeti', 'HastaDusmeYaralanmaSiddetTipi'],
    'Hasta Kaynakli': ({ hastaKaynakli }) => Boolean(hastaKaynakli),
    'Bakım Kaynakli': ({ bakimKaynakli }) => Boolean(bakimKaynakli),
    'Tesis Kaynakli': ({ tesisKaynakli }) => Boolean(tesisKaynakli),
    'Düsme Riski Skalası': ['dusmeRiskiSkalasi', 'DusmeRiskiSkalasi'],
    'Hasta Grubu:': ['hastaGrubu', 'HastaGrubu'],
    'İlk Değerlendirme Düşme Risk Skoru:': 'ilkDusmeRiskSkoru',
    'Düşme Sonrası Değerlendirme Risk Skoru:': 'sonDusmeRiskSkoru',
    Açıklama: 'aciklama',
    'Düşme Öncesi Alınan Onlem:': 'dusmeOncesiAlinanOnlem',
    'Düşme Sonrası Alınan Onlem:': 'dusmeSonrasiOnlem',
    'Düşme Öncesi Genel Durum:': 'dusmeOncesiGenelDurum',
    'Düşme Sonrası Genel Durum:': 'dusmeSonrasiGenelDurum',
    'Duşme Sonrasi Vital Bulgular:': 'dusmeSonrasiVitalBulguları',
    'Duşme Olayi Ve Sonrasinda Hastaya:': 'dusmeOlayiVeSonrasindaHastaya',
    'Hekim Ve Hemsire Tetkik:': 'hekimVeHemsireTetkik',
  },
  shows: 'telling',
  // No `showDelete` is passed, so the form offers no delete. Falls are deleted from the detail
  // screen, through `remove` below and after its question.
  edit: (item, patientData) => ['AddNewForm', { formKey: 'DUSMEFORM', item, patientData }],
  remove: 'indicator/delete/patientDrop',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
  list: 'DusmeTabView',
};

export const DusmeTabView = () => <RecordTabView list={falls} />;
export const DusmeDetail = () => <RecordDetail detail={fall} />;
