import { useEffect, useRef, useState } from 'react';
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
 * after the screen is left.
 */
export function useGuidedSave(save: () => void) {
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
    if (stage === 'idle') return;
    // Whoever has raised it: beside a question nothing is saved unasked.
    if (asked) return setStage('idle');
    // The user may be saving in the other tab, and a second save would be ignored: this one follows it.
    if (stage !== 'due' || busy || isBusy()) return;
    setStage('idle');
    if (Date.now() - began.current > LONGEST_WAIT) noticeRefusal();
    else latest.current?.();
  }, [stage, asked, busy]);

  async function start(lines: StockInputCheckLine[]): Promise<void> {
    if (checking.current || waiting) return;
    checking.current = true;
    const { answer, question } = await covered(() =>
      sendCheck('stock/update/checkStockMultipleInput/1', lines),
    );
    checking.current = false;
    const findings = answer?.data?.data;
    if (!question) setStage(Array.isArray(findings) && findings.length === 0 ? 'waiting' : 'idle');
    // The order goes out at once, while the yes is still in the header.
    else if (await question.confirmed) latest.current?.();
  }

  return { start, waiting };
}
