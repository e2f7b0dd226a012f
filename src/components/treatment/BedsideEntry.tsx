import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { setBusy } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { Button } from '../Button';
import { Container } from '../Container';
import { ScannedField } from './ScannedField';
import { useStaffStep } from './useStaffStep';

/** What the screen behind the entry is opened with. */
export interface BedsideParams {
  /** The process number on the patient's bracelet. */
  islemNo: string;
  /** The patient's unit referral. */
  sevkId: number;
}

/** The way to a patient's treatment at the bedside: first the nurse's own number, then the one on the bracelet. */
export function BedsideEntry({ opens }: { opens: string }) {
  const patient = useOpenPatient();
  const staff = useStaffStep();
  const [number, setNumber] = useState('');
  const asking = useRef(false);

  const open = async (text: string) => {
    const islemNo = text.trim();
    setNumber(text);
    if (!islemNo || Number(islemNo) === 0) {
      notice('Uyarı', 'Lütfen Önce İşlem Numarası Okutunuz.');
      return;
    }
    if (!/^\d+$/.test(islemNo)) {
      notice('Uyarı', 'Lütfen Önce İşlem Numarası Kontrol ediniz.');
      return;
    }
    // Leaving the field and the press that follows it ask once.
    if (asking.current) return;
    asking.current = true;
    setBusy(true);
    // The medicines of the patient before must not be left when those of this one can't be had.
    patient.write({ kendiIlaclariByIslemNo: [] });
    const record = await patient.getTreatmentRecord({ islemNo });
    const sevkId = record?.hastaBirimSevk?.id;
    if (sevkId) await patient.getOwnMedicines({ islemNo });
    setBusy(false);
    asking.current = false;
    if (sevkId) {
      setNumber('');
      staff.leave();
      navigate(opens, { islemNo, sevkId } satisfies BedsideParams);
    } else if (record) notice('Uyarı', 'Lütfen Önce İşlem Numarası Kontrol ediniz.');
  };

  return (
    <Container useKeyboardAware>
      {staff.asked && (
        <ScannedField
          label={staff.hint}
          value={staff.text}
          onChange={(text) => staff.enter(text, false)}
          onEntered={(text) => staff.enter(text, true)}
        />
      )}
      {staff.passed && (
        <ScannedField label={t('ProcessNo')} value={number} onChange={setNumber} onEntered={open} />
      )}
      <View style={styles.foot}>
        <Button type="primary" text={t('Inquire')} disabled={!staff.passed} onPress={() => open(number)} />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({ foot: { flex: 1, justifyContent: 'flex-end', paddingTop: 24 } });
