import type { Page } from 'playwright-core';
import { fill, gone, journey, press, see, signIn, step } from './harness';

const HASAN = '24000003';

async function openRecord(page: Page, shortcut: string) {
  await signIn(page, 'hekim');
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', HASAN);
  await see(page, 'HASAN YÜKSEL');
  await press(page, 'Seç');
  await see(page, 'Hızlı Erişim');
  // The cards below bear the same names as texts.
  await step(page, `shortcut ${shortcut}`, () =>
    page.getByRole('button', { name: shortcut, exact: true }).filter({ visible: true }).last().click(),
  );
}

const tick = (page: Page, name: RegExp) =>
  step(page, `tick ${name}`, () => page.getByRole('checkbox', { name }).filter({ visible: true }).click());

journey('a drained abscess is asked for with its incision, once', async ({ page, service }) => {
  await openRecord(page, 'Hizmet Listesi');
  await press(page, 'TOPLU PANEL');
  await press(page, /^Grup Adı/);
  await press(page, 'SERVİS İŞLEMLERİ');
  await press(page, /^Panel Adı/);
  await press(page, 'Girişimler');
  await press(page, /^Hizmet Listesi/);
  await tick(page, /Apse/);
  await press(page, /^Uygula/);
  await see(page, '(610010) Apse boşaltılması');
  await press(page, 'Kesi:');
  await press(page, 'Tek kesi');
  await press(page, 'Kaydet');
  await see(page, '(610010) Lütfen Kesi Bilgilerini Seçiniz');
  await fill(page, 'Kesi Sayısı', '1');
  await fill(page, 'Kesi Boyu (cm)', '2,5');
  service.next({ path: 'medical/create/patientServices', kind: 'error', errorMessage: 'Kayıt kilitli' });
  await press(page, 'Kaydet');
  await see(page, 'Kayıt kilitli');
  await press(page, 'Tamam');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  await press(page, 'Ok');
  await see(page, '610010 Apse boşaltılması');
  const sizes = service
    .requests('medical/create/patientServices')
    .map(({ body }) => (body as { kesiBoyut: number }[]).map(({ kesiBoyut }) => kesiBoyut));
  if (JSON.stringify(sizes) !== '[[2.5],[2.5]]') throw new Error(`sent ${JSON.stringify(sizes)}`);
});

journey('a physician asks psychiatry for an opinion and sees the request', async ({ page }) => {
  await openRecord(page, 'Konsultasyon');
  await press(page, 'Yeni Konsültasyon Ekle');
  await press(page, 'Birim');
  await fill(page, 'Birim Ara', 'psik');
  await press(page, 'PSİKİYATRİ KLİNİĞİ');
  await gone(page, 'Birim Ara');
  await fill(page, 'İstem Sebebi', 'Gece uykusuzluk ve ajitasyon');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  await press(page, 'Tamam');
  await see(page, 'RUH SAĞLIĞI VE HASTALIKLARI');
});
