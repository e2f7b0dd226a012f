/*
 * Builds the two-card questions for the nursing problems and for the psychiatric page. The problem
 * pages come from the shared table, so a row added there turns up here by itself, while the
 * psychiatric page is written out by hand. Both go through the same helper, so answers behave
 * alike on them.
 */
import { type Entry, pick, text } from '@/components/engines/form/fields';
import { type Choice, holds, replaceOr } from '@/components/engines/form/inputs';
import { POSSIBLE, PRESENT, problems } from '../problems';
import { choices } from './parts';

/** Two cards side by side; a second press on one leaves the question unanswered. */
const pair = (key: string, caption: string, answers: readonly Choice[]) =>
  pick(key, caption, answers, { heading: caption, cards: true, boxes: true, rule: replaceOr(undefined) });

/** The patient's nursing problems on four pages. */
export const problemPages: readonly Entry[][] = problems.map((page) =>
  page.map(([key, caption]) => pair(key, caption, [POSSIBLE, PRESENT])),
);

/**
 * "Hayır" has id 0, so a given "no" is falsy and must be told from no answer by comparing with
 * undefined.
 */
const noOrYes = choices([0, 'Hayır'], [1, 'Evet']);

/**
 * The explanation opens on id 1, "Evet". Its key is derived, as in
 * psikiyatriSuicidOlmusMuAciklama, and the record view reads it by the same pattern.
 */
const explained = (key: string, caption: string) => [
  pair(key, caption, noOrYes),
  text(`${key}Aciklama`, 'Description', { visible: holds(key, 1) }),
];

export const Page9: readonly Entry[] = [
  text('psikiyatriBasvuruNedeni', 'Başvuru Nedeni', { heading: 'Başvuru Nedeni' }),
  text('psikiyatriHastalikOykusu', 'Hastalık Öyküsü', { heading: 'Hastalık Öyküsü' }),
  ...explained('psikiyatriSuicidOlmusMu', 'Suicid Girişimi Olmuş Mu?'),
  ...explained('psikiyatriSuicidGirisimi', 'Suicid Düşüncesi Var Mı?'),
  ...explained('psikiyatriHomosidOlmusMu', 'Homosid Girişimi Olmuş Mu?'),
  ...explained('psikiyatriHomosidGirisimi', 'Homosid Düşüncesi Var Mı?'),
  pair('psikiyatriEsyalaraZarar', 'Eşyalara Zarar Verme İsteği?', noOrYes),
];
