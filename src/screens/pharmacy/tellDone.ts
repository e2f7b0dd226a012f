import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';

/**
 * The usual message. A change that only shows in its list needs it when the list can't be read again: the failure would
 * pass for a refusal.
 */
export const tellDone = () => nativeAlert(t('Success'), t('OperationIsSuccessed'));

/** Back from a form to its list, which may be narrowed and not show what has been saved. Its buttons stand at the head. */
export const backWithWord = () => {
  showToast('success', t('Success'), t('OperationIsSuccessed'), { atBottom: true });
  goBack();
};

/** The steps of a save that only its list tells of. `show` reads that anew, and resolves with nothing when it can't. */
export const toldBy = (show: () => Promise<unknown>) => ({
  message: false,
  done: async () => {
    if (!(await show())) tellDone();
  },
  lost: show,
});
