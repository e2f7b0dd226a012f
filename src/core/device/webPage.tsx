import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isWebAddress, pageOf, type RemotePageProps, type WebPageProps } from './pageText';

// Loaded with the first page that shows.
const webView = () => (require('react-native-webview') as typeof import('react-native-webview')).WebView;

/** Runs beside the page, not in it: the page's own policy forbids every script. */
const TELL_HEIGHT = `
  new ResizeObserver(() =>
    window.ReactNativeWebView.postMessage(String(Math.ceil(document.documentElement.getBoundingClientRect().height)))
  ).observe(document.documentElement);
  true;`;

/** HTML text from the service, as high as its content. Its scripts don't run and its links lead nowhere. */
export function WebPage({ html, css }: WebPageProps) {
  const WebView = webView();
  const [height, setHeight] = useState(1);
  return (
    <WebView
      source={{ html: pageOf(html, css) }}
      style={[styles.page, { height }]}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || url.startsWith('data:')}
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
  const WebView = webView();
  if (!isWebAddress(address)) return null;
  return (
    <WebView
      source={{ uri: address }}
      style={styles.remote}
      // Its cookies and pictures must not wait for the next user.
      incognito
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
