import { isApplied, type OwnMedicineDose, type PlannedDose, progressOf } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { accepted, saveInSteps } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import type { Bag } from '@/core/treatment/bagCode';

interface Scannable {
  id: number;
  barcode: string;
  /** Its drug can still be compared with the order. */
  open: boolean;
}

const scannable = (id: number, barcode: unknown, open: boolean): Scannable[] =>
  barcode ? [{ id, barcode: String(barcode), open }] : [];

/** The service asks for a group of orders; own medicines are in none. */
const NO_GROUP = -100;

const warn = (text: string) => notice('Uyarı', text);

interface DrugCheckPlace {
  islemNo: string | undefined;
  bag: Bag | undefined;
  /** Missing while no bag has been read. */
  doses: readonly PlannedDose[] | undefined;
  ownMedicines: readonly OwnMedicineDose[];
  /** After a dose was verified. */
  onVerified: () => void;
}

/**
 * Compares a scanned drug with the planned doses: one scan verifies one dose, the earliest of that drug which is still
 * open. A code that names no dose changes nothing.
 */
export function useDrugCheck({ islemNo, bag, doses, ownMedicines, onVerified }: DrugCheckPlace) {
  const ofBag = (doses ?? []).flatMap((dose) =>
    scannable(dose.id, dose.stok?.barkodNo, progressOf(dose) === 'open'),
  );
  const own = ownMedicines.flatMap((dose) => scannable(dose.id, dose.ilacBarkodNo, !isApplied(dose)));

  const check = (place: { process: string | undefined; group: string | number }, among: Scannable[]) => {
    // A short barcode can also stand by chance within that of another drug.
    const barcodeIn = (text: string) =>
      among
        .map(({ barcode }) => barcode)
        .filter((barcode) => text.includes(barcode))
        .sort((one, other) => other.length - one.length)[0];

    const verify = (text: string) => {
      if (!doses) {
        warn('İlaç Torbasında Okutulan Barkod Tekrar Kontrol ediniz');
        return;
      }
      const barcode = barcodeIn(text);
      if (!barcode) {
        warn('İlaç Torbasında Okutulan Barkod Nolu İlaç Bulunmamaktadır');
        return;
      }
      const [next] = among
        .filter((dose) => dose.barcode === barcode && dose.open)
        .sort((one, other) => one.id - other.id);
      void saveInSteps(async () => {
        const { process, group } = place;
        const { data: validity } = await HttpClient.Get<number, number>(
          servicePath`clinic/get/verificationType/${process}/${group}/${barcode}`,
        );
        if (Number(validity) === 0) warn(`${text} Numaralı Barkod Kaydı Bulunamadı`);
        if (Number(validity) === 2) warn(`${text} Numaralı Barkod Kaydı Tekrar geçerli değildir.`);
        if (Number(validity) !== 1) return;
        // Either answer lets the nurse go on; a refusal doesn't.
        await HttpClient.Get(servicePath`stock/get/dataMatrixMandatory/${barcode}`);
        if (!next) {
          warn('Uygulanmış bir tedaviyi tekrar uygulayamazsınız');
          return;
        }
        await accepted(
          HttpClient.Post('clinic/update/updateHemsireIlacDogrulama', {
            eOrderPlanDetayList: [{ id: next.id }],
            dogrulamaIslemTuru: 0,
          }),
        );
        onVerified();
      });
    };
    return { names: (text: string) => barcodeIn(text) !== undefined, verify };
  };

  return {
    ofBag: check({ process: bag?.process, group: bag?.group ?? '' }, ofBag),
    own: check({ process: islemNo, group: NO_GROUP }, own),
  };
}
