/*
 * Follows blood products on the wards from issue and receipt to the transfusion, its readings and
 * its end. Three collections build on each other: transfusions are made from products and readings
 * from transfusions, each holding only the id of what it belongs to. `shown` joins them whenever a
 * product is sent. Requests depend on an order: a bag must have been received before a transfusion
 * can be created, and its receipt can be taken back only while no transfusion is recorded.
 */
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { type Row, same } from '../engine/values';
import type { Klinik, Referral } from '../hospital';

/**
 * `servisTeslimAlmaTarihi` is null until the ward has received the bag, and requests go by it. The
 * made-up rows also carry a `stage`, which serves only to make the transfusions and is dropped
 * before sending.
 */
export type BloodProduct = {
  id: number;
  birimSevk: Referral;
  cikisTarihi: string;
  servisTeslimAlmaTarihi: string | null;
  cantaSicaklik?: string;
  kanMerkeziStok: { isbtUniteNo: string; sonKullanmaTarihi: string; [field: string]: unknown };
};
/**
 * Without `bitisTarihi` the transfusion is still running.
 */
type Transfusion = {
  id: number;
  /** The product's id; the record itself would hold the transfusion again. */
  productId: number;
  baslangicTarihi: string;
  bitisTarihi?: string;
  transfuzyonDetaylist: { transfuzyonEnumId: number; deger?: unknown }[];
};
/**
 * Refers to its transfusion by id; `shown` gathers the readings from here.
 */
type Monitor = { id: number; transfusionId: number };

/**
 * In the details sent, `id` is the number of the kind of detail, which is stored as
 * `transfuzyonEnumId`.
 */
type NewTransfusion = {
  kanMerkeziTransfuzyon: { baslangicTarihi: string; talepDetayStok: { id: number } };
  transfuzyonBilgiDetayList: { id: number; deger?: unknown }[];
};
type TransfusionEnd = { kanMerkeziTransfuzyon: Row };
type NewMonitor = { kanMerkeziTransfuzyon: { id: number }; izlemList: Row[] };

/**
 * `days` is how many days from today a product keeps; it sets the expiry date and is not sent.
 */
const products = [
  { id: 1, adi: 'Eritrosit süspansiyonu, lökositi azaltılmış', hacimBilgi: 280, days: 42 },
  { id: 2, adi: 'Taze donmuş plazma', hacimBilgi: 200, days: 365 },
  { id: 3, adi: 'Aferez trombosit süspansiyonu', hacimBilgi: 250, days: 5 },
];

/**
 * In milliseconds. `after` multiplies by it, so fractions and negative hours work: 0.3 is 18
 * minutes later, -1.5 is 90 minutes earlier.
 */
const HOUR = 3_600_000;
const after = (moment: string, hours: number) =>
  momentText(new Date(dateOf(moment).getTime() + hours * HOUR));

/** How far a product is: issued, received, running, given. */
const stages = [0, 1, 2, 3] as const;

/**
 * Blood products on the wards. The first patient (process number 24000002) has one of each stage; the unit numbers of
 * a patient's products are T0601, the last three digits of the process number, and a number from 1.
 */
export const area = defineArea(({ hospital, at, collection, random }) => {
  const bloodProducts = () => collection<BloodProduct>('bloodProducts');
  const transfusions = () => collection<Transfusion>('transfusions');
  const monitors = () => collection<Monitor>('transfusionMonitors');
  // Picks anew at each call, so the entries of one transfusion may name different nurses.
  const nurse = (birimSevk: Referral) => random.pick(hospital.nursesOf(birimSevk));

  // `place` is the patient's position among the inpatients. The first five have fixed counts, and
  // their zeros stand because `??` only replaces a missing entry. After them every third patient
  // has two: place 6 has, places 5 and 7 have none.
  const productsOf = ({ birimSevk, yatisTarihi }: Klinik, place: number) => {
    const { hastaGelis } = birimSevk;
    const { kanGrubu } = hastaGelis.hasta.kimlik;
    // The patient with anaemia gets blood again and again.
    const count = [4, 0, 2, 0, 24][place] ?? (place % 3 === 0 ? 2 : 0);
    // Hours since admission, which keep products from being issued before the patient came. The
    // third product would be issued 0.4 + 2 * 0.8 + 2 * 3 = 8 hours ago, but for a patient
    // admitted 5 hours ago it is 4.5.
    const stayed = (dateOf(at()).getTime() - dateOf(yatisTarihi).getTime()) / HOUR;
    // The first four products take one stage each, and later ones are all given. The patient at
    // place 4 gets red cells only, the others the three kinds in turn. For process number 24000002
    // the first serial is 002001.
    return random.times(count, (index) => {
      const stage = stages[index] ?? 3;
      const kanMerkeziUrun = products[place === 4 ? 0 : index % products.length]!;
      const cikisTarihi = after(at(), -Math.min(stayed * 0.9, 0.4 + stage * 0.8 + index * 3));
      const serial = `${String(hastaGelis.kodu).slice(-3)}${String(index + 1).padStart(3, '0')}`;
      // Expiry moves a day closer with each product, yet stays ahead: the third, platelets, has 5
      // - 2 = 3 days left, and the 24th bag of red cells 42 - 23 = 19.
      return {
        birimSevk,
        stage,
        cikisTarihi,
        servisTeslimAlmaTarihi: stage > 0 ? after(cikisTarihi, 0.3) : null,
        cross: kanMerkeziUrun.id === 1 ? 1 : 0,
        urunTemin: 'Bölge Kan Merkezi',
        kanMerkeziTalepDetay: {
          talepDurum: { id: 3, adi: 'Çıkış Yapıldı' },
          kanMerkeziTalep: { tarihi: after(cikisTarihi, -1.5), hastaBirimSevk: birimSevk },
        },
        kanMerkeziStok: {
          kanNo: `K${serial}`,
          isbtUniteNo: `T0601${serial}`,
          isbtBilesenNo: `E${4300 + kanMerkeziUrun.id}V00`,
          kanGrubu,
          sonKullanmaTarihi: at(kanMerkeziUrun.days - index, '23:59'),
          kanMerkeziUrun,
          filtreleme: 1,
          isinlama: hastaGelis.yas < 1 ? 1 : 0,
        },
      };
    });
  };

  // Gives undefined when the product has no transfusion. Taking a bag back and starting a
  // transfusion both hang on this.
  const transfusionOf = (productId: unknown) =>
    transfusions().rows.find((row) => same(row.productId, productId));

  /** A product as lists show it: with its transfusion. */
  const shown = ({ id, stage: _, ...product }: Row) => {
    const transfuzyon = transfusionOf(id);
    // If there is no transfusion, the outcome of this is not used, as `transfuzyon` is then null
    // as a whole.
    const transfuzyonIzlemlist = monitors().rows.filter(({ transfusionId }) =>
      same(transfusionId, transfuzyon?.id),
    );
    // A running transfusion lacks these fields, but lists send them as null. They are spread
    // before the record, so that stored values replace them.
    const open = {
      bitisTarihi: null,
      sonlandiranKullanici: null,
      tamamlandi: null,
      reaksiyonGoruldu: null,
      neden: null,
    };
    // No readings are sent as null, not as an empty list.
    const rows = { transfuzyonIzlemlist: transfuzyonIzlemlist.length > 0 ? transfuzyonIzlemlist : null };
    return { id, ...product, transfuzyon: transfuzyon ? { ...open, ...transfuzyon, ...rows } : null };
  };

  // For requests that cannot go on without the product: an unknown id ends them with a 404.
  const product = (id: unknown) =>
    bloodProducts().find(id) ?? refuse('Kan ürünü bulunamadı.', 'CORE-00011', 404);
  const transfusion = (id: unknown) =>
    transfusions().find(id) ?? refuse('Transfüzyon kaydı bulunamadı.', 'CORE-00011', 404);

  return {
    collections: {
      bloodProducts: {
        unsent: [
          'birimSevk',
          'ekul',
          'cross',
          'urunTemin',
          'cantaSicaklik',
          'kanMerkeziStok.kanMerkeziUrun.days',
        ],
        rows: () => hospital.inpatients.flatMap(productsOf),
      },
      transfusions: {
        unsent: ['productId'],
        // Only products of stage 2 and 3 have a transfusion. The cast brings back `stage`, which
        // the type leaves out.
        rows: () =>
          (bloodProducts().rows as (BloodProduct & { stage: number })[])
            .filter(({ stage }) => stage > 1)
            .map(({ id, stage, servisTeslimAlmaTarihi, birimSevk }) => {
              // Starts 24 minutes after receipt. Products of these stages have been received, so
              // the current time is never needed as a substitute.
              const baslangicTarihi = after(servisTeslimAlmaTarihi ?? at(), 0.4);
              const ended = stage > 2;
              // A finished transfusion ends an hour after its start, in keeping with the '60
              // Dakika' among its details; a running one gets no end fields at all.
              return {
                productId: id,
                baslangicTarihi,
                ...(ended && {
                  bitisTarihi: after(baslangicTarihi, 1),
                  sonlandiranKullanici: { id: nurse(birimSevk).id },
                  tamamlandi: 1,
                  reaksiyonGoruldu: 0,
                }),
                transfuzyonDetaylist: [
                  { transfuzyonEnumId: 31, deger: 0 },
                  { transfuzyonEnumId: 21, deger: nurse(birimSevk).adiSoyadi },
                  { transfuzyonEnumId: 302, deger: nurse(birimSevk).adiSoyadi },
                  { transfuzyonEnumId: 22, deger: birimSevk.personel.adiSoyadi },
                  { transfuzyonEnumId: 24, deger: '60 Dakika' },
                ],
              };
            }),
      },
      transfusionMonitors: {
        unsent: ['transfusionId'],
        // A running transfusion has two readings and a finished one four. The product is looked up
        // only to find a nurse of the patient's unit.
        rows: () =>
          transfusions().rows.flatMap(({ id, productId, baslangicTarihi, bitisTarihi }) =>
            ['0.dk', '15.dk', ...(bitisTarihi ? ['45.dk', 'Trans.Bitis'] : [])].map((sure, index) => ({
              transfusionId: id,
              izlemZamani: after(baslangicTarihi, index / 4),
              sure,
              tansiyon: `${random.int(105, 140)}/${random.int(60, 85)}`,
              nabiz: random.int(66, 98),
              ates: random.decimal(36.2, 37.4),
              saturasyon: random.int(14, 20),
              mudahale: '',
              mean: String(random.int(75, 98)),
              izleyen: nurse(product(productId).birimSevk).adiSoyadi,
              aciklama: '',
            })),
          ),
      },
    },
    lists: {
      'bloodcenter/transfusion/list/getPatientProductList': { from: 'bloodProducts', map: shown },
    },
    answers: {
      'GET bloodcenter/transfusion/get/bagInfo/:id': ({ params }) => {
        // Does not go through `product`, because an unknown bag is answered with null here and not
        // refused.
        const bag = bloodProducts().find(params.id);
        if (!bag) return null;
        // `cross` and `urunTemin` belong beside the product in this answer, so they are taken out
        // of it.
        const { cross, urunTemin, ...talepDetayStok } = shown(bag) as Row;
        // The planned duration has no field of its own; it is the detail with number 24, and is
        // left undefined if that was not sent.
        const duration = transfusionOf(params.id)?.transfuzyonDetaylist.find(
          ({ transfuzyonEnumId }) => transfuzyonEnumId === 24,
        );
        return { talepDetayStok, cross, urunTemin, planlanaTransfuzyonSure: duration?.deger };
      },
      'bloodcenter/transfusion/update/receiveBloodBagByService': ({ body, account }) => {
        // A second receipt is refused, so that the time and temperature of the first are not
        // overwritten.
        if (product(body.id).servisTeslimAlmaTarihi) refuse('Ürün daha önce teslim alınmış.');
        const { tarih: servisTeslimAlmaTarihi, cantaSicaklik } = body;
        bloodProducts().update(body.id, { servisTeslimAlmaTarihi, cantaSicaklik }, account);
        return { id: body.id };
      },
      'bloodcenter/transfusion/update/receiveBloodBagBackByService': ({ body, account }) => {
        // The receipt has to stand once a transfusion is recorded, since a transfusion requires a
        // received bag.
        if (transfusionOf(product(body.id).id))
          refuse('Transfüzyonu kaydedilmiş ürünün teslimi geri alınamaz.');
        // Back to null, so that the bag can be received again.
        bloodProducts().update(body.id, { servisTeslimAlmaTarihi: null }, account);
        return null;
      },
      'bloodcenter/transfusion/create/transfusion': ({ body, account }: ServiceRequest<NewTransfusion>) => {
        const { talepDetayStok, baslangicTarihi } = body.kanMerkeziTransfuzyon;
        const { id, servisTeslimAlmaTarihi } = product(talepDetayStok.id);
        // Both conditions come before the record is created. The second keeps it to one
        // transfusion for each product, on which `transfusionOf` relies, as it returns the first
        // that it finds.
        if (!servisTeslimAlmaTarihi) refuse('Ürün servis tarafından teslim alınmamış.');
        if (transfusionOf(id)) refuse('Bu ürün için transfüzyon kaydı var.');
        const transfuzyonDetaylist = body.transfuzyonBilgiDetayList.map(
          ({ id: transfuzyonEnumId, deger }) => ({
            transfuzyonEnumId,
            deger,
          }),
        );
        // Only the new id is returned. The record has no `bitisTarihi` yet and so counts as
        // running.
        return transfusions().create({ productId: id, baslangicTarihi, transfuzyonDetaylist }, account).id;
      },
      'bloodcenter/transfusion/create/transfusion2': ({ body, account }: ServiceRequest<TransfusionEnd>) => {
        // Ends a transfusion that exists already; nothing is created. The product is taken out so
        // that it isn't stored inside the transfusion, which knows it by `productId`.
        const { talepDetayStok: _, ...end } = body.kanMerkeziTransfuzyon;
        transfusions().update(transfusion(end.id).id, end, account);
        return null;
      },
      'bloodcenter/transfusion/delete/transfusion/:id': ({ params }) => {
        // Afterwards the bag counts as received without a transfusion, so it can be given back or
        // a new transfusion recorded.
        transfusions().remove(transfusion(params.id).id);
        return null;
      },
      'bloodcenter/transfusion/create/transfusionMonitor': ({
        body,
        account,
      }: ServiceRequest<NewMonitor>) => {
        // Looked up first, so that an unknown transfusion is refused before any reading is
        // written.
        const transfusionId = transfusion(body.kanMerkeziTransfuzyon.id).id;
        // A row without an id is a new reading, and one with an id changes an existing one. An
        // update that finds no row gives nothing back, which leads to the refusal.
        for (const { id, ...row } of body.izlemList) {
          if (!id) monitors().create({ ...row, transfusionId }, account);
          else monitors().update(id, row, account) ?? refuse('İzlem kaydı bulunamadı.');
        }
        return null;
      },
      'bloodcenter/transfusion/delete/transfusionMonitor/:id': ({ params }) => {
        // The result of `remove` tells whether there was such a reading.
        if (!monitors().remove(params.id)) refuse('İzlem kaydı bulunamadı.');
        return null;
      },
    },
  };
});
