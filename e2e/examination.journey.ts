/*
 * Takes emergency patients from acceptance to observation, admission and day case, while a
 * colleague changes the same records through the service. The journeys alternate between what the
 * user presses and what the colleague writes, then check the message shown and the body sent. Much
 * depends on what the screen had loaded at the moment of a press: a newer record has to be shown
 * first, and typed text has to survive next to the colleague's entries.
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
  see,
  step,
  tick,
} from './harness';
import { openVisit, seeAll } from './patient';

/**
 * Can be called repeatedly: each call opens the search anew and adds to what was picked. The name
 * is matched from its start, so a pattern such as /^I21/ goes by the code.
 */
const pickDiagnosis = async (page: Page, text: string, name: RegExp) => {
  await press(page, 'Tanı Ekle');
  await fill(page, 'Tanı Ara', text);
  await tick(page, name);
  await press(page, /^Uygula/);
};

journey(
  'a physician accepts an emergency patient; a refused change is neither lost nor shown as kept',
  async ({ page, service }) => {
    await openVisit(page, 'BEKİR YAMAN', 'acil');
    await press(page, 'Kabul');
    await press(page, 'Kaydet');
    await see(page, 'Lütfen Tanı giriniz');
    await pickDiagnosis(page, 'astım', /^J45/);
    await pickDiagnosis(page, 'miyokard', /^I21/);
    // The second press lands on whatever has moved to that place. It must not take out the other
    // diagnosis, which the body checked below still has to contain.
    await step(page, 'take the first one out with two presses', () =>
      page.getByRole('button', { name: /J45.*kaldır$/ }).dblclick(),
    );
    // The quotation marks have to come back unchanged from the service; the same text is looked
    // for after the cancelled change.
    await fill(page, 'Şikayet', 'Göğsüne "bıçak saplanmış" gibi');
    await press(page, 'Kaydet');
    await see(page, 'Kayıt işlemi başarılı.');
    await see(page, 'Dinamik Form');
    expectSent(
      service,
      'polyclinic/add/record',
      '"hastaTani":{"tani":{"id":',
      '"taniTipi":2',
      '"muayeneGecBaslamaNeden":null',
    );

    // "Kaydet" comes to stand under the finger.
    await step(page, 'press Düzenle twice', () => page.getByRole('button', { name: 'Düzenle' }).dblclick());
    // The field can only be filled if the double press has left the form open.
    await fill(page, 'Hikaye', 'Yarım saattir sürüyor.');
    await pressRefused(page, service, 'polyclinic/update/record');
    // Cancelling after the refusal has to bring back the stored record: the new story goes, the
    // saved complaint stays.
    await press(page, 'İptal');
    await gone(page, 'Yarım saattir sürüyor.');
    await see(page, 'Göğsüne "bıçak saplanmış" gibi');

    const id = lastId(service, 'polyclinic/get/record');
    // Each entry touches another part of the record: notes, day case, examination values, triage.
    // A comparison that skipped one of them would let the acceptance be taken back unseen.
    const written = [
      { birimSevk: { id, birimSevkDoktorNotlar: { hikaye: 'Sol koluna yayılıyor.' } } },
      { birimSevk: { id }, gunubirlikInfo: { gunubirlik: 1 } },
      { birimSevk: { id }, poliklinik: { kilo: 81.5 } },
      { birimSevk: { id }, triaj: 3 },
    ];
    // Presses and confirms only. The outcome is left to the caller, because it is a notice in some
    // places and a success in others.
    const takeBack = async () => {
      await press(page, 'Kabul İptal');
      await press(page, 'Evet');
    };
    // Every round needs the notice of the one before to be closed and the newer record loaded, so
    // that just its own entry is new. The story comes from the first entry and has to be there in
    // the later rounds too.
    for (const entry of written) {
      await service.colleague('polyclinic/update/record', entry);
      await takeBack();
      await see(page, /^Kayıt bu arada değişmiş/);
      await press(page, 'Tamam');
      await see(page, 'Sol koluna yayılıyor.');
    }
    // What a phone that wakes shows by itself hasn't been looked at yet.
    await putAway(page, () =>
      service.colleague('polyclinic/update/record', { birimSevk: { id }, poliklinik: { alkol: '0.4' } }),
    );
    await takeBack();
    await see(page, /^Kayıt bu arada değişmiş/);
    await press(page, 'Tamam');
    // The time that he waits goes on, and is no entry.
    const visit = (await service.colleague(`GET polyclinic/get/record/${id}`)) as { poliklinik: object };
    // The waiting time stands in two places, on the visit and within poliklinik. Both are set to
    // 12, so the prepared answer differs from the stored record in nothing else.
    const data = { ...visit, beklemeSuresi: 12, poliklinik: { ...visit.poliklinik, beklemeSuresi: 12 } };
    service.next({ path: 'polyclinic/get/record', kind: 'answer', body: { success: true, data } });
    await takeBack();
    await see(page, 'İşlemi başarılı.');
    await gone(page, 'Dinamik Form');
    await see(page, 'Kabul');

    // A colleague is quicker. What was typed is saved as a change of his examination.
    await press(page, 'Kabul');
    await pickDiagnosis(page, 'miyokard', /^I21/);
    await fill(page, 'Şikayet', 'Soğuk terliyor.');
    const notes = { hikaye: 'Bir saattir sürüyor.' };
    // The colleague's acceptance arrives while the user's form is still open, so the save that
    // follows can't be a first acceptance any more.
    await service.colleague('polyclinic/add/record', { birimSevk: { id, birimSevkDoktorNotlar: notes } });
    await press(page, 'Kaydet');
    await see(page, /^Kayıt bu arada değişmiş/);
    await press(page, 'Tamam');
    await press(page, 'Kaydet');
    await see(page, 'Dinamik Form');
    // The second save has to go to the update path and carry both texts: the complaint typed here
    // and the story of the colleague.
    expectSent(service, 'polyclinic/update/record', 'Soğuk terliyor.', 'Bir saattir sürüyor.');
    await takeBack();
    await gone(page, 'Dinamik Form');

    // Nobody is accepted twice because the answer got lost.
    await press(page, 'Kabul');
    await pickDiagnosis(page, 'miyokard', /^I21/);
    service.next({ path: 'polyclinic/add/record', kind: 'lost' });
    await press(page, 'Kaydet');
    await see(page, /^Yanıt alınamadı/);
    await press(page, 'Tamam');
    await see(page, 'Dinamik Form');
    // With the button gone, the acceptance that did reach the service can't be sent a second time
    // from this form.
    await gone(page, 'Kaydet');
  },
);

journey(
  'what is being written stays while others are looked at, and takes back nothing of theirs',
  async ({ page, service }) => {
    await openVisit(page, 'TAYFUN ÖZBEK', 'acil');
    // His record has the same id as all others under observation.
    await press(page, 'Kabul İptal');
    await see(page, 'WEB uygulama üzerinden işlem yapmalısınız!');
    await press(page, 'Düzenle');
    // This text is left unsaved while a second one is begun on the Acil tab. Both have to last
    // through the vital signs and the change of main tabs.
    await fill(page, 'Karar Tedavi', 'Adrenalin hazır tutulacak.');
    await press(page, 'Acil');
    await press(page, 'Düzenle');
    await fill(page, 'Müşahede Uzun Kalış Sebebi', 'Serviste boş yatak yok.');
    await press(page, 'Muayene');
    await seeAll(page, 'Vital Bulgular');
    await press(page, 'Geri');
    // Modüller comes last, as the form with the open texts is expected there.
    for (const name of ['Anasayfa', 'Modüller']) await page.getByRole('tab', { name }).click();

    // One entry for each of the two open forms: the story for the first, the end of the
    // observation for the second. Each save below is checked for the user's own text together with
    // the colleague's entry.
    await service.colleague('polyclinic/update/record', {
      birimSevk: {
        id: lastId(service, 'polyclinic/get/record'),
        birimSevkDoktorNotlar: { hikaye: 'Penisilin sonrası döküntü.' },
      },
      poliklinik: { musahadeCikisTarihi: '01.01.2026 10:00:00' },
    });
    await press(page, 'Kaydet');
    await see(page, 'Kayıt işlemi başarılı.');
    expectSent(service, 'polyclinic/update/record', 'Adrenalin hazır', 'Penisilin sonrası döküntü.');
    await press(page, 'Acil');
    await press(page, 'Kaydet');
    await gone(page, 'İptal');
    expectSent(service, 'polyclinic/update/record', 'Serviste boş yatak yok.', '"01.01.2026 10:00:00"');
  },
);

journey('an acceptance that a colleague takes back ends what is being written', async ({ page, service }) => {
  await openVisit(page, 'ENES KOÇ', 'acil');
  await press(page, 'Düzenle');
  const visit = `GET polyclinic/get/record/${lastId(service, 'polyclinic/get/record')}`;
  // A record is read by the id of its birimSevk but deleted by the id of its poliklinik, so it has
  // to be read first.
  const { poliklinik } = (await service.colleague(visit)) as { poliklinik: { id: number } };
  await service.colleague(`polyclinic/delete/record/${poliklinik.id}`);
  await press(page, 'Kaydet');
  await see(page, /^Kayıt bulunamadı/);
  await press(page, 'Tamam');
  await press(page, 'İptal');
  // Without an acceptance the tab has to go, once the user has given up the form.
  await gone(page, 'Acil');
  await service.colleague('polyclinic/add/record', {
    birimSevk: { id: lastId(service, 'polyclinic/get/record') },
  });
  // The screen still offers to accept although the colleague has done so by now. The press has to
  // lead to the accepted patient.
  await press(page, 'Kabul');
  await see(page, 'Acil');
  await see(page, 'Kabul İptal');
});

journey('an emergency patient is observed and then admitted to a ward', async ({ page, service }) => {
  await openVisit(page, 'ENES KOÇ', 'acil');
  await press(page, 'Acil');
  await press(page, 'Düzenle');
  await press(page, /^Müşahede Alındı:/);
  await press(page, 'Evet');
  // Saved without a reason on purpose; the rest of the observation is entered after the notice.
  await press(page, 'Kaydet');
  await see(page, 'Lütfen Müşahede Sebebi Giriniz!');
  await press(page, 'Tamam');
  await press(page, /^Müşahede Sebebi:/);
  await press(page, 'Takip');
  await press(page, /^Doktor:/);
  await fill(page, 'Doktor Ara', 'aksoy');
  await press(page, 'MURAT AKSOY');
  await press(page, /^Müşahede Birim:/);
  await press(page, 'ACİL MÜŞAHEDE');
  await press(page, /^Müşahede Yatak/);
  await press(page, /^Birim: ACİL MÜŞAHEDE/);
  await press(page, 'Kaydet');
  await see(page, 'Kayıt işlemi başarılı.');
  await see(page, /^Oda : /);
  // The day case was not ticked by hand in this journey, yet it has to be sent along with the
  // observation.
  expectSent(service, 'polyclinic/update/record', '"musahadeyeAlindi":1', '"gunubirlik":1');
  // The bed comes back with its unit.
  await press(page, 'Düzenle');
  // No bed is picked in this loop, so the room shown after it has to come from the earlier choice.
  for (const unit of ['ÇOCUK MÜŞAHEDE', 'ACİL MÜŞAHEDE']) {
    await press(page, /^Müşahede Birim:/);
    await press(page, unit);
  }
  await see(page, /^Oda : /);
  await press(page, 'İptal');

  await press(page, 'Yatış');
  await press(page, 'Düzenle');
  // The day case was sent as 1 with the observation, so this press takes it off before the loop.
  await tick(page, 'Günübirlik Yatış:');
  // The day case goes on with an admission. Without one it is over, as it was before the tick.
  const dayCase = page.getByRole('checkbox', { name: 'Günübirlik Yatış:' });
  // Three presses turn the admission on, off and on, and the day case has to follow as true,
  // false, true. The odd number leaves the admission on for the save below.
  for (const goesOn of [true, false, true]) {
    await tick(page, 'Yatış:');
    if ((await dayCase.isChecked()) !== goesOn) throw new Error(`the day case is wrong: ${!goesOn}`);
  }
  await press(page, 'Kaydet');
  await see(page, 'Lütfen tahmini yatış nedenini giriniz.');
  await press(page, 'Tamam');
  await press(page, /^Yatış Nedeni/);
  await press(page, 'Tıbbi tedavi');
  await fill(page, 'Tahmini yatış süresi(Gün):', '3');
  await press(page, /^Yatış Verilen Birim:/);
  await fill(page, 'Yatış Verilen Birim', 'kadın doğum');
  await press(page, 'KADIN DOĞUM KLİNİĞİ');
  await press(page, 'VTE Risk Durumu Algoritması');
  await see(page, 'Genel bilgidir; hastanenin onaylı talimatı değildir.');
  await press(page, 'Kapat');
  // The first ward served to open the risk guide. It is replaced here, and the question before
  // saving has to name the new one.
  await press(page, /^Yatış Verilen Birim:/);
  await fill(page, 'Yatış Verilen Birim', 'ortopedi');
  await press(page, 'ORTOPEDİ KLİNİĞİ');
  await press(page, 'Kaydet');
  await see(page, 'ENES KOÇ hastasının ORTOPEDİ KLİNİĞİ birimine yatış verilmesini onaylıyor musunuz?');
  await press(page, 'Evet');
  await see(page, 'Düzenle');
  // The length of stay goes out as text, "3", while the two flags are numbers.
  expectSent(service, 'polyclinic/update/record', '"yatis":1', '"yatisSuresi":"3"', '"gunubirlik":1');

  await press(page, 'Acil');
  await press(page, 'Düzenle');
  // A requested admission closes the way back to an observation, so the form answers with this
  // notice.
  await see(page, 'Yatış isteği bulunmaktadır. Mobil uygulamadan müşahede işlemi yapılamaz.');
});

journey(
  'a forensic case is told of its form, and is kept for the day all the same',
  async ({ page, service }) => {
    await openVisit(page, 'NAZLI ÇINAR', 'acil');
    await press(page, 'Yatış');
    // The notice about the form appears on opening and again on saving, and stops neither. The
    // entries are made in the first round only.
    for (const button of ['Düzenle', 'Kaydet']) {
      await press(page, button);
      await see(page, /^Tanı kodu için form zorunluluğu bulunmaktadır/);
      await press(page, 'Tamam');
      if (button === 'Kaydet') continue;
      // An admission that is dropped again leaves nothing behind.
      await tick(page, 'Yatış:');
      await press(page, /^Yatış Verilen Birim:/);
      await fill(page, 'Yatış Verilen Birim', 'ortopedi');
      await press(page, 'ORTOPEDİ KLİNİĞİ');
      await tick(page, 'Yatış:');
      await tick(page, 'Günübirlik Yatış:');
    }
    await see(page, 'Düzenle');
    const visit = `GET polyclinic/get/record/${lastId(service, 'polyclinic/get/record')}`;
    const { birimSevk } = (await service.colleague(visit)) as { birimSevk: { birim: { id: number } } };
    const { gunubirlikInfo, yatisInfo } = lastSent(service, 'polyclinic/update/record');
    // The day case has to name the unit of the visit itself, and not the ward that was chosen and
    // dropped above.
    expectFields(gunubirlikInfo, { gunubirlik: 1, birim: { id: birimSevk.birim.id } });
    expectFields({ yatisInfo }, { yatisInfo: {} });
  },
);
