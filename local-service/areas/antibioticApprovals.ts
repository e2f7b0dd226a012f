import { defineArea, envelope, refuse, type ServiceRequest } from '../engine/area';
import { type ListQuery, runQuery } from '../engine/listQuery';
import type { Account, Code, Referral } from '../hospital';

type Line = {
  id: number;
  ehuOnay: Code;
  eorderPlan: { tarih: string; eorder: { birimSevk: Referral } };
  onayTarihi?: string;
  onayKullanici?: Account;
};
type Changes = { stokEhuOnayList?: { id: number; [field: string]: unknown }[] };

/** Drug, its antibiotic kind (StokIlacAntibiyotikTuru), dose. */
const antibiotics: [string, number, string][] = [
  ['MEROPENEM 1 G FLAKON', 3, '3x1'],
  ['VANKOMİSİN 1 G FLAKON', 4, '2x1'],
  ['PİPERASİLİN TAZOBAKTAM 4,5 G FLAKON', 8, '4x1'],
  ['KOLİSTİMETAT SODYUM 150 MG FLAKON', 3, '2x1'],
  ['LİNEZOLİD 600 MG/300 ML İNFÜZYON ÇÖZELTİSİ', 4, '2x1'],
];

const APPROVED = 1;
const REFUSED = 2;
const CANCELLED = 3;

/** Restricted antibiotics, which the infectious-disease specialist approves. */
export const area = defineArea(({ hospital, at, code, collection, random }) => {
  const lines = () => collection<Line>('antibioticLines');
  const specialist = () => hospital.accountOf(hospital.staffOf('physician', 'enfeksiyon')[0]!);
  const stateOf = (id: number) => code('StokOrderDurum', id);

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

  const linesOf = (klinik: (typeof hospital.inpatients)[number], place: number) => {
    const { birimSevk, yatak, yatisTarihi } = klinik;
    return antibiotics
      .slice(0, place ? 2 + (place % 3) : undefined)
      .flatMap(([adi, ilacAntibiyotikTuru, doz], drug) =>
        [0, -1, -2].map((day) => {
          // Most of today's orders are still waiting; the first patient has one of each state.
          const state =
            place === 0 && day === 0
              ? drug
              : day === 0
                ? Number(drug > 0 && random.chance(0.3))
                : random.int(1, 3);
          const tarih = at(day, '08:00');
          return {
            ehuOnay: stateOf(state),
            eorderTarih: at(day, '07:40'),
            bitisTarihi: at(day + 1 + drug * 2, '13:00'),
            ...decided(state, at(day, '07:55')),
            eorderPlan: {
              tarih,
              eorder: {
                birimSevk: { ...birimSevk, klinik: { yatak } },
                stok: { adi, ilacAntibiyotikTuru },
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

  const change =
    (state: number, read: (sent: Record<string, unknown>, account: Account) => object) =>
    ({ body, account }: ServiceRequest<Changes>) => {
      for (const { id, ...sent } of body.stokEhuOnayList ?? [])
        lines().update(id, { ehuOnay: stateOf(state), ...read(sent, account) }, account) ??
          refuse('Order bulunamadı.');
      return null;
    };

  return {
    collections: {
      antibioticLines: () =>
        hospital.inpatients
          .filter((_, index) => index % 3 === 0)
          .flatMap((klinik, place) => linesOf(klinik, place)),
    },
    lists: { 'stock/list/ehuPatientDetails': 'antibioticLines' },
    answers: {
      // One row for each patient whose lines match.
      'stock/list/ehuPatients': ({ body }) => {
        const { rows } = runQuery(lines().rows, { filter: (body as ListQuery).filter });
        const patients = new Map(rows.map((row) => [row.eorderPlan.eorder.birimSevk.id, row]));
        const data = [...patients.values()].slice(0, Number(body.limit)).map((row, index) => ({
          ...row,
          ...(row.eorderPlan.eorder.birimSevk.hastaGelis.yas < 16
            ? { nutrisyonSonucuCocuk: String(index % 4) }
            : index % 4 > 0 && { nutrisyonSonucuYetiskin: String(index % 6) }),
        }));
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
