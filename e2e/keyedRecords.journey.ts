/*
 * Enters, changes and deletes single records of a patient: glucose, falls, pressure injuries, pain
 * and catheters. The journeys fill a form as a nurse would, with a field left out, a refused save
 * or a lost connection on the way, and then compare the body that was sent with what was entered.
 * Steps build on the record that earlier ones have saved, so their order within a journey can't be
 * changed freely.
 */
import type { Page } from 'playwright-core';
import {
  back,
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
  signIn,
  step,
} from './harness';
import { openRecords, pressNewest } from './patient';

/**
 * Shared by the journeys that hold, count, refuse or read the saving of a new glucose result.
 */
const CREATE = 'medical/insert/saveLisCihazSonucBeforeHizmet';
const EMINE = '24000002';

async function openGlucose(page: Page) {
  await openRecords(page, 'Glukometre', EMINE);
  await see(page, 'Glukometre Sonuç Listesi');
}

/**
 * The name is matched from its beginning, which leaves out the message "[Kan Şekeri Alınma
 * Durumu,]" that starts with a bracket.
 */
const pickState = async (page: Page, state: string) => {
  await press(page, /^Kan Şekeri Alınma Durumu/);
  await press(page, state);
};

journey('a glucose result is entered once, changed and deleted', async ({ page, service }) => {
  await openGlucose(page);
  await press(page, 'Glukometre Sonuç Giriş Formu');
  await fill(page, 'Sonuç', '123,5');
  // The state is still missing. The message must name it and nothing may be sent, which the count
  // further down covers as well.
  await press(page, 'Bitir');
  await see(page, '[Kan Şekeri Alınma Durumu,]');
  await press(page, 'Ok');

  await pickState(page, 'AÇ');
  // Keeps the first save open, so that the second click meets a form that is still saving. With a
  // quick answer the form could be closed by then, and the check would prove little.
  const answer = service.hold(CREATE);
  await step(page, 'press twice', () => page.getByRole('button', { name: 'Bitir' }).dblclick());
  answer();
  await see(page, 'İşlem Başarılı');
  await press(page, 'Tamam');
  if (service.requests(CREATE).length !== 1) throw new Error('the result was sent twice');

  // The next reading of this result lacks its time. The detail and the form must open all the
  // same, and the change must be saved.
  service.next({ path: 'medical/get/glukoHizmetById', kind: 'nulls', members: ['istemTarihi'] });
  await press(page, '123,5');
  await see(page, 'ELİF YILDIRIM');
  await press(page, 'Düzenle');
  await fill(page, 'Açıklama', 'Saati bilinmiyor');
  await save(page, 'Güncelle');
  // Only the explanation was changed, so the value has to come through from the record. It was
  // typed as "123,5" and is sent with a point.
  expectSent(service, 'medical/set/glukoHizmet', '"istemAciklama":"123.5"');

  await press(page, '123,5');
  await press(page, 'Düzenle');
  await fill(page, 'Sonuç', '407');
  await save(page, 'Güncelle');
  await gone(page, '123,5');

  await press(page, '407');
  await press(page, 'Sil');
  await see(page, 'Kaydı silmek istediğinizden emin misiniz?');
  // Declining must leave the record and its detail in place; `remove` presses "Sil" on the same
  // screen right after.
  await press(page, 'Hayır');
  await remove(page);
  await see(page, 'Glukometre Sonuç Listesi');
  await gone(page, '407');
});

journey(
  'a glucose result has its test also when the sign-in could not read it',
  async ({ page, service }) => {
    const errorMessage = 'Kayıt kilitli.';
    // Has to be ordered before the sign-in, which makes this request. It is refused once, so a
    // later request for the same values would be answered.
    service.next({ path: 'system/get/parametreValueList', kind: 'error', errorMessage });
    await signIn(page);
    await press(page, 'Tamam');
    await press(page, 'TCKN - İşlem No (KLİNİK)');
    await fill(page, 'Hasta Ara', EMINE);
    await press(page, 'Seç');
    // Without a number it goes on with the patient chosen just before.
    await openRecords(page, 'Glukometre');
    await press(page, 'Glukometre Sonuç Giriş Formu');
    await fill(page, 'Sonuç', '95');
    await pickState(page, 'TOK');
    await save(page, 'Bitir');
    // Both values belong to the test and were not typed by anyone, so they must reach the body in
    // spite of the refusal.
    expectSent(service, CREATE, '"gelenKod":"GLUKO"', '"lisCihazId":"12"');
  },
);

journey('a refused or interrupted save leaves the form as it was', async ({ page, service }) => {
  await openGlucose(page);
  await press(page, 'Glukometre Sonuç Giriş Formu');
  await fill(page, 'Sonuç', '411');
  await pickState(page, 'TOK');

  await pressRefused(page, service, CREATE, 'Bitir');

  // With the connection cut, the application can't tell whether the save arrived. It has to say
  // that the result may have been saved, rather than that it failed.
  await page.context().setOffline(true);
  await press(page, 'Bitir');
  await see(page, 'kaydedilmiş olabilir');
  await page.context().setOffline(false);
  await press(page, 'Tamam');

  // Both entries must have outlived the refusal and the cut; the save below sends them without
  // typing them again.
  await see(page, '411');
  await see(page, 'TOK');
  await save(page, 'Bitir');
  await see(page, 'Glukometre Sonuç Listesi');
  await press(page, '411');
  await see(page, 'TOK');
});

journey('a fall is reported with the score of the first assessment', async ({ page }) => {
  await openRecords(page, 'Düşme Formu', EMINE);
  await press(page, 'Yeni Düşme Formu Ekle');
  await see(page, /'İlk Değerlendirme Düşme Risk Skoru' Alınmıştır/);
  await press(page, 'Tamam');
  await press(page, /^Düşülen Bölüm/);
  await press(page, 'Servis');
  await press(page, /^Düşme Tarihi/);
  await press(page, 'Uygula');
  await press(page, /^Düşülen Yer/);
  await press(page, 'Koridorda');
  await press(page, 'İlerle');
  await fill(page, 'Düşme Sonrası Değerlendirme Risk Skoru', '12');
  await fill(page, 'Açıklama', 'Islak zeminde kaydı.');
  await fill(page, 'Düşme Öncesi Alınan Önlem', 'Uyarı levhası');
  await press(page, 'Bitir');
  // The message lists what is missing, here a single field, since the others have been filled in
  // on both pages.
  await see(page, '[Düşme Sonrası Alınan Önlem,]');
  await press(page, 'Ok');
  await fill(page, 'Düşme Sonrası Alınan Önlem', 'Yakın gözlem');
  await save(page, 'Bitir');

  await press(page, 'Islak zeminde kaydı.');
  await see(page, 'Koridorda');
  // The department has the code 0.
  await see(page, 'Düşme Tipi');
  await see(page, 'ELİF YILDIRIM');
  await remove(page);
  await see(page, 'Yeni Düşme Formu Ekle');
  await gone(page, 'Islak zeminde kaydı.');
});

journey('a pressure injury, what it tells of the patient, and its evaluation', async ({ page, service }) => {
  await openRecords(page, 'Basınç Kayıt Formu', '24000006');
  await press(page, 'Yeni Form Ekle');
  await press(page, 'Vücut Bölge');
  await press(page, 'Skapula');
  await press(page, 'Oluş Yeri');
  await press(page, 'Evde');
  await fill(page, 'Ebat En', '2,5');
  await fill(page, 'Ebat Boy', '3');
  await press(page, 'İlerle');
  await press(page, 'Evre');
  await press(page, /^2/);
  await press(page, 'Hedefler');
  await press(page, 'Yaranın iyileşmesi');
  await press(page, 'İlerle');
  await press(page, 'Bitir');
  await see(page, '[Uygulama,]');
  await press(page, 'Ok');
  await press(page, 'Uygulama');
  await press(page, 'Havalı yatak');
  await press(page, 'Kapat');
  await save(page, 'Bitir');

  await step(page, 'tick', () => page.getByRole('checkbox', { name: '1. satır' }).click());
  await press(page, 'Detay Bilgiler');
  await press(page, 'Diyabet');
  await save(page, 'Güncelle');
  // Takes the first update that was sent. If there was none, `body` is undefined and the check
  // below fails as well.
  const [changed] = service.requests('medical/update/indikatorBasi');
  const body = changed?.body as Record<string, unknown> | undefined;
  // The tick for diabetes is the one change; size and measure were entered earlier and must be
  // sent along with it. "2,5" was typed, so "2.5" is expected. `String` makes 1, "1" and [1]
  // equal, while a list of two would give "1,2" and fail.
  if (body?.diyabet !== 1 || body.ebatEn !== '2.5' || String(body.uygulamaIdList) !== '1')
    throw new Error(`the injury wasn't kept as it was: ${JSON.stringify(body)}`);

  await press(page, 'Yara Değerlendirme Listesi');
  await press(page, 'Yeni Formu Ekle');
  await fill(page, 'Açıklama', 'Kenarları temiz.');
  await save(page, 'Bitir');
  await see(page, 'ELİF YILDIRIM');
});

journey('pain is scored on one scale, together with what was done about it', async ({ page, service }) => {
  const find = { alan: 'SEHIRHASTANESI91' };
  const change = { collection: 'organisationParams', find, set: { deger: 'CINARLI' } };
  // Changes the setting in the service's data directly, before the application is opened, so that
  // it is already in force when the page first reads it.
  await fetch(`${service.url}/control/change`, { method: 'POST', body: JSON.stringify(change) });
  await openRecords(page, 'Ağrı Tanılama', '24000026');
  // No pain: the date is enough, and nothing is asked about what was done.
  await press(page, 'Yeni Ağrı Tanılama Ekle');
  await press(page, 'Flacc');
  await press(page, '*Tarih');
  await press(page, 'Uygula');
  await save(page, 'Bitir');
  // The sum goes out as the text "0", not as a missing field, although no item was scored.
  expectSent(service, 'nurse/create', '"flaccToplam":"0"');

  await press(page, 'Yeni Ağrı Tanılama Ekle');
  await press(page, 'Vizüel Skala');
  await press(page, 'Ağrının Yeniden Değerlendirilmesi Sıklığı');
  await see(page, 'Genel bilgidir; hastanenin onaylı talimatı değildir.');
  await press(page, 'Kapat');
  await press(page, '*Tarih');
  await press(page, 'Uygula');
  await press(page, 'Ağrı Şiddeti');
  await press(page, 'Şiddetli');
  // With pain, this press doesn't save yet but leads on to what was done about it. That is why the
  // count of saves must still be 1, the one from the scale without pain.
  await press(page, 'Bitir');
  await see(page, 'Ağrı Müdahaleleri');
  if (service.requests('nurse/create').length > 1) throw new Error('the score was saved without the rest');
  await press(page, 'Pozisyon verme');
  await press(page, 'Geri');
  await see(page, 'Şiddetli');
  const refused = 'system/list/enumByType/HemsireAgriTanilamaHemsirelikGirisimleri';
  // Refuses the list of measures on the second visit, after one has been ticked. The tick must
  // last through the way back, the failed load and the new try.
  service.next({ path: refused, kind: 'error', errorMessage: 'Kayıt kilitli.' });
  await press(page, 'Bitir');
  await press(page, 'Tamam');
  await press(page, 'Tekrar Dene');
  await see(page, 'Pozisyon verme');
  await save(page, 'Bitir');
  // The ticked measure has the code 0, which a check for truth would drop from the list.
  expectSent(service, 'nurse/create', '"hemsirelikGirisimleriList":[0]');

  await step(page, 'open the newest', () =>
    page
      .getByRole('button', { name: /ELİF YILDIRIM/ })
      .filter({ visible: true })
      .first()
      .click(),
  );
  // An answer that doesn't say so is no delete.
  service.next({ path: 'nurse/delete/nursePainDiagnosis', kind: 'answer', body: { data: null } });
  // Not `remove`, which would close whatever message comes: here the message itself has to be the
  // one of a failure.
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'İşlem gerçekleştirilemedi');
  await press(page, 'Tamam');

  await press(page, 'Detay');
  await press(page, 'Flacc');
  // The record was saved on the other scale, so this one must refuse entries while the first stays
  // open to change.
  await see(page, 'Daha önce eklenmiş skala olduğundan diğer skala türleri için giriş yapılamaz.');
  await press(page, 'Tamam');
  await press(page, 'Vizüel Skala');
  await see(page, 'Güncelle');
  await see(page, 'Şiddetli');

  // Stops at the measures, before anything is sent; the caller decides what becomes of the save by
  // its own press of "Güncelle".
  const score = async (severity: string) => {
    await press(page, 'Ağrı Şiddeti');
    await press(page, severity);
    await press(page, 'Güncelle');
    await see(page, 'Ağrı Müdahaleleri');
  };
  // Remembers the code that was sent for "Şiddetli" when the record was created, to compare it
  // with the last update.
  const { agriSiddetiVizuel } = lastSent(service, 'nurse/create/nursePainDiagnosis');
  await score('Hafif');
  service.next({ path: 'nurse/update/nursePainDiagnosis', kind: 'lost' });
  await press(page, 'Güncelle');
  await press(page, 'Tamam');
  await press(page, 'Geri');
  // The lost change may have been kept, so what is put back counts, too.
  await score('Şiddetli');
  await save(page, 'Güncelle');
  // "Şiddetli" is also what the form was opened with. A comparison with that state would find no
  // change and leave the field out, and "Hafif" could remain in the record.
  expectFields(lastSent(service, 'nurse/update/nursePainDiagnosis'), { agriSiddetiVizuel });
});

journey(
  'a change of a catheter keeps what has been entered since the form was opened',
  async ({ page, service }) => {
    const LIST = 'clinic/list/hastaKataterYeni';
    const UPDATE = 'clinic/update/hastaKataterYeni';
    await openRecords(page, 'Katater', '24000043');
    await pressNewest(page);
    await press(page, 'Düzenle');
    // Repeats the list request with the body that the application sent, to learn the id of the
    // first entry, the one that is open.
    const [listed] = (await service.colleague(LIST, lastSent(service, LIST))) as { id: number }[];
    const id = listed?.id;
    // Comes after "Düzenle", so the form still holds the old place. If it sent that back, the
    // colleague's entry would be overwritten.
    await service.colleague(UPDATE, { id, yeri: 'Sol el sırtı' });
    await fill(page, 'Cilt Görünümü', 'Kızarık');
    await save(page, 'Güncelle');
    // The place must be the colleague's and the skin's look the nurse's: the update joins both.
    expectFields(lastSent(service, UPDATE), { id, yeri: 'Sol el sırtı', ciltGorunumu: 'Kızarık' });

    // The detail has closed with the form: the way back leads past the old values.
    await pressNewest(page);
    await see(page, 'Kızarık');
    // Two steps back must reach the list of forms. A detail left behind with old values would take
    // up one of them.
    await back(page);
    await back(page);
    await see(page, 'Form Ara');
  },
);
