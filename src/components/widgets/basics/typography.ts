import { StyleSheet, type TextStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';

/** Sizes and weights of every text of the application. */
const types = {
  HeadingHeading2: [12, 'normal'],
  HeadingHeading3: [12, '400'],
  HeadingHeading5: [11, '300'],
  LabelLabel2: [12, '500'],
  LabelLabel5Liste: [13, 'normal'],
  small: [13, '300'],
  smallMedium: [13, '500'],
  extraSmallBold: [13, '500'],
  smallBold: [13, '500'],
  mediumBold: [14, '500'],
  mediumExtraBold: [14, '600'],
  medium: [14, '300'],
  normal: [16, '300'],
  normalMedium: [16, '400'],
  normalBold: [16, '600'],
  description: [18, '300'],
  descriptionMedium: [18, '500'],
  descriptionMediumBold: [18, '600'],
  descriptionBold: [16, '600'],
  descriptionRegular: [20, '300'],
  subHeader: [25, '500'],
  smallHeader: [28, '600'],
  header: [38, '600'],
  headerMid: [39, '600'],
  headerNormal: [39, '300'],
  headerMediumBold: [45, '600'],
  bigHeaderBold: [55, '600'],
  customHeaderTitle: [15, '500', { textAlign: 'center', color: defaultTheme.colors.Jaguar }],
} as const satisfies Record<string, readonly [number, TextStyle['fontWeight'], TextStyle?]>;

export type LabelType = keyof typeof types;

const faces: Record<string, string> = {
  '300': 'Poppins-Light',
  '500': 'Poppins-Medium',
  '600': 'Poppins-SemiBold',
  '700': 'Poppins-SemiBold',
  bold: 'Poppins-SemiBold',
};

export function typeStyle(type: string): TextStyle {
  if (!Object.hasOwn(types, type)) return {};
  const [fontSize, fontWeight, more] = types[type as LabelType] as readonly [
    number,
    TextStyle['fontWeight'],
    TextStyle?,
  ];
  return { fontSize, fontWeight, ...more };
}

/**
 * Turns a weight into the face of Poppins that is drawn for it. Each face is a family of its own, which has no
 * further weights: asked for one, a phone falls back to its own font and a browser smears the letters.
 */
export function withFace(...styles: unknown[]): TextStyle {
  const { fontWeight = 'normal', ...style } = StyleSheet.flatten(styles as TextStyle[]);
  return { ...style, fontFamily: style.fontFamily ?? faces[fontWeight] ?? 'Poppins' };
}
