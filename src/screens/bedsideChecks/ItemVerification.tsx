import { useEffect, useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { staffField } from '@/components/clinical/treatment/staffIdentification';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { INPUT_VALIDATORS } from '@/core/codes';
import { navigate } from '@/core/navigation/navigate';
import { useInFront } from '@/core/navigation/screen';
import { saveInSteps } from '@/core/service/save';
import { useOpenPatient } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { type ItemCheck, itemChecks, type Scanned } from './itemChecks';

const CARD = 'Personel Kart No';

/**
 * Checks an item against the patient's bracelet. The numbers stay, so that the next item needs only its own; that of a
 * confirmed one goes, for it would confirm the next one whose scan has reached no field.
 */
function ItemVerification({ check }: { check: ItemCheck }) {
  const { staffParameter, identityHint, blood = false, ask } = check;
  const patient = useOpenPatient();
  const inFront = useInFront();
  const [staffHint, setStaffHint] = useState('');
  const [ready, setReady] = useState(!blood);
  const { control, formState, getValues, setValue, handleSubmit, watch } = useForm<Scanned>({
    mode: 'all',
    defaultValues: { bracelet: '', item: '', staff: '', witness: '' },
  });
  const { bracelet, item, staff } = watch();
  const longerThan = (length: number) =>
    [getValues('bracelet'), getValues('item'), getValues('staff')].every((text) => text.length > length);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the staff number is proposed once, at the opening
  useEffect(() => {
    void staffField(staffParameter).then((field) => {
      if (!field) return;
      setStaffHint(field.hint === CARD ? CARD : (identityHint ?? field.hint));
      if (field.passed) setValue('staff', field.text);
    });
  }, []);

  // Short texts may still be growing; they count once the staff number is complete.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `longerThan` reads these three from the form
  useEffect(() => {
    if (longerThan(3)) setReady(true);
  }, [bracelet, item, staff]);

  /** What was checked last, whatever came of it. */
  const checked = useRef<Scanned>(undefined);
  /** Whoever stood by at one bed hasn't seen the next patient's bag. Where one number is the same, the other was put right. */
  const dropWitness = () => {
    const { current: last } = checked;
    const now = getValues();
    if (!last || !now.bracelet || now.bracelet === last.bracelet || now.item === last.item) return;
    if (now.witness === last.witness) setValue('witness', '');
    checked.current = undefined;
  };
  /** What follows once a number is complete. */
  const finish: Partial<Record<keyof Scanned, () => void>> = {
    bracelet: dropWitness,
    item: dropWitness,
    staff: () => {
      if (blood) setReady(longerThan(0));
    },
  };

  const verify = () => {
    // On a phone the button leaves the focus where it is.
    dropWitness();
    void handleSubmit((scanned) =>
      saveInSteps(async () => {
        checked.current = scanned;
        const tell = await ask(scanned, patient);
        if (inFront() && tell()) setValue('item', '');
      }),
    )();
  };

  const field = (name: keyof Scanned, caption: string, { optional = false, readOnly = false } = {}) => (
    <TextField
      control={control}
      name={name}
      errors={formState.errors}
      rules={optional ? undefined : INPUT_VALIDATORS.required}
      placeholder={caption}
      accessibilityLabel={caption || 'Personel No'}
      keyboardType={blood || name === 'staff' ? 'default' : 'numeric'}
      editable={!readOnly}
      selectTextOnFocus
      onBlur={finish[name]}
      rightIcon={Icons.Barcode}
      righIconPress={() =>
        navigate('BarcodeScanner', {
          onBarcodeRead: (text: string) => {
            setValue(name, text, { shouldValidate: true });
            finish[name]?.();
          },
        })
      }
    />
  );
  const captions = check.captions();

  return (
    <Container useKeyboardAware>
      {field('bracelet', captions.bracelet)}
      {field('item', captions.item)}
      {field('staff', staffHint, { optional: !blood })}
      {/* Beside a typed number, a second person shows the card. */}
      {blood &&
        field('witness', `${t('User')}(${t('Optional')})`, { optional: true, readOnly: staff !== '' })}
      <View style={styles.foot}>
        <Button type="primary" text={t('Validate')} disabled={!ready} onPress={verify} />
      </View>
    </Container>
  );
}

export const BloodProductVerification = () => <ItemVerification check={itemChecks.blood} />;
export const BreastMilkVerification = () => <ItemVerification check={itemChecks.milk} />;
export const SampleVerification = () => <ItemVerification check={itemChecks.sample} />;
export const TpnOrderVerification = () => <ItemVerification check={itemChecks.nutrition} />;

const styles = StyleSheet.create({ foot: { flex: 1, justifyContent: 'flex-end', paddingTop: 24 } });
