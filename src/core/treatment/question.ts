import type { Answer } from '@/core/service/envelope';
import { type MedicationGuideState, noGuide, setMedicationGuide } from '@/core/state/appState';
import { store } from '@/core/state/store';

/**
 * The service's questions about drug interactions. The store holds what the guide shows; the user's answer is kept
 * nowhere. It goes to the one `Question`, which only the sender of the request that raised it has in hand.
 */

/** Asks whether planned doses may be given now. The guide repeats it with every answer. */
export const TREATMENT_CHECK = 'stock/get/eOrderTreatmentApplyCheck';

/** How a check has ended. */
export interface Checked<T = unknown> {
  answer?: Answer<T>;
  failure?: unknown;
  /** Raised by this check, beside its answer or as its failure. */
  question?: Question;
}

export interface Yes {
  /** The treatment check that carries the yes to the service; it is on its way. */
  repeated: Promise<Checked>;
}

export interface Question {
  /** Nothing for a no, and for a question that was never answered. */
  confirmed: Promise<Yes | undefined>;
}

let settle: ((yes: Yes | undefined) => void) | undefined;
const raisedBy = new WeakMap<object, Question>();
const watchers = new Set<Question[]>();

/** Opens the guide for the answer's body or the failure that brought a question. One that is still open ends as a no. */
export function raiseQuestion(source: object, shown: Partial<MedicationGuideState>): void {
  settle?.(undefined);
  const question: Question = {
    confirmed: new Promise((resolve) => {
      settle = resolve;
    }),
  };
  raisedBy.set(source, question);
  for (const raised of watchers) raised.push(question);
  // A list of its own tells the guide that this is another question, also when it reads as the one before.
  store.dispatch(
    setMedicationGuide({ ...noGuide, medicationGuideData: [], ...shown, medicationGuideVisible: true }),
  );
}

export const questionOf = (source: unknown) => raisedBy.get(source as object);

export const isQuestionOpen = () => settle !== undefined;

/** Closes the guide, and hands the answer to whoever waits for it. */
export function closeQuestion(yes?: Yes): void {
  settle?.(yes);
  settle = undefined;
  store.dispatch(setMedicationGuide({ medicationGuideVisible: false }));
}

/** At sign-out: a no that is sent to nobody, and nothing of the patient stays. */
export function dropQuestion(): void {
  closeQuestion();
  store.dispatch(setMedicationGuide(noGuide));
}

/** Runs a check of several requests, and tells which questions came up meanwhile. */
export async function withQuestions<T>(check: () => Promise<T>): Promise<[result: T, raised: Question[]]> {
  const raised: Question[] = [];
  watchers.add(raised);
  try {
    return [await check(), raised];
  } finally {
    watchers.delete(raised);
  }
}
