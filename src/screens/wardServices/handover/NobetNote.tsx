import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { goBack } from '@/core/navigation/navigate';
import type { RouteParams } from '@/core/navigation/routeParams';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { loadedId, save } from '@/core/service/save';

/** The note of the nurse's own watch. */
export function NobetNote() {
  const { hemsireNobetId, nobetNotu, onSaved } = useParams<RouteParams['NobetNote']>();
  const [note, setNote] = useState(nobetNotu ?? '');

  const send = async () =>
    HttpClient.Post('nurse/create/watchNote', { hemsireNobetId: loadedId(hemsireNobetId), nobetNotu: note });
  const leave = () => {
    onSaved?.(note);
    goBack();
  };
  const onSaveWatchNote = () => void save(send, { doneWhen: 'success', message: false, done: leave });
  return (
    <Container useKeyboardAware>
      <ListHeader text="Nöbet Notu" />
      <TextField multiline placeholder="Nöbet Notu" value={note} onChangeText={setNote} style={styles.note} />
      <Button type="primary" text="Nöbet Notu Kaydet" onPress={onSaveWatchNote} style={styles.save} />
    </Container>
  );
}

const styles = StyleSheet.create({ note: { minHeight: 160 }, save: { marginTop: 24 } });
