/*
 * Enters, corrects and deletes three kinds of records in forms of several steps: restraints,
 * hand-overs between units and transfers to the operating room. The recurring question is what
 * happens when the service refuses, loses an answer or no longer has the record: nothing may be
 * overwritten or deleted unseen, and what was typed must stay. `service.next` prepares the next
 * answer on a path, while `service.colleague` changes the stored record behind the open page.
 * Afterwards `lastSent` gives the body that went out, for `expectFields` to compare. Steps build
 * on the records made before them, so their order matters.
 */
import type { Page } from 'playwright-core';
import {
  back,
  expectFields,
  fill,
  gone,
  journey,
  lastId,
  lastSent,
  press,
  pressRefused,
  type Service,
  save,
  see,
  step,
  tick,
} from './harness';
import { openPatient, openRecords, seeAll } from './patient';

/** The first record, once the list holds so many; the patient's header can bear the same text. */
const pressFirst = (page: Page, text: string, records: number, inHeader = 0) =>
  step(page, `press the first ${text}`, async () => {
    // Hidden copies of the text are left out, as they would shift the positions.
    const found = page.getByText(text, { exact: true }).filter({ visible: true });
    // Positions count from 0. For 3 records and no match in the header it waits for position 2 and
    // presses position 0. For 2 records and 1 match in the header it again waits for position 2
    // but presses position 1.
    await found.nth(records + inHeader - 1).waitFor();
    await found.nth(inHeader).click();
  });

/**
 * Pressed as soon as a date sheet opens, this takes the moment the sheet proposes.
 */
const NOW = 'Uygula';

type Sent = Record<string, unknown>;

/** The record has gone when it is read before the save: the user is told, and nothing is sent. */
async function pressWithoutRecord(
  page: Page,
  service: Service,
  read: string,
  member: string,
  button: string | RegExp,
) {
  // Reading and updating differ in one part of the path: `patient/get/hastaKisitlama` becomes
  // `patient/update/hastaKisitlama`. `read` must contain `/get/`, or reads would be counted as
  // updates.
  const update = read.replace('/get/', '/update/');
  // Counted beforehand, because earlier steps may have sent updates of their own.
  const before = service.requests(update).length;
  // `member` names the part of the answer that comes back as null: the whole `data`, or only the
  // record within it. Both have to be taken for a missing record.
  service.next({ path: read, kind: 'nulls', members: [member] });
  await press(page, button);
  await see(page, 'Kayıt bulunamadı');
  await press(page, 'Tamam');
  if (service.requests(update).length > before) throw new Error('an update went out without its record');
}

/** An answer that doesn't say `success` has deleted nothing. */
async function removeUnconfirmed(page: Page, service: Service, path: string) {
  // The refusal of one call only: the record stays, so a caller can go on with it or delete it in
  // earnest.
  service.next({ path, kind: 'answer', body: {} });
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'İşlem gerçekleştirilemedi');
  await press(page, 'Tamam');
}

journey('a restraint is decided, followed up and treated', async ({ page, service }) => {
  await openPatient(page, '24000003');
  await press(page, 'Değerlendirme / Risk Belirleme');
  await seeAll(page, 'Hasta Kısıtlama');
  await press(page, 'Yeni Hasta Kısıtlama Ekle');
  await press(page, 'İlerle');
  // The missing date is reported only at the end, not on leaving the step it belongs to, so the
  // way back leads to that step.
  await press(page, 'Bitir');
  await see(page, 'Lütfen Uygulama Başlama Tarihini giriniz');
  await press(page, 'Geri Git');
  await press(page, '* Uygulama Başlama Tarihi');
  await press(page, NOW);
  await press(page, /Kısıtlamaya Karar Veren Hekim/);
  await fill(page, 'Doktor Ara', 'AKSOY');
  await press(page, 'MURAT AKSOY');
  await press(page, 'İlerle');
  await pressRefused(page, service, 'patient/create/hastaKisitlama', 'Bitir');
  await press(page, 'Geri Git');
  // The doctor chosen before the refusal must still be there, or the second attempt would need
  // everything entered again.
  await see(page, 'MURAT AKSOY');
  await press(page, 'İlerle');
  await save(page, 'Bitir');

  await press(page, 'ELİF YILDIRIM');
  await press(page, 'Ajite Durumu');
  await press(page, 'Yeni Ajite Durumu Ekle');
  await press(page, '* Tarih');
  await press(page, NOW);
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await fill(page, 'Tansiyon', '120/80');
  await pressWithoutRecord(page, service, 'patient/get/hastaKisitlama', 'data', 'Bitir');
  // Saves the very entry that failed a moment ago, which shows that the missing record cost no
  // input.
  await save(page, 'Bitir');
  await see(page, 'ELİF YILDIRIM');
  // An update carries the whole list, with the new entry last. It has no id yet, and of the typed
  // `120/80` the field `tansiyon` holds the number 120.
  const entries = lastSent(service, 'patient/update/hastaKisitlama').ajiteDurumuList as Sent[];
  expectFields(entries.at(-1), { id: null, tansiyon: 120 });

  await press(page, 'Geri');
  await press(page, 'ELİF YILDIRIM');
  await press(page, 'Farmakolojik Tedavi');
  await press(page, 'Yeni Farmakolojik Ekle');
  await fill(page, 'Yeni Farmakolojik Ekle', 'HALOPER');
  await pressWithoutRecord(page, service, 'patient/get/hastaKisitlama', 'data', /HALOPERİDOL/);
  // Choosing a drug saves at once and closes the search. After the failure it has to be opened and
  // filled again.
  await press(page, 'Yeni Farmakolojik Ekle');
  await fill(page, 'Yeni Farmakolojik Ekle', 'HALOPER');
  await press(page, /HALOPERİDOL/);
  await press(page, 'Tamam');
  // Opened once more from the list, so that the drug is seen as it was stored and not as it was
  // chosen.
  await press(page, 'ELİF YILDIRIM');
  await press(page, 'Farmakolojik Tedavi');
  await see(page, /HALOPERİDOL/);

  await press(page, 'Geri');
  await press(page, 'ELİF YILDIRIM');
  await press(page, 'Detay');
  // Here the answer has its `data` but the record inside is null, unlike the two cases above.
  await pressWithoutRecord(page, service, 'patient/get/hastaKisitlama', 'hastaKisitlama', 'Güncelle');
  await removeUnconfirmed(page, service, 'patient/delete/hastaKisitlama');
});

journey('a patient is handed over, and drains are noted whole or not at all', async ({ page, service }) => {
  const CREATE = 'nurse/create/new/patientTransferTrace';
  const READ = 'nurse/get/new/patientTransferTrace';
  const UPDATE = 'nurse/update/new/patientTransferTrace';
  await openRecords(page, 'Hasta Transfer Takip', '24000047');
  await step(page, 'what other units hand over shows, too', () =>
    page.getByRole('tab', { name: 'Bu Geliş', selected: true }).waitFor(),
  );
  await press(page, 'Yeni Hasta Transfer Takip');
  await press(page, 'Drenler');
  await press(page, /Tarih Seç/);
  await press(page, NOW);
  await press(page, 'İlerle');
  await see(page, /Teslim Eden Personel, Teslim alan alanlarında/);
  await press(page, 'İlerle');
  await press(page, 'Kaydet');
  // The receiving unit is demanded on saving, after the steps could be walked through without it.
  await see(page, 'Kabul Edilen Klinik Alanı Zorunludur!');
  await press(page, 'Tamam');
  await press(page, 'Kabul Edilen Klinik');
  await fill(page, 'Birim Ara', 'CERRAH');
  await press(page, 'GENEL CERRAHİ KLİNİĞİ');
  await pressRefused(page, service, CREATE);
  await see(page, 'GENEL CERRAHİ KLİNİĞİ');
  await press(page, 'Kaydet');

  // This patient has two records at the start, so waiting for three makes sure that the new one is
  // listed before the first is pressed.
  await pressFirst(page, 'Tarih', 3);
  await press(page, 'Dren Bilgileri');
  await see(page, 'Kayıtlı dren bilgisi bulunamadı');
  await press(page, 'Yeni Dren Bilgisi Ekle');
  await press(page, /Tarih Seç/);
  await press(page, NOW);
  await fill(page, 'Drenaj Miktarı', '12,5');
  await pressWithoutRecord(page, service, READ, 'hastaTransferTakipYeni', 'Kaydet');
  // Queued only after the attempt without a record, which sends no update. The refusal thus meets
  // the first update that really goes out, and the next press saves the same input.
  service.next({ path: UPDATE, kind: 'success-false' });
  await press(page, 'Kaydet');
  await press(page, 'Tamam');
  await press(page, 'Kaydet');
  await gone(page, 'Kayıtlı dren bilgisi bulunamadı');
  await press(page, '12,5');
  await press(page, 'Düzenle');
  // The page shows no id, so it is taken from the last read the application made.
  const id = lastId(service, READ);
  const { drenList } = (await service.colleague(`GET ${READ}/${id}`)) as { drenList: Sent[] };
  // Changes the amount from 12,5 to 450 while the page has the drain open for editing. From here
  // on the form holds an outdated amount.
  await service.colleague(UPDATE, {
    drenList: [{ id: drenList[0]?.id, drenajMiktari: '450' }],
    hastaTransferTakipYeni: { id },
  });
  await fill(page, 'Açıklama', 'Seröz');
  // The update is sent but its answer doesn't arrive, so the application can't know whether it was
  // stored.
  service.next({ path: UPDATE, kind: 'lost' });
  await press(page, 'Güncelle');
  await press(page, 'Tamam');
  // What may have been saved is read again.
  await press(page, 'Geri');
  await see(page, 'Seröz');
  await press(page, 'Düzenle');
  await fill(page, 'Açıklama', 'Berrak');
  await press(page, 'Güncelle');
  // The form was opened with 12,5 and only its description was changed. The colleague's 450 must
  // have outlived both saves, together with the new description.
  await see(page, '450');
  expectFields((lastSent(service, UPDATE).drenList as Sent[])[0], {
    aciklama: 'Berrak',
    drenajMiktari: '450',
  });

  await press(page, 'Geri');
  await pressFirst(page, 'Tarih', 3);
  await press(page, 'Detay');
  await see(page, 'TESLİM EDEN');
  // An answer that says `success` but brings no record must not open an empty form. The retry gets
  // the real answer, as the queued one is used up.
  service.next({ path: READ, kind: 'answer', body: { success: true, data: {} } });
  await press(page, 'Düzenle');
  await press(page, 'Tekrar Dene');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await pressWithoutRecord(page, service, READ, 'hastaTransferTakipYeni', 'Güncelle');
  // What the other side has noted meanwhile isn't deleted unseen.
  await service.colleague(UPDATE, { hastaTransferTakipYeni: { id, aciklamaTeslimAlan: 'Yatağında' } });
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, /^Kayıt bu arada değişmiş/);
  await press(page, 'Tamam');
  // Three records again: the refused deletion has removed nothing. Opening the record anew reads
  // the colleague's note, and only then may it be deleted.
  await pressFirst(page, 'Tarih', 3);
  await press(page, 'Detay');
  await press(page, 'Düzenle');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await removeUnconfirmed(page, service, 'nurse/delete/new/patientTransferTrace');
  // For how long a drain has been in changes by itself.
  const whole = (await service.colleague(`GET ${READ}/${id}`)) as { drenList: Sent[] };
  // All else is copied unchanged, so `sure` is the only difference from what the page has read,
  // and the deletion must go through in spite of it.
  const data = { ...whole, drenList: whole.drenList.map((drain) => ({ ...drain, sure: 12 })) };
  service.next({ path: READ, kind: 'answer', body: { success: true, data } });
  await press(page, 'Sil');
  await press(page, 'Evet');
  await see(page, 'Yeni Hasta Transfer Takip');
  // Nothing of the deleted hand-over lies on the way back.
  await press(page, 'Geri');
  await see(page, 'Form Ara');
});

journey('a hand-over is not received by reading it', async ({ page, service }) => {
  const READ = 'nurse/get/new/patientTransferTrace';
  // Names a unit but no person, on neither side. The 0 is there on purpose: it is a value and must
  // be shown, not be taken for an empty field.
  const hastaTransferTakipYeni = {
    id: 1,
    kabulEdilenBirim: { id: 4 },
    ivKanulTeslimEden: 1,
    ivKanulKacinciGunTeslimEden: 0,
  };
  // `more` is laid over the record above, and `times` says for how many reads the answer holds.
  const answer = (more: Sent, times: number) =>
    service.next({
      path: READ,
      kind: 'answer',
      times,
      body: { data: { hastaTransferTakipYeni: { ...hastaTransferTakipYeni, ...more } } },
    });
  await openRecords(page, 'Hasta Transfer Takip', '24000047');
  // Answers are used in the order they are queued: three reads find no note from the receiving
  // side, and the fourth does.
  answer({}, 3);
  answer({ aciklamaTeslimAlan: 'Yatağına alındı' }, 1);
  await pressFirst(page, 'Tarih', 2);
  await press(page, 'Detay');
  await see(page, /^0$/);
  await see(page, 'Teslim Eden Son Değişiklik');
  // The answer names nobody, so a name could only come from the application, as if reading had
  // been a change.
  await gone(page, 'ELİF YILDIRIM');
  await press(page, 'İlerle');
  await see(page, 'Teslim Alan Son Değişiklik');
  await gone(page, 'ELİF YILDIRIM');
  await press(page, 'Düzenle');
  await gone(page, 'Düzenle');
  await see(page, 'TESLİM EDEN');
  // The page that was on view still is, with what has been noted since.
  await back(page);
  await see(page, 'Yatağına alındı');
});

journey('a transfer to the operating room is entered and corrected', async ({ page, service }) => {
  const UPDATE = 'medical/update/KayitAmeliyatHastaTransfer';
  const REFUSED = 'Hasta Ameliyathaneye Teslim edilemedi.';
  await openRecords(page, 'Ameliyat Transfer', '24000015');
  const errorMessage = 'Tanılar okunamadı.';
  // The form has to open even when this read fails, and the fields can be filled after the
  // message.
  service.next({ path: 'medical/get/AmeliyatHastaTransfer', kind: 'error', errorMessage });
  await press(page, 'Yeni Ameliyat Transfer Form Ekle');
  await see(page, errorMessage);
  await press(page, 'Tamam');
  await fill(page, 'Kilo', '71,5');
  await press(page, 'İlerle');
  await fill(page, 'CVP', '8-10');
  await fill(page, 'Ateş(C)', '36,5');
  await fill(page, 'Son İdrar Miktarı', '1.500');
  // A dot could mark thousands or decimals, so the form asks for the number without it and doesn't
  // guess.
  await see(page, 'Noktasız yazınız: 1500');
  await fill(page, 'Son İdrar Miktarı', '1500');
  await press(page, 'İnvaziv Girişimler');
  // The blank at the end belongs to the text of this option.
  await press(page, 'Diğer ');
  await press(page, 'Kapat');
  await fill(page, 'İnvaziv Girişimler Diğer', 'Port kateteri');
  await press(page, 'İlerle');
  await tick(page, REFUSED);
  await press(page, /^Hasta Ameliyathane Teslim Edilememe/);
  await press(page, 'Ateş');
  await tick(page, 'Diğer');
  await press(page, 'Kapat');
  // The list of reasons has closed, so the next text goes into the field for a reason of one's
  // own.
  await gone(page, 'Tetkik eksik');
  await fill(page, 'Diğer', 'Asansör arızalı');
  await save(page);
  const record = lastSent(service, 'medical/create/KayitAmeliyatHastaTransfer').hastaTransfer as Sent;
  // Decimal commas go out as dots, so 71,5 becomes `71.5`, while `8-10` stays text as typed. A
  // question that wasn't touched is sent as null and not as "no".
  expectFields(record, {
    id: null,
    kilo: '71.5',
    cvp2: '8-10',
    ates2: '36.5',
    invazivGirisimler2List: [8],
    gozluk: null,
    hastaAmeliyathaneyeTeslimSecimList: [2, 7],
    ameliyatTeslimSecimDiger: 'Asansör arızalı',
  });
  // The service gets all 71 fields, also the empty ones, so a field that is dropped shows here.
  // `hastaTani` must be filled although the first read failed.
  if (Object.keys(record).length !== 71 || !record.hastaTani) throw new Error('a field is missing');

  // The header bears the patient's name once, so the first record is the second match.
  await pressFirst(page, 'CEMAL TUNÇ', 2, 1);
  await see(page, '71,5');
  await removeUnconfirmed(page, service, 'medical/delete/KayitAmeliyatHastaTransfer');
  await press(page, 'Düzenle');
  // This path differs from the one for a new form only in the small `a`. Keep the case as it is.
  const id = lastId(service, 'medical/get/ameliyatHastaTransfer');
  const postOpKanUrunleri = '1 Ü eritrosit süspansiyonu';
  // Stored after the form was opened, so the form doesn't know of it. The update below must still
  // carry it.
  await service.colleague(UPDATE, { hastaTransfer: { id, postOpKanUrunleri } });
  await press(page, /^Gözlük/);
  await press(page, 'Yok');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  // A second tick takes the first one back, and the reasons with it: the list goes out empty and
  // the text blank. "Yok" for the glasses is now sent as 0, where the untouched question was null.
  await tick(page, REFUSED);
  await save(page);
  expectFields(lastSent(service, UPDATE).hastaTransfer, {
    hastaAmeliyathaneyeTeslim: 0,
    hastaAmeliyathaneyeTeslimSecimList: [],
    ameliyatTeslimSecimDiger: '',
    gozluk: 0,
    postOpKanUrunleri,
    cvp2: '8-10',
    invazivGirisimler2List: [8],
  });
});
