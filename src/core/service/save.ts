import { nativeAlert } from '@/core/device/alert';
import { beginSave, endSave } from '@/core/state/busy';
import { ask, notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { HttpClient } from './client';
import type { Answer, ResponseEnvelope } from './envelope';
import {
  isAnswerLost,
  NOT_DONE,
  NoRecord,
  noteRecorded,
  noticeAnswerLost,
  Told,
  tellFailure,
} from './failures';
import { noteChange } from './outdated';

/**
 * What counts as done; the service's paths differ in it. `success` false never does.
 * - 'status': every successful answer
 * - 200: that status and no other
 * - 'success': `success` is true
 * - 'data': the answer brings `data`
 * - 'body': the answer isn't empty
 */
export type DoneWhen<T = unknown> = keyof typeof SIGNS | { test(answer: Answer<T>): boolean }['test'];

const SIGNS = {
  status: () => true,
  200: ({ status }: Answer<unknown>) => status === 200,
  success: ({ data }: Answer<unknown>) => data?.success === true,
  data: ({ data }: Answer<unknown>) => Boolean(data?.data),
  body: ({ data }: Answer<unknown>) => Boolean(data),
};

interface Acceptance<T> {
  /** 'status' unless told otherwise. */
  doneWhen?: DoneWhen<T>;
  /** Tells of an answer that doesn't count as done, in place of the usual notice. */
  tellRefusal?: (body: Partial<ResponseEnvelope<T>>) => void;
}

interface SaveSteps<T> extends Acceptance<T> {
  /** Whose inputs are saved, as `useFormState` holds them: a form that stays open goes on from what the service now has. */
  form?: { saved(): void; maybeSaved(): void };
  /** After the change went through: usually the way back to the list. */
  done?: (answer: Answer<T>) => void;
  /** Reads anew what is on view: after the change went through, and after a lost answer, for then only the list can tell. */
  reload?: () => unknown;
  /** After an answer that got lost, for what `reload` can't do. */
  lost?: () => unknown;
  /** After every end but `done`; the user has been told already. Say "not saved" only unless `isAnswerLost(failure)`. */
  refused?: (failure: unknown) => void;
  /** The usual success message; false when the screen says it in its own way. */
  message?: boolean;
}

/** For paths that give their reason beside `data`: `tellRefusal: (body) => noticeRefusal(body.message)`. */
export const noticeRefusal = (reason?: string) => notice('Hata', reason || NOT_DONE);

/**
 * The answer of a change that went through; any other is a refusal like a failed request. When the answer got lost the
 * change may have been made, and a second press would make it twice. In both cases whatever was read before is outdated,
 * and so it is once the record to change is found to be gone.
 */
export async function accepted<T>(
  request: Promise<Answer<T>>,
  { doneWhen = 'status', tellRefusal = () => noticeRefusal() }: Acceptance<T> = {},
): Promise<Answer<T>> {
  const answer = await request.catch((failure) => {
    // A record that is gone has been changed by somebody else.
    if (isAnswerLost(failure) || failure instanceof NoRecord) noteChange();
    if (isAnswerLost(failure)) noticeAnswerLost();
    throw failure;
  });
  const isDone = typeof doneWhen === 'function' ? doneWhen : SIGNS[doneWhen];
  if (answer.data?.success !== false && isDone(answer)) {
    noteChange();
    return answer;
  }
  tellRefusal(answer.data || {});
  throw new Told('The service refused the change');
}

/**
 * Runs one create, update or delete. While it runs, every further one is ignored and the screen is covered.
 * After a refusal the form stays as it was. Resolves with whether the change went through.
 */
export async function save<T>(request: () => Promise<Answer<T>>, steps: SaveSteps<T> = {}): Promise<boolean> {
  const { form, done, lost, refused, reload, message = true } = steps;
  if (!beginSave()) return false;
  noteRecorded(false);
  let answer: Answer<T>;
  try {
    answer = await accepted(request(), steps);
  } catch (failure) {
    endSave();
    tellFailure(failure);
    refused?.(failure);
    if (isAnswerLost(failure)) {
      form?.maybeSaved();
      lost?.();
      void reload?.();
    }
    return false;
  }
  endSave();
  if (message) nativeAlert(t('Success'), t('OperationIsSuccessed'));
  else noteRecorded(true);
  form?.saved();
  done?.(answer);
  void reload?.();
  return true;
}

/**
 * Runs a change that takes several requests as `save` runs one: nothing else can be saved until it has ended. Each
 * request that changes something goes through `accepted`.
 */
export async function saveInSteps(steps: () => Promise<void>): Promise<void> {
  if (!beginSave()) return;
  noteRecorded(false);
  try {
    await steps();
  } catch (failure) {
    tellFailure(failure);
  } finally {
    endSave();
  }
}

interface RecordChange {
  create: string;
  update: string;
  /** Whether the form was opened for an existing record. */
  editing: boolean;
  /** That record's id, once it has loaded. */
  id: number | string | null | undefined;
  body: Record<string, unknown>;
}

/** The id of a record that is to be changed; without it the change ends here, with a word to the user. */
export function loadedId<Id extends number | string>(id: Id | null | undefined): Id {
  if (id === undefined || id === null || id === '') {
    notice('Uyarı', 'Kayıt henüz yüklenmedi. Lütfen tekrar deneyiniz.');
    throw new Told('The record to change has not been loaded');
  }
  return id;
}

/**
 * Sends a form's record. A form that was opened for an existing record never creates a second one: without the
 * record's id nothing is sent.
 */
export async function sendRecord<T>({ create, update, editing, id, body }: RecordChange): Promise<Answer<T>> {
  return editing
    ? HttpClient.Post<T>(update, { ...body, id: loadedId(id) })
    : HttpClient.Post<T>(create, { id: null, ...body });
}

/** How a delete is asked for, where it differs from the usual. */
export interface DeleteQuestion {
  title?: string;
  question?: string;
  yes?: string;
  no?: string;
  noFirst?: boolean;
}

/** Asks first, then deletes. */
export function confirmDelete<T>(
  request: () => Promise<Answer<T>>,
  {
    title = 'Uyarı',
    question = 'Kaydı silmek istediğinizden emin misiniz?',
    yes = 'Evet',
    no = 'Hayır',
    noFirst = false,
    ...steps
  }: SaveSteps<T> & DeleteQuestion = {},
): void {
  const agree = { text: yes, onPress: () => void save(request, steps) };
  const decline = { text: no, type: 'Cancel' as const };
  ask(title, question, noFirst ? [decline, agree] : [agree, decline]);
}
