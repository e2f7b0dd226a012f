/*
 * Shows a sheet that its caller opens and closes through a ref. The state goes from closed to
 * open, then over closing back to closed, and nothing is drawn while it is closed. Sheet follows
 * with one animated value and reports the end of the way down, and only then is the layer removed
 * and the caller told. Beside the state, a ref keeps what was asked for last, so that a slide that
 * ends late can't remove a sheet that is wanted again.
 */
import {
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { defaultTheme, useIsLow } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../basics/Label';
import { Spinner } from '../basics/Spinner';
import { KeyboardScrollArea } from '../layout/KeyboardScrollArea';
import { useKeyboardInset } from '../layout/keyboard';
import { useBackButton } from './back';
import { ErrorBoundary } from './ErrorBoundary';
import { useFocusInside } from './focus';
import { Layer } from './layers';

const { colors } = defaultTheme;

export interface SheetController {
  present(): void;
  close(): void;
  dismiss(): void;
}

export type SheetRef = RefObject<SheetController | null>;

export interface BottomSheetProps {
  sheetRef: SheetRef;
  header?: string;
  renderContent: () => ReactNode;
  renderFooter?: () => ReactNode;
  /** In points, or as a percentage of the screen's height. */
  bottomSheetHeight?: number | `${number}%`;
  /**
   * Lays a spinner over the whole sheet, close button included, and leaves Back without effect.
   * The caller can still close it through the ref.
   */
  loading?: boolean;
  /** False for content that scrolls by itself, such as a long list. */
  useScrollView?: boolean;
  /**
   * Comes after the sheet has slid away, not when close() is called. It comes as well when the
   * layer itself asks to be closed.
   */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
}

/** The one bottom sheet: closed by its close button, Back or its caller, never by a drag or a tap beside it. */
export function CustomBottomSheetNew({
  sheetRef,
  renderContent,
  renderFooter,
  onClose,
  ...frame
}: BottomSheetProps) {
  // 'closing' keeps the sheet mounted while it slides down; going straight to 'closed' would make
  // it vanish at once.
  const [state, setState] = useState<'closed' | 'open' | 'closing'>('closed');
  // Opened again just as it has slid away, a sheet stays: the state of that moment is still the old one.
  const wanted = useRef(false);
  /** What was entered before it was closed goes, also when it hasn't slid away yet. */
  const [opening, setOpening] = useState(0);
  // Built once, as it touches only refs and state setters. It stands above the early return, so
  // present() is there while nothing is drawn.
  useImperativeHandle(sheetRef, () => {
    const present = () => {
      // A sheet that is already wanted keeps its number, and with it what was typed. After close()
      // the next present() raises it, say from 1 to 2, and the new key on Sheet mounts everything
      // afresh, even in the middle of the slide.
      if (!wanted.current) setOpening((before) => before + 1);
      wanted.current = true;
      setState('open');
    };
    const close = () => {
      wanted.current = false;
      // Only an open sheet may start closing. A closed one would otherwise be drawn just to slide
      // away, and call onClose without having been opened.
      setState((now) => (now === 'open' ? 'closing' : now));
    };
    // Both names do the same: they start the slide down and don't wait for its end.
    return { present, close, dismiss: close };
  }, []);
  if (state === 'closed') return null;
  // Both ways out end here: the finished slide and the layer's own onClose, which skips the slide.
  const closed = () => {
    setState('closed');
    onClose?.();
  };
  return (
    <Layer level="sheet" open={state === 'open'} onClose={closed}>
      <Sheet
        key={opening}
        {...frame}
        open={state === 'open'}
        content={
          <ErrorBoundary>
            <Drawn by={renderContent} />
          </ErrorBoundary>
        }
        footer={renderFooter && <View style={styles.footer}>{renderFooter()}</View>}
        onClosePress={() => sheetRef.current?.close()}
        onClosed={() => {
          if (!wanted.current) closed();
        }}
      />
    </Layer>
  );
}

/** So that what throws while the content is put together takes the content down, not the screen. */
const Drawn = ({ by }: { by: () => ReactNode }) => by();

interface SheetProps
  extends Omit<BottomSheetProps, 'sheetRef' | 'renderContent' | 'renderFooter' | 'onClose'> {
  open: boolean;
  content: ReactNode;
  footer: ReactNode;
  onClosePress: () => void;
  onClosed: () => void;
}

/** A share of a low window, as of a phone held sideways, would leave no room between title and footer. */
const pointsOf = (wanted: number | `${number}%`, window: number) =>
  typeof wanted === 'number' ? wanted : Math.max(340, (Number.parseFloat(wanted) / 100) * window);

function Sheet({
  open,
  content,
  footer,
  onClosePress,
  onClosed,
  header,
  bottomSheetHeight = '80%',
  loading = false,
  useScrollView = true,
  containerStyle,
  headerStyle,
}: SheetProps) {
  // 0 is a full window height below its place, 1 is in place. The backdrop's opacity and the
  // sheet's position both hang on it, so they can't drift apart. A new key starts again from 0.
  const risen = useRef(new Animated.Value(0)).current;
  const focusRef = useFocusInside();
  const contentId = useId();
  // While loading, Back is still taken but does nothing, so it doesn't leave the screen below
  // either. Once the sheet is closing, Back is given up.
  useBackButton(() => !loading && onClosePress(), open);
  const keyboard = useKeyboardInset();
  // 0 where no provider lies above. The padding is dropped while the keyboard is up, since the
  // room around the sheet then already ends above the keyboard.
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  // Serves as the way to slide and as the measure for percentages. In a window of 800 points '80%'
  // gives 640; in one of 360 it gives 288, which pointsOf raises to 340.
  const { height } = useWindowDimensions();
  const isLow = useIsLow();
  // The caller passes a new function with each render. As a dependency of the effect it would stop
  // and restart the slide each time, so the effect reads the newest one from here.
  const closed = useRef(onClosed);
  closed.current = onClosed;

  useEffect(() => {
    const move = Animated.timing(risen, {
      toValue: open ? 1 : 0,
      duration: 200,
      useNativeDriver: Platform.OS !== 'web',
    });
    // `finished` is false when stop() has broken the slide off, as on opening again or unmounting,
    // so only a sheet that is all the way down reports itself closed.
    move.start(({ finished }) => {
      if (finished && !open) closed.current();
    });
    return () => move.stop();
  }, [open, risen]);

  return (
    // While it slides away, a second press of its button must not send again.
    <View
      ref={keyboard.ref}
      pointerEvents={open ? 'auto' : 'none'}
      style={[styles.room, { paddingBottom: keyboard.inset }]}
    >
      <Animated.View style={[styles.backdrop, { opacity: risen }]} />
      <Animated.View
        ref={focusRef}
        tabIndex={-1}
        accessibilityRole="combobox"
        aria-expanded={open}
        aria-controls={contentId}
        accessibilityLabel={header || 'Seçiniz'}
        accessibilityViewIsModal
        style={[
          styles.sheet,
          { height: pointsOf(bottomSheetHeight, height), paddingBottom: keyboard.inset ? 0 : bottom },
          {
            transform: [{ translateY: risen.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }],
          },
        ]}
      >
        <View id={contentId} style={[styles.content, containerStyle]}>
          <View style={[styles.header, isLow && styles.lowHeader, headerStyle]}>
            <Label text={header} type="descriptionBold" numberOfLines={2} containerStyle={styles.title} />
            <Pressable
              style={styles.closePlace}
              onPress={onClosePress}
              accessibilityRole="button"
              accessibilityLabel="Kapat"
            >
              <View style={styles.close}>
                <Icons.Close width={14} height={14} fill={colors.Jaguar} />
              </View>
            </Pressable>
          </View>
          {useScrollView ? (
            <KeyboardScrollArea
              inset={keyboard.inset}
              style={styles.fill}
              contentContainerStyle={styles.scrolled}
              showsVerticalScrollIndicator={false}
              bounces={false}
            >
              {content}
            </KeyboardScrollArea>
          ) : (
            <View style={styles.fill}>{content}</View>
          )}
        </View>
        {footer}
        {loading && (
          <View style={styles.busy}>
            <Spinner size="large" color={colors.White} />
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The close button's padding of 7 makes 44 by 44 points to press around a circle of 30, and the
 * margin of -7 keeps the header's layout as if it were 30. A low window gets 26 points back from
 * the header: 10 above it and 16 below. The sheet has no outline because it can take the focus
 * itself in a browser.
 */
const styles = StyleSheet.create({
  room: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    width: '100%',
    maxWidth: 800,
    maxHeight: '95%',
    backgroundColor: colors.White,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    overflow: 'hidden',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  content: { flex: 1, paddingHorizontal: 24, paddingTop: 20, backgroundColor: colors.White },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 30, marginBottom: 24, gap: 12 },
  lowHeader: { marginTop: -10, marginBottom: 8 },
  title: { flex: 1 },
  closePlace: { padding: 7, margin: -7 },
  close: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.LightBlue,
  },
  fill: { flex: 1 },
  scrolled: { paddingBottom: 48 },
  footer: { backgroundColor: colors.White, paddingHorizontal: 24, paddingVertical: 5 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
