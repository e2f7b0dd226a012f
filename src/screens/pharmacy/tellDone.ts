import { nativeAlert } from '@/core/device/alert';
import { t } from '@/core/texts';

/**
 * The usual message. A change that only shows in its list needs it when the list can't be read again: the failure would
 * pass for a refusal.
 */
export const tellDone = () => nativeAlert(t('Success'), t('OperationIsSuccessed'));
