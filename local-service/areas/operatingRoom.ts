/*
 * Turns the hospital's surgeries into operating room records, lists and details, and stores the
 * times entered for them. Data builds up in stages: a surgery is matched to its request through
 * the ward referral, an accepted one becomes a record, and times and airway records are derived
 * from those records. The list and the detail view start from the hospital's surgeries instead, so
 * they also show patients who have no record yet. Times are kept per request, and their numbering
 * rests on the order of the keys in `stamps`.
 */
import { sizeOf } from '../data/bodies';
import { defineArea, envelope, refuse } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { withOnly, withUnsent } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Hospital, Referral, Stay } from '../hospital';

/**
 * `isteyenBirimSevk` is the ward referral that asked for the operation, not the referral to the
 * operating room.
 */
type Request = {
  id: number;
  istekTarihi: string;
  isteyenBirimSevk: Stay['klinik']['birimSevk'];
  makro1: { adi: string; koduAdi: string };
};
/**
 * `birimSevk` is the referral to the operating room, while the ward's own one sits inside `istek`.
 */
type Surgery = Row & { id: number; birimSevk: Referral; istek: Request; tarih: string };
/**
 * One row for the times of a request; `saatler` maps names from `stamps` to times and may hold
 * just some of them.
 */
type Times = { id: number; ameliyatIstek: Row; saatler: Row };

/** The stamps of a surgery, numbered from 1, with the minutes from the patient's arrival to each. */
const stamps = {
  preOpBaslangicSaati: 0,
  odaGirisSaati: 25,
  odaCikisSaati: 150,
  anesteziBaslangicSaati: 32,
  ameliyatBaslangicSaati: 48,
  anesteziBitisSaati: 142,
  ameliyatBitisSaati: 130,
  postOpBaslangicSaati: 155,
  postOpBitisSaati: 200,
  temizlikBaslangicSaati: 152,
  temizlikBitisSaati: 170,
};

/**
 * The request fields that go out. Start and approval times are filled in by the demand list.
 */
const ofRequest = ['id', 'istekTarihi', 'baslangicTarihi', 'onayTarihi', 'makro1', 'isteyenBirimSevk'];

const ACCEPTED = 1;
const OVER = 3;

const DAY = 86_400_000;
const MINUTE = 60_000;

/** Operations from the referral to the operating room on: acceptance, times, airway records. */
export const area = defineArea(({ hospital, collection, random, now }) => {
  const requests = () => collection<Request>('surgeryRequests').rows;
  const surgeries = () => collection<Surgery>('surgeries').rows;
  // Compares by object identity, so it needs the hospital's own referral object and not a trimmed
  // copy. Undefined means the operating room has no record of it.
  const surgeryOf = (referral: Referral) => surgeries().find(({ birimSevk }) => birimSevk === referral);
  // Goes through the ward referral, since the request was made before the patient was sent to the
  // operating room.
  const requestOf = ({ ward }: Hospital['surgeries'][number]) =>
    requests().find(({ isteyenBirimSevk }) => isteyenBirimSevk === ward.klinik.birimSevk);

  // Two tables per unit, with ids built from the unit's position: position 1, table 2 gives table
  // id 12, room id 912 and room number '913'. Steps of ten keep the ids of different units apart.
  const tables = hospital.unitsOf('operatingRoom').flatMap(({ id, adi }, floor) =>
    [1, 2].map((table) => ({
      id: floor * 10 + table,
      yatakNo: `Masa ${table}`,
      oda: { id: 900 + floor * 10 + table, odaNo: `${901 + floor * 10 + table}`, birim: { id, adi } },
    })),
  );

  const anaesthetists = () => hospital.staffOf('physician', 'anestezi');

  const accepted = () =>
    hospital.surgeries.flatMap((surgery, index) => {
      const { birimSevk } = surgery;
      const istek = requestOf(surgery);
      // Without acceptance or without a request there is no record, and then no times or airway
      // records either, since those are built from the records.
      if (!birimSevk.kabul || !istek) return [];
      // `DAY / 8` is three hours: a patient sent four hours ago counts as over, one sent two hours
      // ago as accepted. The table is drawn from those of the unit the patient was sent to.
      return {
        birimSevk,
        istek,
        tarih: birimSevk.sevkTarihi,
        personel: birimSevk.personel,
        protokolNo: `AML-${2600 + index}`,
        ameliyatDurumu: dateOf(birimSevk.sevkTarihi).getTime() < now().getTime() - DAY / 8 ? OVER : ACCEPTED,
        ameliyatSekli: istek.makro1.adi.startsWith('Laparoskopik')
          ? { id: 1, adi: 'Laparoskopik' }
          : { id: 0, adi: 'Açık' },
        anesteziSekli: random.pick([0, 0, 1]),
        ameliyatOzeti: `${istek.makro1.adi} uygulandı. Kanama kontrolü yapıldı, katlar anatomisine uygun kapatıldı.`,
        anesteziNotu: random.pick(['Sorunsuz uyandırıldı.', 'Entübasyon ikinci denemede başarılı.', null]),
        asaSkoru: random.int(0, 2),
        yaraTipi: random.int(0, 2),
        profilaksiDozu: random.pick([0, 1, 1, 2]),
        yatak: random.pick(tables.filter(({ oda }) => oda.birim.id === birimSevk.birim.id)),
        guvenliCerrahiKontrol: 1,
        guvenliDogumKontrol: Number(istek.makro1.adi === 'Sezaryen'),
        posperatifSolunum: 0,
        anesteziKomplikasyonKontrol: Number(random.chance(0.1)),
        robotikCerrahiIslem: 0,
        cKolluSkopiKullanim: Number(birimSevk.birim.adi === 'AMELİYATHANE 2'),
      };
    });

  const listed = () =>
    hospital.surgeries.flatMap((surgery) => {
      const { birimSevk } = surgery;
      const istek = requestOf(surgery);
      // Lack of acceptance does not drop a surgery here, unlike in `accepted`; it stays in the
      // list with `ameliyat` null.
      if (!istek) return [];
      const record = surgeryOf(birimSevk);
      // The checklists live in a collection of their own and are tied to the request, so a surgery
      // can have one before it has a record.
      const checklist = collection('surgeryChecklists').rows.find(({ ameliyatIstek }) =>
        same(ameliyatIstek, istek),
      );
      return {
        ...withUnsent(birimSevk, ['kabulTarihi', 'takipNo']),
        ameliyatPersonel: birimSevk.personel,
        ameliyat: record
          ? {
              tarih: record.tarih,
              ameliyatDurumu: record.ameliyatDurumu,
              yatak: withOnly(record.yatak as Row, ['oda']),
              istek: { isteyenBirimSevk: withOnly(istek.isteyenBirimSevk, ['birim']) },
            }
          : null,
        guvenliCerrahiKontrol: checklist ? { id: checklist.id } : null,
      };
    });

  /** The times of a surgery that is over are all there; one that runs has its first ones. */
  const times = () =>
    surgeries().map(({ istek, tarih, ameliyatDurumu }) => {
      // Each offset is added to the start of the record: with a start at 08:00, 25 minutes give
      // 08:25 and 130 give 10:10.
      const moments = Object.entries(stamps).map(([stamp, minutes]) => [
        stamp,
        momentText(new Date(dateOf(tarih).getTime() + minutes * MINUTE)),
      ]);
      // A running surgery keeps the first two keys of `stamps`, the offsets 0 and 25. Reordering
      // those keys would change which times it shows.
      return {
        ameliyatIstek: { id: istek.id },
        saatler: Object.fromEntries(ameliyatDurumu === OVER ? moments : moments.slice(0, 2)),
      };
    });
  // Accepts the id as text from the path or as sent in the body, and gives undefined while no
  // times are stored for the request.
  const timesOf = (requestId: unknown) =>
    collection<Times>('surgeryTimes').rows.find(({ ameliyatIstek }) => same(ameliyatIstek, requestId));

  const airwayRecords = () =>
    surgeries().flatMap((surgery, index) => {
      const { birimSevk, tarih, asaSkoru } = surgery;
      // Height is in centimetres and is divided by 100 for the body mass index: 80 kg at 175 cm
      // gives 80 / 3.0625, stored as '26.12'.
      const { boy, kilo } = sizeOf(birimSevk.hastaGelis);
      // The first surgery gets seven records, the others one at odd positions and none at even
      // ones: 7, 1, 0, 1, 0.
      return random.times(index === 0 ? 7 : index % 2, () => ({
        birimSevk,
        tarih,
        personel: random.pick(anaesthetists()),
        operasyonGirisim: 2,
        aclikSuresi: 3,
        havaYoluEkipmaniList: [0, 2],
        preoperatifMuayene: 1,
        boy: String(boy),
        kilo: String(kilo),
        vki: (kilo / (boy / 100) ** 2).toFixed(2),
        va: null,
        asa: asaSkoru,
        aspirasyonRiski: 0,
        uykuApnesi: Number(random.chance(0.2)),
        bilinenAlerji: 0,
        ilacOykusu: 1,
        agizAcikliği: 0,
        mallampatiSkoru: random.int(0, 2),
        sternomentalMesafe: 0,
        tiromentalMesafe: 0,
        boyunHareketleri: 0,
        dudakIsirmaTesti: 0,
        beklenenHavaYolu: 0,
        notlar: 'Hava yolu planı ekiple paylaşıldı.',
        oksijenKaynagiDolu: 1,
        anesteziMakinesiAcik: 1,
        kacakTesti: 1,
        laringoskopiList: [1, 11],
        supraglottikHavaYoluAraciList: [],
        trakealEntubasyonList: [1, 3],
        trakealEntubasyonGirisimSayisi: 1,
      }));
    });

  return {
    collections: {
      // Serves the same list from which the records draw their tables, so the table ids in both
      // agree.
      operatingTables: () => tables,
      surgeries: { rows: accepted, unsent: ['personel', 'etar', 'ekul'] },
      surgeryTimes: times,
      airwayRecords: {
        paths: 'surgery/{list,get,create,update,delete}/guvenliAnesteziHavaYoluYonetimi',
        rows: airwayRecords,
        unsent: ['tarih'],
        expand: {
          havaYoluEkipmaniList: 'HavaYoluEkipmani',
          laringoskopiList: 'Laringoskopi',
          supraglottikHavaYoluAraciList: 'SupraglottikHavaYoluAraci',
          trakealEntubasyonList: 'TrakealEntubasyon',
          ekstubasyonSonrasiKomplikasyonList: 'EkstubasyonSonrasiKomplikasyon',
        },
      },
    },
    lists: {
      'surgery/list/surgeryRecords': {
        from: listed,
        // The count of days since the referral is one value beside the whole list, taken from its
        // last row. An empty list has no such row and adds nothing.
        beside: (rows) => {
          const last = rows.at(-1) as Referral | undefined;
          return last
            ? { postOp: Math.floor((now().getTime() - dateOf(last.sevkTarihi).getTime()) / DAY) }
            : {};
        },
      },
      'surgery/list/surgeryDemands': {
        from: 'surgeryRequests',
        // The start is the time of the surgery's record, or null while there is none; the approval
        // time repeats the time of the request. Both are set after the trimmed row, so they
        // replace fields of the same name.
        map: (row) => {
          const { istekTarihi } = row as Request;
          return {
            ...withOnly(row, ofRequest),
            baslangicTarihi: surgeries().find(({ istek }) => istek.id === row.id)?.tarih ?? null,
            onayTarihi: istekTarihi,
          };
        },
      },
    },
    deletes: { 'surgery/delete/ameliyat/:id': 'surgeries' },
    answers: {
      'GET surgery/get/surgeryDetail/:id': ({ params }) => {
        // Looked up by the id of the operating room referral, not by that of the record or the
        // request.
        const surgery =
          hospital.surgeries.find(({ birimSevk }) => same(birimSevk.id, params.id)) ??
          refuse('Ameliyat kaydı bulunamadı.', 'CORE-00011', 404);
        // Of the last who was sent there, the operating room has no record yet.
        const waiting = hospital.surgeries.filter(
          ({ birimSevk, ward }) => !birimSevk.kabul && !ward.klinik.cikisTarihi,
        );
        // With nobody waiting, `at(-1)` is undefined and cannot equal the surgery found. Others
        // who wait get an answer without record fields, because spreading an undefined record adds
        // nothing.
        if (surgery === waiting.at(-1)) return null;
        const { birimSevk, ward } = surgery;
        const istek = requestOf(surgery);
        // The trimmed request and referral follow the record, so they replace the full objects it
        // carries under the same names.
        return {
          ...surgeryOf(birimSevk),
          istek: istek && withOnly(istek, ofRequest),
          birimSevk: {
            ...withOnly(birimSevk, ['id', 'birim', 'hastaGelis']),
            hastaGelis: withOnly(birimSevk.hastaGelis, ['id']),
            ustBirimSevk: withOnly(ward.klinik.birimSevk, ['id', 'birim']),
          },
        };
      },
      'GET surgery/get/ameliyatSaatGiris/:requestId': ({ params }) =>
        envelope({
          ...Object.fromEntries(Object.keys(stamps).map((stamp) => [stamp, ''])),
          ...timesOf(params.requestId)?.saatler,
        }),
      'surgery/set/ameliyatSaatGiris': ({ body, account }) => {
        // The steps count from 1 in key order: 1 is `preOpBaslangicSaati`, 4 is
        // `anesteziBaslangicSaati`. Inserting a key in the middle would shift the later numbers.
        // Zero, numbers above 11 and text that is no number find no stamp and are refused before
        // anything is written.
        const stamp = Object.keys(stamps)[Number(body.ameliyatSaatIslem) - 1];
        if (!stamp || !requests().some(({ id }) => same(id, body.ameliyatIstekId)))
          return refuse('Ameliyat isteği bulunamadı.');
        const former = timesOf(body.ameliyatIstekId);
        // The time arrives in `odaGirisSaat` whichever step is meant. Spreading the former times
        // first keeps the other steps and replaces just this one.
        const saatler = { ...former?.saatler, [stamp]: body.odaGirisSaat };
        // Updating an existing row keeps one row per request, which matters because `timesOf`
        // returns the first match.
        if (former) collection('surgeryTimes').update(former.id, { saatler }, account);
        else
          collection('surgeryTimes').create(
            { ameliyatIstek: { id: Number(body.ameliyatIstekId) }, saatler },
            account,
          );
        return null;
      },
    },
  };
});
