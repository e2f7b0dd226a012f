import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Container } from '@/components/Container';
import { Label } from '@/components/Label';
import { APP_VERSION } from '@/core/deployment';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Logo } from './Logo';

interface Props {
  /** The line under the greeting. */
  description: string;
  children: ReactNode;
  /** Without it no version stands at the foot. */
  onVersionPress?: () => void;
  showVersion?: boolean;
  extraScrollHeight?: number;
}

/** What the screens before sign-in have in common. */
export function SignedOutFrame({
  description,
  children,
  onVersionPress,
  showVersion,
  extraScrollHeight,
}: Props) {
  return (
    <View style={styles.screen}>
      <View style={[styles.cloud, styles.upper]} />
      <View style={[styles.cloud, styles.lower]} />
      <Container
        useKeyboardAware
        extraScrollHeight={extraScrollHeight}
        contentContainerStyle={styles.content}
      >
        <View style={styles.column}>
          <Logo height={80} />
          <Label text={t('Welcome')} type="smallHeader" containerStyle={styles.centred} />
          <Label text={description} type="small" style={styles.description} containerStyle={styles.centred} />
          {children}
          {showVersion && (
            <Pressable style={styles.version} onPress={onVersionPress} disabled={!onVersionPress} hitSlop={8}>
              <Label text={APP_VERSION} type="small" style={{ color: defaultTheme.colors.Gray72 }} />
            </Pressable>
          )}
        </View>
      </Container>
    </View>
  );
}

const cloud = defaultTheme.colors.LightBlue;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: defaultTheme.colors.White },
  cloud: { position: 'absolute', width: 420, height: 420, borderRadius: 210, backgroundColor: cloud },
  upper: { top: -210, right: -160 },
  lower: { bottom: -260, left: -200 },
  content: { justifyContent: 'center', paddingHorizontal: 24 },
  column: { width: '100%', maxWidth: 440, alignSelf: 'center', gap: 6 },
  centred: { justifyContent: 'center' },
  description: { textAlign: 'center', marginBottom: 10 },
  version: { alignSelf: 'center', minHeight: 44, justifyContent: 'center' },
});
