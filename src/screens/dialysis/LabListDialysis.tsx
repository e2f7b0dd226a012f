/*
 * Adapts the shared laboratory result list to dialysis: it starts narrowed to the last days, takes
 * the admission as its criterion and marks each opened result as a dialysis one.
 */
import { useLabResults } from '@/components/clinical/results/labResults';
import { ResultList } from '@/components/engines/records/ResultList';
import { PatientInfo } from '@/components/patient/dialysisPatientInfo';
import { DAY, datePart, formatDateTime, today } from '@/core/records/dates';
import { criterion } from '@/core/service/query';

/**
 * A function, so that the dates are those of the call: on 14.06.2024 it gives 11.06.2024 00:00:00
 * to 14.06.2024 23:59:59, four calendar days.
 */
const lastDays = () => ({
  start: `${datePart(formatDateTime(Date.now() - 3 * DAY))} 00:00:00`,
  end: `${today()} 23:59:59`,
});

/** The laboratory results of the dialysis patient's admission. */
export function LabListDialysis() {
  const labResults = useLabResults();
  return (
    <ResultList
      list={{
        ...labResults,
        header: PatientInfo,
        narrowed: lastDays,
        of: ({ admissionId: id }) => (id ? [criterion('hastaGelisId', id)] : undefined),
        // This list takes all its criteria in one place.
        load: (json, { filter, sort }) => labResults.load([...json, ...filter], { sort }),
        onRow: (row) => ['LabDetail', { ...row, isDialysis: true }],
        add: { text: 'AddNewRequest', opens: 'AddLabRequest' },
      }}
    />
  );
}
