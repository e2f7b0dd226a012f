/** Texts are keys of the text table or finished texts. */
export type RouteHeader =
  | { kind: 'none' }
  | { kind: 'title'; title: string; subtitle?: string; asWritten?: boolean }
  /** The title that the caller hands over as the parameter `headerTitle`; without one, `otherwise`. */
  | { kind: 'param'; otherwise?: string };

export const title = (text: string): RouteHeader => ({ kind: 'title', title: text });

/** A title, with a smaller line below it. */
export const block = (text: string, subtitle?: string): RouteHeader => ({
  kind: 'title',
  title: text,
  subtitle,
});

/** A text that is also a key of the text table but shows as it stands. */
export const asWritten = (text: string): RouteHeader => ({ kind: 'title', title: text, asWritten: true });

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
    case 'param':
      return {
        title: (params as { headerTitle?: string } | undefined)?.headerTitle ?? header.otherwise ?? '',
      };
    case 'title':
      return {
        title: header.asWritten ? header.title : t(header.title),
        subtitle: header.subtitle && t(header.subtitle),
      };
  }
}
