/*
 * Screen for the added directives, built from the shared list, rows and buttons alone. It runs no
 * interaction check: save goes through whenSure straight to list.save. No route caption is passed,
 * so the cards show no route.
 */
import { Container } from '@/components/widgets/layout/Container';
import type { AddedOrderItem } from '../entry/orderDetail';
import type { Directive } from '../entry/TakipDirektifList';
import { AddedButtons } from './AddedButtons';
import { AddedRows } from './AddedRows';
import { directiveLine } from './saveLines';
import { useAddedList } from './useAddedList';

/** The follow-up directives of this entry, saved together. */
export function EklenenTakipDirektifListesi() {
  const list = useAddedList<AddedOrderItem<Directive>>(({ adi }) => adi);
  return (
    <Container useScrollView>
      <AddedRows list={list} kind="Takip Direktif" />
      <AddedButtons list={list} onSave={() => list.whenSure(() => list.save(directiveLine))} />
    </Container>
  );
}
