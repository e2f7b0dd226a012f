import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Explanation } from '../../Explanation';
import { Label } from '../../Label';
import type { ControlProps } from '../inputs';

interface GuideOptions {
  /** Lines of a text, each with what it comes to; or a picture. */
  content: readonly (readonly [text: string, value?: string])[] | ComponentType;
}

/** Something to read while filling in the form: what the points mean, a picture. */
export function GuideControl({ field: { content }, title }: ControlProps<GuideOptions>) {
  const Picture = typeof content === 'function' ? content : undefined;
  return (
    <Explanation text={title} header={title} bottomSheetHeight="80%">
      {Picture ? (
        <Picture />
      ) : (
        (content as Exclude<typeof content, ComponentType>).map(([text, value]) => (
          <View key={text} style={styles.line}>
            <Label text={text} type="smallBold" containerStyle={styles.text} />
            {value && <Label text={value} type="smallBold" style={styles.value} />}
          </View>
        ))
      )}
    </Explanation>
  );
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.Solitude50,
  },
  text: { flex: 1 },
  value: { color: colors.FormErrorRed },
});
