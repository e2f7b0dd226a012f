import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/widgets/basics/Button';
import { sideMargin } from '@/components/widgets/layout/Container';
import { defaultTheme, useIsLow } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

/** Turn the pages of a form. */
export const backButton: ButtonProps = { type: 'secondary', text: 'Geri Git', leftIcon: Icons.IndicatorLeft };
export const nextButton: ButtonProps = {
  type: 'secondary',
  text: 'İlerle',
  rightIcon: Icons.IndicatorRight,
};

/** The buttons under a form, in rows; all in one on a phone held sideways. A row without buttons is left out. */
export const FormFoot = ({ rows }: { rows: readonly (readonly (ButtonProps | false | undefined)[])[] }) => {
  const isLow = useIsLow();
  return (
    <View style={styles.foot}>
      {(isLow ? [rows.flat()] : rows)
        .map((row) => row.filter((button): button is ButtonProps => Boolean(button)))
        .filter(({ length }) => length > 0)
        .map((row) => (
          <View key={row[0]?.text} style={styles.row}>
            {row.map((button) => (
              <Button key={button.text} style={row.length < 3 ? styles.equal : styles.own} {...button} />
            ))}
          </View>
        ))}
    </View>
  );
};

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  foot: {
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: sideMargin,
    borderTopWidth: 1,
    borderTopColor: colors.Solitude50,
    backgroundColor: colors.White,
  },
  row: { flexDirection: 'row', gap: 10 },
  equal: { flex: 1 },
  /** Three have equal shares only where there is room for their texts. */
  own: { flexGrow: 1, flexShrink: 1 },
});
