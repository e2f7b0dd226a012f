import type { Answer } from '@/core/service/envelope';
import { tellFailure } from '@/core/service/failures';

/**
 * Whether the packs of a drug have codes that must be read. Without a clear yes or no, nothing goes on. A refusal is
 * told, also one that loads keep quiet about.
 */
export async function needsCodes(
  request: Promise<Answer<unknown>>,
  onRefused: () => void,
): Promise<boolean | undefined> {
  try {
    const success = (await request).data?.success;
    return typeof success === 'boolean' ? success : undefined;
  } catch (failure) {
    tellFailure(failure);
    onRefused();
    return undefined;
  }
}
