/*
 * Draws the earlier results of one laboratory test as a bar or line chart under the patient
 * header. The result arrives as a route parameter; its earlier results are sorted by time and
 * turned into points with a label, the written text and a number where there is one. Two buttons
 * switch the form, which is the screen's only state, and TrendChart receives it with the points.
 * The card's head repeats the newest point's text.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { staysChosen } from '@/components/widgets/basics/staysChosen';
import { Container } from '@/components/widgets/layout/Container';
import { useParams } from '@/core/navigation/screen';
import { parseDate } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientState } from '@/core/state/openPatient';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type LabResultRow, leadingNumber } from './labResultRows';
import { TrendChart } from './TrendChart';

const { colors } = defaultTheme;

/**
 * The keys double as the values TrendChart accepts for its form, so a third entry here needs
 * drawing code there too.
 */
const forms = {
  bar: { icon: Icons.BarChart, name: 'Sütun grafik' },
  line: { icon: Icons.LineChart, name: 'Çizgi grafik' },
} as const;
type Form = keyof typeof forms;

/**
 * Prefers zaman and falls back to tarih. A date that parses to nothing counts as 0, which sorts it
 * before anything later than 1970.
 */
const momentOf = ({ zaman, tarih }: LabResultRow) => Number(parseDate(zaman ?? tarih) ?? 0);

/** Oldest first; results of one moment stay in their order. */
export const trendOf = (earlier: readonly LabResultRow[]) =>
  [...earlier]
    .sort((a, b) => momentOf(a) - momentOf(b))
    .map(({ tarih, sonuc }) => ({ label: tarih, text: sonuc, value: leadingNumber(sonuc) }));

/** The earlier results of one test over their days. */
export function LabChart() {
  const { data, patientData } = useParams<{ data: LabResultRow; patientData: PatientPanel }>();
  const name = usePatientState((state) => state.patient.hastaGelis?.hasta?.kimlik?.adiSoyadi);
  // Held only here, so the chart opens as bars each time the screen is mounted.
  const [form, setForm] = useState<Form>('bar');
  // trendOf sorts a copy, which leaves the list in the route parameter in its own order. Results
  // of 3 May, 1 May and 2 May become 1, 2, 3 May, so the last point is the newest and its text can
  // go into the head. Without data the list is empty and that text is undefined.
  const points = trendOf(data?.oncekiSonucList ?? []);

  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <View style={styles.forms}>
        {(Object.keys(forms) as Form[]).map((key) => {
          const { icon: Icon, name: formName } = forms[key];
          // Exactly one button is selected, because the state always holds one of the keys.
          const selected = key === form;
          return (
            <Pressable
              key={key}
              onPress={() => setForm(key)}
              accessibilityRole="button"
              accessibilityLabel={formName}
              {...staysChosen(selected)}
              style={styles.place}
            >
              <View style={[styles.form, selected && styles.selected]}>
                <Icon width={20} height={20} fill={selected ? colors.White : colors.NeonBlue} />
              </View>
            </Pressable>
          );
        })}
      </View>
      <View style={styles.card}>
        <View style={styles.head}>
          <View style={styles.texts}>
            <Label text={name} type="mediumExtraBold" />
            <Label text={data?.tupAdi} type="small" style={styles.faint} />
          </View>
          <Label text={points.at(-1)?.text} type="subHeader" />
        </View>
        <TrendChart points={points} form={form} />
      </View>
    </Container>
  );
}

/**
 * The pressable place of 45 by 44 is larger than the visible square of 35, which gives the finger
 * more room than the eye sees.
 */
const styles = StyleSheet.create({
  forms: { flexDirection: 'row', marginVertical: 4 },
  place: { width: 45, height: 44, justifyContent: 'center' },
  form: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.Solitude50,
  },
  selected: { backgroundColor: colors.RoyalBlue },
  card: {
    paddingVertical: 12,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.White,
  },
  head: { flexDirection: 'row', gap: 12, paddingHorizontal: 12 },
  texts: { flex: 1 },
  faint: { color: colors.Grey },
});
