/*
 * Edits HTML in an iframe whose sandbox withholds scripts but keeps the origin, so the code here
 * reaches into the document and works on it directly. Each load makes the body editable and sets
 * an observer that reports the whole content; `run` carries out the toolbar's commands.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { editorPageOf, everyChange, type HtmlEditorProps, isList } from './pageText';
import { prepareTextFrame } from './textFrame';

/** Edits HTML text in place. Nothing in it runs. */
export function HtmlEditor({ ref, html, onChange }: HtmlEditorProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const observer = useRef<MutationObserver>(undefined);
  const [page] = useState(() => editorPageOf(html));
  const latest = useRef(onChange);
  latest.current = onChange;

  useEffect(() => () => observer.current?.disconnect(), []);
  useImperativeHandle(
    ref,
    () => ({
      run(command) {
        const page = frame.current?.contentWindow;
        // A press on the toolbar may have taken the focus out of the frame.
        page?.focus();
        const cursor = page?.getSelection();
        const isBehindLetter =
          isList(command) &&
          cursor?.isCollapsed &&
          cursor.anchorOffset > 0 &&
          cursor.anchorNode?.nodeType === Node.TEXT_NODE;
        // With the cursor at offset 4 of "Ateş", this selects offsets 3 to 4; collapsing to the
        // end afterwards puts the cursor behind the letter again.
        if (isBehindLetter) cursor.modify('extend', 'backward', 'character');
        page?.document.execCommand(command);
        if (isBehindLetter) cursor.collapseToEnd();
      },
    }),
    [],
  );

  const start = () => {
    const body = frame.current?.contentDocument?.body;
    if (!frame.current || !body) return;
    prepareTextFrame(frame.current);
    body.contentEditable = 'true';
    body.focus();
    observer.current?.disconnect();
    // The observer outlives renders, so it reads the newest `onChange` through the ref.
    observer.current = new MutationObserver(() => latest.current(body.innerHTML));
    observer.current.observe(body, everyChange);
  };

  return (
    <iframe
      ref={frame}
      title="Metin düzenleyici"
      sandbox="allow-same-origin"
      srcDoc={page}
      onLoad={start}
      style={{ border: 0, flex: 1, width: '100%' }}
    />
  );
}
