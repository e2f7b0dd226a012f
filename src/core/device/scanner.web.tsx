/*
 * Looks for a code in the live camera picture on a timer, or shows a text field when the browser
 * has no detector or the video has failed. Both ways end in the same `hand` callback, which marks
 * the scanner as read and passes the text to `onCode`. That mark then switches the video request
 * off and, through the effect's clean-up, stops the timer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors } from '@/core/theme/colors';
import { CodeMarker, useFirstCode } from './codeReading';
import { DeviceNote } from './DeviceNote';
import { useLiveVideo } from './liveVideo';
import type { CodeScannerProps } from './scanner';

/**
 * Milliseconds between two looks at the picture, so between six and seven looks a second (1000 /
 * 150).
 */
const PAUSE = 150;

/** Not every browser reads codes, and the types of the language don't know those that do. */
interface BarcodeDetector {
  detect: (picture: HTMLVideoElement) => Promise<{ rawValue: string }[]>;
}
/**
 * Looked up once, when the module loads; undefined where the browser lacks it. The constant can
 * share its name with the interface because types and values have separate namespaces.
 */
const { BarcodeDetector } = globalThis as { BarcodeDetector?: new () => BarcodeDetector };

/** Reads a code with the camera, or lets the user type it where browser or computer can't. */
export function CodeScanner({ onCode, markerColor }: CodeScannerProps) {
  const [read, setRead] = useState(false);
  // The video is asked for only while a detector exists and nothing has been read. Without a
  // detector there is no use for the camera, and the field below is shown instead.
  const { video, state } = useLiveVideo(BarcodeDetector !== undefined && !read);
  // Detected and typed codes both come through here. `setRead` makes the component render again
  // with the video request off and the effect below cleaned up.
  const hand = useFirstCode((text) => {
    setRead(true);
    onCode(text);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new drawing must not restart the timer
  useEffect(() => {
    // Before the video is live there is nothing to detect, and after a read no new timer may
    // start. The check of `BarcodeDetector` also narrows its type for the constructor call below.
    if (state !== 'live' || read || !BarcodeDetector) return;
    const detector = new BarcodeDetector();
    const timer = setInterval(async () => {
      // A missing element or a failed detection counts as an empty list, so `code` is undefined
      // and the next tick simply tries again. With several codes in view the first of the list is
      // taken.
      const [code] = video.current ? await detector.detect(video.current).catch(() => []) : [];
      if (code) hand(code.rawValue);
    }, PAUSE);
    // Runs when `state` or `read` changes and when the component goes away. It stops further
    // ticks, but a detection already under way still finishes.
    return () => clearInterval(timer);
  }, [state, read]);

  if (!BarcodeDetector || state === 'failed') return <CodeField onCode={hand} />;
  return (
    <View style={styles.dark}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
      <CodeMarker color={markerColor} />
    </View>
  );
}

/**
 * Gets `hand` as its `onCode`, so a typed code takes the same path as one from the camera.
 */
function CodeField({ onCode }: CodeScannerProps) {
  const [text, setText] = useState('');
  // Serves both the button and the Enter key, which a hand scanner acting as a keyboard may send
  // after the code. An empty field hands over nothing; other text goes out as typed, without
  // trimming.
  const send = () => text !== '' && onCode(text);
  return (
    <DeviceNote
      text="Bu tarayıcıda kamerayla kod okunamıyor. Kodu elle yazın veya el okuyucusuyla okutun."
      button="Tamam"
      onPress={send}
    >
      <TextInput
        autoFocus
        accessibilityLabel="Barkod"
        placeholder="Barkod"
        placeholderTextColor={colors.SecondaryGray}
        value={text}
        onChangeText={setText}
        onSubmitEditing={send}
        style={styles.field}
      />
    </DeviceNote>
  );
}

const styles = StyleSheet.create({
  dark: { flex: 1, backgroundColor: colors.Black },
  field: {
    minHeight: 56,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: colors.Silver,
    backgroundColor: colors.AliceBlue,
    fontFamily: 'Poppins',
    fontSize: 16,
    color: colors.Jaguar,
  },
});
