import type { Page } from 'playwright-core';
import { fill, gone, journey, press, pressRefused, remove, save, see, step, tick } from './harness';
import { openPatient, pressNewest, seeAll } from './patient';

const EYMEN = '24000031';
const NEWBORN = '24000040';

async function openAssessments(page: Page, patient: string) {
  await openPatient(page, patient);
  await press(page, 'Hasta Tanılama');
  await seeAll(page, 'Hasta Tanılama');
}

journey("a child's assessment outlives a refusal, is corrected and deleted", async ({ page, service }) => {
  await openAssessments(page, EYMEN);
  await press(page, 'Yeni Tanılama Formu Ekle');
  await fill(page, 'Anne Adı Soyadı', 'SEDA DOĞAN');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await fill(page, 'Vücut ısısı', '38,4');
  await press(page, 'Yaşam Bulguları');
  await press(page, 'Ateşli');
  await press(page, 'Kapat');

  await pressRefused(page, service, 'nurse/create/KayitHemsireCocukHastaTanilama', 'Bitir');
  await see(page, '38,4');
  await save(page, 'Bitir');

  await pressNewest(page);
  await see(page, 'SEDA DOĞAN');
  await see(page, '38,4');
  await press(page, 'Düzenle');
  await fill(page, 'Anne Adı Soyadı', 'SEVDA DOĞAN');
  await save(page, 'Güncelle');
  await pressNewest(page);
  await see(page, 'SEVDA DOĞAN');
  await see(page, '38,4');
  await remove(page);
  await pressNewest(page);
  await see(page, 'Bilgi kaynağı');
  await gone(page, 'SEVDA DOĞAN');
});

journey("a child's birth and special needs are kept with the assessment", async ({ page }) => {
  await openAssessments(page, EYMEN);
  await tick(page, '1. satır');
  await press(page, 'Anneye ve Bebeğe Dair Bilgiler');
  await press(page, 'İlerle');
  await fill(page, 'Doğum ağırlığı(gr)', '3200');
  await press(page, 'Doğum sancısı oldu mu?');
  await press(page, 'Spontan');
  await save(page, 'Bitir');

  await tick(page, '1. satır');
  await press(page, 'Özellikli Hasta/Sistem Sorgulama');
  await press(page, 'Özellikli hasta değerlendirmesi');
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
  await press(page, 'Geri');
  await tick(page, '1. satır');
  await press(page, 'Anneye ve Bebeğe Dair Bilgiler');
  await press(page, 'İlerle');
  await see(page, '3200');
  await see(page, 'Güncelle');
});

journey('a newborn is assessed from what is known at birth, and measured', async ({ page }) => {
  await openAssessments(page, NEWBORN);
  await press(page, 'Yeni Tanılama Formu Ekle');
  await see(page, /06:40$/);
  await fill(page, 'Gestasyon Haftası', '38');
  await press(page, 'İlerle');
  await see(page, 'Hepatit B');
  await press(page, 'İlerle');
  await press(page, 'Kabul eden hemşire');
  await fill(page, 'Kabul eden hemşire', 'TEKİN');
  await press(page, 'YASEMİN TEKİN');
  await save(page, 'Bitir');

  await pressNewest(page);
  await see(page, 'YASEMİN TEKİN');
  await press(page, 'Geri');
  await tick(page, '1. satır');
  await press(page, 'Hasta Gelişim Bilgisi');
  await press(page, 'Yeni Kayıt');
  await fill(page, '* Baş çevresi (cm)', '34,5');
  await fill(page, '* Boy (cm)', '50');
  await fill(page, '* Kilo (kg)', '3,2');
  await save(page);
  await see(page, '12,80');
});
