/*
 * Builds stocks, stores, directives, orders and drug reports as collections, and answers the
 * routes that list, check, enter, stop, delete and carry over orders. Generated orders come from
 * the treatment plans of stays and visits, and look up their stocks, stores and directives in the
 * other collections. Orders sent later go through one method that keeps the order and plans its
 * doses in `plannedDoses`. The checks before ordering either return a value or end the request
 * with a refusal whose text is the warning or question. Lists and checks read the same collections
 * that entering, stopping and deleting change.
 */
import { type Dose, dosesOf, type Order as PlannedOrder } from '../data/doses';
import { medicines } from '../data/medicines';
import { broughtMedicines, consumables, directiveFor, directives } from '../data/orderables';
import {
  barcodeOf,
  interactions,
  ownMedicinesOf,
  plansFor,
  visitPlans,
  warningAgainst,
} from '../data/treatmentPlans';
import { bare, defineArea, envelope, Refusal, refuse, type ServiceRequest } from '../engine/area';
import { dateOf } from '../engine/clock';
import type { Criterion, ListQuery } from '../engine/listQuery';
import { withOnly, withUnsent } from '../engine/unsent';
import { folded, type Row, same } from '../engine/values';
import type { Account, Code, Stay } from '../hospital';

type Stock = {
  id: number;
  kodu: string;
  adi: string;
  resmiKod?: string;
  turu: number;
  etkenMadde?: string;
  barkodNo: string;
};
/**
 * `yeri` is 2 on orders generated for stays and 1 on those of visits. `etar` is a text that begins
 * with the day, which the check for a repeated order relies on.
 */
type Order = PlannedOrder & { yeri: number; etar: string };
type NewOrder = Row & { stok?: { id: number }; birimSevk?: { id?: number } };
/**
 * The keys carry no meaning: `idsOf` takes the values and drops the places.
 */
type Ids = ServiceRequest<{ [place: string]: number }>;

/**
 * In milliseconds, 24 × 60 × 60 × 1000, to match what `getTime` gives.
 */
const DAY = 86_400_000;
const LONGEST_ORDER = 3;

const YES_NO = 'CORE-00115';
/**
 * The question travels as JSON inside the error text, after the `=>`. The return type `never`
 * tells callers that nothing after the call runs.
 */
const ask = (message: string): never => {
  const question = JSON.stringify({ messageType: 'QUESTION_YES_NO', message });
  throw new Refusal(400, { errorCode: YES_NO, errorMessage: `Soruya Cevap Veriniz => ${question}` });
};

/** What goes out of the records that an order names. */
const namedByOrders: Record<string, string[]> = {
  stok: ['id', 'adi', 'turu', 'ilacSkRapor'],
  birim: ['id', 'birimDonusum'],
  eorderTakipDirektif: ['id', 'adi', 'takipDirektifForm'],
  eorderKendiIlaclari: ['id', 'adi'],
};
/**
 * An order has just some of these records, by its kind, so absent ones are filtered out before
 * `withOnly` is called. An order for the patient's own medicine has no `stok`, for example, and
 * only its `birim` and `eorderKendiIlaclari` are cut.
 */
const listed = (order: Row): Row => {
  const records = Object.entries(namedByOrders).filter(([name]) => order[name]);
  const cut = records.map(([name, members]) => [name, withOnly(order[name] as Row, members)]);
  return withUnsent({ ...order, ...Object.fromEntries(cut) }, ['personel']);
};

/**
 * These three lists hold beginnings of stock names, compared letter for letter, so the Turkish
 * capitals (İ, not I) must be spelled as in the stock. A drug may stand in several lists, as
 * VANKOMİSİN does.
 */
const withReport = ['KLOPİDOGREL', 'İNSÜLİN', 'OLANZAPİN', 'LEVETİRASETAM'];
const withDuration = ['SODYUM KLORÜR', 'POTASYUM', 'VANKOMİSİN', 'DEMİR'];
const withApproval = ['MEROPENEM', 'VANKOMİSİN', 'PİPERASİLİN'];
/** What the pharmacist has defined. */
const definedDoses: Record<string, [number, number]> = { ENOKSAPARİN: [2, 1], DİGOKSİN: [1, 0.5] };

/**
 * Electronic orders, and what can be ordered. Ways to see: EMİNE KARATAŞ (24000002) is allergic to penicillin, and
 * warfarin runs against her own medicines; paracetamol tablets have run out and have equivalents; iron isn't paid for;
 * insulin needs a report; enoxaparin has a defined dose of 2x1; a drug ordered twice a day raises a question; MUSTAFA
 * ÖZDEMİR (24000008) has orders that still run from intensive care. In the maternity ward metronidazole raises a
 * question about the milk, and diazepam is forbidden.
 */
export const area = defineArea(({ hospital, at, day, now, collection, random }) => {
  const orders = () => collection<Order>('eorders');
  // An unknown id ends in a 404 refusal, so callers can use the result without a test for
  // undefined.
  const order = (id: unknown) => orders().find(id) ?? refuse('Order bulunamadı.', 'CORE-00011', 404);
  // Medicines come before consumables, and `stockRows` derives quantities and ids from the
  // position in this list. A stock put in the middle therefore changes the figures of those after
  // it.
  const stocks = () => [...collection<Stock>('stocks').rows, ...collection<Stock>('consumables').rows];
  // A missing name counts as the empty text, which begins with none of the listed names, so the
  // result is false.
  const startsWith = (names: string[], adi = '') => names.some((name) => adi.startsWith(name));
  // Only a stock with an active substance has a code. Reports are searched by this same text, so
  // the prefix has to agree in both places.
  const substance = ({ etkenMadde, resmiKod }: Stock) => (etkenMadde ? `SGK${resmiKod}` : undefined);
  const nameOf = (stokId: unknown) => stocks().find(({ id }) => same(id, stokId))?.adi ?? '';

  // Has to stay falsy: the list of storage places leaves the main store out by testing `birimId`
  // for truth.
  const MAIN = 0;
  const storeOf = (unitId: unknown) =>
    collection<Code & { birimId: number }>('stores').rows.find((store) => same(store.birimId, unitId));

  /** How much a store has: now and then nothing, and paracetamol tablets nowhere. */
  const stockRows = (depotId: number) => {
    // An unknown depot has no rows, so the check of availability refuses for it just as for an
    // empty shelf.
    const depot = collection<Code & { birimId: number }>('stores').find(depotId);
    if (!depot) return [];
    return stocks().map((stock, index) => {
      const none = stock.adi.startsWith('PARASETAMOL 500');
      // The quantity is computed, not random, so repeated requests agree. For depot 3 and index 5
      // it is (5 × 37 + 3) % 90 + 4 = 188 % 90 + 4 = 12. The formula gives 4 to 93; zero comes
      // only from `none`.
      const kalan = none ? 0 : ((index * 37 + depotId) % 90) + 4;
      // Row ids join depot and position: depot 3, index 5 gives 3005. They stay distinct between
      // depots as long as there are at most 1000 stocks. `ehuDurumu` varies between the approval
      // text, a single blank at odd positions and null at even ones.
      const row = {
        id: depotId * 1000 + index,
        stokId: stock.id,
        stokAdi: stock.adi,
        adi: stock.adi,
        stokKodu: stock.kodu,
        resmiKod: stock.resmiKod,
        barkodNo: stock.barkodNo,
        depoId: depot.id,
        depoAdi: depot.adi,
        birimId: depot.birimId,
        kalan,
        toplamKalan: none ? null : kalan * 3,
        rezervMiktar: index % 7 === 0 ? 2 : null,
        ehuDurumu: startsWith(withApproval, stock.adi) ? 'Enfeksiyon uzmanı onayı' : index % 2 ? ' ' : null,
        sgkEtkinMaddeKodu: substance(stock) ?? null,
        kismiDozDurumu: /ŞURUP|KALEM/.test(stock.adi) ? 1 : 0,
        etkenMadde: stock.etkenMadde,
      };
      // The list of equivalents still reads `etkenMadde` from these rows, so it must remain on the
      // row even though it is named here.
      return withUnsent(row, ['adi', 'resmiKod', 'etkenMadde']);
    });
  };

  /** The search for equipment joins its texts by "or". */
  const anyText = (row: Row, { body }: ServiceRequest) => {
    // Without a LIKE criterion every row passes. Percent signs are dropped rather than treated as
    // wildcards, so a text matches anywhere in the field, and one in the middle simply joins its
    // two sides.
    const texts = ((body as ListQuery).filter ?? []).filter(({ operator }) => operator === 'LIKE');
    return (
      texts.length === 0 ||
      texts.some(({ property, value }) => folded(row[property]).includes(folded(value).replaceAll('%', '')))
    );
  };
  // Stands in for a criterion that is judged elsewhere or has no bearing on the rows.
  const always = () => true;
  // A criterion on one of these properties passes every row here, because `anyText` judges them
  // together.
  const equipmentAliases = Object.fromEntries(
    ['stokKodu', 'stokAdi', 'resmiKod', 'barkodNo', 'detay', 'birimeTanimliDepoIdleri'].map((name) => [
      name,
      always,
    ]),
  );

  const ordersOfStay = (stay: Stay, place: number) => {
    const { klinik, tani } = stay;
    const inWard = hospital.inpatients.indexOf(klinik);
    // A stay that isn't among the present inpatients gets at least 1, so index 0, which brings the
    // long daily history, belongs to the first inpatient alone.
    const index = inWard >= 0 ? inWard : place + 1;
    const { birimSevk, yatisTarihi, cikisTarihi } = klinik;
    const sameAdmission = hospital.inpatients.some(
      (other) => other.birimSevk.hastaGelis.id === birimSevk.hastaGelis.id,
    );
    // A stay is over only when no present inpatient shares its admission. After a transfer the
    // earlier unit's stay is therefore not over: its orders keep running, and the new unit can
    // take them over.
    const over = !sameAdmission;
    const depo = storeOf(birimSevk.birim.id);
    // What all orders of the stay share. It is spread first below so that each kind can override
    // it. The two random counts are drawn once, so every order of the stay carries the same ones.
    const base = {
      birimSevk,
      birim: birimSevk.birim,
      personel: birimSevk.personel,
      yeri: 2,
      miktar: 1,
      etar: yatisTarihi,
      aciklama: '',
      baslangicTarihi: yatisTarihi,
      bitisTarihi: over && cikisTarihi ? cikisTarihi : at(2, '23:59'),
      luzumHalinde: 0,
      sozelOrder: 0,
      acilOrder: 0,
      konturVisit: 0,
      karisimOrder: 0,
      dozArttirimi: 0,
      uygulamaYapilmamisTedaviSayisi: random.int(1, 6),
      orderIstemiYapilmamisTedaviSayisi: random.int(0, 3),
    };
    // `place` here is the position in the plan and hides the outer `place` of the stay.
    const drugs = plansFor(stay).map(([adi, route, doz, hours, special = {}], place) => {
      const stok = stocks().find((stock) => stock.adi === adi);
      // A finished stay or a stopped drug takes precedence over a missing approval: a drug both
      // stopped and unapproved gets `durum` 2 with `orderOnayDurum` 0. `stok` is a fresh object,
      // so the report flag isn't written onto the stock row. Hours are given only for present
      // inpatients, and the fourth drug of a plan is marked verbal and urgent.
      return {
        ...base,
        turu: 1,
        durum: over || special.stopped ? 2 : special.unapproved ? 0 : 1,
        orderOnayDurum: special.unapproved ? 0 : 1,
        stok: { ...stok, ilacSkRapor: startsWith(withReport, adi) ? 1 : 0 },
        stokAdi: adi,
        depo,
        doz,
        dozBirim: '',
        birimCarpani: 1,
        ilacKullanimSekli: route,
        tedaviTuru: startsWith(['SEF', 'MERO', 'AMPİ'], adi) ? 3 : 1,
        luzumHalinde: special.luzumHalinde ?? 0,
        aciklama: special.aciklama ?? '',
        damlaMiktari: route === 1 ? 20 : null,
        hours: inWard < 0 ? undefined : hours,
        ...(startsWith(withApproval, adi) && { ehuOnay: 1, ehuAciklama: 1 }),
        ...(place === 3 && { sozelOrder: 1, acilOrder: 1 }),
      };
    });
    const named = (name: string, adi: string) => collection<Code>(name).rows.find((row) => row.adi === adi);
    const directive = named('directives', directiveFor(tani.kodu));
    // `turu` tells the kinds apart: 1 drug, 2 directive, 3 service, 4 own medicine, 5 milk. Each
    // stay has one directive; own medicines need a place in the ward, so `inWard` of -1 must not
    // reach `ownMedicinesOf`.
    const others = [
      { ...base, turu: 2, durum: over ? 2 : 1, eorderTakipDirektif: directive, doz: '4x1' },
      ...(inWard < 0 ? [] : ownMedicinesOf(stay, inWard)).map((adi) => ({
        ...base,
        turu: 4,
        durum: 1,
        eorderKendiIlaclari: named('broughtMedicines', adi),
        doz: '1x1',
        ilacKullanimSekli: 7,
        hours: ['07:00'],
      })),
      ...(birimSevk.birim.uzmanlikKodu === '1510'
        ? [{ ...base, turu: 5, durum: 1, stokAdi: 'ANNE SÜTÜ', doz: '8x30', miktar: 30 }]
        : []),
      ...(['J18', 'J44', 'J96', 'C18', 'S72'].includes(tani.kodu)
        ? [{ ...base, turu: 3, durum: 0, stokAdi: 'SOLUNUM FİZYOTERAPİSİ', hizmetMakro: { id: 1 }, doz: '' }]
        : []),
    ];
    // The first patient's physicians order day by day.
    const daily = index === 0 ? random.times(40, (number) => -1 - (number % 7)) : [];
    // The 40 orders go round the last seven days: number 0 falls on day -1, 6 on day -7, and 7 on
    // day -1 again, that one being rejected with a reason. The drugs of the plan repeat in turn.
    // `durum` stays 1, so it is the past `bitisTarihi` that keeps these orders from counting as
    // running.
    const former = daily.map((days, place) => ({
      ...(drugs[place % drugs.length] as (typeof drugs)[number]),
      durum: 1,
      hours: undefined,
      etar: at(days, '09:00'),
      baslangicTarihi: at(days, '09:00'),
      bitisTarihi: at(days, '23:59'),
      ...(place === 7 && { orderOnayDurum: 2, redAciklama: 'Böbrek işlevine göre doz azaltılmalı.' }),
    }));
    return [...former, ...drugs, ...others];
  };

  const ordersOfVisits = () =>
    hospital.visits.flatMap(({ birimSevk, tani }) => {
      // A diagnosis without a plan leaves `adi` undefined, no stock is found, and `flatMap` drops
      // the visit. Otherwise the visit gets one order that waits for approval until the end of
      // today.
      const [adi, ilacKullanimSekli, doz] = visitPlans[tani.kodu] ?? [];
      const stok = stocks().find((stock) => stock.adi === adi);
      if (!stok) return [];
      return {
        birimSevk,
        birim: birimSevk.birim,
        personel: birimSevk.personel,
        turu: 1,
        durum: 0,
        orderOnayDurum: 0,
        yeri: 1,
        stok,
        stokAdi: adi,
        depo: storeOf(birimSevk.birim.id),
        doz,
        miktar: 1,
        ilacKullanimSekli,
        tedaviTuru: 1,
        baslangicTarihi: birimSevk.sevkTarihi,
        bitisTarihi: at(0, '23:59'),
      };
    });

  /** The criteria of the order list that are no plain comparison of a field. */
  const inList = (row: Row, { body }: ServiceRequest) => {
    const one = row as Order;
    const criteria = ((body as ListQuery).filter ?? []) as Criterion[];
    // The operator matters because a date range sends two criteria for the same property, one with
    // `>=` and one with `<=`.
    const value = (property: string, operator = '=') =>
      criteria.find((entry) => entry.property === property && entry.operator === operator)?.value;
    // An unknown referral matches no order, so the list is empty rather than refused. When all of
    // the patient's orders are asked for, the person is compared instead of the referral, which
    // brings in other admissions.
    const referral = hospital.referral(value('birimSevk.id'));
    const ofPatient = same(value('hastaninTumOrderlariListelensin'), 1)
      ? one.birimSevk.hastaGelis.hasta.id === referral?.hastaGelis.hasta.id
      : one.birimSevk.id === referral?.id;
    const time = (text: unknown) => dateOf(String(text)).getTime();
    const within = (text: string, property: string) =>
      time(text) >= time(value(property, '>=')) && time(text) <= time(value(property, '<='));
    if (!ofPatient) return false;
    // 2 searches by start and 3 by end, both with inclusive bounds. Any other kind falls through
    // to the single chosen day.
    const kind = Number(value('tarihTuru'));
    if (kind === 2) return within(one.baslangicTarihi, 'e.baslangicTarihi');
    if (kind === 3) return within(one.bitisTarihi, 'e.bitisTarihi');
    const chosen = time(value('tarih'));
    // Keeps orders that overlap the chosen day. If `chosen` is midnight, an order that ended at
    // 23:59 the evening before is out, one that starts at 23:59 that day is in, and one that
    // starts at the next midnight is out.
    return time(one.baslangicTarihi) < chosen + DAY && time(one.bitisTarihi) >= chosen;
  };

  // Both tests are needed: a stopped order has `durum` 2, while one that simply ran out keeps its
  // `durum` and is told by its end.
  const running = ({ durum, bitisTarihi }: Order) => durum !== 2 && dateOf(bitisTarihi) > now();
  /** Orders of the same admission that still run from another unit. */
  const formerOrders = (referralId: unknown) => {
    const referral = hospital.referral(referralId);
    // For an unknown referral the comparison of admissions already fails, so `referral.id` is not
    // reached and the result is empty.
    return orders().rows.filter(
      (one) =>
        running(one) &&
        one.birimSevk.hastaGelis.id === referral?.hastaGelis.id &&
        one.birimSevk.id !== referral.id,
    );
  };
  // Compares strictly, so the id must be a number; one taken as text from a path would find no
  // doses.
  const dosesBy = (orderId: number) =>
    collection<Dose>('plannedDoses').rows.filter(({ eorderPlan }) => eorderPlan.eorder.id === orderId);
  /** Keeps a new order, and plans its doses. */
  const enter = (sent: Row, account: Account) => {
    // The order is created first because its doses are planned from the created row and are found
    // again by its id.
    const entered = orders().create(sent, account);
    const planned = dosesOf(entered, now()).map((dose) => collection('plannedDoses').create(dose, account));
    // With no planned dose the spread value is `false`, which `Object.assign` ignores, so `durum`
    // stays as it was. With doses the order becomes active at once.
    return Object.assign(entered, planned.length > 0 && { durum: 1 });
  };
  const stop = (ids: number[], account: Account) => {
    // Sets both marks that `running` looks at. The planned doses are not touched here.
    for (const id of ids) orders().update(order(id).id, { durum: 2, bitisTarihi: at() }, account);
    return null;
  };
  // Ids that arrive as text are left out, along with anything else that isn't a number.
  const idsOf = (body: object) => Object.values(body).filter((id) => typeof id === 'number');

  // A stay is looked up before a visit. An empty list of warnings on the stay is an answer too and
  // ends the search, since `??` passes on only null and undefined.
  const warningsOf = (referralId: unknown) =>
    hospital.stayOf(referralId)?.warnings ??
    hospital.visits.find(({ birimSevk }) => same(birimSevk.id, referralId))?.warnings ??
    [];

  return {
    collections: {
      stores: {
        unsent: ['birimId', 'depoTuru', 'depoHareketTuru'],
        rows: () => [
          { adi: 'ANA ECZANE DEPOSU', birimId: MAIN },
          ...hospital.units.map(({ id, adi }) => ({ adi: `${adi} SERVİS DEPOSU`, birimId: id })),
        ],
      },
      // The barcodes continue after those of the medicines: with 20 medicines the first consumable
      // gets `barcodeOf(21)`, so the two kinds don't use the same number.
      consumables: () =>
        consumables.map((adi, index) => ({
          adi,
          kodu: `SRF${String(index + 1).padStart(4, '0')}`,
          turu: 2,
          barkodNo: barcodeOf(medicines.length + index + 1),
        })),
      directives: () =>
        directives.map(([adi, takipDirektifForm, aciklama = '']) => ({
          adi,
          takipDirektifForm,
          aciklama,
          durum: 1,
        })),
      // Barcodes count from 9000, apart from the low numbers of the consumables. Entries 2, 5, 8
      // and so on were made by the first member of staff, the others by the second.
      broughtMedicines: () =>
        broughtMedicines.map(([adi, aciklama = '', girisUyariMesaji = ''], index) => ({
          adi,
          aciklama,
          girisUyariMesaji,
          barkodNo: barcodeOf(9000 + index),
          kismiDozDurumu: adi.includes('KISMİ DOZ') ? 1 : 0,
          durum: 1,
          ekul: { kullanici: hospital.accountOf(hospital.staff[index % 3 === 2 ? 0 : 1]!) },
        })),
      eorders: {
        unsent: ['hours'],
        // `flatMap` hands each stay its position, which `ordersOfStay` takes as `place`.
        rows: () => [...hospital.stays.flatMap(ordersOfStay), ...ordersOfVisits()],
      },
      drugReports: {
        unsent: ['drugs', 'skrRaporGrup'],
        rows: () =>
          hospital.stays.flatMap((stay, index) => {
            const { klinik, tani } = stay;
            const drugs = withReport.filter((name) => plansFor(stay).some(([adi]) => adi.startsWith(name)));
            // A stay with a drug that needs a report gets two, each 365 days long and both valid
            // today: from day -200 to 165 and from day -170 to 195. Stay 4 has the numbers 780040
            // and 780041; the factor 10 keeps the stays apart.
            return drugs.length === 0
              ? []
              : [0, 1].map((place) => ({
                  birimSevk: klinik.birimSevk,
                  skrRaporGrup: 14,
                  raporTarihi: day(-200 + place * 30),
                  raporBitisTarihi: day(165 + place * 30),
                  raporDuzenlemeTuru: place + 1,
                  raporTakipNo: String(780_000 + index * 10 + place),
                  taniKoduAdi: `${tani.kodu} ${tani.adi}`,
                  drugs,
                }));
          }),
      },
    },
    lists: {
      'stock/list/eorderRecords': {
        from: 'eorders',
        where: inList,
        map: listed,
        aliases: {
          'birimSevk.id': always,
          tarihTuru: always,
          tarih: always,
          'e.baslangicTarihi': always,
          'e.bitisTarihi': always,
          hastaninTumOrderlariListelensin: always,
          'st.turu': 'stok.turu',
          durum: 'durum',
        },
      },
      'stock/list/equipments/:depotId': {
        from: ({ params }) => stockRows(Number(params.depotId)),
        where: anyText,
        aliases: equipmentAliases,
      },
      'stock/list/registeredMaterialEquivalencies/8/:depotId': {
        from: ({ params, body }) => {
          const rows = stockRows(Number(params.depotId));
          // The criterion is called `id` but holds a stock id, so it is compared with `stokId`.
          // That is why its alias accepts every row: the row's own id is a different number.
          const wanted = (body as ListQuery).filter?.find(({ property }) => property === 'id')?.value;
          const drug = rows.find(({ stokId }) => same(stokId, wanted));
          // The drug itself is left out by identity, which works because both come from the same
          // call of `stockRows`. The test for a substance keeps stocks without one from counting
          // as equivalents of each other.
          return rows.filter((row) => row !== drug && row.etkenMadde && row.etkenMadde === drug?.etkenMadde);
        },
        aliases: { ...equipmentAliases, id: always },
      },
      'stock/list/eorderMonitorDirective': 'directives',
      'stock/list/eorderOwnMedicines': 'broughtMedicines',
      'system/list/stockStorageUnauthorized': {
        from: () => collection<Code & { birimId: number }>('stores').rows.filter(({ birimId }) => birimId),
        aliases: { depoTuru: always, depoHareketTuru: always },
      },
      'ereport/list/records': {
        from: 'drugReports',
        aliases: {
          skrRaporGrupNullOlanlardaDahilEdilsin: always,
          // A report lists beginnings of drug names, not codes, so the code is first traced to a
          // stock and the stock's name is then compared with the report.
          sgkEtkinMaddeKodu: ({ drugs }, code) =>
            stocks().some((stock) => substance(stock) === code && startsWith(drugs as string[], stock.adi)),
        },
      },
    },
    answers: {
      'GET stock/get/orderGun': () => ({ orderMaxGun: LONGEST_ORDER }),
      'GET stock/get/checkPermission': ({ user }) => bare({ success: user.turu === 1 }),
      'GET medical/get/dispatchWarning/:referralId': ({ params }) => ({
        hastaUyari: warningsOf(params.referralId).map((uyariMesaji, index) => ({
          id: index + 1,
          uyariMesaji,
        })),
        hastaTani: hospital.stayOf(params.referralId)?.tani.adi ?? null,
      }),
      'system/list/eOrderOverdoseReasons': () =>
        ['Ağrı kontrolü yetersiz', 'Enfeksiyon şiddeti', 'Yüksek vücut ağırlığı', 'Diğer'].map(
          (adi, index) => ({
            id: index,
            adi,
          }),
        ),
      'stock/get/requestedOrderStockCounts/:unitId': ({ params, body }) => {
        // `AnaDepo` asks for the main store whatever unit the path names.
        const { id, adi } = storeOf(body.whichStock === 'AnaDepo' ? MAIN : params.unitId) ?? {};
        return { depoId: id, depoAdi: adi, birimeTanimliDepoIdleri: String(id) };
      },

      'GET stock/get/stockSutPaymentTypeControl/:referralId/:stokId': ({ params }) =>
        nameOf(params.stokId).startsWith('DEMİR')
          ? envelope({
              data: 'true',
              messages: [{ messageType: 'INFO', message: 'Bu ilaç için SUT ödeme koşulu karşılanmıyor.' }],
            })
          : 'false',
      'stock/update/checkStockInput/1': ({ body }) => {
        // Only the first line sent is checked.
        const [line] = Object.values(body) as { stok: { id: number }; birimSevk: { id: number } }[];
        const again = orders().rows.some(
          ({ birimSevk, stok, etar }) =>
            same(birimSevk.id, line?.birimSevk.id) && same(stok?.id, line?.stok.id) && etar.startsWith(day()),
        );
        // `ask` throws, so `true` is reached only when the drug hasn't been ordered for this
        // referral today.
        if (again) ask('Bu ilaç hastaya bugün order edilmiş.<br> Tekrar order etmek istiyor musunuz?');
        return true;
      },
      'GET stock/get/checkAllergyCausativeSubstance/:referralId/:stokId/:ownId': ({ params }) => {
        const word = warningAgainst(nameOf(params.stokId), warningsOf(params.referralId));
        if (word) refuse(`Hasta Anamnezinde ${word} alerjisi bulunmaktadır. Devam etmek istiyor musunuz?`);
        return null;
      },
      'GET stock/get/checkMilkCausativeSubstance/:referralId/:stokId/:ownId': ({ params }) => {
        // An unknown referral counts as the empty text, which is neither code, so it raises no
        // refusal.
        const breastFed = ['3000', '1510'].includes(
          hospital.referral(params.referralId)?.birim.uzmanlikKodu ?? '',
        );
        const name = nameOf(params.stokId);
        // The two refusals differ in their text alone: the forbidding one begins with `0 - `, the
        // other ends in a question.
        if (breastFed && name.startsWith('DİAZEPAM'))
          refuse(`0 - ${name} sut etkileşim tanımlarından dolayı order edilemez.`);
        if (breastFed && name.startsWith('METRONİDAZOL'))
          refuse(`${name} sut etkileşim tanımlarından uyarı verdi. Devam etmek istiyor musunuz?`);
        return null;
      },
      'stock/get/eOrderPlanHazirlikByBirimId/:unitId': () => null,
      'stock/get/orderIcinEkstraBilgi/:unitId/:stokId': ({ params }) => ({
        orderUygulamaSureZorunlu: nameOf(params.stokId).startsWith('POTASYUM') ? true : null,
      }),
      'GET stock/get/stockDetail/:stokId': ({ params }) => {
        const name = nameOf(params.stokId);
        // Uses the same list as the generated orders, so a drug's details and its orders agree on
        // whether a report is needed.
        const report = startsWith(withReport, name) ? 1 : 0;
        return {
          raporTakipNo: null,
          hastaOrderGizle: name.startsWith('MORFİN') ? 1 : 0,
          ilacSkRapor: report,
          raporZorunlu: report,
          orderUygulamaSureZorunlu: startsWith(withDuration, name) ? 1 : 0,
        };
      },
      'GET stock/get/stockAvailable/:stokId/:depotId': ({ params }) =>
        stockRows(Number(params.depotId)).some(
          ({ stokId, kalan }) => same(stokId, params.stokId) && kalan > 0,
        )
          ? null
          : refuse('Depoda yeterli stok yok.'),
      'GET stock/get/stockdoseinfo/:stokId/:day': ({ params }) => {
        // Only the first word of the name counts, whatever the strength or form after it. DİGOKSİN
        // gives 1 and 0.5; a drug without a defined dose gives null.
        const defined = definedDoses[nameOf(params.stokId).split(' ')[0] ?? ''];
        return defined ? { kullanimDoz1: defined[0], kullanimDoz2: defined[1] } : null;
      },
      'ereport/get/medicineReportActiveIngredient': ({ body }: ServiceRequest<ListQuery>) => {
        const value = (property: string) =>
          body.filter?.find((criterion) => criterion.property === property)?.value;
        const report = collection<{ id: number; drugs: string[] }>('drugReports').find(value('rapor.id'));
        // An unknown report has no drugs, so nothing is covered and the answer is `0`.
        const covered = stocks().some(
          (stock) =>
            substance(stock) === value('etkinMadde.sgkKodu') && startsWith(report?.drugs ?? [], stock.adi),
        );
        return covered ? '1' : '0';
      },

      'stock/update/checkStockMultipleInput/1': ({ body }) => {
        const lines = Object.values(body) as { stok?: { id: number }; birimSevk: { id: number } }[];
        const names = lines.flatMap(({ stok }) => (stok ? [nameOf(stok.id)] : []));
        // The running orders are those of the first line's referral, so all lines are taken to be
        // for one patient.
        const known = orders()
          .rows.filter((one) => running(one) && same(one.birimSevk.id, lines[0]?.birimSevk.id))
          .flatMap(({ stok }) => stok?.adi ?? []);
        const warfarin = known.find((name) => name.startsWith('VARFARİN'));
        const found = interactions.flatMap(({ drugs, aciklama }) => {
          const ilac = names.find((name) => startsWith(drugs, name));
          // Picks the partner in the interaction. If the pair is A and B and A is newly ordered,
          // `other` is B, which is then sought among both the new and the running drugs. The dash
          // is a filler that should match no drug name.
          const other = drugs.find((drug) => !ilac?.startsWith(drug)) ?? '-';
          const etkilesimliIlac = [...names, ...known].find((name) => name.startsWith(other));
          return ilac && etkilesimliIlac ? [{ ilac, etkilesimliIlac, aciklama }] : [];
        });
        // Lines without `stok` give no names to compare, so running warfarin is reported against
        // the patient's own medicine with a fixed text.
        if (names.length === 0 && warfarin)
          found.push({
            ilac: 'HASTANIN KENDİ İLACI',
            etkilesimliIlac: warfarin,
            aciklama: 'Kanama riski artabilir, INR izlenmelidir.',
          });
        if (found.length === 0) return [];
        const data = found.map((entry) => ({ renkKodu: '#e22122', etkilesimTuru: 2, ...entry }));
        // The findings travel as JSON text inside the message, while the `data` of the envelope
        // stays empty.
        const messages = [
          { messageType: 'INPUT', messageId: 'etkilesim', message: JSON.stringify({ data }) },
        ];
        return envelope({ data: [], messages });
      },
      'stock/update/eorder': ({ body, account }: ServiceRequest<{ eorderList?: NewOrder[] }>) =>
        (body.eorderList ?? []).map((sent) => {
          // Also catches an order sent without `birimSevk`, since a missing id finds no referral.
          if (!hospital.referral(sent.birimSevk?.id)) refuse('Order hangi hastaya ait?');
          const { dozArtirimi = 0, ...fields } = sent;
          const stokAdi = sent.stok ? nameOf(sent.stok.id) : undefined;
          // The request spells `dozArtirimi` with one t, the kept order with two. The sent fields
          // come last, so an approval state or name in the request wins over these defaults.
          return enter({ orderOnayDurum: 1, stokAdi, dozArttirimi: dozArtirimi, ...fields }, account);
        }),
      'stock/delete/eorderRecords': ({ body }: Ids) => {
        // All orders are checked before the first is removed, so one applied or stopped order
        // leaves the whole selection in place.
        for (const id of idsOf(body))
          if (order(id).durum === 2 || dosesBy(id).some(({ uygulamaDurumu }) => uygulamaDurumu === 1))
            refuse('Uygulanmış ya da durdurulmuş order silinemez.');
        for (const id of idsOf(body)) {
          // The doses go with their order; otherwise they would point to an order that no longer
          // exists.
          for (const dose of dosesBy(id)) collection('plannedDoses').remove(dose.id);
          orders().remove(id);
        }
        return null;
      },
      'stock/get/treatmentStopOtherRecords': () => [],
      'stock/update/stopTreatment/:kind': ({ body, account }: Ids) => stop(idsOf(body), account),
      'stock/get/appliedTreatmentMessage': ({ body }: Ids) =>
        idsOf(body).length > 1
          ? { mesaj: 'Bugün uygulanmış dozlar hastanın tedavi listesinde kalır.' }
          : null,
      'GET stock/list/eOrderTreatmentStop/3/:referralId/:all': ({ params }) =>
        formerOrders(params.referralId).map(listed),
      'stock/update/eOrderTreatmentStop': ({
        body,
        account,
      }: ServiceRequest<{ birimSevkId?: number; eOrderIdList?: number[] }>) => {
        for (const id of body.eOrderIdList ?? []) {
          // The old id and referral are taken off so that the copy becomes an order of its own
          // under the new referral. Its hours are cleared and it starts now, but it keeps the end
          // of the old order.
          const { id: _, birimSevk: __, ...carried } = order(id);
          enter(
            { ...carried, hours: undefined, baslangicTarihi: at(), birimSevk: { id: body.birimSevkId } },
            account,
          );
        }
        // Stopping must come after copying: it sets `durum` 2 and ends the order now, and a copy
        // made later would carry both.
        return stop(body.eOrderIdList ?? [], account);
      },
    },
  };
});
