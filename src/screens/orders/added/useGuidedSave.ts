import { useEffect, useRef, useState } from 'react';
import { covered } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';
import { sendCheck } from '@/core/treatment/guide';

/** How long a question about interactions can take to arrive after a check that found nothing. */
const QUESTION_TIME = 6000;

/**
 * Saves after the service has checked the entries together: by itself when no question about interactions comes up,
 * otherwise only with the user's "Evet" to the question of this very check. Each start saves once at most, and none
 * after the screen is left.
 */
export function useGuidedSave(save: () => void) {
  const asked = useAppSelector(({ appState }) => appState.medicationGuideVisible);
  const checking = useRef(false);
  const [waiting, setWaiting] = useState(false);
  const latest = useRef<typeof save | undefined>(save);
  useEffect(() => {
    latest.current = save;
    return () => {
      latest.current = undefined;
    };
  });

  useEffect(() => {
    if (!waiting) return;
    // Whoever has raised it: beside a question nothing is saved unasked.
    if (asked) return setWaiting(false);
    const timer = setTimeout(() => {
      setWaiting(false);
      latest.current?.();
    }, QUESTION_TIME);
    return () => clearTimeout(timer);
  }, [waiting, asked]);

  async function start(lines: object[]): Promise<void> {
    if (checking.current || waiting) return;
    checking.current = true;
    const { answer, question } = await covered(() =>
      sendCheck('stock/update/checkStockMultipleInput/1', lines),
    );
    checking.current = false;
    const findings = answer?.data?.data;
    if (!question) setWaiting(Array.isArray(findings) && findings.length === 0);
    // The order goes out at once, while the yes is still in the header.
    else if (await question.confirmed) latest.current?.();
  }

  return { start, waiting };
}
