import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, sortBy } from '@/core/service/query';
import { accepted } from '@/core/service/save';
import { bodyOf, dataOf } from '@/core/service/useLoad';

export interface Survey {
  id: number;
  /** Its subject. */
  konu?: string;
  yayinBaslangicTarihi?: string;
  yayinBitisTarihi?: string;
  /** 1 while answers are taken. */
  durum?: number;
}

export const loadSurveys = async () =>
  (await dataOf(
    HttpClient.Post<Survey[] | null>('system/list/manuelAnketgetAnketList/', {
      page: 1,
      start: 0,
      limit: 100,
      sort: sortBy('id'),
    }),
  )) ?? [];

/** How many have taken part, by survey; one whose count can't be had is left out. */
export async function getDataCountFunc(surveys: readonly Survey[]): Promise<Map<number, number>> {
  const counts = new Map<number, number>();
  await Promise.all(
    surveys.map(async ({ id }) => {
      if (!id) return void counts.set(id, 0);
      try {
        const { count } = await bodyOf(
          HttpClient.Get(servicePath`system/list/manuelAnketgetCevapList/${id}`),
        );
        counts.set(id, count ?? 0);
      } catch {
        // Better no count than a wrong one.
      }
    }),
  );
  return counts;
}

/** Whom a visit code belongs to, as far as a survey wants to know. */
interface SurveyPanel {
  yas?: number | string | null;
  cinsiyet?: string;
  birimAdi?: string;
  birimId?: number;
}

export const loadPanel = async (visitCode: string): Promise<SurveyPanel> =>
  (await HttpClient.Get<never, SurveyPanel | null>(servicePath`system/list/getAnketPanel/${visitCode}`))
    .data ?? {};

/** 1 male, 2 female */
export const sexOf = ({ cinsiyet }: SurveyPanel) => (cinsiyet === 'ERKEK' ? 1 : 2);

/** Groups of ten years from 20 to 59, one below and one above; 0 for an age that can't be read. */
export function yasGrubuBul({ yas }: SurveyPanel): number {
  const years = Number.parseInt(String(yas), 10);
  return Number.isNaN(years) ? 0 : Math.min(6, Math.max(1, Math.floor(years / 10)));
}

interface OptionRow {
  id: number;
  secenek?: string;
  tur?: number;
  interaktifAnketSoru: { id: number; soru?: string; zorunlu?: number };
}

export interface SurveyQuestion {
  id: number;
  question: string;
  tur?: number;
  zorunlu?: number;
  list: OptionRow[];
}

const OPINION = 3;

/** Answered in the participant's own words. */
export const isOpinion = ({ tur }: SurveyQuestion) => tur === OPINION;

/** The rows of one question stand next to each other. */
function questionsOf(rows: readonly OptionRow[]): SurveyQuestion[] {
  const questions: SurveyQuestion[] = [];
  for (const row of rows) {
    const { id, soru = '', zorunlu } = row.interaktifAnketSoru;
    const last = questions.at(-1);
    if (last?.id === id) last.list.push(row);
    else questions.push({ id, question: soru, tur: row.tur, zorunlu, list: [row] });
  }
  return questions;
}

export const loadQuestions = async (surveyId: number) =>
  questionsOf(
    (await dataOf(
      HttpClient.Post<OptionRow[] | null>('system/list/manuelAnketgetSoruSecenekList', {
        filter: [criterion('interaktifAnketSoru.interaktifAnket.id', surveyId)],
      }),
    )) ?? [],
  );

export interface SurveyAnswer {
  /** Of the question. */
  id: number;
  /** Id of the picked option. */
  answer: number;
  /** The participant's own words. */
  text?: string;
}

/** The newest answer of a question takes the place of its earlier one; words that are taken back are none. */
export const answered = (answers: readonly SurveyAnswer[], answer: SurveyAnswer): SurveyAnswer[] => [
  ...answers.filter(({ id }) => id !== answer.id),
  ...(answer.text === '' ? [] : [answer]),
];

export const isComplete = (questions: readonly SurveyQuestion[], answers: readonly SurveyAnswer[]) =>
  questions
    .filter((question) => question.zorunlu === 1 && !isOpinion(question))
    .every((question) => answers.some(({ id }) => id === question.id));

/**
 * Stores a participant and then each answer. When some answers fail, the next try of the same visit goes on where it
 * stopped: nobody is counted twice. Only a change of what has been stored already begins anew.
 */
export function surveyRecorder() {
  let begun: { entry: string; record: number; stored: Set<string> } | undefined;

  return async (
    visitCode: string,
    participant: Record<string, unknown>,
    answers: readonly SurveyAnswer[],
  ): Promise<void> => {
    const entry = JSON.stringify([visitCode, participant]);
    const given = new Map(answers.map((answer) => [JSON.stringify(answer), answer]));
    if (begun?.entry !== entry || [...begun.stored].some((answer) => !given.has(answer))) {
      const { data } = await accepted(
        HttpClient.Post<{ id: number }>('system/list/manuelAnketcreateKayit', { id: null, ...participant }),
        { doneWhen: ({ status, data }) => status === 200 && data?.data?.id !== undefined },
      );
      begun = { entry, record: data.data.id, stored: new Set() };
    }
    const { record, stored } = begun;
    const results = await Promise.allSettled(
      [...given]
        .filter(([key]) => !stored.has(key))
        .map(async ([key, { id, answer, text = null }]) => {
          await accepted(
            HttpClient.Post('system/list/manuelAnketcevapYaz', {
              manuelAnket: { id: record },
              interaktifAnketSoru: { id },
              interaktifAnketSecenek: { id: answer },
              cevap: text,
            }),
          );
          stored.add(key);
        }),
    );
    const failed = results.find((result) => result.status === 'rejected');
    if (failed) throw failed.reason;
  };
}
