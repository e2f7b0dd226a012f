/*
 * Drives the dialysis module as a physician: a patient is found by unit and number, her records
 * are opened, and a blood culture is ordered among her services. The order belongs to the patient
 * opened before it, so the steps can't be swapped. At the end the referral in the body sent is
 * compared with that of a hospital built here.
 */
import { createClock } from '../local-service/engine/clock';
import { buildHospital } from '../local-service/hospital';
import { asked, fill, journey, openModule, press, pressRefused, see } from './harness';
import { seeAll } from './patient';

const PANEL = 'patientAssent/get/patientPanelInfoPost/';

/**
 * The hospital built here and the one behind the page have to give this visit the same id, or the
 * comparison at the end fails for a correct order.
 */
const session = buildHospital(createClock())
  .visits.map(({ birimSevk }) => birimSevk)
  .find(({ hastaGelis }) => hastaGelis.hasta.kimlik.adiSoyadi === 'HURİYE TAN');

journey('a dialysis patient is found, and a test asked for during the session', async ({ page, service }) => {
  await openModule(page, 'Hemodiyaliz', 'Diyaliz Seans Randevu ve Kabul', 'hekim');
  await press(page, 'Birim');
  await fill(page, 'Birim Ara', 'hemo');
  await press(page, 'HEMODİYALİZ ÜNİTESİ');
  await press(page, 'Sorgula');
  await see(page, 'SALİH EKİNCİ');
  await press(page, 'TCKN - İşlem No');
  await fill(page, 'Hasta Ara', '10000006254');
  await press(page, 'Seç');
  await press(page, 'HURİYE TAN');
  await seeAll(page, 'Hemodiyaliz Seans İzlem Formu');
  await see(page, 'Tüm Gelişler');
  // Counted before going back, so that the loads made on the way in don't pass for those of the
  // return.
  const loads = service.requests(PANEL).length;
  await press(page, 'Geri');
  // The record is loaded again on each return.
  await asked(service, PANEL, loads + 2);

  await press(page, 'Hizmet');
  await see(page, /^\d+ \/ \d+$/);
  await press(page, 'Tümünü Gör');
  await see(page, 'Filtre (2)');
  await press(page, 'Yeni İstem Ekle');
  await press(page, /^Hizmet Listesi/);
  await fill(page, 'Hizmet Ara', 'kan kült');
  await press(page, /Kan kültürü/);
  await press(page, /^Uygula/);
  await pressRefused(page, service, 'medical/add/patientService/');
  // As long as the check of the service is refused, no order may have been created.
  if (service.requests('medical/create/patientServices').length > 0) throw new Error('ordered unchecked');
  await press(page, 'Kaydet');
  await see(page, 'İşlem Başarılı');
  const [referralId] = service
    .requests('medical/create/patientServices')
    .map(
      ({ body }) => (body as { hastaHizmet: { birimSevk: { id: number } } }[])[0]?.hastaHizmet.birimSevk.id,
    );
  if (referralId !== session?.id) throw new Error(`asked under the referral ${referralId}`);
});
