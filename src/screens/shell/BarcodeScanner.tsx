import { useNavigation } from '@react-navigation/native';
import { CodeScanner } from '@/core/device/scanner';
import { useParams } from '@/core/navigation/screen';

interface BarcodeScannerParams {
  /** Gets the text exactly as it stands in the code. */
  onBarcodeRead: (text: string) => void;
  /** False leaves the way from here to `onBarcodeRead`. */
  navigationBack?: boolean;
}

/** Reads one code and hands it to the screen that opened the scanner. */
export function BarcodeScanner() {
  const { onBarcodeRead, navigationBack = true } = useParams<BarcodeScannerParams>();
  const navigation = useNavigation();
  return (
    <CodeScanner
      onCode={(text) => {
        onBarcodeRead?.(text);
        if (navigationBack && navigation.isFocused()) navigation.goBack();
      }}
    />
  );
}
