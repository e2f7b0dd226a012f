import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { defaultTheme } from '@/core/theme';
import { useBackButton } from './back';
import { useFocusInside } from './focus';
import { Layer } from './layers';

interface FullPageProps {
  name: string;
  /** Also for the phone's back button. */
  onClose: () => void;
  children: ReactNode;
}

/** Covers the whole window, tabs and headers included. */
export const FullPage = (props: FullPageProps) => (
  <Layer level="sheet" onClose={props.onClose}>
    <Page {...props} />
  </Layer>
);

function Page({ name, onClose, children }: FullPageProps) {
  const focusRef = useFocusInside();
  useBackButton(onClose);
  const { top, right, bottom, left } = useContext(SafeAreaInsetsContext) ?? {};
  return (
    <View
      ref={focusRef}
      tabIndex={-1}
      role="dialog"
      accessibilityLabel={name}
      accessibilityViewIsModal
      style={[
        styles.page,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <View style={styles.inside}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: defaultTheme.colors.White, outlineWidth: 0 },
  /** What is placed by its distance from an edge would pass over the page's padding. */
  inside: { flex: 1 },
});
