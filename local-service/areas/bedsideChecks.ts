/*
 * Tells whether a scanned blood bag, sample tube or nutrition bag belongs to the patient at hand,
 * and lists and records milk doses for newborns. The three checks share `check` and differ only in
 * the property that holds the barcode and in how they find the item. Milk works without it: the
 * list gives the doses that are still open, and recording one fills `uygulananMiktar`, which takes
 * it off the list.
 */
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { momentOf, type Row, same } from '../engine/values';
import type { Referral } from '../hospital';
import type { BloodProduct } from './bloodCenter';
import { staffNumbers } from './session';

type Item = { id: number; barkodNo: string; birimSevk: Referral };
type MilkDose = Item & {
  tarih: string;
  planlananUygulamaSaati: string;
  miktar: number;
  /** What the baby has had of it. */
  uygulananMiktar?: number;
};
/**
 * The values come as pairs of name and value instead of an object; `check` turns them into one,
 * where the last pair of a name wins.
 */
type Check = { json?: { property: string; value?: unknown }[] };

const hours = ['00:00', '03:00', '06:00', '09:00', '12:00', '15:00', '18:00', '21:00'];

/**
 * Whether an item belongs to the patient beside whom it is scanned. The barcodes of milk and of parenteral nutrition
 * are the patient's process number with 1 or 2 behind it: the newborns' are 24000040, 24000041 …; a sample's barcode
 * stands with its laboratory acceptance, a blood product's in `bloodCenter.ts`.
 */
export const area = defineArea(({ hospital, at, collection }) => {
  // Units are told apart by name alone. One whose name starts with 'YENİDOĞAN' and also contains
  // 'YOĞUN' gets both milk doses and nutrition orders.
  const newborns = () =>
    hospital.inpatients.filter(({ birimSevk }) => birimSevk.birim.adi.startsWith('YENİDOĞAN'));
  const intensive = () =>
    hospital.inpatients.filter(({ birimSevk }) => birimSevk.birim.adi.includes('YOĞUN'));
  const milk = () => collection<MilkDose>('breastMilkDoses');

  // Compares as trimmed text, so a number may come as a number or a string, and any of a member's
  // staff numbers will do.
  const isStaff = (number: unknown) =>
    hospital.staff.some((member) => Object.values(staffNumbers(member)).includes(String(number).trim()));

  /** Judges one kind of item, of which `find` names the one that was scanned. */
  const check =
    (
      property: string,
      find: (barcode: unknown) => { birimSevk: Referral; flaw?: string | false } | undefined,
    ) =>
    ({ body }: ServiceRequest<Check>) => {
      const sent: Row = Object.fromEntries((body.json ?? []).map((entry) => [entry.property, entry.value]));
      // The first complaint that applies is the one given: staff number, barcode, patient, then a
      // flaw of the item itself. The test for a missing item must stay ahead of the patient's, or
      // an unknown barcode could be reported as another patient's.
      const item = find(sent[property]);
      const hata =
        (!isStaff(sent.personelKartNo) && 'Personel numarası tanınmadı.') ||
        (!item && 'Okutulan barkod bulunamadı.') ||
        (!same(item?.birimSevk.hastaGelis.kodu, sent.islemNo) &&
          'Okutulan barkod bu hastaya ait değildir.') ||
        item?.flaw;
      return hata ? { sonuc: false, hata } : { sonuc: true };
    };

  return {
    collections: {
      // Eight doses a day for each newborn, 20 for the first baby, 30 for the second and so on.
      // All doses of a baby share one barcode, so it tells whose milk it is but not which dose.
      breastMilkDoses: () =>
        newborns().flatMap(({ birimSevk }, place) =>
          hours.map((hour) => ({
            birimSevk,
            barkodNo: `${birimSevk.hastaGelis.kodu}1`,
            tarih: at(0, hour),
            planlananUygulamaSaati: hour,
            miktar: 20 + place * 10,
          })),
        ),
      nutritionOrders: () =>
        intensive().map(({ birimSevk }) => ({ birimSevk, barkodNo: `${birimSevk.hastaGelis.kodu}2` })),
    },
    answers: {
      'bloodcenter/transfusion/getPatientProductAvailabilityCheck': check('torbaIsbtNo', (barcode) => {
        const product = collection<BloodProduct>('bloodProducts').rows.find(({ kanMerkeziStok }) =>
          same(kanMerkeziStok.isbtUniteNo, barcode),
        );
        // A product without a readable expiry counts as 0, the earliest moment, and so as expired.
        const expiry = momentOf(product?.kanMerkeziStok.sonKullanmaTarihi) ?? 0;
        // An unknown barcode gives undefined here, so it is reported as not found and not as
        // expired.
        return product && { ...product, flaw: expiry < Number(momentOf(at())) && 'Ürünün süresi dolmuş.' };
      }),
      'report/get/hastaTupUygunlukKontrol': check('barkodNo', (barcode) =>
        collection<Item>('labAcceptances').rows.find(({ barkodNo }) => same(barkodNo, barcode)),
      ),
      'system/get/tpnOrderHastaTpnOrderUygunlukKontrol': check('barkodNo', (barcode) =>
        collection<Item>('nutritionOrders').rows.find(({ barkodNo }) => same(barkodNo, barcode)),
      ),

      'stock/list/eorderMobilePractices/:bracelet/:milk/:staff': ({ params }) => {
        // The number is checked before the doses are looked up. Milk of another baby, by contrast,
        // isn't refused but gives an empty list.
        if (!isStaff(params.staff)) refuse('Personel numarası tanınmadı.');
        // The dose's id leaves as `eorderPlanDetId` and is what the recording request below looks
        // up. The second id is derived from it: dose 7 has 500007.
        return milk()
          .rows.filter(
            ({ barkodNo, birimSevk, uygulananMiktar }) =>
              barkodNo === params.milk &&
              same(birimSevk.hastaGelis.kodu, params.bracelet) &&
              uygulananMiktar === undefined,
          )
          .map(({ id, birimSevk: _, barkodNo: __, ...dose }) => ({
            ...dose,
            tarih: dose.tarih.slice(0, 10),
            eorderPlanDetId: id,
            anneSutuHareketDetId: id + 500_000,
          }));
      },
      'medula/breastMilk/breastMilkMobileApp': ({ body, account }) => {
        const dose = milk().find(body.eOrderPlanDetayId) ?? refuse('Planlanan uygulama bulunamadı.');
        // The test is for undefined, not for truth, so a dose recorded with 0 counts as done too.
        if (dose.uygulananMiktar !== undefined) refuse('Bu uygulama daha önce yapılmış.');
        // The amount given goes into a field of its own, and the planned `miktar` stays as it was.
        milk().update(dose.id, { uygulananMiktar: body.miktar, aciklama: body.aciklama }, account);
        return null;
      },
    },
  };
});
