/*
 * Generates a catalogue of education topics in groups and, for stays, records of which topics were
 * taught. Topics take their group from the `educationGroups` collection, and records take their
 * topics from `educationTopics`. A record is kept flat with its details in `detaylar`, while
 * requests and the single-record answer use a header and a separate list, so each direction has
 * its own conversion.
 */
import { educationTopics } from '../data/educationTopics';
import { defineArea } from '../engine/area';
import { referredById, showing, withOnly } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Code, Referral } from '../hospital';

type Topic = Code & { ustDinamikHastaEgitim: Code };

/** What patients and their relatives have been taught, by topic. */
export const area = defineArea(({ hospital, everyStay, random, collection, codes }) => {
  const topics = () => collection<Topic>('educationTopics').rows;
  const entry = (list: string) => random.pick(codes(list)).id;

  const detailsOf = (covered: Topic[], birimSevk: Referral) =>
    covered.map((dinamikHastaEgitim) => ({
      dinamikHastaEgitim,
      egitimAlan: entry('EgitimiAlan'),
      egitimZamani: entry('HastaYakiniEgitimiEgitimZamani'),
      ogrenmeYontemi: entry('OgrenmeYontemi'),
      egitimiVeren: 1,
      geriBildirim: entry('GeriBildirim'),
      aciklama: '',
      personel: random.pick(hospital.nursesOf(birimSevk)),
      ikinciEgitimTarihi: '',
      ikinciEgitimPersonel: null,
      ucuncuEgitimTarihi: '',
      ucuncuEgitimPersonel: null,
    }));

  // The reverse of the `map` of the single record below; the two have to change together.
  const read = ({ dinamikHastaEgitimGiris, dinamikHastaEgitimGirisDetayList: detaylar }: Row) => ({
    ...(dinamikHastaEgitimGiris as Row),
    detaylar,
  });
  const listed = ({ detaylar, ...row }: Row) => {
    const groups = (detaylar as { dinamikHastaEgitim: Topic }[]).map(
      ({ dinamikHastaEgitim }) => dinamikHastaEgitim.ustDinamikHastaEgitim.adi,
    );
    // A group is named once however many of its topics were covered: two topics of A and one of B
    // give "A, B".
    return { ...row, hastaEgitimleri: [...new Set(groups)].join(', ') };
  };

  return {
    collections: {
      educationGroups: () =>
        Object.keys(educationTopics).map((adi, index) => ({
          adi,
          siraNo: index + 1,
          durum: 1,
          ustDinamikHastaEgitim: {},
        })),
      // The group is copied into each topic with its id, so the groups have to exist first.
      // `siraNo` starts again at 1 in each group.
      educationTopics: () =>
        collection<Code>('educationGroups').rows.flatMap((group) =>
          (educationTopics[group.adi] ?? []).map((adi, index) => ({
            adi,
            siraNo: index + 1,
            durum: 1,
            ustDinamikHastaEgitim: withOnly(group, ['id', 'adi', 'siraNo']),
          })),
        ),
      educations: () =>
        everyStay([1, 5], ({ klinik }) => {
          const group = random.pick(Object.keys(educationTopics));
          // A record covers topics of one group only. At least one is drawn, so each group needs a
          // topic.
          const covered = topics().filter((topic) => topic.ustDinamikHastaEgitim.adi === group);
          return {
            egitimDurumu: entry('OgrenimDurumu'),
            ogrenmeEngeli: 0,
            mevcutYasamKosullari: entry('YasamKosulu'),
            mevcutYasamKosullariAciklama: '',
            detaylar: detailsOf(random.some(covered, random.int(1, covered.length)), klinik.birimSevk),
          };
        }),
    },
    lists: {
      'nurse/list/post/DinamikHastaEgitimKayitListFilter': {
        // Groups and topics go out in one list; a group is told by its empty
        // `ustDinamikHastaEgitim`. The catalogue is the same for every patient, so the referral in
        // the request excludes nothing.
        from: () => [...collection('educationGroups').rows, ...topics()],
        aliases: { birimSevkId: () => true },
      },
      'nurse/list/post/DinamikHastaEgitimGirisKayitListFilter': showing(
        'educations',
        'id tarih hastaEgitimleri',
        listed,
      ),
    },
    gets: {
      'nurse/get/DinamikHastaEgitimGirisKayit/:id': {
        from: 'educations',
        map: ({ detaylar, ...header }) => ({
          dinamikHastaEgitimGiris: referredById(header),
          dinamikHastaEgitimGirisDetayList: detaylar,
        }),
      },
    },
    creates: { 'nurse/create/GirisKayitDinamikHastaEgitim': { into: 'educations', read } },
    updates: { 'PUT nurse/update/GirisKayitDinamikHastaEgitim': { into: 'educations', read } },
  };
});
