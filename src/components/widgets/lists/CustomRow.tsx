import type { ReactNode } from 'react';
import {
  PixelRatio,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type IconProps, Label } from '../basics/Label';

const { colors } = defaultTheme;

/** The columns of a table in their order: key and title. */
export type Header = Readonly<Record<string, string>>;

export interface CustomRowProps<Row extends object> {
  /** A text or a number is shown; a function is called with the row and draws the cell. */
  data: Row;
  headerData: Header;
  /** Shares of the width by column; 1 where nothing is said. */
  cellFlexes?: Readonly<Record<string, number>>;
  numberOfLines?: number;
  /** The row grows with its text. */
  isDetail?: boolean;
  withIndicator?: boolean;
  rightIconProps?: IconProps;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One row of cells, one for each column of the header. */
export function CustomRow<Row extends object>({
  data,
  headerData,
  cellFlexes,
  numberOfLines = 1,
  isDetail = false,
  withIndicator = false,
  rightIconProps,
  onPress,
  containerStyle,
  textStyle,
}: CustomRowProps<Row>) {
  const drawCell = (value: unknown): ReactNode => {
    if (typeof value === 'function') return value(data);
    if (typeof value !== 'string' && typeof value !== 'number') return null;
    return (
      <Label
        text={value}
        type="LabelLabel5Liste"
        style={[styles.text, textStyle]}
        numberOfLines={isDetail ? undefined : numberOfLines}
      />
    );
  };
  const content = (
    <>
      {Object.keys(headerData).map((key) => (
        <View key={key} style={{ flex: cellFlexes?.[key] ?? 1 }}>
          {drawCell((data as Record<string, unknown>)[key])}
        </View>
      ))}
      {withIndicator && (
        <Icons.IndicatorRight
          width={20}
          height={20}
          fill={colors.Periwinkle}
          style={styles.indicator}
          {...rightIconProps}
        />
      )}
    </>
  );
  const style = [
    styles.row,
    isDetail ? styles.tall : { maxHeight: 50 * PixelRatio.getFontScale() },
    containerStyle,
  ];
  return onPress ? (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  ) : (
    <View style={style}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 44,
    marginVertical: 4,
    paddingHorizontal: 10,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.LightBlue,
    overflow: 'hidden',
  },
  tall: { paddingVertical: 6 },
  pressed: { opacity: 0.7 },
  text: { lineHeight: 24 },
  /** The arrow takes a third of its drawing's width. */
  indicator: { marginLeft: -10, marginRight: -6 },
});
