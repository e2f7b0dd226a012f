import { StyleSheet, View } from 'react-native';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { HorizontalSelect } from '../HorizontalSelect';
import { Label } from '../Label';
import { styles as shared } from '../styles';

/** What everybody at the bedside must know of the open patient: allergies, isolation, fall risk. */
export const Warnings = () => (
  <WarningChips warnings={usePatientState((state) => state.patient.hastaUyari)} />
);

export function WarningChips({ warnings = [] }: { warnings: PatientPanel['hastaUyari'] }) {
  if (warnings.length === 0) return null;
  return (
    <View style={styles.box} accessibilityRole="alert">
      <Label text={`(${warnings.length})${t('Warnings')}`} type="mediumExtraBold" />
      <HorizontalSelect
        data={warnings.map(({ id, uyariMesaji }) => ({ key: id, label: uyariMesaji?.trim() }))}
        itemContainerStyle={shared.warningContainer}
        textStyle={shared.horizontalSelect}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 4 },
});
