import { store } from '@/core/state/store';
import { fakeService } from '@/testing/fakeService';
import { deleteOrders, stopFormerOrders, stopOrders } from './orderActions';

test.each([stopOrders, deleteOrders, stopFormerOrders])(
  '%p sends nothing when an order lacks its id',
  async (change) => {
    const { sent } = fakeService({});
    const reloads = { reload: () => undefined, refused: () => undefined, loadRunning: async () => [] };
    expect(await change([7, undefined as unknown as number], reloads)).toBe(false);
    expect(sent).toEqual([]);
    expect(JSON.stringify(store.getState().appState)).toContain('Kayıt henüz yüklenmedi');
  },
);
