/*
 * Shows a base64 PDF by loading the application's own HTML page into a web view and handing the
 * document to its `showPdf`. The steps depend on each other: the page's local address comes first,
 * then the end of its loading, then the injected call. A lost web view sets `loaded` back, so the
 * next load hands the document over again.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebView as WebViewType } from 'react-native-webview';
import { DeviceNote } from './DeviceNote';
import { LastingWebView } from './LastingWebView';

export interface PdfViewProps {
  /** The document as the service sends it, without any prefix. */
  base64: string;
}

/** Shows a PDF document, page under page; fills the place it stands in. Nothing leaves the device. */
export function PdfView({ base64 }: PdfViewProps) {
  const [address, setAddress] = useState<string>();
  const [loaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  const page = useRef<WebViewType>(null);

  useEffect(() => {
    const { pdfPage } = require('./pdfPage/asset') as typeof import('./pdfPage/asset');
    pdfPage()
      .downloadAsync()
      .then(({ localUri }) => (localUri ? setAddress(localUri) : setFailed(true)))
      .catch(() => setFailed(true));
  }, []);

  useEffect(() => {
    // `JSON.stringify` makes the text a quoted literal of the script. A new `base64` goes to the
    // page that already stands, without another load.
    if (loaded) page.current?.injectJavaScript(`showPdf(${JSON.stringify(base64)}); true;`);
  }, [loaded, base64]);

  // Asked before the address, which stays undefined after a failed download and would leave an
  // empty place.
  if (failed) return <DeviceNote text="Belge açılamadı." />;
  if (!address) return <View style={styles.place} />;
  return (
    <LastingWebView
      ref={page}
      source={{ uri: address }}
      style={styles.place}
      allowFileAccess
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url === address}
      onLoadEnd={() => setLoaded(true)}
      onLost={() => setLoaded(false)}
      onError={() => setFailed(true)}
      setDisplayZoomControls={false}
    />
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
