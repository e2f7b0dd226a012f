import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { t } from '@/core/texts';
import { tellSaved } from '../finish';
import { laboratory, radiology } from './requestKinds';
import { SingleRequest } from './SingleRequest';

/** The lists behind don't load again, so that only this tells that the request was made. */
const told = (next: () => void) => () => {
  nativeAlert(t('Success'), t('OperationIsSuccessed'));
  next();
};

export const RadiologyAdd = () => (
  <SingleRequest kind={radiology} waitsUntilComplete onSaved={told(() => navigate('RadiologyList'))} />
);

export const RadiologyAddPoliclinic = () => <SingleRequest kind={radiology} onSaved={told(goBack)} />;

export const AddLabRequest = () => <SingleRequest kind={laboratory} onSaved={tellSaved} />;
