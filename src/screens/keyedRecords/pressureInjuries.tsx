/*
 * Lists pressure injuries, shows one in detail, and leads from a ticked injury to the form about
 * its patient or to the wound evaluations. There are two ways out of a row: onRow opens the
 * detail, while a tick makes the list load the whole record in the background of the same screen.
 * The ticks drive that load, and its result decides whether the first button can be used. Leaving
 * by either button clears the ticks first.
 */
import { StyleSheet } from 'react-native';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import { type RecordListDef, RecordTable } from '@/components/engines/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { Button } from '@/components/widgets/basics/Button';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useTickedRows } from '@/components/widgets/lists/useTickedRows';
import { basincEvre } from '@/core/codes';
import type { Way } from '@/core/navigation/navigate';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { readNumber } from '@/core/records/numbers';
import type { PressureUlcer } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { useLoad } from '@/core/service/useLoad';
import { keyedList } from './keyedList';

/**
 * Used three times: as the query of the records, as the layout of the table, and as the headline
 * of the detail.
 */
const injuries: RecordListDef<PressureUlcer> = {
  ...keyedList,
  path: 'medical/list/indikatorBasi',
  columns: {
    Date: ({ basiTarihi }) => basiTarihi,
    'Vücut Bölgesi': ({ vucutBolge }) => vucutBolge?.adi,
  },
  onRow: (item, { patientData }) => ['BasincKayitFormDetail', { item, patientData }],
  add: { text: 'AddBasincKayitForm', opens: ['AddNewForm', { formKey: 'BASINCKAYIT' }] },
};

/** A ticked injury leads on to what its record tells of the patient, which only the whole record holds. */
function BasincKayitList(scope: ScopeListProps) {
  // The records are loaded here and not left to the table, because the ticks have to be worked out
  // from the same rows that the table shows.
  const records = useScopeRecords<PressureUlcer>(injuries, scope.requestInfo);
  const ticks = useTickedRows(records.data);
  // Clears the ticks through the focus hook as well, so a choice made earlier doesn't linger when
  // the screen is shown again.
  useReloadOnFocus(ticks.clear);
  // Only the first ticked row counts; with none ticked this is undefined, and everything below has
  // to allow for that.
  const [ticked] = ticks.rows;
  // Loads the whole record of the ticked row and again whenever another id is ticked. Without a
  // tick, ready is false, because the path would otherwise be built from an undefined id.
  const {
    data: item,
    failure,
    reload,
  } = useLoad(
    () => recordOf(HttpClient.Get<Inputs>(servicePath`medical/get/IndikatorBasi/${ticked?.id}`)),
    [ticked?.id],
    { ready: ticked !== undefined, overlay: true },
  );
  useFresh(reload, 'none');

  // Takes the same arguments as navigate. The ticks go first, so the list isn't left with a choice
  // that has already been followed.
  const open = (...way: Way) => {
    ticks.clear();
    navigate(...way);
  };
  // The detail button waits for the loaded item, not just for the tick, since the form is handed
  // that whole record. The wound list needs only the patient, so its button has no such condition.
  // A failed load puts a retry above the buttons, but only while a row is ticked.
  return (
    <RecordTable list={injuries} scope={scope} records={records} ticks={ticks.list}>
      {ticked && failure ? <LoadFailure onRetry={reload} above={item} /> : null}
      <Button
        type={item ? 'primary' : 'secondary'}
        text="Detay Bilgiler"
        disabled={!item}
        onPress={() => open('AddNewForm', { formKey: 'BASINCKAYITDETAIL', item })}
        style={styles.button}
      />
      <Button
        type="secondary"
        text="Yara Değerlendirme Listesi"
        onPress={() => open('YaraDegerlendirmeTabView', { patientData: scope.patientData })}
        style={styles.button}
      />
    </RecordTable>
  );
}

/** The service keeps sizes as text, written with a point. */
const size = (field: string) => (injury: Inputs) => {
  const held = injury[field] as string | undefined;
  // Falls back to the text as it was held if no number can be read from it. The ?? lets a size of
  // 0 through as 0, where || would discard it.
  return readNumber(held) ?? held;
};

/**
 * The sizes go through size to be shown as numbers. The change of position is forced to a boolean,
 * so a record without that value shows it as false instead of lacking it.
 */
const injury: RecordDetailDef<PressureUlcer & Inputs> = {
  load: 'medical/get/IndikatorBasi',
  headline: injuries,
  fields: {
    'Vücut Bölge': ['vucutBolge', 'IndikatorBasiVucutBolgesi'],
    'Bası Tarihi': 'basiTarihi',
    'Bası Sonlanma Tarihi': 'basiSonlamaTarihi',
    'Bası Derecesi': 'basiDerecesi',
    'Oluş Yeri': ['basincOlusYeri', 'IndikatorBasiOlusYeri', 'filled'],
    Renk: ['renk', 'IndikatorBasiRenk', 'filled'],
    'Ebat En': size('ebatEn'),
    'Ebat Boy': size('ebatBoy'),
    'Yaşadığı Kişiler': ['yasadigiKisiler', 'RefakatYakinlik', 'filled'],
    'Pozisyon Değişikliği': ({ pozisyonDegisikligi }) => Boolean(pozisyonDegisikligi),
    Uzunluk: size('uzunluk'),
    Genislik: size('genislik'),
    Derinlik: size('derinlik'),
    Evre: ['evre', basincEvre, 'filled'],
    'Evre Açıklaması': 'evreAciklama',
    'Yara Durumu': 'yaraDurumu',
    'Bakım Durumu': 'bakimDurumu',
    'Bası Sonucu/Değerlendirme': 'basiSonucu',
    Hedefler: ['hedefler', 'IndikatorBasiHedefler', 'filled'],
    'Vücut Bölge Diğer': 'vucutBolgeDiger',
    'Çevre Cildin Durumu': 'cevreCildinDurumu',
    'Enfeksiyon Bulguları': 'enfeksiyonBulgulari',
    'Bakım ve Medikal Tedavi': 'bakimVeMedikalTedavi',
    Tünel: 'saatTunel',
    Cep: 'saatCep',
  },
  shows: 'telling',
  edit: (item) => ['AddNewForm', { formKey: 'BASINCKAYIT', item }],
  remove: 'medical/delete/IndikatorBasi',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
  list: 'BasincKayitTabView',
};

export const BasincKayitTabView = () => (
  <ScopeTabView renderList={(scope) => <BasincKayitList {...scope} />} />
);
export const BasincKayitFormDetail = () => <RecordDetail detail={injury} />;

const styles = StyleSheet.create({ button: { marginTop: 16 } });
