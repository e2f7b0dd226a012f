/** Diagnosis -> the operation for it. */
export const operations: Record<string, string> = {
  C18: 'Sağ hemikolektomi',
  K35: 'Laparoskopik appendektomi',
  K40: 'İnguinal herni onarımı',
  K56: 'Bridektomi',
  K80: 'Laparoskopik kolesistektomi',
  M17: 'Total diz protezi',
  N63: 'Meme kitle eksizyonu',
  O14: 'Sezaryen',
  O82: 'Sezaryen',
  S42: 'Humerus kırığının plak ve vida ile internal tespiti',
  S72: 'Parsiyel kalça protezi',
  S82: 'Tibia intramedüller çivileme',
};
