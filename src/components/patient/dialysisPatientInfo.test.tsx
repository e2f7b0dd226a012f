/*
 * Renders the dialysis header and warnings against the real store, first with no patient and then
 * with one written into it, and checks what appears and what is requested.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { fakeService } from '@/testing/fakeService';
import { PatientInfo, Warnings } from './dialysisPatientInfo';

test('the header follows the panel of the admission; what is missing shows as a dash', async () => {
  const { sent } = fakeService({ 'administration/get/photoByIdentity/9/1': { data: null } });
  const home = openPatientOf('HomeTab');
  home.write(noPatient);
  render(
    <Provider store={store}>
      <PatientInfo />
      <Warnings />
    </Provider>,
  );
  // The three dashes stand for age, sex and blood group. Without a person there is no id either,
  // so no photo is requested.
  expect(screen.getByText('-/-/-')).toBeTruthy();
  expect(screen.queryByText(/Uyarılar/)).toBeNull();
  expect(sent).toEqual([]);

  const kimlik = {
    id: 9,
    adiSoyadi: 'Ayşe Kaya',
    cinsiyet: { id: 2, adi: 'Kadın' },
    kanGrubuAdi: 'A Rh (+)',
  };
  // The warning under patient is a decoy: the count of 1 and the text below must come from
  // dialysisClinicRecord. The async act also lets the photo request settle.
  await act(async () =>
    home.write({
      patient: { hastaUyari: [{ id: 1, uyariMesaji: 'başka kayıt' }] },
      dialysisClinicRecord: {
        hastaGelis: { kodu: 24, hasta: { kimlik } },
        hastaUyari: [{ id: 2, uyariMesaji: ' Hepatit B ' }],
      },
      clinicRecord: { klinik: { birimSevk: { birim: { id: 1, adi: 'HEMODİYALİZ' } } } },
    }),
  );
  // The panel has no yas, so the age alone stays a dash.
  expect(screen.getByText('-/Kadın/A Rh (+)')).toBeTruthy();
  expect(screen.getByText('(1)Uyarılar')).toBeTruthy();
  // The spaces around the stored text are trimmed.
  expect(screen.getByText('Hepatit B')).toBeTruthy();
  expect(sent).toHaveLength(1);
  fireEvent.press(screen.getByText('Tümünü Gör'));
  expect(screen.getByText('HEMODİYALİZ')).toBeTruthy();
  // Neither source names a doctor, so the line is left out, while the unit has one.
  expect(screen.queryByText('Doktor Adı:')).toBeNull();
});
