/*
 * Takes the amount of breast milk given and a note, and saves them for one planned dose. The dose
 * and the earlier scan arrive as screen parameters; the inputs live in local state. Apply checks
 * the inputs, then either sends at once or first asks, through a dialog, whether the rest is to be
 * discarded. Before the form goes out, the doses planned for the scan are read again, so that a
 * dose no longer among them isn't recorded a second time.
 */
import { useState } from 'react';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { DialogModal } from '@/components/widgets/layers/DialogModal';
import { Container } from '@/components/widgets/layout/Container';
import { INPUT_VALIDATORS } from '@/core/codes';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { numberText, readNumber, thousandsFlaw } from '@/core/records/numbers';
import { refuseOvertaken } from '@/core/service/overtaken';
import { applyBreastMilkForm } from '@/core/service/resultRequests';
import { loadedId, save } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { type BreastMilkPractice, plannedMilk, type Scanned } from './itemChecks';

const { message } = INPUT_VALIDATORS.required.required;
/**
 * Both inputs share this one object; each field is told its own name and finds its entry under it.
 */
const missing = { miktar: { type: 'required', message }, aciklama: { type: 'required', message } };
const noAmount = 'Sıfırdan büyük bir tam sayı giriniz';

/** No list here tells of the doses that have been given. */
const noticeGiven = () => notice('Uyarı', 'Bu doz kaydedilmiş olabilir.');

/** Records what a baby has had of a planned dose of breast milk. */
export function BreastMilkApplication() {
  const { scanned, ...dose } = useParams<BreastMilkPractice & { scanned: Scanned }>();
  const [amount, setAmount] = useState('');
  const [note, setNote] = useState('');
  const [pressed, setPressed] = useState(false);
  const [asksToDiscard, setAsksToDiscard] = useState(false);

  const planned = Number(dose.miktar);
  // The service takes whole millilitres.
  const given = readNumber(amount) ?? 0;
  // The flaw found by thousandsFlaw goes first. Otherwise 0, a negative number or a fraction such
  // as 2.5 gives noAmount, and 30 gives none. Text that can't be read counts as 0, so it fails
  // here too.
  const flaw = thousandsFlaw(amount) ?? (Number.isInteger(given) && given > 0 ? undefined : noAmount);

  const send = (discardsRest: boolean) =>
    save(
      async () => {
        const id = loadedId(dose.eorderPlanDetId);
        // This list hides the outer planned, which is a number. Without a scan, or with no answer,
        // there is no list to find the id in, and the dose is refused.
        const planned = scanned && (await plannedMilk(scanned));
        // Since the check a colleague may have given it.
        if (!planned?.some(({ eorderPlanDetId }) => eorderPlanDetId === id)) refuseOvertaken(noticeGiven);
        return applyBreastMilkForm({
          eOrderPlanDetayId: id,
          anneSutuHareketDetayId: dose.anneSutuHareketDetId,
          miktar: given,
          aciklama: note,
          ...(discardsRest && { imhaUygula: 'E' }),
        });
      },
      {
        message: false,
        done: () => nativeAlert(t('Success'), t('OperationIsSuccessed'), [{ text: 'Ok', onPress: goBack }]),
        lost: noticeGiven,
      },
    );

  // Marking the press comes first, since the fields show their errors only after it, even when
  // nothing is sent.
  const apply = () => {
    setPressed(true);
    if (flaw || !note) return;
    // With 50 planned and 30 given the dialog opens and nothing is sent yet: Okay sends with
    // imhaUygula set to 'E', Cancel only closes it. With 50 given the form goes out at once,
    // without that field.
    if (given < planned) setAsksToDiscard(true);
    else void send(false);
  };

  return (
    <Container useKeyboardAware>
      <PatientInfo data={dose.patientData} />
      <Label text={t('BreastMilkApplicationInfoText')} type="normalMedium" />
      <DetailRow
        label={t('BreastMilkApplicationPlannedApplicationTime')}
        value={`${dose.tarih ?? ''}-${dose.planlananUygulamaSaati ?? ''}`}
      />
      <TextField
        placeholder={`Uygulanan Miktar ( Max ${numberText(dose.miktar)} ml)`}
        keyboardType="numeric"
        value={amount}
        onChangeText={setAmount}
        name="miktar"
        errors={
          pressed && flaw ? (amount ? { miktar: { type: 'number', message: flaw } } : missing) : undefined
        }
      />
      <TextField
        placeholder={t('Description')}
        multiline
        numberOfLines={3}
        value={note}
        onChangeText={setNote}
        name="aciklama"
        errors={pressed && !note ? missing : undefined}
      />
      <Button type="primary" text={t('Apply')} onPress={apply} style={{ marginTop: 24 }} />
      <DialogModal
        visible={asksToDiscard}
        title={t('BreastMilkApplicationInfoModalHeader')}
        description={t('BreastMilkApplicationInfoModalContent')}
        dialogButtons={[
          {
            text: t('Okay'),
            onPress: () => {
              setAsksToDiscard(false);
              void send(true);
            },
          },
          { text: t('Cancel'), onPress: () => setAsksToDiscard(false) },
        ]}
      />
    </Container>
  );
}
