import { useSyncExternalStore } from 'react';
import { DialogModal } from '@/components/DialogModal';
import { pageAlerts } from '@/core/device/alert.web';

/** Draws the message boxes that a phone brings itself, one after the other. */
export function PageAlerts() {
  const alert = useSyncExternalStore(pageAlerts.subscribe, pageAlerts.first);
  if (!alert) return null;
  return (
    <DialogModal
      visible
      title={alert.title}
      description={alert.message}
      dialogButtons={alert.choices.map((choice) => ({
        text: choice.text,
        onPress: () => pageAlerts.answer(choice),
      }))}
    />
  );
}
