/*
 * Tests how `useExamined` merges measures that arrive late with the record it started from and
 * with typing in between. `later` holds the answer back, which fixes that order.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeService, later } from '@/testing/fakeService';
import { useExamined } from './useExamined';

const FINDINGS = 'polyclinic/get/digerIslemBirimSevkListesi/7';
const record = { poliklinik: { id: 9, boy: 170, kilo: 60 }, birimSevk: { id: 7, kabul: 1 } };

test('the newest measures replace the record’s, but nothing that was typed meanwhile', async () => {
  openPatientOf('HomeTab').write({ patient: { hastaGelis: { hasta: { id: 3 } } } });
  const slow = later<unknown>();
  fakeService({ [FINDINGS]: slow.promise });
  const { result } = renderHook(() => useExamined(record), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  // Worked out from the record while the findings are pending: 60 / 1.70² = 20.76.
  expect(result.current.examined).toMatchObject({ boy: 170, kilo: 60, vki: '20.76' });

  act(() => result.current.change({ boy: 180 }));
  await act(async () => slow.settle({ data: { boy: 171, kilo: 81, vki: 27.7 } }));
  // The typed 180 beats the arriving 171, the arriving 81 replaces 60, and `vki` is reckoned anew:
  // 81 / 1.80² = 25.00, not the 27.7 sent.
  expect(result.current.examined).toMatchObject({ boy: 180, kilo: 81, vki: '25.00' });
});
