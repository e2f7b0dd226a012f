function namesOf<const K extends string>(...names: K[]) {
  return Object.fromEntries(names.map((name) => [name, name])) as { readonly [N in K]: N };
}

/** Record kinds of the record form screen, handed to it as the route parameter `formKey`. */
export const KeysForm = namesOf(
  'GLUKOMETRE',
  'BASINCKAYIT',
  'BASINCKAYITDETAIL',
  'YARADEGERLENDIRME',
  'BASINCYARASIRISKDEGERLENDIRME',
  'DUSMEFORM',
  // From here to AGRIMUDAHALELERI: kinds of the one nursing pain-diagnosis record.
  'DAVRANISSAL',
  'VIZUEL',
  'FLACC',
  'YUZSKALA',
  'PIPP',
  'NPASS',
  'CRIES',
  'NIPS',
  'PSIKIYATRI',
  'NRS',
  'NONFARMO',
  'AGRIMUDAHALELERI',
  'EDMONTON',
  'KARNOFSKY',
  'KATATER',
  'AGIZDEGERLENDIRME',
  'ANTIBIYOTIKTAKIP',
  'PARTOGRAF',
  'PARTOGRAFKONTRAKSIYON',
);
export type FormKey = keyof typeof KeysForm;
