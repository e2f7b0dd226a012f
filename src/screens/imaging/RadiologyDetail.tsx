import { PanelRecord } from '@/components/patient/PanelRecord';
import { RadiologyDetailList } from './RadiologyDetailList';

/** A patient of the radiology units, with the examinations that were asked for. */
export const RadiologyDetail = () => (
  <PanelRecord unit="imaging" loads={['dialysisClinicRecord', 'clinicRecord']}>
    <RadiologyDetailList />
  </PanelRecord>
);
