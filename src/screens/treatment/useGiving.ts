import { type RefObject, useState } from 'react';
import { navigate } from '@/core/navigation/navigate';
import type { OwnMedicineDose, PlannedDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { accepted, saveInSteps } from '@/core/service/save';
import { getServiceTime } from '@/core/service/serviceTime';
import { notice } from '@/core/state/dialogs';
import { checkTreatment, isQuestionOpen, useConfirmedCheck } from '@/core/treatment/applyCheck';
import type { ApplyFormsController } from './ApplyForms';
import { useWarnAndContinue } from './warnAndContinue';

type Dose = PlannedDose | OwnMedicineDose;

/** Refusals that a nurse can't pass by planning the dose anew; the first is a question that the guide asks. */
const FINAL = ['CORE-00115', 'CORE-00001', 'KLINIK-00028', 'KLINIK-00038', 'KLINIK-00039'];

/** Time to see what the service has to say about a dose. */
const READING_TIME = 1000;

export const tellGiven = (messages: readonly string[] = []) =>
  notice('Başarılı', [...messages, 'Uygulama işlemi başarılı'].join('\n'));

interface GivingPlace {
  forms: RefObject<ApplyFormsController | null>;
  /** Takes the tick back and loads the doses anew. */
  startAgain: () => void;
  reload: () => void;
}

/** Gives one dose at the bedside: the service is asked first, or the codes of its packs are read. */
export function useGiving({ forms, startAgain, reload }: GivingPlace) {
  const warnAndContinue = useWarnAndContinue();
  const [checked, setChecked] = useState<Dose>();

  const record = async (dose: Dose, messages: string[] = []) => {
    const tarih = await getServiceTime();
    try {
      await accepted(
        HttpClient.Post('stock/get/eOrderTreatmentApply', { eorderPlanDetayList: [{ id: dose.id, tarih }] }),
      );
    } catch (failure) {
      // Without an answer the dose may have been recorded all the same: the list must tell.
      reload();
      throw failure;
    }
    // A late yes to its question must not give it once more.
    setChecked(undefined);
    startAgain();
    tellGiven(messages);
  };
  useConfirmedCheck(checked ? [checked.id] : [], () => {
    if (checked) void saveInSteps(() => record(checked));
  });

  /** What the service has to say about a dose that may be given; nothing when it may not, or not yet. */
  const ask = async (dose: Dose): Promise<string[] | undefined> => {
    try {
      const { messages } = (await checkTreatment([dose.id])).data;
      if (isQuestionOpen()) return undefined;
      if (messages) await new Promise((resolve) => setTimeout(resolve, READING_TIME));
      return (messages ?? []).flatMap(({ messageType, message }) => (messageType === 'INFO' ? message : []));
    } catch (refusal) {
      if (warnAndContinue && !FINAL.includes(errorBody(refusal).errorCode ?? ''))
        forms.current?.planAnew([dose]);
      return undefined;
    }
  };

  const give = (dose: Dose) =>
    saveInSteps(async () => {
      setChecked(dose);
      const { data: codes } = await HttpClient.Post('stock/update/stokKartlariIcinKarekodZorunluluguVar', {
        stokList: [{ id: dose.stok?.id ?? '' }],
      });
      // Without a clear no, the packs of the drug might have to be read.
      if (typeof codes.success !== 'boolean') return;
      if (codes.success) {
        await checkTreatment();
        if (isQuestionOpen()) return;
        startAgain();
        navigate('TreatmentQRCodeList', { selectedItems: [{ id: dose.id }] });
        return;
      }
      const messages = await ask(dose);
      if (messages) await record(dose, messages);
    });

  return give;
}
