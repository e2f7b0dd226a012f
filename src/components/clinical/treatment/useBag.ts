import { useState } from 'react';
import { useFresh } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { type Bag, bagCode, readBagCode } from '@/core/treatment/bagCode';

/**
 * The medication bag at the bedside. Only one of this patient is taken: the code of another's is refused, and the
 * field goes back to the bag whose doses are shown.
 */
export function useBag<Dose>(
  islemNo: string | undefined,
  loadDoses: (bag: Bag) => Promise<Dose[] | null | undefined>,
) {
  const [text, setText] = useState('');
  const [bag, setBag] = useState<Bag>();
  const { data, round, loading, failure, reload } = useLoad(
    async () => (await loadDoses(bag as Bag)) ?? [],
    [islemNo, bag, loadDoses],
    { ready: bag !== undefined },
  );
  useFresh(reload);

  /** Takes a code that was read or typed: nothing happens while it isn't whole. */
  const posetCheck = (typed: string) => {
    const code = typed.toUpperCase();
    setText(code);
    const next = readBagCode(code.trim());
    if (!next) return;
    if (next.process !== islemNo) {
      notice('Uyarı', 'Poşet Barkodundaki işlem no bilgisi ile İşlem Numarası örtüşmüyor.');
      setText(bag ? bagCode(bag) : '');
    } else if (next.group === bag?.group) void reload();
    else setBag(next);
  };

  return { text, setText, posetCheck, bag, doses: data, round, loading, failure, reload };
}
