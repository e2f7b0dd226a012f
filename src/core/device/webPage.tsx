import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { LastingWebView } from './LastingWebView';
import { isWebAddress, pageOf, type RemotePageProps, type WebPageProps } from './pageText';

/** Runs beside the page, not in it: the page's own policy forbids every script. */
const TELL_HEIGHT = `
  new ResizeObserver(() =>
    window.ReactNativeWebView.postMessage(String(Math.ceil(document.documentElement.getBoundingClientRect().height)))
  ).observe(document.documentElement);
  true;`;

/** The page itself doesn't move, so what is wider than the screen moves in an element of its own. */
const movableSideways = (html = '') => `<main style="overflow-x: auto">${html}</main>`;

/** HTML text from the service, as high as its content. Its scripts don't run and its links lead nowhere. */
export function WebPage({ html, css }: WebPageProps) {
  const [height, setHeight] = useState(1);
  return (
    <LastingWebView
      source={{ html: pageOf(movableSideways(html), css) }}
      style={[styles.page, { height }]}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      injectedJavaScript={TELL_HEIGHT}
      onMessage={({ nativeEvent }) => setHeight(Number(nativeEvent.data) || 1)}
      scrollEnabled={false}
      setSupportMultipleWindows={false}
      textZoom={100}
    />
  );
}

/** A page of an image server, which runs its own viewer; fills the place it stands in. */
export function RemotePage({ address }: RemotePageProps) {
  if (!isWebAddress(address)) return null;
  return (
    <LastingWebView
      source={{ uri: address }}
      style={styles.remote}
      // Its cookies and pictures must not wait for the next user. On Android "incognito" would remove the cookies of the
      // whole application now; there the sign-out does it.
      incognito={Platform.OS === 'ios'}
      cacheEnabled={false}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || isWebAddress(url)}
      setSupportMultipleWindows={false}
      scrollEnabled={false}
      overScrollMode="never"
      bounces={false}
      automaticallyAdjustContentInsets
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', width: '100%', backgroundColor: 'transparent' },
  remote: { flex: 1 },
});
