import { wayToAskAgain } from '@/core/codeLists';
import { LoadFailure } from './LoadFailure';

export const NAMES_MISSING = 'Bazı bilgilerin adları yüklenemedi.';

/** For records that name their codes: while a list of names couldn't be had, they read as if nothing had been entered. */
export function MissingNames({ lists }: { lists: readonly (readonly unknown[])[] }) {
  const [askAgain] = lists.flatMap((list) => wayToAskAgain(list) ?? []);
  return askAgain && <LoadFailure text={NAMES_MISSING} onRetry={askAgain} />;
}
