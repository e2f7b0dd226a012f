import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme/colors';
import { expoCamera, useCameraAccess } from './cameraAccess';
import { CodeMarker, useFirstCode } from './codeReading';
import { DeviceNote } from './DeviceNote';

export interface CodeScannerProps {
  /** Called once, with the text exactly as it stands in the code. */
  onCode: (text: string) => void;
  markerColor?: string;
}

/** Reads the first code of any kind, printed in lines or in a square, that the back camera sees. */
export function CodeScanner({ onCode, markerColor }: CodeScannerProps) {
  const [allowed, ask] = useCameraAccess();
  const [read, setRead] = useState(false);
  const hand = useFirstCode(onCode);

  if (allowed === false) {
    return <DeviceNote text="Barkod okumak için kamera izni gereklidir." button="İzin Ver" onPress={ask} />;
  }
  // A camera that has done its work is left to the next screen.
  if (!allowed || read) return <View style={styles.dark} />;
  const { CameraView } = expoCamera();
  return (
    <View style={styles.dark}>
      <CameraView
        style={StyleSheet.absoluteFill}
        facing="back"
        barcodeScannerSettings={{
          barcodeTypes: [
            'aztec',
            'codabar',
            'code39',
            'code93',
            'code128',
            'datamatrix',
            'ean8',
            'ean13',
            'itf14',
            'pdf417',
            'qr',
            'upc_a',
            'upc_e',
          ],
        }}
        onBarcodeScanned={({ data, raw }) => {
          setRead(true);
          hand(raw ?? data);
        }}
      />
      <CodeMarker color={markerColor} />
    </View>
  );
}

const styles = StyleSheet.create({ dark: { flex: 1, backgroundColor: colors.Black } });
