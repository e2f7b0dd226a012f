import { TextField } from '@/components/widgets/inputs/TextField';
import { navigate } from '@/core/navigation/navigate';
import { useInFront } from '@/core/navigation/screen';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

interface ScannedFieldProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** The text was finished or scanned. */
  onEntered: (text: string) => void;
}

/** A number that is typed or read from a bracelet or card. */
export function ScannedField({ label, value, onChange, onEntered }: ScannedFieldProps) {
  const inFront = useInFront();
  return (
    <TextField
      placeholder={label}
      keyboardType="numeric"
      selectTextOnFocus
      value={value}
      onChangeText={onChange}
      // The field also loses its focus to the scanner and to the next screen.
      onEndEditing={({ nativeEvent }) => inFront() && onEntered(nativeEvent.text)}
      rightIcon={Icons.Barcode}
      righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: onEntered })}
      style={{ backgroundColor: defaultTheme.colors.White }}
    />
  );
}
