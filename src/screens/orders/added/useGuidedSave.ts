import { useEffect, useRef, useState } from 'react';
import { HttpClient } from '@/core/service/client';
import { setLastMedicationGuideAnswer } from '@/core/state/appState';
import { raiseCover } from '@/core/state/busy';
import { store, useAppDispatch, useAppSelector } from '@/core/state/store';

/** How long a question about interactions can take to arrive after a check that found nothing. */
const QUESTION_TIME = 6000;

/**
 * Saves after the service has checked the entries together: by itself when no question about interactions comes up,
 * otherwise only with the user's "Evet" to it. Each start saves once at most, and none after the screen is left.
 */
export function useGuidedSave(save: () => void) {
  const dispatch = useAppDispatch();
  const asked = useAppSelector(({ appState }) => appState.medicationGuideVisible);
  const answer = useAppSelector(({ appState }) => appState.lastMedicationGuideAnswer);
  /** Of the newest start: under way, then put as a question, then over. */
  const stage = useRef<'over' | 'checking' | 'asked'>('over');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [waiting, setWaiting] = useState(false);
  const latest = useRef(save);
  latest.current = save;

  const stopWaiting = () => {
    clearTimeout(timer.current);
    setWaiting(false);
  };
  const finish = () => {
    stage.current = 'over';
    stopWaiting();
    latest.current();
  };
  const leave = () => {
    stage.current = 'over';
    clearTimeout(timer.current);
  };

  useEffect(() => {
    if (!asked || stage.current === 'over') return;
    stage.current = 'asked';
    stopWaiting();
  }, [asked]);

  useEffect(() => {
    if (!answer) return;
    dispatch(setLastMedicationGuideAnswer(null));
    if (stage.current === 'asked') finish();
  }, [answer, dispatch]);

  useEffect(() => leave, []);

  async function start(lines: object[]): Promise<void> {
    if (stage.current === 'checking') return;
    stage.current = 'checking';
    const lift = raiseCover();
    let findings: unknown;
    try {
      findings = (await HttpClient.Post('stock/update/checkStockMultipleInput/1', lines)).data.data;
    } catch {
      // Where the failure is a question, the guide puts it to the user.
    }
    lift();
    const isQuestion = store.getState().appState.medicationGuideVisible;
    if (isQuestion || stage.current !== 'checking') return;
    if (!Array.isArray(findings) || findings.length > 0) {
      stage.current = 'over';
      return;
    }
    setWaiting(true);
    timer.current = setTimeout(finish, QUESTION_TIME);
  }

  return { start, waiting };
}
