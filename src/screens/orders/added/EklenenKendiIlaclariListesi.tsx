import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { usePatientState } from '@/core/state/openPatient';
import type { OwnMedicine } from '../entry/KendiIlaclariListesi';
import type { AddedOrderItem } from '../entry/orderDetail';
import { unitOf } from '../stores';
import { AddedButtons } from './AddedButtons';
import { AddedRows } from './AddedRows';
import { checkLine, ownMedicineLine } from './saveLines';
import { useAddedList } from './useAddedList';
import { useGuidedSave } from './useGuidedSave';

/** The medicines that the patient brought along, of this entry: saved once the service sees no interaction. */
export function EklenenKendiIlaclariListesi() {
  const list = useAddedList<AddedOrderItem<OwnMedicine>>(({ adi }) => adi);
  const unitId = usePatientState(unitOf);
  const { start, waiting } = useGuidedSave(() => {
    if (list.items.length > 0) list.save((medicine, place) => ownMedicineLine(medicine, place, unitId));
  });
  return (
    <Container useScrollView>
      <AddedRows list={list} kind="İlaç" routeCaption="İlaç Kullanım Şekli: " />
      <AddedButtons
        list={list}
        onSave={() => {
          if (list.mayBeSaved())
            void start(list.items.map(({ detayForm }) => checkLine(detayForm, list.referralId)));
        }}
        disabled={waiting}
      >
        {waiting && (
          <Label text="Etkileşim kontrolü sürüyor, ardından kaydedilecek." type="small" style={{ flex: 1 }} />
        )}
      </AddedButtons>
    </Container>
  );
}
