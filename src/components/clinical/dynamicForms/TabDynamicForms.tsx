/*
 * Loads the forms offered for the open patient and shows a card for each, or a spinner, a retry or
 * an empty text in their place. The request is repeated when the place or the patient's ids
 * change, and `reload` is also handed to `useFresh` and the retry.
 */
import { StyleSheet } from 'react-native';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { WhenNear } from '@/components/widgets/lists/WhenNear';
import { useFresh } from '@/core/navigation/screen';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { DynamicFormRecordCard, type FormPlaceProps } from './DynamicFormRecordCard';
import { getForms, patientRecord } from './forms';

const FIRST_CARDS = 6;
const CARD_HEIGHT = 250;

/** The forms that the service offers for the open patient. */
export function TabDynamicForms({
  patientData,
  place = patientRecord,
  opened,
}: RecordTabProps & FormPlaceProps) {
  // 0 stands for an id that the open patient lacks, as the requests about forms expect.
  const { admissionId: hastaGelisId = 0, patientId: hastaId = 0 } = usePatientIds();
  const { data, loading, failure, reload } = useLoad(
    () => dataOf(getForms(place, { hastaGelisId, hastaId })),
    [place, hastaGelisId, hastaId],
  );
  useFresh(reload);

  // Both this check and the next ask for missing data first, so a reload, even a failed one,
  // leaves cards already loaded on the screen.
  if (!data && loading) return <Spinner size="large" style={styles.wait} />;
  if (!data && failure) return <LoadFailure onRetry={reload} />;
  // Drops entries without a form, which the cards couldn't read; a form with no `zuvikPlatform`
  // stays.
  const forms = (data ?? []).filter(({ dinamikEkran }) => dinamikEkran && dinamikEkran.zuvikPlatform !== 1);
  if (forms.length === 0) return <EmptyList text="Form bulunamadı." />;
  return (
    <CardColumns>
      {forms.map(({ dinamikEkran }, index) => {
        // With eight forms, indexes 0 to 5 are rendered directly and 6 and 7 are wrapped.
        const card = (
          <DynamicFormRecordCard
            key={dinamikEkran.id}
            form={dinamikEkran}
            patientData={patientData}
            place={place}
            opened={opened}
          />
        );
        // Each card sends a request of its own, and a hospital can have a hundred forms.
        return index < FIRST_CARDS ? (
          card
        ) : (
          <WhenNear key={dinamikEkran.id} height={CARD_HEIGHT}>
            {card}
          </WhenNear>
        );
      })}
    </CardColumns>
  );
}

const styles = StyleSheet.create({ wait: { marginTop: 48 } });
