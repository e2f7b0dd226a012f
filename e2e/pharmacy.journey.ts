/*
 * Walks drugs through the pharmacy's screens: from shelf to ward, back again, between stores,
 * through a stock count and out on vouchers. The journeys open a module, narrow its list by a
 * filter, act on ticked rows, and then check the screen and the requests the service got. The
 * service also plays a colleague who changes data meanwhile, and it can be made to give an answer
 * that confirms nothing. The small helpers at the top keep to visible elements and wait for lists
 * to close, which the steps after them rely on.
 */
import type { Page } from 'playwright-core';
import {
  expectFields,
  expectSent,
  fill,
  gone,
  journey,
  lastId,
  lastSent,
  openModule,
  press,
  pressRefused,
  putAway,
  type Service,
  see,
  step,
  tick,
} from './harness';
import { openPatient } from './patient';

const WARD = 'İÇ HASTALIKLARI KLİNİĞİ';
/**
 * The store's name begins with the ward's, so a search for the ward's name as a part of a text
 * would match both.
 */
const WARD_STORE = `${WARD} SERVİS DEPOSU`;

/**
 * Takes the first match in document order once hidden ones are left out. A string matches as a
 * part of the name and regardless of case, as Playwright does by default, so an exact name needs
 * an anchored pattern.
 */
const visible = (page: Page, role: 'checkbox' | 'tab' | 'button', name: string | RegExp) =>
  page.getByRole(role, { name }).filter({ visible: true }).first();
const tickFirst = (page: Page, name: RegExp) =>
  step(page, `tick the first ${name}`, () => visible(page, 'checkbox', name).click());
const openTab = (page: Page, name: string | RegExp) =>
  step(page, `tab ${name}`, () => visible(page, 'tab', name).click());

/** Picks from a list of an open filter. */
async function pick(page: Page, line: string, choice: string) {
  // What is picked already stands behind the name.
  await press(page, new RegExp(`^${line}(:|$)`));
  await press(page, choice);
  // The list bears the name of its line. It is looked up by the exact name, as one line's name may
  // be part of another's.
  const open = page.getByRole('combobox', { name: line, exact: true });
  // Where several can be picked, the list stays.
  if (await open.getByRole('checkbox').count()) await open.getByRole('button', { name: 'Kapat' }).click();
  // Until the list is hidden it could cover the next line of the filter or the button that sends
  // it.
  await open.waitFor({ state: 'hidden' });
}

/** Narrows a list by picks from the lists of its filter. */
async function query(page: Page, picks: Record<string, string>) {
  await press(page, 'Filtre');
  // One after the other, in the order the picks are written, since each list must be closed before
  // the next is opened. An empty record picks nothing and sends the filter as it stands.
  for (const [line, choice] of Object.entries(picks)) await pick(page, line, choice);
  await press(page, 'Sorgula');
}

/** The service's next answer on this path neither refuses nor confirms. */
const unconfirmed = (service: Service, path: string) => service.next({ path, kind: 'answer', body: {} });

/**
 * The default is the application's own text for an answer without a reason. Where the service
 * gives a reason, the caller passes that. The message must be closed before the journey can press
 * anything behind it.
 */
async function seeRefusal(page: Page, text = 'İşlem gerçekleştirilemedi') {
  await see(page, text);
  await press(page, 'Tamam');
}

journey(
  'the pharmacist picks a ward’s drugs off the shelves and marks them prepared',
  async ({ page, service }) => {
    await openModule(page, 'Eczane', 'Eorder teslim süreçleri', 'eczaci');
    await query(page, { Depo: 'ANA ECZANE DEPOSU', 'Yatak Birim': WARD });
    await tickFirst(page, /1 SABAH/);
    await openTab(page, 'Toplu Detay Listesi');
    const LINES = 'stock/list/orderStockGroupNoBulkDeliveryDetails';
    // Sends the page's own last request again, so the answer holds the same lines as the screen.
    // The shelf places are read from it and need not be written into the journey.
    const lines = (await service.colleague(LINES, lastSent(service, LINES))) as { depoYerRafSira: string }[];
    const [first = '', second = ''] = lines.map(({ depoYerRafSira }) => depoYerRafSira);
    await fill(page, 'Yer Raf Sıra No ile Ara', first);
    await gone(page, second);
    // A hand reader writes the next place behind the one before.
    await step(page, 'read the next place', () => page.keyboard.type(second));
    // The field has now been given both places in a row, say 'A1' and then 'B2', yet the list must
    // show the second alone: a new reading replaces the old one.
    await gone(page, first);
    await see(page, second);
    await press(page, 'Raftan İndir +');
    await see(page, 'Raftan İndirilen Miktar:');
    // The arrow of the header leads back to the groups first.
    await press(page, 'Geri');
    // To this ward's groups alone.
    expectSent(service, 'stock/list/orderStockGroupNoDeliveries', '"property":"yatakBirimId"');
    // Back among the groups, the tick is set anew before the bulk list is opened for the next
    // action.
    await tickFirst(page, /1 SABAH/);
    await openTab(page, 'Toplu Detay Listesi');
    await press(page, 'Eczacı Hazırladı Yap');
    await press(page, 'Uygula');
    await see(page, 'Grup No Ek. Tar.:');
    await step(page, 'open the delivery', () => visible(page, 'button', /1 SABAH/).click());
    await see(page, 'SELİN ÖZKAN');
  },
);

journey('the ward receives a delivery under a proven name', async ({ page, service }) => {
  await openModule(page, 'Klinik', 'E-Order Teslim Süreçleri');
  await query(page, { 'Yatak Birim': WARD });
  await tickFirst(page, /1 SABAH/);
  await openTab(page, 'Detay List');
  // Matches a count such as 0/12 but not 1/12: no line has been received yet.
  await see(page, /^0\/\d+$/);
  await openTab(page, 'Toplu Detay List');
  await press(page, 'Toplu Klinik Teslim al');
  await fill(page, 'ZUVIK Kullanıcı Adı', 'hemsire');
  // The wrong password has a slash and letters beyond ASCII. It must still end in the plain
  // message that the user could not be verified, and not in some other error.
  await fill(page, 'Şifre', 'yanlış/1');
  await press(page, 'Toplu Klinik Teslim al');
  await see(page, 'Kullanıcı Doğrulanamadı');
  await press(page, 'Tamam');
  await step(page, 'the password stays hidden', async () => {
    await press(page, 'Toplu Klinik Teslim al');
    await see(page, 'ZUVIK Kullanıcı Bilgilerini Giriniz.');
    // count() does not wait, so the dialog's text is seen first. Without that the check would pass
    // before the dialog is drawn.
    if (await page.getByLabel('Şifreyi göster').count()) throw new Error('it can be shown');
  });
  // The user name is not typed again after the refusal, so the form must have kept it.
  await fill(page, 'Şifre', '1234');
  await press(page, 'Toplu Klinik Teslim al');
  await see(page, 'İşlem Başarılı');
  expectSent(service, 'stock/update/eOrderDeliveryDate', '"islemTuru":5');
});

journey('a drug that is no longer needed goes back to the pharmacy', async ({ page, service }) => {
  await openModule(page, 'Klinik', 'E-Order Doğrulama ve İade');
  await fill(page, 'TC Kimlik No', '98701200001');
  await fill(page, 'İşlem No', '24000002');
  await press(page, 'Sorgula');
  await see(page, 'EMİNE KARATAŞ');
  await fill(page, 'Poşet Barkodu', '24000002X1');
  await press(page, 'SEFTRİAKSON 1 G FLAKON');
  await fill(page, 'İlaç / Karışım Barkodu ile Doğrula', '8695400000112');
  // As a hand reader ends its code.
  await page.keyboard.press('Enter');
  await see(page, 'İşlem Başarılı');
  // The row's checkbox has ', seç' behind the drug's name, which tells it apart from the row
  // itself.
  await tick(page, 'SEFTRİAKSON 1 G FLAKON, seç');
  await press(page, 'İADE ET');
  await press(page, 'İade Nedeni');
  await step(page, 'pick a reason', () => page.getByRole('radio').first().click());
  await fill(page, 'Açıklama', 'Tedavi değişti');
  // The first try is refused. The explanation must still stand in the form, so that the second
  // press can send it without new input.
  await pressRefused(page, service, 'stock/set/eOrderHastaIade/true', 'Tamam');
  await see(page, 'Tedavi değişti');
  await press(page, 'Tamam');
  await see(page, 'İade: İade Bekliyor');
  // A colleague takes it back while the phone lies in a pocket.
  const { eorderPlanDetayList } = lastSent(service, 'stock/set/eOrderHastaIade/true') as {
    eorderPlanDetayList: object[];
  };
  await putAway(page, () => service.colleague('stock/set/eOrderHastaIadeIptal', { eorderPlanDetayList }));
  // Nothing is pressed after the return: the application must ask again by itself and drop the
  // outdated state.
  await gone(page, 'İade: İade Bekliyor');
});

journey(
  'of what another store sends, the part that did not go through is named',
  async ({ page, service }) => {
    await openModule(page, 'Eczane', 'Diğer Depolardan İstem/Transfer Kabul', 'depo');
    await press(page, 'Filtre');
    await press(page, 'Depo');
    await fill(page, 'Arama', 'SERUM');
    await gone(page, WARD_STORE);
    await press(page, 'Kapat');
    // The first close shuts the list of stores and the second the filter. Each is checked by a
    // text that would still show if it had stayed open.
    await gone(page, 'SERUM DEPOSU');
    await press(page, 'Kapat');
    await gone(page, /^Sorgula$/);
    await query(page, { Depo: WARD_STORE });
    await see(page, 'Listede onay miktarı ile istem miktarı farklı olan malzemeler var');
    // Another store is picked, and thought better of.
    const LINES = 'stock/list/stokOrderServisKabulStokOrderServisKabulList';
    // Remembered before the filter is touched again. The last line of the journey compares the
    // newest request for this list with it, so a store picked but not asked for must not slip into
    // a reload.
    const asked = lastSent(service, LINES);
    await press(page, 'Filtre');
    await press(page, new RegExp(`^Depo.*${WARD_STORE}`));
    await pick(page, 'Depo', 'GENEL CERRAHİ KLİNİĞİ SERVİS DEPOSU');
    await press(page, 'Kapat');
    await press(page, 'Tümünü Seç');
    const body = { success: false, exception: { message: 'Depo sayımda.' } };
    // Prepared for the first approval, whose reason lies inside exception. The second approval is
    // left to the service itself, which approves a part and names the rest.
    service.next({ path: 'stock/approval', kind: 'answer', body });
    await press(page, 'Klinik Teslim Al');
    await press(page, 'Evet');
    await seeRefusal(page, 'Depo sayımda.');
    await press(page, 'Klinik Teslim Al');
    await press(page, 'Evet');
    // The s flag lets the dot cross line breaks, as the drug may stand on a line below the
    // heading.
    await see(page, /Onaylanamayan ürünler:.*MORFİN/s);
    expectFields(lastSent(service, LINES), asked);
  },
);

journey('stock is counted with halves and goes back to the main store', async ({ page, service }) => {
  await openModule(page, 'Eczane', 'Stok Devir Teslim Listesi', 'depo');
  await query(page, { 'Sayım Türü': 'Nöbet Devri' });
  await press(page, new RegExp(WARD_STORE));
  await fill(page, 'Stok Sayım Miktarı: PARASETAMOL 500 MG TABLET', '12,5');
  // A colleague corrects another line of the same count meanwhile.
  const LINES = 'stock/get/kayitListByStokDevirTeslimID';
  // The count's id is read from the page's last request, so the colleague works on the very count
  // that is open.
  const lines = await service.colleague(`${LINES}/${lastId(service, LINES)}`);
  const [corrected] = (lines as { id: number; stok: { adi: string } }[]).filter(
    ({ stok }) => stok.adi !== 'PARASETAMOL 500 MG TABLET',
  );
  // The page loaded this line before it became 777. Its own save must carry 777 nevertheless, or
  // it would put the old amount back over the colleague's.
  await service.colleague('stock/save/stock/StokDevirTeslim', {
    depo: { id: 1 },
    sayimTuru: { id: 1 },
    stokDevirTeslimDetayList: [{ ...corrected, sayimMiktari: 777 }],
  });
  await press(page, 'Güncelle');
  await see(page, 'Teslim Ettim');
  expectSent(service, 'stock/list/post/StokDevirTeslim', '"property":"sayimTuru.id"');
  // The comma typed in '12,5' becomes a point in what is sent. A number left out goes as null.
  expectSent(
    service,
    'stock/save/stock/StokDevirTeslim',
    '"sayimMiktari":"12.5"',
    '"sayimMiktari":777',
    '"nobetteCikilanMiktar":null',
  );
  await tickFirst(page, new RegExp(WARD_STORE));
  // An empty body is not a success. The page must report a failure here, and likewise for the
  // delete below.
  unconfirmed(service, 'stock/setTeslimIslemi');
  await press(page, 'Teslim Ettim');
  await seeRefusal(page);
  unconfirmed(service, 'stock/delete/StokDevirTeslim');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await seeRefusal(page);

  await step(page, 'back to the modules', () => page.getByRole('tab', { name: 'Modüller' }).click());
  await press(page, 'Diğer');
  await press(page, 'Ana depolara çıkış');
  await press(page, 'Stok Depo Listesi');
  await press(page, WARD_STORE);
  await press(page, 'Yeni Fiş Ekle');
  await press(page, 'Kaydet');
  // Saving without a target store must end in this message. The store is then picked in the same
  // form and saved.
  await see(page, 'Hedef depo seçiniz.');
  await press(page, 'Tamam');
  await press(page, 'Hedef Depo');
  await press(page, 'SERUM DEPOSU');
  await press(page, 'Kaydet');
  await tickFirst(page, /^Fiş/);
  await press(page, 'Stok Çıkışları');
  await press(page, 'Çıkış Ekle');
  await fill(page, 'İlaç/Sarf Ara', 'ringer');
  // Typed with a plain i, the search must find a name written with the Turkish dotted capital İ,
  // which an ordinary lower-casing does not turn into a plain i. The other item has to be gone
  // before the tick.
  await gone(page, 'SERUM SETİ');
  await tick(page, /RİNGER/);
  await fill(page, 'Miktar', '2,5');
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await see(page, 'RİNGER LAKTAT 1000 ML');
  await see(page, '2,5');
});

journey('vouchers are grouped and handed over only when the service says so', async ({ page, service }) => {
  await openModule(page, 'Diğer', 'Ana depolara çıkış', 'depo');
  await press(page, 'Stok Depo Listesi');
  await press(page, WARD_STORE);
  await query(page, {});
  // What is picked but not asked for hides no voucher after the next step.
  await press(page, 'Filtre');
  await pick(page, 'Tahakkuk Durumu', 'Gönderilmişler');
  await press(page, 'Kapat');
  // Ticks both vouchers anew before each action, so that none depends on ticks left over from the
  // one before.
  const act = async (button: string) => {
    await tick(page, 'Fiş 24000');
    await tick(page, 'Fiş 24002');
    await press(page, button);
  };
  unconfirmed(service, 'stock/update/StokCikisServisDepoImhaHek');
  await act('Seç. Grup N Oluştur');
  await seeRefusal(page);
  await act('Seç. Grup N Oluştur');
  await see(page, 'Üretilen Grup No:5401');
  await press(page, 'Tamam');
  // The reason stands directly in message here, not inside exception as for an approval. Both
  // places must reach the user.
  const body = { success: false, message: 'Porter çağrılmamış.' };
  service.next({ path: 'stock/update/KagitsizHastane', kind: 'answer', body });
  await act('Porter Aldı Yap');
  await seeRefusal(page, body.message);

  await tick(page, 'Fiş 24000');
  await press(page, 'Fişi Göster');
  unconfirmed(service, 'stock/delete/StokCikisServisDepoAnaDepoTransfer');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await seeRefusal(page);
});

journey(
  'what was issued to a patient stays until its delete is confirmed, and is narrowed to a kind',
  async ({ page, service }) => {
    await openPatient(page, '24000002', 'hekim');
    await press(page, 'Order');
    await press(page, 'İlaç & Sarf');
    // The pattern fits a name of at least one character, so this takes the first visible row
    // whatever it is called.
    await tickFirst(page, /./);
    unconfirmed(service, 'stock/delete/hastaCikisList');
    await press(page, 'Sil');
    await fill(page, 'Açıklama', 'Yanlış hasta');
    await press(page, 'Kaydet');
    await seeRefusal(page);
    // What was written stays until it is given up.
    await see(page, 'Yanlış hasta');
    await press(page, 'İptal');
    await press(page, 'Filtre');
    await press(page, 'Stok Türü');
    await press(page, 'Demirbaş');
    await press(page, 'Uygula');
    await see(page, 'Kayıt bulunamadı');
    // The kind must be part of the request: an empty list on the screen alone would not show that
    // the service was asked to narrow it.
    expectSent(service, 'stock/list/patientExitRecords', '"property":"stok.turu"');
  },
);
