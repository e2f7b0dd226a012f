import { StyleSheet } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../basics/Label';
import { TextField } from '../inputs/TextField';

const { NeonBlue, Silver, White } = defaultTheme.colors;

/** As many letters as a phone has room for on a field's border. */
const BORDER = 38;

interface PickFaceProps {
  text: string;
  label?: string;
  /** While empty it reads "Seçiniz", and the label stays in sight on its border. */
  prompts?: boolean;
  onPress?: () => void;
}

/** The field that shows a choice and opens what it is chosen in. A long question stands above it, in full. */
export function PickFace({ text, label, prompts, onPress }: PickFaceProps) {
  const isLong = (label?.length ?? 0) > BORDER;
  return (
    <>
      {isLong && <Label text={label} type="small" containerStyle={styles.question} />}
      <TextField
        editable={false}
        value={text}
        accessibilityLabel={label}
        placeholder={isLong ? undefined : label}
        prompt={prompts || isLong ? 'Seçiniz' : undefined}
        onPress={onPress}
        rightIcon={Icons.IndicatorDown}
        textColor={NeonBlue}
        outlineColor={onPress ? NeonBlue : Silver}
        style={styles.field}
      />
    </>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: 12, marginBottom: -4 },
  field: { backgroundColor: White },
});
