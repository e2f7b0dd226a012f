/*
 * Loads the triage record named by the route's id and lays it out for reading. The loaded record
 * goes to `Record`, which draws a one-row table, the code, the vitals in pairs, the remaining
 * texts and the pain scale. Nothing is changed here: the button at the bottom hands the id on to
 * the entry screen. A failed load puts a retry above whatever record is already held.
 */
import { StyleSheet, View } from 'react-native';
import { asTable } from '@/components/engines/records/columns';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { EmojiInfoRow } from '@/components/widgets/inputs/EmojiInfoRow';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { numberText } from '@/core/records/numbers';
import { staffName } from '@/core/records/person';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { triageTable, triageText } from './columns';
import { TriageMark } from './TriageMark';
import { loadTriage, type Triage, vitals } from './triage';

const { colors } = defaultTheme;

/** One triage record, to read. */
export function TriageDetail() {
  // The cast in the loader below relies on `ready`: without an id the load isn't ready to run.
  const { id } = useParams<{ id: number }>();
  const { data, failure, reload } = useLoad(() => loadTriage(id as number), [id], {
    ready: id !== undefined,
    overlay: true,
  });
  useFresh(reload, 'none');
  return (
    <Container useScrollView>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {data && <Record triage={data} />}
    </Container>
  );
}

/**
 * Mounted only once there is a record, so nothing here checks for one. The vitals alternate by
 * index: `ates` (0) is the left cell, white on blue, `nabiz` (1) the right one, dark on a pale
 * ground, and so on down the list. The order of `vitals` therefore decides which values share a
 * row, and an odd number of them would leave the last row with a left half only. A vital may be
 * null or missing, hence the placeholder.
 */
const Record = ({ triage }: { triage: Triage }) => (
  <>
    <ListHeader text={t('ResultDetail')} />
    <CustomList {...asTable(triageTable, [triage])} isDetail textStyle={triageText} withIndicator={false} />
    <Label text={t('TriageCode')} type="normalBold" containerStyle={styles.caption} />
    <View style={styles.code}>
      <TriageMark code={triage.triaj} size={35} square type="descriptionBold" />
    </View>

    <ListHeader text={t('VitalFindings')} />
    <View style={styles.vitals}>
      {vitals.map(({ field, caption }, index) => (
        <View key={field} style={styles.vital}>
          <Label text={t(caption)} type="smallMedium" />
          <Label
            text={numberText(triage[field])}
            emptyTextPlaceholder="-"
            type="descriptionMediumBold"
            style={{ color: index % 2 ? colors.Jaguar : colors.White }}
            containerStyle={[styles.value, index % 2 ? styles.right : styles.left]}
          />
        </View>
      ))}
    </View>

    <TextField editable={false} multiline placeholder={t('Complaint')} value={triage.sikayet} />
    <TextField editable={false} multiline placeholder={t('TriageNumber')} value={triage.id} />
    <TextField editable={false} multiline value={t('Personnel') + staffName(triage.personel)} />

    <ListHeader text={t('ResultDetail')} />
    <EmojiInfoRow agriSiddeti={triage.agriSiddeti} />
    <Button
      type="primary"
      text={t('Edit')}
      onPress={() => navigate('TriageAddOrEdit', { id: triage.id })}
      style={styles.edit}
    />
  </>
);

/**
 * Two cells of 50% fill a row exactly. A gap between columns would make them too wide for it and
 * wrap each onto a row of its own, so only `rowGap` is set. The rounded outer corners make the
 * pair look like one bar.
 */
const styles = StyleSheet.create({
  caption: { marginTop: 12 },
  code: { marginVertical: 8, padding: 12, borderWidth: 0.5, borderColor: colors.NeonBlue, borderRadius: 14 },
  vitals: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginBottom: 12 },
  vital: { width: '50%', gap: 4 },
  value: { minHeight: 48, justifyContent: 'center' },
  left: { borderTopLeftRadius: 14, borderBottomLeftRadius: 14, backgroundColor: colors.RoyalBlue },
  right: { borderTopRightRadius: 14, borderBottomRightRadius: 14, backgroundColor: colors.Solitude50 },
  edit: { marginTop: 24 },
});
