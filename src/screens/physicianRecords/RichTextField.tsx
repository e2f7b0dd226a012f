/*
 * Edits a labelled text as HTML, with a toolbar under it. The HTML and its changes pass directly
 * between the parent and HtmlEditor, so nothing of the text is kept here. The buttons take the
 * other way in: each sends its command to the editor through a ref.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { keepFocus } from '@/components/widgets/inputs/FieldFrame';
import { HtmlEditor } from '@/core/device/htmlEditor';
import type { HtmlEditorProps, TextCommand } from '@/core/device/pageText';
import { defaultTheme } from '@/core/theme';

interface Tool {
  /**
   * Read out by screen readers, since the sign alone says little.
   */
  name: string;
  sign: string;
  style?: TextStyle;
}

/**
 * The record type demands an entry for every TextCommand, so a new command without a button fails
 * to compile. The buttons stand in the order of the entries.
 */
const tools: Record<TextCommand, Tool> = {
  bold: { name: 'Kalın', sign: 'B', style: { fontWeight: '700' } },
  italic: { name: 'İtalik', sign: 'I', style: { fontStyle: 'italic' } },
  insertUnorderedList: { name: 'Madde işaretli liste', sign: '•' },
  insertOrderedList: { name: 'Numaralı liste', sign: '1.' },
};

interface RichTextFieldProps extends Pick<HtmlEditorProps, 'html' | 'onChange'> {
  label: string;
}

/** A text with bold and italic parts and with lists, kept as HTML. */
export function RichTextField({ label, ...text }: RichTextFieldProps) {
  // Null until the editor is mounted, so a press before that does nothing.
  const editor = useRef<{ run: (command: TextCommand) => void }>(null);
  return (
    <View style={styles.box}>
      <Label text={label} type="small" containerStyle={styles.label} />
      <View style={styles.text}>
        <HtmlEditor ref={editor} {...text} />
      </View>
      <View style={styles.tools} role="toolbar">
        {Object.entries(tools).map(([command, { name, sign, style }]) => (
          <Pressable
            key={command}
            accessibilityRole="button"
            accessibilityLabel={name}
            onPress={() => editor.current?.run(command as TextCommand)}
            style={({ pressed }) => [styles.tool, pressed && styles.pressed]}
            {...keepFocus}
          >
            <Label text={sign} type="normalMedium" style={style} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const { colors } = defaultTheme;

/**
 * The label is lifted 10 above the top edge of the box, and its white background interrupts the
 * border behind it. It needs `zIndex` to stay above the editor, which is drawn after it.
 */
const styles = StyleSheet.create({
  box: { marginTop: 16, borderWidth: 1, borderRadius: 10, borderColor: colors.Silver },
  label: {
    position: 'absolute',
    top: -10,
    left: 10,
    zIndex: 1,
    paddingHorizontal: 4,
    backgroundColor: colors.White,
  },
  text: { height: 220, paddingTop: 6 },
  tools: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.Solitude50 },
  tool: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
