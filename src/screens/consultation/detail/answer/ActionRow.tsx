/*
 * Offers the buttons that fit the state of the answer and leaves the work to the functions of
 * `useAnswer`. At mark 0 one button first accepts and then, once `acceptedNow` is set, saves. At
 * mark 1 the acceptance can be taken back, after a question whose visibility is the one state kept
 * here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { DialogModal } from '@/components/widgets/layers/DialogModal';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import type { ConsultationAnswer } from './useAnswer';

const tellOfEditing = () =>
  notice('Uyarı', 'Güncelleme işlemlerini geçici süre ile web uygulama üzerinden gerçekleştirebilirsiniz.');

/** Accepts a consultation, saves what its panel holds, or takes the acceptance back. */
export function ActionRow({ answer }: { answer: ConsultationAnswer }) {
  const { mark, acceptedNow, accept, send, mayCancel, cancel } = answer;
  // Set from what `mayCancel` returns. That function shows its own refusal and returns false, so a
  // user who may not cancel sees the reason and never the question.
  const [asking, setAsking] = useState(false);
  return (
    <View style={styles.row}>
      {mark === 0 && (
        <Button
          type="primary"
          text={acceptedNow ? t('Save') : 'Kabul'}
          onPress={acceptedNow ? send : accept}
          style={styles.button}
        />
      )}
      {mark === 1 && (
        <>
          <Button
            type="delete"
            text="Kabul İptal"
            onPress={() => setAsking(mayCancel())}
            style={styles.button}
          />
          <Button type="primary" text={t('Edit')} onPress={tellOfEditing} style={styles.button} />
        </>
      )}
      <DialogModal
        visible={asking}
        description="Muayene kaydı iptal edilecek.Emin misiniz?"
        dialogButtons={[
          { text: 'Hayır', onPress: () => setAsking(false) },
          {
            text: 'Evet',
            onPress: () => {
              // The question is closed before the deletion starts, so it doesn't stay up while the
              // request is under way.
              setAsking(false);
              cancel();
            },
          },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
});
