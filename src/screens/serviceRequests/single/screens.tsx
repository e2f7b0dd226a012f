import { goBack, navigate } from '@/core/navigation/navigate';
import { tellSaved } from '../finish';
import { laboratory, radiology } from './requestKinds';
import { SingleRequest } from './SingleRequest';

export const RadiologyAdd = () => (
  <SingleRequest kind={radiology} waitsUntilComplete onSaved={() => navigate('RadiologyList')} />
);

export const RadiologyAddPoliclinic = () => <SingleRequest kind={radiology} onSaved={goBack} />;

export const AddLabRequest = () => <SingleRequest kind={laboratory} onSaved={tellSaved} />;
