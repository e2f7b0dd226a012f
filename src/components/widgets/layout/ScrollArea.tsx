import { createContext, type Ref, useContext, useEffect, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

type Listener = () => void;

const ScrolledContext = createContext<Set<Listener> | undefined>(undefined);

/** The listeners of the scroll area that a widget lies in; none when nothing tells of its scrolling. */
export const useScrolled = () => useContext(ScrolledContext);

interface ScrollAreaProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A scroll view in which long lists draw only the rows on screen, however deep in it they stand. */
export function ScrollArea({ onScroll, onContentSizeChange, children, ...rest }: ScrollAreaProps) {
  const [listeners] = useState(() => new Set<Listener>());
  const [tell] = useState(() => () => {
    for (const listener of listeners) listener();
  });
  // An area that is as high as its content never scrolls itself; the one around it moves its lists.
  const around = useScrolled();
  useEffect(() => {
    around?.add(tell);
    return () => {
      around?.delete(tell);
    };
  }, [around, tell]);
  return (
    <ScrollView
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      {...rest}
      onScroll={(event) => {
        tell();
        onScroll?.(event);
      }}
      onContentSizeChange={(width, height) => {
        tell();
        onContentSizeChange?.(width, height);
      }}
    >
      <ScrolledContext.Provider value={listeners}>{children}</ScrolledContext.Provider>
    </ScrollView>
  );
}
