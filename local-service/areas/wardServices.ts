/*
 * Builds made-up records of triage, visits to in-patients and paper surveys from the hospital's
 * people and a random source, and answers the requests that read or add them. The row functions
 * fill named collections with the help of the local builders; lists, creates and answers then
 * refer to those collections by name. Surveys form a chain: options and participants take their
 * survey's id from the `surveys` rows, and options find that row by its place in `surveySeeds`.
 * The identity-number lookup and the survey panel read the hospital directly instead of a
 * collection.
 */
import { sizeOf } from '../data/bodies';
import { surveySeeds } from '../data/surveys';
import { bare, defineArea, envelope, type ServiceRequest } from '../engine/area';
import { dateOf } from '../engine/clock';
import { withUnsent } from '../engine/unsent';
import { type Row, same, sortKey } from '../engine/values';
import { identityNumber, type Klinik, type Staff } from '../hospital';

/**
 * The only field that the reply count needs of a participant; it types the rows taken from
 * `surveyParticipants`.
 */
type Participant = { interaktifAnket: { id: number } };

/**
 * Keyed by triage level, numbered as in the `TriajKodu` code list: 1 green, 2 yellow, 3 red. The
 * texts grow graver with the level, so a random complaint still agrees with the urgency of its
 * record.
 */
const complaints: Record<1 | 2 | 3, string[]> = {
  1: [
    'Üç gündür süren boğaz ağrısı, hafif ateş.',
    'İki haftadır bel ağrısı, hareketle artıyor.',
    'El bileğinde burkulma, şişlik yok.',
    'Reçete yenileme isteği, hafif baş ağrısı.',
  ],
  2: [
    'Sabahtan beri karnın sağ alt tarafında artan ağrı ve bulantı.',
    'Yüksek ateş, titreme ve yan ağrısı.',
    'Merdivenden düşme sonrası ayak bileğinde şişlik, üzerine basamıyor.',
  ],
  3: [
    'Yarım saattir sol kola yayılan göğüs ağrısı ve soğuk terleme.',
    'Konuşmada bozulma ve sağ kolda güçsüzlük, kırk dakika önce başlamış.',
    'Arı sokması sonrası nefes darlığı, dudaklarda şişme.',
  ],
};

/** Urgency and complaint of those whom the emergency unit has taken in, by diagnosis. */
const emergencies: Record<string, [1 | 2 | 3, string]> = {
  S61: [2, 'Camla el bileğini kesmiş, kanama baskıyla durmuş.'],
  R07: [2, 'İki saattir batıcı göğüs ağrısı.'],
  I21: [3, 'Yarım saattir sol kola yayılan göğüs ağrısı ve soğuk terleme.'],
  R50: [1, 'İki gündür ateş ve halsizlik.'],
  I10: [2, 'Ensede ağrı, evde tansiyonu yüksek ölçülmüş.'],
  N23: [2, 'Sol yanda kasığa vuran şiddetli ağrı.'],
  J05: [2, 'Gece başlayan havlar gibi öksürük.'],
};

/** Men at even places, women at odd ones. */
const firstNames = 'CAN NUR LEVENT ŞEYMA UĞUR FİLİZ TANER EBRU YAŞAR NEVİN OKAN SEMRA'.split(' ');
const surnames = 'AKTAŞ BOZDAĞ CEYLAN DALKIRAN EROL GÜVEN IŞIKLI KESER SAĞLAM TOSUN ÜNAL'.split(' ');

/** What people bring to the hospital's door and desks: triage on arrival, visits to patients, paper surveys. */
export const area = defineArea(({ hospital, random, at, now, collection }) => {
  // Read once, when the area is set up, and shared by the `triage` calls that name no staff.
  const nurses = hospital.staffOf('nurse', 'acil');
  /** A grown person who is no patient of the hospital. */
  const stranger = () => {
    // The place is kept, not just the name, because the sex below follows from it: place 3, ŞEYMA,
    // gives 3 % 2 + 1 = 2, a woman.
    const name = random.int(0, firstNames.length - 1);
    return {
      tcKimlikNo: identityNumber(random.int(1_000_000, 9_000_000)),
      adi: firstNames[name],
      soyadi: random.pick(surnames),
      yas: random.int(18, 84),
      cinsiyet: { id: (name % 2) + 1 },
    };
  };
  const ekul = (staff: Staff) => {
    const kullanici = hospital.accountOf(staff);
    return { id: kullanici.id, kullanici };
  };
  /** The part of today that has passed, in days, so that today's records are never in the future. */
  const today = () => (now().getHours() * 60 + now().getMinutes()) / 1440;
  // Keeps the fraction: 36 hours ago gives 1.5. `visits` multiplies it by a factor below 1 to land
  // inside a stay.
  const daysSince = (moment: string) => (now().getTime() - dateOf(moment).getTime()) / 86_400_000;
  // Sorts the array it is given in place, oldest first, and returns that same array, so callers
  // should pass one that they have just built.
  const inOrder = <T extends object>(rows: T[], time: keyof T) =>
    rows.sort((a, b) => Number(sortKey(a[time])) - Number(sortKey(b[time])));

  // Defaults are evaluated anew on every call, so two calls without them draw separate nurses,
  // strangers and levels. The level list holds 1 three times, 2 twice and 3 once; with even picks
  // half of the arrivals are green, a third yellow and a sixth red.
  const triage = (
    daysAgo: number,
    staff = random.pick(nurses),
    person = stranger(),
    triaj: 1 | 2 | 3 = random.pick([1, 1, 1, 2, 2, 3] as const),
  ) => {
    // A stranger and a patient's `kimlik` both fit, since these five fields are all that is read.
    // `cinsiyet` is an object in either of them, and the record keeps its id alone.
    const { adi, soyadi, tcKimlikNo, yas, cinsiyet } = person;
    const tarih = at(-daysAgo);
    // The ranges widen with the level so that the vital signs match it: at level 1 the pulse
    // reaches at most 100 and saturation starts at 94, at level 3 they go to 140 and from 86.
    return {
      tcKimlikNo,
      adi,
      soyadi,
      tarih,
      cinsiyet: cinsiyet.id,
      yas,
      triaj,
      personel: staff,
      ekul: ekul(staff),
      etar: tarih,
      ates: random.decimal(36.1, 36.8 + triaj),
      nabiz: random.int(62, 80 + triaj * 20),
      tansiyonBuyuk: random.int(95, 150),
      tansiyonKucuk: random.int(55, 95),
      solunum: random.int(14, 16 + triaj * 2),
      saturasyon: random.int(98 - triaj * 4, 99),
      sikayet: random.pick(complaints[triaj]),
      agriSiddeti: random.int(triaj, triaj * 2),
    };
  };

  const visit = ({ yatak, birimSevk }: Klinik, daysAgo: number) => {
    const { hasta } = birimSevk.hastaGelis;
    const relative = stranger();
    // A visit that began within the last 0.1 days, 2 hours 24 minutes, is still going on. Of the
    // older ones about nine in ten have ended, 0.03 days or 43 minutes after they began, so a
    // leaving time can't lie in the future.
    const left = daysAgo > 0.1 && random.chance(0.9);
    const ziyaretTarihi = at(-daysAgo);
    return {
      ziyaretciTipi: random.pick([0, 0, 0, 1, 1, 2, 3]),
      tcNo: relative.tcKimlikNo,
      adi: relative.adi,
      soyadi: random.chance(0.6) ? hasta.kimlik.soyadi : relative.soyadi,
      telNo: `555000${random.int(5000, 9999)}`,
      yakinlikDerecesi: random.chance(0.8) ? random.int(0, 5) : null,
      ziyaretTarihi,
      etar: ziyaretTarihi,
      cikisTarihi: left ? at(-daysAgo + 0.03) : null,
      hasta,
      birimSevk: {
        id: birimSevk.id,
        klinik: { yatak, tanimlayiciFigur: random.pick([null, null, 0, 1, 2]) },
      },
      aciklama: random.chance(0.2) ? 'Ziyaretçi kartı verildi, maske takması hatırlatıldı.' : null,
      personel: random.pick(hospital.staff),
    };
  };

  return {
    collections: {
      triages: {
        paths: 'patientAssent/{create,update}/patientTriage',
        // The groups are built one after another, today's before those of the past two weeks, so
        // the sort by `tarih` is what puts the whole collection in order of time.
        rows: () =>
          inOrder(
            [
              ...random.times(24, () => triage(today() * random.decimal(0, 1, 3), hospital.staff[0])),
              ...random.times(30, () => triage(today() * random.decimal(0, 1, 3))),
              ...random.times(160, () => triage(random.decimal(1, 14, 3))),
              ...hospital.visits.flatMap(({ birimSevk: { hastaGelis, sevkTarihi }, tani }) => {
                // A diagnosis that `emergencies` doesn't list falls back to an empty array, which
                // leaves `triaj` undefined. The visit then returns [] and `flatMap` adds no row
                // for it.
                const [triaj, sikayet] = emergencies[tani.kodu] ?? [];
                if (!triaj) return [];
                // Later entries win. `triage` supplies vital signs that suit the level, but also a
                // random complaint and the present moment, so the visit's own complaint and times
                // must come after the spread.
                return {
                  ...triage(0, nurses[0], hastaGelis.hasta.kimlik, triaj),
                  ...sizeOf(hastaGelis),
                  sikayet,
                  tarih: sevkTarihi,
                  etar: sevkTarihi,
                };
              }),
              ...random.times(12, () =>
                triage(today() * random.decimal(0, 1, 3), hospital.staffOf('physician', 'acil')[0]),
              ),
            ],
            'tarih',
          ),
      },
      visits: {
        paths: 'system/{list,update}/danismaziyaretcikayit',
        unsent: ['personel'],
        // One visit falls on the part of today that has passed, and up to four more are spread
        // over the stay. For a stay of 10 days the factor of 0.2 to 0.9 puts those 2 to 9 days
        // back.
        rows: () =>
          hospital.inpatients.flatMap((stay) => [
            visit(stay, today() * random.decimal(0, 1, 3)),
            ...random.times(random.int(0, 4), () =>
              visit(stay, random.decimal(0.2, 0.9, 2) * daysSince(stay.yatisTarihi)),
            ),
          ]),
      },
      // Each survey starts 60 days before the previous one. A truthy `durum` sets the end 120 days
      // ahead; otherwise the end depends on the place, so the third survey, index 2, starts 210
      // days back and ends 60 days back.
      surveys: () =>
        surveySeeds.map(({ konu, durum }, index) => ({
          konu,
          durum,
          yayinBaslangicTarihi: at(-90 - index * 60, '00:00'),
          yayinBitisTarihi: at(durum ? 120 : -30 * index, '23:59'),
        })),
      // Gives one row per option, and the rows of a question share one question object. The
      // survey's id is looked up by index, which relies on `surveys` keeping the order of
      // `surveySeeds`.
      surveyOptions: () =>
        surveySeeds.flatMap(({ questions }, survey) =>
          questions.flatMap(([soru, secenekler, zorunlu = 0], question) => {
            // Survey and question places count from 0, so index 2 in the second survey gets 2 *
            // 100 + 2 = 202. Ids stay distinct as long as no survey has more than 100 questions.
            const interaktifAnketSoru = {
              id: (survey + 1) * 100 + question,
              soru,
              zorunlu,
              interaktifAnket: { id: collection('surveys').rows[survey]?.id },
            };
            // A question without options would vanish from this list, so it gets the single option
            // 'Görüş', and `tur` 3 instead of 1 tells it apart.
            return (secenekler.length ? secenekler : ['Görüş']).map((secenek) => ({
              secenek,
              tur: secenekler.length ? 1 : 3,
              interaktifAnketSoru,
            }));
          }),
        ),
      surveyParticipants: () =>
        collection('surveys').rows.flatMap(({ id }) =>
          random.times(random.int(3, 60), () => ({ interaktifAnket: { id } })),
        ),
      // Starts empty; `manuelAnketcevapYaz` adds to it.
      surveyAnswers: () => [],
    },
    lists: {
      'patientAssent/list/patientTriageList': {
        from: 'triages',
        aliases: {
          // A triage names its person by the identity number alone.
          'hastaGelis.hasta.id': ({ tcKimlikNo }, id) =>
            hospital.patients.some((hasta) => same(hasta.id, id) && hasta.kimlik.tcKimlikNo === tcKimlikNo),
        },
      },
      'system/list/manuelAnketgetAnketList/': 'surveys',
      'system/list/manuelAnketgetSoruSecenekList': {
        from: 'surveyOptions',
        map: (row) => withUnsent(row, ['interaktifAnketSoru.interaktifAnket']),
      },
    },
    creates: {
      'system/list/manuelAnketcreateKayit': 'surveyParticipants',
      'system/list/manuelAnketcevapYaz': 'surveyAnswers',
    },
    answers: {
      'GET patientAssent/get/patientTriage': ({ query }) => collection('triages').find(query.id),
      /** Nothing for a number that the hospital has not met before. */
      'GET patientAssent/get/patientByIdentityNumber/:number': ({ params }) => {
        const known = hospital.patients.find(({ kimlik }) => kimlik.tcKimlikNo === params.number);
        if (!known) return null;
        const { adi, soyadi, yas, cinsiyet } = known.kimlik;
        return { kimlik: { adi, soyadi, yas, cinsiyet: cinsiyet.id } };
      },

      'GET system/list/manuelAnketgetCevapList/:surveyId': ({ params }) => {
        // The count is taken from the filtered rows, so a survey without participants answers with
        // an empty list and 0.
        const data = collection<Participant>('surveyParticipants').rows.filter(({ interaktifAnket }) =>
          same(interaktifAnket.id, params.surveyId),
        );
        return envelope({ data, count: data.length });
      },
      'GET system/list/getAnketPanel/:kodu': ({ params }: ServiceRequest<Row>) => {
        // Visits stand after stays and `findLast` searches from the end, so a code found in both
        // is answered from the visit.
        const referrals = [...hospital.stays.map(({ klinik }) => klinik), ...hospital.visits];
        const found = referrals.findLast(({ birimSevk }) => same(birimSevk.hastaGelis.kodu, params.kodu));
        // An unknown code gets the same four fields, all null, so the shape of the answer doesn't
        // change.
        if (!found) return bare({ yas: null, cinsiyet: null, birimAdi: null, birimId: null });
        const { birim, hastaGelis } = found.birimSevk;
        return bare({
          yas: `${hastaGelis.yas} Yıl`,
          cinsiyet: hastaGelis.hasta.kimlik.cinsiyet.id === 1 ? 'ERKEK' : 'KADIN',
          birimAdi: birim.adi,
          birimId: birim.id,
        });
      },
    },
  };
});
