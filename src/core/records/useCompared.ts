import { useRef, useState } from 'react';
import { inDoubt } from './changes';

/**
 * For forms that hold their inputs themselves: `before` is what `laidOver` compares with, and `form` is for `save`, so that
 * the next change goes on from what has been sent. Another `record` begins anew.
 */
export function useCompared<Fields extends object>(
  opened: Fields,
  now: Fields,
  record?: unknown,
  doubted: (before: Fields, sent: Fields) => Fields = inDoubt,
) {
  const [sent, setSent] = useState<{ record: unknown; before: Fields }>();
  const before = sent && sent.record === record ? sent.before : opened;
  const latest = useRef({ before, now, record, doubted });
  latest.current = { before, now, record, doubted };
  const [form] = useState(() => ({
    saved: () => setSent({ record: latest.current.record, before: latest.current.now }),
    maybeSaved: () =>
      setSent({
        record: latest.current.record,
        before: latest.current.doubted(latest.current.before, latest.current.now),
      }),
  }));
  return { before, form };
}
