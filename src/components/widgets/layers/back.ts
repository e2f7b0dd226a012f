import { useEffect, useRef } from 'react';
import { takeBackButton } from '@/core/device/backButton';

/** What lies above the screen takes the Back button while it is `open`, so that it never leaves the screen below. */
export function useBackButton(press: () => void, open = true) {
  const latest = useRef(press);
  latest.current = press;
  useEffect(() => (open ? takeBackButton(() => latest.current()) : undefined), [open]);
}
