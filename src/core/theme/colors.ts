/** The one palette of the application. A name that ends in 50 or 30 is a colour of its own, not a faded base colour. */
export const colors = {
  primary: '#6200ee',
  disabled: 'rgba(0, 0, 0, 0.26)',

  White: '#FFFFFF',
  White50: 'rgba(255, 255, 255, 0.5)',
  Black: '#000000',
  Transparent: 'transparent',

  // Greys, dark to light
  Jaguar: '#262627',
  DimGray: '#696969',
  SecondaryGray: '#6F7285',
  StormGrey: '#717487',
  Grey: '#767676',
  Gray72: '#B8B8B8',
  Silver: '#BEBEBE',
  LightGray: '#D5D5D5',
  LilyWhite: '#E7E7E7',

  // Blues and violets
  NeonBlue: '#3E4DF9',
  NeonBlue50: 'rgba(138, 147, 255, 0.5)',
  MediumBlue: '#0D13C9',
  RoyalBlue: '#1C58F4',
  DodgerBlue: '#2E8BFF',
  MediumSlateBlue: '#7B6FF0',
  Periwinkle: '#8A93FF',
  Melrose: '#B3B8FF',
  TitanWhite: '#E9EBFF',
  HawkesBlue: '#d7e4ff',
  Solitude: '#73A0FF',
  Solitude50: '#E3ECFF',
  Solitude30: '#DEE0FF',
  LightBlue: '#ECF2FF',
  AliceBlue: '#F4F8FF',
  PictonBlue: '#4DB8EE',
  MayaBlue: '#63C4F6',
  VeryPaleBlue: '#E6F5FE',
  CornflowerBlue: '#69B2FF',
  CornflowerBlue50: 'rgba(105, 178, 255, 0.4)',

  // Errors, warnings, progress
  FormErrorRed: '#FF0000',
  PinkRed: '#f8666c',
  PinkRedLight: '#ffeae8',
  LimeGreen: '#37ca66',

  // Unit overview
  Atlantis: '#A8E5B6',
  Atlantis50: 'rgba(168, 229, 182, 0.5)',
  Caramel: '#FFD29D',
  Caramel50: 'rgba(255, 210, 157, 0.5)',

  // Triage
  Green: '#008001',
  Yellow: '#FFFF01',
  Red: '#FE0000',

  // Announcement levels
  Mantis: '#7FBD6E',
  Mantis50: '#E2FFDA',
  YellowOrange: '#FFAA3B',
  YellowOrange50: '#FFEFDB',
  HitPink: '#ffa27b',
  HitPink50: '#ffd6be',
  Tutu: '#ff8e8e',
  Tutu50: '#ffeaea',

  // Pain intensities: face border and ground, strip ground and text
  PastelBlue: '#99c8fd',
  AliceBlue2: '#f2f8ff',
  PaleSkyBlue: '#c8f0ff',
  GreenVogue: '#082c53',
  LightSage: '#c6ec99',
  Honeydew: '#f6ffec',
  VeryPaleGreen: '#dff9c1',
  GreenLeaf: '#416e0c',
  YellowTan: '#ffe37e',
  BarleyWhite: '#fef2cf',
  BronzeOlive: '#4f4007',
  Apricot: '#ffb768',
  OldLace: '#fff5ea',
  AntiqueWhite: '#fee9d3',
  Sepia: '#6b4113',
  PastelOrange: '#ff935c',
  VeryLightPink: '#fff3ee',
  PeachSchnapps: '#fedccf',
  BrownBramble: '#53230a',
  BasketBallOrange: '#ff7c5c',
  Linen: '#ffeeea',
  LightRose: '#fec8bb',
  Redwood: '#541a0b',
} as const;

export type ColorName = keyof typeof colors;
