/*
 * Gives drugs in both ways the application offers: from a patient's list of doses, and at the
 * bedside, where bag and drug are verified by their codes. The page's clock is set before the
 * patient or module is opened, since the doses on offer depend on the hour. Questions and failures
 * are queued in the service right before the press that meets them. Whether a dose was really
 * given is judged by the requests for `eOrderTreatmentApply`, because a message on the screen
 * doesn't prove it. Only the bodies sent tell on which day a dose was recorded and which pack code
 * was saved.
 */
import type { Page } from 'playwright-core';
import { createClock } from '../local-service/engine/clock';
import { type PlannedDose, progressOf } from '../src/core/records/plannedDose';
import {
  asked,
  back,
  expectSent,
  fill,
  gone,
  journey,
  openModule,
  press,
  putAway,
  type Service,
  save,
  see,
  step,
  tick,
} from './harness';
import { openPatient } from './patient';

/** The drugs of process number 24000002. */
const ASPIRIN = '8695400000211';
/**
 * Used alone at the bedside, and as a part of the longer pack code in the last journey.
 */
const LOW_HEPARIN = '8695400000198';

/**
 * Shared by the journey that makes this list fail and the one in which a colleague reads it.
 */
const BAG = 'clinic/list/orderMedicineConfirmations';

/** The next check of a treatment brings a question about interactions. */
const askOnce = (service: Service) =>
  service.next({
    path: 'stock/get/eOrderTreatmentApplyCheck',
    kind: 'question',
    messageType: 'GUIDE',
    inputKey: '{"key":"1"}',
    message: '{"data":[{"ilac":"VARFARİN","etkilesimTuru":2}]}',
  });

/** At night the application would ask about the doses of another one. */
const byDay = (page: Page) => page.clock.install({ time: new Date().setHours(14, 0, 0, 0) });

async function openDoses(page: Page) {
  // Must come first: a clock that is installed after the list has loaded would leave the doses of
  // the real hour on view.
  await byDay(page);
  await openPatient(page, '24000002');
  await press(page, 'Order');
  await press(page, 'İlaç Uygulama');
  await see(page, 'PANTOPRAZOL 40 MG FLAKON');
}

/** Names the signed-in nurse at the bedside, then the patient by the bracelet. */
async function openBedside(page: Page, processNumber: string) {
  await openModule(page, 'Klinik', 'Tedavi Doğrulama & Uygulama');
  // A number that isn't the nurse's own card is refused first. Only the signed-in user's card
  // opens the next step.
  await fill(page, 'TC Kimlik No', '11111111111');
  await see(page, /Oturum açılan kullanıcısının kartı/);
  await press(page, 'Tamam');
  // The application keeps the card number of its user in `localStorage`, so the journey needs no
  // number of its own. When it is missing, the field is left empty and the step fails.
  const card = await page.evaluate(() => localStorage.getItem('@personelPdksKartNo'));
  await fill(page, 'TC Kimlik No', card ?? '');
  await page.keyboard.press('Enter');
  await fill(page, 'İşlem No', processNumber);
  await press(page, 'Sorgula');
  await see(page, 'Poşet Barkodu');
}

journey(
  'a nurse gives doses from the list; what the service refuses is planned anew',
  async ({ page, service }) => {
    await openDoses(page);
    await press(page, /PANTOPRAZOL/);
    await tick(page, /PANTOPRAZOL/);
    // The other orders stay closed.
    await gone(page, 'Lüzum Hali:');
    await press(page, 'TEDAVİ UYGULA');
    await fill(page, 'Açıklama', 'Yavaş verildi');
    await press(page, 'Uygula');
    await gone(page, 'Uygulama Formu');
    await see(page, /PANTOPRAZOL/);

    await press(page, /POTASYUM/);
    await tick(page, /POTASYUM/);
    await press(page, 'TEDAVİ UYGULA');
    // The service turns the dose down at its check. The application then offers to change the
    // plan, and only after that the form for giving it.
    await see(page, 'Son 24 saatte potasyum düzeyi bakılmamış.');
    await press(page, 'Tamam');
    await see(page, 'Toplu Plan Detay Bilgi Değiştirme Formu');
    // The first "Uygula" confirms the changed plan, the second gives the dose.
    await press(page, 'Uygula');
    await see(page, 'Uygulama Formu');
    await press(page, 'Uygula');
    await gone(page, 'Uygulama Formu');
    // Asking for this path also finds the checks, whose path goes on with `Check`. Without them
    // one request is left for each dose given: pantoprazole and potassium.
    const given = service
      .requests('stock/get/eOrderTreatmentApply')
      .filter(({ path }) => !path.endsWith('Check'));
    if (given.length !== 2) throw new Error(`${given.length} doses were given`);

    // Why a dose waits stays with it when only its hour is explained.
    await press(page, /PARASETAMOL/);
    // The drug has several doses, so the hour is part of the pattern.
    await tick(page, /PARASETAMOL.* 16:00/);
    await press(page, 'Tedavi Erteleme');
    await fill(page, 'Açıklama', 'Endoskopide');
    await save(page, 'Tamam');
    await tick(page, /PARASETAMOL.* 16:00/);
    await press(page, /^Plan Bilgi Detay/);
    await fill(page, 'Planlanan saat açıklama', 'Dönünce');
    await press(page, 'Tamam');
    await gone(page, 'Plan Bilgi Değiştir Notu');
    // Both texts must be in the update: the reason for the delay, given first, and the note on the
    // hour, typed later. An update with the new note alone would wipe out the reason.
    expectSent(service, 'stock/update/eOrderPlanDetail', '"ertelemeNotu":"Endoskopide"', 'Dönünce');
  },
);

journey(
  'a night’s list turns to the new day; what was given before midnight is recorded there',
  async ({ page, service }) => {
    const { day } = createClock();
    // Minute -10 of today is 23:50 of yesterday. Started that way round, the page comes to the
    // real today after midnight, which is the day the service works with.
    await page.clock.install({ time: new Date().setHours(0, -10, 0, 0) });
    await openPatient(page, '24000002');
    await press(page, 'Order');
    await press(page, 'İlaç Uygulama');
    const LIST = 'stock/list/eorderPracticesSorted';
    // Opening the list has already asked for it, so the request at midnight is the next one after
    // this count.
    const before = service.requests(LIST).length;
    // Twenty minutes, from 23:50 to 00:10.
    await page.clock.fastForward('20:00');
    await asked(service, LIST, before + 1);
    expectSent(service, LIST, `${day()} 00:00:00`, `${day()} 23:59:59`);

    // The step ends with the new day's doses; until then those of the evening stay.
    await see(page, /PANTOPRAZOL/);
    await press(page, /PANTOPRAZOL/);
    await tick(page, /PANTOPRAZOL/);
    await press(page, 'TEDAVİ UYGULA');
    await press(page, 'Order Uygulama Saati');
    // At 00:10 the time 23:45 would still lie ahead on the new day, so it has to be understood as
    // yesterday's.
    await fill(page, 'Saat', '23');
    await fill(page, 'Dakika', '45');
    // The first press closes the choice of the time, the second gives the dose.
    await press(page, 'Uygula');
    await press(page, 'Uygula');
    await gone(page, 'Uygulama Formu');
    // `day(-1)` is the day before the service's today. The seconds are left open, as the form
    // doesn't ask for them.
    expectSent(service, 'stock/get/eOrderTreatmentApply', `"uygulamaSaati":"${day(-1)} 23:45:`);
  },
);

journey(
  'at the bedside only this patient’s bag and drugs are taken, and a question holds the dose back',
  async ({ page, service }) => {
    await openBedside(page, '24000002');
    await see(page, 'EMİNE KARATAŞ');
    // The part before the `X` is the process number. This bag belongs to another patient and is
    // refused, the next one is this patient's.
    await fill(page, 'Poşet Barkodu', '24000003X1');
    await see(page, /işlem no bilgisi ile İşlem Numarası örtüşmüyor/);
    await press(page, 'Tamam');
    await fill(page, 'Poşet Barkodu', '24000002X1');
    await see(page, /ASETİLSALİSİLİK/);

    // A hand reader types letter by letter, and may end with the return key. It is known by its speed, which a busy
    // computer doesn't reach: the page's clock stands still meanwhile.
    const read = (code: string) =>
      step(page, `read ${code}`, () =>
        page.evaluate(async (letters) => {
          // The original is kept and put back after the last letter. With a fixed `now`, the time
          // measured between two letters is 0, however slow the computer is.
          const { now } = Date;
          const moment = now();
          Date.now = () => moment;
          for (const letter of letters) {
            const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true });
            // `insertText` types into the focused field and raises its input events, as real
            // typing does. The return key enters no text, so it is sent as a key event that
            // bubbles up to the page's listeners.
            if (letter === '\n') document.activeElement?.dispatchEvent(enter);
            else document.execCommand('insertText', false, letter);
            // Gives the page a turn after each letter, so that it handles them one by one.
            await new Promise((next) => setTimeout(next));
          }
          Date.now = now;
        }, code),
      );
    // `read` types wherever the focus is, so the field is chosen once beforehand. The later codes
    // rely on the application keeping the focus there.
    await step(page, 'choose the drug field', () =>
      page.getByLabel('İlaç / Karışım Barkodu ile Doğrula').click(),
    );
    await read('8695400000999');
    await see(page, /Okutulan Barkod Nolu İlaç Bulunmamaktadır/);
    await press(page, 'Tamam');
    await read(`${ASPIRIN}\n`);
    await step(page, 'the verified dose comes into sight, and the next drug can be read', () =>
      page.waitForFunction(() => {
        const [dose] = [...document.querySelectorAll('[aria-label^="ASETİLSALİSİLİK"]')];
        // A dose that isn't in the page counts as infinitely low, so the wait goes on until it is
        // there and within the window.
        const lowest = dose?.getBoundingClientRect().bottom ?? Number.POSITIVE_INFINITY;
        return lowest < innerHeight && document.activeElement?.tagName === 'INPUT';
      }),
    );
    await press(page, /ASETİLSALİSİLİK/);
    await see(page, 'ELİF YILDIRIM');

    await press(page, 'UYGULA');
    await see(page, 'Kanama riski belirgin olarak artar.');
    await press(page, 'Hayır');
    await gone(page, 'İlaç Etkileşim Rehberi');
    // A function, because the requests are counted twice: none after "Hayır", and one at the end.
    const given = () =>
      service.requests('stock/get/eOrderTreatmentApply').filter(({ path }) => !path.endsWith('Check'));
    if (given().length > 0) throw new Error('a dose was given against the nurse’s answer');
    await press(page, 'UYGULA');
    // The first request for the bag after the dose is given will fail. Queued earlier, it could
    // hit another read of the list.
    service.next({ path: BAG, kind: 'error' });
    await press(page, 'Evet');
    // The dose counts as given although the list couldn't be read again. The two results must be
    // told apart, or the nurse might give it twice.
    await see(page, 'Uygulama işlemi başarılı');
    await press(page, 'Tamam');
    await see(page, 'Tekrar Dene');
    // The field still holds this very code, so it is emptied first for the text to change.
    await fill(page, 'Poşet Barkodu', '');
    await fill(page, 'Poşet Barkodu', '24000002X1');
    await gone(page, 'Tekrar Dene');
    await see(page, 'SEFTRİAKSON 1 G FLAKON');
    // Reading the bag again must repeat only the list, never the dose.
    if (given().length !== 1) throw new Error(`the dose was given ${given().length} times`);
  },
);

journey(
  'a dose that a colleague has given while the phone was away over midnight isn’t offered again',
  async ({ page, service }) => {
    // An hour is added below, which leads from 23:40 to 00:40 of the next day.
    await page.clock.install({ time: new Date().setHours(23, 40, 0, 0) });
    await openBedside(page, '24000002');
    await fill(page, 'Poşet Barkodu', '24000002X1');
    await fill(page, 'İlaç / Karışım Barkodu ile Doğrula', ASPIRIN);
    await press(page, /ASETİLSALİSİLİK/);
    // Matches the button as a whole and in capitals, so that no longer text with this word is
    // taken for it.
    await see(page, /^UYGULA$/);
    await putAway(page, async () => {
      const doses = (await service.colleague(BAG)) as PlannedDose[];
      // The application's own `progressOf` picks the doses, so that the colleague gives just those
      // the page now offers: verified, but not yet given.
      const eorderPlanDetayList = doses.filter((dose) => progressOf(dose) === 'verified');
      await service.colleague('stock/get/eOrderTreatmentApply', { eorderPlanDetayList });
      await page.clock.fastForward('01:00:00');
    });
    // No press comes before this: coming back must be enough to have the list renewed.
    await gone(page, /^UYGULA$/);
  },
);

journey('at the bedside Back leads from a pack’s code to the bag', async ({ page }) => {
  await byDay(page);
  await openBedside(page, '24000002');
  await fill(page, 'Poşet Barkodu', '24000002X2');
  await press(page, /ENOKSAPARİN/);
  await fill(page, 'İlaç / Karışım Barkodu ile Doğrula', LOW_HEPARIN);
  await press(page, 'UYGULA');
  // This drug needs its pack read as well, so the first code alone doesn't give the dose and leads
  // to the list of packs.
  await see(page, 'Karekod doğrulaması yapılmış');
  await press(page, /ENOKSAPARİN 4000 IU ENJEKTÖR/);
  await see(page, 'Karekod Okut');
  await back(page);
  await see(page, 'Poşet Barkodu');
});

journey('a drug with mandatory codes is given once its pack has been read', async ({ page, service }) => {
  await openDoses(page);
  await press(page, /ENOKSAPARİN/);
  await tick(page, /ENOKSAPARİN.* 20:00/);
  // Queued for one check only. Giving the dose checks again, so the question has to be queued a
  // second time below.
  askOnce(service);
  await press(page, 'Karekod Doğrula');
  await press(page, 'Evet');
  await see(page, 'Karekod Listesi');
  await press(page, /ENOKSAPARİN 4000 IU ENJEKTÖR/);
  await press(page, 'Karekod Okut');
  await fill(page, 'Barkod', '010869540000013621A17');
  await press(page, 'Tamam');
  await see(page, 'Karekod doğrulama hatası');
  await press(page, 'Tamam');
  await press(page, 'Karekod Okut');
  await fill(page, 'Barkod', `010${LOW_HEPARIN}21AB12\u001d1728063010P7`);
  await press(page, 'Tamam');
  await see(page, 'Karekod Başarıyla Okutuldu');
  await save(page);
  askOnce(service);
  await press(page, 'Uygula');
  await press(page, 'Evet');
  await see(page, 'Uygulama Formu');
  await press(page, 'Uygula');
  await see(page, 'PANTOPRAZOL 40 MG FLAKON');
  // The control character is left out of what is saved: `21AB12` is followed directly by
  // `1728063010P7`. When nothing was sent, `code` is undefined and the journey fails as well.
  const [code] = service.requests('stock/update/stockQrCodes').map(({ body }) => JSON.stringify(body));
  if (!code?.includes(`"010${LOW_HEPARIN}21AB121728063010P7"`)) throw new Error(`saved: ${code}`);
});
