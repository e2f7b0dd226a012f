/*
 * Keeps a line for each restricted antibiotic and day, lists the lines singly or by patient, and
 * takes the decisions on them. Lines are made from what current inpatients are given, except for
 * the first patient, whose wishes are fixed. A decision runs through `change`, which updates the
 * line and then has `tellWard` carry the new state over to the ward's orders. Lines and orders
 * hold no reference to each other: they are matched by referral and drug name, so both must spell
 * the drug alike.
 */
import type { Order } from '../data/doses';
import { antibioticsOf } from '../data/treatmentPlans';
import { defineArea, envelope, refuse, type ServiceRequest } from '../engine/area';
import { type ListQuery, runQuery } from '../engine/listQuery';
import type { Account, Code, Referral, Stay } from '../hospital';

/**
 * Names only the fields that the code here works with; the rows made by `linesOf` hold more, such
 * as `doz` inside the order.
 */
type Line = {
  id: number;
  ehuOnay: Code;
  eorderPlan: { tarih: string; eorder: { birimSevk: Referral; stok: { adi: string } } };
  onayTarihi?: string;
  onayKullanici?: Account;
};
/**
 * The id picks the line; the other fields go to the `read` function of the decision, which chooses
 * what is stored.
 */
type Changes = { stokEhuOnayList?: { id: number; [field: string]: unknown }[] };

/** The restricted drugs with their antibiotic kind (StokIlacAntibiyotikTuru). */
const kinds: Record<string, number> = {
  MEROPENEM: 3,
  VANKOMİSİN: 4,
  PİPERASİLİN: 8,
  SEFTRİAKSON: 8,
  KOLİSTİMETAT: 3,
  LİNEZOLİD: 4,
};

/**
 * These are ids in the code list `StokOrderDurum`. The `orderOnayDurum` of orders uses the same
 * numbers, which is why `tellWard` can write a line's state into an order as it is.
 */
const WAITING = 0;
const APPROVED = 1;
const REFUSED = 2;
/**
 * This is the state that the reject request sets; REFUSED only occurs among the made-up lines of
 * the first patient.
 */
const CANCELLED = 3;
const NOT_REQUESTED = 4;

/**
 * The days count from today, with -1 for yesterday, and each of them becomes a line of its own.
 */
type Wish = [drug: string, doz: string, state: number, days: number[]];

/** The first patient has a line of each state. */
const firstWishes: Wish[] = [
  ['MEROPENEM 1 G FLAKON', '3x1', WAITING, [0]],
  ['SEFTRİAKSON 1 G FLAKON', '2x1', APPROVED, [0, -1, -2]],
  ['KOLİSTİMETAT SODYUM 150 MG FLAKON', '2x1', REFUSED, [0]],
  ['VANKOMİSİN 500 MG FLAKON', '2x2', CANCELLED, [0, -1]],
  ['LİNEZOLİD 600 MG/300 ML İNFÜZYON ÇÖZELTİSİ', '2x1', NOT_REQUESTED, [0]],
];

/**
 * Goes by the first word: 'MEROPENEM 1 G FLAKON' gives 3. Undefined means unrestricted, and since
 * `wishesOf` filters by truth, no kind may be 0.
 */
const kindOf = (drug: string) => kinds[drug.split(' ')[0] ?? ''];

/** What the others are given has been approved day by day; today's approval is still to come. */
const wishesOf = (stay: Stay) =>
  antibioticsOf(stay)
    .filter(([drug]) => kindOf(drug))
    .flatMap(([drug, , doz]): Wish[] => [
      [drug, doz, WAITING, [0]],
      [drug, doz, APPROVED, [-1]],
    ]);

/** Restricted antibiotics, which the infectious-disease specialist approves. */
export const area = defineArea(({ hospital, at, doneAt, code, collection }) => {
  const lines = () => collection<Line>('antibioticLines');
  // Signs the made-up approvals. An approval by request bears the account that sent it instead.
  const specialist = () => hospital.accountOf(hospital.staffOf('physician', 'enfeksiyon')[0]!);
  const stateOf = (id: number) => code('StokOrderDurum', id);

  // The fields that go with a state. Lines that wait or were not requested get none.
  const decided = (state: number, moment: string) => {
    if (state === APPROVED)
      return {
        onayTarihi: moment,
        onayKullanici: specialist(),
        ehuAciklama: 'Kültür sonucuna göre tekrar bakılacak.',
      };
    if (state === REFUSED) return { redAciklama: 'Dar spektrumlu bir antibiyotik yeterli.' };
    return state === CANCELLED ? { iptalAciklama: 'Kültürde üreme olmadı.' } : {};
  };

  const linesOf = (stay: Stay, place: number) => {
    const { birimSevk, yatak, yatisTarihi } = stay.klinik;
    return (place === 0 ? firstWishes : wishesOf(stay)).flatMap(([adi, doz, state, days], drug) =>
      days.map((day) => {
        // `drug` is the wish's place, not its name, and spreads the end dates: today's line of the
        // third wish ends in 0 + 1 + 2 * 2 = 5 days, that of the first tomorrow.
        const tarih = at(day, '08:00');
        // `miktar` is the number in front of the dose, so '3x1' gives 3. The referral gets a
        // `klinik` that holds nothing but the bed.
        return {
          ehuOnay: stateOf(state),
          eorderTarih: doneAt(day, '07:40'),
          bitisTarihi: at(day + 1 + drug * 2, '13:00'),
          ...decided(state, doneAt(day, '07:55')),
          eorderPlan: {
            tarih,
            eorder: {
              birimSevk: { ...birimSevk, klinik: { yatak } },
              stok: { adi, ilacAntibiyotikTuru: kindOf(adi) },
              durum: { id: 1, adi: 'Tedavi Planlı' },
              doz,
              miktar: Number.parseInt(doz, 10),
              baslangicTarihi: yatisTarihi,
              bitisTarihi: at(5, '23:59'),
            },
          },
        };
      }),
    );
  };

  /** Once approved, the ward may give what has waited for it; once that is taken back, it may not any more. */
  const tellWard = ({ eorderPlan: { eorder } }: Line, state: number, account: Account) => {
    // The match is by drug and referral without the day, so one decision reaches all of the
    // patient's orders for that drug that are in the former state.
    const orders = collection<Order>('eorders');
    // Approval moves orders that wait, and any other decision moves approved ones; orders in
    // another state stay as they are. An order without `orderOnayDurum` counts as approved in the
    // loop below.
    const former = state === APPROVED ? WAITING : APPROVED;
    for (const { id, birimSevk, stok, durum, orderOnayDurum = APPROVED } of orders.rows)
      if (birimSevk.id === eorder.birimSevk.id && stok?.adi === eorder.stok.adi && orderOnayDurum === former)
        orders.update(id, { orderOnayDurum: state, durum: durum || 1 }, account);
  };

  // Builds the handler for one decision. Only what `read` returns is stored beside the state;
  // other fields that were sent are dropped.
  const change =
    (state: number, read: (sent: Record<string, unknown>, account: Account) => object) =>
    ({ body, account }: ServiceRequest<Changes>) => {
      // A missing or empty list changes nothing and is still answered with null.
      for (const { id, ...sent } of body.stokEhuOnayList ?? []) {
        const changes = { ehuOnay: stateOf(state), ...read(sent, account) };
        // The line comes first: its updated row tells which orders to look for, and an unknown id
        // is refused before any order is touched for it.
        tellWard(lines().update(id, changes, account) ?? refuse('Order bulunamadı.'), state, account);
      }
      return null;
    };

  return {
    collections: {
      // The place is counted after discharged patients are left out, so the fixed wishes go to the
      // first one who is still here.
      antibioticLines: () => hospital.stays.filter(({ klinik }) => !klinik.cikisTarihi).flatMap(linesOf),
    },
    lists: { 'stock/list/ehuPatientDetails': 'antibioticLines' },
    answers: {
      // One row for each patient whose lines match.
      'stock/list/ehuPatients': ({ body }) => {
        // Only the filter is handed on. The limit is meant for patients, and applied here it would
        // cut off lines.
        const { rows } = runQuery(lines().rows, { filter: (body as ListQuery).filter });
        // Keyed by referral, so several lines of a patient fall together. Which line remains
        // doesn't matter, as only the referral is read from it.
        const patients = new Map(rows.map((row) => [row.eorderPlan.eorder.birimSevk.id, row]));
        const data = [...patients.values()].slice(0, Number(body.limit)).map((row) => {
          const { birimSevk } = row.eorderPlan.eorder;
          // The nutrition results are derived from the referral's id. An adult with id 31 gets '1'
          // (31 % 6), one with id 32 gets none because 32 % 4 is 0; a child under 16 always gets
          // one, even if it is '0'.
          return {
            eorderPlan: { eorder: { birimSevk } },
            ...(birimSevk.hastaGelis.yas < 16
              ? { nutrisyonSonucuCocuk: String(birimSevk.id % 4) }
              : birimSevk.id % 4 > 0 && { nutrisyonSonucuYetiskin: String(birimSevk.id % 6) }),
          };
        });
        // The count is of all matching patients, not just of those within the limit.
        return envelope({ data, count: patients.size });
      },
      'stock/update/ehuApproval': change(APPROVED, ({ onayAciklama, bitisTarihi }, account) => ({
        ehuAciklama: onayAciklama,
        onayTarihi: at(),
        onayKullanici: account,
        ...(bitisTarihi ? { bitisTarihi } : {}),
      })),
      'stock/update/ehuReject': change(CANCELLED, ({ iptalAciklama }) => ({ iptalAciklama })),
    },
  };
});
