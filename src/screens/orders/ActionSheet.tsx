/*
 * Shows a bottom sheet with one pressable row per action. The parent opens the sheet through the
 * ref that it passes in, and a press uses the same ref to close it before the row's action runs.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface ActionSheetProps {
  sheetRef: SheetRef;
  header: string;
  /**
   * The text is also the React key, so the actions of one sheet need different texts.
   */
  actions: readonly (readonly [text: string, action: () => void])[];
}

/** A short list of things to do; the pressed one closes the sheet first. */
export const ActionSheet = ({ sheetRef, header, actions }: ActionSheetProps) => (
  <CustomBottomSheetNew
    sheetRef={sheetRef}
    header={header}
    bottomSheetHeight={110 + 56 * actions.length}
    renderContent={() =>
      actions.map(([text, action]) => (
        <Pressable
          key={text}
          accessibilityRole="button"
          accessibilityLabel={text}
          style={({ pressed }) => [styles.action, pressed && styles.pressed]}
          onPress={() => {
            sheetRef.current?.close();
            action();
          }}
        >
          <Label text={text} type="normalMedium" />
        </Pressable>
      ))
    }
  />
);

/**
 * The row height is the same 56 that the sheet height multiplies by: three actions give 110 + 168
 * = 278. Change both together.
 */
const styles = StyleSheet.create({
  action: {
    height: 56,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.Solitude30,
  },
  pressed: { backgroundColor: colors.AliceBlue },
});
