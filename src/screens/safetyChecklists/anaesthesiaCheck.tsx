/*
 * Enters, changes and lists the anaesthesia safety check of one surgery. The tables of risks and
 * readiness are turned into two form pages, and those pages in turn give the blank answers a new
 * check starts from. The form screen loads the surgery's checks, waits for them through
 * `WhenLoaded` and hands the first to `RecordForm`; the list screen loads the same rows into a
 * table whose rows lead back to the form. Both screens take the surgery's id from the navigation
 * parameters and fall back to 0.
 */
import { MallampatiClasses } from '@/components/clinical/safetyChecklists/MallampatiClasses';
import { loadAnaesthesiaCheck } from '@/components/clinical/safetyChecklists/surgery';
import { anaesthesiaCheckColumns } from '@/components/clinical/safetyChecklists/surgeryCards';
import { check, type FormItemDescriptor, guide, pick, text } from '@/components/engines/form/fields';
import { type Inputs, isSet } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { RecordTable } from '@/components/engines/records/RecordList';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { nativeAlert } from '@/core/device/alert';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { loadedId } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { answersTo } from './answers';
import { WhenLoaded } from './WhenLoaded';

/** Risks by field: the card, the caption of its explanation, and what is said when that is missing. */
const risks = {
  aspirasyonRiski: ['Aspirasyon Riski', 'Aspirasyon Riski Açıklama', 'Lütfen Asprirasyon Riski Giriniz'],
  bilinenAlerjisi: [
    'Bilinen Alerjisin var mı?',
    'Bilinen Alerjisi Açıklama',
    'Lütfen Bilinen Alerji Açıklama Giriniz',
  ],
  ilacKullanimOykusu: [
    'İlaç Kullanım Öyküsü',
    'İlaç Kullanım Öyküsü Açıklama',
    'Lütfen İlaç Kullanım Açıklama Giriniz',
  ],
  ekHastalik: ['Ek Hastalık', 'Ek Hastalık Açıklama', 'Lütfen Ek Hastalık Açıklama Giriniz'],
} as const;

/** What has to be ready, in groups by caption. */
const readiness: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  'Havayolu (Airway)': {
    havayoluMaske: 'Maske Var Çalışıyor',
    havayoluAirway: 'Airway Var Çalışıyor',
    havayoluLaringoskop: 'Laringoskop Var Çalışıyor',
    havayoluEndotrakealTup: 'Endotrakeal Tüpler Var Çalışıyor',
    havayoluMandren: 'Mandren Var Çalışıyor',
  },
  Solunum: {
    solunumKacak: 'Kaçak var mı ?',
    solunumSodalimeRenkDegisik: 'Sodalime da Renk Değişikliği var mı?',
    solunumCiftBalonTesti: 'Sirkulatuar Sisteme Çift Balon Testi Uygulandı mı?',
  },
  'İlaç ve Mazleme': {
    oksijenTupuDoluKapali: 'Oksijen Tüpü ve Dolu Kapalı',
    vaporizerDoluYerinde: 'Vaporizer Dolu ve Yerinde',
    serumlarDamliyor: 'Serumlar Damlıyor',
    ilaclarHazir: 'İlaçlar Hazır',
    kanVeSivilarHazir: 'Kan Ve Sıvılar Hazır',
    monitorunAlarmiAcik: 'Monitörün Alarmı Açık',
    nemlendiriciIsiticiHazir: 'Nemlendirici, Isıtıcı, Termometre Hazır',
  },
  Acil: {
    yardimciKisiVar: 'Yardımcı Kişi Var',
    adrenalinVar: 'Adrenalin Var',
    suksinilkolinVar: 'Süksinilkolin Var',
    ambuVar: 'Ambu Var',
    egimVerilebilenMasaVar: 'Eğim Verilebilen Masa Var',
  },
};

/**
 * Each risk gives a tick box and an explanation bound to it by `isSet(risk)`. The explanation's
 * key is the risk's key plus `Aciklama`, as in `ekHastalikAciklama`; `missingExplanation` builds
 * the same key, so the two have to change together. On the second page only the first item of a
 * group carries its heading: `havayoluMaske` (at 0) gets 'Havayolu (Airway)', `havayoluAirway` (at
 * 1) gets none.
 */
const pages: readonly FormItemDescriptor[][] = [
  [
    pick('mallopatiSinifi', 'Mallopati Sınıfı', 'MallopatiSinifi'),
    guide('Mallopati Sınıfı Görseli için dokununuz.', MallampatiClasses, {
      header: 'Mallopati',
      picture: 'mallopati',
    }),
    pick('asaFizikselDurumu', 'Asa Fiziksel Durumu', 'ASAFizikselDurumu'),
    ...Object.entries(risks).flatMap(([risk, [title, caption]]) => [
      check(risk, title),
      text(`${risk}Aciklama`, caption, { visible: isSet(risk) }),
    ]),
    text('anormalMuayeneBulgulari', 'Anormal muayene bulgularını yazınız'),
  ],
  Object.entries(readiness).flatMap(([heading, items]) =>
    Object.entries(items).map(([field, title], at) => check(field, title, at === 0 ? { heading } : {})),
  ),
];

/**
 * Stops at the first risk, in table order, that is ticked but has no explanation, and gives the
 * third text of its entry. With `ekHastalik` 1 and `ekHastalikAciklama` '' that is 'Lütfen Ek
 * Hastalık Açıklama Giriniz'. Undefined when nothing is missing.
 */
const missingExplanation = (inputs: Inputs) =>
  Object.entries(risks).find(([risk]) => inputs[risk] && !inputs[`${risk}Aciklama`])?.[1][2];

/**
 * Made from an empty record, so ticks start at 0, texts at '' and picks at the preset 0.
 */
const blank = answersTo(pages.flat(), {}, 0);

const formFor = (surgeryId: number): RecordFormDef => ({
  pages: () => pages.map((entries) => ({ title: 'Anestezi Güvenlik Kontrolı', entries })),
  // The record comes last so that its answers win over the blanks. Its other fields, such as `id`,
  // come along too.
  start: (record) => ({ ...blank, ...record }),
  // The explanations are only asked for while `editing` is not set. The alert is handed back as a
  // function, not raised here.
  instead(inputs, editing) {
    const missing = !editing && missingExplanation(inputs);
    return missing && (() => nativeAlert(t('Warning'), missing));
  },
  // With no check yet, `check` is undefined and spreading it gives `{}`; `body` then finds no id
  // and sends null.
  async only() {
    const [check] = await loadAnaesthesiaCheck(surgeryId);
    return { ...check };
  },
  // `id` and `ameliyat` stand after `sent` so that they win over fields of the same name. A check
  // that already has its surgery keeps it.
  body: (sent, { record }) => ({
    ...sent,
    id: record.id ?? null,
    ameliyat: record.ameliyat ?? { id: loadedId(surgeryId || undefined) },
  }),
  paths: {
    create: 'surgery/create/anesteziGuvenlikKontrol',
    update: 'surgery/update/anesteziGuvenlikKontrol',
  },
  putsChanges: true,
  doneWhen: 200,
});

/**
 * The check of the surgery `id`: changed if there is one, else entered. It goes back whole and a surgery has one at most,
 * so it is read anew, whatever the card or the list has shown.
 */
export function AddAnesthesiaSecurityCheck() {
  const { id = 0 } = useParams<{ id: number }>();
  // Stands above the test of `id` because React needs the same hooks in the same order on every
  // render.
  const checks = useLoad(() => loadAnaesthesiaCheck(id), [id], { overlay: true });
  if (!id)
    return (
      <Container>
        <EmptyList text="Ameliyatın kaydı henüz yok. Kontrol ancak ondan sonra girilebilir." />
      </Container>
    );
  // An empty list is still truthy, so a surgery without a check passes `WhenLoaded` and opens the
  // form on `{}`.
  return (
    <WhenLoaded loaded={checks}>
      {([check]) => <RecordForm form={formFor(id)} record={{ ...check }} />}
    </WhenLoaded>
  );
}

export function AnesthesiaSecurityCheckList() {
  // The order matters: `patientData` falls back to `parentPatientData`, which has to be unpacked
  // before it.
  const {
    ameliyatId = 0,
    parentPatientData,
    patientData = parentPatientData,
  } = useParams<{ ameliyatId: number; parentPatientData: PatientPanel; patientData: PatientPanel }>();
  const records = useLoad(() => loadAnaesthesiaCheck(ameliyatId), [ameliyatId]);
  useFresh(records.reload);
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <RecordTable
        scope={{ patientData }}
        records={records}
        list={{
          columns: anaesthesiaCheckColumns,
          widths: [1, 2],
          // The row's own record is not passed on, only the surgery's id, since the form loads the
          // check itself.
          onRow: () => ['addAnesthesiaSecurityCheck', { id: ameliyatId }],
        }}
      />
    </Container>
  );
}
