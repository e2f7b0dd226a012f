/*
 * Prepares planned doses for delivery to the wards, records each step of that delivery, and takes
 * doses back from the ward. Order groups and doses aren't linked by id: a group finds its doses by
 * ward, day and group number, and both the shelf list and the bag list are built from that match
 * on request. Pieces taken from the shelves are counted in a map beside the collections, while
 * delivery steps and returns are written into the groups and doses themselves. A dose has to be
 * verified before it can be returned, and cancelling a return clears the verification too. Exit
 * records are a separate, generated list of what was issued to the stays.
 */
import { catalogueMembers } from '../data/orderables';
import { plansFor, warningAgainst } from '../data/treatmentPlans';
import { defineArea, envelope, refuse, type ServiceRequest } from '../engine/area';
import { withUnsent } from '../engine/unsent';
import type { Row } from '../engine/values';
import { same } from '../engine/values';
import type { Code, Referral, Unit } from '../hospital';
import { PASSWORD } from './session';

type Drug = { id: number; adi: string; kodu: string; barkodNo: string; turu: number };
/**
 * A dose whose stok is null appears neither in the delivery lists nor in the list of returns. The
 * two optional fields at the end carry the state of a return: who verified it, and the reason once
 * it has been made.
 */
type Dose = {
  id: number;
  tarih: string;
  uygulamaDurumu: number;
  orderGrupNo: number;
  stok: Drug | null;
  eorderPlan: { eorder: { doz: string; birimSevk: Referral } };
  eOrderIadeDogrulayanKullanici?: string;
  orderIadeNeden?: number | null;
};
/**
 * Holds no list of doses; birimId, orderGrupNo and the day of tarih together decide which doses
 * belong to it.
 */
type Group = {
  id: number;
  birimId: number;
  orderGrupNo: number;
  tarih: string;
  yatakBirimAdi: string;
  depoId: number;
};
/**
 * islemTuru selects the field prefix in steps, and the listed ids are those of order groups.
 */
type Step = {
  islemTuru: 1 | 4 | 5;
  tarih: string;
  islemYapilacakKayitlarList: number[];
  kullaniciAdi: string;
};
/**
 * The id is that of a dose; the other two fields are written onto that dose as sent.
 */
type Returned = { id: number; orderIadeNeden: number; orderIadeAciklama: string };

/** Which fields a step of the delivery fills in. */
const steps: Record<number, string> = { 1: 'eczaciHazirladi', 4: 'klinikAlma', 5: 'topluKlinikAlma' };
const rounds: Record<number, string> = { 1: 'SABAH', 2: 'ÖĞLEDEN SONRA' };
/** What a line of a return doesn't tell of its dose. */
const OF_GIVING = [
  'tarih',
  'orderOnay',
  'uygulamaSaati',
  'uygulayanKullanici',
  'hemsireDogrulamaEkul',
  'hemsireDogrulamaEtar',
  'ertelemeNotu',
  'planlananSaatNotu',
];
/**
 * As an alias it accepts each row, so a filter sent under that property doesn't narrow the list.
 */
const always = () => true;
const named = ({ id, adi }: Row) => ({ id, adi });
/**
 * Cuts a moment to its first ten characters, so 2024-05-03T05:30 becomes 2024-05-03. This compares
 * days correctly only while both sides are written year first in the same form.
 */
const dayOf = (moment: unknown) => String(moment).slice(0, 10);

/** Drugs with a feature of the list that the wards see. */
const features: Record<string, number> = { MORFİN: 14, İNSÜLİN: 26, POTASYUM: 2, ENOKSAPARİN: 9 };

/**
 * The way of the drugs: from the store's shelves to the ward in bags, from there to the patient, and back again. Each
 * ward gets two order groups a day; a bag is read as process number, "X" and group: 24000002X1.
 */
export const area = defineArea(({ hospital, at, doneAt, everyStay, collection, random }) => {
  // Taken by name from the shared collections: this area doesn't define the doses, but writes
  // returns into them.
  const doses = () => collection<Dose>('plannedDoses');
  const groups = () => collection<Group>('orderGroups');
  /** Pieces taken off their shelves, by group and stock item. */
  const takenOff = new Map<string, number>();
  // The first row counts as the main store. It is undefined while there are no stores, which is
  // why its fields are read with a question mark.
  const mainStore = () => collection<Code & { birimId: number }>('stores').rows[0];

  // Gives the value of the first filter entry for the property, or undefined when the request has
  // no filter or no such entry.
  const wanted = ({ body }: ServiceRequest, property: string) =>
    (body as { filter?: { property: string; value: unknown }[] }).filter?.find(
      (entry) => entry.property === property,
    )?.value;
  // idStr may hold one id or a list; wrapping and flattening makes both a list. An id without a
  // group drops out through the empty array instead of failing the request.
  const chosenGroups = (request: ServiceRequest) =>
    [wanted(request, 'idStr')].flat().flatMap((id) => groups().find(id) ?? []);
  // All of these must agree: a stock item is present, the group number, the day and the ward.
  // Without the day, the same round of another date would be mixed in.
  const dosesOf = ({ birimId, orderGrupNo, tarih: groupedOn }: Group) =>
    doses().rows.filter(
      ({ stok, tarih, orderGrupNo: bag, eorderPlan }) =>
        stok &&
        bag === orderGrupNo &&
        dayOf(tarih) === dayOf(groupedOn) &&
        eorderPlan.eorder.birimSevk.birim.id === birimId,
    );

  /** What the chosen groups need, one line for each stock item of a group. */
  const bulkLines = (request: ServiceRequest) =>
    chosenGroups(request).flatMap((group) => {
      // Each dose counts as one piece, so three doses of one stock item in a group become a single
      // line with miktar 3. The same item in another group gets its own line, because the map is
      // made anew for each group.
      const amounts = new Map<number, { stok: Drug; miktar: number }>();
      for (const { stok } of dosesOf(group)) {
        // dosesOf has already left these out; the check tells the type system that stok isn't
        // null.
        if (!stok) continue;
        const held = amounts.get(stok.id);
        amounts.set(stok.id, { stok, miktar: (held?.miktar ?? 0) + 1 });
      }
      return [...amounts.values()].map(({ stok, miktar }) => {
        // The shelf place is computed from the stock id, so an item keeps its place in all groups.
        // Stock id 200 gives place 6: depoRaf R7, depoYerRafSira C-7-7, and in group 3 the line id
        // 3006. As place stays below 97, lines of different groups can't share an id. A place
        // divisible by 5 has no depoRaf.
        const place = stok.id % 97;
        // Also the key of takenOff, so the format must match the key with which the shelf answers
        // are called; with another format the count here would stay null.
        const grupStokBilgisi = `${group.id}/${stok.id}`;
        return {
          id: group.id * 1000 + place,
          stokAdi: stok.adi,
          stokKodu: stok.kodu,
          barkodNo: stok.barkodNo,
          birimAdi: group.yatakBirimAdi,
          miktar,
          depoId: group.depoId,
          depoRaf: place % 5 ? `R${(place % 12) + 1}` : null,
          depoYerRafSira: `${'ABCD'[place % 4]}-${(place % 12) + 1}-${(place % 7) + 1}`,
          grupStokBilgisi,
          raftanIndirilenMiktar: takenOff.get(grupStokBilgisi) ?? null,
          torbayaGirmeyecek: /\d{3,4} ML$/.test(stok.adi),
          sogukZincir: stok.adi.startsWith('İNSÜLİN'),
        };
      });
    });

  // Unlike the shelf list, nothing is added up here: each dose is a line of its own with miktar 1.
  // Doses of one admission in the same group share a bag barcode.
  const bagLines = (request: ServiceRequest) =>
    chosenGroups(request).flatMap((group) =>
      dosesOf(group).map(({ stok, tarih, eorderPlan: { eorder } }) => {
        const { kodu, hasta } = eorder.birimSevk.hastaGelis;
        // A feature is found by the beginning of the drug's name, and the first match wins. A name
        // that starts with MORFİN gives 14; without a match the empty array leaves ozellik
        // undefined, which is sent as null.
        const [, ozellik] = Object.entries(features).find(([name]) => stok?.adi.startsWith(name)) ?? [];
        return {
          posetBarkodu: `${kodu}X${group.orderGrupNo}`,
          gurupBilgisi: `${group.orderGrupNo} - ${group.yatakBirimAdi} - ${hasta.kimlik.adiSoyadi}`,
          hastaAdiSoyadi: hasta.kimlik.adiSoyadi,
          stokAdi: stok?.adi,
          stokKodu: stok?.kodu,
          miktar: 1,
          doz: eorder.doz,
          islemNo: kodu,
          ilacOzellik: ozellik ?? null,
          orderIstemTarih: tarih,
          depoAdi: mainStore()?.adi,
        };
      }),
    );

  // Makes the handler for both shelf answers, with 1 to take a piece off and -1 to put it back.
  // The request's key is group id and stock id, as in grupStokBilgisi.
  const move = (by: number) => (request: ServiceRequest) => {
    const key = request.params.key ?? '';
    const count = (takenOff.get(key) ?? 0) + by;
    // Checked before the count is stored, so it can't fall below zero: with nothing taken off, 0 -
    // 1 is refused. This relies on refuse not returning. After one piece is taken and put back,
    // the list shows 0 and no longer null.
    if (count < 0) refuse('Raftan indirilmiş malzeme yok.');
    takenOff.set(key, count);
    return null;
  };

  // Flattens a dose into a return line: the stock item is reduced to name and barcode, and the
  // main store is added next to the order, whatever ward the dose was for.
  const returnLine = ({ stok, eorderPlan, ...rest }: Dose) => {
    const { doz, birimSevk } = eorderPlan.eorder;
    const line = {
      ...rest,
      miktar: 1,
      stok: { adi: stok?.adi, barkodNo: stok?.barkodNo },
      eorderPlan: { eorder: { doz, birimSevk }, depo: mainStore() },
    };
    return withUnsent(line, OF_GIVING);
  };

  // Refuses an unknown id, so the return answers can use the result without checking it.
  const dose = (id: unknown) => doses().find(id) ?? refuse('Planlanan uygulama bulunamadı.');

  return {
    collections: {
      orderGroups: {
        unsent: ['birimId', 'yatakBirimId', 'orderGrupNo', 'orderGrupNumaralari', 'tarih'],
        rows: () =>
          hospital.unitsOf('clinic', 'intensiveCare').flatMap((unit: Unit, place) =>
            [1, 2].map((orderGrupNo) => {
              // Two groups in each three wards in a row are ready: the ward at place 0 has none,
              // place 1 has group 2 (1 + 2), and place 2 has group 1 (2 + 1).
              const ready = (place + orderGrupNo) % 3 === 0;
              // Drawn for groups that aren't ready as well, so the number of random draws doesn't
              // depend on ready.
              const nurse = random.pick(hospital.nursesOf({ birim: unit })).adiSoyadi;
              return {
                birimId: unit.id,
                yatakBirimId: unit.id,
                yatakBirimAdi: unit.adi,
                orderGrupNo,
                orderGrupNumaralari: orderGrupNo,
                orderGrupNoAdi: `${orderGrupNo} ${rounds[orderGrupNo]}`,
                orderGrupNoTarih: doneAt(0, orderGrupNo === 1 ? '05:30' : '11:30'),
                tarih: at(0, '00:00'),
                depoId: mainStore()?.id,
                ...(ready && {
                  kasaHazir: 1,
                  kasaHazirZamani: doneAt(0, '05:40'),
                  kasaHazirYapan: nurse,
                  porterCagrilmaETar: doneAt(0, '05:50'),
                  porterCagrilmaYapan: nurse,
                }),
              };
            }),
          ),
      },
      exitRecords: {
        unsent: ['birimSevk', ...catalogueMembers('stok', 'barkodNo')],
        rows: () =>
          everyStay(75, (stay, index) => {
            const { id, birimSevk } = stay.klinik;
            // The first inpatient isn't limited here. Any other stay yields records for 3 to 14
            // indexes, depending on its id: id 30 gives 3 + 6, so indexes 0 to 8.
            if (stay.klinik !== hospital.inpatients[0] && index >= 3 + (id % 12)) return undefined;
            // Only names from the stay's treatment plan can be issued, without the entries marked
            // unapproved; the empty array removes those.
            const planned = plansFor(stay).flatMap(([adi, , , , special]) =>
              special?.unapproved ? [] : adi,
            );
            const drugs = collection<Drug>('stocks').rows.filter(({ adi }) => planned.includes(adi));
            // Consumables that the patient's warnings speak against are left out, so generated
            // records don't contradict the warnings on the panel.
            const materials = collection<Drug>('consumables').rows.filter(
              ({ adi }) => !warningAgainst(adi, stay.warnings),
            );
            // Of each three indexes in a row, the first two are drugs and the third is a
            // consumable.
            const isDrug = index % 3 < 2;
            const stok = random.pick(isDrug ? drugs : materials);
            return {
              stok,
              miktar: random.pick(isDrug ? [1, 1, 2, 3] : [1, 2]),
              depo: collection<Code & { birimId: number }>('stores').rows.find(
                ({ birimId }) => birimId === birimSevk.birim.id,
              ),
              odemeTuru: index % 4 === 0 ? 1 : 0,
              barkodNo: stok.barkodNo,
            };
          }),
      },
    },
    lists: {
      'system/list/polyclinicUnits': { from: () => hospital.unitsOf('polyclinic', 'emergency'), map: named },
      'system/list/clinicUnits': { from: () => hospital.unitsOf('clinic', 'intensiveCare'), map: named },
      'stock/list/orderStockGroupNo': {
        from: () =>
          [1, 2].map((id) => ({
            id,
            aciklama: rounds[id],
            etar: doneAt(0, id === 1 ? '05:30' : '11:30'),
            depo: mainStore(),
          })),
        aliases: { depoSecmedenDevamEdebilir: always },
        map: (row) => withUnsent(row, ['etar', 'depo']),
      },
      'stock/list/orderStockGroupNoDeliveries': {
        from: 'orderGroups',
        aliases: {
          // A null store means no choice was made and matches all groups.
          depoId: ({ depoId }, store) => store === null || same(depoId, store),
          ekraninAcildigiYer: always,
        },
      },
      'stock/list/orderStockGroupNoBulkDeliveryDetails': {
        from: bulkLines,
        aliases: { idStr: always, ekraninAcildigiYer: always },
        map: (row) => withUnsent(row, ['depoId']),
      },
      'stock/list/orderStockGroupNoDeliveryDetails': {
        from: bagLines,
        aliases: { idStr: always, ekraninAcildigiYer: always, depoId: always },
      },
      'stock/list/eOrderHastaIade': {
        // Doses without a stock item can't be returned from this list, since the line would have
        // neither name nor barcode.
        from: () => doses().rows.filter(({ stok }) => stok),
        aliases: {
          zuvikTedaviUygulamaEkranindan: always,
          islemKodu: 'eorderPlan.eorder.birimSevk.hastaGelis.kodu',
        },
        map: (row) => returnLine(row as Dose),
      },
      'stock/list/patientExitRecords': {
        from: 'exitRecords',
        // Asked for a day, by its midnight.
        aliases: { tarih: ({ tarih }, wanted) => dayOf(tarih) === dayOf(wanted) },
      },
    },
    answers: {
      'stock/update/orderStockGroupNumber/:key': move(1),
      'stock/delete/orderStockGroupNumber/:key': move(-1),
      'stock/update/eOrderDeliveryDate': ({ body, account }: ServiceRequest<Step>) => {
        const { islemTuru, tarih, islemYapilacakKayitlarList, kullaniciAdi } = body;
        if (islemYapilacakKayitlarList.length === 0) refuse('İşlem yapılacak kayıt yok.');
        // The field names are put together from the step: islemTuru 4 fills klinikAlmaZamani and
        // klinikAlmaYapan. Steps 1 and 5 write to fields of their own, so a later step doesn't
        // overwrite an earlier one. An empty kullaniciAdi is replaced by the name of the signed-in
        // account.
        for (const id of islemYapilacakKayitlarList)
          groups().update(
            id,
            {
              [`${steps[islemTuru]}Zamani`]: tarih,
              [`${steps[islemTuru]}Yapan`]: kullaniciAdi || account.kimlik.adiSoyadi,
            },
            account,
          );
        return null;
      },
      'stock/get/periodDeliveryUserLogin/:name/:password': ({ params }) =>
        envelope({
          success: hospital.userNames.has(params.name ?? '') && params.password === PASSWORD,
        }),

      'stock/set/eOrderHastaIade/true': ({
        body,
        account,
      }: ServiceRequest<{ eorderPlanDetayList: Returned[] }>) => {
        for (const { id, ...reason } of body.eorderPlanDetayList) {
          // Verification is asked for first; then an existing reason shows that the dose has
          // already been returned. A reason is therefore both information and the mark of a
          // finished return.
          if (!dose(id).eOrderIadeDogrulayanKullanici) refuse('İlaç iade için doğrulanmamış.');
          if (dose(id).orderIadeNeden) refuse('İlaç daha önce iade edilmiş.');
          doses().update(id, { ...reason, orderIade: 1, orderIadeTarih: at() }, account);
        }
        return null;
      },
      'stock/set/eOrderHastaIadeIptal': ({
        body,
        account,
      }: ServiceRequest<{ eorderPlanDetayList: Returned[] }>) => {
        // Clears the verification along with the return. A cancelled dose has to be verified again
        // before it can be returned, and the emptied reason lets it pass the check for an earlier
        // return.
        const nothing: Row = {
          orderIadeNeden: null,
          orderIadeAciklama: null,
          orderIade: null,
          orderIadeTarih: null,
          eOrderIadeDogrulayanKullanici: null,
          orderIadeDogrulamaEtar: null,
        };
        // Going through dose refuses an id that isn't held before anything is written for it.
        for (const { id } of body.eorderPlanDetayList) doses().update(dose(id).id, nothing, account);
        return null;
      },
      'stock/delete/hastaCikisList': ({
        body,
      }: ServiceRequest<{ silinecekStokCikisDetayIdList?: number[] }>) => {
        // A missing list deletes nothing and succeeds; an id for which remove reports nothing is
        // refused.
        for (const id of body.silinecekStokCikisDetayIdList ?? [])
          if (!collection('exitRecords').remove(id)) refuse('Silinecek kayıt bulunamadı.');
        return null;
      },
    },
  };
});
