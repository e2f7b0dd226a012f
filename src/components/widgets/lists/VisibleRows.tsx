import { memo, type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useScrolled } from '../layout/ScrollArea';

const BLOCK = 10;
/** Drawn at once, before any height is known. Lists up to this length are simply drawn. */
const FIRST_BLOCKS = 2;
const GUESSED_ROW = 52;

interface VisibleRowsProps {
  count: number;
  /** Gives each row its own `key`. */
  renderRow: (index: number) => ReactNode;
}

const rowsOf = (from: number, to: number, renderRow: VisibleRowsProps['renderRow']) =>
  Array.from({ length: Math.max(0, to - from) }, (_, offset) => renderRow(from + offset));

/** Rows one below the other; of a long list in a `ScrollArea` only those near the screen exist. */
export function VisibleRows(props: VisibleRowsProps) {
  const scrolled = useScrolled();
  return scrolled && props.count > FIRST_BLOCKS * BLOCK ? (
    <Windowed {...props} scrolled={scrolled} />
  ) : (
    rowsOf(0, props.count, props.renderRow)
  );
}

interface BlockProps extends VisibleRowsProps {
  block: number;
  onHeight: (block: number, height: number) => void;
}

const Block = memo(({ block, count, renderRow, onHeight }: BlockProps) => (
  <View onLayout={({ nativeEvent }) => onHeight(block, nativeEvent.layout.height)}>
    {rowsOf(block * BLOCK, Math.min(count, (block + 1) * BLOCK), renderRow)}
  </View>
));

/**
 * Rows are drawn in blocks. The blocks above and below the drawn ones are one empty space each, as high as they
 * were when last drawn, or as an average block is.
 */
function Windowed({ count, renderRow, scrolled }: VisibleRowsProps & { scrolled: Set<() => void> }) {
  const { height: screen } = useWindowDimensions();
  const blocks = Math.ceil(count / BLOCK);
  const frame = useRef<View>(null);
  const heights = useRef(new Map<number, number>());
  const [shown, setShown] = useState({ from: 0, to: FIRST_BLOCKS });

  const average = () => {
    let sum = 0;
    for (const height of heights.current.values()) sum += height;
    return heights.current.size > 0 ? sum / heights.current.size : GUESSED_ROW * BLOCK;
  };
  const heightOf = (from: number, to: number) => {
    const guess = average();
    let sum = 0;
    for (let block = from; block < to; block++) sum += heights.current.get(block) ?? guess;
    return sum;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: `average` reads the measured heights from a ref
  const follow = useCallback(() => {
    frame.current?.measureInWindow((_x, top) => {
      const guess = average();
      // Also drawn while the list is out of sight, as in a sheet that still rises.
      const fewest = Math.max(FIRST_BLOCKS, Math.ceil((screen * 1.5) / guess));
      const lowest = screen * 1.75 - top;
      const highest = -screen * 0.75 - top;
      let from = 0;
      let edge = 0;
      const step = (block: number) => heights.current.get(block) ?? guess;
      while (from < blocks - 1 && edge + step(from) < highest) edge += step(from++);
      let to = from;
      while (to < blocks && (edge < lowest || to - from < fewest)) edge += step(to++);
      setShown((now) => (now.from === from && now.to === to ? now : { from, to }));
    });
  }, [blocks, screen]);

  useEffect(() => {
    scrolled.add(follow);
    return () => {
      scrolled.delete(follow);
    };
  }, [scrolled, follow]);

  const onHeight = useCallback((block: number, height: number) => {
    if (height > 0) heights.current.set(block, height);
  }, []);

  const to = Math.min(shown.to, blocks);
  const from = Math.min(shown.from, to - 1);
  return (
    <View ref={frame} onLayout={follow}>
      <View style={{ height: heightOf(0, from) }} />
      {Array.from({ length: to - from }, (_, offset) => (
        <Block
          key={from + offset}
          block={from + offset}
          count={count}
          renderRow={renderRow}
          onHeight={onHeight}
        />
      ))}
      <View style={{ height: heightOf(to, blocks) }} />
    </View>
  );
}
