/*
 * Reads the warnings of the open referral and shows them as chips, or an alert with a retry button
 * if they could not be read. The referral id comes from the state of the open patient, and a
 * change of it loads anew.
 */
import { StyleSheet, View } from 'react-native';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { WarningChips } from '@/components/patient/Warnings';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import type { PatientPanel } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';

/** What must be known of the open patient before anything is ordered. Unread, it must not look like nothing. */
export function ReferralWarnings({ overlay }: { overlay?: boolean }) {
  const { referralId } = usePatientIds();
  // The condition after the dependencies holds the request back while no referral is open;
  // otherwise the path would be built from an undefined id.
  const { data, failure, retry } = usePatientLoad(
    () =>
      dataOf(
        HttpClient.Get<Pick<PatientPanel, 'hastaUyari'> | null>(
          servicePath`medical/get/dispatchWarning/${referralId}`,
        ),
      ),
    [referralId],
    referralId !== undefined,
    { overlay },
  );
  // `failure` has to be looked at first. A null answer, a missing `hastaUyari` and a load that
  // hasn't finished all turn into an empty list here, and a failed one would look the same.
  if (!failure) return <WarningChips warnings={data?.hastaUyari ?? []} />;
  // The role `alert` marks the message as important for screen readers.
  return (
    <View style={styles.failure} accessibilityRole="alert">
      <Label text="Hasta uyarıları okunamadı." type="normalBold" style={styles.text} />
      <Button type="link" text={t('TryAgain')} onPress={() => void retry()} />
    </View>
  );
}

const { FormErrorRed, PinkRedLight } = defaultTheme.colors;

const styles = StyleSheet.create({
  failure: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: PinkRedLight,
  },
  text: { color: FormErrorRed },
});
