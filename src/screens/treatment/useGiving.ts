import type { RefObject } from 'react';
import { navigate } from '@/core/navigation/navigate';
import type { OwnMedicineDose, PlannedDose } from '@/core/records/plannedDose';
import { takeNotes } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import { type Answer, errorBody } from '@/core/service/envelope';
import { accepted, loadedId, noticeRefusal, saveInSteps } from '@/core/service/save';
import { askServiceTime, getServiceTime } from '@/core/service/serviceTime';
import { notice } from '@/core/state/dialogs';
import { useTreatmentCheck } from '@/core/treatment/applyCheck';
import type { ApplyFormsController } from './ApplyForms';
import { titleOf } from './doseState';
import { needsCodes } from './needsCodes';
import { useWarnAndContinue } from './warnAndContinue';

type Dose = PlannedDose | OwnMedicineDose;

/** Refusals that a nurse can't pass by planning the dose anew; the first is a question. */
const FINAL = ['CORE-00115', 'CORE-00001', 'KLINIK-00028', 'KLINIK-00038', 'KLINIK-00039'];

/** Time to see what the service has to say about a dose. */
const READING_TIME = 1000;
/** A phone that is put away stops its timers until it is taken up again. */
const LONGEST_PAUSE = 10_000;

/** Resolves with whether the user has been there all the time. */
async function pauseToRead(): Promise<boolean> {
  const began = Date.now();
  await new Promise((resolve) => setTimeout(resolve, READING_TIME));
  return Date.now() - began < LONGEST_PAUSE;
}

export const tellGiven = (notes: readonly string[]) =>
  notice('Başarılı', [...notes, 'Uygulama işlemi başarılı'].join('\n'), { IsSuccess: true });

/** Only where the service has said something: a note alone reads like a refusal. */
export function tellGivenIfNoted(...answers: readonly Answer<unknown>[]) {
  const notes = answers.flatMap(takeNotes);
  if (notes.length > 0) tellGiven(notes);
}

interface GivingPlace {
  forms: RefObject<ApplyFormsController | null>;
  /** Takes the tick back and loads the doses anew. */
  startAgain: () => Promise<void>;
  reload: () => void;
  /** Takes the tick back and loads only the patient's own medicines anew. */
  reset: () => void;
}

/** Gives one dose at the bedside: the service is asked first, or the codes of its packs are read. */
export function useGiving({ forms, startAgain, reload, reset }: GivingPlace) {
  const warnAndContinue = useWarnAndContinue();
  const checkTreatment = useTreatmentCheck(reload);

  const postTreatmentApply = async (dose: Dose, tarih: string, notes: readonly string[]) => {
    const answer = await accepted(
      HttpClient.Post('stock/get/eOrderTreatmentApply', {
        eorderPlanDetayList: [{ id: loadedId(dose.id), tarih }],
      }),
    ).catch((failure) => {
      // Without an answer the dose may have been recorded all the same: the list must tell.
      reload();
      throw failure;
    });
    const all = [...notes, ...takeNotes(answer)];
    // A failure of that reading must not take the place of the success.
    await startAgain();
    tellGiven(all);
  };

  const checkAndRecord = (dose: Dose) => {
    const hearTime = askServiceTime();
    return checkTreatment([dose.id], {
      async allowed({ answer, confirmed }) {
        const tarih = await (confirmed ? getServiceTime() : hearTime());
        if (answer.data?.messages && !(await pauseToRead())) noticeRefusal();
        else await postTreatmentApply(dose, tarih, takeNotes(answer));
      },
      refused(refusal) {
        if (warnAndContinue && !FINAL.includes(errorBody(refusal).errorCode ?? ''))
          forms.current?.planAnew([{ ...dose, title: titleOf(dose) }]);
      },
    });
  };

  const onKarekodDogrula = ({ id }: Dose) =>
    checkTreatment(undefined, {
      allowed() {
        reset();
        navigate('TreatmentQRCodeList', { selectedItems: [{ id }] });
      },
    });

  const getDataMatrixMandatory = (dose: Dose) =>
    saveInSteps(async () => {
      const stokList = [{ id: dose.stok?.id ?? '' }];
      const coded = await needsCodes(
        HttpClient.Post('stock/update/stokKartlariIcinKarekodZorunluluguVar', { stokList }),
        reset,
      );
      if (coded !== undefined) await (coded ? onKarekodDogrula(dose) : checkAndRecord(dose));
    });

  return getDataMatrixMandatory;
}
