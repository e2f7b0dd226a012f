import { StyleSheet, View } from 'react-native';
import { PdfView } from '@/core/device/pdf';
import { useParams } from '@/core/navigation/screen';

interface PdfViewerParams {
  /** The document as base64 text. */
  pdfSource: string;
  /** Stands in the header. */
  pdfTitle?: string;
}

export function PdfViewer() {
  const { pdfSource = '' } = useParams<PdfViewerParams>();
  return (
    <View style={styles.screen}>
      <PdfView base64={pdfSource} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, paddingTop: 25 } });
