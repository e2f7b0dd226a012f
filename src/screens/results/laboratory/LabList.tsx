import { useLabResults } from '@/components/clinical/results/labResults';
import { ResultList } from '@/components/engines/records/ResultList';
import { criterion } from '@/core/service/query';

/** The laboratory results of the open patient. */
export const LabList = () => (
  <ResultList
    list={{
      ...useLabResults(),
      shortcut: 1,
      of: {
        'Bu Birim': ({ openReferralId: id }) =>
          id ? [criterion('hastaBirimSevkId', id, { limit: 5 })] : undefined,
        'Bu Geliş': ({ admissionId: id }) => (id ? [criterion('hastaGelisId', id)] : undefined),
        // The service takes both together for all admissions.
        'Tüm Gelişler': ({ openReferralId, admissionId }) =>
          openReferralId && admissionId
            ? [criterion('hastaBirimSevkId', openReferralId), criterion('hastaGelisId', admissionId)]
            : undefined,
      },
    }}
  />
);
