import type { ReactNode } from 'react';
import {
  Platform,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { defaultTheme, isTablet } from '@/core/theme';
import {
  KeyboardScrollArea,
  type KeyboardScrollAreaProps,
  type KeyboardScrollProps,
} from './KeyboardScrollArea';
import { useKeyboardInset } from './keyboard';
import { ScrollArea } from './ScrollArea';

interface ContainerProps {
  children?: ReactNode;
  /** Scrolls the focused field clear of the keyboard. */
  useKeyboardAware?: boolean;
  useScrollView?: boolean;
  keyboardAwareProps?: KeyboardScrollProps;
  /** Room kept between the focused field and the keyboard. */
  extraScrollHeight?: number;
  scrollViewProps?: ScrollViewProps;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** The frame of a screen's body. */
export function Container({
  children,
  useKeyboardAware,
  useScrollView,
  keyboardAwareProps,
  extraScrollHeight = 100,
  scrollViewProps,
  style,
  contentContainerStyle,
}: ContainerProps) {
  const contentStyle = [styles.scrolled, contentContainerStyle];
  if (useKeyboardAware) {
    return (
      <KeyboardForm
        {...keyboardAwareProps}
        contentContainerStyle={contentStyle}
        extraScrollHeight={extraScrollHeight}
      >
        {children}
      </KeyboardForm>
    );
  }
  if (useScrollView) {
    return (
      <ScrollArea bounces style={styles.screen} contentContainerStyle={contentStyle} {...scrollViewProps}>
        {children}
      </ScrollArea>
    );
  }
  return <View style={[styles.screen, styles.plain, style]}>{children}</View>;
}

/** As a column within a column a browser would lay out all fields anew for each letter that is typed into one. */
const inBrowser =
  Platform.OS === 'web'
    ? { area: { display: 'block' } as unknown as ViewStyle, content: { minHeight: '100%' } as const }
    : undefined;

/** Ends above the keyboard while that is open. */
function KeyboardForm({ contentContainerStyle, ...props }: Omit<KeyboardScrollAreaProps, 'inset' | 'style'>) {
  const { ref, inset } = useKeyboardInset();
  return (
    <View ref={ref} style={[styles.screen, { paddingBottom: inset }]}>
      <KeyboardScrollArea
        {...props}
        inset={inset}
        style={[styles.screen, inBrowser?.area]}
        contentContainerStyle={[contentContainerStyle, inBrowser?.content]}
      />
    </View>
  );
}

/** Beside the content of every screen. */
export const sideMargin = isTablet ? '15%' : 24;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: defaultTheme.colors.White },
  plain: { paddingHorizontal: sideMargin, paddingVertical: 24 },
  scrolled: {
    flexGrow: 1,
    paddingHorizontal: sideMargin,
    paddingTop: 12,
    paddingBottom: 24,
    backgroundColor: defaultTheme.colors.White,
  },
});
