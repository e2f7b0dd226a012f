/*
 * Shows the patient and the date of a referral, both taken from the navigation parameters, without
 * loading anything.
 */
import { StyleSheet, View } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel, UnitReferral } from '@/core/records/patient';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

/** The referral that a service belongs to. */
export function ServiceDetail() {
  // The type promises both parameters, yet birimSevk is read with `?.`, so a missing referral
  // shows a dash, as does an empty date.
  const { patientData, birimSevk } = useParams<{ patientData: PatientPanel; birimSevk: UnitReferral }>();
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text="Hizmet Listesi" />
      <View style={styles.box}>
        <Label text="Sevk Bilgileri" type="normalMedium" />
        <Label
          text={`Sevk Tarihi: ${birimSevk?.sevkTarihi || '-'}`}
          type="medium"
          containerStyle={styles.row}
        />
      </View>
    </Container>
  );
}

/**
 * Shared by the outer box and the row inside it, so a change here moves both borders.
 */
const frame = { padding: 12, borderWidth: 0.5, borderColor: colors.NeonBlue50, borderRadius: 14 };

const styles = StyleSheet.create({ box: { ...frame, gap: 8 }, row: frame });
