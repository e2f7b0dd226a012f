/*
 * Keeps the nurses' watches and one care entry for each pick-up of a patient, and derives the ward
 * list from both. A patient's current state is that of the last entry under the same referral id,
 * so picking up adds an entry while handing over changes the newest one. The list and the actions
 * both find that entry through one lookup built from the stored rows. Notes are kept at three
 * levels: on the watch, on the care entry, and per unit and day.
 */
import { defineArea, type ServiceRequest } from '../engine/area';
import { dateOf } from '../engine/clock';
import { withUnsent } from '../engine/unsent';
import { momentOf, type Row, same } from '../engine/values';
import type { Referral, Staff, Stay } from '../hospital';

/**
 * The two values of `durum` in a care entry. Taking over starts an entry at 0, handing over moves
 * it to 1, and taking back can return it to 0.
 */
const TAKEN_OVER = 0;
const HANDED_OVER = 1;
/**
 * Milliseconds in a day, to turn the difference of two timestamps into days.
 */
const DAY = 86_400_000;

type Watch = { id: number; personelId: number; bitis: string | null; nobetNotu?: string };
/** A patient in a nurse's watch, from taking over to handing over. */
type Care = {
  id: number;
  birimSevk: Referral;
  durum: number;
  teslimAlanPersonel?: Staff;
  teslimAlmaTarihi: string;
  teslimAlanPersonelNot?: string;
  teslimEdenPersonel?: Staff | null;
  teslimEdilmeTarihi?: string | null;
  teslimEdenPersonelNot?: string;
  defekasyonAciklama?: string;
};
type UnitNote = { id: number; birimId: number; gun: string };
/**
 * `datas` holds referral ids, the `id` of the ward rows, and not ids of care entries.
 */
type Action = { datas: number[]; personelId: number; hemsireNobetId: number };
/**
 * Here the care entry itself is addressed: `hemsireNobetHastaId` is the id that a ward row carries
 * beside its referral id.
 */
type PatientNote = {
  hemsireNobetHastaId: number;
  teslimAlanNot: string;
  teslimEdenNot: string;
  defekasyonAciklama: string;
};

/** Watches of the ward's nurses, and how patients pass from one watch to the next. */
export const area = defineArea(({ hospital, random, at, now, collection }) => {
  const watches = () => collection<Watch>('nurseWatches');
  const cares = () => collection<Care>('nurseCares');
  const unitNotes = () => collection<UnitNote>('unitNotes');
  const staff = (id: unknown) => hospital.byId.get(Number(id)) as Staff;
  // A watch is open as long as `bitis` is empty. The nurse's id may come from the path as text,
  // hence `same` instead of a strict comparison.
  const activeWatch = (personelId: unknown) =>
    watches().rows.find((watch) => same(watch.personelId, personelId) && !watch.bitis);

  // Later rows replace earlier ones under the same referral id, so the result depends on the rows
  // standing from oldest to newest. Map keys are compared strictly: looking up the text "12" would
  // miss the number 12.
  const newestCares = () => new Map(cares().rows.map((care) => [care.birimSevk.id, care]));

  // Follows from the discharge date alone: 2 while there is none, 5 once it is set.
  const stateOf = ({ klinik }: Stay) => (klinik.cikisTarihi ? 5 : 2);

  // Joins a stay with its newest care entry. Without an entry the handover fields become null and
  // `benimHastalarim` is '0'. That flag also needs the entry to be still taken over, and compares
  // the nurse by object identity, so an equal copy of the user would not count.
  const wardRow = (stay: Stay, care: Care | undefined, user: Staff) => {
    const { klinik, tani } = stay;
    const { id, hastaGelis, birim, personel } = klinik.birimSevk;
    const { hasta, kodu, yas } = hastaGelis;
    // For these branches the row counts full days since admission, rounded down: 2 days and 5
    // hours give 2. Other branches get null.
    const surgical = ['2000', '2300', '3000'].includes(birim.uzmanlikKodu);
    return {
      id,
      hastaTeslimDurumu: care?.durum ?? null,
      hemsireNobetHastaId: care?.id ?? null,
      teslimAlanPersonel: care?.teslimAlanPersonel?.adiSoyadi ?? null,
      teslimEdenPersonel: care?.teslimEdenPersonel?.adiSoyadi ?? null,
      teslimAlanPersonelNot: care?.teslimAlanPersonelNot ?? null,
      teslimEdenPersonelNot: care?.teslimEdenPersonelNot ?? null,
      defekasyonAciklama: care?.defekasyonAciklama ?? null,
      kronikHastalikAciklama: hastaGelis.yas > 60 ? 'Hipertansiyon, tip 2 diyabet' : null,
      ameliyatGunSayisi: surgical
        ? Math.floor((now().getTime() - dateOf(klinik.yatisTarihi).getTime()) / DAY)
        : null,
      taniKoduList: `${tani.kodu} - ${tani.adi}`,
      hastaGelis: {
        kodu,
        yas: `${yas}`,
        hasta: {
          kimlik: {
            adiSoyadi: hasta.kimlik.adiSoyadi,
            tcKimlikNo: hasta.kimlik.tcKimlikNo,
            cinsiyet: hasta.kimlik.cinsiyet.id,
            kanGrubu: hasta.kimlik.kanGrubu.id,
          },
        },
      },
      klinik: { yatisTarihi: klinik.yatisTarihi, cikisTarihi: klinik.cikisTarihi, yatak: klinik.yatak },
      birim: { id: birim.id, adi: birim.adi },
      personel: { kimlik: personel.kimlik },
      yatisDurumu: stateOf(stay),
      benimHastalarim: care?.durum === TAKEN_OVER && care.teslimAlanPersonel === user ? '1' : '0',
    };
  };

  /** What a step of the handover changes of the newest entry of each patient. */
  const changes =
    (step: (care: Care, nurse: Staff) => object | undefined) =>
    ({ body, account }: ServiceRequest<Action>) => {
      // The lookup is built once, before the first change, so each step sees the entry that was
      // newest when the request came in.
      const newest = newestCares();
      for (const birimSevkId of body.datas) {
        const care = newest.get(birimSevkId);
        // A patient without an entry is skipped without an error, and a step that returns
        // undefined leads to no update.
        const change = care && step(care, staff(body.personelId));
        if (change) cares().update(care.id, change, account);
      }
      return null;
    };

  return {
    collections: {
      nurseWatches: { rows: () => [], unsent: ['personelId', 'baslama', 'bitis'] },
      // The remainders of the index spread the cases, and the first test wins: index 4 is still
      // held by the last nurse, index 3 was handed over by the first, and index 13 has no entry
      // although 13 % 9 is 4.
      nurseCares: () =>
        hospital.inpatients.flatMap(({ birimSevk }, index) => {
          // Most patients wait for the coming watch; some have never been handed over.
          if (index % 7 === 6) return [];
          const nurses = hospital.nursesOf(birimSevk);
          const before = index % 4 === 3 ? nurses[0] : nurses.at(-1);
          // A held entry must have no giving nurse, no handover time and no giving note, so this
          // one flag decides all of them together with `durum`.
          const held = index % 9 === 4;
          return {
            birimSevk,
            tarih: at(-0.6),
            durum: held ? TAKEN_OVER : HANDED_OVER,
            teslimAlanPersonel: before,
            teslimAlmaTarihi: at(-0.6),
            teslimAlanPersonelNot: random.pick([
              'Genel durumu iyi, ateşi yok.',
              'Gece ağrısı oldu, analjezik uygulandı.',
            ]),
            teslimEdenPersonel: held ? null : before,
            teslimEdilmeTarihi: held ? null : at(-0.2),
            teslimEdenPersonelNot: held ? undefined : 'Tedavisi yapıldı, sabah kan tahlili alınacak.',
            defekasyonAciklama: random.pick(['Normal', 'Bugün olmadı', undefined]),
          };
        }),
      unitNotes: {
        unsent: ['birimId', 'gun'],
        // One note per clinic unit for the current day. `gun` is the first ten characters of the
        // timestamp, the same form in which notes are looked up and saved below.
        rows: () =>
          hospital.unitsOf('clinic').map(({ id }) => ({
            birimId: id,
            gun: at().slice(0, 10),
            teslimAlanPersonelNot: 'İlaç dolabı sayıldı, eksik yok.',
            teslimEdenPersonelNot: 'Monitör 3 arızalı, teknik servise bildirildi.',
          })),
      },
    },
    lists: {
      'clinic/list/nurseWatchHandover': {
        from: ({ user }) => {
          // Built once per request rather than once per stay, since each build walks through all
          // care entries.
          const newest = newestCares();
          return hospital.stays.map((stay) => wardRow(stay, newest.get(stay.klinik.birimSevk.id), user));
        },
        map: (row) => withUnsent(row, ['yatisDurumu', 'benimHastalarim', 'klinik.cikisTarihi']),
        aliases: {
          // A wanted state of 0 lets all rows pass; 2 or 5 must equal the state of the row.
          yatisDurumu: (row, wanted) => same(wanted, 0) || same(row.yatisDurumu, wanted),
          // Together with `bitisTarihi` this picks stays that overlap the range. A stay from the
          // 3rd to the 7th passes for the 5th to the 10th: it ends after the start and begins
          // before the end. Without a discharge date it counts as still running.
          baslangicTarihi: ({ klinik }, from) => {
            const { cikisTarihi } = klinik as Stay['klinik'];
            return !cikisTarihi || Number(momentOf(cikisTarihi)) >= Number(momentOf(from));
          },
          bitisTarihi: ({ klinik }, until) =>
            Number(momentOf((klinik as Stay['klinik']).yatisTarihi)) <= Number(momentOf(until)),
          // Accepts whatever value is sent, because the two date filters above already do the
          // selecting.
          tarihAraligindaYatmis: () => true,
        },
      },
      'nurse/list/nurseOnDutyPatient': {
        from: 'nurseCares',
        map: (row) =>
          withUnsent({ ...row, dtar: row.teslimAlmaTarihi }, [
            'birimSevk',
            'tarih',
            'durum',
            'teslimAlmaTarihi',
            'defekasyonAciklama',
          ]),
      },
    },
    answers: {
      'GET nurse/get/nurseHandoversByPersonnelId/:personelId': ({ params }) =>
        activeWatch(params.personelId) ?? null,
      'nurse/startNurseHandover/:personelId': ({ params, account }) =>
        activeWatch(params.personelId) ??
        watches().create({ personelId: Number(params.personelId), baslama: at(), bitis: null }, account),
      'GET nurse/update/finishWatch/:id': ({ params, account }) =>
        watches().update(params.id, { bitis: at() }, account),

      'nurse/pickUpPatients': ({ body, account }: ServiceRequest<Action>) => {
        // Each pick-up creates a new entry and leaves the former one in place as history. The
        // giving nurse, that nurse's note and the bowel remark are carried over, so the new nurse
        // still sees them; a first pick-up has none to carry.
        const newest = newestCares();
        for (const id of body.datas) {
          const before = newest.get(id);
          cares().create(
            {
              birimSevk: { id },
              durum: TAKEN_OVER,
              teslimAlanPersonel: staff(body.personelId),
              teslimAlmaTarihi: at(),
              teslimEdenPersonel: before?.teslimEdenPersonel,
              teslimEdenPersonelNot: before?.teslimEdenPersonelNot,
              defekasyonAciklama: before?.defekasyonAciklama,
            },
            account,
          );
        }
        return null;
      },
      'nurse/update/handoverPatients': changes((_care, teslimEdenPersonel) => ({
        durum: HANDED_OVER,
        teslimEdenPersonel,
        teslimEdilmeTarihi: at(),
      })),
      'nurse/submissionTakeBack': changes((care) => {
        // Undoes one step at a time. A handed-over entry becomes taken over again; an entry that
        // was merely taken over is removed, which makes the patient's former entry the newest
        // again.
        if (care.durum === HANDED_OVER) return { durum: TAKEN_OVER, teslimEdilmeTarihi: null };
        cares().remove(care.id);
        // The entry is gone by now, so undefined keeps `changes` from updating it.
        return undefined;
      }),

      'nurse/create/watchNote': ({ body, account }: ServiceRequest<Row>) =>
        watches().update(body.hemsireNobetId, { nobetNotu: body.nobetNotu }, account),
      'nurse/create/patientSubmissionNote': ({ body, account }: ServiceRequest<PatientNote>) =>
        cares().update(
          body.hemsireNobetHastaId,
          {
            teslimAlanPersonelNot: body.teslimAlanNot,
            teslimEdenPersonelNot: body.teslimEdenNot,
            defekasyonAciklama: body.defekasyonAciklama,
          },
          account,
        ),
      'GET nurse/get/nurseHandoversByUnitId/:birimId/:gun': ({ params }) =>
        unitNotes().rows.find(({ birimId, gun }) => same(birimId, params.birimId) && gun === params.gun),
      'nurse/create/unitSubmissionNote': ({ body, account }: ServiceRequest<Row>) => {
        const gun = String(body.tarih).slice(0, 10);
        const note = {
          birimId: body.birimId,
          gun,
          teslimAlanPersonelNot: body.teslimAlanNot,
          teslimEdenPersonelNot: body.teslimEdenNot,
        };
        // Unit and day together identify a note, so saving twice on one day changes the first note
        // instead of adding a second.
        const former = unitNotes().rows.find((one) => same(one.birimId, body.birimId) && one.gun === gun);
        return former ? unitNotes().update(former.id, note, account) : unitNotes().create(note, account);
      },
    },
  };
});
