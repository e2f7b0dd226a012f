/*
 * These journeys go through the checklists around surgery and birth, where stages have an order
 * and unanswered questions matter. They press the answers, let the local service refuse or garble
 * a reply at a chosen moment, and compare the request body with the form. Expected zeros, nulls
 * and undefined members tell apart a question left at 'no', a field without a value and one that
 * must not be sent. A record that couldn't be read must lead to a message or a retry, not to an
 * empty form.
 */
import type { Page } from 'playwright-core';
import {
  back,
  expectFields,
  fill,
  gone,
  journey,
  lastSent,
  press,
  pressRefused,
  save,
  see,
  step,
  tick,
  top,
} from './harness';
import { openRecords } from './patient';

/** Presses the given answer of every question on the page. */
const answerAll = (page: Page, answer: RegExp) =>
  step(page, `answer all ${answer}`, async () => {
    const buttons = page.getByRole('button', { name: answer }).filter({ visible: true });
    // all() takes the buttons present at that moment and doesn't wait, so the first must be there
    // before. Each locator is looked up again by its position when clicked; the buttons have to
    // keep matching while the answers are given.
    await top(buttons).waitFor();
    for (const button of await buttons.all()) await button.click();
  });

journey('a patient leaves the clinic stage by stage, in order', async ({ page, service }) => {
  const ORDER = 'system/list/organisationParams/AMELIYAT25';
  const CREATE = 'surgery/create/secureSurgeryControl';
  await openRecords(page, 'Güvenli Cerrahi', '24000012');
  service.next({ path: ORDER, kind: 'error', errorMessage: 'Parametre okunamadı.' });
  await press(page, /Laparoskopik appendektomi/);
  await see(page, 'Parametre okunamadı.');
  await press(page, 'Tamam');
  // The order of the stages holds although its parameter couldn't be read a moment ago: the second
  // stage sends the user back to the first.
  await press(page, 'II. Anestezi Verilmeden Önce');
  await see(page, /"I.Klinikten Ayrılmadan Önce" Sekmesindeki/);
  await press(page, 'Tamam');

  await press(page, 'I. Klinikten ayrılmadan önce');
  await press(page, 'Kimlik Bilgisi');
  await press(page, 'Hasta Aç Mı');
  await press(page, 'Ameliyat Önlüğü Giydi');
  // Ticked without its explanation on purpose. The form lets one go on to the next page, and the
  // save there has to name the gap on page 1.
  await press(page, 'Özel Eşya');
  await press(page, 'İlerle');
  await press(page, 'Sorumlu Personel 1');
  await fill(page, 'Personel', 'ELİF');
  await press(page, 'ELİF YILDIRIM');
  await press(page, 'Kaydet');
  await see(page, 'Lütfen özel eşya açıklama alanını doldurun.');
  await press(page, 'Tamam');
  await step(page, 'back to page 1', () => page.getByText('Geri', { exact: true }).last().click());
  await fill(page, 'Açıklama', 'Alyans yakınına verildi');
  await press(page, 'İlerle');
  await pressRefused(page, service, CREATE);
  await see(page, 'ELİF YILDIRIM');
  await save(page);
  // A new checklist has no id yet. The shaving question was never touched and is sent as 0, while
  // the second person who wasn't chosen is null.
  expectFields(lastSent(service, CREATE).guvenliCerrahiKontrol, {
    id: null,
    asama1SorumluPersonel2: null,
    hastaAc: 1,
    ameliyatBolgesiTrasli: 0,
    ozelEsyaAciklama: 'Alyans yakınına verildi',
  });

  await press(page, 'I. Klinikten ayrılmadan önce, tamamlandı');
  await see(page, 'Alyans yakınına verildi');
  await back(page);
  await press(page, 'II. Anestezi Verilmeden Önce');
  await see(page, 'Isaretleme Uygulanamaz');
  await gone(page, 'Sayfa 1/1');
  await save(page);
  // The second stage updates the same checklist and must leave out the answers of the first:
  // undefined here means that hastaAc isn't in the body.
  expectFields(lastSent(service, 'surgery/update/secureSurgeryControl').guvenliCerrahiKontrol, {
    ameliyatBolgesiIsaretlendi: 0,
    hastaAc: undefined,
  });
});

journey(
  'a nameless request opens, and a checklist that was not read is not begun anew',
  async ({ page, service }) => {
    await openRecords(page, 'Güvenli Cerrahi', '24000012');
    await see(page, 'Ameliyat Adı');
    // Without koduAdi the row has to be found and opened by the name of the operation.
    service.next({ path: 'surgery/list/surgeryRecordsForClinic', kind: 'nulls', members: ['koduAdi'] });
    await press(page, 'Bu Geliş');
    await press(page, 'Laparoskopik appendektomi');
    await see(page, 'I. Klinikten ayrılmadan önce');
    // The failed read must not pass for 'no checklist yet'. With 'İlerle' on the page, a blank
    // form could be filled in over an existing one.
    service.next({
      path: 'surgery/get/secureSurgeryControlByDemandId',
      kind: 'error',
      errorMessage: 'Okunamadı.',
    });
    await press(page, 'I. Klinikten ayrılmadan önce');
    await press(page, 'Tamam');
    await see(page, 'Tekrar Dene');
    await gone(page, 'İlerle');
  },
);

journey(
  'a safe-birth checklist wants every answer and belongs to who gave them',
  async ({ page, service }) => {
    const CREATE = 'surgery/create/guvenliDogumKontrol';
    await openRecords(page, 'Güvenli Doğum', '24000028');
    await press(page, 'Yeni Güvenli Doğum Kontrol Formu');
    // One question isn't answered by this, as its choices are worded differently. The save must
    // therefore be refused until the HIV answer is given below.
    await answerAll(page, /: Hayır/);
    await press(page, 'Kaydet');
    await see(page, 'Lütfen tüm alanları doldurunuz.');
    await press(page, 'Tamam');
    if (service.requests(CREATE).length > 0) throw new Error('an unanswered question was sent');
    await press(page, 'Durum bilinmiyor, HIV testi istendi.');
    await save(page);
    // The special HIV answer is sent as 9, a plain 'Hayır' as 0.
    expectFields(lastSent(service, CREATE), {
      basvuruAntiretvoviralid: 9,
      basvuruPartografid: 0,
    });
  },
);

journey(
  'an evening form is sent whole and deleted; one unreadable record hides no other',
  async ({ page, service }) => {
    const DELETE = 'nurse/delete/nurseSurgery';
    await openRecords(page, 'Ameliyat Öncesi', '24000016');
    await press(page, 'Öncesi Akşam Formu');
    await press(page, 'Tam kan sayımı tetkiki var:: Evet');
    await press(page, 'İlerle');
    await save(page);
    const sent = lastSent(service, 'nurse/create/nurseSurgery');
    // Questions left alone are sent as 0 and an empty text as '', whereas onMayi must not be in
    // the body at all.
    expectFields(sent, { bfrTamKan: 1, bfrMensturasyon: 0, bfrAkciger: 0, bfrDiger: '', onMayi: undefined });

    await tick(page, '1. satır');
    await press(page, 'Akşam Formu');
    await see(page, 'Eklenme Tarihi');
    // Going back reads the details anew. One that fails is reported, but the list must still come
    // up with its other content.
    service.next({ path: 'nurse/get/nurseSurgeryDetail', kind: 'error', errorMessage: 'Kayıt okunamadı.' });
    await press(page, 'Geri');
    await see(page, 'Kayıt okunamadı.');
    await press(page, 'Tamam');
    await see(page, 'Yeni Ameliyat');

    await tick(page, '1. satır');
    await press(page, 'Akşam Formu');
    await press(page, 'Sil');
    await see(page, 'Ameliyat öncesi formunu sil');
    // A deletion whose success is null isn't confirmed, and must be reported as failed.
    service.next({ path: DELETE, kind: 'nulls', members: ['success'] });
    await press(page, 'Sil');
    await see(page, 'İşlem gerçekleştirilemedi');
  },
);
