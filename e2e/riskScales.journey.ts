/*
 * These journeys fill in the nursing assessments: pressure-ulcer risk, nutritional screening, pain
 * and fall risk. The answer helper picks the choices, the form is saved, and the score on the
 * screen or the body of the request is compared with what the answers are worth. Much turns on the
 * difference between zero, null and a missing value, because a healthy answer or a withdrawn one
 * is sent as 0. Failures are queued at the local service just before the step that meets them, to
 * show that typed data and earlier results survive.
 */
import type { Page } from 'playwright-core';
import {
  expectFields,
  expectSent,
  fill,
  gone,
  journey,
  lastSent,
  press,
  pressRefused,
  remove,
  save,
  see,
  step,
  swipe,
} from './harness';
import { openPatient, openRecords, pressNewest } from './patient';

/** A choice that was taken back is sent as 0, an item never touched isn't sent. */
const TAKEN_BACK = { yasGrubu: 3, bilincDurumu: 0, dusmeHikayesi: 2, basDonmesi: 1 };
const CREATE_ULCER_RISK = 'medical/create/indikatorBasiRisk';

/**
 * Opens each item and picks its choice, in the order in which the object lists them; the scale
 * stands first where it decides the questions. An item's name is followed by its end or by a
 * comma, so 'Hareket' finds 'Hareket, Sınırsız' but not 'Hareketlilik'. The key becomes part of a
 * pattern, which is why brackets in it are escaped.
 */
async function answer(page: Page, answers: Record<string, string>) {
  for (const [item, choice] of Object.entries(answers)) {
    await press(page, new RegExp(`^${item}(,|$)`));
    await press(page, choice);
  }
}

journey('a newborn’s healthy answers are worth 0, and are answers', async ({ page, service }) => {
  await openRecords(page, 'Basınç Yarası Risk', '24000039');
  await press(page, 'Yeni Formu Ekle');
  await answer(page, {
    'Ölçek Tipi': 'Northampton',
    'Gestasyon Haftası': '38 hafta ve üstü',
    Ağırlık: '2500 gramdan çok',
    'Yaş\\(postnatal\\)': '0-3 gün',
    'Cilt Bütünlüğü': 'Tam',
    'Isı Kontrolü': 'Dengeli',
    Hareketlilik: 'Yaşına uygun',
    'Beslenme Durumu': 'Emiyor',
    'Bakım Düzeyi': 'Normal bakım',
  });
  await save(page, 'Bitir');
  // A check for truthiness would drop this answer or call it missing: the weight is worth 0 and
  // has to be sent as such.
  expectSent(service, CREATE_ULCER_RISK, '"northamptonAgirlik":0');
});

journey('a pressure-ulcer risk is scored by its scale, corrected and deleted', async ({ page, service }) => {
  await openPatient(page, '24000002');
  await openRecords(page, 'Basınç Yarası Risk');
  await press(page, 'Yeni Formu Ekle');
  await answer(page, {
    'Ölçek Tipi': 'Braden',
    'Duygusal Algı': 'Yeterli',
    'Derinin Nem Durumu': 'Çok nemli',
  });
  await press(page, 'Bitir');
  await see(page, /Lütfen 'Duygusal Algı/);
  await press(page, 'Tamam');
  // Meaningful only after the message has been seen and closed; before that, a request might still
  // be on its way.
  if (service.requests(CREATE_ULCER_RISK).length > 0) throw new Error('an unfinished assessment was sent');

  await answer(page, {
    Hareket: 'Sınırsız',
    'Fiziksel Aktivite': 'Sık yürüyor',
    Beslenme: 'Çok iyi',
    Sürtünme: 'Olası sorun',
  });
  await press(page, 'İlerle');
  await see(page, 'Diabet');
  await swipe(page, 300, 60);
  await see(page, 'Steroid Kullanımı');
  await swipe(page, 300, 60);
  // Braden gives 4 points for the best answer to sensation, activity, mobility and nutrition, and
  // here 2 each for moisture and friction: 4 × 4 + 2 + 2 = 20. The anchors keep a longer text that
  // contains 20 from matching.
  await see(page, /^20$/);
  await see(page, 'Risk yok haftada bir değerlendir.');
  await save(page, 'Bitir');

  // The row tells who has entered it, also when the record doesn't.
  service.next({ path: 'medical/get/indikatorBasiRisk', kind: 'nulls', members: ['ekul'], times: 2 });
  await press(page, '20');
  await see(page, 'Olası sorun');
  await press(page, 'Düzenle');
  // Four items fall from 4 points to 1 while moisture and friction keep their 2 each, which makes
  // 4 + 2 + 2 = 8. Braden is picked again last, and the answers given before must outlast that.
  await answer(page, {
    'Duygusal Algı': 'Tamamen yetersiz',
    Hareket: 'Tamamen hareketsiz',
    'Fiziksel Aktivite': 'Yatağa bağımlı',
    Beslenme: 'Çok kötü',
    'Ölçek Tipi': 'Braden',
  });
  await save(page, 'Güncelle');
  await see(page, 'Yüksek risk hergün değerlendir.');
  await see(page, /^8$/);

  await remove(page);
  await see(page, 'Yeni Formu Ekle');
  await gone(page, /^8$/);

  await press(page, 'Yeni Formu Ekle');
  // Nothing was answered here, and the form is sent nevertheless, with its total as the text "0".
  // The half-answered form above was refused.
  await save(page, 'Bitir');
  expectSent(service, CREATE_ULCER_RISK, '"olcekTipi":2', '"toplamPuan":"0"');
});

journey('a child is screened on the scales for children', async ({ page, service }) => {
  // The panel that names the age is refused at first: the form asks for it again.
  service.next({ path: 'patientAssent/get/patientPanelInfoPost', kind: 'error', errorMessage: 'Meşgul.' });
  await openPatient(page, '24000031');
  await press(page, 'Tamam');
  await openRecords(page, 'Basınç Yarası Risk');
  await press(page, 'Yeni Formu Ekle');
  // For a child the choice of Braden brings a notice about the age, and then a form with an item
  // on tissue perfusion that the adult's form above isn't asked for.
  await answer(page, { 'Ölçek Tipi': 'Braden' });
  await see(page, /5 yaşından küçükler/);
  await press(page, 'Tamam');
  await see(page, 'Doku Perfüzyonu ve Oksijenasyon');
  await press(page, 'Geri');
  await press(page, 'Geri');

  await openRecords(page, 'Nütrisyonel');
  await press(page, 'Yeni Nütrisyon Risk Formu Ekle');
  await see(page, 'Son kaydın Boy-Kilo değerleri otomatik eklenmiştir.');
  await press(page, 'Tamam');
  await fill(page, '* Boy (cm)', '120');
  await fill(page, '* Kilo (kg)', '22,5');
  // The body mass index: 22,5 kg / (1,20 m × 1,20 m) = 15,625, shown rounded as 15,63. The decimal
  // comma of the input has to be understood for this.
  await see(page, '15,63');
  await press(page, /^Hastalık Beslenme.*: Evet/);
  await press(page, /^Durum Stabil mi\?: Evet/);
  await press(page, /^Şu Anki Durumu.*: Evet/);
  await see(page, 'Yüksek Risk');
  await answer(page, { 'Tedavi Planı': 'Plan gerekmiyor' });

  // The first save is refused by the service. The weight must still stand in the form, so that the
  // second save can send it without being typed again.
  await pressRefused(page, service, 'medical/create/nutritionalChild');
  await see(page, '22,5');
  await save(page);
  // 'Plan gerekmiyor' is a real choice with the value 0. It has to be sent, and shown again when
  // the record is opened below.
  expectSent(service, 'medical/create/nutritionalChild', '"nutrisyonelTedaviPlani":0');
  await see(page, 'Bu Birim');
  await see(page, 'Yüksek Risk');
  await press(page, 'Yeni Nütrisyon Risk Formu Ekle');
  await press(page, 'Tamam');
  // The new form takes height and weight from the record just saved, so the index appears before
  // anything is typed.
  await see(page, '15,63');
  await press(page, 'Geri');

  await press(page, 'Yüksek Risk');
  await see(page, '22,5');
  await see(page, 'Plan gerekmiyor');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Bu Birim');
  await gone(page, 'Yüksek Risk');
  await gone(page, 'İşlem Başarılı');
});

journey(
  'an adult’s screening is saved only with data, and its result outlasts a failed read',
  async ({ page, service }) => {
    await openRecords(page, 'Nütrisyonel', '24000002');
    // The parameter decides what is asked: without it there are no questions.
    service.next({ path: 'system/get/parameterValue/KLINIK109', kind: 'error', errorMessage: 'Okunamadı.' });
    await press(page, 'Yeni Nütrisyon Risk Formu Ekle');
    await press(page, 'Tamam');
    await gone(page, 'Kaydet');
    await press(page, 'Tekrar Dene');
    // Graded for the wrong patient: with the answer, the grades are taken back.
    await press(page, /kilo kaybı oldu mu\?: Evet/);
    await press(page, /^1 ay içinde kilo/);
    await press(page, /^Kafa Travması/);
    await press(page, /kilo kaybı oldu mu\?: Hayır/);
    // Success without data isn't taken for a saved record: the page must report a failure and keep
    // the form, which is then saved again.
    service.next({
      path: 'medical/create/nutritionalRisk',
      kind: 'answer',
      body: { success: true, data: null },
    });
    await press(page, 'Kaydet');
    await see(page, 'İşlem gerçekleştirilemedi');
    await press(page, 'Tamam');
    await save(page);
    // The 'Hayır' above must clear more than its own question. The weight-loss grade and the
    // head-injury grade, chosen while the answer was 'Evet', both go back to 0.
    const ungraded = { aNrsDurum: 0, kiloKaybi1ay: 0, bNrsDurum: 0, kafaTravmasi: 0 };
    expectFields(lastSent(service, 'medical/create/nutritionalRisk'), ungraded);

    // The list has already named the result, so the opened record still shows its scale and how
    // the score is made, although reading the details failed. The retry then brings the rest.
    service.next({ path: 'medical/get/nutritionalRiskRecord', kind: 'error', errorMessage: 'Okunamadı.' });
    await press(page, 'Risk yok');
    await press(page, 'Tamam');
    await see(page, 'NRS 2002');
    await see(page, 'Skor Nasıl Hesaplanır?');
    await press(page, 'Tekrar Dene');
    await see(page, /^Boy ve kilonun karesine/);
  },
);

journey(
  'pain is described before it is saved, a fall risk is scored by the service',
  async ({ page, service }) => {
    await openPatient(page, '24000002');
    await openRecords(page, 'Ağrı Değerlendirme');
    await press(page, 'Yeni Ağrı Değerlendirme Formu Ekle');
    await step(page, 'press the fourth face', () =>
      page.getByRole('radio', { name: 'Çok', exact: true }).click(),
    );
    await answer(page, {
      'Ağrı Niteliği': 'Zonklayıcı',
      'Ağrı Sıklığı': 'Sürekli',
      'Ağrı Artma Durumu': 'Hareketle',
      'Ağrı Azalma Durumu': 'Dinlenmekle',
    });
    // 'Azaldı' has 6 characters and falls short of the 10 required; the longer sentence after it
    // has 25 and may be saved.
    await fill(page, 'Girişim Sonrası', 'Azaldı');
    await see(page, 'Bu alan en az 10 uzunluğunda olmalıdır');
    await fill(page, 'Girişim Sonrası', 'Yirmi dakika sonra azaldı');
    await save(page);
    // The opened record comes without this member, and the form must show 5,6 nevertheless.
    service.next({ path: 'nurse/get/nursePainDiagnosis', kind: 'nulls', members: ['agriSiddeti'] });
    await pressNewest(page);
    await see(page, 'Yirmi dakika sonra azaldı');
    await see(page, /5,6/);
    // A successful answer whose data is null counts as an empty list: the old row goes, and no
    // retry is offered as after an error.
    service.next({
      path: 'nurse/list/nursePainDiagnosis',
      kind: 'answer',
      body: { success: true, data: null },
    });
    await press(page, 'Geri');
    await gone(page, 'ELİF YILDIRIM');
    await gone(page, 'Tekrar Dene');
    await press(page, 'Geri');

    await openRecords(page, 'Hasta Düşme Risk');
    await press(page, 'Yeni Risk Formu Ekle');
    for (const choice of ['80 yaş ve üstü', 'Bilinç kapalı', 'Son bir ayda düştü', 'Baş dönmesi var'])
      await press(page, choice);
    // The second press on the same choice withdraws it. The item then goes out as 0 in TAKEN_BACK,
    // while the other three keep their points.
    await press(page, 'Bilinç kapalı');
    await press(page, 'Kaydet');
    await see(page, 'İşlem Başarılı');
    await press(page, 'Ok');
    await see(page, 'Bu Birim');
    expectFields(service.requests('indicator/create/patientDropRisk')[0]?.body, {
      itakiIkiOlcegi: TAKEN_BACK,
    });
  },
);
