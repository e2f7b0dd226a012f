/*
 * Shows a patient's past handovers as cards for reading only. The route brings the patient in two
 * forms: `birimSevkId` selects the handovers, while `item` merely gives the name above them.
 * Sorting is left to the service, by id downwards, and the cards keep the order of the answer.
 */
import { StyleSheet, View } from 'react-native';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh, useParams } from '@/core/navigation/screen';
import { type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { defaultTheme } from '@/core/theme';
import { type HandoverNoteParams, patientName } from './handover';

/**
 * The staff are records here and need staffName to become text, unlike the fields of the same name
 * in NurseWatchHandover, which PatinetItem shows as they are.
 */
interface Handover {
  id?: number;
  dtar?: string;
  teslimAlanPersonel?: Staff;
  teslimEdilmeTarihi?: string;
  teslimEdenPersonel?: Staff;
  teslimAlanPersonelNot?: string;
  teslimEdenPersonelNot?: string;
}

/** Every handover of one patient with its notes, the latest first. */
export function ShowPatientNote() {
  // HandoverRows passes the id of the one ticked row as `birimSevkId`. While it is undefined,
  // `ready` holds the request back.
  const { birimSevkId, item } = useParams<HandoverNoteParams>();
  const { data, failure, reload } = useLoad(
    () =>
      dataOf(
        HttpClient.Post<Handover[] | null>(
          'nurse/list/nurseOnDutyPatient',
          listBody([criterion('birimSevk.id', birimSevkId, panel)], sortBy('id', 'DESC'), 100),
        ),
      ),
    [birimSevkId],
    { ready: birimSevkId !== undefined, overlay: true },
  );
  useFresh(reload);
  // A failure is shown above the cards and doesn't replace them, so rows that are still in `data`
  // stay readable. The position serves as a key only for a handover without an id, and a null
  // answer simply draws no cards.
  return (
    <Container useScrollView>
      <ListHeader text="Hasta Notlarını Görüntüle" />
      <Label text={patientName(item)} type="mediumBold" containerStyle={styles.patient} />
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {data?.map((handover, index) => (
        <View key={handover.id ?? index} style={styles.card}>
          <DetailRow label="Teslim Alma Tarihi: " value={handover.dtar} />
          <DetailRow label="Teslim Alan: " value={staffName(handover.teslimAlanPersonel)} />
          <DetailRow label="Teslim Etme Tarihi: " value={handover.teslimEdilmeTarihi} />
          <DetailRow label="Teslim Eden: " value={staffName(handover.teslimEdenPersonel)} />
          <DetailRow label="Teslim Alan Personel Not: " value={handover.teslimAlanPersonelNot} />
          <DetailRow label="Teslim Eden Personel Not" value={handover.teslimEdenPersonelNot} />
        </View>
      ))}
    </Container>
  );
}

const styles = StyleSheet.create({
  patient: { marginBottom: 12 },
  card: {
    marginBottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderWidth: 0.5,
    borderRadius: 14,
    borderColor: defaultTheme.colors.NeonBlue50,
  },
});
