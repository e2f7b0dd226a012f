/*
 * Looks up two tables by the recorded score and shows the face from one beside the band from the
 * other, with the band's colours, scores and translated word. Nothing is chosen here; the row only
 * displays.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { PainAssesmentEmojiConstants, PainAssesmentInfoConstants } from '@/core/theme';
import { Label } from '../basics/Label';

/** How strong a recorded pain is: its face beside its scores and their word. */
export function EmojiInfoRow({ agriSiddeti }: { agriSiddeti?: unknown }) {
  // A score of 0 passes this check, while a missing score or one stored as a string, such as '3',
  // shows nothing.
  if (typeof agriSiddeti !== 'number') return null;
  // A number that the tables lack gives undefined here and for `band`; the frames are then still
  // drawn, without picture, colours or word.
  const face = PainAssesmentEmojiConstants[agriSiddeti];
  const band = PainAssesmentInfoConstants[agriSiddeti];
  const color = { color: band?.textColor };
  return (
    <View style={styles.row}>
      <View style={[styles.face, { borderColor: face?.border, backgroundColor: face?.bg }]}>
        {face && <face.img width={52} height={52} />}
      </View>
      <View style={[styles.band, { backgroundColor: band?.bgColor }]}>
        {band && <band.bgImg width={103} height={74} style={styles.ground} />}
        <Label text={band?.textBold} type="bigHeaderBold" style={[styles.scores, color]} />
        <Label text="-" type="descriptionMedium" style={color} />
        <Label
          text={band && t(band.textNormal)}
          type="descriptionMedium"
          style={color}
          containerStyle={styles.word}
        />
      </View>
    </View>
  );
}

/**
 * `ground` is taken out of the row's flow and rendered first, so the texts lie over it, and the
 * band's `overflow` cuts it at the round corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 8 },
  face: {
    width: 81,
    height: 74,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.4,
    borderRadius: 10,
  },
  band: {
    flex: 1,
    maxWidth: 260,
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
    overflow: 'hidden',
  },
  ground: { position: 'absolute', right: 0 },
  scores: { fontSize: 34, lineHeight: 44 },
  word: { flexShrink: 1 },
});
