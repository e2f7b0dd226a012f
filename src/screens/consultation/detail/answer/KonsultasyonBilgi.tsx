/*
 * Shows the request and lets the physician fill in doctor, assistant, diagnoses and result. The
 * values and the functions that change them come from `AnswerContext`, so the panel has no state
 * of its own and has to be rendered below a provider. Diagnoses take a detour: they are picked on
 * another screen and come back through the route parameters that `useAnswer` reads. `ActionRow` at
 * the end gets the same answer and so acts on what is shown here.
 */
import { useContext } from 'react';
import { type PickedDiagnosis, textOf } from '@/components/clinical/diagnoses/diagnoses';
import { Lines } from '@/components/clinical/examination/Lines';
import { SearchPick } from '@/components/clinical/examination/PickLine';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { PickFace } from '@/components/widgets/pickers/PickFace';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { staffName } from '@/core/records/person';
import { t } from '@/core/texts';
import { type ConsultationDetailParams, requestOf } from '../consultation';
import { ActionRow } from './ActionRow';
import { AnswerContext } from './useAnswer';

/**
 * Names the first diagnosis and counts the others: two of them give "E1 - Diyabet+1 Tanı", a
 * single one has no count, and an empty list gives "-".
 */
const summary = ([first, ...others]: readonly PickedDiagnosis[]) =>
  first ? `${textOf(first)}${others.length > 0 ? `+${others.length} Tanı` : ''}` : '-';

/** The panel of a consultation's short answer: what was asked, who answers, the diagnoses and the result. */
export function KonsultasyonBilgi() {
  const { hastaGelisId, kayitListId, poliklinikId } = useParams<ConsultationDetailParams>();
  const answer = useContext(AnswerContext);
  // Without a provider there is nothing to show. The hooks must stay above this return, as React
  // needs them called in the same order on each render.
  if (!answer) return null;
  // The default serves the display alone. `useAnswer` keeps the difference between a missing and
  // an empty list, because `send` refuses the empty one.
  const { record, mark, acceptedNow, isDoctor, doctor, assistant, diagnoses = [], result, change } = answer;
  const { acil, yerinde, istemSebebi } = requestOf(record);
  // Both staff searches get the branch group of the unit that the consultation was referred to.
  const context = { branchGroupId: record.birimSevk?.birim?.bransGrup?.id };

  const waits = mark === 0 && !acceptedNow;
  // At mark 0 the fields open with `acceptedNow`; at mark 1 they open for the referral's doctor
  // alone. The doctor line has a stricter rule and stays closed at mark 1 for that doctor too:
  // `isDoctor` is worked out from this very entry, so a new pick would change who may edit.
  const isLocked = waits || (mark === 1 && !isDoctor);
  // Hands over the present choice so that the other screen can start from it, along with the ids
  // of the visit and the mark.
  const addDiagnoses = () =>
    navigate('ConsDiagnosisAdd', {
      presentServiceList: diagnoses,
      hastaGelisId,
      kayitListId,
      poliklinikId,
      kabul: mark,
    });
  return (
    <>
      <Lines>
        <SelectableCard type="row" hasRadio text="Acil" selected={acil === 1} disabled />
        <SelectableCard type="row" hasRadio text="Yerinde" selected={yerinde === 1} disabled />
      </Lines>
      <DetailRow label="İstem Sebebi: " value={istemSebebi || '-'} />
      <SearchPick
        label="Doktor"
        value={staffName(doctor)}
        editing={!waits && mark !== 1}
        header={t('SelectDoctor')}
        kind="cons_doctor"
        placeholder={t('SearchDoctor')}
        context={context}
        onPick={(picked) => change({ doctor: picked })}
        onClear={() => change({ doctor: undefined })}
      />
      <SearchPick
        label="Asistan"
        value={staffName(assistant)}
        editing={!isLocked}
        header="Asistan Seç"
        kind="cons_employees"
        placeholder="Asistan Ara"
        context={context}
        onPick={(picked) => change({ assistant: picked })}
        onClear={() => change({ assistant: undefined })}
      />
      {isLocked ? (
        <DetailRow label="Tanı Ekle:" value={summary(diagnoses)} />
      ) : (
        <PickFace label="Tanı Ekle:" text={summary(diagnoses)} onPress={addDiagnoses} />
      )}
      <TextField
        multiline
        blurOnSubmit
        placeholder="Sonuç Açıklama"
        editable={!isLocked && (mark === 0 || mark === 1)}
        value={result}
        onChangeText={(text) => change({ result: text })}
      />
      <ActionRow answer={answer} />
    </>
  );
}
