/*
 * Builds the screens that list a patient's filled-in imaging forms: one factory makes them, and
 * they differ in the detail route that a record opens.
 */
import { FormList, type FormTabViewParams } from '@/components/clinical/dynamicForms/FormList';
import { PatientInfo } from '@/components/patient/dialysisPatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { t } from '@/core/texts';

/** All records of one form for the open referral. Forms return to the patient, not here. */
const formList = (detail: RouteName) => () => {
  const { item } = useParams<FormTabViewParams>();
  return (
    <Container useScrollView>
      <PatientInfo />
      <ListHeader text={t('ResultList')} />
      {item && <FormList form={item.dinamikEkran} detail={detail} />}
    </Container>
  );
};

/**
 * Made once, when the module loads: a component built anew on each render would be a new type to
 * React and lose its state.
 */
export const NuclearMedicineFormList = formList('NuclearMedicineDetail');
export const RadiologyFormList = formList('RadiologyDetail');
