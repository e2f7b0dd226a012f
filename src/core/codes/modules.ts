/** Codes of the hospital modules, as they stand in a user's module rights. Compare them by value: the service also sends numbers. */
export const Modules = {
  KLINIK: '100020',
  POLIKLINIK: '100012',
  ECZANE: '100017',
  DANISMA: '100047',
  AMELIYAT: '100023',
  GORUNTULEME: '100014',
  HASTAKABUL: '100011',
  DIYALIZ: '100037',
  KALITE: '100050',
  NUKLEERTIP: '100074',
  DIGER: '100099',
} as const;
