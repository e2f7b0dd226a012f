import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from '../basics/Label';
import { withFace } from '../basics/typography';
import { CoveredInput } from '../inputs/CoveredInput';

const { colors } = defaultTheme;

interface TimeBoxProps {
  label: string;
  value: number;
  /** How many values there are: 24 hours, 60 minutes. */
  count: number;
  /** How far a press of the buttons goes. */
  step: number;
  onChange: (value: number) => void;
}

/** Hours or minutes, typed or moved by its buttons. */
export function TimeBox({ label, value, count, step, onChange }: TimeBoxProps) {
  const [typed, setTyped] = useState<string>();
  const type = (text: string) => {
    // Once it is whole, the box shows what is taken: no "25", and no minute between the steps.
    setTyped(text.length < 2 ? text : undefined);
    if (/^\d{1,2}$/.test(text) && Number(text) < count) onChange(Number(text));
  };
  const button = (sign: string, name: string, next: number) => (
    <Pressable
      style={styles.button}
      onPress={() => {
        // On a phone this press leaves the focus in the box.
        setTyped(undefined);
        onChange((next + count) % count);
      }}
      accessibilityRole="button"
      accessibilityLabel={`${label}, ${name}`}
    >
      <Label text={sign} type="descriptionMedium" style={{ color: colors.NeonBlue }} />
    </Pressable>
  );
  return (
    <View style={styles.row}>
      {button('−', 'azalt', Math.ceil(value / step) * step - step)}
      <CoveredInput
        style={withFace(styles.box)}
        value={typed ?? String(value).padStart(2, '0')}
        onChangeText={type}
        onBlur={() => setTyped(undefined)}
        maxLength={2}
        keyboardType="number-pad"
        selectTextOnFocus
        // A larger number would be cut, and read as another one.
        maxFontSizeMultiplier={1.4}
        accessibilityLabel={label}
      />
      {button('+', 'artır', Math.floor(value / step) * step + step)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.LightBlue,
  },
  box: {
    width: 48,
    height: 44,
    padding: 0,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.NeonBlue,
    textAlign: 'center',
    fontSize: 18,
    color: colors.NeonBlue,
  },
});
