/*
 * Follows a physician who writes, changes and deletes records of a stay or a visit. Most journeys
 * open the same surgical patient, go from a card to its list and form, save, and compare the
 * request body with what was typed. Several let a colleague change the same record between the
 * page's reading and its saving or deleting: a save must carry the colleague's value along, and a
 * delete must first say that the record has changed. Ids for the colleague are read from the
 * page's own last request, so the record has to be opened before.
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
  press,
  pressRefused,
  putAway,
  save,
  see,
  step,
  tick,
  top,
} from './harness';
import { openPatient, openVisit, pressNewest, seeAll } from './patient';

/** A patient of general surgery, with the physician's records on view. */
async function openInpatient(page: Page) {
  await openPatient(page, '24000012', 'hekim');
  await press(page, 'Teşhis/Tedavi');
}

/**
 * Types into whatever has the focus and names no field, so the caller must have put the caret in
 * place first.
 */
const write = (page: Page, text: string) => step(page, `write ${text}`, () => page.keyboard.type(text));

journey('a visit note keeps its bold words and lists, also when it is changed', async ({ page, service }) => {
  // The editor lives in a frame of its own. The locator is looked up at each use, so it can be
  // made here before the editor exists.
  const editor = page.frameLocator('iframe[title="Metin düzenleyici"]').locator('body');
  await openInpatient(page);
  await seeAll(page, 'Anestezi Notu');
  await press(page, 'Yeni Klinik Not Ekle');
  await step(page, 'enter the text', () => editor.click());
  await write(page, 'Ateşi ');
  // Switches bold on at the caret, so that only the word typed next is wrapped: 'Ateşi ' stays
  // plain and 'düştü' becomes <b>düştü</b>.
  await press(page, 'Kalın');
  await write(page, 'düştü');
  await pressRefused(page, service, 'clinic/create/clinicVisit');
  await press(page, 'Kaydet');
  await see(page, 'Klinik Not Listesi');
  expectSent(service, 'clinic/create/clinicVisit', 'Ateşi <b>düştü</b>');

  await press(page, /^\d\d\.\d\d\.\d{4} \d\d:\d\d$/);
  await press(page, 'Düzenle');
  // Opening a note for a change does not promise a caret behind its last word, and the list and
  // the added text belong there.
  await step(page, 'go to the end', () => editor.press('Control+End'));
  await press(page, 'Madde işaretli liste');
  await write(page, ', terledi');
  await press(page, 'Kaydet');
  await see(page, 'Klinik Not Listesi');
  // The closing tag right behind the words shows that they were sent as the end of a list item and
  // not as plain text.
  expectSent(service, 'clinic/update/clinicVisit', ', terledi</li>');
});

const find = async (page: Page, field: string, text: string, found: string | RegExp) => {
  // Matched by its beginning, since a choice already made may stand behind the field's name.
  await press(page, new RegExp(`^${field}`));
  await fill(page, `${field} Arayın`, text);
  await press(page, found);
};

journey('the last check before a surgery is entered, changed and deleted', async ({ page, service }) => {
  await openInpatient(page);
  await seeAll(page, 'Hekim Ameliyat Öncesi Son Kontrol Formu');
  await press(page, 'Yeni Ekle');
  // Expecting undefined means that the request for this list names neither a limit nor an order.
  expectFields(lastSent(service, 'surgery/list/lastCheckBeforeSurgery'), {
    limit: undefined,
    sort: undefined,
  });
  await find(page, 'Uygulanacak Cerrahi İşlem', 'apen', 'APENDEKTOMİ');
  // The same row takes the surgery back, and picks it again.
  for (const expectSurgery of [gone, see]) {
    // The loop runs over the two checks themselves. The surgery is already picked, so the first
    // pass takes it out and expects it gone, and the second picks it again and expects to see it.
    await press(page, /^Uygulanacak Cerrahi İşlem/);
    await see(page, '(1) Bulunan Sonuclar');
    await press(page, 'APENDEKTOMİ');
    // The result list shows the surgery's name too, so it must be closed before the name says
    // anything about the choice.
    await gone(page, '(1) Bulunan Sonuclar');
    await expectSurgery(page, 'APENDEKTOMİ');
  }
  await press(page, 'RADYOLOJİK');
  await press(page, 'Seviye');
  await fill(page, 'Açıklama', 'L4');
  await press(page, 'Genel');
  await find(page, 'Cerrah', 'tol', /^TOLGA ÇETİNKAYA/);
  await press(page, 'Kaydet');
  await see(page, 'Tüm Gelişler');
  expectSent(
    service,
    'surgery/create/lastCheckBeforeSurgery',
    '"hastaCerrahiBolgeList":[2]',
    '"operasyonBilgileri":6',
    '"operasyonBilgileriSeviyeAciklama":"L4"',
  );

  await pressNewest(page);
  await see(page, 'APENDEKTOMİ');
  await press(page, 'FİZİK MUAYENE');
  await press(page, 'Düzenle');
  await see(page, 'Tüm Gelişler');
  // The part ticked now is added behind the one saved before: [2] becomes [2,1]. A list of [1]
  // would mean that the change lost the earlier choice.
  expectSent(service, 'surgery/update/lastCheckBeforeSurgery', '"hastaCerrahiBolgeList":[2,1]');

  await press(page, 'MURAT AKSOY');
  await see(page, 'APENDEKTOMİ');
  const id = lastId(service, 'surgery/get/lastCheckBeforeSurgery');
  // Changes the record after the page has read it. The delete must then stop with a notice, and it
  // goes through once the record has been opened again.
  await service.colleague('surgery/update/lastCheckBeforeSurgery', { id, anesteziTuru: 2 });
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, /^Kayıt bu arada değişmiş/);
  await press(page, 'Tamam');
  await press(page, 'MURAT AKSOY');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Tüm Gelişler');
  await gone(page, 'MURAT AKSOY');
});

journey(
  'an evaluation before anaesthesia outlives refused results and a refused save',
  async ({ page, service }) => {
    const create = 'medical/create/anesteziOncesiDegerlendirme';
    await openInpatient(page);
    await seeAll(page, 'Anestezi Öncesi Değerlendirme Formu');
    const errorMessage = 'Sonuçlar okunamadı.';
    // The new form asks for results when it opens. Their failure must leave it usable, and the
    // first save then sends the laboratory part as an empty text.
    service.next({ path: 'medical/get/hastainfo', kind: 'error', errorMessage });
    await press(page, 'Yeni Form');
    await see(page, errorMessage);
    await press(page, 'Tamam');
    await fill(page, 'Kilo', '72,5');
    await press(page, /^Solunum/);
    await press(page, 'KOAH');
    await press(page, 'Diğer');
    await press(page, 'Kapat');
    await fill(page, 'Solunum Açıklama', 'Tek akciğer');
    await pressRefused(page, service, create);
    await press(page, 'Kaydet');
    await see(page, 'Kayıt İşlemi Başarılı');
    await press(page, 'Tamam');
    // The two picks go as a list of ids, the free text beside them, and the weight with a point
    // for its comma.
    expectSent(service, create, '"kilo":"72.5"', '"solunumList":[3,5]', 'Tek akciğer', '"laboratuvar":""');

    await pressNewest(page);
    await see(page, 'KOAH, Diğer');
    await press(page, 'Değiştir');
    await see(page, '72,5');
    const id = lastId(service, 'medical/get/anesteziOncesiDegerlendirme');
    await service.colleague('medical/update/anesteziOncesiDegerlendirme', {
      anesteziOncesiDegerlendirme: { id, ilaclar: 'VARFARİN' },
    });
    await fill(page, 'Yorum', 'Kanama riski yüksek.');
    await press(page, 'Kaydet');
    await see(page, 'Kayıt İşlemi Başarılı');
    // One request must hold three things: the colleague's drug, written after the form was opened,
    // the comment typed here, and HGB, which the journey does not type and which was missing while
    // the results were refused.
    expectSent(service, 'medical/update/anesteziOncesiDegerlendirme', 'VARFARİN', 'Kanama riski', 'HGB');
    await press(page, 'Tamam');

    await pressNewest(page);
    await see(page, 'VARFARİN');
    await putAway(page, () =>
      service.colleague('medical/update/anesteziOncesiDegerlendirme', {
        anesteziOncesiDegerlendirme: { id, alerji: 1, alerjiAciklama: 'Lateks' },
      }),
    );
    await see(page, 'Lateks');
    // The view has already taken in the colleague's allergy by itself, yet the first delete still
    // ends in the notice. The second one works without opening the record again, unlike in the
    // check before a surgery.
    await press(page, 'Sil');
    await press(page, 'Evet');
    await see(page, /^Kayıt bu arada değişmiş/);
    await press(page, 'Tamam');
    await press(page, 'Sil');
    await press(page, 'Evet');
    await see(page, 'Silme İşlemi Başarılı');
  },
);

journey(
  'an allergy that a colleague enters outlives another change of the anamnesis',
  async ({ page, service }) => {
    await openInpatient(page);
    await seeAll(page, 'Anamnez');
    await pressNewest(page);
    await press(page, 'Düzenle');
    // The method stands before the path here. The edit form is already open, so its copy lacks
    // this value, and the save must fetch or merge it rather than overwrite it.
    await service.colleague('PUT medical/update/patientAnamnez', {
      id: lastId(service, 'medical/get/patientAnamnezDetail'),
      antibiyotikler: 1,
    });
    await fill(page, 'Diğer Hastalıklar', 'Migren');
    await save(page, 'Güncelle');
    await see(page, 'Anamnez Listesi');
    expectSent(service, 'medical/update/patientAnamnez', '"antibiyotikler":1', 'Migren');
  },
);

journey('a diagnosis is added to a stay and taken out', async ({ page, service }) => {
  await openInpatient(page);
  // Anchored at both ends, because a plain string would also match other cards with the word in
  // their title.
  await seeAll(page, /^Tanı$/);
  await press(page, 'Yeni Tanı Ekle');
  await press(page, 'Tanı Ekle');
  await fill(page, 'Tanı Ara', 'anemi');
  await tick(page, /^D50/);
  await press(page, /^Uygula/);
  await press(page, 'Kaydet');
  // Pressing the new diagnosis waits until the list shows it, so the save has been sent when its
  // body is checked.
  await press(page, 'D50');
  expectSent(service, 'clinic/update/clinicRecord', '"nakilInfo":{}', 'hastaTaniInfoList');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Tanı Listesi');
  await gone(page, 'D50');
  // Adding and removing use the same path. They differ in the list they send: one holds diagnoses
  // to keep, the other the ids to be deleted.
  expectSent(service, 'clinic/update/clinicRecord', '"nakilInfo":{}', 'silinecekHastaTaniIdList');
});

journey('the first monitoring note of a stay may be a flag alone', async ({ page, service }) => {
  const create = 'clinic/create/clinicObservation';
  await openInpatient(page);
  // The card must have its own rows first: without them it leads nowhere.
  await top(page.getByRole('group', { name: 'Klinik İzlem' }).getByText('Tümünü Gör')).waitFor();
  // From here on the stay's list of notes is null, not empty. It must be shown as having no
  // records.
  service.next({ path: 'clinic/get/clinicRecord', kind: 'nulls', members: ['klinikIzlemList'], times: 20 });
  await seeAll(page, 'Klinik İzlem');
  await see(page, 'Hastaya ait girilmiş kayıt bulunamadı.');
  await press(page, 'Yeni Klinik İzlem Ekle');
  await press(page, 'Septik Şok');
  // A reply whose data is null does not count as saved, though the request itself went out and can
  // be checked below.
  service.next({ path: create, kind: 'nulls', members: ['data'] });
  await press(page, 'Kaydet');
  await see(page, 'İşlem gerçekleştirilemedi');
  // A note without text is sent as an empty string, the pressed flag as 1 and the untouched one as
  // 0.
  expectFields(lastSent(service, create), { klinikIzlem: '', septikSok: 1, sepsisDurumu: 0 });
});

journey('an unreadable measurement of a visit is told before it is sent', async ({ page, service }) => {
  await openVisit(page, 'SUNA KIRAN', 'hekim');
  await seeAll(page, 'Vital Bulgular');
  await press(page, 'Yeni Ekle');
  await fill(page, 'Ateş', '38,x');
  await press(page, 'Kaydet');
  // The message names the field that could not be read. The form stays open behind it, so the
  // value can be corrected in place.
  await see(page, '[Ateş,]');
  await press(page, 'Ok');
  await fill(page, 'Ateş', '38,4');
  await save(page);
  await see(page, 'Yeni Ekle');
  // '38,4' is sent as the text "38.4", and a measurement left blank as an empty text.
  expectSent(service, 'polyclinic/uodate/poliklinikDetay', '"ates":"38.4"', '"nabiz":""');
});
