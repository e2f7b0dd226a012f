import { nativeAlert } from '@/core/device/alert';
import { beginSave, endSave } from '@/core/state/busy';
import { ask, notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { HttpClient } from './client';
import type { Answer } from './envelope';

interface SaveSteps<T> {
  /** After the change went through: usually the way back to the list. */
  done?: (answer: Answer<T>) => void;
  /** After a refusal; the user has been told already. */
  refused?: (failure: unknown) => void;
  /** The usual success message; false when the screen says it in its own way. */
  message?: boolean;
  /** Tells of an answer with `success` false in place of the usual notice. */
  tellRefusal?: () => void;
}

/** The service's own message, when it sent one, takes its place. */
const noticeRefusal = () => notice('Hata', 'İşlem gerçekleştirilemedi');

/** The answer of a change that went through; one with `success` false is a refusal like a failed request. */
export async function accepted<T>(
  request: Promise<Answer<T>>,
  tellRefusal: () => void = noticeRefusal,
): Promise<Answer<T>> {
  const answer = await request;
  if (answer.data?.success !== false) return answer;
  tellRefusal();
  throw new Error('The service refused the change');
}

/**
 * For changes that the service answers with what it has kept: `save(() => kept(HttpClient.Post(…)))`. An answer that
 * holds nothing is a refusal.
 */
export async function kept<T>(
  request: Promise<Answer<T>>,
  isKept: (data: T) => boolean = Boolean,
): Promise<Answer<T>> {
  const answer = await request;
  return isKept(answer.data.data) ? answer : { ...answer, data: { ...answer.data, success: false } };
}

/**
 * Runs one create, update or delete. While it runs, every further one is ignored and the screen is covered.
 * An answer with `success` false is a refusal like a failed request: the form stays as it was.
 * Resolves with whether the change went through.
 */
export async function save<T>(request: () => Promise<Answer<T>>, steps: SaveSteps<T> = {}): Promise<boolean> {
  const { done, refused, message = true, tellRefusal = noticeRefusal } = steps;
  if (!beginSave()) return false;
  let answer: Answer<T>;
  try {
    answer = await accepted(request(), tellRefusal);
  } catch (failure) {
    endSave();
    refused?.(failure);
    return false;
  }
  endSave();
  if (message) nativeAlert(t('Success'), t('OperationIsSuccessed'));
  done?.(answer);
  return true;
}

/** Runs a change that takes several requests as `save` runs one: nothing else can be saved until it has ended. */
export async function saveInSteps(steps: () => Promise<void>): Promise<void> {
  if (!beginSave()) return;
  try {
    await steps();
  } catch {
    // A failed request ends the steps; the user has been told.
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
    throw new Error('The record to change has not been loaded');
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

/** Asks first, then deletes. */
export function confirmDelete<T>(
  request: () => Promise<Answer<T>>,
  {
    question = 'Kaydı silmek istediğinizden emin misiniz?',
    ...steps
  }: SaveSteps<T> & { question?: string } = {},
): void {
  ask('Uyarı', question, [
    { text: 'Evet', onPress: () => void save(request, steps) },
    { text: 'Hayır', type: 'Cancel' },
  ]);
}
