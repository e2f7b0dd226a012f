/*
 * Takes a browser page through a patient's assessment form: its numbered pages are filled, saved,
 * read back, corrected and deleted, and medicines and measurements are added to a ticked
 * assessment. A journey goes on from the screen its last press has left, so the order of steps
 * matters. Where a special answer is needed, the service is told before the press that asks for
 * it. Results are checked on the screen and, in the psychiatric journey, in the body that was sent
 * as well.
 */
import type { Page } from 'playwright-core';
import {
  expectFields,
  fill,
  gone,
  journey,
  lastId,
  lastSent,
  press,
  pressRefused,
  remove,
  save,
  see,
  step,
  tick,
} from './harness';
import { openPatient, pressNewest, seeAll } from './patient';

const EMINE = '24000002';
/**
 * Opened only by the journey that counts five pages; the first two journeys count eight.
 */
const IN_PSYCHIATRY = '24000055';

/**
 * Ends at the patient's list of assessments. The psychiatric journey doesn't use it, because it
 * has a message to close on the way and adds its form from the group's own button.
 */
async function openAssessments(page: Page, patient = EMINE) {
  await openPatient(page, patient);
  await press(page, 'Hasta Tanılama');
  await seeAll(page, 'Hasta Tanılama');
}

journey('an assessment outlives a refusal, is corrected and deleted', async ({ page, service }) => {
  await openAssessments(page);
  // Ticks an older row on purpose: once the new assessment is saved, the button for received
  // medicines must be disabled again, which shows that the tick is gone.
  await tick(page, '1. satır');
  await press(page, 'Yeni Tanılama Formu Ekle');
  await see(page, 'Sayfa 1/8');
  await fill(page, 'Hasta Yakını', 'Kızı Fatma');
  // getByText also matches part of a text, and a click fails on several matches, so the search
  // stays within this question's group.
  await step(page, 'find an oedema', () =>
    page.getByRole('group', { name: 'Ödem Yeri Tipi' }).getByText('Var').click(),
  );
  for (const next of [2, 3, 4]) {
    await press(page, 'İlerle');
    await see(page, `Sayfa ${next}/8`);
  }
  await press(page, 'Cilt Değerlendirme');
  await press(page, 'Peteşi');
  await press(page, 'Kapat');
  await fill(page, 'Peteşi Değerlendirme', 'Her iki bacakta');

  // The refused request must leave the form as it was typed, so the note is looked for before the
  // same button is pressed again.
  await pressRefused(page, service, 'nurse/create/nursePatientDiagnosis', 'Bitir');
  await see(page, 'Her iki bacakta');
  await save(page, 'Bitir');
  await step(page, 'find no older assessment ticked', () =>
    page.getByRole('button', { name: 'Hastadan Teslim Alınan İlaçlar', disabled: true }).waitFor(),
  );

  await pressNewest(page);
  await see(page, 'Kızı Fatma');
  await see(page, 'Ödem Varlığı');
  await see(page, 'Peteşi');
  await press(page, 'Düzenle');
  await fill(page, 'Hasta Yakını', 'Oğlu Murat');
  await save(page, 'Güncelle');
  await see(page, 'Oğlu Murat');
  // Only the relative was changed; the finding chosen on page 4 has to survive the update.
  await see(page, 'Peteşi');
  await remove(page);
  await pressNewest(page);
  // The newest record is now another one. Its label is awaited first, since a name is also absent
  // from a page that hasn't loaded.
  await see(page, 'Kullandığı Dil');
  await gone(page, 'Oğlu Murat');
});

journey(
  'a list that hangs holds no assessment up, and no finding without a name is offered',
  async ({ page, service }) => {
    const HEART = 'HemsireHastaTanilamaKardiyovaskulerTipi';
    const names = { 0: null, 1: 'Normal', 2: 'Taşikardi' };
    // Object.entries gives the keys as text, and Number turns them back: the ids are 0, 1 and 2,
    // the first with a null name.
    const data = Object.entries(names).map(([id, adi]) => ({ id: Number(id), adi }));
    service.next({ path: `system/list/enumByType/${HEART}`, kind: 'answer', body: { success: true, data } });
    // The returned function releases the answer. It is called at the very end, so the whole form
    // is used while this list is still awaited.
    const answer = service.hold('system/list/enumByType/HemsireHastaTanilamaAlerji');
    await openAssessments(page);
    await press(page, 'Yeni Tanılama Formu Ekle');
    for (const next of [2, 3, 4]) {
      await press(page, 'İlerle');
      await see(page, `Sayfa ${next}/8`);
    }
    // Only visible boxes count. Unlike a click, count() takes the number of the moment and doesn't
    // wait.
    const offered = (count: number) =>
      step(page, `${count} offered`, async () => {
        const found = await page.getByRole('checkbox').filter({ visible: true }).count();
        if (found !== count) throw new Error(`${found} are`);
      });
    await press(page, 'Kardiyovasküler Tipi');
    // Three findings were answered, one of them nameless, which leaves two. Choosing "Normal" then
    // leaves only its own box, so it has to be taken back before "Taşikardi" can be chosen.
    await offered(2);
    await press(page, 'Normal');
    await offered(1);
    await press(page, 'Normal');
    await press(page, 'Taşikardi');
    await press(page, 'Kapat');
    await see(page, 'Taşikardi');
    answer();
  },
);

journey(
  'in psychiatry a "no" stays an answer, beside what a colleague has found',
  async ({ page, service }) => {
    const UPDATE = 'nurse/update/nursePatientDiagnosis';
    const change = {
      collection: 'organisationParams',
      find: { alan: 'HEMSIRELIK7' },
      set: { deger: 'EVET' },
    };
    await fetch(`${service.url}/control/change`, { method: 'POST', body: JSON.stringify(change) });
    // Serves the new form and the correction alike, as both start on page 1 and have the questions
    // on page 5.
    const toTheQuestions = async () => {
      for (const next of [2, 3, 4, 5]) {
        await press(page, 'İlerle');
        await see(page, `Sayfa ${next}/5`);
      }
    };
    const answer = (question: string, words: string) =>
      step(page, `${question} ${words}`, () =>
        page.getByRole('group', { name: question }).getByText(words, { exact: true }).click(),
      );
    // The record that names the unit is refused at first: the form asks for it again.
    service.next({ path: 'clinic/get/clinicRecord', kind: 'error', errorMessage: 'Meşgul.' });
    await openPatient(page, IN_PSYCHIATRY);
    await press(page, 'Tamam');
    await press(page, 'Hasta Tanılama');
    await step(page, 'add an assessment', () =>
      page.getByRole('group', { name: 'Hasta Tanılama' }).getByRole('button', { name: 'Ekle' }).click(),
    );
    await toTheQuestions();
    await answer('Suicid Düşüncesi Var Mı?', 'Evet');
    await fill(page, 'Açıklama', 'İlaç biriktirmiş');
    // Changing the answer to "Hayır" has to drop the note typed under "Evet", yet send the answer
    // itself as 0 instead of leaving it out.
    await answer('Suicid Düşüncesi Var Mı?', 'Hayır');
    await save(page, 'Bitir');
    expectFields(lastSent(service, 'nurse/create/nursePatientDiagnosis').hemsireHastaTanilama, {
      psikiyatriSuicidGirisimi: 0,
      psikiyatriSuicidGirisimiAciklama: undefined,
    });

    await pressNewest(page);
    await see(page, 'Suicid Düşüncesi Var Mı?');
    await see(page, 'Hayır');
    await press(page, 'Düzenle');
    await toTheQuestions();
    await step(page, 'find the answer', () =>
      page
        .getByRole('group', { name: 'Suicid Düşüncesi Var Mı?' })
        .getByRole('checkbox', { name: 'Hayır', checked: true })
        .waitFor(),
    );
    // A colleague stores the same record with gormeList [1] while this form is already open for
    // correction. The update must carry that finding besides the old 0 and the new 1, or it would
    // wipe out the colleague's work.
    const stored = lastSent(service, 'nurse/create/nursePatientDiagnosis').hemsireHastaTanilama as object;
    const id = lastId(service, 'nurse/get/nursePatientDiagnosis');
    await service.colleague(UPDATE, { hemsireHastaTanilama: { ...stored, id, gormeList: [1] } });
    await answer('Eşyalara Zarar Verme İsteği?', 'Evet');
    await save(page, 'Güncelle');
    expectFields(lastSent(service, UPDATE).hemsireHastaTanilama, {
      psikiyatriSuicidGirisimi: 0,
      psikiyatriEsyalaraZarar: 1,
      gormeList: [1],
    });
  },
);

journey('what a patient hands over and measures is kept with the assessment', async ({ page }) => {
  await openAssessments(page);
  await tick(page, '1. satır');
  await press(page, 'Hastadan Teslim Alınan İlaçlar');
  await press(page, 'Yeni İlaç Ekle');
  await press(page, 'E-Order Kendi İlaçları');
  await fill(page, 'Arama', 'KOLŞ');
  await press(page, 'KOLŞİSİN 0,5 MG TABLET');
  await fill(page, '*Miktar', '12,5');
  await fill(page, '* Teslim Eden', 'Kızı Fatma');
  // Saved without the expiry date on purpose: the message has to name that field, and what was
  // typed before must still be there afterwards.
  await press(page, 'Kaydet');
  await see(page, '[* Son Kullanma Tarihi,]');
  await press(page, 'Ok');
  await press(page, '* Son Kullanma Tarihi');
  await press(page, 'Uygula');
  await save(page);
  await see(page, '12,5');
  await tick(page, 'KOLŞİSİN 0,5 MG TABLET');
  await press(page, 'Sil');
  await press(page, 'Evet');
  await gone(page, '12,5');

  await press(page, 'Geri');
  await press(page, 'Hasta Gelişim Bilgisi');
  await press(page, 'Yeni Kayıt');
  await fill(page, '* Boy (cm)', '170');
  await fill(page, '* Kilo (kg)', '70,5');
  await save(page);
  // The index is the weight over the square of the height in metres: 70.5 / (1.7 × 1.7) = 70.5 /
  // 2.89 = 24.394, shown as 24,39.
  await see(page, '24,39');
});
