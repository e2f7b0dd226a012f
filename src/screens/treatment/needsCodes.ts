import { type Answer, errorBody } from '@/core/service/envelope';
import { notice } from '@/core/state/dialogs';
import { store } from '@/core/state/store';

/**
 * Whether the packs of a drug have codes that must be read. Without a clear yes or no, nothing goes on. A refusal is
 * told in the service's words, also where the client passes it over.
 */
export async function needsCodes(
  request: Promise<Answer<unknown>>,
  onRefused: () => void,
): Promise<boolean | undefined> {
  try {
    const success = (await request).data?.success;
    return typeof success === 'boolean' ? success : undefined;
  } catch (failure) {
    const { errorTitle = '', errorMessage, errorCode } = errorBody(failure);
    const isTold =
      errorCode === 'CORE-00115' || errorCode === 'CORE-00001' || store.getState().appState.alertDialog;
    if (errorMessage && !isTold) notice(errorTitle, errorMessage);
    onRefused();
    return undefined;
  }
}
