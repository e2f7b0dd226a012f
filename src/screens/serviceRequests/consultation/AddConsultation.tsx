import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchPick } from '@/components/clinical/examination/PickLine';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { InputContainer } from '@/components/widgets/layout/InputContainer';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { PickFace } from '@/components/widgets/pickers/PickFace';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { INPUT_VALIDATORS } from '@/core/codes';
import { goBack } from '@/core/navigation/navigate';
import { formatDateTime } from '@/core/records/dates';
import { type EnumItem, type Staff, staffName } from '@/core/records/person';
import { createLabRequest } from '@/core/service/resultRequests';
import { save } from '@/core/service/save';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';

const CONSULTATION = '520010';
const REQUIRED = { type: 'required', message: INPUT_VALIDATORS.required.required.message };

type ConsultedUnit = SearchRow & { bransGrup?: EnumItem };

/** Asks another unit, and a certain doctor of it if need be, to see the open patient. */
export function AddConsultation() {
  const organisationId = useAppSelector(({ appState }) => appState.user.organisationId);
  const { sureId } = useOpenPatient();
  const [unit, setUnit] = useState<ConsultedUnit>();
  const [doctor, setDoctor] = useState<Staff>();
  const [reason, setReason] = useState<string>();
  const [isUrgent, setIsUrgent] = useState(false);
  const [isOnSite, setIsOnSite] = useState(true);

  const chooseUnit = (next: ConsultedUnit | undefined) => {
    setUnit(next);
    // Units with a doctor of their own bring that one along.
    setDoctor(next?.personel?.id === undefined ? undefined : next.personel);
  };

  const submit = () =>
    save(
      async () =>
        createLabRequest([
          {
            konsIstemSebebi: reason,
            konsAcil: Number(isUrgent),
            konsYerinde: Number(isOnSite),
            makroKodu: CONSULTATION,
            hastaHizmet: {
              birimSevk: { id: await sureId('referralId') },
              istemTarihi: formatDateTime(),
              yapanBirim: { id: unit?.id },
              yapanPersonel: doctor ? { id: doctor.id } : null,
            },
          },
        ]),
      { doneWhen: 200, done: goBack },
    );

  return (
    <Container useKeyboardAware>
      <InputContainer>
        <SearchPick
          editing
          label={t('Unit_')}
          value={unit?.adi}
          header={t('Search')}
          kind="cons_clinic"
          placeholder={t('SearchUnit')}
          context={{ organisationId }}
          onPick={chooseUnit}
          onClear={() => chooseUnit(undefined)}
        />
        {unit ? (
          <SearchPick
            editing
            label={t('Doctor')}
            value={staffName(doctor)}
            header={t('Search')}
            kind="cons_doctor"
            placeholder={t('SearchDoctor')}
            context={{ branchGroupId: unit.bransGrup?.id }}
            onPick={setDoctor}
            onClear={() => setDoctor(undefined)}
          />
        ) : (
          <PickFace label={t('Doctor')} text="" />
        )}
        <TextField
          multiline
          label={t('RequestReason')}
          name="reason"
          errors={reason === '' ? { reason: REQUIRED } : undefined}
          value={reason}
          onChangeText={setReason}
          style={styles.reason}
        />
        <View style={styles.choices}>
          <ChoiceRow square text={t('Emergency')} chosen={isUrgent} onPress={() => setIsUrgent(!isUrgent)} />
          <ChoiceRow square text={t('OnSite')} chosen={isOnSite} onPress={() => setIsOnSite(!isOnSite)} />
        </View>
      </InputContainer>
      <Button
        type="primary"
        text={t('Save')}
        disabled={!unit || !reason}
        onPress={() => void submit()}
        style={styles.save}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  reason: { minHeight: 80 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  save: { marginTop: 24 },
});
