import { NavigateButton } from '@/components/patient/NavigateButton';
import { navigate } from '@/core/navigation/navigate';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';

/** The ways to the patient's medicines. */
export const TabOrder = () => (
  <>
    <NavigateButton text="E-Order" icon={Icons.Receipt} onPress={() => navigate('EorderList', { step: 1 })} />
    <NavigateButton
      text={t('DrugAdministration')}
      icon={Icons.Medicine}
      onPress={() => navigate('TreatmentApplicationFormMain')}
    />
    <NavigateButton
      text={t('DrugAndConsumable')}
      icon={Icons.NounChemical}
      onPress={() => navigate('ConsumableList')}
    />
  </>
);
