import { StyleSheet, View } from 'react-native';
import { PdfView } from '@/core/device/pdf';
import type { RouteParams } from '@/core/navigation/routeParams';
import { useParams } from '@/core/navigation/screen';

export function PdfViewer() {
  const { pdfSource = '' } = useParams<RouteParams['PdfViewer']>();
  return (
    <View style={styles.screen}>
      <PdfView base64={pdfSource} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, paddingTop: 25 } });
