import { type ComponentType, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Button } from '../../Button';
import { CustomBottomSheetNew, type SheetController } from '../../CustomBottomSheetNew';
import { Label } from '../../Label';
import type { ControlProps } from '../inputs';

interface GuideOptions {
  /** Lines of a text, each with what it comes to; or a picture. */
  content: readonly (readonly [text: string, value?: string])[] | ComponentType;
}

/** Opens something to read while filling in the form: what the points mean, a picture. */
export function GuideControl({ field: { content }, title }: ControlProps<GuideOptions>) {
  const sheetRef = useRef<SheetController>(null);
  const Picture = typeof content === 'function' ? content : undefined;
  return (
    <>
      <Button type="link" text={title} onPress={() => sheetRef.current?.present()} />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={title}
        renderContent={() =>
          Picture ? (
            <Picture />
          ) : (
            (content as Exclude<typeof content, ComponentType>).map(([text, value]) => (
              <View key={text} style={styles.line}>
                <Label text={text} type="smallBold" containerStyle={styles.text} />
                {value && <Label text={value} type="smallBold" style={styles.value} />}
              </View>
            ))
          )
        }
      />
    </>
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
