import { closeForm } from '@/components/engines/records/returnToList';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { t } from '@/core/texts';
import { tellSaved } from '../finish';
import { laboratory, radiology } from './requestKinds';
import { SingleRequest } from './SingleRequest';

const told = (next: () => void) => () => {
  nativeAlert(t('Success'), t('OperationIsSuccessed'));
  next();
};

/** The list takes the form's place: the way back must not lead to a request that has been made. */
const toList = () => {
  closeForm();
  navigate('RadiologyList');
};

export const RadiologyAdd = () => (
  <SingleRequest kind={radiology} waitsUntilComplete onSaved={told(toList)} />
);

export const RadiologyAddPoliclinic = () => <SingleRequest kind={radiology} onSaved={told(goBack)} />;

export const AddLabRequest = () => <SingleRequest kind={laboratory} onSaved={tellSaved} />;
