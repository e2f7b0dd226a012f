/*
 * Drives the ordering of drugs and of a patient's own medicines from the search to the save, then
 * checks the rows that reached the service. Refusals, questions and empty answers are queued by
 * path before the press that sends the request, to see that the user is asked, can try again, and
 * that nothing is lost or saved twice. savedOrders gathers the rows of accepted saves and
 * expectSame compares them in order; the medicine added last comes first in them.
 */
import type { Page } from 'playwright-core';
import { type Order, orderName } from '../src/core/records/order';
import {
  expectSent,
  fill,
  gone,
  journey,
  press,
  pressRefused,
  type Service,
  save,
  see,
  step,
  tick,
} from './harness';
import { openPatient, openVisit } from './patient';

async function openOrders(page: Page, entry: string) {
  await openPatient(page, '24000002', 'hekim');
  await press(page, 'Order');
  await press(page, 'E-Order');
  await press(page, 'Order Ekle');
  await press(page, entry);
}

/**
 * Waits until the list of choices has closed, so that the next press can't land on it.
 */
async function pick(page: Page, field: string, choice: string) {
  await press(page, field);
  await press(page, choice);
  await gone(page, `${field} Seçiniz`);
}

/** The check brings the service's page about interactions, which the user closes without an answer. */
async function putAwayPage(page: Page, service: Service, path: string, check: () => Promise<void>) {
  const message = '<!DOCTYPE html PUBLIC "-"><html><body>Etkileşim</body></html>';
  // Queued before check runs, since check sends the request that gets this message. Closing the
  // page counts neither as yes nor as no, so callers have to repeat their step afterwards.
  service.next({ path, kind: 'question', messageType: 'INPUT', inputKey: '{"key":"etkilesim"}', message });
  await check();
  await see(page, 'İlaç Etkileşim Rehberi');
  await press(page, 'Kapat');
  await gone(page, 'İlaç Etkileşim Rehberi');
}

/**
 * One save can carry several orders, so the lists are flattened into one. Only requests answered
 * with 200 count; a refused save that is sent again therefore doesn't bring its rows in twice.
 */
const savedOrders = (service: Service) =>
  service
    .requests('stock/update/eorder')
    .filter(({ status }) => status === 200)
    .flatMap(({ body }) => (body as { eorderList: Record<string, unknown>[] }).eorderList);

/**
 * Compares JSON text, so the order of rows and the types count: 1 differs from '1'. Inside an
 * array undefined is written as null, and the two look alike here.
 */
const expectSame = (found: unknown, wanted: unknown) => {
  const [one, other] = [found, wanted].map((value) => JSON.stringify(value));
  if (one !== other) throw new Error(`${one} instead of ${other}`);
};

journey(
  'a physician orders drugs past an allergy, with a report, and saves them once',
  async ({ page, service }) => {
    // What is typed before the store is known is searched for all the same.
    const answer = service.hold('stock/get/requestedOrderStockCounts');
    await openOrders(page, 'İlaç ve Malzeme');
    await fill(page, 'İlaç/Sarf Ara', 'amoksi');
    answer();
    await putAwayPage(page, service, 'stock/update/checkStockInput', () => tick(page, /^AMOKSİSİLİN/));
    // The page was closed without an answer, so the drug isn't chosen yet. Only this second tick
    // gets as far as the allergy question.
    await tick(page, /^AMOKSİSİLİN/);
    await see(page, /^Hasta Anamnezinde Penisilin/);
    await press(page, 'Evet');
    await fill(page, 'Periyot', '2');
    await fill(page, 'Doz', '0,5');
    await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
    await fill(page, 'Uygulama Veriliş Değer', '90');
    await press(page, /^Uygulama Veriliş Süre Tipi/);
    await press(page, 'Dakika');
    await press(page, 'Listeye Ekle');
    await see(page, 'Eklenen İlaç Sarf Listesi (1)');

    await fill(page, 'İlaç/Sarf Ara', 'glarjin');
    // Without the drug's detail nobody knows that it needs a report.
    service.next({ path: 'stock/get/stockDetail', kind: 'answer', body: { success: true } });
    await tick(page, /^İNSÜLİN GLARJİN/);
    await see(page, 'İşlem gerçekleştirilemedi');
    await press(page, 'Tamam');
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
    // Hayır kept pantoprazole out, so the list still counts the two drugs from before.
    await press(page, 'Eklenen İlaç Sarf Listesi (2)');
    await pressRefused(page, service, 'stock/update/eorder');
    // The list has outlived the refused save and can be sent again. The double press must still
    // make one save: two rows are expected below, not four.
    await step(page, 'press Kaydet twice', () => page.getByRole('button', { name: 'Kaydet' }).dblclick());
    await see(page, 'İşlem Başarılı');
    await press(page, 'Tamam');
    await see(page, 'AMOKSİSİLİN KLAVULANAT 1000 MG TABLET');
    // Periyot 3 and Doz 12 are joined to 3x12. The 90 minutes become 1:30:00 once the first eleven
    // characters, which come before the time, are cut off; insulin got no duration and leaves an
    // empty text. The chosen unit and the duration are also spelled out in aciklama.
    expectSame(
      savedOrders(service).map((order) => [
        order.doz,
        order.dozBirim,
        order.ilacKullanimSekli,
        String(order.uygulamaSuresi).slice(11),
        Boolean(order.raporTakipNo),
        order.aciklama,
      ]),
      [
        ['3x12', 7, 4, '', true, 'Doz birimi: Ünite'],
        ['2x0.5', '', 7, '1:30:00', false, 'Süre: 1:30'],
      ],
    );
  },
);

journey(
  'what could not be read is asked for again before a drug is ordered, and nothing is left out',
  async ({ page, service }) => {
    const refuse = (path: string, times = 1) =>
      service.next({ path, kind: 'error', errorMessage: 'Zaman aşımı', times });
    refuse('clinic/get/clinicRecord');
    await openPatient(page, '24000002', 'hekim');
    await press(page, 'Tamam');
    await press(page, 'Order');
    await press(page, 'E-Order');
    await press(page, 'Order Ekle');
    refuse('medical/get/dispatchWarning');
    refuse('stock/list/equipments');
    await press(page, 'İlaç ve Malzeme');
    await press(page, 'Tamam');
    await see(page, 'Hasta uyarıları okunamadı.');
    // Two reads were refused, the warnings and the equipment, so it takes two retries until the
    // button is gone.
    await press(page, 'Tekrar Dene');
    await press(page, 'Tekrar Dene');
    await gone(page, 'Tekrar Dene');

    await fill(page, 'İlaç/Sarf Ara', 'pantoprazol');
    // The first refusal meets the read made on ticking the drug, the second its repeat on Listeye
    // Ekle. The drug must not slip onto the list in between.
    refuse('stock/get/orderIcinEkstraBilgi', 2);
    refuse('stock/get/checkAllergyCausativeSubstance');
    await tick(page, /^PANTOPRAZOL/);
    // A check that failed is put to the user as a question and doesn't pass for a check without
    // findings.
    await see(page, 'Alerji kontrolü yapılamadı. Zaman aşımı');
    await press(page, 'Evet');
    await press(page, 'Tamam');
    await fill(page, 'Periyot', '1');
    await fill(page, 'Doz', '1');
    await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
    await press(page, 'Listeye Ekle');
    await see(page, 'Zaman aşımı');
    await press(page, 'Tamam');
    // Only this third read tells that a duration is compulsory. Had the failed ones been passed
    // over, the drug would have been listed without it.
    service.next({
      path: 'stock/get/orderIcinEkstraBilgi',
      kind: 'answer',
      body: { data: { orderUygulamaSureZorunlu: 1 } },
    });
    await press(page, 'Listeye Ekle');
    await see(page, 'Lütfen uygulama veriliş süresini giriniz');
    await press(page, 'Tamam');
    await fill(page, 'Uygulama Veriliş Değer', '1');
    await press(page, 'Listeye Ekle');
    await press(page, 'Eklenen İlaç Sarf Listesi (1)');
    await save(page);
    // No unit was picked, so the 1 counts as an hour. The leading space and the closing quote fix
    // both ends of the time: 11:00:00 would not match.
    expectSent(service, 'stock/update/eorder', ' 1:00:00"');
  },
);

/**
 * Stops at the list with its one medicine, not yet saved: each caller arranges its own answers and
 * then presses Kaydet. The ticked Doz Artırımı is what one of them later looks for as dozArtirimi
 * 1.
 */
async function addOwnMedicine(page: Page, firstHour?: string) {
  await openOrders(page, 'Kendi ilaçları');
  await tick(page, /^LEVOTİROKSİN/);
  if (firstHour) await pick(page, 'Başlangıç Saati', firstHour);
  await fill(page, 'Periyot', '1');
  await fill(page, 'Doz', '1');
  await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
  await tick(page, 'Doz Artırımı');
  await press(page, 'Listeye Ekle');
  await press(page, 'Eklenen Kendi İlaçları Listesi (1)');
}

journey(
  'drugs and equivalents are ordered for the planned day; what is taken out takes nothing along',
  async ({ page, service }) => {
    const addDrug = async (typed: string, name: RegExp, hours = '') => {
      await fill(page, 'İlaç/Sarf Ara', typed);
      await tick(page, name);
      await fill(page, 'Periyot', '1');
      await fill(page, 'Doz', '1');
      await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
      // Without hours the field is filled with an empty text, so no duration is asked for.
      await fill(page, 'Uygulama Veriliş Değer', hours);
      await press(page, 'Listeye Ekle');
    };
    await openOrders(page, 'İlaç ve Malzeme');
    const tomorrow = new Date(Date.now() + 86_400_000);
    // Writes the same day in two ways: 5 Mart 2030 is the caption pressed in the calendar,
    // 05.03.2030 the beginning of the saved dates.
    const written = (day: 'numeric' | '2-digit', month: 'long' | '2-digit') =>
      tomorrow.toLocaleDateString('tr-TR', { day, month, year: 'numeric' });
    await press(page, /^Planlama Tarih/);
    // The calendar opens on the current month. On 31 January tomorrow is 1 February, and the page
    // has to be turned first.
    if (tomorrow.getDate() === 1) await press(page, 'Sonraki ay');
    await press(page, written('numeric', 'long'));
    await press(page, 'Uygula');
    await fill(page, 'İlaç/Sarf Ara', 'paraset');
    await tick(page, /^PARASETAMOL 500/);
    await press(page, 'Evet');
    await tick(page, /FLAKON$/);
    await fill(page, 'Periyot', '3');
    await fill(page, 'Doz', '1');
    await pick(page, 'İlaç Kullanım Şekli', 'İnfüzyon');
    await press(page, 'Listeye Ekle');
    await press(page, 'Geri');
    await addDrug('pantoprazol', /^PANTOPRAZOL/, '30');
    await see(page, 'Uygulama veriliş süresi 24 saatten kısa olmalıdır.');
    await press(page, 'Tamam');
    await fill(page, 'Uygulama Veriliş Değer', '23');
    await press(page, 'Listeye Ekle');
    await addDrug('metoklo', /^METOKLOPRAMİD/);
    await fill(page, 'İlaç/Sarf Ara', 'heparin');
    // Once the first tap has removed the row, another may move up under the pointer. The second
    // tap must not take that one out as well, so two drugs have to remain.
    await step(page, 'take out the newest with a double tap', () =>
      page.getByRole('checkbox', { name: /^METOKLOPRAMİD/ }).dblclick(),
    );
    await press(page, 'Eklenen İlaç Sarf Listesi (2)');
    await press(page, 'Kaydet');
    await see(page, 'İleri tarihli orderlar listede kendi gününde görünür.');
    await press(page, 'Tamam');
    const day = written('2-digit', '2-digit');
    // Start and end both have to fall on the planned day, not on the day of the save; the first
    // ten characters hold the date.
    expectSame(
      savedOrders(service).map(({ doz, baslangicTarihi, bitisTarihi }) => [
        doz,
        ...[baslangicTarihi, bitisTarihi].map((moment) => String(moment).slice(0, 10)),
      ]),
      [
        ['1x1', day, day],
        ['3x1', day, day],
      ],
    );
  },
);

journey(
  'an own medicine that was taken out stays out, and nobody leaves a save that waits unawares',
  async ({ page, service }) => {
    const addMedicine = async (typed: string, name: RegExp) => {
      await fill(page, 'Kendi İlacı Ara', typed);
      await tick(page, name);
      await fill(page, 'Periyot', '1');
      await fill(page, 'Doz', '0,5');
      await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
      await fill(page, 'Açıklama', `${typed}, kahvaltıdan önce`);
      await press(page, 'Listeye Ekle');
    };
    await openOrders(page, 'Kendi ilaçları');
    await addMedicine('levo', /^LEVOTİROKSİN/);
    await addMedicine('kolş', /^KOLŞİSİN/);
    await press(page, 'Eklenen Kendi İlaçları Listesi (2)');
    await tick(page, /^KOLŞİSİN/);
    await press(page, 'Listeden Çıkar');
    await press(page, 'Geri');
    await addMedicine('timo', /^TİMOLOL/);
    // Two and not three: adding another medicine must not bring back the one taken out.
    await press(page, 'Eklenen Kendi İlaçları Listesi (2)');
    // The medicine's own note stands before what has been typed.
    await see(page, /Aç karnına\s+levo, kahvaltıdan önce/);
    const body = { success: true, data: [] };
    // An empty result doesn't end the interaction check, so the save goes on waiting and there is
    // time to press Geri. Two such answers are needed, as leave presses Kaydet on each of its two
    // calls.
    service.next({ path: 'stock/update/checkStockMultipleInput', kind: 'answer', body, times: 2 });
    // Tries to go back while a save waits. Evet leaves and drops that save, with the list kept for
    // later; Hayır stays, and the save then finishes without another press.
    const leave = async (answer: string) => {
      await press(page, 'Kaydet');
      await press(page, 'Geri');
      await see(page, /^Orderlar henüz kaydedilmedi/);
      await press(page, answer);
    };
    await leave('Evet');
    await press(page, 'Eklenen Kendi İlaçları Listesi (2)');
    await leave('Hayır');
    await step(page, 'wait for the save', () =>
      page.getByText('İşlem Başarılı').waitFor({ timeout: 15_000 }),
    );
    await press(page, 'Tamam');
    await see(page, 'Order Ekle');
    // Two rows prove that the dropped save never went out. The medicine's own note is put before
    // the typed one with a comma; timo has no such note and gets no comma either.
    expectSame(
      savedOrders(service).map(({ aciklama, doz }) => [aciklama, doz]),
      [
        ['timo, kahvaltıdan önce', '1x0.5'],
        ['Aç karnına, levo, kahvaltıdan önce', '1x0.5'],
      ],
    );
  },
);

journey('an own medicine that interacts is saved with a yes, and not without', async ({ page, service }) => {
  await addOwnMedicine(page);
  await putAwayPage(page, service, 'stock/update/checkStockMultipleInput', () => press(page, 'Kaydet'));
  // Closing the guide has saved nothing, so the check has to be started anew.
  await press(page, 'Kaydet');
  await see(page, 'VARFARİN 5 MG TABLET');
  await press(page, 'Hayır');
  await gone(page, 'İlaç Etkileşim Rehberi');
  expectSame(savedOrders(service), []);
  // The earlier no isn't remembered as an answer: the next press asks the same question again.
  await press(page, 'Kaydet');
  await see(page, 'VARFARİN 5 MG TABLET');
  await save(page, 'Evet');
  await see(page, 'Order Ekle');
  expectSame(
    savedOrders(service).map(({ turu, doz }) => [turu, doz]),
    [[4, '1x1']],
  );
  expectSent(service, 'stock/update/eorder', '"dozArtirimi":1');
});

journey('an order that would never be given is refused or asked about by name', async ({ page, service }) => {
  // At 23:58 a first hour of 00:00 has already passed and leaves no dose for today. The clock is
  // set before the medicine is added, so that the order gets its dates from it.
  await page.clock.install({ time: new Date().setHours(23, 58, 0, 0) });
  await addOwnMedicine(page, '00:00');
  await press(page, 'Kaydet');
  await see(page, /verilecek dozu yok: LEVOTİROKSİN/);
  await press(page, 'Hayır');
  // Playwright reads 05:00 as five minutes. The clock then stands at 00:03 of the next day, so the
  // order's last day is over and the message changes.
  await page.clock.fastForward('05:00');
  await press(page, 'Kaydet');
  await see(page, /^Son günü geçti.*LEVOTİROKSİN/);
  expectSame(savedOrders(service), []);
});

journey(
  'an own medicine is saved while the user is in the other tab, after a question that comes up there',
  async ({ page, service }) => {
    await addOwnMedicine(page);
    // The empty result keeps the check running, which leaves time to change to the other tab.
    service.next({
      path: 'stock/update/checkStockMultipleInput',
      kind: 'answer',
      body: { success: true, data: [] },
    });
    await press(page, 'Kaydet');
    await see(page, 'Etkileşim kontrolü sürüyor');
    await step(page, 'open the modules', () => page.getByRole('tab', { name: 'Modüller' }).click());
    await press(page, 'Poliklinik');
    const message = '{"data":[{"ilac":"VARFARİN 5 MG TABLET"}]}';
    service.next({ path: '', kind: 'messages', messages: [{ messageType: 'INPUT', message }] });
    await press(page, 'Poliklinik Listesi');
    await see(page, 'VARFARİN 5 MG TABLET');
    await press(page, 'Hayır');
    // The save ends while the modules are in front, so its message has to appear there. The orders
    // screen is only looked at afterwards, under Anasayfa.
    await step(page, 'wait for the save', () =>
      page.getByText('İşlem Başarılı').waitFor({ timeout: 15_000 }),
    );
    await press(page, 'Tamam');
    await press(page, 'Kapat');
    await gone(page, 'Order Ekle');
    await step(page, 'go home', () => page.getByRole('tab', { name: 'Anasayfa' }).click());
    await see(page, 'Order Ekle');
    expectSame(savedOrders(service).length, 1);
  },
);

journey(
  'in a polyclinic an equivalent takes the place of a drug that has run out',
  async ({ page, service }) => {
    await openVisit(page, 'SUNA KIRAN', 'hekim');
    await press(page, 'Order');
    await press(page, 'E-Order');
    await press(page, 'Tedavi Giriş: (Seçiniz)');
    await press(page, 'Ana Depo');
    await see(page, 'Depo Adı: ANA ECZANE DEPOSU');
    await press(page, 'Order Ekle');
    await press(page, 'İlaç ve Malzeme');
    await fill(page, 'İlaç/Sarf Ara', 'paraset');
    await tick(page, /^PARASETAMOL 500/);
    await see(page, 'Muadil ilaç bulunuyor');
    await press(page, 'Hayır');
    await see(page, 'Kalan 0 olan stok için order verilemez!');
    await press(page, 'Tamam');
    // Declining the equivalent leads to the message about empty stock, but the way to the
    // equivalents stays open.
    await press(page, 'Muadil Kullan');
    await tick(page, /ŞURUP$/);
    await pick(page, 'Periyot', '3');
    // Ticking the syrup has sent this check; it must name the store that was chosen before.
    expectSent(service, 'stock/update/checkStockInput', '"depo":{"id":');
    await fill(page, 'Doz Miktarı', '5');
    await pick(page, 'Doz Birimi', 'Cc');
    await pick(page, 'İlaç Kullanım Şekli', 'Ağızdan');
    await press(page, 'Listeye Ekle');
    await press(page, 'Eklenen İlaç Sarf Listesi (1)');
    await save(page);
    // The choice of the store is open again after a save.
    await see(page, 'Tedavi Giriş: (Seçiniz)');
    // Cc goes out as 0, which must not be mistaken for no unit; an order without one sends an
    // empty text.
    expectSame(
      savedOrders(service).map(({ doz, dozBirim, yeri }) => [doz, dozBirim, yeri]),
      [['3x5', 0, 1]],
    );
  },
);

journey(
  'orders of the former unit are carried over, and a stopped one is copied as running',
  async ({ page, service }) => {
    await openPatient(page, '24000008', 'hekim');
    await press(page, 'Order');
    await press(page, 'E-Order');
    await see(page, 'nakil geldiği serviste');
    await press(page, 'Evet');
    await see(page, 'İlaç Kullanım Şekli');
    // What a colleague has carried over meanwhile doesn't run twice.
    await tick(page, /^FUROSEMİD/);
    // The colleague asks for the very list that the screen has read. The last segment but one of
    // its path is the transfer's id: a path ending in 55/1 would give 55.
    const [list] = service.requests('stock/list/eOrderTreatmentStop');
    const running = (await service.colleague(`GET ${list?.path}`)) as Order[];
    await service.colleague('stock/update/eOrderTreatmentStop', {
      birimSevkId: Number(list?.path.split('/').at(-2)),
      eOrderIdList: running.filter((order) => orderName(order).startsWith('FUROSEMİD')).map(({ id }) => id),
    });
    // The orders run today already, so a second question names them; again must match that text,
    // and Evet carries them over all the same.
    const carryOver = async (again: RegExp) => {
      await press(page, 'Nakil Geldiği Servis order Aktar');
      await see(page, again);
      await press(page, 'Evet');
    };
    await carryOver(/^FUROSEMİD.*: bugün sürüyor/);
    // The list asks for the others at once: its question lies above the message.
    await press(page, 'Evet');
    await see(page, 'Kayıt bulunamadı');
    await press(page, 'Tamam');
    // Takes whichever order comes first, as any name matches.
    await tick(page, /./);
    // An answer without data must count as a failure and not as a success, and the same order can
    // then be carried over again.
    service.next({ path: 'stock/update/eOrderTreatmentStop', kind: 'answer', body: { data: null } });
    const weight = /^GÜNLÜK KİLO TAKİBİ \(4x1\): bugün sürüyor/;
    await carryOver(weight);
    await see(page, 'İşlem gerçekleştirilemedi');
    await press(page, 'Tamam');
    await carryOver(weight);
    // The others still run, so the list asks again; in a browser its question lies above the message.
    await press(page, 'Hayır');
    await see(page, 'İşlem geri alınamaz');
    await press(page, 'Evet');
    await see(page, 'İşlem Başarılı');
    await press(page, 'Tamam');

    await tick(page, /./);
    await press(page, 'Tedavi İşlemleri');
    await press(page, 'Tedavi Durdur');
    await press(page, 'Evet');
    await gone(page, 'Order Kopyala');
    await tick(page, /./);
    await press(page, 'Order Kopyala');
    await press(page, 'Bugüne Kopyala');
    await see(page, /: tedavi durduruldu/);
    await save(page, 'Evet');
    // The copy must not inherit durum 2 from the stopped order. The single entry also shows that
    // one order was saved.
    expectSame(
      savedOrders(service).map(({ durum }) => durum === 2),
      [false],
    );
  },
);
