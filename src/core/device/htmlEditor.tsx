/*
 * Turns a web view into an editor: the injected script makes the body editable and posts its whole
 * inner HTML after changes, while toolbar commands go the other way as injected calls of `run`.
 * The newest text is kept beside the page, so that a lost web view starts again from it and not
 * from the first `html`.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import type { WebView as WebViewType } from 'react-native-webview';
import { LastingWebView } from './LastingWebView';
import { editorPageOf, everyChange, type HtmlEditorProps, isList } from './pageText';

/** Runs beside the page, whose own policy forbids every script. */
const START = `
  function run(command, isList) {
    const cursor = getSelection();
    const isBehindLetter =
      isList && cursor.isCollapsed && cursor.anchorOffset > 0 && cursor.anchorNode.nodeType === Node.TEXT_NODE;
    if (isBehindLetter) cursor.modify('extend', 'backward', 'character');
    document.execCommand(command);
    if (isBehindLetter) cursor.collapseToEnd();
  }
  document.body.contentEditable = true;
  new MutationObserver(() => window.ReactNativeWebView.postMessage(document.body.innerHTML))
    .observe(document.body, ${JSON.stringify(everyChange)});
  document.body.focus();
  true;`;

/** Edits HTML text in place. Nothing in it runs. */
export function HtmlEditor({ ref, html, onChange }: HtmlEditorProps) {
  const view = useRef<WebViewType>(null);
  const text = useRef(html);
  // Built once: a source that followed the typing would load the page anew and lose the cursor.
  const [page, setPage] = useState(() => editorPageOf(html));
  useImperativeHandle(
    ref,
    () => ({
      // The page can't reach `isList`, so its answer goes along, as in `run('bold', false);
      // true;`.
      run: (command) => view.current?.injectJavaScript(`run('${command}', ${isList(command)}); true;`),
    }),
    [],
  );
  return (
    <LastingWebView
      ref={view}
      source={{ html: page }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:')}
      injectedJavaScript={START}
      onMessage={({ nativeEvent }) => {
        // A ref, because keeping the text for `onLost` needs no new render.
        text.current = nativeEvent.data;
        onChange(nativeEvent.data);
      }}
      onLost={() => setPage(editorPageOf(text.current))}
      keyboardDisplayRequiresUserAction={false}
      hideKeyboardAccessoryView
      nestedScrollEnabled
      setSupportMultipleWindows={false}
      textZoom={100}
    />
  );
}
