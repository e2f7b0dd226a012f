import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { setKanGrubu } from '@/core/state/enumState';
import { store } from '@/core/state/store';

/** Loads the blood groups into the store; after a failure those already there stay. Never rejects. */
export const kanGrubuApi = (): Promise<void> =>
  HttpClient.Get<EnumItem[]>('system/list/enumByTypeCoreTag/KanGrubu').then(
    ({ data }) => {
      store.dispatch(setKanGrubu(data.data));
    },
    () => undefined,
  );
