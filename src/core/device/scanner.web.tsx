import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors } from '@/core/theme/colors';
import { CodeMarker, useFirstCode } from './codeReading';
import { DeviceNote } from './DeviceNote';
import type { CodeScannerProps } from './scanner';

const PAUSE = 150;

/** Not every browser reads codes, and the types of the language don't know those that do. */
interface BarcodeDetector {
  detect: (picture: HTMLVideoElement) => Promise<{ rawValue: string }[]>;
}
const { BarcodeDetector } = globalThis as { BarcodeDetector?: new () => BarcodeDetector };

/** Reads a code with the camera, or lets the user type it where browser or computer can't. */
export function CodeScanner({ onCode }: CodeScannerProps) {
  const [byHand, setByHand] = useState(!BarcodeDetector || !navigator.mediaDevices);
  const video = useRef<HTMLVideoElement>(null);
  const hand = useFirstCode(onCode);
  const latest = useRef(hand);
  latest.current = hand;

  useEffect(() => {
    if (byHand || !BarcodeDetector) return;
    const detector = new BarcodeDetector();
    let open = true;
    let stream: MediaStream | undefined;
    const end = () => {
      open = false;
      for (const track of stream?.getTracks() ?? []) track.stop();
    };

    const watch = async () => {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      if (!open || !video.current) return end();
      video.current.srcObject = stream;
      await video.current.play();
      while (open) {
        const [code] = await detector.detect(video.current);
        if (code && open) {
          end();
          latest.current(code.rawValue);
        }
        await new Promise((resolve) => setTimeout(resolve, PAUSE));
      }
    };
    watch().catch(() => {
      if (open) setByHand(true);
      end();
    });
    return end;
  }, [byHand]);

  if (byHand) return <CodeField onCode={hand} />;
  return (
    <View style={styles.dark}>
      <video ref={video} muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
      <CodeMarker />
    </View>
  );
}

function CodeField({ onCode }: CodeScannerProps) {
  const [text, setText] = useState('');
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
    minHeight: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
    fontFamily: 'Poppins',
    fontSize: 16,
    color: colors.Jaguar,
  },
});
