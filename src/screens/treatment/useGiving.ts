import type { RefObject } from 'react';
import { navigate } from '@/core/navigation/navigate';
import type { OwnMedicineDose, PlannedDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { accepted, loadedId, saveInSteps } from '@/core/service/save';
import { getServiceTime } from '@/core/service/serviceTime';
import { notice } from '@/core/state/dialogs';
import { useTreatmentCheck } from '@/core/treatment/applyCheck';
import type { ApplyFormsController } from './ApplyForms';
import { needsCodes } from './needsCodes';
import { useWarnAndContinue } from './warnAndContinue';

type Dose = PlannedDose | OwnMedicineDose;

/** Refusals that a nurse can't pass by planning the dose anew; the first is a question. */
const FINAL = ['CORE-00115', 'CORE-00001', 'KLINIK-00028', 'KLINIK-00038', 'KLINIK-00039'];

/** Time to see what the service has to say about a dose. */
const READING_TIME = 1000;

export const tellGiven = (messages: readonly string[] = []) =>
  notice('Başarılı', [...messages, 'Uygulama işlemi başarılı'].join('\n'));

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
  const checkTreatment = useTreatmentCheck();

  const postTreatmentApply = async (dose: Dose, messages: string[]) => {
    const tarih = await getServiceTime();
    try {
      await accepted(
        HttpClient.Post('stock/get/eOrderTreatmentApply', {
          eorderPlanDetayList: [{ id: loadedId(dose.id), tarih }],
        }),
      );
    } catch (failure) {
      // Without an answer the dose may have been recorded all the same: the list must tell.
      reload();
      throw failure;
    }
    // A failure of that reading must not take the place of the success.
    await startAgain();
    tellGiven(messages);
  };

  const checkAndRecord = (dose: Dose) =>
    checkTreatment([dose.id], {
      async allowed({ messages }) {
        if (messages) await new Promise((resolve) => setTimeout(resolve, READING_TIME));
        await postTreatmentApply(
          dose,
          (messages ?? []).flatMap(({ messageType, message }) => (messageType === 'INFO' ? message : [])),
        );
      },
      refused(refusal) {
        if (warnAndContinue && !FINAL.includes(errorBody(refusal).errorCode ?? ''))
          forms.current?.planAnew([dose]);
      },
    });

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
