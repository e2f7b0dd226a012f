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
  signIn,
  step,
  top,
} from './harness';
import { openPatient, openRecords, pressNewest } from './patient';

/** In intensive care, with dozens of records. */
const RAMAZAN = '24000043';

journey(
  'a user without a name and lists that are null leave the dashboard usable',
  async ({ page, service }) => {
    service.next({ path: 'system/login', kind: 'nulls', members: ['soyadi'] });
    for (const path of ['interactive/list/announcementReadRecords', 'system/list/kullaniciGiris'])
      service.next({ path, kind: 'nulls', members: ['data'], times: 5 });
    await signIn(page);
    await press(page, 'TCKN - İşlem No (KLİNİK)');
    await fill(page, 'Hasta Ara', RAMAZAN);
    await see(page, 'Seç');
    await gone(page, /null|undefined/);
  },
);

journey('what came as null goes back as null', async ({ page, service }) => {
  service.next({ path: 'nurse/get/', kind: 'nulls', members: ['kanSekeri', 'aciklama1'], times: 20 });
  await openRecords(page, 'Vital Bulgular', RAMAZAN);
  await pressNewest(page);
  await see(page, 'Sonuç Detay');
  await gone(page, /null|undefined|NaN/);
  await press(page, 'Düzenle');
  await fill(page, 'Nabız', '88');
  await save(page);
  expectFields(lastSent(service, 'nurse/update/nurseObservation').hemsireGozlem, {
    kanSekeri: null,
    aciklama1: null,
  });
});

journey('a save whose answer is lost is told as one that may have been made', async ({ page, service }) => {
  await openRecords(page, 'Vital Bulgular', RAMAZAN);
  await press(page, 'Yeni Vital Bulgu Ekle');
  await fill(page, 'Ateş', '38,9');
  service.next({ path: 'nurse/create/nurseObservation', kind: 'lost', status: 200 });
  await press(page, 'Kaydet');
  await see(page, 'kaydedilmiş olabilir');
  await press(page, 'Tamam');
  await see(page, '38,9');
  await press(page, 'Geri');
  await pressNewest(page);
  await see(page, '38,9');
});

journey('cards whose patient has not loaded say so, and load when asked again', async ({ page, service }) => {
  service.next({ path: 'clinic/get/clinicRecord', kind: 'error', errorMessage: 'Kayıt kilitli.' });
  await openPatient(page, RAMAZAN);
  await press(page, 'Tamam');
  await fill(page, 'Form Ara', 'Vital Bulgular');
  await step(page, 'ask again on a card', () =>
    page.getByRole('group').getByText('Tekrar Dene').first().click(),
  );
  await gone(page, 'Tekrar Dene');
});

journey(
  'whoever’s panel is missing is named all the same, and not taken for a child',
  async ({ page, service }) => {
    const path = 'patientAssent/get/patientPanelInfoPost';
    service.next({ path, kind: 'error', errorMessage: 'Kayıt kilitli.', times: 2 });
    await openPatient(page, '24000002');
    await press(page, 'Tamam');
    await see(page, 'EMİNE KARATAŞ');
    await fill(page, 'Form Ara', 'Risk ');
    await see(page, 'Nütrisyonel Risk Taraması');
    const add = () =>
      page
        .getByRole('group', { name: 'Hasta Düşme Risk Formu' })
        .getByRole('button', { name: 'Ekle' })
        .click();
    await step(page, 'add a fall risk', add);
    await see(page, 'Kayıt henüz yüklenmedi');
    await press(page, 'Tamam');
    await step(page, 'add it again', add);
    await see(page, 'İtaki 2 Bilgilendirme Tablosu');
    await press(page, 'Geri');
    await see(page, 'Nütrisyonel Risk (NRS2002)');
  },
);

journey(
  'a load’s cover swallows no letter, and a save’s lets none change what is sent',
  async ({ page, service }) => {
    const named = service.hold('administration/list/organizations');
    await fill(page, 'ZUVIK Kullanıcı Adı', 'hemsire');
    await top(page.getByLabel('Şifre', { exact: true })).click();
    await asked(service, 'administration/list/organizations');
    await page.keyboard.type('1234');
    await see(page, '1234');
    named();
    await openRecords(page, 'Vital Bulgular', RAMAZAN);
    await press(page, 'Yeni Vital Bulgu Ekle');
    await fill(page, 'Nabız', '88');

    const CREATE = 'nurse/create/nurseObservation';
    service.next({ path: CREATE, kind: 'error', errorMessage: 'Kayıt kilitli.' });
    const answer = service.hold(CREATE);
    // As a finger on a phone, which leaves the focus in the box.
    await top(page.getByRole('button', { name: 'Kaydet' })).dispatchEvent('click');
    await asked(service, CREATE);
    await page.keyboard.press('Backspace');
    await page.keyboard.type('5');
    const shown = await page.locator('input:focus').inputValue();
    answer();
    await see(page, 'Kayıt kilitli.');
    expectFields({ shown }, { shown: '88' });
  },
);

for (const [module, entry, path, picker, choice] of [
  ['Poliklinik', 'Poliklinik Listesi', 'system/list/birim', 'Müşahede Birim', 'ACİL MÜŞAHEDE'],
  [
    'Görüntüleme',
    'Görüntüleme Kabul & Rapor',
    'system/list/radiologyUnitTemplates',
    'Yapan Birim',
    /RADYOLOJİ/,
  ],
  ['Diğer', 'Ana depolara çıkış', 'system/list/stockWarehouse', 'Stok Depo Listesi', /SERVİS DEPOSU/],
] as const)
  journey(`what “${picker}” offers can be had there once it was refused`, async ({ page, service }) => {
    service.next({ path, kind: 'error', errorMessage: 'Kayıt kilitli.', times: 2 });
    await openModule(page, module, entry);
    await press(page, 'Tamam');
    await press(page, picker);
    await press(page, 'Tekrar Dene');
    await press(page, 'Tamam');
    await press(page, 'Tekrar Dene');
    await press(page, choice);
  });

journey('a form’s lists come together when one of them is asked for again', async ({ page, service }) => {
  await openRecords(page, 'Hemşire Gözlem', RAMAZAN);
  const refused = { kind: 'error', errorMessage: 'Kayıt kilitli.' } as const;
  for (const path of ['system/list/*Bilinc*', 'system/list/*Kronik*']) service.next({ path, ...refused });
  await press(page, 'Yeni Gözlem Formu Ekle');
  await press(page, 'Tamam');
  await press(page, 'Tekrar Dene');
  await gone(page, 'Tekrar Dene');
  await press(page, 'KOAH');
  await press(page, 'Konfüze');
  await save(page);
});

journey('a value whose name was refused never reads as one that is missing', async ({ page, service }) => {
  await openRecords(page, 'Vital Bulgular', RAMAZAN);
  service.next({ path: 'system/list/enumByType', kind: 'error', errorMessage: 'Kayıt kilitli.' });
  await pressNewest(page);
  await press(page, 'Tamam');
  await see(page, 'Bazı bilgilerin adları yüklenemedi.');
  await press(page, 'Tekrar Dene');
  await gone(page, 'Tekrar Dene');
});

journey('counts that are refused never read as zero', async ({ page, service }) => {
  const COUNTS = 'clinic/get/patientAndBedCount';
  service.next({ path: COUNTS, kind: 'success-false', times: 2 });
  await signIn(page);
  await see(page, 'Tekrar Dene');
  await press(page, 'Birim Seç');
  await fill(page, 'Birim Ara', 'cerrahi');
  await press(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Sorgula (1 Seçim)');
  await asked(service, COUNTS, 2);
  await step(page, 'no count', () => page.getByRole('button', { name: 'Yatan -' }).waitFor());
  await press(page, 'Tekrar Dene');
  await press(page, 'Yatan 6');
});
