import type { Ref } from 'react';

/** Pictures may come from anywhere; nothing may run, be sent, or load another page into this one. */
const POLICY = [
  "default-src 'none'",
  'img-src * data: blob:',
  "style-src * 'unsafe-inline'",
  'font-src * data:',
  "form-action 'none'",
  "base-uri 'none'",
].join('; ');

const STYLE = `
  html, body { margin: 0; padding: 0; height: auto; background: transparent; }
  body { font: 14px/1.5 Poppins, Roboto, system-ui, sans-serif; color: #262627; overflow-wrap: anywhere; }
  img, table { max-width: 100% !important; }
  img { height: auto; }
  table { border-collapse: collapse; }
  a { color: inherit; pointer-events: none; }`;

/** A page around HTML that came from outside: the text may be a fragment or a document of its own. */
export const pageOf = (html = '', css = ''): string =>
  `<!doctype html><meta charset="utf-8"><meta http-equiv="Content-Security-Policy" content="${POLICY}">` +
  `<meta name="viewport" content="width=device-width, initial-scale=1"><style>${STYLE}${css}</style>${html}`;

export interface WebPageProps {
  html: string | undefined;
  /** Further style rules, for HTML whose elements need a look of their own. */
  css?: string;
}

export interface RemotePageProps {
  address: string | undefined;
}

export const isWebAddress = (address: string | undefined): address is string =>
  /^https?:\/\//i.test(address ?? '');

/** What the editor's toolbar does to the chosen text. */
export type TextCommand = 'bold' | 'italic' | 'insertUnorderedList' | 'insertOrderedList';

/**
 * A browser that makes a line a list forgets where in it the cursor was, but not which letters were chosen. So the editor
 * chooses the letter before the cursor first.
 */
export const isList = (command: TextCommand) => command.endsWith('List');

export interface HtmlEditorProps {
  ref: Ref<{ run: (command: TextCommand) => void }>;
  /** What it starts with. */
  html: string;
  /** Gets the whole content after every change. */
  onChange: (html: string) => void;
}

/** The explicit body keeps all that is edited in one place, styles included. */
export const editorPageOf = (html: string) =>
  pageOf(
    `<body>${html}`,
    'body { box-sizing: border-box; min-height: 100vh; padding: 12px; outline: none; }',
  );

export const everyChange = { subtree: true, childList: true, characterData: true, attributes: true };
