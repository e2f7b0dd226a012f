import { useNavigation } from '@react-navigation/native';
import { CodeScanner } from '@/core/device/scanner';
import type { RouteParams } from '@/core/navigation/routeParams';
import { useParams } from '@/core/navigation/screen';

/** Reads one code and hands it to the screen that opened the scanner. */
export function BarcodeScanner() {
  const { onBarcodeRead, navigationBack = true } = useParams<RouteParams['BarcodeScanner']>();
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
