/*
 * Lists the results of one laboratory acceptance, with a heading wherever the tube changes. The
 * acceptance comes from the record that was opened; its id loads the results, which labResultRows
 * converts into rows. VisibleRows asks for the rows by index, and each becomes a ResultAccordion
 * whose open state is kept here, not in the row. A failed load puts a retry notice above the
 * results.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PatientInfo as DialysisPatientInfo } from '@/components/patient/dialysisPatientInfo';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { CustomRow } from '@/components/widgets/lists/CustomRow';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { toggled } from '@/components/widgets/pickers/picks';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { LabAcceptanceRow } from '@/core/records/rows';
import { getLabDetailResults } from '@/core/service/resultRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { useShownRecord } from '../useShownRecord';
import { type LabResultRecord, labResultRows } from './labResultRows';
import { ResultAccordion } from './ResultAccordion';

/** The results of one laboratory acceptance, tube by tube. */
export function LabDetail() {
  // Chooses only between the two patient headers; the results are loaded the same way for both.
  const { isDialysis } = useParams<{ isDialysis: boolean }>();
  const { lisKabulId: id, lisKabulTarihi, tupDurum } = useShownRecord<LabAcceptanceRow>().record;
  // Holds the texts that identify opened tests, so several can be open at once and each is found
  // again by its text, not by its position.
  const [open, setOpen] = useState<readonly string[]>([]);
  // The cast rests on the ready condition, which requires an id. An answer without data counts as
  // an empty list.
  const { data, failure, reload } = useLoad(
    async () => labResultRows((await dataOf(getLabDetailResults<LabResultRecord>(id as number))) ?? []),
    [id],
    { ready: id !== undefined, overlay: true },
  );
  useFresh(reload, 'none');
  const results = data ?? [];

  // Compares each tube with the one before, so results of one tube must lie next to each other.
  // Tubes A, A, B get headings above the first and third rows. At index 0 there is no previous
  // row, so a named first tube gets its heading.
  const drawResult = (index: number) => {
    // The cast holds because the count given to VisibleRows is the length of this same list.
    const result = results[index] as (typeof results)[number];
    // Tube, title and time together tell tests apart, since one title can occur in several tubes
    // or at several times. Rows that share all three open and close together.
    const test = `${result.tupAdi} ${result.baslik} ${result.zaman}`;
    return (
      <View key={index}>
        {result.tupAdi !== results[index - 1]?.tupAdi && (
          <Label
            text={result.tupAdi}
            type="normalMedium"
            leftIcon={Icons.ResultTube}
            iconSize={20}
            containerStyle={styles.tube}
          />
        )}
        <ResultAccordion
          result={result}
          open={open.includes(test)}
          onPress={() => setOpen((now) => toggled(now, test, (opened) => opened))}
        />
      </View>
    );
  };

  return (
    <Container useScrollView>
      {isDialysis ? <DialysisPatientInfo /> : <PatientInfo />}
      <ListHeader text={t('ResultDetail')} />
      <CustomRow
        data={{ lisKabulTarihi, tupDurum }}
        headerData={{ lisKabulTarihi: '', tupDurum: '' }}
        containerStyle={styles.summary}
      />
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      <VisibleRows count={results.length} renderRow={drawResult} />
    </Container>
  );
}

const styles = StyleSheet.create({
  summary: { borderWidth: 0 },
  tube: { marginTop: 12, marginBottom: 4 },
});
