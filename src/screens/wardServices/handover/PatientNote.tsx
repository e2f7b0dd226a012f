/*
 * Edits the handover notes of one patient together with a bowel movement entry. The row from the
 * route only says which handover is meant; the form is filled from a fresh read through the list's
 * own `newest`. Saving reads the row again, lays the nurse's changes over it and sends everything
 * in one post. If the patient has left the list or is in another handover by then, the read fails
 * and the list is told to reload.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { goBack } from '@/core/navigation/navigate';
import type { RouteParams } from '@/core/navigation/routeParams';
import { useParams } from '@/core/navigation/screen';
import { laidOver } from '@/core/records/changes';
import { today } from '@/core/records/dates';
import { useCompared } from '@/core/records/useCompared';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { loadedId, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { type NurseWatchHandover, patientName } from './handover';

/**
 * The functions come from the screen that opened this one, so a read here uses the filter and sort
 * of that list.
 */
type PatientNoteParams = Pick<RouteParams['PatientNote'], 'refreshData'> & {
  item: NurseWatchHandover;
  newest: () => Promise<NurseWatchHandover | undefined>;
};

/**
 * Turns the names that are read into those that are posted, such as teslimAlanPersonelNot into
 * teslimAlanNot. The opening form and the newest row both pass through here, so a missing note is
 * '' on both sides and doesn't look like a change.
 */
const notesOf = (row: NurseWatchHandover) => ({
  teslimAlanNot: row.teslimAlanPersonelNot ?? '',
  teslimEdenNot: row.teslimEdenPersonelNot ?? '',
  defekasyonAciklama: row.defekasyonAciklama ?? '',
});

/** The notes on one patient whom the nurse has taken over. A handover has one of each kind; later ones go on from it. */
export function PatientNote() {
  const { item, newest, refreshData } = useParams<PatientNoteParams>();
  const read = async () => {
    // The handover must match, not just the patient. Opened for handover 7, the form refuses a row
    // that now carries 9, since the note would otherwise land on a different handover.
    const handoverId = loadedId(item?.hemsireNobetHastaId);
    const row = await newest?.();
    if (row?.hemsireNobetHastaId === handoverId) return row;
    // The list behind still shows the patient as before, so it is told to reload before the read
    // fails.
    refreshData?.();
    throw new NoRecord();
  };
  // The list may be older than a note that was written at a desk.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the form stays with the handover that it was opened for
  const { data, failure, reload } = useLoad(read, [item?.hemsireNobetHastaId], { overlay: true });
  // Waiting for data matters, as the form copies the notes into its state on the first render
  // only.
  if (data) return <NoteForm item={data} read={read} refreshData={refreshData} />;
  return <Container>{failure ? <LoadFailure onRetry={reload} /> : null}</Container>;
}

interface NoteFormProps extends Pick<PatientNoteParams, 'item'> {
  /** The handover as it is by now. */
  read: () => Promise<NurseWatchHandover>;
  refreshData: PatientNoteParams['refreshData'] | undefined;
}

function NoteForm({ item, read, refreshData }: NoteFormProps) {
  // The tick and the date aren't read from the row: they start as unticked and today each time the
  // form opens.
  const [opened] = useState({ ...notesOf(item), defekasyon: false, defekasyonTarihi: today() });
  const [note, setNote] = useState(opened);
  const { before, form } = useCompared(opened, note);
  // Merges into the state as it is at the update, so two changes in quick succession both last.
  const change = (part: Partial<typeof note>) => setNote((now) => ({ ...now, ...part }));

  // The base is `opened` with the newest notes on top, because the row has no tick or date to
  // offer. If only teslimAlanNot was edited here and teslimEdenNot was written elsewhere
  // meanwhile, the post carries both.
  const send = async () => {
    const row = await read();
    return HttpClient.Post('nurse/create/patientSubmissionNote', {
      hemsireNobetHastaId: row.hemsireNobetHastaId,
      ...laidOver({ ...opened, ...notesOf(row) }, before, note),
    });
  };
  // The list is reloaded after a save because its unfolded rows show these same notes.
  const onSaveServiceNote = () =>
    void save(send, {
      form,
      doneWhen: 'success',
      done: goBack,
      reload: refreshData,
    });
  // The description can be typed only while "Defekasyon" is ticked; unticking locks the field but
  // keeps its text in the state. The two staff names come from `item` and not from `note`, so they
  // are for reading only.
  return (
    <Container useKeyboardAware>
      <ListHeader text="Hemşire Nöbet Hasta Form" />
      <Label text={patientName(item)} type="mediumBold" containerStyle={styles.patient} />
      <DateTimeField
        face="field"
        mode="date"
        label="Tarih"
        value={note.defekasyonTarihi}
        onChange={(defekasyonTarihi) => change({ defekasyonTarihi })}
      />
      <SelectableCard
        type="row"
        hasCheckbox
        text="Defekasyon"
        selected={note.defekasyon}
        onPress={({ selected }) => change({ defekasyon: selected })}
      />
      <TextField
        multiline
        editable={note.defekasyon}
        placeholder="Defekasyon Açıklama"
        value={note.defekasyonAciklama}
        onChangeText={(defekasyonAciklama) => change({ defekasyonAciklama })}
      />
      <TextField
        multiline
        editable={false}
        placeholder="Teslim Alan Personel"
        value={item.teslimAlanPersonel}
      />
      <TextField
        multiline
        placeholder="Teslim Aldığım Durum Notu"
        value={note.teslimAlanNot}
        onChangeText={(teslimAlanNot) => change({ teslimAlanNot })}
        style={styles.note}
      />
      <TextField
        multiline
        editable={false}
        placeholder="Teslim Eden Personel"
        value={item.teslimEdenPersonel}
      />
      <TextField
        multiline
        placeholder="Teslim Ettiğim Durum Notu"
        value={note.teslimEdenNot}
        onChangeText={(teslimEdenNot) => change({ teslimEdenNot })}
        style={styles.note}
      />
      <Button type="primary" text="Kaydet" onPress={onSaveServiceNote} style={styles.save} />
      <Label text="Not: Bu formda hastaya ait nöbet notu veri girişi sağlanmaktadır." type="small" />
    </Container>
  );
}

const styles = StyleSheet.create({
  patient: { marginBottom: 12 },
  note: { minHeight: 100 },
  save: { marginVertical: 24 },
});
