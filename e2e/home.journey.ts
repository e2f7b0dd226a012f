/*
 * Takes a nurse or physician from sign-in through the ward's lists, the search for a patient, the
 * announcements and the modules. Each call of `journey` only registers its steps; they run later,
 * with a page and a service handed in. Within them the order matters: a refusal, a prepared answer
 * or a hold has to be placed before the press that sends the request. What was sent is read
 * afterwards from the requests that the service has recorded.
 */
import type { Page } from 'playwright-core';
import {
  asked,
  expectSent,
  fill,
  gone,
  journey,
  press,
  pressRefused,
  see,
  signIn,
  step,
  top,
} from './harness';

/**
 * Leaves the page on the ward's overview, where callers go on with "Yatan 6". "Sorgula (1 Seçim)"
 * is matched in full, so this goes on only if exactly one ward is marked.
 */
async function chooseWard(page: Page) {
  await signIn(page);
  await press(page, 'Birim Seç');
  await fill(page, 'Birim Ara', 'cerrahi');
  await press(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Sorgula (1 Seçim)');
  await see(page, 'Birim Değiştir');
}

journey('from the ward’s count to a patient’s record', async ({ page, service }) => {
  await chooseWard(page);
  // Neither the list nor the record waits for these.
  for (const slow of ['clinic/get/patientAndBedCount', 'surgery/list/surgeryRecords']) service.hold(slow);
  await press(page, 'Yatan 6');
  await see(page, 'AHMET GÖKMEN');
  // Small letters and a space at the end, as a phone's keyboard leaves them: the search must still
  // keep CEMAL TUNÇ and drop the others.
  await fill(page, 'Adı veya T.C Kimlik No İle Ara', 'tunç ');
  await gone(page, 'AHMET GÖKMEN');
  await press(page, /CEMAL TUNÇ/);
  await see(page, 'Hasta Bilgileri');
  await see(page, 'CEMAL TUNÇ');
  // Fails when nothing was logged as well as when the record was logged twice.
  if (service.requests('administration/add/kullaniciLog/formViewLog').length !== 1)
    throw new Error('the hospital was not told whose record was opened');
});

journey('a list that fails says so and loads on request', async ({ page, service }) => {
  await chooseWard(page);
  // The refusal counts for one request, so the list's first load fails and the one from "Tekrar
  // Dene" gets the usual answer.
  await pressRefused(page, service, 'clinic/list/clinicRecords', 'Yatan 6');
  await press(page, 'Tekrar Dene');
  await see(page, 'AHMET GÖKMEN');
});

journey('only the beds show when a slow list of patients comes after them', async ({ page, service }) => {
  await chooseWard(page);
  await press(page, 'Yatan 6');
  await see(page, 'AHMET GÖKMEN');
  await press(page, /^Filtre/);
  // Held only now, because the first load of the patients had to get through. The request that
  // "Uygula" sends is the one that stays open.
  const answer = service.hold('clinic/list/clinicRecords');
  await press(page, 'Uygula');
  // The count runs from the start of the journey: 1 is the load by "Yatan 6", 2 the held one.
  // Without this wait the beds could be pressed before the slow request is even under way.
  await asked(service, 'clinic/list/clinicRecords', 2);
  // The overlay takes presses, but the list must not rely on it.
  await page.getByRole('button', { name: 'Boş Yatak 4' }).last().dispatchEvent('click');
  await see(page, /^Yatak Kodu/);
  // Released inside a step, so that the page has drawn the late answer before the checks below.
  // Outside of one they could pass merely because the patients had not arrived yet.
  await step(page, 'the patients come', async () => answer());
  await see(page, /^Yatak Kodu/);
  await gone(page, 'AHMET GÖKMEN');
});

journey('a patient is found by process and identity number, but not an earlier stay', async ({ page }) => {
  await signIn(page);
  await press(page, 'TCKN - İşlem No (KLİNİK)');
  // Types as a scanner does: digits, then Enter, twice in a row and without clearing the field in
  // between. The second code belongs to EMİNE KARATAŞ, so the first must neither stay in front of
  // it nor win with its result.
  await step(page, 'read two bracelets', async () => {
    await top(page.getByLabel('Hasta Ara')).focus();
    for (const code of ['24000003', '24000002']) {
      await page.keyboard.type(code);
      await page.keyboard.press('Enter');
    }
  });
  await see(page, 'EMİNE KARATAŞ');
  await fill(page, 'Hasta Ara', '10000000146');
  await press(page, 'TCKN');
  // The number in brackets is the check that her earlier stay is left out: a second hit would
  // change it.
  await see(page, '(1) Bulunan Sonuclar');
  await press(page, /EMİNE KARATAŞ/);
  await see(page, 'Hasta Bilgileri');
  await see(page, 'EMİNE KARATAŞ');
});

journey('a read announcement leaves the unread ones', async ({ page, service }) => {
  await signIn(page);
  await press(page, 'Duyurular');
  // The part at the end turns away a title that goes on with a bracket: "… yayımlandı" matches, "…
  // yayımlandı (2)" does not. A plain text would not do, since the row's name may hold more than
  // the title.
  await press(page, /Yeni nöbet çizelgesi yayımlandı(?! \()/);
  await press(page, 'Okudum, Anladım');
  await gone(page, 'Duyuru Detay');
  await press(page, 'Okunanlar');
  await see(page, /Yeni nöbet çizelgesi yayımlandı(?! \()/);
  const pages = service.requests('interactive/list/announcementReadRecords').length;
  // By key: rows that are still being drawn above it would move it away from under a finger.
  await step(page, 'load more', () => page.getByRole('button', { name: 'Daha Fazla Yükle' }).press('Enter'));
  // Once the button is gone the last page has been loaded, so the count below is final. Had 1
  // request been made before, 2 are right; 3 would mean that one press loaded twice.
  await gone(page, 'Daha Fazla Yükle');
  if (service.requests('interactive/list/announcementReadRecords').length !== pages + 1)
    throw new Error('a page was asked for more than once');
});

journey('a sort that is marked but not applied counts for nothing', async ({ page, service }) => {
  await chooseWard(page);
  await press(page, 'Yatan 6');
  await press(page, 'Listele');
  await press(page, 'Alfabetik (Z-A)');
  // Closes the choice without applying it. The filter applied next sends a request of its own,
  // which must not carry the mark along.
  await press(page, 'Kapat');
  await press(page, /^Filtre/);
  // Listens before the press and is awaited after it; begun later, it could miss a quick answer
  // and wait in vain.
  const loaded = page.waitForResponse(/clinicRecords/);
  await press(page, 'Uygula');
  await loaded;
  // Z-A was marked last, yet the newest request must still sort upwards.
  expectSent(service, 'clinic/list/clinicRecords', '"direction":"ASC"');
  await press(page, 'Listele');
  await step(page, 'no longer marked', () =>
    page.getByRole('radio', { name: 'Alfabetik (Z-A)', checked: false }).waitFor(),
  );
});

journey(
  'nulls in the user, the doctors, the sign-ins and the announcements stop nobody',
  async ({ page, service }) => {
    // Orders a complete answer in place of the service's own, for the next `times` requests of the
    // path.
    const answer = (path: string, data: unknown, times = 1) =>
      service.next({ path, kind: 'answer', body: { success: true, data }, times });
    // Lets the real service answer the sign-in and empties just the first name, so that the rest
    // of the answer stays as it was. A refused sign-in has no `data` and passes unchanged.
    await page.route(/system\/login$/, async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      if (json.data) json.data.kullanici.kimlik.adi = null;
      await route.fulfill({ response, json });
    });
    // One doctor without a name stands before one with a name: the list has to get past the first
    // for the second to be chosen.
    answer('personnel/list/getVarsayilanDoktorList', [
      { id: 1, adiSoyadi: null },
      { id: 2, adiSoyadi: 'ALİ CAN' },
    ]);
    answer('system/list/kullaniciGiris', null, 2);
    answer('interactive/list/announcementReadRecords', null);
    answer('interactive/get/announcementReadRecord', {
      interaktifDuyuru: { konu: 'Yalnızca ek', duyuru: null },
      interaktifDuyuruEkList: null,
    });
    // Signs in by hand, because `signIn` expects the tabs right after "İlerle". Here a message
    // comes first and a doctor has to be chosen before the second "İlerle".
    await fill(page, 'ZUVIK Kullanıcı Adı', 'asistan');
    await fill(page, 'Şifre', '1234');
    await press(page, 'İlerle');
    await press(page, 'Tamam');
    await press(page, 'Varsayılan Doktor');
    await press(page, 'ALİ CAN');
    await press(page, 'İlerle');
    await press(page, 'Profil');
    await press(page, 'Son 5 Giriş Listesi');
    await see(page, 'Son 5 Girişiniz');
    await press(page, 'Kapat');
    // A null put into a text would be readable on the screen as the word itself.
    await gone(page, /null|undefined/);
    await press(page, 'Duyurular');
    await press(page, /Yeni nöbet çizelgesi yayımlandı(?! \()/);
    await see(page, 'Yalnızca ek');
    await press(page, 'Okudum, Anladım');
    await gone(page, 'Duyuru Detay');

    // An answer that arrives but reports no success must count as a failure, too, and offer
    // another try.
    service.next({ path: 'interactive/list/announcementReadRecords', kind: 'success-false' });
    await press(page, 'Okunanlar');
    await press(page, 'Tekrar Dene');
    await see(page, /Yeni nöbet çizelgesi yayımlandı(?! \()/);
  },
);

journey(
  'an announcement is set in the application’s type, and no link of it leads away',
  async ({ page, service }) => {
    // `inner` has to close the start tag of the link itself: one caller ends with ">", the other
    // begins with it to place an element inside.
    const link = (inner: string) =>
      `<svg height="30"><a ${inner}<text y="20" style="pointer-events:auto">Bağlantı</text></a></svg>`;
    // Points at the local service, so a link that did lead away would turn up there as a request.
    const away = `${service.url}/away`;
    // Text in a closed shadow root can't be found by a locator. That is why this link is pressed
    // by its position in the section.
    const hidden = `<section><template shadowrootmode="closed"><a href="${away}">Gizli</a></template></section>`;
    const duyuru = `<p>Metin</p>${link(`xlink:href="${away}">`)}${link(`><set attributeName="href" to="${away}"/>`)}${hidden}`;
    service.next({
      path: 'interactive/get/announcementReadRecord',
      kind: 'answer',
      body: { data: { interaktifDuyuru: { duyuru } } },
    });
    await signIn(page);
    await press(page, /^Yeni nöbet çizelgesi/);
    const frame = page.frameLocator('iframe');
    await step(page, 'the links lead nowhere', async () => {
      // `all()` takes what is there at that moment and doesn't wait. Without this line it could
      // find no links, and the loop would press nothing and still pass.
      await frame.getByText('Metin').waitFor();
      for (const text of await frame.getByText('Bağlantı').all()) await text.click();
      await frame.locator('section').click({ position: { x: 10, y: 10 } });
    });
    // Runs in the frame's own document. `fonts.load` gives an empty list when no font face of that
    // name is declared there, so 0 means that the frame lacks it.
    const faces = await frame
      .getByText('Metin')
      .evaluate(async () => (await document.fonts.load('14px Poppins')).length);
    if (faces === 0) throw new Error('the frame does not know the face');
  },
);

journey('the modules follow the user’s rights, and one row asks for a speciality', async ({ page }) => {
  await signIn(page, 'hekim');
  await press(page, 'Modüller');
  await press(page, 'Klinik');
  // The row can be pressed by this physician; the limit to a speciality shows only as the message
  // that follows.
  await press(page, 'EHU Onay');
  await see(page, 'Sadece Enfeksiyon Hastalıkları Uzmanları işlem yapabilir.');
});
