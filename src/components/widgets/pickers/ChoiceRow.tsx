import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label, type LabelProps } from '../basics/Label';

const { colors } = defaultTheme;

interface ChoiceRowProps {
  text?: string;
  chosen: boolean;
  onPress: () => void;
  /** Square marks tell that several rows can be chosen. */
  square?: boolean;
  /** The role differs from the mark where several rows can be chosen by round marks. */
  multiple?: boolean;
  disabled?: boolean;
  type?: LabelProps['type'];
  /** Stands between the mark and the end of the row in place of the text. */
  children?: ReactNode;
}

/** One row of a list to pick from: mark and text. */
export function ChoiceRow({
  text,
  chosen,
  onPress,
  square = false,
  multiple = square,
  disabled = false,
  type = 'normalMedium',
  children,
}: ChoiceRowProps) {
  const shape = { borderRadius: square ? 4 : 14 };
  return (
    <Pressable
      style={styles.row}
      onPress={onPress}
      disabled={disabled}
      accessibilityRole={multiple ? 'checkbox' : 'radio'}
      aria-checked={chosen}
      accessibilityLabel={text}
    >
      <View style={[styles.mark, shape]}>
        {chosen && (
          <View
            style={[
              styles.fill,
              square ? styles.squareFill : shape,
              disabled && { backgroundColor: colors.Grey },
            ]}
          />
        )}
      </View>
      {children ?? (
        <Label
          text={text}
          type={type}
          containerStyle={styles.text}
          style={disabled && { color: colors.Grey }}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  mark: {
    width: 27,
    height: 27,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.NeonBlue,
    backgroundColor: colors.White,
  },
  fill: { width: 19, height: 19, backgroundColor: colors.NeonBlue },
  squareFill: { borderRadius: 2 },
  /** Not `flex: 1`: in a row that is as wide as its content, a phone would give that no width. */
  text: { flexGrow: 1, flexShrink: 1 },
});
