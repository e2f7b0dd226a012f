import type { Page } from 'playwright-core';
import { fill, gone, journey, openHere, press, see, signIn, step } from './harness';

const NURSE_CARD = '00001';

async function openModule(page: Page, row: string, user?: string) {
  await signIn(page, user);
  await step(page, 'open the modules', () => page.getByRole('tab', { name: 'Modüller' }).click());
  await press(page, 'Klinik');
  await press(page, row);
}

const tick = (page: Page, name: string | RegExp) =>
  step(page, `tick ${name}`, () =>
    page.getByRole('checkbox', { name }).filter({ visible: true }).first().click(),
  );

const expectBody = (found: unknown, wanted: string) => {
  const body = JSON.stringify(found);
  if (!body?.includes(wanted)) throw new Error(`sent: ${body}`);
};

journey('blood of another patient is refused, the patient’s own is confirmed', async ({ page }) => {
  await openModule(page, 'Kan Ürünü Doğrulama');
  await fill(page, 'Hasta Barkodu*', '24000004');
  await fill(page, 'Kan Barkodu*', 'T0601002002');
  await fill(page, 'Personel TCK No', NURSE_CARD);
  await press(page, 'Doğrula');
  await see(page, 'Girdiğiniz kan hastaya ait değildir.');
  await press(page, 'Tekrar Dene');
  await fill(page, 'Hasta Barkodu*', '24000002');
  await press(page, 'Doğrula');
  await see(page, 'Kan Ürünü Doğrulandı');
});

journey('a bag is received, checked by two people, given and watched', async ({ page, service }) => {
  await signIn(page);
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  await fill(page, 'Hasta Ara', '24000002');
  await press(page, /^Seç$/);
  await see(page, 'EMİNE KARATAŞ');
  await openHere(page, 'BloodTransfusionList');
  await fill(page, 'ISBT ÜNİTE NO', 'T0601002001');
  await tick(page, /T0601002001/);
  await press(page, 'Ürün Teslim Al');
  await fill(page, 'Çanta Sıcaklık', '4');
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await press(page, 'Transfüzyon Formu');
  await see(page, 'Bileşen Özellikleri:');
  await step(page, 'tick all checks', async () => {
    for (const box of await page.getByRole('checkbox', { name: /[12]\. Kişi$/ }).all()) await box.click();
  });
  await fill(page, '2.Kişi(Sağlık Çalışanı)', 'FATMA GÜLER');
  await press(page, 'Transfuzyon Kontrol Kaydet');
  await press(page, 'Tamam');
  await press(page, 'Transfuzyon İzlem Listesi');
  await press(page, 'Yeni Kayıt');
  await press(page, 'Süre');
  await press(page, '15.dk');
  await fill(page, 'Nabız', '8o');
  await fill(page, 'Beden Isısı', '36,7');
  await press(page, 'Kaydet');
  await see(page, /Aşağıdaki alanları kontrol ediniz: \[Nabız/);
  await press(page, 'Ok');
  await fill(page, 'Nabız', '80');
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await see(page, '36,7');
  expectBody(service.requests('bloodcenter/transfusion/create/transfusionMonitor')[0]?.body, '"ates":36.7');
});

journey('milk is given to its baby only, and the rest of it thrown away', async ({ page, service }) => {
  await openModule(page, 'Anne Sütü Doğrulama & Uygulama');
  await fill(page, 'Bebek Bileklik', '24000040');
  await fill(page, 'Süt Barkodu', '240000391');
  await fill(page, 'TC Kimlik No', NURSE_CARD);
  await press(page, 'Doğrula');
  await see(page, /Okutulan süt için bu bebeğe/);
  await press(page, 'Tamam');
  await fill(page, 'Süt Barkodu', '240000401');
  await press(page, 'Doğrula');
  await see(page, 'BEBEK ÇİFTÇİ');
  await fill(page, /Uygulanan Miktar/, '12,5');
  await fill(page, 'Açıklama', 'Kustu');
  await press(page, 'Uygula');
  await see(page, 'Geri Kalan Süt İmha Edilecek');
  await press(page, 'Tamam');
  await press(page, 'Ok');
  await see(page, 'Süt Barkodu');
  expectBody(
    service.requests('medula/breastMilk')[0]?.body,
    '"miktar":12,"aciklama":"Kustu","imhaUygula":"E"',
  );
});

journey('the specialist approves waiting antibiotics', async ({ page, service }) => {
  await openModule(page, 'EHU Onay', 'enfeksiyon');
  await press(page, /EMİNE KARATAŞ/);
  await press(page, 'MEROPENEM 1 G FLAKON');
  await tick(page, /MEROPENEM/);
  await press(page, 'Onayla');
  await fill(page, 'Lütfen EHU açıklaması giriniz.', 'Uygundur');
  await press(page, 'Tamam');
  await gone(page, 'EMİNE KARATAŞ');
  expectBody(service.requests('stock/update/ehuApproval')[0]?.body, '"ehuOnayMiktar":3');
});
