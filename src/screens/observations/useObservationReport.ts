import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { ScopeButton, ScopeRequest } from '@/components/engines/records/ScopeTabView';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { raiseCover } from '@/core/state/busy';

const TITLE = 'Tüm Takip ve İzlem Raporu Görüntüle';

const nameOf = ({ property, value }: ScopeRequest) => `${property} ${value}`;

/** The service makes the report from the newest observation, of whichever kind. */
async function loadReport({ property, value }: ScopeRequest): Promise<string | undefined> {
  // Without its value the criterion would let in the observations of other patients.
  if (value === undefined) return undefined;
  const rows = await dataOf(
    HttpClient.Post<PatientRecord[]>(
      'nurse/list/nurseObservations',
      listBody([criterion(property, value)], sortBy('id', 'DESC'), 1),
    ),
  );
  const newest = rows?.[0];
  if (!newest) return undefined;
  // The body is the document itself.
  const path = servicePath`nurse/get/getHemsireTakipveIzlemRaporPDF/${newest.id}`;
  const { data: report } = await HttpClient.Get<never, unknown>(path);
  if (!report || typeof report !== 'string') throw new Error('The service sent no report');
  return report;
}

/**
 * The button that opens the follow-up report. A scope's report is kept while the user does nothing but look at it:
 * whoever returns from another screen may have entered something new, and so may others while the phone was away.
 */
export function useObservationReport(): ScopeButton {
  const [asking, setAsking] = useState(false);
  const kept = useRef<{ of: string; report: string }>(undefined);
  const viewing = useRef(false);
  const navigation = useNavigation();
  useReloadOnFocus(() => {
    if (!viewing.current) kept.current = undefined;
    viewing.current = false;
  });
  useFresh(() => {
    kept.current = undefined;
  }, 'none');

  const ask = async (scope: ScopeRequest) => {
    setAsking(true);
    const lift = raiseCover();
    try {
      const report = await loadReport(scope);
      kept.current = report ? { of: nameOf(scope), report } : undefined;
    } catch (failure) {
      tellFailure(failure);
    } finally {
      lift();
      setAsking(false);
    }
  };

  return {
    text: TITLE,
    kind: 'report',
    disabled: asking,
    onPress: async ({ requestInfo, patientData }) => {
      const isKept = () => kept.current?.of === nameOf(requestInfo);
      if (!isKept()) await ask(requestInfo);
      if (!isKept() || !navigation.isFocused()) return;
      viewing.current = true;
      navigate('PdfViewer', { pdfSource: kept.current?.report, pdfTitle: TITLE, patientData });
    },
  };
}
