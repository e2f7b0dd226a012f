/*
 * Takes one patient through nursing care plans and educations, each made in several steps and sent
 * as one nested record. The journeys change their mind on the way, choosing another diagnosis or
 * taking out a staff member or a level, and then look into the last request for what must have
 * gone or come back. They also save too early, to see that the form says what is lacking. The
 * second journey opens a plan that is already there and copies it.
 */
import {
  expectFields,
  expectSent,
  fill,
  gone,
  journey,
  lastSent,
  press,
  pressRefused,
  save,
  see,
  step,
  tick,
} from './harness';
import { openPatient, openRecords, seeAll } from './patient';

const CREATE = 'nurse/create/nurseCarePlan';
const RAMAZAN = '24000043';

/**
 * The two lists that are looked into. Either may be absent, as each belongs to a different
 * request.
 */
type SentParts = Partial<
  Record<'hastaTaniBilesenList' | 'dinamikHastaEgitimGirisDetayList', Record<string, unknown>[]>
>;

journey('a care plan is made, carried out and evaluated', async ({ page, service }) => {
  await openPatient(page, RAMAZAN);
  await fill(page, 'Form Ara', 'Hemşirelik Tanısı');
  await seeAll(page, 'Hemşirelik Bakım Planı');
  await press(page, 'Yeni Hemşirelik Bakım Planı Ekle');
  await press(page, 'İlerle');
  await see(page, 'Tanı tipi seçimi zorunludur');
  await press(page, 'Tamam');

  await fill(page, 'Hemşirelik Tanısı Ara', 'akut');
  await press(page, 'Akut konfüzyon');
  await fill(page, 'Açıklama', 'Gece belirgin');
  await press(page, 'İlerle');
  await press(page, 'Hastane ortamı');
  await press(page, 'Geri');
  await fill(page, 'Hemşirelik Tanısı Ara', 'ağrı');
  // "Akut konfüzyon" doesn't contain "ağrı", so it is seen here as the diagnosis chosen before,
  // not as a match of the search.
  await see(page, 'Akut konfüzyon');
  await press(page, 'Akut ağrı');
  await press(page, 'İlerle');
  await press(page, 'Cerrahi girişim');
  await fill(page, 'Açıklama', 'Karın içi');
  await press(page, 'İlerle');
  await press(page, 'İlerle');
  await press(page, 'Rahat pozisyon verme');
  await pressRefused(page, service, CREATE, 'Tamamla');
  await save(page, 'Tamamla');
  await step(page, 'what was chosen for another diagnosis stays out', async () => {
    const body = lastSent(service, CREATE) as SentParts;
    // join() turns a missing note into an empty text, so "Karın içi," means exactly two
    // components: the first with its note, the second without. "Hastane ortamı", chosen for the
    // dropped diagnosis, would add a third part and fail the comparison.
    const notes = body.hastaTaniBilesenList?.map(({ aciklama }) => aciklama);
    if (notes?.join() !== 'Karın içi,' || !JSON.stringify(body).includes('"aciklama":""'))
      throw new Error(JSON.stringify(body));
  });

  await press(page, 'Akut ağrı');
  await press(page, 'Değerlendirme Sonucu');
  // An evaluation is barred until some stage has been carried out. The steps that follow mark the
  // intervention as "Uygulandı", and only then can the evaluation be added.
  await see(page, 'Hiçbir aşama henüz uygulanmadığı için [ Değerlendirme ] yapamazsınız!');
  await press(page, 'Ok');
  await press(page, 'Hemşirelik Girişimleri(NIC)');
  await press(page, 'Aşama Bilgileri');
  await press(page, 'Rahat pozisyon verme');
  await see(page, '08:00');
  await step(page, 'tick the intervention', () =>
    page.getByRole('checkbox', { name: 'Rahat pozisyon verme' }).click(),
  );
  await press(page, 'Düzenle');
  await press(page, 'Saat');
  await press(page, '08.00');
  await press(page, 'Kapat');
  await press(page, 'Aşama');
  await press(page, 'Uygulandı');
  await save(page, 'Güncelle');
  await press(page, 'Geri');

  await press(page, 'Değerlendirme Sonucu');
  await press(page, 'Ekle');
  await press(page, 'Değerlendirme');
  await press(page, 'Hedefe ulaşıldı');
  await save(page);
  await press(page, 'Hedefe ulaşıldı');
  await see(page, 'Güncelle');
});

journey('a plan without components and description is shown and copied', async ({ page, service }) => {
  await openPatient(page, RAMAZAN);
  await fill(page, 'Form Ara', 'Hemşirelik Tanısı');
  await seeAll(page, 'Hemşirelik Bakım Planı');
  // The plan is read with both members null, but the copy has to send an empty text and an empty
  // list in their place.
  service.next({
    path: 'nurse/get/nurseCarePlan',
    kind: 'nulls',
    members: ['hastaTaniBilesenList', 'aciklama'],
  });
  // The row is found by a name that is nothing but a date, such as 05.03.2024, so the journey
  // doesn't depend on the day it runs.
  await press(page, /^\d\d\.\d\d\.\d{4}$/);
  await press(page, 'Kopyala');
  await save(page, 'Oluştur');
  expectSent(service, CREATE, '"aciklama":""', '"hastaTaniBilesenList":[]');
});

journey('an education is entered, copied to another topic and changed', async ({ page, service }) => {
  await openRecords(page, 'Hasta/Hasta Yakını Eğitim Formu', RAMAZAN);
  await press(page, 'Yeni Ekle');
  await press(page, 'Öğrenim Durumu');
  await press(page, 'Lise');
  // Saved with a level but no topic, to see that the form refuses an incomplete education.
  await press(page, 'Kaydet');
  await see(page, 'Lütfen bilgileri eksiksiz giriniz.');
  await press(page, 'Tamam');
  await press(page, 'El hijyeni');
  await press(page, 'Eğitim Bilgisi Düzenle');
  await press(page, 'Eğitim Alan');
  await press(page, 'Hasta yakını');
  await press(page, 'Personel');
  await fill(page, 'Personel', 'ELİF');
  await press(page, 'ELİF YILDIRIM');
  await press(page, 'Kapat');
  await press(page, 'Kopyala');
  await press(page, 'El hijyeni');
  await press(page, 'İzolasyon önlemleri');
  await press(page, 'Yapıştır');
  await press(page, 'Eğitim Bilgisi Düzenle');
  await press(page, /^Personel/);
  await fill(page, 'Personel', 'ELİF');
  await see(page, /Bulunan/);
  // Pressing the chosen staff member again takes the name out of the second topic. Pasting once
  // more has to bring it back, or the two topics couldn't be alike below.
  await press(page, 'ELİF YILDIRIM');
  await gone(page, 'ELİF YILDIRIM');
  await press(page, 'Kapat');
  await press(page, 'Yapıştır');
  await save(page);
  await step(page, 'both topics were sent alike', async () => {
    const body = lastSent(service, 'nurse/create/GirisKayitDinamikHastaEgitim') as SentParts;
    // The topic is the one member meant to differ, so it is left out. The rest is compared as
    // text, which makes the order of the members count, too.
    const [one, other] = (body.dinamikHastaEgitimGirisDetayList ?? []).map(
      ({ dinamikHastaEgitim: _, ...row }) => JSON.stringify(row),
    );
    if (!one?.includes('"egitimAlan":2') || one !== other) throw new Error(`${one} and ${other}`);
  });
  await press(page, 'Enfeksiyondan Korunma');
  await see(page, 'Güncelle');
  await see(page, 'Lise');
  await save(page, 'Güncelle');
  const stays = ['create', 'update'].map(
    (verb) => lastSent(service, `nurse/${verb}/GirisKayitDinamikHastaEgitim`).dinamikHastaEgitimGiris,
  ) as { birimSevk: object }[];
  // A change must stay with the same birimSevk that the education was created with.
  expectFields(stays[1], { birimSevk: stays[0]?.birimSevk });

  // A level takes the place of what keeps a patient from learning, which is back once the level is taken out.
  const level = async () => {
    await press(page, /^Öğrenim Durumu/);
    await press(page, 'Lise');
  };
  await press(page, 'Enfeksiyondan Korunma');
  // "Lise" is already saved, so this call takes it out, which lets the obstacle to learning be
  // ticked.
  await level();
  await tick(page, 'Öğrenme Engeli');
  await save(page, 'Güncelle');
  await press(page, 'Enfeksiyondan Korunma');
  // Puts the level in again, and the update that carries it is lost. The last call takes it out
  // once more, and the obstacle has to be sent as 1 without having been ticked anew.
  await level();
  service.next({ path: 'nurse/update/GirisKayitDinamikHastaEgitim', kind: 'lost' });
  await press(page, 'Güncelle');
  await press(page, 'Tamam');
  await level();
  await save(page, 'Güncelle');
  expectSent(service, 'nurse/update/GirisKayitDinamikHastaEgitim', '"ogrenmeEngeli":1');
});
