import { useState } from 'react';

/** What is typed into a form about some doses: for the same ones it is there again, for others the form is empty. */
export function useFormAbout<Values extends object>(empty: Values) {
  const [{ values }, setState] = useState({ ids: [] as readonly number[], values: empty });
  return {
    values,
    edit: (change: Partial<Values>) => setState((now) => ({ ...now, values: { ...now.values, ...change } })),
    /** To be called before the form opens, and after a save with the doses that are left. */
    turnTo: (next: readonly number[]) =>
      setState((now) => {
        const isSame = next.length > 0 && next.every((id) => now.ids.includes(id));
        return { ids: next, values: isSame ? now.values : empty };
      }),
  };
}
