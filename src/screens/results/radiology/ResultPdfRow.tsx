import { Pressable, StyleSheet, View } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface ResultPdfRowProps {
  accessionNumber?: number | string;
  kind: 'archiveDocument' | 'ecgDocument';
}

/** A result that is one document. */
export function ResultPdfRow({ accessionNumber, kind }: ResultPdfRowProps) {
  const {
    data: pdf,
    loading,
    failure,
    reload,
  } = useLoad(
    () =>
      dataOf(
        HttpClient.Get<string>(
          kind === 'archiveDocument'
            ? servicePath`radiology/get/radiologyPacsNonDicom/${accessionNumber}`
            : servicePath`radiology/get/radiologyPacsPdf/${accessionNumber}`,
        ),
      ),
    [accessionNumber, kind],
    { ready: accessionNumber !== undefined, overlay: true },
  );
  return (
    <Container useScrollView>
      <PatientInfo />
      <ListHeader text={t('Reports')} />
      {failure ? <LoadFailure onRetry={reload} /> : !loading && !pdf && <EmptyList text="NoResult" />}
      {pdf && (
        <Pressable
          accessibilityRole="button"
          onPress={() => navigate('PdfViewer', { pdfSource: pdf, pdfTitle: t('ResultReport') })}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <View style={styles.icon}>
            <Icons.PdfIcon width={36} height={36} />
          </View>
          <Label text={t('ResultReport')} type="LabelLabel5Liste" style={styles.caption} />
        </Pressable>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.7 },
  icon: {
    width: 70,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderRadius: 10,
    borderColor: colors.NeonBlue50,
    backgroundColor: colors.LightBlue,
  },
  caption: { textDecorationLine: 'underline' },
});
