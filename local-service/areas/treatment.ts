/*
 * Plans doses for the starting orders from yesterday to tomorrow and serves the bedside steps of
 * giving them. The state sits in two collections, plannedDoses and packCodes; pack lines aren't
 * stored but worked out from the doses on each call. A round lists the doses, stores the scanned
 * codes, asks check whether the doses may be given and then has apply record them. apply itself
 * repeats only the test for a dose already given, so check has to come first. Doses hold their
 * whole order as an object, which shown cuts down for the bedside answers.
 */
import { type Dose, type Drug, type Order, plannedDose } from '../data/doses';
import { interactions } from '../data/treatmentPlans';
import { bare, defineArea, envelope, Refusal, refuse, type ServiceRequest } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { type Aliases, type ListQuery, runQuery } from '../engine/listQuery';
import { withOnly } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Referral, Staff } from '../hospital';

type PackCode = { qrcode: string; stokCikisDetay: { id: number } };

type Entry = Row & { id: number };
type DoseBody = { eorderPlanDetayList?: Entry[] };

/** An order of the beginning, with the hours of the day at which the ward gives it. */
type StartingOrder = Order & { hours?: string[] };

const PLANNED = 1;
const STOPPED = 2;
const APPROVED = 1;
/**
 * shown passes on just these fields of an order. A field that a screen should get has to be named
 * here, or withOnly drops it.
 */
const OF_ORDER = [
  ...['turu', 'durum', 'doz', 'miktar', 'aciklama', 'luzumHalinde', 'ilacKullanimSekli', 'baslangicTarihi'],
  ...['eorderKendiIlaclari', 'stok', 'birimSevk'],
];

const refusals = { 28: 'Order durdurulmuş ya da onaylanmamış.', 39: 'Bu tedavi zaten uygulanmış.' };

/** What no plan changes is told by a code and by an id. */
const refuseTreatment = (reason: keyof typeof refusals) => {
  throw new Refusal(400, {
    errorCode: `KLINIK-000${reason}`,
    errorId: `KLINIK${reason}`,
    errorMessage: refusals[reason],
    errorTitle: 'Uyarı',
  });
};

/** What has been stopped waits for no approval. */
const approvalOf = ({ durum, orderOnayDurum = APPROVED }: Order) =>
  durum === STOPPED ? APPROVED : orderOnayDurum;

/**
 * Laid out so that the expression in the stockQrCodes list can take it apart: 01 and 14
 * characters, which needs a barkodNo of 13 after the zero, then 21 and the serial, 17 and the
 * date, 10 and the batch. Serial 123 gives SN123A, the date 280630 and batch P33, as 123 % 90 is
 * 33.
 */
const packCode = ({ barkodNo }: Drug, serial: number) =>
  `010${barkodNo}21SN${serial}A1728063010P${serial % 90}`;

/**
 * Planned doses, their bags, packs and checks. A nurse's way through it: process number 24000002, bag 24000002X1
 * (2 in the afternoon), then the barcodes of its drugs. Warfarin raises a question, potassium a refusal.
 */
export const area = defineArea(({ hospital, at, now, collection, random }) => {
  const doses = () => collection<Dose>('plannedDoses');
  const codes = () => collection<PackCode>('packCodes');
  // Gives either a stored dose or a refusal with 404, so callers go on without testing for
  // undefined.
  const dose = (id: unknown) =>
    doses().find(id) ?? refuse('Planlanan uygulama bulunamadı.', 'CORE-00011', 404);
  const codesOf = (lineId: number) =>
    codes().rows.filter(({ stokCikisDetay }) => same(stokCikisDetay.id, lineId));
  /** Treatment is also given in the emergency unit and the polyclinics, where nobody has a bed. */
  const stayOfProcess = (kodu: unknown) => {
    const isWanted = ({ birimSevk }: { birimSevk: Referral }) => same(birimSevk.hastaGelis.kodu, kodu);
    const klinik = hospital.inpatients.find(isWanted);
    // Inpatients are searched first, so someone with both a bed and a visit under this number gets
    // the stay. A visit has null for the date and the bed, so that callers can read the same
    // fields from both; if neither is found, the result is undefined.
    if (klinik) return { ...klinik, tani: hospital.stayOf(klinik.birimSevk.id)?.tani };
    const visit = hospital.visits.find(isWanted);
    return visit && { ...visit, yatisTarihi: null, yatak: null };
  };
  const dosesOfProcess = (kodu: unknown) =>
    doses().rows.filter(({ eorderPlan }) => same(eorderPlan.eorder.birimSevk.hastaGelis.kodu, kodu));

  /**
   * The doses of an order from yesterday to tomorrow. Of several a day the first has been given, early if need be, so
   * that the same doses are open at whatever hour the service starts.
   */
  const startingDoses = (order: StartingOrder) => {
    const { hours, birimSevk, baslangicTarihi } = order;
    // approvalOf lets a stopped order pass, hence the separate test for PLANNED. Orders that
    // aren't running get open doses only.
    const running = order.durum === PLANNED && approvalOf(order) === APPROVED;
    const nurse = hospital.accountOf(random.pick(hospital.nursesOf(birimSevk)));
    return [-1, 0, 1].flatMap((day) =>
      (hours ?? []).flatMap((hour, index) => {
        const tarih = at(day, hour);
        // An order that starts yesterday at 10:00 has no dose for yesterday at 08:00, nor for
        // 10:00 itself.
        if (dateOf(tarih) <= dateOf(baslangicTarihi)) return [];
        const dose = plannedDose(order, tarih, now());
        // With the hours 08:00 and 20:00 and an earlier start, both of yesterday's doses and
        // today's 08:00 are given, while today's 20:00 and tomorrow's stay open. With a single
        // hour a day, today's dose stays open too, so that there is something left to give.
        if (!running || day > 0 || (day === 0 && (hours?.length === 1 || index > 0))) return dose;
        // 420,000 milliseconds put the giving seven minutes after the planned time, but never
        // later than now: a service started at 07:30 has the 08:00 dose given at 07:30.
        const givenAt = momentText(new Date(Math.min(dateOf(tarih).getTime() + 420_000, now().getTime())));
        return {
          ...dose,
          uygulamaDurumu: 1,
          uygulamaSaati: givenAt,
          uygulayanKullanici: nurse,
          hemsireDogrulamaEkul: nurse,
          hemsireDogrulamaEtar: givenAt,
        };
      }),
    );
  };

  const ofPack = (stok: Drug) => withOnly(stok, ['id', 'adi', 'turu', 'barkodNo', 'zorunluKarekod']);

  /** What the bedside is told of a dose's order. */
  const shown = ({ eorderPlan: { eorder }, stok, ...dose }: Dose) => {
    // OF_ORDER lets birimSevk, stok and eorderKendiIlaclari through whole, so they are cut down
    // first; of the patient just the process number remains.
    const { birimSevk, stok: drug, eorderKendiIlaclari: own = null } = eorder;
    const order = {
      ...eorder,
      birimSevk: { id: birimSevk.id, hastaGelis: { kodu: birimSevk.hastaGelis.kodu } },
      stok: drug ? withOnly(drug, ['id', 'adi', 'turu']) : null,
      eorderKendiIlaclari: own && withOnly(own, ['id', 'adi']),
    };
    return {
      ...dose,
      stok: stok && ofPack(stok),
      orderOnay: approvalOf(eorder),
      eorderPlan: { eorder: withOnly(order, OF_ORDER) },
    };
  };

  /** An own medicine's dose in the shape that the bedside screens get. */
  const ownDose = (own: Dose) => {
    const { hemsireDogrulamaEkul, uygulayanKullanici, ...dose } = shown(own);
    // Read from the dose itself, because shown has already removed the own medicine's barkodNo.
    const { eorder } = own.eorderPlan;
    return {
      ...dose,
      adi: eorder.eorderKendiIlaclari?.adi,
      ilacBarkodNo: eorder.eorderKendiIlaclari?.barkodNo,
      durum: eorder.durum,
      doz: eorder.doz,
      miktar: eorder.miktar,
      baslangicTarihi: eorder.baslangicTarihi,
      ilacKullanimSekli: eorder.ilacKullanimSekli,
      dogrulamaDurumu: hemsireDogrulamaEkul ? 1 : 0,
      dogrulayanKullanici: hemsireDogrulamaEkul?.kimlik.adiSoyadi,
      dogrulamaTarihi: dose.hemsireDogrulamaEtar,
      uygulayanKullanici: uygulayanKullanici?.kimlik.adiSoyadi,
    };
  };

  const aliases: Aliases = {
    islemKodu: 'eorderPlan.eorder.birimSevk.hastaGelis.kodu',
    // A plain path won't do: approvalOf fills in a missing orderOnayDurum and counts a stopped
    // order as approved.
    orderOnay: ({ eorderPlan }, wanted) =>
      same(approvalOf((eorderPlan as Dose['eorderPlan']).eorder), wanted),
    // The filter asks whether there is a note.
    ertelemeNotu: ({ ertelemeNotu }, wanted) => same(Boolean(ertelemeNotu), wanted),
  };

  /** The doses of each order together. */
  const groups = (rows: Dose[]) => {
    // A Map keeps the order in which its keys came, so the groups follow the sorting of the query.
    const orders = new Map<number, Dose[]>();
    for (const row of rows) {
      const { id } = row.eorderPlan.eorder;
      orders.set(id, [...(orders.get(id) ?? []), row]);
    }
    // stok, orderOnay and eorderPlan of a group come from its first dose, and a group has at least
    // one. The alarm is on as soon as one of the doses has a delay note.
    return [...orders.values()].map((own) => {
      const childs = own.map(shown);
      return withOnly(
        {
          ...childs[0],
          statu: { alarm: childs.some(({ ertelemeNotu }) => ertelemeNotu) },
          childs,
        },
        ['stok', 'orderOnay', 'eorderPlan', 'statu', 'childs'],
      );
    });
  };

  const questionAbout = (wanted: Dose) => {
    const name = wanted.stok?.adi ?? '';
    const { birimSevk } = wanted.eorderPlan.eorder;
    const others = doses().rows.filter(({ eorderPlan }) => eorderPlan.eorder.birimSevk.id === birimSevk.id);
    return interactions.flatMap(({ drugs, aciklama }) => {
      // With a pair of drugs this is the one that the wanted dose isn't. It stays undefined when
      // the name fits every drug of the entry, and then a leading '-' is searched for instead. The
      // others include doses of any day and state, as long as they belong to the same referral.
      const partner = drugs.find((drug) => !name.startsWith(drug));
      if (!drugs.some((drug) => name.startsWith(drug))) return [];
      const other = others.find(({ stok }) => stok?.adi.startsWith(partner ?? '-'));
      if (!other?.stok) return [];
      return [
        { renkKodu: '#e22122', etkilesimTuru: 2, ilac: name, etkilesimliIlac: other.stok.adi, aciklama },
      ];
    });
  };

  const check = ({ body, headers }: ServiceRequest<DoseBody>) => {
    // Unknown ids are refused here, before the answer in the header counts. The later tests run
    // from doses already given over stopped or unapproved orders to open questions and potassium.
    // A yes skips only the questions, so the potassium test still follows.
    const wanted = (body.eorderPlanDetayList ?? []).map(({ id }) => dose(id));
    const answer = headers['answer-vademecumetkilesimwarning'];
    if (answer === '0') return null;
    if (wanted.some(({ uygulamaDurumu }) => uygulamaDurumu === 1)) refuseTreatment(39);
    const orders = wanted.map(({ eorderPlan }) => eorderPlan.eorder);
    if (orders.some((order) => order.durum === STOPPED || approvalOf(order) !== APPROVED))
      refuseTreatment(28);
    // A yes counts for the request that carries it, and for no later one.
    const open = answer === '1' ? [] : wanted.flatMap(questionAbout);
    if (open.length > 0) {
      // The findings are JSON inside JSON: first data becomes the text of message, then the
      // question around it becomes text behind the prefix, so a reader has to parse twice.
      const message = JSON.stringify({ data: open });
      const question = JSON.stringify({ messageType: 'GUIDE', inputKey: '{"key":"etkilesim"}', message });
      throw new Refusal(400, {
        errorCode: 'CORE-00115',
        errorMessage: `Soruya Cevap Veriniz => ${question}`,
      });
    }
    if (wanted.some(({ stok }) => stok?.adi.startsWith('POTASYUM')))
      refuse('Son 24 saatte potasyum düzeyi bakılmamış.', 'KLINIK-00051');
    return null;
  };

  const apply = ({ body, account }: ServiceRequest<DoseBody>) => {
    for (const { id, uygulamaSaati, sonuc } of body.eorderPlanDetayList ?? []) {
      // Tested again, because the dose may have been given since check ran for it.
      if (dose(id).uygulamaDurumu === 1) refuseTreatment(39);
      const changes = {
        uygulamaDurumu: 1,
        uygulamaSaati: uygulamaSaati ?? at(),
        sonuc,
        uygulayanKullanici: account,
      };
      doses().update(id, changes, account);
    }
    return null;
  };

  // Takes an array as well as an object with the ids as values: [12, 13] and {"0": 12, "1": 13}
  // both give 12 and 13. Nested objects, arrays and null are left out.
  const bodyIds = (body: object) => Object.values(body).filter((id) => typeof id !== 'object');

  /** The packs that the pharmacy has given out: one for each dose whose code must be read, under the dose's own id. */
  const packLines = () =>
    doses().rows.flatMap(({ id, stok, etar, eorderPlan }) =>
      stok?.zorunluKarekod
        ? {
            id,
            miktar: 1,
            stok: ofPack(stok),
            birimSevk: eorderPlan.eorder.birimSevk,
            etar,
            ekul: { kullanici: hospital.accountOf(hospital.staffOf('pharmacist')[0] as Staff) },
          }
        : [],
    );
  // Undefined for an unknown id and also for a dose whose drug needs no code read, since packLines
  // leaves both out.
  const packLine = (wanted: unknown) => packLines().find(({ id }) => same(id, wanted));

  return {
    collections: {
      plannedDoses: {
        unsent: ['orderGrupNo', 'sonuc', 'iptalNotu'],
        rows: () => collection<StartingOrder>('eorders').rows.flatMap(startingDoses),
      },
      // Yesterday's packs have been read.
      packCodes: () =>
        packLines()
          .filter(({ id }) => dose(id).uygulamaDurumu === 1)
          .map(({ id, stok }) => ({ qrcode: packCode(stok, id), stokCikisDetay: { id } })),
    },
    lists: {
      'clinic/list/orderMedicineConfirmations': {
        from: 'plannedDoses',
        aliases,
        map: (row) => shown(row as Dose),
      },
      'definition/list/stockDetails': { from: packLines },
    },
    answers: {
      'stock/list/eorderPracticesSorted': ({ body }: ServiceRequest<ListQuery>) =>
        groups(runQuery(doses().rows, body, aliases).rows),

      'GET medical/get/unitDetailByOrderId/:islemNo': ({ params }) => {
        const klinik =
          stayOfProcess(params.islemNo) ?? refuse('İşlem numarası bulunamadı.', 'CORE-00011', 404);
        const { kimlik, ...hasta } = klinik.birimSevk.hastaGelis.hasta;
        return {
          hastaTani: `Ön Tanı: R69 Kesin Tanı: ${klinik.tani?.kodu} ${klinik.tani?.adi}`,
          hastaBirimSevk: {
            ...klinik.birimSevk,
            klinik: { yatisTarihi: klinik.yatisTarihi, yatak: klinik.yatak },
            hastaGelis: {
              ...klinik.birimSevk.hastaGelis,
              hasta: { ...hasta, kimlik: { ...kimlik, cinsiyet: kimlik.cinsiyet.id } },
            },
          },
        };
      },
      'GET medical/get/getKendiIlaclariByIslemNo/:islemNo/:tumu': ({ params }) =>
        dosesOfProcess(params.islemNo)
          .filter(
            ({ eorderPlan, tarih }) =>
              eorderPlan.eorder.eorderKendiIlaclari && tarih.startsWith(at().slice(0, 10)),
          )
          .map(ownDose),

      // 0 unknown barcode, 1 may be verified, 2 not valid any more
      'GET clinic/get/verificationType/:process/:group/:barcode': ({ params }) => {
        const known = dosesOfProcess(params.process).some(({ stok, eorderPlan }) =>
          [stok?.barkodNo, eorderPlan.eorder.eorderKendiIlaclari?.barkodNo].some((barcode) =>
            same(barcode, params.barcode),
          ),
        );
        return bare(known ? 1 : 0);
      },
      'GET stock/get/dataMatrixMandatory/:barcode': ({ params }) =>
        envelope({
          success: doses().rows.some(
            ({ stok }) => stok?.zorunluKarekod && same(stok.barkodNo, params.barcode),
          ),
        }),
      'clinic/update/updateHemsireIlacDogrulama': ({
        body,
        account,
      }: ServiceRequest<{ eOrderPlanDetayList?: Entry[]; dogrulamaIslemTuru?: number }>) => {
        // 1: the drug was scanned to go back to the pharmacy.
        const verified =
          body.dogrulamaIslemTuru === 1
            ? { eOrderIadeDogrulayanKullanici: account.kimlik.adiSoyadi, orderIadeDogrulamaEtar: at() }
            : { hemsireDogrulamaEkul: account, hemsireDogrulamaEtar: at() };
        // Only the verifying fields change; uygulamaDurumu stays as it is until apply sets it.
        for (const { id } of body.eOrderPlanDetayList ?? []) doses().update(id, verified, account);
        return null;
      },

      'stock/update/stokKartlariIcinKarekodZorunluluguVar': ({
        body,
      }: ServiceRequest<{ stokList?: Entry[] }>) =>
        envelope({
          success: doses().rows.some(({ stok }) =>
            body.stokList?.some(({ id }) => stok?.zorunluKarekod && same(stok.id, id)),
          ),
        }),
      'stock/get/eOrderTreatmentApplyCheck': check,
      'stock/get/eOrderTreatmentApply': apply,
      'PUT stock/update/eOrderPlanDetail1': ({ body, account }) => {
        const { tarih, sonuc } = body;
        for (const id of body.eorderPlanDetayList as number[])
          doses().update(id, { tarih, planlananUygulamaSaati: tarih, sonuc }, account);
        return null;
      },
      'stock/update/eOrderPlanDetail': ({ body, account }) => {
        const { eorderPlanDetayId, ...notes } = body;
        // Called for its refusal alone: an unknown id ends the request before the update.
        dose(eorderPlanDetayId);
        doses().update(eorderPlanDetayId, notes, account);
        return null;
      },
      'stock/update/eOrderDelayNote': ({ body, account }: ServiceRequest<DoseBody & Row>) => {
        for (const { id } of body.eorderPlanDetayList ?? [])
          doses().update(id, { ertelemeNotu: body.ertelemeNotu }, account);
        return null;
      },
      'stock/update/eOrderTedaviUygulaIptal/:note': ({ body, params, account }) => {
        // check and apply refuse only the value 1, so a dose set to 2 can be given again; the time
        // and the person of the first giving are cleared.
        const changes = {
          uygulamaDurumu: 2,
          uygulamaSaati: null,
          uygulayanKullanici: null,
          iptalNotu: params.note,
        };
        for (const id of bodyIds(body)) doses().update(dose(id).id, changes, account);
        return null;
      },

      'definition/list/orderStockDetail': ({
        body,
      }: ServiceRequest<{ eOrderPlanDetayIdList?: number[] }>) => ({
        stokCikisDetayList: packLines().filter(({ id }) => body.eOrderPlanDetayIdList?.includes(id)),
      }),
      'stock/list/stockQrCodes/:id': ({ params }) => ({
        stokFaturaKarekodList: codesOf(Number(params.id)).map((code) => {
          // SN123A, 280630 and P33 from packCode come out as sn, xd 2028-06-30 00:00:00 and bn.
          // The serial is matched lazily, so it ends at the first 17 that has six characters and
          // then 10 behind it.
          const [, gtin, sn, year, month, day, bn] =
            /^01(.{14})21(.+?)17(..)(..)(..)10(.+)$/.exec(code.qrcode) ?? [];
          return {
            ...code,
            stokCikisDetay: { id: code.stokCikisDetay.id },
            gtin,
            sn,
            bn,
            xd: `20${year}-${month}-${day} 00:00:00`,
          };
        }),
      }),
      'stock/update/stockQrCodes': ({
        body,
        account,
      }: ServiceRequest<{ stokFaturaKarekodList?: PackCode[] }>) => {
        const sent = body.stokFaturaKarekodList ?? [];
        // All codes are tested before the first is stored, so one wrong pack leaves nothing half
        // saved. A dose without a pack line is refused like a wrong barcode.
        for (const { qrcode, stokCikisDetay } of sent) {
          const line = packLine(stokCikisDetay.id);
          if (!line || !qrcode.startsWith(`010${line.stok.barkodNo}`)) refuse('Karekod bu ilaca ait değil.');
        }
        for (const code of sent) codes().create(code, account);
        return null;
      },
      'stock/get/isQrCodeCompleted': ({ body }: ServiceRequest<{ idList?: number[] }>) => {
        const missing = (body.idList ?? []).flatMap((id) => {
          const line = packLine(id);
          // miktar is 1 on each line, so one stored code completes a dose. Ids without a pack line
          // need no code and don't count as missing.
          return line && codesOf(line.id).length < line.miktar ? [line.stok.adi] : [];
        });
        const message = `Karekodu okutulmamış ilaçlar: ${missing.join(', ')}`;
        return envelope({
          success: missing.length === 0,
          ...(missing.length > 0 && { messages: [{ messageType: 'INFO', message }] }),
        });
      },
    },
  };
});
