/*
 * Walks through the operating room screens, from finding a surgery and taking its acceptance back
 * to airway records, safety checks and times. Where a journey needs a failure or a gap, it queues
 * the answer with service.next before the press that sends the request; entries for one path are
 * used up in turn, so their order counts. Sent bodies are checked beside the screen, since only
 * they show how a typed value travels and whether a later save has dropped an earlier one.
 */
import type { Page } from 'playwright-core';
import { staffNumbers } from '../local-service/areas/session';
import { createClock } from '../local-service/engine/clock';
import { buildHospital } from '../local-service/hospital';
import {
  asked,
  expectFields,
  fill,
  gone,
  journey,
  lastSent,
  openModule,
  press,
  save,
  see,
  step,
  tick,
} from './harness';
import { seeAll } from './patient';

/**
 * The hospital is built a second time here, only to learn this person's identity number for the
 * form. That holds as long as each building gives the same staff.
 */
const anaesthetist = buildHospital(createClock()).staffByName('DERYA ALTUN');

/**
 * Narrows the list to one process number before pressing the name, so both arguments must belong
 * to the same surgery.
 */
async function openSurgery(page: Page, processNumber: string, name: string) {
  await openModule(page, 'Ameliyathane', 'Ameliyathane Liste', 'anestezi');
  await press(page, 'Filtre');
  await fill(page, 'İşlem No', processNumber);
  await press(page, 'Sorgula');
  await press(page, name);
}

journey('surgeries are found by room; an acceptance is taken back', async ({ page, service }) => {
  await openModule(page, 'Ameliyathane', 'Ameliyathane Liste', 'anestezi');
  await press(page, 'Filtre');
  await press(page, 'Sorgula');
  await see(page, /^Hastaları listelemek için/);
  await press(page, 'Filtre');
  // Of the patient before; the room takes its place.
  await fill(page, 'İşlem No', '1');
  await press(page, 'Ameliyathane');
  await press(page, 'AMELİYATHANE 1');
  await press(page, 'Kapat');
  await press(page, 'Sorgula');
  await press(page, 'FADİME ERGİN');
  await press(page, 'Formlar');
  await press(page, /GENEL CERRAHİ KLİNİĞİ$/);
  await see(page, 'İstek Tarihi');
  await press(page, 'Geri');
  await press(page, 'Ameliyat Bilgileri');
  await press(page, 'Tümünü Gör');
  await see(page, 'Doktor Adı:');
  // Checked after a line of the full details has come up, so that the missing diet isn't just a
  // page still loading.
  await gone(page, 'Diyet:');
  await see(page, 'Masa Seç >');
  await press(page, 'Kabul İptal');
  await see(page, /silmek istediğinizden emin misiniz\?\s+FADİME ERGİN/);
  // The refusal leaves the acceptance as it was, which is why Kabul İptal can be pressed again
  // below.
  service.next({ path: 'surgery/delete/ameliyat', kind: 'error', errorMessage: 'Ameliyat başladı.' });
  await press(page, 'Evet');
  await see(page, 'Ameliyat başladı.');
  await press(page, 'Tamam');
  await press(page, 'Kabul İptal');
  // It is read once more before, and again after.
  service.next({ path: 'surgery/get/surgeryDetail', kind: 'delay', ms: 1 });
  // The 1 ms delay spends itself on the read before the deletion, so this empty answer meets the
  // read after it. The patient's name must survive that.
  service.next({ path: 'surgery/get/surgeryDetail', kind: 'answer', body: { success: true, data: null } });
  await press(page, 'Evet');
  await see(page, 'İşlemi başarılı.');
  await gone(page, 'Formlar');
  await see(page, 'Kabul');
  await see(page, 'FADİME ERGİN');

  await press(page, 'Geri');
  // No new search is made: the card in the list already there has to show the change.
  await step(page, 'the card has heard of it', () =>
    page
      .getByRole('button', { name: /FADİME ERGİN/ })
      .filter({ has: page.getByLabel('Kabul edilmedi') })
      .waitFor(),
  );
  // Nothing is recorded yet of the next one.
  await press(page, 'Filtre');
  await fill(page, 'İşlem No', '24000023');
  await press(page, 'Sorgula');
  await press(page, 'KAAN ERTÜRK');
  await see(page, 'Protokol No:');
  await see(page, 'KAAN ERTÜRK');

  await press(page, 'Geri');
  await press(page, 'Filtre');
  await fill(page, 'İşlem No', '24000027');
  await press(page, 'Sorgula');
  await press(page, 'ÖZLEM ÇİFTÇİ');
  await press(page, 'Formlar');
  // Begun in the ward.
  await seeAll(page, 'Güvenli Doğum Kontrol Listesi');
  await press(page, /KADIN DOĞUM KLİNİĞİ$/);
  await see(page, 'IV. Taburculuk Öncesinde');
});

journey('a sign-out ends what a screen was still asking for', async ({ page, service }) => {
  const LISTS = 'system/list/enumByType/';
  const answer = service.hold(`${LISTS}BirimGrubu`);
  await openSurgery(page, '24000020', 'DURSUN ALKAN');
  // The sign-out must come while the held request is under way, or there would be nothing to end.
  await asked(service, `${LISTS}BirimGrubu`);
  await press(page, 'Anasayfa');
  await press(page, 'Profil');
  await press(page, 'Çıkış');
  // Counted before the held answer is let go, so that a list asked for because of it shows up as
  // one more.
  const sent = service.requests(LISTS).length;
  answer();
  await press(page, 'Beni Hatırla');
  await gone(page, 'Tamam');
  if (service.requests(LISTS).length > sent) throw new Error('it went on asking');
});

journey('an airway record is started before a surgery and completed after it', async ({ page, service }) => {
  const sent = (operation: string) =>
    service.requests(`surgery/${operation}/guvenliAnesteziHavaYoluYonetimi`).at(-1)?.body;
  // With hastaGelis null in up to twenty reads, the forms must still open and show the patient's
  // name.
  service.next({ path: 'surgery/get/surgeryDetail', kind: 'nulls', members: ['hastaGelis'], times: 20 });
  await openSurgery(page, '24000020', 'DURSUN ALKAN');
  service.next({ path: 'clinic/get/clinicRecord', kind: 'nulls', members: ['klinik'] });
  await press(page, 'Formlar');
  await seeAll(page, /Hava Yolu Yönetimi Kontrol Formu$/);
  await see(page, 'Yeni Formu Ekle');
  await see(page, 'DURSUN ALKAN');
  await press(page, 'Yeni Formu Ekle');
  await fill(page, 'Boy', '170');
  await fill(page, 'Kilo', '70,5');
  // 70.5 kg / (1.70 m × 1.70 m) = 24.39.
  await see(page, '24,39');
  await press(page, 'İlerle');
  await press(page, 'ASA');
  await press(page, 'ASA I');
  await save(page, 'Bitir');
  expectFields(sent('create'), {
    id: null,
    asa: 0,
    kilo: '70.5',
    ga: 0,
    laringoskopiList: [],
    preoksijenasyon: undefined,
  });

  await tick(page, '1. satır');
  await press(page, 'Hava Yolu Yönetimi/İşlem');
  await press(page, 'Laringoskopi');
  await press(page, 'Zor');
  await press(page, 'Kapat');
  await fill(page, 'Zor Açıklama', 'Boyun hareketi kısıtlı');
  await save(page, 'Güncelle');
  await tick(page, '1. satır');
  await press(page, 'Hava Yolu Yönetimi Sonrası');
  await press(page, 'İlerle');
  for (const sheet of ['ACİL İNVAZİV HAVA YOLU', 'EKSTÜBASYON KONTROL LİSTESİ']) {
    await press(page, sheet);
    await see(page, 'Genel bilgidir; hastanenin onaylı talimatı değildir.');
    await press(page, 'Kapat');
    await gone(page, 'Genel bilgidir');
  }
  await press(page, 'Anestezi Uzmanı');
  await fill(page, 'Personel', 'ONUR');
  await press(page, 'ONUR KARACA');
  await save(page, 'Güncelle');
  // Saving the third stage must carry along what the first two entered: the weight from the start
  // and the laryngoscopy finding from the second.
  expectFields(sent('update'), {
    kilo: '70.5',
    laringoskopiList: [12],
    laringoskopiZorAciklama: 'Boyun hareketi kısıtlı',
    ekul: undefined,
  });
  await step(page, 'open the newest record', () =>
    page.getByText('DERYA ALTUN').filter({ visible: true }).first().click(),
  );
  await see(page, 'Zor');
  await see(page, 'Boyun hareketi kısıtlı');
  await see(page, '70,5');
  await see(page, /^ASA I$/);

  await press(page, 'Geri');
  // A row is ticked on purpose: the new record must start empty and take neither boy nor vki from
  // it.
  await tick(page, '1. satır');
  await press(page, 'Yeni Formu Ekle');
  await save(page, 'Bitir');
  expectFields(sent('create'), { vki: '', boy: undefined });
  await see(page, 'Yeni Formu Ekle');
  await step(page, 'the tick has gone', () =>
    page.getByRole('checkbox', { checked: true }).waitFor({ state: 'hidden' }),
  );
});

journey('an anaesthesia check is never entered twice, whatever its card shows', async ({ page, service }) => {
  await openSurgery(page, '24000020', 'DURSUN ALKAN');
  await press(page, 'Formlar');
  const add = () =>
    step(page, 'add a check', () =>
      page.getByText('Ekle', { exact: true }).filter({ visible: true }).first().click(),
    );
  await see(page, /Anestezi Güvenlik Kontrol Bulunamadı/);
  await add();
  await press(page, 'Bilinen Alerjisin var mı?');
  await fill(page, 'Bilinen Alerjisi Açıklama', 'Lateks');
  // It is looked for before the save, and its card is read after it.
  service.next({ path: 'surgery/get/kayitByAmeliyatId', kind: 'delay', ms: 1 });
  service.next({ path: 'surgery/get/kayitByAmeliyatId', kind: 'error', errorMessage: 'Okunamadı.' });
  await press(page, 'Bitir');
  await see(page, 'Okunamadı.');
  await press(page, 'Tamam');
  await press(page, 'Tamam');
  expectFields(lastSent(service, 'surgery/create/anesteziGuvenlikKontrol'), {
    id: null,
    mallopatiSinifi: 0,
    bilinenAlerjisi: 1,
    ekHastalikAciklama: '',
  });
  // The card could not be read after the save and so can't tell that a check exists. Adding must
  // still open the saved one, which shows in Güncelle instead of Bitir and in the allergen that
  // comes back.
  await add();
  await save(page, 'Güncelle');
  expectFields(lastSent(service, 'surgery/update/anesteziGuvenlikKontrol'), {
    bilinenAlerjisiAciklama: 'Lateks',
  });
});

journey('times of a surgery are set once each; a refused one is kept', async ({ page, service }) => {
  const SET = 'surgery/set/ameliyatSaatGiris';
  const stamp = async (caption: string) => {
    await press(page, caption);
    await see(page, 'Tarih Seç');
    await press(page, 'Uygula');
  };
  await openModule(page, 'Ameliyathane', 'Ameliyathane Saat Bilgisi Form', 'anestezi');
  await fill(page, 'TC Kimlik No', staffNumbers(anaesthetist).identity);
  await fill(page, 'İşlem No', '24000014');
  await press(page, 'Sorgula');
  await see(page, 'NURAY BAYRAM');
  await tick(page, /kolesistektomi/);
  service.next({ path: 'surgery/get/ameliyatSaatGiris', kind: 'error', errorMessage: 'Saat yok.' });
  await press(page, 'Ameliyat Saat İşlem');
  await see(page, 'Saat yok.');
  await press(page, 'Tamam');
  await stamp('Pre-Op Baş. Saati:');
  await stamp('Oda Giriş Saati:');
  // Uygula inside stamp only confirms the picker; the one pressed next sends both times, and this
  // refusal meets whichever arrives first.
  service.next({ path: SET, kind: 'error', errorMessage: 'Saat kilitli.' });
  await press(page, 'Uygula');
  await see(page, 'Saat kilitli.');
  await press(page, 'Tamam');
  await press(page, 'Uygula');
  await gone(page, 'Oda Giriş Saati:');
  // Refused requests are listed too. A run of 1,2,1 means that code 1 was refused and then sent
  // again alone; 1,2,1,2 would mean that the accepted time was set twice.
  const codes = service
    .requests(SET)
    .map(({ body }) => (body as { ameliyatSaatIslem: number }).ameliyatSaatIslem);
  if (!lastSent(service, SET).ameliyatId) throw new Error('the time names no surgery');
  // The first two go out together; whichever came first was refused.
  if (!['1,2,1', '2,1,2'].includes(String(codes))) throw new Error(`sent the times ${codes}`);
  await press(page, /kolesistektomi/);
  await see(page, 'Temizlik Bitiş. Saati:');
});
