import { useEffect, useState } from 'react';
import { formatDateTime } from '@/core/records/dates';

/** The present moment, kept current while it is on the screen. */
export function useNow() {
  const [now, setNow] = useState(() => formatDateTime());
  useEffect(() => {
    const timer = setInterval(() => setNow(formatDateTime()), 10_000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
