import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { ClipPath, Defs, Ellipse, G } from 'react-native-svg';
import { Label } from '@/components/widgets/basics/Label';

interface DrawnClass {
  name: string;
  /** What tells the class from the others, in words. */
  sees: string;
  /** Drawn on a field of 120 x 130, of which a round opening shows. */
  drawing: ReactNode;
}

/** Classes of a finding that is looked for in mouth or throat. */
export const DrawnClasses = ({ classes }: { classes: readonly DrawnClass[] }) => (
  <View style={styles.classes}>
    {classes.map(({ name, sees, drawing }) => (
      <View key={name} style={styles.class}>
        <Svg viewBox="0 0 120 130" width="100%" height={130} aria-hidden>
          <Defs>
            <ClipPath id="opening">
              <Ellipse cx={60} cy={65} rx={48} ry={56} />
            </ClipPath>
          </Defs>
          <Ellipse cx={60} cy={65} rx={54} ry={62} fill="#e58f8a" />
          <G clipPath="url(#opening)">{drawing}</G>
        </Svg>
        <Label text={name} type="normalBold" />
        <Label text={sees} type="small" style={styles.text} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  classes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  class: { width: 140, alignItems: 'center', gap: 4 },
  text: { textAlign: 'center' },
});
