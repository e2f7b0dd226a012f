/*
 * Exercises the hook that merges a patient's record, the newest measurements and what has been
 * typed, against a faked service. Each case decides what the service answers, renders the hook or
 * the panel on top of it, and lets the load settle inside `act`. Entries then go in through
 * `change`, and the merged result is read from `examined`, or from `changeOf` as a save would send
 * it. All cases share one store.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeService, later } from '@/testing/fakeService';
import { OtherInformationPanel } from './OtherInformationPanel';
import { useExamined } from './useExamined';

const FINDINGS = 'polyclinic/get/digerIslemBirimSevkListesi/7';
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
/**
 * With `kabul` 1 the hook asks for the findings of referral 7, the path above; with 0 it asks for
 * the triage list instead.
 */
const record = { poliklinik: { id: 9, boy: 170, kilo: 60 }, birimSevk: { id: 7, kabul: 1 } };

// The patient written here is what gives the hook its patient id; while that is undefined, no
// measures are asked for.
test('the newest measures replace the record’s, but nothing that was typed meanwhile', async () => {
  openPatientOf('HomeTab').write({ patient: { hastaGelis: { hasta: { id: 3 } } } });
  const slow = later<unknown>();
  fakeService({ [FINDINGS]: slow.promise });
  const { result } = renderHook(() => useExamined(record), { wrapper });
  expect(result.current.examined).toMatchObject({ boy: 170, kilo: 60, vki: '20.76' });

  // Typed while the answer is still outstanding, so the height must stay 180 when 171 arrives.
  act(() => result.current.change({ boy: 180 }));
  await act(async () => slow.settle({ data: { boy: 171, kilo: 81, vki: 27.7 } }));
  // An entered height or weight makes the hook work out the index itself: 81 / 1.80² = 25.00, not
  // the 27.7 that came with the answer.
  expect(result.current.examined).toMatchObject({ boy: 180, kilo: 81, vki: '25.00' });
});

test('an infant’s weight shows and goes back with its decimals until another one is typed', async () => {
  fakeService({ [FINDINGS]: { data: { boy: 51, kilo: 3.4, vki: '13.07' } } });
  const { result } = renderHook(() => useExamined(record), { wrapper });
  await act(async () => undefined);
  const sent = () => result.current.changeOf(record).poliklinik;
  expect(sent()).toMatchObject({ boy: 51, kilo: 3.4, vki: '13.07' });
  // The weight isn't entered, so it keeps its decimals in the new index: 3.4 / 0.52² = 12.57.
  act(() => result.current.change({ boy: 52 }));
  expect(sent()).toMatchObject({ boy: 52, kilo: 3.4, vki: '12.57' });
});

test('before the acceptance the index comes from the whole height and weight of the newest triage that has them', async () => {
  const examinedAfter = async (...data: object[]) => {
    fakeService({ 'patientAssent/list/patientTriageList': { data } });
    const { result } = renderHook(() => useExamined({ birimSevk: { id: 7, kabul: 0 } }), { wrapper });
    await act(async () => undefined);
    return result.current.examined;
  };
  // The latest of the three by time, but without a weight, so the search passes on to the one of
  // 09:00.
  const unweighed = { tarih: '14.05.2024 10:00:00', boy: null, kilo: null };
  const [first, second] = [
    { tarih: '14.05.2024 08:00:00', boy: '170', kilo: '95' },
    { tarih: '14.05.2024 09:00:00', boy: '170', kilo: '72,5' },
  ];
  // The 72,5 of 09:00 is cut to 72, and 72 / 1.70² = 24.91; with the half kilo it would be 25.09.
  expect(await examinedAfter(first, second, unweighed)).toMatchObject({
    kilo: 72,
    vki: '24.91',
    lateReason: null,
  });
  expect(await examinedAfter(unweighed)).toMatchObject({ boy: '', kilo: '', vki: '' });
});

test('why a patient was sent to the emergency unit goes once that is taken back, and comes back with it', async () => {
  fakeService({ [FINDINGS]: { data: null } });
  const poliklinik = { ...record.poliklinik, acilSevk: 1, acilSevkSebebi: 'Göğüs ağrısı' };
  const { result } = renderHook(() => useExamined({ ...record, poliklinik }), { wrapper });
  await act(async () => undefined);
  const reason = () => result.current.changeOf({ ...record, poliklinik }).poliklinik.acilSevkSebebi;
  // Only the merged result loses the reason. The record's own stays in the starting values, which
  // is why switching back restores it.
  act(() => result.current.change({ acilSevk: false }));
  expect(reason()).toBe('');
  act(() => result.current.change({ acilSevk: true }));
  expect(reason()).toBe('Göğüs ağrısı');
});

const Panel = () => <OtherInformationPanel record={record} editing {...useExamined(record)} />;

test('a weight typed with a comma loses what stands behind it, and never the comma alone', async () => {
  fakeService({ [FINDINGS]: { data: null }, 'system/list/enumByType/MuayeneGecBaslamaNedeni': { data: [] } });
  render(<Panel />, { wrapper });
  await act(async () => undefined);
  const field = () => screen.getByLabelText('Kilo(Kg):');
  fireEvent.changeText(field(), '');
  // Key by key, each added to what the field shows by then. Were the comma dropped at once, the 5
  // would turn 72 into 725.
  for (const key of '72,5') fireEvent.changeText(field(), field().props.value + key);
  expect(screen.getByText('24,91')).toBeTruthy();
  fireEvent(field(), 'blur');
  expect(field().props.value).toBe('72');
});

test('after an answer that got lost, a diagnosis that was taken out again goes, and a weight is what it reads', async () => {
  fakeService({ [FINDINGS]: { data: null } });
  const { result } = renderHook(() => useExamined(record), { wrapper });
  await act(async () => undefined);
  const angina = { tani: { id: 4, kodu: 'I20', adi: 'Angina pektoris' }, taniTipi: 1 };
  act(() => result.current.change({ diagnoses: [angina], kilo: 90 }));
  act(() => result.current.form.maybeSaved());
  // Both entries are back at what the form opened with, so a comparison with the start alone would
  // find nothing to send.
  act(() => result.current.change({ diagnoses: [], kilo: 60 }));
  // The record as it stands if the lost save did arrive: weight 90, and the diagnosis stored under
  // id 5, which now has to be deleted by that id.
  const kept = {
    ...record,
    poliklinik: { ...record.poliklinik, kilo: 90 },
    hastaTaniInfoList: [{ hastaTani: { id: 5, ...angina } }],
  };
  expect(result.current.changeOf(kept)).toMatchObject({
    poliklinik: { kilo: 60 },
    silinecekHastaTaniIdList: [5],
  });
});
