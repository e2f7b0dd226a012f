/*
 * Edits the note of one watch. The watch is read when the screen opens and the form starts from
 * that text; saving reads it once more and lays the nurse's changes over the newest note. Both
 * readings go through the same `read`, so a watch that is no longer the current one is refused at
 * either point.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { laidOver } from '@/core/records/changes';
import { useCompared } from '@/core/records/useCompared';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { loadedId, save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { type HandoverNoteParams, loadWatch, type NurseWatch } from './handover';

/** The note of the nurse's own watch, which may have been written at a desk since the watch was last read. */
export function NobetNote() {
  const { personelId, hemsireNobetId } = useParams<HandoverNoteParams>();
  // loadWatch asks by nurse and not by watch, so the answer may be another watch or none. With 12
  // from the route and 13 from the service this throws, as it does for null.
  const read = async () => {
    const watch = await loadWatch(personelId);
    if (watch?.id !== loadedId(hemsireNobetId)) throw new NoRecord();
    return watch;
  };
  const { data, failure, reload } = useLoad(read, [personelId, hemsireNobetId], { overlay: true });
  // The form mounts only once there is data, because its state takes the starting text from its
  // first render.
  if (data) return <NoteForm watch={data} read={read} />;
  return <Container>{failure ? <LoadFailure onRetry={reload} /> : null}</Container>;
}

function NoteForm({ watch, read }: { watch: NurseWatch; read: () => Promise<NurseWatch> }) {
  // Has no setter, so a later reload of `watch` can't move the text that the nurse's changes are
  // measured from.
  const [opened] = useState({ nobetNotu: watch.nobetNotu ?? '' });
  const [note, setNote] = useState(opened);
  const { before, form } = useCompared(opened, note);

  // A null note becomes empty text here just as in `opened`; otherwise null against '' could pass
  // for a change made elsewhere.
  const send = async () => {
    const newest = await read();
    return HttpClient.Post('nurse/create/watchNote', {
      hemsireNobetId: newest.id,
      ...laidOver({ nobetNotu: newest.nobetNotu ?? '' }, before, note),
    });
  };
  const onSaveWatchNote = () => void save(send, { form, doneWhen: 'success', message: false, done: goBack });
  return (
    <Container useKeyboardAware>
      <ListHeader text="Nöbet Notu" />
      <TextField
        multiline
        placeholder="Nöbet Notu"
        value={note.nobetNotu}
        onChangeText={(nobetNotu) => setNote({ nobetNotu })}
        style={styles.note}
      />
      <Button type="primary" text="Nöbet Notu Kaydet" onPress={onSaveWatchNote} style={styles.save} />
    </Container>
  );
}

const styles = StyleSheet.create({ note: { minHeight: 160 }, save: { marginTop: 24 } });
