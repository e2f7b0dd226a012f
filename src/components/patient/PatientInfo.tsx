/*
 * Gathers what the patient card shows and hands it to `PatientTag`. The open patient's state, the
 * optional `data` and, where needed, a code list go into `patientSummary`, whose result is split
 * into the person for the photo, the figures for the icon strip and the rest for the card.
 */
import { StyleSheet, View } from 'react-native';
import type { IconComponent } from '@/components/widgets/basics/Label';
import { useCodeLists } from '@/core/codeLists';
import type { PatientPanel } from '@/core/records/patient';
import { hasTriage } from '@/core/records/polyclinic';
import { usePatientState } from '@/core/state/openPatient';
import { Icons } from '@/core/theme/Icons';
import { PatientTag } from './PatientTag';
import { PhotoContainer } from './PhotoContainer';
import { patientSummary } from './patientSummary';

interface PatientInfoProps {
  /** Without it, and when it is somebody else's, the screen's patient shows. */
  data?: PatientPanel | null;
  isConsultation?: boolean;
}

/** Whose record this is: stands at the top of a patient's screens. */
export function PatientInfo({ data, isConsultation }: PatientInfoProps) {
  // The whole state is taken because `patientSummary` works on all of it.
  const open = usePatientState((state) => state);
  // Only a unit with triage needs the list of arrival kinds. Elsewhere the hook still runs, as
  // hooks must, but with an empty list of names.
  const asksArrival = hasTriage(open.polyclinicRecord?.birimSevk?.birim);
  const lists = useCodeLists(asksArrival ? (['AcilGelisSekli'] as const) : [], { keep: 'ever' });

  const { person, figures, ...card } = patientSummary({
    data: data ?? undefined,
    open,
    isConsultation,
    arrivalKinds: lists.AcilGelisSekli,
  });
  // The person's id is the photo's key, so a change of patient mounts a new `PhotoContainer`
  // instead of keeping the state of the one before.
  return (
    <PatientTag
      {...card}
      marks={<Figures values={figures} />}
      photo={
        <PhotoContainer key={person?.id} kimlikId={person?.id} adi={person?.adi} soyadi={person?.soyadi} />
      }
    />
  );
}

/**
 * The keys are text, so values are looked up through `String(value)`: 2 and '2' both find the blue
 * figure.
 */
const figureIcons: Readonly<Record<string, [name: string, icon: IconComponent]>> = {
  1: ['Sarı figür', Icons.YellowFigure],
  2: ['Mavi figür', Icons.BlueFigure],
  3: ['Kırmızı figür', Icons.RedFigure],
  4: ['Yeşil figür', Icons.GreenFigure],
};

/** The signs that the ward marks a patient with. */
function Figures({ values }: { values: readonly unknown[] }) {
  // Values without an entry drop out: [2, null, '4'] gives the blue and the green figure.
  const icons = values.flatMap((value) => (figureIcons[String(value)] ? [figureIcons[String(value)]] : []));
  // Without this an empty row would still add its bottom margin to the card.
  if (icons.length === 0) return null;
  return (
    <View style={styles.figures}>
      {icons.map((figure, index) => {
        // The index can serve as key because the icons hold no state, and a figure's name could
        // occur twice.
        const [name, Icon] = figure as [string, IconComponent];
        return (
          <View key={index} accessibilityRole="image" accessibilityLabel={name}>
            <Icon width={24} height={24} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', gap: 10, marginBottom: 2 },
});
