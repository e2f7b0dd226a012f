import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import type { RouteName } from '@/core/navigation/routes';
import { raiseCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { ScannedField } from './ScannedField';
import { useStaffStep } from './useStaffStep';

interface ProcessNumberEntryProps {
  opens: RouteName;
  /** What the screen is opened with. Without it nothing opens; the user has then been told why. */
  find: (islemNo: string) => Promise<object | undefined>;
  /** A number that is looked up at once. */
  given?: string;
  /** The number is still in its field when the user comes back. */
  keepsNumber?: boolean;
  /** The service judges the text, be it no number. */
  anyText?: boolean;
}

/** The way to a patient at hand: first the nurse's own number, then the one on the patient's bracelet. */
export function ProcessNumberEntry({ opens, find, given, keepsNumber, anyText }: ProcessNumberEntryProps) {
  const staff = useStaffStep();
  const [number, setNumber] = useState('');
  const { navigate } = useOwnNavigation();
  const asking = useRef(false);
  const lookedUp = useRef<string>(undefined);

  const onSubmit = async (text: string) => {
    const islemNo = text.trim();
    setNumber(text);
    if (!islemNo || (!anyText && Number(islemNo) === 0)) {
      notice('Uyarı', 'Lütfen Önce İşlem Numarası Okutunuz.');
      return;
    }
    if (!anyText && !/^\d+$/.test(islemNo)) {
      notice('Uyarı', 'Lütfen Önce İşlem Numarası Kontrol ediniz.');
      return;
    }
    // Leaving the field and the press that follows it ask once.
    if (asking.current) return;
    asking.current = true;
    const lift = raiseCover();
    const params = await find(islemNo).catch(() => undefined);
    lift();
    asking.current = false;
    if (!params) return;
    if (!keepsNumber) setNumber('');
    staff.leave();
    navigate(opens, { ...params });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: one look-up for each given number
  useEffect(() => {
    if (!given || !staff.passed || lookedUp.current === given) return;
    lookedUp.current = given;
    void onSubmit(String(given));
  }, [given, staff.passed]);

  return (
    <Container useKeyboardAware>
      {staff.asked && (
        <ScannedField
          label={staff.hint}
          value={staff.text}
          onChange={(text) => staff.personelCheck(text, false)}
          onEntered={(text) => staff.personelCheck(text, true)}
        />
      )}
      {staff.passed && (
        <ScannedField label={t('ProcessNo')} value={number} onChange={setNumber} onEntered={onSubmit} />
      )}
      <View style={styles.foot}>
        <Button
          type="primary"
          text={t('Inquire')}
          disabled={!staff.passed}
          onPress={() => onSubmit(number)}
        />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({ foot: { flex: 1, justifyContent: 'flex-end', paddingTop: 24 } });
