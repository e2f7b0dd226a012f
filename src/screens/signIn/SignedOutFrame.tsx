/*
 * Lays out a screen shown before sign-in: two pale circles behind a centred column of logo,
 * greeting, description and the screen's own children. It holds no state; optional props add the
 * version at the foot and decide whether it can be pressed.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { APP_VERSION } from '@/core/deployment';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Logo } from './Logo';

interface Props {
  /** The line under the greeting. */
  description: string;
  children: ReactNode;
  showVersion?: boolean;
  /**
   * Without it the version is mere text: the press is disabled and the button role left out, so a
   * screen reader announces no button.
   */
  onVersionPress?: () => void;
  extraScrollHeight?: number;
}

/** What the screens before sign-in have in common. */
export function SignedOutFrame({
  description,
  children,
  showVersion,
  onVersionPress,
  extraScrollHeight,
}: Props) {
  // The circles come before the column, so that they are drawn behind it.
  return (
    <Container useKeyboardAware extraScrollHeight={extraScrollHeight} contentContainerStyle={styles.content}>
      <View style={[styles.cloud, styles.upper]} />
      <View style={[styles.cloud, styles.lower]} />
      <View style={styles.column}>
        <Logo height={80} />
        <Label text={t('Welcome')} type="smallHeader" containerStyle={styles.centred} />
        <Label text={description} type="small" style={styles.description} containerStyle={styles.centred} />
        {children}
        {showVersion && (
          <Pressable
            style={styles.version}
            onPress={onVersionPress}
            disabled={!onVersionPress}
            accessibilityRole={onVersionPress && 'button'}
          >
            <Label text={APP_VERSION} type="small" style={styles.versionText} />
          </Pressable>
        )}
      </View>
    </Container>
  );
}

const { LightBlue, Gray72 } = defaultTheme.colors;

/**
 * A radius of 210 on a side of 420 makes each cloud a circle. The upper one starts 230 above the
 * edge and so shows its lowest 190 points; `overflow` cuts off the rest.
 */
const styles = StyleSheet.create({
  content: { justifyContent: 'center', paddingHorizontal: 24, overflow: 'hidden' },
  cloud: { position: 'absolute', width: 420, height: 420, borderRadius: 210, backgroundColor: LightBlue },
  upper: { top: -230, right: -170 },
  lower: { bottom: -270, left: -210 },
  column: { width: '100%', maxWidth: 440, alignSelf: 'center', gap: 6 },
  centred: { justifyContent: 'center' },
  description: { textAlign: 'center', marginBottom: 10 },
  version: {
    alignSelf: 'center',
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  versionText: { color: Gray72 },
});
