/** What a ward uses up besides drugs. */
export const consumables = [
  'ENJEKTÖR 5 ML',
  'ENJEKTÖR 10 ML',
  'ENJEKTÖR 50 ML LUER LOCK',
  'İNTRAVENÖZ KANÜL 20 G',
  'İNTRAVENÖZ KANÜL 24 G',
  'SERUM SETİ',
  'KAN TRANSFÜZYON SETİ',
  'ÜÇLÜ MUSLUK',
  'FOLEY SONDA 16 CH',
  'İDRAR TORBASI 2000 ML',
  'NAZOGASTRİK SONDA 16 CH',
  'NAZOGASTRİK SONDA 6 CH',
  'STERİL ELDİVEN 7,5 (LATEKS)',
  'STERİL GAZLI BEZ 10X10 CM',
  'İPEK FLASTER 5 CM',
  'ASPİRASYON SONDASI 14 CH',
  'OKSİJEN KANÜLÜ, NAZAL, YETİŞKİN',
  'NEBÜLİZATÖR MASKESİ, ÇOCUK',
  'TRANSPARAN YARA ÖRTÜSÜ 6X7 CM',
  'HİDROKOLLOİD YARA ÖRTÜSÜ 15X15 CM',
];

/** Name, follow-up form (1 pain, 2 nurse's observation, 3 glucometer, 4 fluids), note. */
export const directives: [string, (1 | 2 | 3 | 4)?, string?][] = [
  ['ANT TAKİBİ', 2, 'Ateş, nabız, tansiyon'],
  ['KAN ŞEKERİ TAKİBİ', 3, 'Açlık ve tokluk'],
  ['ALDIĞI ÇIKARDIĞI TAKİBİ', 4],
  ['AĞRI TAKİBİ', 1],
  ['SATURASYON TAKİBİ', 2],
  ['GÜNLÜK KİLO TAKİBİ'],
  ['DREN TAKİBİ', 4, 'Renk ve miktar kaydedilir'],
  ['BİLİNÇ TAKİBİ (GLASGOW KOMA SKALASI)', 2],
  ['PANSUMAN TAKİBİ'],
  ['SANTRAL KATETER GİRİŞ YERİ TAKİBİ', undefined, 'Kızarıklık, akıntı ve hassasiyet yönünden'],
  ['İDRAR ÇIKIŞI TAKİBİ', 4, 'Saatlik'],
  ['NÖBET TAKİBİ', 2],
  ['KANAMA TAKİBİ', 2],
  ['POZİSYON TAKİBİ', undefined, 'İki saatte bir pozisyon değişimi'],
  ['FOTOTERAPİ TAKİBİ'],
  ['AĞIZDAN ALIM TAKİBİ'],
];

/** By the beginning of a diagnosis's code. */
const watched: [RegExp, string][] = [
  [/^E10/, 'KAN ŞEKERİ TAKİBİ'],
  [/^(A09|I50|K56|N18)/, 'ALDIĞI ÇIKARDIĞI TAKİBİ'],
  [/^(I63|S06)/, 'BİLİNÇ TAKİBİ (GLASGOW KOMA SKALASI)'],
  [/^(M|S)/, 'AĞRI TAKİBİ'],
  [/^(J|P22)/, 'SATURASYON TAKİBİ'],
  [/^(K74|P07)/, 'GÜNLÜK KİLO TAKİBİ'],
  [/^C18/, 'DREN TAKİBİ'],
  [/^G40/, 'NÖBET TAKİBİ'],
  [/^O8/, 'KANAMA TAKİBİ'],
  [/^P59/, 'FOTOTERAPİ TAKİBİ'],
];

/**
 * The first matching pattern wins, so order matters: S06 must be tested before the broad M and S
 * pattern. A head injury coded S06 thus gets the consciousness follow-up, while S72 falls through
 * to the pain one; swapped, S06 would get pain too. Patterns are anchored at the start, so longer
 * codes such as S06.0 match as well, and they expect capital letters. A code that nothing matches,
 * such as K80 or an empty string, gets the vital signs follow-up. The names returned equal first
 * entries in directives, so rename them in both places.
 */
export const directiveFor = (diagnosis: string) =>
  watched.find(([codes]) => codes.test(diagnosis))?.[1] ?? 'ANT TAKİBİ';

/** Medicines that patients have brought along: name, note, warning. */
export const broughtMedicines: [string, string?, string?][] = [
  ['LEVOTİROKSİN 50 MCG TABLET', 'Aç karnına'],
  ['TİMOLOL GÖZ DAMLASI'],
  ['D VİTAMİNİ DAMLA'],
  ['SİLDENAFİL 20 MG TABLET', 'Akciğer hipertansiyonu için', 'Nitratlarla birlikte verilmez.'],
  ['KOLŞİSİN 0,5 MG TABLET', 'Ailevi Akdeniz ateşi'],
  ['LATANOPROST GÖZ DAMLASI', 'Buzdolabında saklanır'],
  ['METOTREKSAT 2,5 MG TABLET', 'Haftada bir gün', 'Günlük kullanılmaz. Böbrek işlevi izlenir.'],
  ['KETOTİFEN ŞURUP'],
  ['DONEPEZİL 10 MG TABLET'],
  ['HİDROKSİKLOROKİN 200 MG TABLET'],
  ['MAGNEZYUM SAŞE'],
  ['ÖZEL FORMÜL MAMA (KISMİ DOZ)', 'Ölçekle verilir'],
];

/** The members of a stock card that only the catalogue shows, for a record that holds the card under `at`. */
export const catalogueMembers = (at: string, ...more: string[]) =>
  ['resmiKod', 'ruviMalzeme', 'etkenMadde', 'zorunluKarekod', ...more].map((name) => `${at}.${name}`);
