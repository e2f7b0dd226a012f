/*
 * Holds the fixed choices of the order screens as pairs of id and name. Most lists are built by
 * `numbered`, which takes the id from a name's position, so a name put in the middle or moved
 * changes the ids of those after it. New names belong at the end.
 */
import type { EnumItem } from '@/core/records/person';

/** The code tables of orders. They are part of the order screens and are never loaded. */

const numbered = (names: readonly string[], first = 1): EnumItem[] =>
  names.map((adi, index) => ({ id: first + index, adi }));

/**
 * Counts from 1: 'İlaç/Sarf' is 1 and 'Anne Sütü' is 5.
 */
export const EOrderTuru = numbered(['İlaç/Sarf', 'Takip', 'Hizmet', 'Kendi İlacı', 'Anne Sütü']);
export const EOrderDurum = numbered(['Tedavi Giriş', 'Tedavi Planlı', 'Tedavi Durduruldu'], 0);
/**
 * The id of 'Tedavi Durduruldu' in EOrderDurum, which counts from 0; the two must change together.
 */
export const STOPPED = 2;
export const StokOrderDurum = numbered(
  [
    'Onaylanmamış',
    'Onaylı',
    'Red',
    'Onay İptal Edilmiş',
    'İstemi yapılmamış hasta orderları',
    'Revize Edilmiş',
  ],
  0,
);
export const EOrderYeri = numbered(['Poliklinik', 'Klinik', 'Yatış Öncesi']);
export const StokTuru = numbered(['İlaç', 'Sarf', 'Demirbaş', 'Diğer', 'Dışarıdan Temin', 'İlaç Sar']);
export const EvetHayir = numbered(['Hayır', 'Evet'], 0);
export const treatmentKinds = numbered([
  'Normal Tedavi',
  'Profilaksi Tedavi',
  'Ampirik Tedavi',
  'Kültür Sonucuna Göre',
]);

/** The same, as the lists of orders write them. */
export const TEDAVI_TURU_ENUM = treatmentKinds.map(({ id, adi }) => ({ id, adi: `${adi} ` }));

/**
 * The names run from 1 to 25; 'Diğer' stands apart with 99, so it keeps its id when the list
 * grows.
 */
export const StokIlacKullanimSekli = [
  ...numbered([
    'İnfüzyon',
    'İntravenöz',
    'İntramusküler',
    'Subkütan',
    'İntradermal',
    'İnhaler',
    'Ağızdan',
    'Haricen',
    'Göze Uyg.',
    'Rektal',
    'Vajinal',
    'Cilt Üzerine',
    'Burun İçi',
    'Dil Altı',
    'Dış Kulak',
    'Peg',
    'Nazogastrik',
    'IntraArteriyel',
    'Intratekal',
    'Intraventikuler',
    'Intraperitonial',
    'Intraplevral',
    'Intravesikuler',
    'Topikal',
    'Intralezyonel',
  ]),
  { id: 99, adi: 'Diğer' },
];

/**
 * Counts from 0, so 'Cc' has the id 0 and 'Mg' has 6. A chosen unit must be compared with null or
 * undefined, as a plain truth test would take 'Cc' for no choice.
 */
export const doseUnits = numbered(
  [
    'Cc',
    'Ölçek',
    'Sprey',
    'Damla',
    'Geniş Yüzey',
    'Dar Yüzey',
    'Mg',
    'Ünite',
    'Ampul',
    'Doz',
    'Flakon',
    'Mililitre',
    'Litre',
    'Mikrogram',
    'Şişe',
    'Torba',
    'Tüp',
  ],
  0,
);

/**
 * Id and name are the same number, from 1 to 12.
 */
export const periods = numbered(Array.from({ length: 12 }, (_, index) => String(index + 1)));

const two = (value: number) => String(value).padStart(2, '0');

/** The times of day from 00:00 to 23:45; each is its own id. */
export const quarterHours = Array.from({ length: 96 }, (_, index) => {
  // Four steps make an hour: index 37 gives hour 9 and remainder 1, so "09:15". The padding keeps
  // the times in order when they are compared as text.
  const time = `${two(Math.floor(index / 4))}:${two((index % 4) * 15)}`;
  return { id: time, adi: time };
});

export const followUpForms = numbered([
  'Ağrı Tanılama Formu',
  'Hemşire Gözlem Formu',
  'Glukometre Formu',
  'Sıvı takip Formu',
]);
