import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { TextField } from './TextField';

const { NeonBlue, Silver, White } = defaultTheme.colors;

/** The field that shows a choice and opens what it is chosen in. */
export function PickFace({ text, label, onPress }: { text: string; label?: string; onPress?: () => void }) {
  return (
    <TextField
      editable={false}
      value={text}
      placeholder={label}
      onPress={onPress}
      rightIcon={Icons.IndicatorDown}
      textColor={NeonBlue}
      outlineColor={onPress ? NeonBlue : Silver}
      style={{ backgroundColor: White }}
    />
  );
}
