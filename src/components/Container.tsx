/*
 * Gives a screen's body one of three frames: a keyboard-aware scroll area, a plain scroll area or
 * a fixed view. The keyboard-aware one wins if both flags are set. It keeps its scroll positions
 * in refs, because they change while scrolling and must not cause a render. When the keyboard's
 * inset changes, an effect measures the focused field and scrolls by the part that is covered.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import {
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { defaultTheme, isTablet } from '@/core/theme';
import { useKeyboardInset } from './keyboard';
import { ScrollArea } from './ScrollArea';

interface KeyboardAwareProps extends ScrollViewProps {
  /** False leaves the view where it is when the keyboard hides. */
  enableResetScrollToCoords?: boolean;
}

export interface ContainerProps {
  children?: ReactNode;
  /** Scrolls the focused field clear of the keyboard. */
  useKeyboardAware?: boolean;
  useScrollView?: boolean;
  keyboardAwareProps?: KeyboardAwareProps;
  /** Room kept between the focused field and the keyboard. */
  extraScrollHeight?: number;
  scrollViewProps?: ScrollViewProps;
  /**
   * Reaches the fixed view alone; the scrolling frames take `contentContainerStyle`.
   */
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
    // The content style follows the spread, so one inside `keyboardAwareProps` has no effect. In
    // the plain scroll area below, `scrollViewProps` comes last and can replace the styles.
    return (
      <KeyboardArea
        {...keyboardAwareProps}
        contentContainerStyle={contentStyle}
        extraScrollHeight={extraScrollHeight}
      >
        {children}
      </KeyboardArea>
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

/** Ends above the keyboard while that is open, and brings the focused field into what is left. */
function KeyboardArea({
  extraScrollHeight,
  enableResetScrollToCoords = true,
  onScroll,
  ...props
}: KeyboardAwareProps & { extraScrollHeight: number }) {
  const { ref: frame, inset } = useKeyboardInset();
  const area = useRef<ScrollView>(null);
  // The latest scroll position, kept up to date by `onScroll`, since `scrollTo` needs an absolute
  // target.
  const offset = useRef(0);
  // Where to return when the keyboard hides; undefined means stay.
  const before = useRef<number | undefined>(undefined);

  // Also runs on mount, where an inset of 0 finds nothing to return to.
  useEffect(() => {
    if (inset === 0) {
      if (before.current !== undefined) area.current?.scrollTo({ y: before.current });
      before.current = undefined;
      return;
    }
    // Field and frame are both measured against the window, so their positions can be compared.
    // Without a focused field nothing scrolls.
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) =>
      frame.current?.measureInWindow((_frameX, frameY, _frameWidth, frameHeight) => {
        // How far the field, with its spare room, reaches below the visible bottom. A field at
        // 600, 50 high, with 100 extra ends at 750; a frame at 80, 720 high, with an inset of 300
        // is visible down to 500. So 250 is hidden, and an offset of 40 becomes 290. Zero or less
        // means that the field is already clear.
        const hidden = y + height + extraScrollHeight - (frameY + frameHeight - inset);
        if (hidden <= 0) return;
        if (enableResetScrollToCoords) before.current = offset.current;
        area.current?.scrollTo({ y: offset.current + hidden });
      }),
    );
  }, [inset]);

  return (
    <View ref={frame} style={[styles.screen, { paddingBottom: inset }]}>
      <ScrollArea
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={area}
        style={styles.screen}
        onScroll={(event) => {
          offset.current = event.nativeEvent.contentOffset.y;
          onScroll?.(event);
        }}
        onScrollBeginDrag={() => {
          // Once the user drags, the position is theirs, and hiding the keyboard must not jump
          // back.
          before.current = undefined;
        }}
      />
    </View>
  );
}

const sideMargin = isTablet ? '15%' : 24;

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
