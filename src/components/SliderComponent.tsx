/*
 * Joins a text box, a track and two step buttons around one number that the caller holds. Each way
 * of input ends in `report`, which keeps the number within bounds, and then in `change`, which
 * drops repeats. Only the text being typed is kept here, so that a half-typed number isn't
 * overwritten; the track, the buttons and leaving the box all discard it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { numberText, readNumber } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type IconComponent, Label } from './Label';
import { Slider } from './Slider';
import { withFace } from './typography';

const { colors } = defaultTheme;

interface SliderComponentProps {
  value?: number | null;
  /**
   * Gets a list of one number, always within the bounds, also while it is being typed: whoever saves then doesn't
   * lose it. Where nothing has been measured, or a typed text is taken back to that, the number is `null`.
   */
  onChange: (value: [number | null]) => void;
  label?: string;
  minimumValue: number;
  maximumValue: number;
  /**
   * Whole steps bring up the number pad, others the decimal pad.
   */
  step: number;
  /** The box takes less than the track does, down to this number. */
  typedMinimum?: number;
  /** The least number says that nothing has been measured. */
  emptyAtMinimum?: boolean;
}

/** A measured number: typed, drawn along a track or moved step by step. */
export function SliderComponent({
  value = null,
  onChange,
  label,
  minimumValue,
  maximumValue,
  step,
  typedMinimum = minimumValue,
  emptyAtMinimum = false,
}: SliderComponentProps) {
  // `before` is the value from before the first keystroke, to return to when the text no longer
  // holds a number.
  const [typing, setTyping] = useState<{ text: string; before: number | null }>();
  const change = (next: number | null) => {
    if (next !== value) onChange([next]);
  };
  // With bounds of 30 and 45, 50 becomes 45 and 12 becomes 30, or `null` if the least number
  // stands for empty.
  const report = (next: number, least = minimumValue) => {
    const bounded = Math.min(maximumValue, Math.max(least, next));
    change(emptyAtMinimum && bounded === least ? null : bounded);
  };

  // Reports on each keystroke. If 36 is replaced by "4" and the box is then cleared, the caller
  // gets 36 back, since `before` isn't renewed while typing goes on.
  const type = (text: string) => {
    const before = typing ? typing.before : value;
    const number = readNumber(text);
    setTyping({ text, before });
    if (number === null || number === undefined) change(before);
    else report(number, typedMinimum);
  };

  const set = (next: number, least?: number) => {
    setTyping(undefined);
    report(next, least);
  };
  // Rounding to one decimal removes floating-point residue: 0.1 + 0.2 gives 0.3. Going up uses the
  // lower typed bound, so that a typed 25 under a track minimum of 30 moves to 26 instead of
  // jumping to 30.
  const move = (by: number) => {
    // From empty, either button starts at the minimum. Where that itself means empty, it starts
    // one step above, as the press would otherwise change nothing.
    if (value === null) set(emptyAtMinimum ? minimumValue + step : minimumValue);
    else set(Math.round((value + by) * 10) / 10, by > 0 ? typedMinimum : minimumValue);
  };

  const stepButton = (
    name: string,
    bound: number,
    icon: IconComponent,
    boundIcon: IconComponent,
    by: number,
  ) => {
    // An empty value is at neither bound, so both buttons work then. The comparisons include
    // values beyond the bound, such as a typed one below the track's minimum.
    const isAtBound = value !== null && (by < 0 ? value <= bound : value >= bound);
    const Icon = isAtBound ? boundIcon : icon;
    return (
      <View style={styles.side}>
        <Label text={bound} type="medium" />
        <Pressable
          style={styles.step}
          disabled={isAtBound}
          onPress={() => move(by)}
          accessibilityRole="button"
          accessibilityLabel={[label, name].filter(Boolean).join(', ')}
        >
          <Icon width={24} height={24} />
        </Pressable>
      </View>
    );
  };

  return (
    <View style={styles.all}>
      {label ? <Label text={label} type="medium" /> : null}
      <View style={styles.row}>
        <TextInput
          style={withFace(styles.box)}
          value={typing?.text ?? numberText(value)}
          onChangeText={type}
          onBlur={() => setTyping(undefined)}
          keyboardType={Number.isInteger(step) ? 'number-pad' : 'decimal-pad'}
          placeholder="-"
          placeholderTextColor={colors.White}
          selectTextOnFocus
          returnKeyType="done"
          accessibilityLabel={label}
        />
        {stepButton('azalt', minimumValue, Icons.MinusActive, Icons.MinusDeactive, -step)}
        <Slider
          value={value}
          minimumValue={minimumValue}
          maximumValue={maximumValue}
          step={step}
          onChange={(next) => set(next)}
        />
        {stepButton('artır', maximumValue, Icons.PlusActive, Icons.PlusDeactive, step)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  all: { marginVertical: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    width: 50,
    height: 50,
    borderRadius: 10,
    padding: 0,
    textAlign: 'center',
    fontSize: 16,
    color: colors.White,
    backgroundColor: colors.RoyalBlue,
  },
  side: { alignItems: 'center' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
