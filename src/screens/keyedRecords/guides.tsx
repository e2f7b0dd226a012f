/*
 * Draws the pictures that forms show between their inputs: a body with the sites of pressure
 * injuries, a body with pain regions, and the faces of the pain scale. Both bodies go through one
 * frame that fixes their size. The pressure picture depends on the open patient in the state; the
 * other two are the same for everybody.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { BodyDiagram, type BodyMark } from '@/assets/images/body/BodyDiagram';
import { pressureSites } from '@/assets/images/body/pressureSites';
import { idOf } from '@/components/engines/form/inputs';
import { Label } from '@/components/widgets/basics/Label';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { PainAssesmentEmojiConstants, PainAssesmentInfoConstants } from '@/core/theme';

const Body = (body: ComponentProps<typeof BodyDiagram>) => (
  <View style={styles.picture}>
    <BodyDiagram {...body} />
  </View>
);

/**
 * Keyed by the id of the sex. Any other id finds no figure, which is why the type is partial.
 */
const figures: Partial<Record<number, 'male' | 'female'>> = { 1: 'male', 2: 'female' };

/** A body of the open patient's sex; nothing when that isn't known. */
export function PressurePicture() {
  const sex = usePatientState(({ patient }) => patient.hastaGelis?.hasta?.kimlik?.cinsiyet);
  // A missing sex ends in a key without an entry, so figure is undefined and no body is drawn. An
  // id of 2 gives 'female'.
  const figure = figures[Number(idOf(sex))];
  return figure && <Body figure={figure} marks={pressureSites} />;
}

/**
 * y grows downwards, from 10 at the head to 160 at the leg. The view decides whether a mark
 * belongs to the front or the back.
 */
const painRegions: readonly BodyMark[] = [
  { view: 'front', x: 0, y: 10, text: 'Baş' },
  { view: 'front', x: 0, y: 36, text: 'Boyun' },
  { view: 'front', x: -6, y: 62, text: 'Göğüs' },
  { view: 'front', x: -6, y: 92, text: 'Karın' },
  { view: 'front', x: -11, y: 160, text: 'Bacak' },
  { view: 'back', x: 6, y: 62, text: 'Sırt' },
  { view: 'back', x: 29, y: 82, text: 'Kol' },
  { view: 'back', x: 4, y: 98, text: 'Bel' },
];

export const PainRegions = () => <Body figure="male" marks={painRegions} />;

/** The faces with the scores they stand for. */
export const PainDegrees = () =>
  Object.entries(PainAssesmentInfoConstants).map(([degree, { bgColor, textColor, textBold, textNormal }]) => {
    // Object.entries gives the degree as text, hence the Number. A degree without a face still
    // gets its coloured row and its words.
    const Face = PainAssesmentEmojiConstants[Number(degree)]?.img;
    return (
      <View key={degree} style={[styles.degree, { backgroundColor: bgColor }]}>
        {Face && <Face />}
        <Label
          text={t(textNormal)}
          type="normalMedium"
          style={{ color: textColor }}
          containerStyle={styles.word}
        />
        <Label text={textBold} type="normalBold" style={{ color: textColor }} />
      </View>
    );
  });

/**
 * The fixed ratio gives the picture its height: at the full width of 600 it is about 499 high. In
 * a degree row, `word` takes the free width and pushes the bold text to the end.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', maxWidth: 600, aspectRatio: 310 / 258, alignSelf: 'center' },
  degree: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 8,
    padding: 10,
    borderRadius: 10,
  },
  word: { flex: 1 },
});
