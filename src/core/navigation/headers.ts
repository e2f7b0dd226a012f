/** Texts are keys of the text table or finished texts. */
export type RouteHeader =
  | { kind: 'none' }
  | { kind: 'title'; title: string; fontSize?: number }
  | { kind: 'block'; title: string; subtitle?: string; asWritten?: boolean }
  /** The title that the caller hands over as the parameter `headerTitle`. */
  | { kind: 'param' };

export const title = (text: string, fontSize?: number): RouteHeader => ({
  kind: 'title',
  title: text,
  fontSize,
});

export const block = (text: string, subtitle?: string): RouteHeader => ({
  kind: 'block',
  title: text,
  subtitle,
});

/** A text that is also a key of the text table but shows as it stands. */
export const asWritten = (text: string): RouteHeader => ({ kind: 'block', title: text, asWritten: true });

export const noHeader: RouteHeader = { kind: 'none' };
export const titleParameter: RouteHeader = { kind: 'param' };

interface HeaderTexts {
  title: string;
  subtitle?: string;
}

/** What the header shows, for a route opened with `params`. */
export function headerTexts(header: RouteHeader, params: unknown, t: (key: string) => string): HeaderTexts {
  switch (header.kind) {
    case 'none':
      return { title: '' };
    case 'title':
      return { title: t(header.title) };
    case 'param':
      return { title: String((params as { headerTitle?: string } | undefined)?.headerTitle ?? '') };
    case 'block':
      return {
        title: header.asWritten ? header.title : t(header.title),
        subtitle: header.subtitle && t(header.subtitle),
      };
  }
}
