import type { ImageSourcePropType } from 'react-native';

/**
 * What shows in place of a picture whose content is the hospital's to decide:
 * - 'ourGuidance': clinical instructions of our own, under a line that says that the hospital has not approved them
 * - 'ourDrawing': a drawing or table of our own that instructs nobody
 * - the hospital's file, put beside this one: `vteRiskAlgoritmasi: require('./vteRiskAlgoritmasi.png')`
 */
export type PictureSource = 'ourGuidance' | 'ourDrawing' | ImageSourcePropType;

const pictures = {
  vteRiskAlgoritmasi: 'ourGuidance',
  acilInvazivHavaYolu: 'ourGuidance',
  ekstubasyonKontrolListesi: 'ourGuidance',
  /** How often pain is assessed again. */
  agriDegerlendirme: 'ourGuidance',
  agri_bolgesi: 'ourDrawing',
  agri_durumu: 'ourDrawing',
  mallopati: 'ourDrawing',
  laringoskopi: 'ourDrawing',
  nortonAciklamaImage: 'ourDrawing',
  northamptonAciklamaImage: 'ourDrawing',
} satisfies Record<string, PictureSource>;

export type PictureName = keyof typeof pictures;

export const hospitalPictures: Record<PictureName, PictureSource> = pictures;
