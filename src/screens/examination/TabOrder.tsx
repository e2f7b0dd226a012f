import { NavigateButton } from '@/components/patient/NavigateButton';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { navigate } from '@/core/navigation/navigate';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';

/** The ways to a polyclinic patient's medicines. */
export const TabOrder = ({ patientData }: RecordTabProps) => (
  <>
    <ShortcutButtons patientData={patientData} />
    <NavigateButton
      text="E-Order"
      icon={Icons.Receipt}
      onPress={() => navigate('EorderListPoliklinik', { step: 2, patientData })}
    />
    <NavigateButton
      text={t('DrugAdministration')}
      icon={Icons.Medicine}
      onPress={() => navigate('TreatmentApplicationFormMain', { patientData })}
    />
    <NavigateButton
      text={t('AddConsumables')}
      icon={Icons.NounChemical}
      onPress={() => navigate('ConsumableList', { patientData })}
    />
  </>
);
