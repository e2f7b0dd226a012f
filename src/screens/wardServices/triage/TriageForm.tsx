/*
 * Enters a triage record or changes the assessment of an existing one. For a new one, a complete
 * identity number starts a lookup; what it finds is shown read-only and the rest is asked for. The
 * typed texts live in react-hook-form, while the date, sex, assessment and unfinished vital texts
 * are held in local state. `isFilled` draws on these to enable the button, and `send` builds the
 * body from them, by `entered` for a new record and by `changed` for an existing one.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { returnToList } from '@/components/engines/records/returnToList';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { EmojiTable } from '@/components/widgets/inputs/EmojiTable';
import { SliderComponent } from '@/components/widgets/inputs/SliderComponent';
import { TextField } from '@/components/widgets/inputs/TextField';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { INPUT_VALIDATORS } from '@/core/codes';
import { laidOver } from '@/core/records/changes';
import { useCompared } from '@/core/records/useCompared';
import { sentBack } from '@/core/service/nulls';
import { save, sendRecord } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useNow } from '@/core/state/clock';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { TriageTypeEnum } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { ChoiceCard, ChoiceCards } from './ChoiceCard';
import {
  type Assessment,
  assessmentOf,
  IDENTITY_LENGTH,
  isMeasured,
  lookUpPerson,
  type Person,
  personOf,
  type Sex,
} from './entry';
import { TriageColor, triageName } from './TriageMark';
import { loadTriage, type Triage, vitals } from './triage';

/**
 * Sex is left out because it is chosen on cards and held in `typedSex`, not in a text field.
 */
interface Typed extends Omit<Person, 'sex'> {
  tckn: string;
  description: string;
}

const { required, minLength, maxLength, pattern } = INPUT_VALIDATORS;
const identityRules = { ...required, ...minLength(IDENTITY_LENGTH), ...maxLength(IDENTITY_LENGTH) };
/**
 * One to three digits: "7" and "102" pass, "7a" and "1000" don't.
 */
const ageRules = { ...required, ...pattern(/^\d{1,3}$/, 'Sayı olarak okunamıyor') };

/**
 * `as const` keeps 1 and 2 as literal types, which `setTypedSex` needs.
 */
const sexes = [
  { sex: 1, caption: 'Male', Figure: Icons.Male, Chosen: Icons.MaleSelected },
  { sex: 2, caption: 'Female', Figure: Icons.Female, Chosen: Icons.FemaleSelected },
] as const;

/**
 * A new record starts from the identity number: what the service knows of its person can't be typed. Of an existing
 * one only the assessment can be changed.
 */
export function TriageForm({ triage }: { triage?: Triage }) {
  const personelID = useAppSelector((state) => state.appState.user.personelID);
  const now = useNow();
  // As long as no date is picked the state is undefined and the date follows `now`; a pick then
  // fixes it. An existing record brings its own date.
  const [tarih = now, setTarih] = useState(triage?.tarih);
  const [typedSex, setTypedSex] = useState<Sex>(2);
  // Rebuilt on each render, but `useState` takes it only on mount. Showing another record
  // therefore needs a remount, which the parent gets by using the id as key.
  const opened: Assessment = triage ? assessmentOf(triage) : { triaj: 1, agriSiddeti: 1 };
  const [assessment, setAssessment] = useState(opened);
  const { before, form } = useCompared(opened, assessment);
  // Merges into the latest state, so a change of one field leaves the others as they are. The
  // inner `now` is that state, not the clock's value.
  const assess = (change: Assessment) => setAssessment((now) => ({ ...now, ...change }));
  /** What is typed into a vital's box and can't be its value. */
  const [drafts, setDrafts] = useState<Record<string, string | undefined>>({});
  // Called without a text it sets the field to undefined, which counts as no draft.
  const draft = (field: string, typed?: string) => setDrafts((now) => ({ ...now, [field]: typed }));

  const {
    control,
    formState: { errors },
    handleSubmit,
    watch,
  } = useForm<Typed>({
    mode: 'all',
    defaultValues: { tckn: '', name: '', surname: '', age: '', description: '' },
  });
  const typed = watch();
  const isWhole = typed.tckn.length === IDENTITY_LENGTH;
  // Runs per identity number and only at full length: ten characters ask for nothing, the eleventh
  // starts the lookup.
  const lookUp = useLoad(() => lookUpPerson(typed.tckn), [typed.tckn], { ready: isWhole, overlay: true });
  const known = triage ? personOf(triage) : (lookUp.data ?? {});
  /** Whether the user must say what isn't known. */
  const asks = !triage && isWhole && !lookUp.loading;
  // What is known wins over what is typed. If the service knows the name but no age, the name
  // comes from there and the age from its field.
  const person: Person = {
    name: known.name ?? typed.name,
    surname: known.surname ?? typed.surname,
    age: known.age ?? typed.age,
    sex: known.sex ?? typedSex,
  };

  // Must stay a plain function that returns elements. As a component defined in here it would be a
  // new type on each render, and the field would remount and lose focus at every key. The field
  // can be typed in only when the user is asked and the value is unknown; otherwise it is
  // read-only.
  const personField = (name: 'name' | 'surname' | 'age', caption: string, rules: object = required) =>
    asks && known[name] === undefined ? (
      <TextField
        control={control}
        errors={errors}
        name={name}
        rules={rules}
        placeholder={t(caption)}
        keyboardType={name === 'age' ? 'number-pad' : undefined}
      />
    ) : (
      <TextField editable={false} placeholder={t(caption)} value={person[name]} />
    );

  // Every vital needs a value other than 0 and no draft may be left over. A new record also needs
  // all personal data, the number and the complaint. Age is text, so a newborn's "0" counts as
  // filled, where the number 0 would not.
  const isFilled =
    isMeasured(assessment) &&
    Object.values(drafts).every((text) => text === undefined) &&
    (triage !== undefined || [...Object.values(person), typed.tckn, typed.description].every(Boolean));

  // Loads the record again just before sending, so date, age and complaint go back as they are
  // stored now, not as they were when the form opened. The assessment is worked out from three
  // states: the newest, the one `before`, and the one in the form. If this load fails, the error
  // is thrown before `sendRecord` is called.
  const changed = async ({ id }: Triage) => {
    const newest = await loadTriage(id);
    return {
      ...sentBack(newest, 'tarih', 'yas', 'sikayet'),
      ...laidOver(assessmentOf(newest), before, assessment),
    };
  };
  // Takes the personal data from `person`, so looked-up values are sent along with typed ones.
  const entered = () => ({
    tcKimlikNo: typed.tckn,
    adi: person.name,
    soyadi: person.surname,
    tarih,
    cinsiyet: person.sex,
    yas: person.age,
    personel: { id: personelID },
    ...assessment,
    sikayet: typed.description,
  });
  // The body is built inside the callback, so the reload in `changed` is part of what `save` runs.
  const send = () =>
    save(
      async () =>
        sendRecord({
          create: 'patientAssent/create/patientTriage',
          update: 'patientAssent/update/patientTriage',
          editing: triage !== undefined,
          id: triage?.id,
          body: triage ? await changed(triage) : entered(),
        }),
      { form, message: false, done: () => returnToList('TriageList') },
    );

  return (
    <>
      <ListHeader text={t('PatientInfo')} />
      {triage ? (
        <TextField editable={false} placeholder={t('TcknNo')} value={triage.tcKimlikNo} />
      ) : (
        <TextField
          control={control}
          errors={errors}
          name="tckn"
          rules={identityRules}
          placeholder={t('TcknNo')}
          keyboardType="number-pad"
          autoFocus
        />
      )}
      {personField('name', 'Name')}
      {personField('surname', 'Surname')}
      <DateTimeField
        face="field"
        label={t('Date')}
        value={tarih}
        show={(moment) => moment}
        onChange={setTarih}
        disabled={triage !== undefined}
      />
      {personField('age', 'Age', ageRules)}
      <ChoiceCards>
        {sexes.map(({ sex, caption, Figure, Chosen }) => (
          <ChoiceCard
            key={sex}
            text={t(caption)}
            chosen={person.sex === sex}
            disabled={!asks || known.sex !== undefined}
            onPress={() => setTypedSex(sex)}
          >
            {person.sex === sex ? <Chosen width={40} height={40} /> : <Figure width={40} height={40} />}
          </ChoiceCard>
        ))}
      </ChoiceCards>

      <ListHeader text={t('TriageCode')} />
      <ChoiceCards>
        {Object.values(TriageTypeEnum).map(({ key }) => (
          <ChoiceCard
            key={key}
            text={triageName(key)}
            chosen={assessment.triaj === key}
            onPress={() => assess({ triaj: key })}
          >
            <TriageColor code={key} size={50} square />
          </ChoiceCard>
        ))}
      </ChoiceCards>

      <ListHeader text={t('VitalFindings')} />
      {vitals.map(({ field, caption, ...range }) => (
        <SliderComponent
          key={field}
          {...range}
          label={t(caption)}
          value={assessment[field] || null}
          draft={drafts[field]}
          onDraft={(text) => draft(field, text)}
          onChange={([value]) => {
            // A draft left behind would keep `isFilled` false, and the button disabled, although
            // the vital now has a proper value.
            draft(field);
            assess({ [field]: value });
          }}
        />
      ))}

      {triage ? (
        <TextField
          editable={false}
          placeholder={t('Complaint')}
          value={triage.sikayet}
          style={styles.complaint}
        />
      ) : (
        <TextField
          control={control}
          errors={errors}
          name="description"
          rules={required}
          multiline
          placeholder={t('Complaint')}
          style={styles.complaint}
        />
      )}

      <ListHeader text={t('PainIntensity')} />
      <EmojiTable value={assessment.agriSiddeti} onSelect={(agriSiddeti) => assess({ agriSiddeti })} />
      <Button
        type="primary"
        text={t('Save')}
        disabled={!isFilled}
        onPress={handleSubmit(send)}
        style={styles.save}
      />
    </>
  );
}

const styles = StyleSheet.create({ complaint: { minHeight: 120 }, save: { marginTop: 24 } });
