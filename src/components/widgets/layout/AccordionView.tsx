/*
 * Draws a titled section whose open state belongs to the caller: a press on the header asks for
 * the opposite state through `setIsCollapsed`, and the new `isCollapsed` then changes the arrow,
 * the corners and the sliding body. A ref remembers that a press asked for the change, so that an
 * effect can tell it from a change the owner made by itself. Opening is animated; closing hides
 * the body at once.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { holdUnlessUnderFinger } from '@/core/state/secondPress';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Button } from '../basics/Button';

const { colors } = defaultTheme;

interface AccordionViewProps {
  renderSummary: string;
  renderContent: () => ReactNode;
  isCollapsed: boolean;
  setIsCollapsed: (isCollapsed: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  fill?: string;
  titleColor?: string;
  /** A white body, on a section of another colour. */
  customCollapsStyle?: boolean;
}

/** A section whose header opens and closes its body. The body exists all along, so that its cards load. */
export function AccordionView({
  renderSummary,
  renderContent,
  isCollapsed,
  setIsCollapsed,
  containerStyle,
  fill,
  titleColor = colors.Black,
  customCollapsStyle = false,
}: AccordionViewProps) {
  const frame = useRef<View>(null);
  // A ref and not state: setting it draws nothing, and the effect below reads it once the new
  // state has been drawn.
  const pressed = useRef(false);
  // Runs after the closed section has been drawn. On mounting, or when the owner closes the
  // section without a press, `pressed` is false and nothing is held. The mark is cleared after
  // each change, so that one press counts for one change only.
  useEffect(() => {
    // Nothing but its header is left of it.
    if (isCollapsed && pressed.current) holdUnlessUnderFinger(frame.current);
    pressed.current = false;
  }, [isCollapsed]);
  return (
    <View ref={frame} style={[styles.frame, isCollapsed && styles.closedFrame, containerStyle]}>
      <Button
        type="accordion"
        text={renderSummary}
        onPress={() => {
          pressed.current = true;
          setIsCollapsed(!isCollapsed);
        }}
        style={[styles.header, !isCollapsed && styles.openHeader, fill && { backgroundColor: fill }]}
        textStyle={[styles.title, { color: titleColor }]}
        labelAdditionalProps={{
          rightIcon: isCollapsed ? Icons.IndicatorDown : Icons.IndicatorUp,
          iconSize: 20,
          iconProps: { fill: titleColor },
          containerStyle: styles.label,
        }}
        buttonAdditionalProps={{ 'aria-expanded': !isCollapsed }}
      />
      <Sliding open={!isCollapsed} style={customCollapsStyle && styles.whiteBody}>
        <View style={styles.body}>
          <Drawn draw={renderContent} />
        </View>
      </Sliding>
    </View>
  );
}

/** Keeps the body's state although callers write a new function at each drawing. */
const Drawn = ({ draw }: { draw: () => ReactNode }) => draw();

function Sliding({
  open,
  style,
  children,
}: {
  open: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  // Starts at its end position, so a section that is mounted open stands there without sliding in.
  // The initializer keeps one value for as long as the component is mounted.
  const [shown] = useState(() => new Animated.Value(open ? 1 : 0));
  useEffect(() => {
    const slide = Animated.timing(shown, {
      toValue: open ? 1 : 0,
      duration: open ? 180 : 0,
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start();
    // Stops a slide that is still running when `open` changes or the section unmounts, so that two
    // animations never drive the same value.
    return () => slide.stop();
  }, [open, shown]);
  // One value drives both effects: at 0.5 the body is half transparent and stands 6 above its
  // place.
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [-12, 0] });
  return (
    <Animated.View style={[style, { opacity: shown, transform: [{ translateY }] }, !open && styles.closed]}>
      {children}
    </Animated.View>
  );
}

/** For sections that group cards. */
export const accordionItemStyles = StyleSheet.create({
  itemContainer: { width: '100%', marginBottom: 0, borderWidth: 0.4, backgroundColor: colors.Periwinkle },
});

/**
 * `closed` takes the body out of the layout but leaves it mounted.
 */
const styles = StyleSheet.create({
  frame: {
    width: '90%',
    alignSelf: 'center',
    marginVertical: 10,
    borderWidth: 0.2,
    borderColor: colors.RoyalBlue,
    borderRadius: 14,
    overflow: 'hidden',
  },
  closedFrame: { borderWidth: 0 },
  header: { height: 'auto', minHeight: 50, paddingHorizontal: 10, paddingVertical: 6 },
  openHeader: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  label: { flex: 1 },
  title: { flex: 1 },
  closed: { display: 'none' },
  whiteBody: {
    backgroundColor: colors.White,
    borderBottomLeftRadius: 14,
    borderBottomRightRadius: 14,
  },
  body: { paddingHorizontal: 10, paddingVertical: 6 },
});
