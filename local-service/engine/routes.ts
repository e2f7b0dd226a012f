/** Finds what answers a path: fixed paths at once, those with ":names" by comparing segments. */

interface Pattern<T> {
  segments: string[];
  target: T;
}

const segmentsOf = (path: string) => path.replace(/^\/+/, '').split('/');

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    // Malformed escapes such as a lone "%" make the decoding throw; the segment is then passed on
    // as it came.
    return text;
  }
};

/**
 * Returns an empty record for a pattern that fits without parameters, and undefined only when it
 * doesn't fit.
 */
function paramsOf(pattern: string[], segments: string[]): Record<string, string> | undefined {
  if (pattern.length !== segments.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, expected] of pattern.entries()) {
    const segment = segments[index] as string;
    if (expected.startsWith(':')) params[expected.slice(1)] = decoded(segment);
    else if (expected !== segment) return undefined;
  }
  return params;
}

export class Routes<T> {
  private readonly fixed = new Map<string, T>();
  private readonly patterns: Pattern<T>[] = [];

  /** Returns what stood there before. */
  add(method: string, path: string, target: T): T | undefined {
    // The method is simply the first segment, so the same path can have a target for each method.
    const segments = [method, ...segmentsOf(path)];
    const key = segments.join('/');
    if (!path.includes(':')) {
      const former = this.fixed.get(key);
      // The first target stays; a later one for the same path is not entered, and the caller
      // learns of it by the return value.
      if (!former) this.fixed.set(key, target);
      return former;
    }
    // Names of parameters don't count: "item/:id" and "item/:no" match the same paths and collide.
    const shape = (parts: string[]) => parts.map((part) => (part.startsWith(':') ? ':' : part)).join('/');
    const former = this.patterns.find((pattern) => shape(pattern.segments) === shape(segments));
    if (!former) this.patterns.push({ segments, target });
    return former?.target;
  }

  find(method: string, path: string): { target: T; params: Record<string, string> } | undefined {
    const segments = [method, ...segmentsOf(path)];
    // A closing slash is either nothing or an empty last parameter.
    const short = segments.at(-1) === '' ? segments.slice(0, -1) : undefined;
    for (const candidate of short ? [short, segments] : [segments]) {
      const target = this.fixed.get(candidate.join('/'));
      if (target) return { target, params: {} };
    }
    // The order is the reverse of the one for fixed paths: "item/" first fits "item/:id" with an
    // empty id, and only then a pattern one segment shorter. Among patterns the one added first
    // wins.
    for (const candidate of short ? [segments, short] : [segments]) {
      for (const pattern of this.patterns) {
        const params = paramsOf(pattern.segments, candidate);
        if (params) return { target: pattern.target, params };
      }
    }
    return undefined;
  }
}
