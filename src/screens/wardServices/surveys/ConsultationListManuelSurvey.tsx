/*
 * Lists the surveys with their number of participants and opens the entry screen for the one
 * pressed. Surveys and counts are loaded as one result, so cards appear once both are there. A
 * failure is shown above the cards and doesn't hide data that is still held.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { asQuiet } from '@/core/state/quiet';
import { defaultTheme } from '@/core/theme';
import { getDataCountFunc, loadSurveys, type Survey } from './surveys';

const { colors } = defaultTheme;

/** The paper surveys whose answers are entered by hand. */
export function ConsultationListManuelSurvey() {
  const { data, failure, reload } = useLoad(
    async () => {
      const countsOf = asQuiet(getDataCountFunc);
      // The surveys have to come first because the counts are asked for by their ids.
      const surveys = await loadSurveys();
      return { surveys, counts: await countsOf(surveys) };
    },
    [],
    { overlay: true },
  );
  useFresh(reload);
  return (
    <Container useScrollView>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {data?.surveys.map((survey) => (
        <SurveyCard key={survey.id} survey={survey} participants={data.counts.get(survey.id)} />
      ))}
    </Container>
  );
}

/**
 * A missing count shows as "-", whereas a survey nobody has answered shows "0". The two must stay
 * apart, since getDataCountFunc leaves a survey out of the map when its count fails.
 */
function SurveyCard({ survey, participants }: { survey: Survey; participants: number | undefined }) {
  const { konu, yayinBaslangicTarihi, yayinBitisTarihi, durum } = survey;
  // Only a durum of exactly 1 makes the card pressable and highlighted. The whole survey travels
  // as itemData, from which the entry screen takes the id and the subject.
  const isOpen = durum === 1;
  return (
    <Pressable
      style={({ pressed }) => [styles.card, isOpen && styles.open, pressed && styles.pressed]}
      disabled={!isOpen}
      onPress={() => navigate('ConsultationDetailManuelSurvey', { itemData: survey })}
      accessibilityRole="button"
    >
      <Fact label="Konu: " value={konu} />
      <View style={styles.divider} />
      <Fact label="Başlangıç Tarihi: " value={yayinBaslangicTarihi} />
      <Fact label="Bitiş Tarihi: " value={yayinBitisTarihi} />
      <Fact label="Katılımcı Sayısı: " value={participants?.toString() ?? '-'} />
      <View style={styles.divider} />
      <Fact label="Durum: " value={durum ? 'Aktif' : 'Pasif'} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 4,
    marginBottom: 12,
    padding: 14,
    borderWidth: 0.5,
    borderRadius: 14,
    borderColor: colors.Silver,
    backgroundColor: colors.LilyWhite,
  },
  open: { borderColor: colors.NeonBlue50, backgroundColor: colors.LightBlue },
  pressed: { opacity: 0.7 },
  divider: { height: 1, marginVertical: 4, backgroundColor: colors.Gray72 },
});
