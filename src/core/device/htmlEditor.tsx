import { useImperativeHandle, useRef, useState } from 'react';
import type { WebView as WebViewType } from 'react-native-webview';
import { editorPageOf, everyChange, type HtmlEditorProps } from './pageText';

// Loaded with the first editor that shows.
const webView = () => (require('react-native-webview') as typeof import('react-native-webview')).WebView;

/** Runs beside the page, whose own policy forbids every script. */
const START = `
  document.body.contentEditable = true;
  new MutationObserver(() => window.ReactNativeWebView.postMessage(document.body.innerHTML))
    .observe(document.body, ${JSON.stringify(everyChange)});
  document.body.focus();
  true;`;

/** Edits HTML text in place. Nothing in it runs. */
export function HtmlEditor({ ref, html, onChange }: HtmlEditorProps) {
  const WebView = webView();
  const view = useRef<WebViewType>(null);
  const [page] = useState(() => editorPageOf(html));
  useImperativeHandle(
    ref,
    () => ({
      run: (command) => view.current?.injectJavaScript(`document.execCommand('${command}'); true;`),
    }),
    [],
  );
  return (
    <WebView
      ref={view}
      source={{ html: page }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || url.startsWith('data:')}
      injectedJavaScript={START}
      onMessage={({ nativeEvent }) => onChange(nativeEvent.data)}
      keyboardDisplayRequiresUserAction={false}
      hideKeyboardAccessoryView
      nestedScrollEnabled
      setSupportMultipleWindows={false}
      textZoom={100}
    />
  );
}
