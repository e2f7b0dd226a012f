import { StyleSheet, View } from 'react-native';
import { Label, type LabelProps } from '@/components/widgets/basics/Label';
import { t } from '@/core/texts';
import { defaultTheme, TriageTypeEnum } from '@/core/theme';

interface TriageColorProps {
  code: number | undefined;
  size?: number;
  square?: boolean;
}

/** The colour of a triage code; the code's name must stand beside it. */
export function TriageColor({ code = 0, size = 16, square = false }: TriageColorProps) {
  const type = TriageTypeEnum[code];
  if (!type) return null;
  const shape = { width: size, height: size, borderRadius: square ? 8 : size / 2 };
  return <View style={[styles.color, shape, { backgroundColor: type.color }]} />;
}

export const triageName = (code: number | undefined) => t(TriageTypeEnum[code ?? 0]?.name ?? '');

/** A triage code at a glance: its colour and its name. */
export function TriageMark({
  type = 'smallMedium',
  ...color
}: TriageColorProps & { type?: LabelProps['type'] }) {
  return (
    <View style={styles.mark}>
      <TriageColor {...color} />
      <Label text={triageName(color.code)} type={type} containerStyle={styles.name} />
    </View>
  );
}

const styles = StyleSheet.create({
  /** The edge keeps the yellow apart from a white ground. */
  color: { flexShrink: 0, borderWidth: 1, borderColor: defaultTheme.colors.DimGray },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
