import { useState } from 'react';
import { holdSecondPress } from '@/core/state/secondPress';

/** Of several sections one can be open. What opens another closes it, and moves those below it up under the finger. */
export function useOneOpen<Id extends number | string = number>() {
  const [openId, setOpenId] = useState<Id>();
  return {
    opening: (id: Id | undefined) => {
      const open = id !== undefined && id === openId;
      const toggle = () => {
        if (openId !== undefined && !open) holdSecondPress();
        setOpenId(open ? undefined : id);
      };
      return { open, toggle };
    },
    close: () => setOpenId(undefined),
  };
}
