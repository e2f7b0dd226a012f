import type { Page } from 'playwright-core';
import { fill, gone, journey, press, pressRefused, type Service, save, see, step, tick } from './harness';
import { openPatient } from './patient';

async function openOrders(page: Page, entry: string) {
  await openPatient(page, '24000002', 'hekim');
  await press(page, 'Order');
  await press(page, 'E-Order');
  await press(page, 'Order Ekle');
  await press(page, entry);
}

async function pick(page: Page, field: string, choice: string) {
  await press(page, field);
  await press(page, choice);
  await gone(page, `${field} Seçiniz`);
}

const savedOrders = (service: Service) =>
  service
    .requests('stock/update/eorder')
    .filter(({ status }) => status === 200)
    .flatMap(({ body }) => (body as { eorderList: Record<string, unknown>[] }).eorderList);

const expectSame = (found: unknown, wanted: unknown) => {
  const [one, other] = [found, wanted].map((value) => JSON.stringify(value));
  if (one !== other) throw new Error(`${one} instead of ${other}`);
};

journey(
  'a physician orders drugs past an allergy, with a report, and saves them once',
  async ({ page, service }) => {
    // What is typed before the store is known is searched for all the same.
    service.next({ path: 'stock/get/requestedOrderStockCounts', kind: 'delay', ms: 1000 });
    await openOrders(page, 'İlaç ve Malzeme');
    await fill(page, 'İlaç/Sarf Ara', 'amoksi');
    await tick(page, /^AMOKSİSİLİN/);
    await see(page, /^Hasta Anamnezinde Penisilin/);
    await press(page, 'Evet');
    await fill(page, 'Adet', '2');
    await fill(page, 'Doz', '0,5');
    await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
    await fill(page, 'Uygulama Veriliş Değer', '90');
    await press(page, /^Uygulama Veriliş Süre Tipi/);
    await press(page, 'Dakika');
    await press(page, 'Listeye Ekle');
    await see(page, 'Eklenen İlaç Sarf Listesi (1)');

    await fill(page, 'İlaç/Sarf Ara', 'glarjin');
    await tick(page, /^İNSÜLİN GLARJİN/);
    await pick(page, 'Periyot', '3');
    await press(page, 'Ekle');
    await see(page, 'İlaç Raporu Listesi');
    // Back leads to the order again, which is as it was.
    await press(page, 'Geri');
    await press(page, 'Ekle');
    await tick(page, /^24000002/);
    await press(page, 'İlaç Rapor Listesi Seç');
    await see(page, 'Düzenle');
    await fill(page, 'Doz', '12');
    await pick(page, 'Doz Birimi', 'Ünite');
    await pick(page, 'İlaç Kullanım Şekli', 'Subkütan');
    await press(page, 'Listeye Ekle');

    // A question about one drug is none about the others.
    await fill(page, 'İlaç/Sarf Ara', 'pantoprazol');
    service.next({ path: 'stock/update/checkStockInput', kind: 'question', message: 'Bugün order edilmiş.' });
    await tick(page, /^PANTOPRAZOL/);
    await see(page, 'Bugün order edilmiş.');
    await press(page, 'Hayır');
    await press(page, 'Eklenen İlaç Sarf Listesi (2)');
    await pressRefused(page, service, 'stock/update/eorder');
    await step(page, 'press Kaydet twice', () => page.getByRole('button', { name: 'Kaydet' }).dblclick());
    await see(page, 'İşlem Başarılı');
    await press(page, 'Tamam');
    await see(page, 'AMOKSİSİLİN KLAVULANAT 1000 MG TABLET');
    expectSame(
      savedOrders(service).map((order) => [
        order.doz,
        order.dozBirim,
        order.ilacKullanimSekli,
        String(order.uygulamaSuresi).slice(11),
        Boolean(order.raporTakipNo),
      ]),
      [
        ['3x12', 7, 4, '', true],
        ['2x0.5', '', 7, '1:30:00', false],
      ],
    );
  },
);

journey('an own medicine that interacts is saved with a yes, and not without', async ({ page, service }) => {
  await openOrders(page, 'Kendi ilaçları');
  await tick(page, /^LEVOTİROKSİN/);
  await fill(page, 'Adet', '1');
  await fill(page, 'Doz', '1');
  await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
  await press(page, 'Listeye Ekle');
  await press(page, 'Eklenen Kendi İlaçları Listesi (1)');
  await press(page, 'Kaydet');
  await see(page, 'VARFARİN 5 MG TABLET');
  await press(page, 'Hayır');
  await gone(page, 'İlaç Etkileşim Rehberi');
  expectSame(savedOrders(service), []);
  await press(page, 'Kaydet');
  await see(page, 'VARFARİN 5 MG TABLET');
  await save(page, 'Evet');
  await see(page, 'Order Ekle');
  expectSame(
    savedOrders(service).map(({ turu, doz }) => [turu, doz]),
    [[4, '1x1']],
  );
});
