/*
 * Screen for the patient's own medicines, where a press on save starts a check and the entries go
 * out only once it lets them through. The order is whenSure, then start with the check lines, then
 * list.save from the callback. While that is pending, the save button is disabled and leaving the
 * screen asks first.
 */
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import type { OwnMedicine } from '../entry/KendiIlaclariListesi';
import type { AddedOrderItem } from '../entry/orderDetail';
import { useQuestion } from '../useQuestion';
import { AddedButtons } from './AddedButtons';
import { AddedRows } from './AddedRows';
import { checkLine, ownMedicineLine } from './saveLines';
import { useAddedList } from './useAddedList';
import { useGuidedSave } from './useGuidedSave';

/** The medicines that the patient brought along, of this entry: saved once the service sees no interaction. */
export function EklenenKendiIlaclariListesi() {
  const list = useAddedList<AddedOrderItem<OwnMedicine>>(({ adi }) => adi);
  const navigation = useNavigation();
  const { ask, dialog } = useQuestion();
  // True only while the question about leaving stands open; useGuidedSave is told of it.
  const [leaving, setLeaving] = useState(false);
  const { start, waiting, cancel } = useGuidedSave(() => {
    // Entries can still be removed during the wait, so the list may be empty by now.
    if (list.items.length > 0) list.save(ownMedicineLine);
  }, leaving);
  // The held-back navigation hands over its action. On yes the pending save is cancelled first,
  // then that same action is dispatched again; on no nothing is cancelled.
  usePreventRemove(waiting, async ({ data: { action } }) => {
    setLeaving(true);
    const leaves = await ask('Orderlar henüz kaydedilmedi. Kaydetmeden çıkmak istiyor musunuz?');
    setLeaving(false);
    if (!leaves) return;
    cancel();
    navigation.dispatch(action);
  });
  const lines = async () => {
    const { referralId } = await list.findPlace();
    return list.items.map(({ detayForm }) => checkLine(detayForm, referralId));
  };
  return (
    <Container useScrollView>
      <AddedRows list={list} kind="İlaç" routeCaption="İlaç Kullanım Şekli: " />
      <AddedButtons list={list} onSave={() => list.whenSure(() => start(lines))} disabled={waiting}>
        {waiting && (
          <Label text="Etkileşim kontrolü sürüyor, ardından kaydedilecek." type="small" style={{ flex: 1 }} />
        )}
      </AddedButtons>
      {dialog}
    </Container>
  );
}
