/*
 * Lists a patient's catheters and shows one in detail, with ways into the form that enters,
 * changes or deletes it. The detail screen does not trust the row it was opened with: it finds the
 * record again by id in the same service list that fills the tab.
 */
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { type EnumItem, type Staff, staffName, userName } from '@/core/records/person';
import type { Catheter } from '@/core/records/rows';
import { recordInList } from '@/core/service/listedRecord';
import { loadedId } from '@/core/service/save';
import { keyedList } from './keyedList';

interface ListedCatheter extends Catheter {
  kataterCinsi?: EnumItem;
  kataterDiger?: string;
  yeri?: string;
  seviye?: string | number;
  ciltGorunumu?: string;
  /** Days in place; empty until the catheter is removed. */
  gun?: string | number;
  cikaranKullanici?: Staff;
}

/**
 * Shared by the tab and the detail's lookup, so both must keep reading the same list.
 */
const LIST = 'clinic/list/hastaKataterYeni';

const catheters: RecordListDef<ListedCatheter> = {
  ...keyedList,
  path: LIST,
  columns: {
    'Takılma Tarihi': ({ takilmaTarihi }) => takilmaTarihi,
    'Çıkarılma Tarihi': ({ cikarilmaTarihi }) => cikarilmaTarihi,
  },
  onRow: (item) => ['KataterDetail', { item }],
  add: { text: 'Yeni Katater Formu Ekle', opens: ['AddNewForm', { formKey: 'KATATER' }] },
};

const catheter: RecordDetailDef<ListedCatheter> = {
  // A colleague may have removed it since it was listed.
  load: async ({ id, birimSevk }, { patientId }) => {
    // The search is narrowed to the stay the catheter was recorded under. A row without a stay id
    // is looked for among all the catheters of the patient instead.
    const stayId = birimSevk?.id;
    const scope = stayId
      ? (['birimSevk.id', stayId] as const)
      : (['birimSevk.hastaGelis.hasta.id', loadedId(patientId)] as const);
    return recordInList(LIST, id, scope, keyedList);
  },
  asListed: true,
  headline: catheters,
  fields: {
    'Katater Cinsi': ({ kataterCinsi }) => kataterCinsi?.adi,
    Açıklama: 'kataterDiger',
    Yeri: 'yeri',
    'No/Seviye': 'seviye',
    'Cilt Görünümü': 'ciltGorunumu',
    Gün: 'gun',
    'Çıkaran Kullanıcı': ({ cikaranKullanici }) => staffName(cikaranKullanici),
    'Ekleyen Kullanıcı': ({ ekul }) => userName(ekul),
  },
  // The whole record goes along, since the form shows who entered and who removed the catheter. It
  // leaves both out of what it sends through its `unsent` list.
  edit: (item) => ['AddNewForm', { formKey: 'KATATER', item, showDelete: true }],
  list: 'KataterTabView',
};

export const KataterTabView = () => <RecordTabView list={catheters} />;
export const KataterDetail = () => <RecordDetail detail={catheter} />;
