import { type Ref, useEffect, useRef, useState } from 'react';
import { AppState, View } from 'react-native';
import type { WebViewProps, WebView as WebViewType } from 'react-native-webview';
import { DeviceNote } from './DeviceNote';

interface LastingWebViewProps extends WebViewProps {
  ref?: Ref<WebViewType>;
  /** The page is gone; what it is to begin with next can be prepared. */
  onLost?: () => void;
}

/** A page that is lost again so soon is too large for this phone. */
const TOO_SOON = 10_000;

/**
 * A web view that is never left empty. While the application is in the background, a phone may end the process that
 * draws its pages; the page is then drawn anew once the user is back.
 */
export function LastingWebView({ onLost, ...props }: LastingWebViewProps) {
  const [lost, setLost] = useState(false);
  const [tooLarge, setTooLarge] = useState(false);
  const lostAt = useRef(Number.NEGATIVE_INFINITY);
  useEffect(() => {
    if (!lost) return;
    const drawAnew = () => setLost(AppState.currentState !== 'active');
    drawAnew();
    const watch = AppState.addEventListener('change', drawAnew);
    return () => watch.remove();
  }, [lost]);

  if (tooLarge) return <DeviceNote text="Belge açılamadı." />;
  if (lost) return <View style={props.style} />;
  // Loaded with the first page that shows.
  const { WebView } = require('react-native-webview') as typeof import('react-native-webview');
  const lose = () => {
    onLost?.();
    setLost(true);
    setTooLarge(Date.now() - lostAt.current < TOO_SOON);
    lostAt.current = Date.now();
  };
  return <WebView {...props} onRenderProcessGone={lose} onContentProcessDidTerminate={lose} />;
}
