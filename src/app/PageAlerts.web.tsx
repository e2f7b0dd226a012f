import { useSyncExternalStore } from 'react';
import { DialogModal } from '@/components/widgets/layers/DialogModal';
import { pageAlerts } from '@/core/device/alert.web';
import { holdSecondPress } from '@/core/state/secondPress';

/** Draws the message boxes that a phone brings itself, one after the other. */
export function PageAlerts() {
  const alert = useSyncExternalStore(pageAlerts.subscribe, pageAlerts.first);
  if (!alert) return null;
  return (
    <DialogModal
      visible
      // A title ends after two lines, so a lone text stands as the description.
      title={alert.message ? alert.title : undefined}
      description={alert.message || alert.title}
      dialogButtons={alert.choices.map((choice) => ({
        text: choice.text,
        type: choice.style === 'destructive' ? 'delete' : undefined,
        onPress: () => {
          holdSecondPress();
          pageAlerts.answer(choice);
        },
      }))}
    />
  );
}
