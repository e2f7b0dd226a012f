import { useInTurn } from '@/components/clinical/treatment/useInTurn';
import {
  dueDose,
  isApplied,
  isApproved,
  type OwnMedicineDose,
  type PlannedDose,
  type Progress,
  progressOf,
} from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { isAnswerLost } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { accepted, loadedId, saveInSteps } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import type { Bag } from '@/core/treatment/bagCode';
import { plannedTime, titleOf } from './doseState';
import { needsCodes } from './needsCodes';
import { type ReadNewest, refuseGiven } from './newestDose';

interface Scannable {
  id: number;
  title: string;
  barcode: string;
  planned: string;
  /** Open while its drug can still be compared with the order. */
  progress: Progress;
  /** Its order hasn't been stopped. */
  running: boolean;
  approved: boolean;
}

type Dose = PlannedDose | OwnMedicineDose;

const isStopped = (dose: Dose) => ('durum' in dose ? dose.durum : dose.eorderPlan?.eorder?.durum) === 2;

const scannable = (dose: Dose, barcode: unknown, progress: Progress): Scannable[] =>
  barcode
    ? [
        {
          id: dose.id,
          title: titleOf(dose),
          barcode: String(barcode),
          planned: plannedTime(dose),
          progress,
          running: !isStopped(dose),
          approved: isApproved(dose),
        },
      ]
    : [];

/** Those that go before the others, where there are any. */
const preferred = (doses: Scannable[], goes: (dose: Scannable) => boolean) => {
  const before = doses.filter(goes);
  return before.length > 0 ? before : doses;
};

/** The service asks for a group of orders; own medicines are in none. */
const NO_GROUP = -100;

interface DrugCheckPlace {
  islemNo: string | undefined;
  bag: Bag | undefined;
  /** Missing while no bag has been read. */
  doses: readonly PlannedDose[] | undefined;
  ownMedicines: readonly OwnMedicineDose[];
  /** Reads the doses of a kind anew. */
  newest: Record<'ofBag' | 'own', ReadNewest>;
  /** A colleague has given the dose, or planned it anew, since the doses were read; or it may have been verified. */
  onOutdated: () => void;
  /** After a dose was verified; it ends when the doses tell so. */
  onVerified: (doseId: number, isOwn: boolean) => Promise<void>;
  /** The drug in the hand is none that can be verified. */
  onOther: () => void;
  /** After a drug was refused, or found to be given already. */
  onRefused: () => void;
}

/**
 * Compares a scanned drug with the planned doses: one scan verifies one dose, of those still open the one that is due.
 * Where its order was stopped and given anew, the new one counts. What is shown then is the dose that is due, be it verified
 * before. A code that names no dose changes none.
 */
export function useDrugCheck({
  islemNo,
  bag,
  doses,
  ownMedicines,
  newest,
  onOutdated,
  onVerified,
  onOther,
  onRefused,
}: DrugCheckPlace) {
  const warn = (text: string) => {
    onOther();
    notice('Uyarı', text);
  };
  const ofBag = (doses ?? []).flatMap((dose) => scannable(dose, dose.stok?.barkodNo, progressOf(dose)));
  const own = ownMedicines.flatMap((dose) =>
    scannable(dose, dose.ilacBarkodNo, isApplied(dose) ? 'applied' : 'open'),
  );

  const kinds = {
    ofBag: { process: bag?.process, group: bag?.group ?? '', among: ofBag },
    own: { process: islemNo, group: NO_GROUP, among: own },
  };
  type Kind = keyof typeof kinds;

  // A short barcode can also stand by chance within that of another drug.
  const barcodeIn = (text: string, kind: Kind) =>
    kinds[kind].among
      .map(({ barcode }) => barcode)
      .filter((barcode) => text.includes(barcode))
      .sort((one, other) => other.length - one.length)[0];

  async function ilacCheck(text: string, kind: Kind): Promise<void> {
    if (!doses) return warn('İlaç Torbasında Okutulan Barkod Tekrar Kontrol ediniz');
    const barcode = barcodeIn(text, kind);
    if (!barcode) return warn('İlaç Torbasında Okutulan Barkod Nolu İlaç Bulunmamaktadır');
    const { process, group, among } = kinds[kind];
    const left = among
      .filter((dose) => dose.barcode === barcode && dose.progress !== 'applied')
      .sort((one, other) => one.id - other.id);
    // Own medicines may run without an approval.
    const running = preferred(left, (dose) => dose.running);
    const valid = preferred(running, (dose) => dose.approved);
    const next = dueDose(
      preferred(valid, ({ progress }) => progress === 'open'),
      ({ planned }) => planned,
    );
    if (next?.progress === 'verified') return onVerified(next.id, kind === 'own');
    const checked = HttpClient.Get<number, number>(
      servicePath`clinic/get/verificationType/${process}/${group}/${barcode}`,
    );
    const hearNeed = HttpClient.GetAhead(servicePath`stock/get/dataMatrixMandatory/${barcode}`);
    const { data: validity } = await checked;
    if (Number(validity) === 0) warn(`${text} Numaralı Barkod Kaydı Bulunamadı`);
    if (Number(validity) === 2) warn(`${text} Numaralı Barkod Kaydı Tekrar geçerli değildir.`);
    if (Number(validity) !== 1) return;
    // A yes lets the nurse go on as well as a no.
    if ((await needsCodes(hearNeed(), onRefused)) === undefined) return;
    if (!next) {
      onRefused();
      return warn('Uygulanmış bir tedaviyi tekrar uygulayamazsınız');
    }
    await refuseGiven([next], newest[kind]).catch((failure) => {
      onOutdated();
      throw failure;
    });
    await accepted(
      HttpClient.Post('clinic/update/updateHemsireIlacDogrulama', {
        eOrderPlanDetayList: [{ id: loadedId(next.id) }],
        dogrulamaIslemTuru: 0,
      }),
    ).catch((failure) => {
      if (isAnswerLost(failure)) onOutdated();
      throw failure;
    });
    // A second tablet is for the same dose, though it has verified the next one.
    const due = dueDose(valid, ({ planned }) => planned) ?? next;
    await onVerified(due.id, kind === 'own');
  }

  const inTurn = useInTurn(({ text, kind }: { text: string; kind: Kind }) => {
    void saveInSteps(() => ilacCheck(text, kind));
  });

  const fieldOf = (kind: Kind) => ({
    names: (text: string) => barcodeIn(text, kind) !== undefined,
    verify: (text: string) => inTurn({ text, kind }),
  });
  return { ofBag: fieldOf('ofBag'), own: fieldOf('own') };
}
