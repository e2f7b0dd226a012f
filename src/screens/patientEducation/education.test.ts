/*
 * Checks how education entries are ordered, edited, merged and turned into request bodies, with no
 * screen or service involved. Most tests start from `entry`, a stored record with topics 30 and
 * 31. Its rows pass from `taughtOf` through `updateData` to `bodyOf` or `taughtOver`, the same
 * functions that the form uses.
 */
import {
  bodyOf,
  type EducationRecord,
  inOrder,
  isTaught,
  situationOf,
  taughtInDoubt,
  taughtOf,
  taughtOver,
  updateData,
} from './education';

/**
 * A topic without a group gets an empty object as its parent, since `isGroup` goes by the missing
 * id and not by a missing parent.
 */
const topic = (id: number, siraNo: number, group?: { id: number; siraNo: number }) => ({
  ...{ id, siraNo, adi: `${id}` },
  ustDinamikHastaEgitim: group ?? {},
});

test('each group stands above its topics, whatever the ids', () => {
  const rights = { id: 50, siraNo: 1 };
  const drugs = { id: 2, siraNo: 2 };
  // The groups come last in the input, so the sort has to lift them above their topics.
  const topics = [
    ...[topic(9, 1, rights), topic(3, 2, rights), topic(1, 1, drugs), topic(60, 2, drugs)],
    ...[topic(50, 1), topic(2, 2)],
  ];
  // Group 50 leads because its `siraNo` is 1 against 2. Inside a group the id decides: 3 stands
  // before 9 although its `siraNo` is the higher one.
  expect(inOrder(topics).map(({ id }) => id)).toEqual([50, 3, 9, 2, 1, 60]);
});

const nurse = { id: 7, kimlik: { adiSoyadi: 'Elif Yıldırım' } };
/**
 * Covers both forms of an absent person, an empty object in topic 30 and null in topic 31. Both
 * have to be sent as null.
 */
const entry = {
  dinamikHastaEgitimGiris: {
    id: 5,
    tarih: '01.02.2027 08:00:00',
    egitimDurumu: 3,
    ogrenmeEngeli: 1,
    birimSevk: { id: 41 },
  },
  dinamikHastaEgitimGirisDetayList: [
    { id: 1, dinamikHastaEgitim: { id: 30 }, egitimAlan: 2, personel: nurse, ikinciEgitimPersonel: {} },
    { id: 2, dinamikHastaEgitim: { id: 31 }, geriBildirim: 4, personel: null },
  ],
} as EducationRecord;

/**
 * A topic as it is sent with nothing entered. The codes are 0 here, while the form's inputs hold
 * null for them.
 */
const blank = {
  ...{ egitimAlan: 0, egitimZamani: 0, ogrenmeYontemi: 0, egitimiVeren: 0, geriBildirim: 0, aciklama: '' },
  ...{ personel: null, ikinciEgitimTarihi: '', ikinciEgitimPersonel: null },
  ...{ ucuncuEgitimTarihi: '', ucuncuEgitimPersonel: null },
};
/**
 * Time and stay differ from those in `entry`, so a body shows which of the two was taken.
 */
const opened = { openedAt: '05.02.2027 09:00:00', referralId: 42 };

test('a changed entry keeps its own id, time and stay; the topic changed last stands last', () => {
  const taught = updateData(taughtOf(entry), 30, { aciklama: 'Tekrar edildi' });
  // The stored `ogrenmeEngeli` of 1 stays beside `egitimDurumu` 3 because the user changed
  // neither. In the last test the 1 is new and becomes 0. Of the nurse only the id is sent.
  expect(bodyOf({ ...opened, entry, situation: situationOf(entry), taught })).toEqual({
    dinamikHastaEgitimGiris: {
      ...{ id: 5, tarih: '01.02.2027 08:00:00', birimSevk: { id: 41 }, egitimDurumu: 3, ogrenmeEngeli: 1 },
      ...{ mevcutYasamKosullari: 0, mevcutYasamKosullariAciklama: '' },
    },
    dinamikHastaEgitimGirisDetayList: [
      { ...blank, dinamikHastaEgitim: { id: 31 }, geriBildirim: 4 },
      {
        ...blank,
        ...{ dinamikHastaEgitim: { id: 30 }, egitimAlan: 2, personel: { id: 7 }, aciklama: 'Tekrar edildi' },
      },
    ],
    silinecekDinamikHastaEgitimGirisDetayIdList: [],
  });
});

test('what is taken back after an answer that got lost is taken back in the entry, too', () => {
  const before = taughtOf(entry);
  const sent = updateData(updateData(before, 30, { egitimAlan: 3 }), 32, { aciklama: 'Anlatıldı' });
  const back = updateData(updateData(sent, 30, { egitimAlan: 2 }), 32, { aciklama: '' });
  // A colleague has changed a topic that nobody touched here.
  const newest = updateData(sent, 31, { aciklama: 'Yarın' });
  // Topic 30 went from 2 to 3 and back to 2. Measured from `before` alone it would count as
  // unchanged, and the 3 in `newest` would stay; the rows in doubt make the 2 count as a change.
  const texts = taughtOver(newest, taughtInDoubt(before, sent), back).map(({ topicId, inputs }) => [
    topicId,
    inputs.egitimAlan,
    inputs.aciklama,
  ]);
  // Topics 30 and 32 are laid over in turn and each moves to the end, which leaves the untouched
  // 31 first.
  expect(texts).toEqual([
    [31, null, 'Yarın'],
    [30, 2, ''],
    [32, null, ''],
  ]);
});

test('a pasted topic leaves nothing of the former one, and a code of 0 shows as none', () => {
  // Starting from no rows, `updateData` fills in the blank topic, so the source has all fields and
  // not just `aciklama`.
  const [source] = updateData([], 32, { aciklama: 'Anlatıldı' });
  const pasted = updateData(taughtOf(entry), 30, source?.inputs ?? {}).at(-1);
  expect(pasted?.inputs).toEqual(source?.inputs);
  expect(pasted?.inputs.egitimAlan).toBeNull();
});

test('a topic of which everything has been taken out again is not taught', () => {
  const pasted = { aciklama: 'Anlatıldı', egitimAlan: 2, personel: { id: 7 }, personelAdiExclude: 'Elif' };
  const taught = updateData([], 31, pasted);
  // The name has to be emptied with the person, since `isTaught` compares it as well. The emptied
  // row itself remains in the list.
  const emptied = { aciklama: '', egitimAlan: null, personel: null, personelAdiExclude: '' };
  expect([taught, updateData(taught, 31, emptied)].map((rows) => rows.some(isTaught))).toEqual([true, false]);
});

test('a topic that a colleague has taken out stays out, unless the user has changed it', () => {
  const opened = taughtOf(entry);
  // Topic 30 is missing from the newest rows, as if a colleague had removed it.
  const newest = opened.filter(({ topicId }) => topicId === 31);
  const over = (now: typeof opened) => taughtOver(newest, opened, now);
  expect(over(opened)).toEqual(newest);
  // The restored topic is appended, hence second. Its `egitimAlan` of 2 comes from the user's
  // rows, as the newest ones have nothing left to lay the change over.
  const [, back] = over(updateData(opened, 30, { aciklama: 'Tekrar edildi' }));
  expect(back).toMatchObject({ topicId: 30, inputs: { egitimAlan: 2, aciklama: 'Tekrar edildi' } });
});

test('a new entry bears the time it was opened; an existing one without its id is never sent', () => {
  const taught = updateData([], 31, { egitimAlan: 1 });
  expect(bodyOf({ ...opened, situation: situationOf({}), taught })).toMatchObject({
    dinamikHastaEgitimGiris: { id: null, tarih: '05.02.2027 09:00:00' },
    dinamikHastaEgitimGirisDetayList: [{ ...blank, dinamikHastaEgitim: { id: 31 }, egitimAlan: 1 }],
    silinecekDinamikHastaEgitimGirisDetayIdList: [0],
  });
  // An empty `entry` still means a change, so the missing id throws. Sent as null, it would look
  // like the id of a new entry.
  expect(() => bodyOf({ ...opened, entry: {}, situation: {}, taught })).toThrow();
});

test('a level of education takes the place of what keeps the patient from learning', () => {
  // There is no stored entry, so the 1 counts as newly entered. With a level of education chosen
  // its field is hidden, and it goes out as 0.
  const situation = { ...situationOf({}), ogrenmeEngeli: 1, egitimDurumu: 3 };
  expect(bodyOf({ ...opened, situation, taught: [] }).dinamikHastaEgitimGiris).toMatchObject({
    egitimDurumu: 3,
    ogrenmeEngeli: 0,
  });
});
