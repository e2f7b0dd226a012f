/*
 * Supplies reference material for managing an airway: drawings of the four laryngoscopy grades and
 * two fixed texts as rows of one cell. Each grade carries a number that throat turns into a
 * drawing, and LaryngoscopyGrades passes name, explanation and drawing on together. Nothing is
 * loaded or stored here.
 */
import { Ellipse, Path, Rect } from 'react-native-svg';
import { DrawnClasses } from '@/components/clinical/safetyChecklists/DrawnClasses';

/** How far the epiglottis hangs down before the vocal cords, and what the laryngoscope still shows. */
const grades = [
  { name: 'Derece I', epiglottis: 48, sees: 'Glottisin tamamı görülür.' },
  { name: 'Derece II', epiglottis: 98, sees: 'Glottisin yalnızca arka kısmı görülür.' },
  { name: 'Derece III', epiglottis: 152, sees: 'Yalnızca epiglot görülür.' },
  { name: 'Derece IV', epiglottis: 0, sees: 'Epiglot da görülmez.' },
];

/**
 * Both control points of the epiglottis curve lie at the given depth, so its lowest point reaches
 * three quarters of it: 48 ends at 36, just above the apex of the cords at 38, 98 at 73.5, and 152
 * at 114, below their base at 94. It is drawn last, to cover what lies behind it. 0 is no depth
 * but stands for grade IV, where only closed tissue is drawn.
 */
const throat = (epiglottis: number) =>
  epiglottis === 0 ? (
    <>
      <Rect width={120} height={130} fill="#ef7f86" />
      <Path d="M60 0V130" stroke="#d9636b" strokeWidth={2} />
    </>
  ) : (
    <>
      <Rect width={120} height={130} fill="#c9605f" />
      <Path d="M60 38 80 94H40Z" fill="#2a0c10" />
      <Path d="M40 94 60 38 80 94" fill="none" stroke="#f7efe4" strokeWidth={7} />
      <Ellipse cx={45} cy={97} rx={9} ry={7} fill="#ef9a92" />
      <Ellipse cx={75} cy={97} rx={9} ry={7} fill="#ef9a92" />
      <Path d={`M10 0C10 ${epiglottis} 110 ${epiglottis} 110 0Z`} fill="#f2b3aa" />
    </>
  );

/** What is seen of the larynx, in the four grades that a laryngoscopy is noted with. */
export const LaryngoscopyGrades = () => (
  <DrawnClasses
    classes={grades.map(({ epiglottis, ...known }) => ({ ...known, drawing: throat(epiglottis) }))}
  />
);

/**
 * Gives each text a row of its own; `as const` keeps a row a tuple of exactly one cell.
 */
const lines = (...texts: string[]) => texts.map((text) => [text] as const);

/** For the patient who can be neither intubated nor oxygenated. */
export const emergencyAirway = lines(
  '1. Yardım çağırın, durumu ekibe yüksek sesle bildirin.',
  '2. Üst hava yolundan %100 oksijen vermeyi sürdürün, tam kas gevşekliği sağlayın.',
  '3. Boynu ekstansiyona getirin, krikotiroid membranı elle bulun.',
  '4. Membranı bistüriyle enlemesine kesin; keskin ağzı ayaklara bakacak şekilde 90° çevirin.',
  '5. Bujiyi bistüri boyunca trakeaya ilerletin.',
  '6. Buji üzerinden 6,0 numara kaflı tüpü yerleştirin, kafı şişirin.',
  '7. Ventile edin, tüpün yerini kapnografiyle doğrulayın ve tüpü tespit edin.',
  'Membran ele gelmiyorsa önce orta hatta 8-10 cm dikey kesi yapın, dokuları parmakla ayırın.',
);

/**
 * These are conditions, not steps, so they bear no numbers as those of emergencyAirway do.
 */
export const extubationChecklist = lines(
  'Hasta uyanık ve komutlara uyuyor.',
  'Spontan solunum ve oksijenlenme yeterli.',
  'Kas gevşetici etkisi kalktı (TOF oranı en az 0,9).',
  'Hemodinami ve vücut ısısı dengeli.',
  '%100 oksijen verildi.',
  'Ağız ve farinks aspire edildi.',
  'Isırma önleyici yerinde.',
  'Yeniden entübasyon için malzeme ve yardımcı kişi hazır.',
  'Ekstübasyon sonrası oksijen ve izlem planlandı.',
);
