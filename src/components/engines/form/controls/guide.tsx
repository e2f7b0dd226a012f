import { type ComponentType, isValidElement, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PictureName } from '@/assets/images/hospitalPictures';
import { HospitalPicture } from '@/components/widgets/basics/HospitalPicture';
import { Label } from '@/components/widgets/basics/Label';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { defaultTheme } from '@/core/theme';
import type { ControlProps } from '../inputs';

interface GuideOptions {
  /** A text; its lines, each with what it comes to; or a picture. */
  content: string | readonly (readonly [text: string, value?: string])[] | ComponentType | ReactElement;
  /** Stands above it in place of the title. */
  header?: string;
  /** The hospital's picture that `content` stands in for. */
  picture?: PictureName;
  /** Of its sheet. */
  sheetHeight?: `${number}%`;
}

function drawn(Content: Exclude<GuideOptions['content'], string>) {
  if (typeof Content === 'function') return <Content />;
  if (isValidElement(Content)) return Content;
  return Content.map(([text, value]) => (
    <View key={text} style={styles.line}>
      <Label text={text} type="smallBold" containerStyle={styles.text} />
      {value && <Label text={value} type="smallBold" style={styles.value} />}
    </View>
  ));
}

/** Something to read while filling in the form: what the points mean, a picture. */
export function GuideControl({ field, title }: ControlProps<GuideOptions>) {
  const { content, header, picture, sheetHeight } = field;
  if (typeof content === 'string')
    return (
      <Explanation text={title} bottomSheetHeight={sheetHeight}>
        {content}
      </Explanation>
    );
  return (
    <Explanation text={title} header={header ?? title} bottomSheetHeight={sheetHeight ?? '80%'}>
      {picture ? <HospitalPicture name={picture}>{drawn(content)}</HospitalPicture> : drawn(content)}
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
