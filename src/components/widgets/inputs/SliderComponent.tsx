import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { numberFlaw, numberText, readNumber } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type IconComponent, Label } from '../basics/Label';
import { withFace } from '../basics/typography';
import { CoveredInput } from './CoveredInput';
import { Slider } from './Slider';

const { colors } = defaultTheme;

export interface SliderRange {
  minimumValue: number;
  maximumValue: number;
  /** The box takes less than the track does, down to this number. */
  typedMinimum?: number;
  /** The least of the track says that nothing has been measured. The box then takes every number above 0. */
  emptyAtMinimum?: boolean;
  /** No fraction can be typed. */
  whole?: boolean;
}

const leastTyped = ({ minimumValue, typedMinimum, emptyAtMinimum }: SliderRange) =>
  typedMinimum ?? (emptyAtMinimum ? 0 : minimumValue);

/** Why a typed text can't be the value. */
export const sliderFlaw = (typed: string, range: SliderRange) =>
  numberFlaw(typed, leastTyped(range), range.maximumValue) ??
  (range.whole && !Number.isInteger(readNumber(typed) ?? 0) ? 'Tam sayı giriniz' : undefined);

interface SliderComponentProps extends SliderRange {
  value?: number | null;
  /** The value only stands in for a missing one: typing the same number is an entry, too. */
  assumed?: boolean;
  /**
   * Gets a list of one number, always within the bounds, also while it is being typed: whoever saves then doesn't
   * lose it. Where nothing has been measured, or the box is emptied, the number is `null`.
   */
  onChange: (value: [number | null]) => void;
  /**
   * Gets a typed text that is no number within the bounds. It is never moved to a bound, since the press that leaves
   * the box may be the one that saves. The caller hands it back as `draft` and saves nothing until the next `onChange`.
   */
  onDraft: (typed: string) => void;
  draft?: string;
  label?: string;
  step: number;
}

/** A measured number: typed, drawn along a track or moved step by step. */
export function SliderComponent({
  value: held = null,
  assumed = false,
  onChange,
  onDraft,
  draft,
  label,
  step,
  ...range
}: SliderComponentProps) {
  const { minimumValue, maximumValue, emptyAtMinimum = false } = range;
  const typedMinimum = leastTyped(range);
  const [typing, setTyping] = useState<string>();
  const value = draft === undefined ? held : (readNumber(draft) ?? null);
  const flaw = draft === undefined ? undefined : sliderFlaw(draft, range);

  const report = (next: number | null, least: number) =>
    onChange([emptyAtMinimum && next === least ? null : next]);

  const type = (text: string) => {
    setTyping(text);
    if (sliderFlaw(text, range)) onDraft(text);
    else report(readNumber(text) ?? null, typedMinimum);
  };

  const set = (next: number, least = minimumValue) => {
    setTyping(undefined);
    report(Math.min(maximumValue, Math.max(least, next)), least);
  };
  const move = (by: number) => {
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
    // There is nothing to take away from what hasn't been measured.
    const isAtBound = by < 0 ? (value ?? bound) <= bound : !flaw && value !== null && value >= bound;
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
      <View style={styles.head}>
        {label ? <Label text={label} type="medium" /> : null}
        {flaw && <Label text={flaw} type="small" style={styles.flaw} />}
      </View>
      <View style={styles.row}>
        <CoveredInput
          style={withFace([styles.box, flaw !== undefined && styles.flawed])}
          value={typing ?? draft ?? (assumed ? '' : numberText(value))}
          onChangeText={type}
          onBlur={() => setTyping(undefined)}
          keyboardType={Number.isInteger(step) ? 'number-pad' : 'decimal-pad'}
          placeholder={assumed ? numberText(value) : '-'}
          placeholderTextColor={colors.White}
          selectTextOnFocus
          // A larger number would be cut, and read as another one.
          maxFontSizeMultiplier={1.4}
          accessibilityLabel={label}
          aria-invalid={flaw !== undefined}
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
  /** The flaw stands beside the caption, so that nothing moves while the user types. */
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  flaw: { color: colors.FormErrorRed },
  flawed: { backgroundColor: colors.FormErrorRed },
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
