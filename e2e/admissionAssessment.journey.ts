import type { Page } from 'playwright-core';
import { fill, gone, journey, press, see, signIn, step } from './harness';

const EMINE = '24000002';

async function openAssessments(page: Page) {
  await signIn(page);
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', EMINE);
  await press(page, 'Seç');
  await press(page, 'Hasta Tanılama');
  await see(page, 'Ekleyen Kullanıcı');
  await press(page, 'Tümünü Gör');
}

/** The newest record stands first. */
const pressNewest = (page: Page) =>
  step(page, 'press the newest assessment', () =>
    page
      .getByText(/^\d\d\.\d\d\.\d{4} \d\d:\d\d:\d\d$/)
      .filter({ visible: true })
      .first()
      .click(),
  );

const tick = (page: Page, name: string | RegExp) =>
  step(page, `tick ${name}`, () => page.getByRole('checkbox', { name }).filter({ visible: true }).click());

journey('an assessment outlives a refusal, is corrected and deleted', async ({ page, service }) => {
  await openAssessments(page);
  await press(page, 'Yeni Tanılama Formu Ekle');
  await see(page, 'Sayfa 1/8');
  await fill(page, 'Hasta Yakını', 'Kızı Fatma');
  for (const next of [2, 3, 4]) {
    await press(page, 'İlerle');
    await see(page, `Sayfa ${next}/8`);
  }
  await press(page, 'Cilt Değerlendirme');
  await press(page, 'Peteşi');
  await press(page, 'Kapat');
  await fill(page, 'Peteşi Değerlendirme', 'Her iki bacakta');

  service.next({ path: 'nurse/create/nursePatientDiagnosis', kind: 'error', errorMessage: 'Hasta taburcu.' });
  await press(page, 'Bitir');
  await see(page, 'Hasta taburcu.');
  await press(page, 'Tamam');
  await see(page, 'Her iki bacakta');
  await press(page, 'Bitir');
  await press(page, 'Tamam');

  await pressNewest(page);
  await see(page, 'Kızı Fatma');
  await see(page, 'Peteşi');
  await press(page, 'Düzenle');
  await fill(page, 'Hasta Yakını', 'Oğlu Murat');
  await press(page, 'Güncelle');
  await press(page, 'Tamam');
  await see(page, 'Oğlu Murat');
  await see(page, 'Peteşi');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await press(page, 'Tamam');
  await pressNewest(page);
  await see(page, 'Kullandığı Dil');
  await gone(page, 'Oğlu Murat');
});

journey('what a patient hands over and measures is kept with the assessment', async ({ page }) => {
  await openAssessments(page);
  await tick(page, '1. satır');
  await press(page, 'Hastadan Teslim Alınan İlaçlar');
  await press(page, 'Yeni İlaç Ekle');
  await press(page, 'E-Order Kendi İlaçları');
  await fill(page, 'E-Order Kendi İlaçları', 'KOLŞ');
  await press(page, 'KOLŞİSİN 0,5 MG TABLET');
  await fill(page, '*Miktar', '12,5');
  await fill(page, '* Teslim Eden', 'Kızı Fatma');
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await see(page, '12,5');
  await tick(page, 'KOLŞİSİN 0,5 MG TABLET');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await gone(page, '12,5');

  await press(page, 'Geri');
  await press(page, 'Hasta Gelişim Bilgisi');
  await press(page, 'Yeni Kayıt');
  await fill(page, '* Boy (cm)', '170');
  await fill(page, '* Kilo (kg)', '70,5');
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await see(page, '24.39');
});
