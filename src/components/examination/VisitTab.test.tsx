/*
 * Checks that `VisitTab` takes the old form away when a save is followed by a failed reload, until
 * a retry brings the new record. The stub form writes `kabul` on its button, so 0 and 1 tell the
 * record before the save from the one after it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeService, Refusal } from '@/testing/fakeService';
import { Button } from '../Button';
import { type VisitFormProps, VisitTab } from './VisitTab';

// Takes reloads on focus out of play, so that they can't fetch the record in between.
jest.mock('@/core/navigation/screen', () => ({ useReloadOnFocus: () => undefined }));

const Form = ({ record, saved }: VisitFormProps) => (
  <Button text={`Kaydet ${record.birimSevk?.kabul}`} onPress={saved} />
);

test('what has been saved can be saved again only on the record that has come of it', async () => {
  const RECORD = 'polyclinic/get/record/7';
  const { answers } = fakeService({ [RECORD]: { data: { birimSevk: { id: 7, kabul: 0 } } } });
  openPatientOf('HomeTab').write({ birimSevkId: 7 });
  render(
    <Provider store={store}>
      <VisitTab Form={Form} shortcuts={false} />
    </Provider>,
  );
  const save = await screen.findByText('Kaydet 0');
  // Swapped before the press, because `saved` makes the tab fetch the same address again, and that
  // fetch has to fail.
  answers[RECORD] = new Refusal({ errorMessage: 'Servis yok' });
  fireEvent.press(save);
  const again = await screen.findByText('Tekrar Dene');
  expect(screen.queryByText('Kaydet 0')).toBeNull();

  answers[RECORD] = { data: { birimSevk: { id: 7, kabul: 1 } } };
  await act(async () => fireEvent.press(again));
  await screen.findByText('Kaydet 1');
});
