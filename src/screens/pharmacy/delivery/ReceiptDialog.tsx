/*
 * Shows a dialog with name and password fields and a button that confirms the receipt. It holds no
 * input of its own: each keystroke goes up through onChange and returns as the confirmer prop. The
 * caption decides both whether the dialog is visible and what its button says, so the caller opens
 * and closes it by setting or clearing action.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { DialogModal } from '@/components/widgets/layers/DialogModal';

export interface Confirmer {
  name: string;
  password: string;
}

/**
 * Least length of name and password, each by itself. Two characters in either keep the button
 * disabled, three in both enable it; spaces count, as nothing is trimmed.
 */
const SHORTEST = 3;

interface ReceiptDialogProps {
  /** Caption of the button that records the receipt; no dialog without it. */
  action: string | undefined;
  /** What is received. */
  about: string | undefined;
  confirmer: Confirmer;
  /**
   * Gets the whole confirmer with one field replaced, so the caller can store it as it comes.
   */
  onChange: (confirmer: Confirmer) => void;
  onConfirm: () => void;
  onDismiss: () => void;
}

/** Asks who receives a delivery: any user of the hospital's service, whoever is signed in here. */
export const ReceiptDialog = ({
  action,
  about,
  confirmer,
  onChange,
  onConfirm,
  onDismiss,
}: ReceiptDialogProps) => (
  <DialogModal
    visible={action !== undefined}
    description={`ZUVIK Kullanıcı Bilgilerini Giriniz.\n\n${about}`}
    dismissable
    onDismiss={onDismiss}
    renderContent={() => (
      <View style={styles.fields}>
        <TextField
          placeholder="ZUVIK Kullanıcı Adı"
          autoCapitalize="none"
          autoCorrect={false}
          value={confirmer.name}
          onChangeText={(name) => onChange({ ...confirmer, name })}
        />
        <TextField
          placeholder="Şifre"
          secureTextEntry
          neverShown
          autoComplete="off"
          value={confirmer.password}
          onChangeText={(password) => onChange({ ...confirmer, password })}
        />
        <Button
          type="primary"
          text={action}
          disabled={confirmer.name.length < SHORTEST || confirmer.password.length < SHORTEST}
          onPress={onConfirm}
          style={styles.button}
        />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  fields: { alignSelf: 'stretch', marginTop: 12 },
  button: { marginTop: 20 },
});
