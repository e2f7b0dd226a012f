/*
 * Checks the texts that `treatmentFacts` derives from a patient's record, flattened into one list
 * so that their order counts too.
 */
import { treatmentFacts } from './TreatmentPatientHeader';

const valuesOf = (record: Parameters<typeof treatmentFacts>[0]) => {
  const { name, facts, more } = treatmentFacts(record);
  return [name, ...[...facts, ...more].map(({ value }) => value)];
};

// Age 0 must show as "0", not as a dash. Of the three diagnoses only the first "Kesin Tanı" is
// shown, P59 Sarılık; the "Ön Tanı" before it and P07 after it are dropped. The admission loses
// its time and is joined with room 12 and bed 3.
test.each([
  [
    'nothing but dashes without a record',
    {},
    [undefined, undefined, undefined, '-/-/-', '-/-/-', undefined, undefined, ''],
  ],
  [
    'a newborn with two diagnoses',
    {
      hastaTani: 'Ön Tanı: R69 Kesin Tanı: P59 Sarılık Kesin Tanı: P07',
      hastaBirimSevk: {
        birim: { adi: 'YENİDOĞAN' },
        personel: { kimlik: { adiSoyadi: 'AYŞE KAYA' } },
        klinik: { yatisTarihi: '05.03.2024 10:22:00', yatak: { yatakNo: '3', oda: { odaNo: '12' } } },
        hastaGelis: {
          kodu: 24,
          yas: 0,
          hasta: {
            kimlik: { adiSoyadi: 'BEBEK ACAR', tcKimlikNo: '1', cinsiyet: 2, kanGrubuAdi: 'A Rh (+)' },
          },
        },
      },
    },
    ['BEBEK ACAR', 24, '1', '05.03.2024/12/3', '0/Kadın/A Rh (+)', 'P59 Sarılık', 'YENİDOĞAN', 'AYŞE KAYA'],
  ],
])('the card shows %s', (_, record, values) => expect(valuesOf(record)).toEqual(values));
