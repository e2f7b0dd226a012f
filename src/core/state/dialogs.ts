import { type AlertButton, type AlertDialogRecord, setAlertDialog } from './appState';
import { holdSecondPress } from './secondPress';
import { store } from './store';

export const closeDialog = () => {
  // The next one may open in the same place at once.
  holdSecondPress();
  store.dispatch(setAlertDialog(null));
};

/** A message with the one button "Tamam". */
export const notice = (title: string, text: string, extras: Partial<AlertDialogRecord> = {}) => {
  store.dispatch(
    setAlertDialog({
      ErrorTitle: title,
      Description: text,
      Buttons: [{ Text: 'Tamam', Type: 'None' }],
      ...extras,
    }),
  );
};

interface Answer {
  text: string;
  type?: AlertButton['Type'];
  onPress?: () => void;
}

/** A question; every answer closes the dialog first and then does its own step. */
export const ask = (title: string, text: string, answers: Answer[], onRow = true) => {
  store.dispatch(
    setAlertDialog({
      ErrorTitle: title,
      Description: text,
      renderButtonsOnRow: onRow,
      Buttons: answers.map(({ text: Text, type = 'Ok', onPress }) => ({
        Text,
        Type: type,
        onPress: () => {
          closeDialog();
          onPress?.();
        },
      })),
    }),
  );
};
