/*
 * Three journeys follow a physician through one patient's record: laboratory values up to their
 * trend, a radiology report with its image, and the removal of a requested service. They enter
 * through openRecord and go on by a shortcut button. Replies of the local service are queued or
 * held before the press that causes the request, since an order placed later would miss it.
 */
import type { Page } from 'playwright-core';
import { expectFields, gone, journey, lastSent, press, see, step } from './harness';
import { openPatient } from './patient';

const HASAN = '24000003';

async function openRecord(page: Page) {
  await openPatient(page, HASAN, 'hekim');
  await see(page, 'Hızlı Erişim');
}

/** The cards below bear the same names. */
const shortcut = (page: Page, name: string) =>
  step(page, `shortcut ${name}`, () =>
    page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().click(),
  );

journey('a physician sees an abnormal value and follows it back', async ({ page, service }) => {
  await openRecord(page);
  await shortcut(page, 'Laboratuvar');
  // The first round sets the filter, which turns the button into 'Filtre (1)'; the second presses
  // the same choice again and takes it off. Hence the empty filter in the request checked below.
  for (const filter of ['Filtre', 'Filtre (1)']) {
    await press(page, filter);
    await press(page, 'Panik Sonuç Seçili Hali');
    await press(page, 'Uygula');
    await gone(page, 'Uygula');
  }
  await press(page, 'Tüm Gelişler');
  await press(page, 'Listele');
  await press(page, 'İstem Tarihi (İlk en üstte)');
  await press(page, 'Uygula');
  await gone(page, 'Uygula');
  // The back reference wants the same number on both sides: '3 / 3' matches, '2 / 3' doesn't.
  await press(page, /^(\d+) \/ \1$/);
  await see(page, 'Mor Kapaklı Tüp (EDTA)');
  expectFields(lastSent(service, 'report/list/patientInfos'), { filter: [] });
  await press(page, 'Hemoglobin (HGB)');
  await press(page, 'Grafikleri Gör');
  await press(page, 'Çizgi grafik');
  await step(page, 'see the trend', () =>
    page.getByRole('img', { name: /^\d\d\.\d\d\.\d{4}: .*\d,\d, / }).waitFor(),
  );
});

journey(
  'a report comes first, its image on request; a failure is no empty list',
  async ({ page, service }) => {
    await openRecord(page);
    // The record's own card asks for the same list first.
    await see(page, /^Akciğer grafisi/);
    service.next({
      path: 'radiology/get/radiologyInfoList',
      kind: 'error',
      errorMessage: 'Arşiv yanıt vermiyor',
    });
    await shortcut(page, 'Radyoloji');
    await see(page, 'Arşiv yanıt vermiyor');
    await press(page, 'Tamam');
    await press(page, 'Tekrar Dene');
    await press(page, /^Akciğer grafisi/);
    await see(page, 'SEDA IŞIK');
    await press(page, 'PACS');
    await step(page, 'see the image', () =>
      page.frameLocator('iframe[title="Görüntü"]').getByText('HASAN YÜKSEL').waitFor(),
    );
  },
);

journey('a service that was asked for by mistake is taken back', async ({ page, service }) => {
  service.next({ path: 'clinic/get/clinicRecord', kind: 'error', errorMessage: 'Kayıt meşgul' });
  await openRecord(page);
  await press(page, 'Tamam');
  await shortcut(page, 'Hizmet Listesi');
  await press(page, 'Tekrar Dene');
  await step(page, 'tick a service', () =>
    page.getByRole('checkbox').filter({ visible: true }).first().click(),
  );
  await press(page, 'Seçilenleri Sil');
  const answer = service.hold('medical/delete/patientServices');
  await press(page, 'Evet');
  // Queued while the deletion is still held, so that it meets the list read after it. The deletion
  // must be reported all the same, and the old rows give way to a retry.
  service.next({ path: 'medical/list/patientServices', kind: 'error', errorMessage: 'Liste okunamadı' });
  answer();
  await see(page, 'Kaydınız silinmiştir');
  await press(page, 'Tamam');
  await see(page, 'Tekrar Dene');
  await gone(page, 'Seçilenleri Sil');
  // Two bodies joined would hold ']},{' and fail the pattern, as would no request at all: one
  // deletion with one id passes.
  const sent = service.requests('medical/delete/patientServices').map(({ body }) => JSON.stringify(body));
  if (!/^{"hastaHizmetList":\[\d+\]}$/.test(sent.join())) throw new Error(`sent ${sent.join()}`);
});
