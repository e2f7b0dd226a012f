import { ScrollView, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { keepsDrag } from '@/components/widgets/layout/useSwipe';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';

/** What everybody at the bedside must know of the open patient: allergies, isolation, fall risk. */
export const Warnings = () => (
  <WarningChips warnings={usePatientState((state) => state.patient.hastaUyari)} />
);

export function WarningChips({ warnings }: { warnings: PatientPanel['hastaUyari'] }) {
  if (!warnings?.length) return null;
  return (
    <View style={styles.box} accessibilityRole="alert">
      <Label text={`(${warnings.length})${t('Warnings')}`} type="mediumExtraBold" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <View style={styles.chips} {...keepsDrag}>
          {warnings.map(({ id, uyariMesaji }, index) => (
            <Label
              key={id ?? index}
              text={uyariMesaji?.trim()}
              style={styles.text}
              containerStyle={styles.chip}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const { PinkRed, PinkRedLight } = defaultTheme.colors;

const styles = StyleSheet.create({
  box: { marginBottom: 4 },
  chips: { flexDirection: 'row', gap: 12, marginVertical: 6 },
  chip: {
    minHeight: 40,
    maxWidth: 300,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderWidth: 0.2,
    borderRadius: 20,
    borderColor: PinkRed,
    backgroundColor: PinkRedLight,
  },
  text: { fontSize: 12, fontWeight: 'bold', color: PinkRed },
});
