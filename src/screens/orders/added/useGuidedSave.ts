import { useEffect, useRef, useState } from 'react';
import { tellFailure } from '@/core/service/failures';
import { noticeRefusal } from '@/core/service/save';
import { covered, isBusy, useBusy } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';
import { sendCheck } from '@/core/treatment/guide';
import type { StockInputCheckLine } from './saveLines';

/** How long a question about interactions can take to arrive after a check that found nothing. */
const QUESTION_TIME = 6000;
/** A telephone that is put away stops its timers. What its user has left is not sent when it wakes, hours later. */
const LONGEST_WAIT = 120_000;

/**
 * Saves after the service has checked the entries together: by itself when no question about interactions comes up,
 * otherwise only with the user's "Evet" to the question of this very check. Each start saves once at most, and none
 * after the screen is left, nor while `held`.
 */
export function useGuidedSave(save: () => void, held = false) {
  const asked = useAppSelector(({ appState }) => appState.medicationGuideVisible);
  const checking = useRef(false);
  const busy = useBusy();
  const [stage, setStage] = useState<'idle' | 'waiting' | 'due'>('idle');
  const waiting = stage !== 'idle';
  const began = useRef(0);
  const latest = useRef<typeof save | undefined>(save);
  useEffect(() => {
    latest.current = save;
    return () => {
      latest.current = undefined;
    };
  });

  useEffect(() => {
    if (stage !== 'waiting') return;
    began.current = Date.now();
    const timer = setTimeout(() => setStage('due'), QUESTION_TIME);
    return () => clearTimeout(timer);
  }, [stage]);

  useEffect(() => {
    // The user may be saving in the other tab, or answering a question that another check has raised: this one follows.
    if (stage !== 'due' || held || asked || busy || isBusy()) return;
    setStage('idle');
    if (Date.now() - began.current > LONGEST_WAIT) noticeRefusal();
    else latest.current?.();
  }, [stage, held, asked, busy]);

  async function check(linesOf: () => Promise<StockInputCheckLine[]>): Promise<void> {
    const { answer, failure, question } = await covered(async () =>
      sendCheck('stock/update/checkStockMultipleInput/1', await linesOf()),
    );
    if (question) {
      // The order goes out at once, while the yes is still in the header.
      void question.confirmed.then((yes) => yes && latest.current?.());
      return;
    }
    if (!answer) throw failure;
    const findings = answer.data?.data;
    if (Array.isArray(findings) && findings.length === 0) setStage('waiting');
    else noticeRefusal();
  }

  function start(linesOf: () => Promise<StockInputCheckLine[]>): void {
    if (checking.current || waiting) return;
    checking.current = true;
    void check(linesOf)
      .catch(tellFailure)
      .finally(() => {
        checking.current = false;
      });
  }

  return { start, waiting, cancel: () => setStage('idle') };
}
