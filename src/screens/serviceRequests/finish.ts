import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';

/** After a saved request: back once the user has read so. */
export const tellSaved = () =>
  nativeAlert(t('Success'), t('OperationIsSuccessed'), [{ text: 'Ok', onPress: goBack }]);

export const askForService = () => notice('Uyarı', 'Lütfen Hizmet seçiniz');
