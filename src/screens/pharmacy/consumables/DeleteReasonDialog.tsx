/*
 * Asks for the reason of a delete and hands it over once it holds more than spaces. It deletes
 * nothing and doesn't close itself: the owner sends the request and takes the dialog away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { DialogModal } from '@/components/widgets/layers/DialogModal';
import { nativeAlert } from '@/core/device/alert';

interface DeleteReasonDialogProps {
  /** What is deleted. */
  about: string;
  /**
   * Gets the text as typed, outer spaces included; trimming serves the check alone.
   */
  onGiven: (reason: string) => void;
  /**
   * Called for the cancel button and for a dismissal alike.
   */
  onClose: () => void;
}

/** Hospitals can ask why a record is deleted. */
export function DeleteReasonDialog({ about, onGiven, onClose }: DeleteReasonDialogProps) {
  // Starts empty whenever the dialog is mounted, so a reason isn't carried over to the next
  // delete.
  const [reason, setReason] = useState('');
  // A reason of spaces alone brings the alert, and the dialog stays open for another try.
  const give = () => {
    if (reason.trim()) onGiven(reason);
    else nativeAlert('Açıklama boş geçilemez.');
  };
  return (
    <DialogModal
      visible
      title="Silme Nedeni"
      description={about}
      dismissable
      onDismiss={onClose}
      renderContent={() => (
        <View style={styles.content}>
          <TextField placeholder="Açıklama" value={reason} onChangeText={setReason} />
          <View style={styles.buttons}>
            <Button type="primary" text="Kaydet" onPress={give} style={styles.button} />
            <Button type="secondary" text="İptal" onPress={onClose} style={styles.button} />
          </View>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { alignSelf: 'stretch' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: { flex: 1 },
});
