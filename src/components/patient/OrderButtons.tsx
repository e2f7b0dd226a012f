/*
 * Stacks three buttons that lead to a patient's orders, drug administration and consumables. The
 * caller chooses the route of the first one; the other two routes are fixed. Each press hands the
 * same `patientData` on to the screen that opens.
 */
import type { Way } from '@/core/navigation/navigate';
import { navigate } from '@/core/navigation/navigate';
import type { PatientPanel } from '@/core/records/patient';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { NavigateButton } from './NavigateButton';

interface OrderButtonsProps {
  /** Which list of orders opens. */
  orders: Way;
  /** Text key of the button for consumables. */
  consumables?: string;
  /**
   * For the orders it is spread after the way's own params, so it replaces a `patientData` among
   * them, even when it is undefined here.
   */
  patientData?: PatientPanel;
}

/** The ways to a patient's medicines and consumables. */
export const OrderButtons = ({
  orders: [route, params],
  consumables = 'AddConsumables',
  patientData,
}: OrderButtonsProps) => (
  <>
    <NavigateButton
      text="E-Order"
      icon={Icons.Receipt}
      onPress={() => navigate(route, { ...params, patientData })}
    />
    <NavigateButton
      text={t('DrugAdministration')}
      icon={Icons.Medicine}
      onPress={() => navigate('TreatmentApplicationFormMain', { patientData })}
    />
    <NavigateButton
      text={t(consumables)}
      icon={Icons.NounChemical}
      onPress={() => navigate('ConsumableList', { patientData })}
    />
  </>
);
