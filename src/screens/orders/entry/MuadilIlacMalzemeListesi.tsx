/*
 * Lists the equivalents that the calling screen hands over and takes orders of them into the
 * collection that screen had already begun. `useDrugEntry` receives those earlier orders, the
 * planned day and the id of the unit's service store. A chosen row passes two checks here before
 * `drugEntry.order` takes over, and the button at the end carries the whole collection on to the
 * list of added drugs.
 */
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { usePatientState } from '@/core/state/openPatient';
import type { AddedOrders } from '../addedOrders';
import { getDepoInfo, storeId } from '../stores';
import { DrugPages } from './DrugPages';
import type { EquipmentRow } from './drugChecks';
import { EntryRows, HandOver } from './EntryRows';
import { equipmentLines } from './equipments';
import { durationField } from './OrderDetailSheet';
import type { AddedOrderItem } from './orderDetail';
import { useDrugEntry } from './useDrugEntry';
import { useOrderDays } from './useOrderDays';

interface Params {
  /** The registered equivalents of a drug that has run out. */
  muadilList: EquipmentRow[];
  /** What has been added on the search screen, which what is added here joins. */
  orders: AddedOrders<AddedOrderItem<EquipmentRow>>;
  plannedDay: string;
  yeri: number;
  step: number;
}

/** Takes orders of a drug's equivalents. */
export function MuadilIlacMalzemeListesi() {
  const { muadilList = [], orders, plannedDay, yeri, step } = useParams<Params>();
  // Decides two things below: whether the page gets a title of its own, and which list of added
  // drugs comes next.
  const isPolyclinic = step === 2;
  const days = useOrderDays(plannedDay);
  const unitId = usePatientState(({ clinicRecord }) => clinicRecord.klinik?.birimSevk?.birim?.id);
  // The `!` holds only because `ready` keeps the request back until the unit is known.
  const { data: store } = useLoad(() => getDepoInfo(unitId!, 'ServisDepo'), [unitId], {
    ready: unitId !== undefined,
  });
  const drugEntry = useDrugEntry({ plannedDay: days.planned, handedOver: orders, depotId: storeId(store) });
  const { entry } = drugEntry;

  const isEquivalent = ({ id }: EquipmentRow) => muadilList.some((one) => one.id === id);
  // Looks for the same `stokId` only among added rows that aren't in this list. With ids 5 and 6
  // listed and a row of id 9 and stock 70 added before, choosing id 5 of stock 70 is refused. Had
  // id 5 itself been added, it would go on to `drugEntry.order`. Only a `kalan` of exactly 0
  // refuses; a row without the member passes.
  const onSelectItem = (drug: EquipmentRow) => {
    if (drug.kalan === 0) nativeAlert('Hata', 'Kalan 0 olan stok için order verilemez!');
    else if (entry.added.some((other) => !isEquivalent(other) && other.stokId === drug.stokId))
      nativeAlert('Hata', 'Aynı ilaçtan birden fazla ekleme yapılamaz');
    else void drugEntry.order(drug);
  };

  // The rows come from the parameters, so there is nothing to retry. They are matched with added
  // equivalents only, while the button counts every added order: with two from the search and one
  // from here it shows 3.
  return (
    <DrugPages
      drugEntry={drugEntry}
      days={days}
      amountTitle="Doz Miktarı"
      title={isPolyclinic ? undefined : 'Muadil İlaç ve Malzeme Listesi'}
      duration={[durationField]}
    >
      <EntryRows
        entry={entry}
        rows={muadilList}
        added={entry.added.filter(isEquivalent)}
        onRetry={undefined}
        title={({ stokAdi = '' }) => ['Stok Adı: ', stokAdi]}
        lines={(drug) => equipmentLines(drug, ['Stok Kod: ', 'Depo Adı: '])}
        onOrder={onSelectItem}
      />
      <HandOver
        text="Eklenen İlaç Sarf Listesi"
        count={entry.added.length}
        onPress={() =>
          navigate(isPolyclinic ? 'EklenenIlacSarfListesiPoliklinik' : 'EklenenIlacSarfListesi', {
            orders: entry.orders,
            yeri,
            step,
          })
        }
      />
    </DrugPages>
  );
}
