/*
 * Covers the assessments of a child and of a newborn, which have forms and requests of their own
 * but are reached through the same entry. The journeys fill sections that depend on each other,
 * save, and open the record again, because a section saved later mustn't harm one saved before.
 * Answers are delayed or stripped of members to see what the form does with an incomplete record.
 * The service's list of requests shows what was sent and, in one case, that nothing was.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  expectFields,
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
  tick,
} from './harness';
import { openPatient, pressNewest, seeAll } from './patient';

const EYMEN = '24000031';
const NEWBORN = '24000040';

async function openAssessments(page: Page, patient: string) {
  await openPatient(page, patient);
  await press(page, 'Hasta Tanılama');
  // The heading names the kind of form, so it depends on the patient: "Yenidoğan" for the newborn
  // and "Çocuk" for the other one.
  await seeAll(page, `${patient === NEWBORN ? 'Yenidoğan' : 'Çocuk'} Hasta Tanılama`);
}

journey("a child's assessment outlives a refusal, is corrected and deleted", async ({ page, service }) => {
  await openAssessments(page, EYMEN);
  await press(page, 'Yeni Tanılama Formu Ekle');
  await fill(page, 'Anne Adı Soyadı', 'SEDA DOĞAN');
  await press(page, 'Geçirilmiş ameliyat');
  await fill(page, 'Belirtiniz', 'Kalp ameliyatı');
  // Pressed a second time, the finding is taken back together with its description, which the
  // saved record mustn't show later on.
  await press(page, 'Geçirilmiş ameliyat');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await fill(page, 'Vücut ısısı', '38,4');
  // The box is found by its place, fifth from the end, so a text box added after it on this page
  // would shift the count. The systolic value stays empty, and the 70 must be kept all the same.
  await step(page, 'enter the diastolic pressure alone', () => page.getByRole('textbox').nth(-5).fill('70'));

  await pressRefused(page, service, 'nurse/create/KayitHemsireCocukHastaTanilama', 'Bitir');
  await see(page, '38,4');
  await save(page, 'Bitir');

  await pressNewest(page);
  await see(page, 'SEDA DOĞAN');
  await gone(page, 'Kalp ameliyatı');
  await see(page, '38,4');
  // Anchored at both ends, so that a 70 within a longer text doesn't pass for the pressure.
  await see(page, /^70$/);
  await press(page, 'Düzenle');
  await fill(page, 'Anne Adı Soyadı', 'SEVDA DOĞAN');
  await save(page, 'Güncelle');
  // The list's row tells who may delete, whatever the record itself says of its author.
  service.next({ path: 'nurse/get/KayitHemsireCocuk', kind: 'nulls', members: ['kullanici'] });
  await pressNewest(page);
  await see(page, 'SEVDA DOĞAN');
  await see(page, '38,4');
  await remove(page);
  await pressNewest(page);
  await see(page, 'Bilgi kaynağı');
  await gone(page, 'SEVDA DOĞAN');
});

journey("a child's birth and special needs are kept with the assessment", async ({ page, service }) => {
  await openAssessments(page, EYMEN);
  await tick(page, '1. satır');
  await press(page, 'Anneye ve Bebeğe Dair Bilgiler');
  await press(page, 'İlerle');
  await fill(page, 'Doğum ağırlığı(gr)', '3200');
  await press(page, 'Doğum sancısı oldu mu?');
  await press(page, 'Spontan');
  // Taking the question back hides its choices and drops "Spontan": the list is then sent empty,
  // while the jaundice question, answered with "Evet", sends [1].
  await press(page, 'Doğum sancısı oldu mu?');
  await gone(page, 'İlaç yardımı');
  await press(page, 'Doğum sonrası fizyolojik sarılık gelişti mi?');
  await press(page, 'Evet');
  await press(page, 'Kapat');
  await see(page, 'Nasıl düzeldi?');
  await save(page, 'Bitir');
  expectFields(lastSent(service, 'nurse/update/Kayit').hemsireCocukHastaAnneBebekBilgi, {
    dogumSancisiList: [],
    dogumSonrasiFizyoSarilikList: [1],
  });

  await tick(page, '1. satır');
  await press(page, 'Özellikli Hasta/Sistem Sorgulama');
  await press(page, 'Özellikli hasta değerlendirmesi');
  // The single needs stay closed until the question above them is answered with "Evet".
  await step(page, 'find the needs closed', () =>
    page.getByRole('checkbox', { name: 'Engelli', disabled: true }).waitFor(),
  );
  await press(page, 'Evet');
  await press(page, 'Engelli');
  await press(page, 'Kapat');
  await save(page, 'Bitir');

  await tick(page, '1. satır');
  await press(page, 'Özellikli Hasta/Sistem Sorgulama');
  await see(page, 'Evet, Engelli');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await step(page, 'find the first period greyed', () =>
    page.getByRole('button', { name: 'İlk adet tarihi:', disabled: true }).waitFor(),
  );
  await press(page, 'Geri');
  await tick(page, '1. satır');
  await press(page, 'Anneye ve Bebeğe Dair Bilgiler');
  await press(page, 'İlerle');
  // The special needs were saved after the birth data and mustn't have replaced them: the weight
  // is still there, and the button offers a change instead of a new entry.
  await see(page, '3200');
  await see(page, 'Güncelle');
});

journey('a newborn is assessed from what is known at birth, and measured', async ({ page, service }) => {
  await openAssessments(page, NEWBORN);
  // A nurse who is quicker than the hospital's answer still saves the true time of birth.
  service.next({ path: 'nurse/get/HemsireYenidoganHastaTanilama/info', kind: 'delay', ms: 1500 });
  await press(page, 'Yeni Tanılama Formu Ekle');
  // Pressed while the details of birth are still 1.5 seconds away, so the save has to wait for
  // them or fetch the time otherwise.
  await save(page, 'Bitir');
  const { hemsireYenidoganHastaTanilama: hurried } = lastSent(service, 'nurse/create/HemsireYenidogan');
  // Only the time at the end is compared; the day is left open.
  assert.match((hurried as { dogumTarihi: string }).dogumTarihi, /06:40:00$/);

  await press(page, 'Yeni Tanılama Formu Ekle');
  await see(page, /06:40$/);
  await fill(page, 'Gestasyon Haftası', '38');
  await press(page, 'İlerle');
  await see(page, 'Hepatit B');
  await press(page, 'İlerle');
  await press(page, 'Kabul eden hemşire');
  await fill(page, 'Arama', 'TEKİN');
  await press(page, 'YASEMİN TEKİN');
  await press(page, 'Kan Transfüzyon Reaksiyonu');
  await press(page, 'Evet');
  await fill(page, 'Açıklama', 'Döküntü');
  await save(page, 'Bitir');

  await pressNewest(page);
  await see(page, 'YASEMİN TEKİN');
  await see(page, 'Kan Transfüzyon Reaksiyonu');
  await see(page, 'Döküntü');
  await press(page, 'Geri');
  await tick(page, '1. satır');
  await press(page, 'Hasta Gelişim Bilgisi');
  await press(page, 'Yeni Kayıt');
  await see(page, 'V.K.I (kg/m2)');
  // Looked for after the index label has shown that the form is open: untouched fields mustn't be
  // reported as lacking yet.
  await gone(page, 'Bu alan zorunludur');
  await fill(page, '* Baş çevresi (cm)', '34,5');
  await fill(page, '* Boy (cm)', '50');
  await fill(page, '* Kilo (kg)', '3,2');
  await save(page);
  // 50 cm are 0.5 m, so the index is 3.2 / (0.5 × 0.5) = 3.2 / 0.25 = 12.8, shown with two
  // decimals.
  await see(page, '12,80');
  await see(page, '34,5');
  await step(page, 'tick the measurement', () => page.getByRole('checkbox').last().click());
  await press(page, 'Düzenle');
  // Half a metre typed into a field for centimetres. It is below the least height of 20, so there
  // is no index, and the change can't be saved.
  await fill(page, '* Boy (cm)', '0,5');
  await see(page, 'En az 20 olabilir');
  await step(page, 'find no way to save without an index', () =>
    page.getByRole('button', { name: 'Güncelle', disabled: true }).waitFor(),
  );
});

journey(
  "nothing of a child's assessment is sent or shown without its main section",
  async ({ page, service }) => {
    // Called anew before each read that is to lack the main section; the save at the end goes
    // through because its read is complete again.
    const loseMain = () =>
      service.next({
        path: 'nurse/get/KayitHemsireCocuk',
        kind: 'nulls',
        members: ['hemsireCocukHastaTanilama'],
      });
    await openAssessments(page, EYMEN);
    await tick(page, '1. satır');
    loseMain();
    await pressNewest(page);
    await see(page, 'Sonuç Detay');
    await gone(page, 'Anne Adı Soyadı:');
    await press(page, 'Geri');
    // Coming back from the record has cleared the tick, so the row has to be ticked again before
    // the next section can be opened.
    await step(page, 'find the tick gone', () =>
      page.getByRole('button', { name: 'Taburculuk Planı', disabled: true }).waitFor(),
    );

    await tick(page, '1. satır');
    await press(page, 'Taburculuk Planı');
    await fill(page, 'Gece Problemleri:', 'Sık uyanıyor');
    loseMain();
    await press(page, 'Bitir');
    await see(page, 'Kayıt bulunamadı');
    await press(page, 'Tamam');
    // The record is read again before it is sent. Without its main section the save must stop
    // there, with no update requested, and the text typed must remain for the second attempt.
    assert.deepEqual(service.requests('nurse/update/'), []);
    await save(page, 'Bitir');
  },
);

journey("a child's medicine is received with what was left open as null", async ({ page, service }) => {
  await openAssessments(page, EYMEN);
  await tick(page, '1. satır');
  await press(page, 'Hastadan Teslim Alınan İlaçlar');
  await press(page, 'Yeni İlaç Ekle');
  await press(page, 'E-Order Kendi İlaçları');
  await press(page, /LEVOTİROKSİN/);
  await fill(page, '*Miktar', '2');
  await fill(page, '* Teslim Eden', 'Annesi');
  await press(page, '* Son Kullanma Tarihi');
  await press(page, 'Uygula');
  await save(page);
  const [medicine] = lastSent(service, 'nurse/updateIlacList/').ilacTeslimList as unknown[];
  // The amount typed as text is sent as a number, and what was left open is sent as null; the id
  // is null, too, as the medicine is new.
  expectFields(medicine, {
    id: null,
    miktar: 2,
    aciklama: null,
    teslimAlindi: null,
    son24SaatKullanim: null,
  });
  await see(page, /LEVOTİROKSİN/);
});
