import { StyleSheet, View } from 'react-native';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientState } from '@/core/state/openPatient';
import { defaultTheme } from '@/core/theme';
import { Label } from '../Label';

const { colors } = defaultTheme;

interface PatientInfoProps {
  /** Without it the open patient shows. */
  data?: PatientPanel;
}

/** Whose record this is: stands at the top of a patient's screens. */
export function PatientInfo({ data }: PatientInfoProps) {
  const open = usePatientState((state) => state.patient);
  const clinic = usePatientState((state) => state.clinicRecord.klinik);
  const { hastaGelis, hastaBirimSevk } = data ?? open;
  const person = hastaGelis?.hasta?.kimlik;
  if (!person) return null;

  const sex = typeof person.cinsiyet === 'object' ? person.cinsiyet.adi : undefined;
  const bed = data ? undefined : clinic?.yatak;
  const facts = {
    'İşlem No': hastaGelis?.kodu,
    'T.C. Kimlik No': person.tcKimlikNo,
    Birim: hastaBirimSevk?.birim?.adi ?? (data ? undefined : clinic?.birimSevk?.birim?.adi),
    'Oda/Yatak': [bed?.oda?.odaNo, bed?.yatakNo].filter(Boolean).join('/'),
    'Yaş/Cinsiyet/Kan Grubu': [hastaGelis?.yas, sex, person.kanGrubuAdi].filter(Boolean).join('/'),
  };
  return (
    <View style={styles.box}>
      <Label text={person.adiSoyadi} type="normalBold" />
      <View style={styles.facts}>
        {Object.entries(facts).map(
          ([caption, value]) =>
            value && (
              <View key={caption} style={styles.fact}>
                <Label text={caption} type="HeadingHeading5" style={styles.caption} />
                <Label text={value} type="smallMedium" />
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 6,
    marginBottom: 12,
    padding: 12,
    borderWidth: 0.4,
    borderColor: colors.NeonBlue,
    borderRadius: 8,
    backgroundColor: '#edf3ff',
  },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 6 },
  fact: { maxWidth: '100%' },
  caption: { color: colors.SecondaryGray },
});
