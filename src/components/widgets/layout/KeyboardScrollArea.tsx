import { createContext, useCallback, useContext, useEffect, useRef } from 'react';
import { type ScrollView, type ScrollViewProps, TextInput, type View } from 'react-native';
import { ScrollArea } from './ScrollArea';

/** Between a part that is shown and the edge. */
const SOME_ROOM = 16;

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

type Measured = Pick<View, 'measureInWindow'>;

const ShowContext = createContext<(part: Measured) => void>(() => undefined);

/** Moves the page around the caller, as little as it takes to show all of a part. The focus stays where it is. */
export const useShowPart = () => useContext(ShowContext);

/**
 * Brings the focused field into view when the keyboard has made the area smaller, and goes back afterwards. A note that
 * grows meanwhile moves the page along: only a browser follows the cursor by itself.
 */
export function KeyboardScrollArea({
  inset,
  extraScrollHeight = 0,
  enableResetScrollToCoords = true,
  onScroll,
  onScrollBeginDrag,
  onContentSizeChange,
  ...props
}: KeyboardScrollAreaProps) {
  const area = useRef<ScrollView>(null);
  const offset = useRef(0);
  const before = useRef<number | undefined>(undefined);
  const contentHeight = useRef(0);

  /** Where in the window the last touch was. */
  const touched = useRef(0);

  /** Tells how far a part reaches beyond the upper and the lower edge; below 0 it lies within. */
  const measure = useCallback(
    (part: Measured, tell: (above: number, below: number, lowerEdge: number) => void) => {
      const frame = area.current?.getNativeScrollRef();
      part.measureInWindow((_x, y, _width, height) =>
        frame?.measureInWindow((_frameX, frameY, _frameWidth, frameHeight) =>
          tell(frameY - y, y + height - (frameY + frameHeight), frameY + frameHeight),
        ),
      );
    },
    [],
  );

  const show = useCallback(
    (part: Measured) =>
      measure(part, (above, below) => {
        const distance = below > 0 ? below + SOME_ROOM : above > 0 ? -above - SOME_ROOM : 0;
        if (distance === 0) return;
        before.current = undefined;
        area.current?.scrollTo({ y: offset.current + distance });
      }),
    [measure],
  );

  const bringFieldIntoView = (furthest?: number) => {
    const focused = TextInput.State.currentlyFocusedInput();
    if (!focused) return;
    measure(focused, (above, below, lowerEdge) => {
      // Of a note that is taller than the area, the cursor's line counts: the user has just touched it.
      const isTaller = above + below > 0;
      const hidden =
        (isTaller && furthest === undefined ? touched.current - lowerEdge : below) + extraScrollHeight;
      if (hidden <= 0) return;
      if (enableResetScrollToCoords) before.current ??= offset.current;
      area.current?.scrollTo({ y: offset.current + Math.min(hidden, furthest ?? hidden) });
    });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the keyboard moves the page
  useEffect(() => {
    if (inset === 0) {
      if (before.current !== undefined) area.current?.scrollTo({ y: before.current });
      before.current = undefined;
      return;
    }
    bringFieldIntoView();
  }, [inset]);

  return (
    <ShowContext value={show}>
      <ScrollArea
        {...props}
        ref={area}
        onScroll={(event) => {
          offset.current = event.nativeEvent.contentOffset.y;
          onScroll?.(event);
        }}
        onTouchEnd={({ nativeEvent }) => {
          touched.current = nativeEvent.pageY;
        }}
        onScrollBeginDrag={(event) => {
          before.current = undefined;
          onScrollBeginDrag?.(event);
        }}
        onContentSizeChange={(width, height) => {
          // Wherever in the note the cursor stands, so far it keeps its place on the screen.
          const grown = height - contentHeight.current;
          contentHeight.current = height;
          if (inset > 0 && grown > 0) bringFieldIntoView(grown);
          onContentSizeChange?.(width, height);
        }}
      />
    </ShowContext>
  );
}
