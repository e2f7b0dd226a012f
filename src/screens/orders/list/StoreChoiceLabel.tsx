import { useRef, useState } from 'react';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { ServiceListBottomSheet } from '@/components/widgets/pickers/ServiceListBottomSheet';
import { isFoundBy } from '@/core/texts';
import { ActionSheet } from '../ActionSheet';
import { NO_STORE, type Store } from '../stores';
import { Pill } from './Pill';
import { type StoreChoice, StoreKind } from './useStoreChoice';

const names = { [StoreKind.service]: 'Servis Depo', [StoreKind.main]: 'Ana Depo' } as const;

/** Chooses between the service's stores and the main store. */
export function StoreChoiceLabel({ choice }: { choice: StoreChoice }) {
  const sheet = useRef<SheetController>(null);
  const [search, setSearch] = useState('');
  const { tedaviGiris: kind, stores, picking, setPicking, choose, pick } = choice;
  const chosen = kind === StoreKind.service || kind === StoreKind.main ? names[kind] : 'Seçiniz';
  return (
    <>
      <Pill text={`Tedavi Giriş: (${chosen})`} onPress={() => sheet.current?.present()} />
      <ActionSheet
        sheetRef={sheet}
        header="Tedavi Giriş"
        actions={([StoreKind.service, StoreKind.main] as const).map((next) => [
          names[next],
          () => void choose(next),
        ])}
      />
      <ServiceListBottomSheet<Store>
        opened={picking}
        onClose={() => setPicking(false)}
        listType="CalismaDepo"
        header="Depo"
        placeholder="Ara"
        emptyText={NO_STORE}
        data={search ? stores.filter(({ adi }) => isFoundBy(adi ?? '', search)) : stores}
        onSearch={setSearch}
        onApplied={([store]) => store && pick(store)}
      />
    </>
  );
}
