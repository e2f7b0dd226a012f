import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { numberText, readNumber } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type IconComponent, Label } from './Label';
import { Slider } from './Slider';
import { withFace } from './typography';

const { colors } = defaultTheme;

export interface SliderComponentProps {
  value?: number | null;
  /** Gets a list of one number, always within the bounds. */
  onChange: (value: [number]) => void;
  label?: string;
  minimumValue: number;
  maximumValue: number;
  step: number;
}

/** A measured number: typed, drawn along a track or moved step by step. */
export function SliderComponent({
  value = null,
  onChange,
  label,
  minimumValue,
  maximumValue,
  step,
}: SliderComponentProps) {
  const [typed, setTyped] = useState<string>();
  const report = (next: number) => onChange([Math.min(maximumValue, Math.max(minimumValue, next))]);

  const leaveBox = () => {
    const number = readNumber(typed);
    setTyped(undefined);
    if (number !== null && number !== undefined) report(number);
  };

  const move = (by: number) => report(value === null ? minimumValue : Math.round((value + by) * 10) / 10);

  const stepButton = (
    name: string,
    bound: number,
    icon: IconComponent,
    boundIcon: IconComponent,
    by: number,
  ) => {
    const isAtBound = value !== null && (by < 0 ? value <= bound : value >= bound);
    const Icon = isAtBound ? boundIcon : icon;
    return (
      <View style={styles.side}>
        <Label text={numberText(bound)} type="medium" />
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
          value={typed ?? numberText(value)}
          onChangeText={setTyped}
          onBlur={leaveBox}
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
          onChange={report}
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
