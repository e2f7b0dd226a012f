import { useEffect, useRef } from 'react';
import { type ScrollView, type ScrollViewProps, TextInput } from 'react-native';
import { ScrollArea } from './ScrollArea';

export interface KeyboardScrollProps extends ScrollViewProps {
  /** False leaves the view where it is when the keyboard hides. */
  enableResetScrollToCoords?: boolean;
}

export interface KeyboardScrollAreaProps extends KeyboardScrollProps {
  /** What the keyboard has taken from the height around this area. */
  inset: number;
  /** Room kept below the focused field. */
  extraScrollHeight?: number;
}

/** Brings the focused field into view when the keyboard has made the area smaller, and goes back afterwards. */
export function KeyboardScrollArea({
  inset,
  extraScrollHeight = 0,
  enableResetScrollToCoords = true,
  onScroll,
  onScrollBeginDrag,
  ...props
}: KeyboardScrollAreaProps) {
  const area = useRef<ScrollView>(null);
  const offset = useRef(0);
  const before = useRef<number | undefined>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the keyboard moves the page
  useEffect(() => {
    if (inset === 0) {
      if (before.current !== undefined) area.current?.scrollTo({ y: before.current });
      before.current = undefined;
      return;
    }
    const frame = area.current?.getNativeScrollRef();
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) =>
      frame?.measureInWindow((_frameX, frameY, _frameWidth, frameHeight) => {
        const hidden = y + height + extraScrollHeight - (frameY + frameHeight);
        if (hidden <= 0) return;
        if (enableResetScrollToCoords) before.current = offset.current;
        area.current?.scrollTo({ y: offset.current + hidden });
      }),
    );
  }, [inset]);

  return (
    <ScrollArea
      {...props}
      ref={area}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      onScrollBeginDrag={(event) => {
        before.current = undefined;
        onScrollBeginDrag?.(event);
      }}
    />
  );
}
