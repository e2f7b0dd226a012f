/*
 * Edits a unit's two handover texts for a chosen day, and posts them with a shift and the person
 * who gets the text message. The day is the key both for the stored note and for what has been
 * typed, and the fields show the stored note with the typed parts on top. Typing changes only the
 * draft of that day. Saving reads the day's note again, lays the changes over it, and then turns
 * to another day that still has a draft or leaves the screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormFields } from '@/components/engines/form/FormFields';
import { pick, search } from '@/components/engines/form/fields';
import { idOf, isEmpty } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { laidOver } from '@/core/records/changes';
import { datePart, formatDateTime, withDashes, withoutSeconds } from '@/core/records/dates';
import { useCompared } from '@/core/records/useCompared';
import { isSame } from '@/core/records/values';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import type { HandoverNoteParams } from './handover';

interface UnitNote {
  teslimAlanPersonelNot?: string;
  teslimEdenPersonelNot?: string;
}

interface Draft {
  /** As it was picked. */
  tarih: string;
  /**
   * Holds only the fields that were typed in, so an untouched one still shows what is stored.
   */
  note: UnitNote;
}

/** Empty while the unit has none for that day. */
const loadNote = async (unitId: number | undefined, day: string): Promise<UnitNote> =>
  (await dataOf(
    HttpClient.Get<UnitNote | null>(servicePath`nurse/get/nurseHandoversByUnitId/${unitId}/${day}`),
  )) ?? {};

/**
 * `personel` and `vardiya` are the names that onSaveServiceNote reads from `form.inputs`, so they
 * must change together.
 */
const fields = [
  [search('personel', 'Sms Gidecek Personel', 'personel', 'personelAdi', { dropdown: true })],
  [pick('vardiya', 'Vardiya', 'HemsireNobetDevirVardiya', { dropdown: true })],
];

/** The unit's handover note of a day and a shift, and who is told of it by text message. */
export function ServiceNote() {
  const { birimId, birimAdi, personelId } = useParams<HandoverNoteParams>();
  const lists = useCodeLists(['HemsireNobetDevirVardiya'], { keep: 'never' });
  const form = useFormState(() => ({}));
  // Passed without calling it, so React runs it once, for the first render.
  const [tarih, setTarih] = useState(formatDateTime);
  /** What has been typed for each day: turning to another day's note and back loses nothing. */
  const [drafts, setDrafts] = useState<Readonly<Record<string, Draft>>>({});

  // Two times on the same day share one note and one draft. The time itself still goes out with
  // the save, in `tarih`.
  const day = datePart(tarih);
  const stored = useLoad(() => loadNote(birimId, day), [birimId, day], {
    ready: birimId !== undefined,
    overlay: true,
  });
  // The later spread wins: with 'a' stored and 'b' typed, the field shows 'b'. A day without a
  // draft spreads undefined, which adds nothing.
  const note = { ...stored.data, ...drafts[day]?.note };
  const compared = useCompared(stored.data ?? {}, note, day);
  // Takes the day's draft out of the map and puts it back only if it differs from what is stored.
  // With 'x' stored, typing 'xy' keeps a draft, and deleting the 'y' removes it, so goOn won't
  // stop at a day that has nothing left to save.
  const write = (part: UnitNote) =>
    setDrafts(({ [day]: before, ...others }) => {
      const typed = { ...before?.note, ...part };
      const parts = Object.keys(typed) as (keyof UnitNote)[];
      const isAsStored = parts.every((name) => isSame(typed[name], stored.data?.[name]));
      // The full `tarih` is kept because the key has only the day, and goOn has to set the time
      // again as well.
      return isAsStored ? others : { ...others, [day]: { tarih, note: typed } };
    });

  /** Each save is of one day. Where another day's note has been changed, too, it comes next. */
  const goOn = () => {
    // With drafts for two days, saving one leaves the other: the form turns to it and says so.
    // After the next save none is left, and the screen closes.
    const { [day]: _saved, ...others } = drafts;
    const [next] = Object.values(others);
    if (!next) return goBack();
    setDrafts(others);
    setTarih(next.tarih);
    notice('Uyarı', `Not kaydedildi. ${datePart(next.tarih)} için yazdığınız not henüz kaydedilmedi.`);
  };

  // Checked before `save`, so that no request goes out without a shift and a recipient. Both
  // inputs serve every day and stay set when goOn turns to the next one.
  const onSaveServiceNote = () => {
    const recipient = idOf(form.inputs.personel);
    const shift = form.inputs.vardiya;
    if (isEmpty(recipient) || isEmpty(shift)) {
      nativeAlert('Uyarı', 'Lütfen vardiya ve sms gidecek personeli seçiniz.');
      return;
    }
    // The day is read again because its note may have changed since it was shown. For a day
    // without a note this gives an empty object, hence the '' for each text in the post.
    const send = async () => {
      const newest = laidOver(await loadNote(birimId, day), compared.before, note);
      return HttpClient.Post('nurse/create/unitSubmissionNote', {
        birimId,
        personelId,
        tarih,
        teslimAlanNot: newest.teslimAlanPersonelNot ?? '',
        teslimEdenNot: newest.teslimEdenPersonelNot ?? '',
        vardiya: shift,
        smsGidecekPersonelId: recipient,
      });
    };
    void save(send, { form: compared.form, doneWhen: 'success', message: false, done: goOn });
  };

  // The text fields need stored data, and an empty object counts as such, so a first note can be
  // written. Until the day has been read there is nothing to type into, and a failed read offers a
  // retry in their place.
  return (
    <Container useKeyboardAware>
      <ListHeader text="Servis Nöbet Teslim Notu" />
      <Label text={birimAdi} type="mediumBold" containerStyle={styles.unit} />
      <DateTimeField
        face="field"
        label="Tarih"
        value={tarih}
        show={(moment) => withDashes(withoutSeconds(moment))}
        onChange={setTarih}
      />
      <FormFields lines={fields} form={form} lists={lists} />
      {stored.data ? (
        <>
          <TextField
            multiline
            placeholder="Teslim Eden"
            value={note.teslimEdenPersonelNot}
            onChangeText={(teslimEdenPersonelNot) => write({ teslimEdenPersonelNot })}
            style={styles.note}
          />
          <TextField
            multiline
            placeholder="Teslim Alan"
            value={note.teslimAlanPersonelNot}
            onChangeText={(teslimAlanPersonelNot) => write({ teslimAlanPersonelNot })}
            style={styles.note}
          />
        </>
      ) : (
        stored.failure !== undefined && <LoadFailure onRetry={stored.reload} />
      )}
      <Button
        type="primary"
        text="Kaydet"
        // A note that hasn't been read must not be written over.
        disabled={!stored.data}
        onPress={onSaveServiceNote}
        style={styles.button}
      />
      <Button type="secondary" text="Servis Notları Görüntüle" disabled style={styles.button} />
    </Container>
  );
}

const styles = StyleSheet.create({
  unit: { marginBottom: 12 },
  note: { minHeight: 120 },
  button: { marginTop: 16 },
});
