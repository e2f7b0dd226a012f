import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useScrolled } from '../layout/ScrollArea';

interface WhenNearProps {
  /** Kept free until then: about as high as what is drawn. */
  height: number;
  children: ReactNode;
}

/** In a `ScrollArea`: drawn, with all that it loads, once it comes near the screen, and kept from then on. */
export function WhenNear({ height, children }: WhenNearProps) {
  const scrolled = useScrolled();
  const { height: screen } = useWindowDimensions();
  const frame = useRef<View>(null);
  const [isNear, setNear] = useState(!scrolled);
  const look = useCallback(
    () => frame.current?.measureInWindow((_x, top) => top < screen * 1.5 && setNear(true)),
    [screen],
  );
  useEffect(() => {
    if (isNear || !scrolled) return;
    scrolled.add(look);
    return () => {
      scrolled.delete(look);
    };
  }, [isNear, scrolled, look]);

  return isNear ? children : <View ref={frame} onLayout={look} style={{ height }} />;
}
