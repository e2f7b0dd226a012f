import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import type { PatientPanel } from '@/core/records/patient';
import { isUnknown, usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';

/** What everybody at the bedside must know of the open patient: allergies, isolation, fall risk. */
export function Warnings() {
  const warnings = usePatientState((state) => state.patient.hastaUyari);
  const isComing = usePatientState(
    (state) => isUnknown(state, 'patient') && state.running.includes('patient'),
  );
  const hasWaited = useRef(false);
  hasWaited.current ||= isComing;
  if (!hasWaited.current || (!isComing && warnings?.length)) return <WarningChips warnings={warnings} />;
  // A patient whose warnings are still on their way must not look like one without. Where none come, their room stays
  // empty: all below it would move from under the finger.
  return (
    <View style={styles.box}>
      <Label text={isComing ? t('Warnings') : ' '} type="mediumExtraBold" />
      {isComing ? <Spinner style={styles.wait} /> : <View style={styles.wait} />}
    </View>
  );
}

export function WarningChips({ warnings }: { warnings: PatientPanel['hastaUyari'] }) {
  if (!warnings?.length) return null;
  return (
    <View style={styles.box} accessibilityRole="alert">
      <Label text={`(${warnings.length})${t('Warnings')}`} type="mediumExtraBold" />
      <View style={styles.chips}>
        {warnings.map(({ id, uyariMesaji }, index) => (
          <Label
            key={id ?? index}
            text={uyariMesaji?.trim()}
            style={styles.text}
            containerStyle={styles.chip}
          />
        ))}
      </View>
    </View>
  );
}

const { PinkRed, PinkRedLight } = defaultTheme.colors;

const styles = StyleSheet.create({
  box: { marginBottom: 4 },
  /** As high as one line of warnings, so that nothing below moves when they come. */
  wait: { minHeight: 40, marginVertical: 6, alignSelf: 'flex-start' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 6, marginVertical: 6 },
  chip: {
    flexShrink: 1,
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
