/*
 * Generates the orders of the radiology and nuclear medicine units and serves them as order lists,
 * as one row per patient and unit, and for cancelling an acceptance. A catalogue of services is
 * built once from the examinations and a fixed list of scans, and each order takes its unit,
 * device and service id from it. The status code of an order decides which of its other fields are
 * filled, so status and fields have to change together. Cancelling writes to the same collection
 * that the lists read.
 */
import { examinations } from '../data/examinations';
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { type Aliases, type ListQuery, runQuery } from '../engine/listQuery';
import { withUnsent } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Referral, Staff, Unit } from '../hospital';

/** What has become of an order, by its code. */
const ACCEPTED = 1;
/**
 * The codes don't rise with progress throughout: an accepted order has 1, and cancelling its
 * acceptance moves it to 2. From `TAKEN` upwards the order does count, because `order` compares
 * with `>=` and `>` to decide on technician and report.
 */
const WAITING = 2;
const TAKEN = 3;
const REPORTED = 4;

const NUCLEAR_MEDICINE = 'NÜKLEER TIP';

type Service = { id: number; adi: string; unit: string; device: string };

/**
 * The space before BT and MR is part of the match, so the abbreviation has to stand as a word of
 * its own after another one. Names with neither fall through to plain radiology.
 */
const unitOf = (adi: string): Pick<Service, 'unit' | 'device'> => {
  if (adi.includes(' BT')) return { unit: 'BİLGİSAYARLI TOMOGRAFİ', device: 'BT-1 (128 kesit)' };
  if (adi.includes(' MR')) return { unit: 'MANYETİK REZONANS', device: 'MR-2 (3 Tesla)' };
  return { unit: 'RADYOLOJİ', device: 'Röntgen Odası 2' };
};
const nuclear = ['Tiroid sintigrafisi', 'Kemik sintigrafisi', 'Miyokard perfüzyon sintigrafisi', 'PET-BT'];

/**
 * Ids are positions in the joined list, starting at 1. Adding an examination therefore shifts the
 * ids of the scans after it, and orders refer to these ids in `hastaHizmet.makro.id`.
 */
const services: Service[] = [
  ...examinations.map(({ adi }) => ({ adi, ...unitOf(adi) })),
  ...nuclear.map((adi) => ({ adi, unit: NUCLEAR_MEDICINE, device: 'Gama Kamera 1' })),
].map((service, index) => ({ id: index + 1, ...service }));

const scans = services.filter(({ unit }) => unit === NUCLEAR_MEDICINE);
/**
 * Everything that is not a scan, compared by object identity; both lists must therefore be
 * filtered from the same `services` array.
 */
const images = services.filter((service) => !scans.includes(service));

/**
 * The record has two numbers: `id` is what the collection's `update` takes, and `order.id` is what
 * clients send when they cancel. `order` fills only the second.
 */
type Order = {
  id: number;
  birimSevk: Referral;
  tarih: string;
  risOrderIslemDurum: number;
  yapanBirim: Unit;
  istemTarihi: string;
  hastaHizmet: { makro: { id: number } };
  order: { id: number; kabul: number };
  risRapor: object | null;
};

const ofAdmission = (field: string) => `birimSevk.hastaGelis.${field}`;

/** The two lists name the same things in different ways. */
const aliases: Aliases = {
  'hastaHizmetList.yapanBirim.id': 'yapanBirim.id',
  'hastaHizmetList.makro.id': 'hastaHizmet.makro.id',
  'hastaGelis.kodu': ofAdmission('kodu'),
  hastaGelisKodu: ofAdmission('kodu'),
  'hastaGelis.hasta.kimlik.tcKimlikNo': ofAdmission('hasta.kimlik.tcKimlikNo'),
  hastaTcKimlikNo: ofAdmission('hasta.kimlik.tcKimlikNo'),
  hastaKodu: ofAdmission('hasta.kodu'),
  // Orders have no field by this name, so the criterion gets a constant true instead of a path to
  // compare.
  risOrderTarihKriter: () => true,
};

/** Orders as the imaging units see them: who waits for what, on which device, and how far it is. */
export const area = defineArea(({ hospital, everyStay, everyVisit, random, now, at, day, collection }) => {
  const technician = (): Staff => random.pick(hospital.staffOf('nurse'));
  // Falls back to the first physician when there is no radiologist, so that a reported order still
  // names an approver.
  const radiologist = () => hospital.staffOf('physician', 'radyoloji')[0] ?? hospital.staffOf('physician')[0];
  /** Some time today, however early it is. */
  const today = () =>
    at((-(now().getHours() * 60 + now().getMinutes()) / 1440) * random.decimal(0.05, 0.95, 4));
  // Shared by all orders and raised before use, so the first order gets 300001. That one number
  // serves as service id, order id and accession number, and its last four digits make the
  // protocol number: 300001 gives 40001.
  let number = 300_000;

  const order = (birimSevk: Referral, service: Service, tarih: string, risOrderIslemDurum: number) => {
    number += 1;
    // True for `TAKEN` and `REPORTED`. It fills the technicians and the approval time of the
    // images; the report itself needs a status above `TAKEN`.
    const taken = risOrderIslemDurum >= TAKEN;
    // Only services whose name begins with Diz get a side, 1 or 2; the others have 0.
    const bilateral = service.adi.startsWith('Diz');
    return {
      birimSevk,
      tarih,
      istemTarihi: tarih,
      risOrderIslemDurum,
      yapanBirim: hospital.unitByName(service.unit),
      hastaHizmet: {
        id: number,
        makro: { id: service.id, koduAdi: `80${service.id + 1000} - ${service.adi}` },
        sagSol: bilateral ? random.int(1, 2) : 0,
        isteyenBirim: birimSevk.birim,
        isteyenPersonel: birimSevk.personel,
        istemAciklama: random.pick([
          '',
          'Ateş etiyolojisi',
          'Kontrol amaçlı, önceki tetkikle karşılaştırınız',
        ]),
        yapanPersonel: taken ? technician() : null,
        siraNo: random.int(1, 40),
      },
      order: {
        id: number,
        kabul: risOrderIslemDurum === WAITING ? 0 : 1,
        oncelikli: random.chance(0.25) ? 1 : 0,
        risCihaz: { adi: service.device },
        cekimOnayTarihi: taken ? tarih : null,
        cekimOnayTeknisyen: taken ? technician() : null,
        siraNo: random.int(1, 60),
        protokolNo: 40_000 + (number % 10_000),
        accessionNumber: `RD${number}`,
      },
      risRapor:
        risOrderIslemDurum > TAKEN
          ? { raporDurum: 'Onaylandı', onayTarihi: tarih, onayPersonel: radiologist() }
          : null,
    };
  };
  // Looked up on each call instead of once here, because the collection is defined only in the
  // object returned further down.
  const orders = () => collection<Order>('imagingOrders');

  // The first matching case wins, so the order of the tests matters. A patient of 70 with a stay
  // is YATAN with 4, the same patient in an emergency unit without a stay is ACIL with 2, and in
  // another unit ONCELIKLI with 3.
  const patientRow = ({ birimSevk, yapanBirim }: Order) => {
    const { hastaGelis } = birimSevk;
    const [hastaTuru, oncelikOrder] = hospital.stayOf(birimSevk.id)
      ? (['YATAN', 4] as const)
      : birimSevk.birim.adi.startsWith('ACİL')
        ? (['ACIL', 2] as const)
        : hastaGelis.yas >= 65
          ? (['ONCELIKLI', 3] as const)
          : (['AYAKTAN', 5] as const);
    // `covidTaniAdet` is derived from the admission id, so it stays the same on each call: id 22
    // gives 1, id 23 gives 0.
    return {
      hastaGelisId: hastaGelis.id,
      birimSevkId: birimSevk.id,
      hastaAdiSoyAdi: hastaGelis.hasta.kimlik.adiSoyadi,
      hastaGeliskodu: hastaGelis.kodu,
      yas: hastaGelis.yas,
      yapanBirimAdi: yapanBirim.adi,
      hastaTuru,
      oncelikOrder,
      covidTaniAdet: hastaGelis.id % 11 === 0 ? 1 : 0,
    };
  };

  return {
    collections: {
      imagingOrders: () => {
        // A stay that already has a discharge date returns undefined and so gets no order. The
        // empty object asks for a row with nothing added to what `everyStay` supplies, namely
        // referral and date.
        const asked = [
          ...everyStay([0, 4], ({ klinik }) => (klinik.cikisTarihi ? undefined : {})),
          ...everyVisit([0, 2], () => ({})),
        ];
        // Each visit to nuclear medicine gets a scan, and about one in eight of the other rows
        // joins them. The imaging orders in `asked` are kept as well, so one patient can wait in
        // two units.
        const visitors = hospital.visits.filter(({ birimSevk }) => birimSevk.birim.adi === NUCLEAR_MEDICINE);
        const scanned = [...visitors, ...asked.filter(() => random.chance(0.12))];
        // An order dated today never starts as taken, and about half of the older ones are moved
        // to today as well. `WAITING` is listed twice to make it twice as likely as `ACCEPTED`.
        // `today()` scales the minutes since midnight: at noon it gives a time between 36 and 684
        // minutes ago, never one in the future.
        return [
          // Today's images are still to be taken.
          ...asked.map(({ birimSevk, tarih }) =>
            tarih.startsWith(day()) || random.chance(0.5)
              ? order(birimSevk, random.pick(images), today(), random.pick([ACCEPTED, WAITING, WAITING]))
              : order(birimSevk, random.pick(images), tarih, random.pick([TAKEN, REPORTED, REPORTED])),
          ),
          ...scanned.map(({ birimSevk }) => order(birimSevk, random.pick(scans), today(), ACCEPTED)),
        ];
      },
    },
    lists: {
      'radiology/list/getOrderInfoList/:birimId/:birimSevkId/:siraNo/:protokolNo': {
        // Only unit and referral narrow the list; the last two path parameters are accepted but
        // not used.
        from: ({ params }) =>
          orders().rows.filter(
            ({ birimSevk, yapanBirim }) =>
              same(yapanBirim.id, params.birimId) && same(birimSevk.id, params.birimSevkId),
          ),
        map: ({ istemTarihi, hastaHizmet, order: own, risRapor }) => ({
          istemTarihi,
          hastaHizmet: withUnsent(hastaHizmet as Row, ['makro.id']),
          order: own,
          risRapor,
        }),
      },
      'system/list/radiologyUnitTemplates': {
        from: () =>
          hospital
            .unitsOf('radiology', 'nuclearMedicine')
            .map((birim, index) => ({ id: index + 1, adi: birim.adi, birim })),
      },
      'system/list/radiologyServiceMacros': {
        // These are the ids that orders carry in `hastaHizmet.makro.id`, so a client can filter by
        // what it picked here. The Turkish locale is needed for the capitals, since i has to
        // become İ.
        from: () => services.map(({ id, adi }) => ({ id, adi: adi.toLocaleUpperCase('tr') })),
      },
      'system/list/risKabulRedNeden': {
        from: () =>
          ['Hasta gelmedi', 'Mükerrer istem', 'Hazırlık uygun değil', 'Cihaz arızası'].map((adi, index) => ({
            id: index,
            adi,
          })),
      },
    },
    answers: {
      /** One row for each patient and unit, however many orders match. */
      'radiology/list/radiologyPatients': ({ body }) => {
        // Paging is taken out of the query because it counts patients, not orders. Left in, a page
        // of ten orders of the same patient and unit would shrink to a single row.
        const { start = 0, limit = Number.POSITIVE_INFINITY, ...query } = body as ListQuery;
        const rows = runQuery(orders().rows, query, aliases).rows.map(patientRow);
        // Orders with the same referral and unit produce equal rows, so it doesn't matter that the
        // last one replaces the earlier ones. The map keeps the position of the first, which
        // preserves the order of the query.
        const byPatient = new Map(rows.map((row) => [`${row.birimSevkId} ${row.yapanBirimAdi}`, row]));
        return [...byPatient.values()].slice(start, start + limit);
      },
      'radiology/set/orderKabulIptal': ({ body, account }: ServiceRequest) => {
        for (const { orderId } of body as unknown as { orderId: number }[]) {
          const found = orders().rows.find((row) => row.order.id === orderId) ?? refuse('İstem bulunamadı.');
          // Waiting orders have no acceptance to cancel, and for taken or reported ones the images
          // already exist, so all of these are refused.
          if (found.risOrderIslemDurum !== ACCEPTED)
            refuse('Yalnız çekimi yapılmamış kabul iptal edilebilir.');
          // Status and `kabul` change together, since `order` also pairs `WAITING` with 0. The
          // nested object is copied in full so that device, priority and numbers survive the
          // change.
          const changes = { risOrderIslemDurum: WAITING, order: { ...found.order, kabul: 0 } };
          orders().update(found.id, changes, account);
        }
        return true;
      },
    },
  };
});
