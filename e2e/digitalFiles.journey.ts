/*
 * Files documents for a patient by camera and by file chooser, and checks what reached the
 * service. The journeys share the way to the file list and the picture to upload, but each reads
 * its own requests at the end: the same file seen and deleted, one retry after a refusal, and an
 * upload that carries the id of the patient whose files are listed.
 */
import type { Page } from 'playwright-core';
import { fill, gone, journey, openModule, press, pressRefused, see } from './harness';
import { openPatient, seeAll } from './patient';

/**
 * The shape that a request's body is cast to. Nothing checks it at run time, and only hastaId is
 * read here.
 */
interface Upload {
  birimSevkIDList: number[];
  hastaId: number;
  dosyaAdi: string;
  dosya: string;
  evrakTuru: number;
}

async function openFiles(page: Page, processNumber: string) {
  await openPatient(page, processNumber);
  await press(page, 'Teşhis/Tedavi');
  await seeAll(page, 'Dijital Dosyalar');
  await see(page, 'Dijital Dosya Listesi');
}

/**
 * Checkboxes that are in the page but hidden are left out, so the first one is a mark that the
 * user can see.
 */
const marks = (page: Page) => page.getByRole('checkbox').filter({ visible: true });

async function chooseFile(page: Page) {
  // The page's own screenshot serves as the picture, so no image has to be kept beside the tests.
  const picture = {
    name: 'onam.jpg',
    mimeType: 'image/jpeg',
    buffer: await page.screenshot({ type: 'jpeg' }),
  };
  // The wait starts before the press, since the chooser may open during it. Awaiting it on this
  // line would block the press that it waits for.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Dosya Yükle Klasör');
  await (await chooser).setFiles(picture);
}

journey('a photographed document is filed, seen and deleted', async ({ page, service }) => {
  await openFiles(page, '24000002');
  await press(page, 'Yeni Dijital Dosya Ekle');
  // Without a document type the camera has to be refused; the same button is pressed again once a
  // type is chosen.
  await press(page, 'Dosya Yükle Kamera');
  await see(page, 'Önce Evrak Türünü Seçmelisiniz.');
  await press(page, 'Tamam');
  await press(page, 'Evrak Türü :');
  await press(page, 'Kimlik Fotokopisi');
  await see(page, 'Evrak Türü :Kimlik Fotokopisi');
  await press(page, 'Dosya Yükle Kamera');
  await press(page, 'Fotoğraf çek');
  await press(page, 'Tekrar');
  await press(page, 'Fotoğraf çek');
  await press(page, 'Yükle');
  await see(page, 'ELİF YILDIRIM');

  await marks(page).first().click();
  await press(page, 'Dijital Dosyayı Görüntüle');
  await see(page, 'Dijital Dosya');
  await press(page, 'Geri');
  // The file is marked anew after the return, so the steps count on its mark being gone by then.
  await marks(page).first().click();
  await press(page, 'Dijital Dosyayı Sil');
  await press(page, 'Evet');
  await gone(page, 'Dijital Dosya Bilgileri');
  const [seen] = service.requests('medical/get/digitalFile');
  const [deleted] = service.requests('medical/delete/digitalFile');
  // The last part of the path is the file's id: a path ending in /17 for the view needs one ending
  // in /17 for the deletion.
  if (seen?.path.split('/').at(-1) !== deleted?.path.split('/').at(-1))
    throw new Error('deleted another file');
});

journey('a refused upload can be tried again', async ({ page, service }) => {
  await openFiles(page, '24000002');
  await press(page, 'Yeni Dijital Dosya Ekle');
  await press(page, 'Evrak Türü :');
  await press(page, 'Epikriz');
  await chooseFile(page);
  await pressRefused(page, service, 'medical/create/digitalFile', 'Yükle');
  await press(page, 'Yükle');
  await gone(page, 'Tekrar');
  const statuses = service.requests('medical/create/digitalFile').map(({ status }) => status);
  // The joined statuses also fix the number of uploads. A second successful one would give
  // "400,200,200" and fail.
  if (statuses.join() !== '400,200') throw new Error(`answered with ${statuses}`);
});

journey('an arrival’s files are those of its own patient', async ({ page, service }) => {
  await openModule(page, 'Hasta Geliş', 'Dijital Dosya Listesi');
  const openArrival = async (processNumber: string) => {
    await press(page, 'TCKN - İşlem No');
    await fill(page, 'Hasta Ara', processNumber);
    // Anchored, so that a longer label that merely contains the word doesn't match.
    await press(page, /^Seç$/);
    await press(page, new RegExp(`İşlem No: ${processNumber}`));
  };
  await openArrival('24000004');
  await see(page, 'AYŞE ÇOBAN');
  await press(page, 'Geri');

  // The next patient is slow to arrive: until then nothing of the one before shows.
  const answer = service.hold('patientAssent/get/patientPanelInfoPost');
  await openArrival('24000003');
  await gone(page, 'Yeni Dijital Dosya Ekle');
  answer();
  await see(page, 'HASAN YÜKSEL');
  await press(page, 'Yeni Dijital Dosya Ekle');
  await press(page, 'Evrak Türü :');
  await press(page, 'Onam Formu');
  await chooseFile(page);
  await press(page, 'Yükle');
  await gone(page, 'Tekrar');

  // The lists are asked for by patient, and the first two requests stand for the two arrivals in
  // the order they were opened.
  const [first, second] = service
    .requests('medical/list/unitAttachments')
    .map(({ body }) => (body as { filter: { value: number }[] }).filter[0]?.value);
  const upload = service.requests('medical/create/digitalFile')[0]?.body as Upload;
  // Equal values would mean that the second arrival listed the first patient's files. The upload
  // has to carry the value of the second.
  if (first === second || upload.hastaId !== second) throw new Error('filed under another patient');
});
