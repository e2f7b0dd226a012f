/*
 * Supplies the pictures, colours and words for pain intensities 1 to 6. One table describes the
 * face tile, a second the strip beside it, and the selection lists pair a chosen and an unchosen
 * picture for each intensity. The choices take their words from the strip table, so both name an
 * intensity alike.
 */
import type { ReactElement } from 'react';
import { PainFace, PainStripGround, PainTile } from '@/assets/images/pain/PainPictures';
import type { PictureProps } from '@/assets/images/picture';
import { colors } from './colors';

type Picture = (props: PictureProps) => ReactElement;
/**
 * The type admits every number, but the tables end at 6: another intensity yields undefined.
 */
type ByIntensity<T> = Readonly<Record<number, Readonly<T>>>;

/**
 * Returns a component with its intensity fixed; as that comes after the spread, props can't change
 * it.
 */
const face =
  (intensity: number): Picture =>
  (props) => <PainFace {...props} intensity={intensity} />;

/** The face tile of a recorded pain intensity. */
export const PainAssesmentEmojiConstants: ByIntensity<{ border: string; bg: string; img: Picture }> = {
  1: { border: colors.PastelBlue, bg: colors.AliceBlue2, img: face(1) },
  2: { border: colors.LightSage, bg: colors.Honeydew, img: face(2) },
  3: { border: colors.YellowTan, bg: colors.YellowTan, img: face(3) },
  4: { border: colors.Apricot, bg: colors.OldLace, img: face(4) },
  5: { border: colors.PastelOrange, bg: colors.VeryLightPink, img: face(5) },
  6: { border: colors.PastelOrange, bg: colors.Linen, img: face(6) },
};

interface PainStrip {
  bgColor: string;
  bgImg: Picture;
  textColor: string;
  /** The scores that the intensity stands for. */
  textBold: string;
  /** Text key of its word. */
  textNormal: string;
}

/**
 * The ground picture is the same for all; colours and words make the difference. A score of 7
 * belongs to intensity 5, whose entry reads '7,8' and 'Much'.
 */
const strip = (bgColor: string, textColor: string, textBold: string, textNormal: string): PainStrip => ({
  bgColor,
  bgImg: PainStripGround,
  textColor,
  textBold,
  textNormal,
});

/** The information strip beside the face tile. */
export const PainAssesmentInfoConstants: ByIntensity<PainStrip> = {
  1: strip(colors.PaleSkyBlue, colors.GreenVogue, '0', 'None'),
  2: strip(colors.VeryPaleGreen, colors.GreenLeaf, '1,2', 'VeryLittle'),
  3: strip(colors.BarleyWhite, colors.BronzeOlive, '3,4', 'MoreThanOne'),
  4: strip(colors.AntiqueWhite, colors.Sepia, '5,6', 'Very'),
  5: strip(colors.PeachSchnapps, colors.BrownBramble, '7,8', 'Much'),
  6: strip(colors.LightRose, colors.Redwood, '9,10', 'Unbearable'),
};

const tile =
  (intensity: number, chosen: boolean): Picture =>
  (props) => (
    <PainTile
      {...props}
      intensity={intensity}
      chosen={chosen}
      word={PainAssesmentInfoConstants[intensity]?.textNormal ?? ''}
    />
  );

/**
 * Called while the module loads, so each picture remains the same component between renderings;
 * made anew in a rendering, it would be mounted again each time.
 */
const choice = (id: number) => ({ id, selectedImg: tile(id, true), notSelectedImg: tile(id, false) });

/** The face choices, in their two rows. */
export const painIntensitySelectionList1 = [1, 2, 3].map(choice);
/**
 * The ids run on from the first row, so an id is the intensity itself in either list.
 */
export const painIntensitySelectionList2 = [4, 5, 6].map(choice);
