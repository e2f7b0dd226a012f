/*
 * Offers the order buttons of a record, with their destinations fixed here.
 */
import { OrderButtons } from '@/components/patient/OrderButtons';

export const TabOrder = () => (
  <OrderButtons orders={['EorderList', { step: 1 }]} consumables="DrugAndConsumable" />
);
