/*
 * Lets the user pick one entry from a list that is loaded only once the sheet is first opened. A
 * press on the button presents the sheet and starts or repeats the load; a press on a row writes
 * to the form and closes the sheet. The choice isn't kept here: the button's text and the marked
 * row are both read from the form's value.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { PickRow } from '@/components/widgets/pickers/PickRow';
import { useLoad } from '@/core/service/useLoad';
import { defaultTheme } from '@/core/theme';
import { type Choice, type ControlProps, includesId } from '../inputs';

/** A longer caption would wrap over the choice; the form shows such a title in full above the button. */
const CAPTION = 40;

interface LookupOptions {
  /** Asked each time the sheet opens. */
  load: () => Promise<readonly Choice[]>;
  /** A second press doesn't take the choice back. */
  kept?: boolean;
}

/** One of the choices that only the service knows: holds the whole choice, and so its name. */
export function DynamicFormBottomSheet({ field, title, value, write }: ControlProps<LookupOptions>) {
  const sheetRef = useRef<SheetController>(null);
  const [opened, setOpened] = useState(false);
  const { data: choices = [], loading, failure, reload } = useLoad(field.load, [], { ready: opened });

  // The first press starts the load by turning `ready` true. `opened` never goes back to false, so
  // later presses have to call `reload` themselves.
  const open = () => {
    if (opened) reload();
    setOpened(true);
    sheetRef.current?.present();
  };
  const press = (choice: Choice) => {
    // With choice 7 held, a press on 7 writes null, or 7 again where the field is `kept`; a press
    // on 8 replaces it either way.
    write(!field.kept && includesId(value, choice.id) ? null : choice);
    sheetRef.current?.close();
  };

  // A title of 45 characters shows its first 40 and an ellipsis on the button, and in full on the
  // sheet. In the sheet, loading goes before failure and failure before the rows, so rows show
  // only when neither holds.
  return (
    <>
      <Button
        type="primary"
        rounded={false}
        title={title.length > CAPTION ? `${title.slice(0, CAPTION)}…` : title}
        text={(value as Choice | null | undefined)?.adi ?? 'Seçiniz'}
        labelAdditionalProps={{ numberOfLines: undefined }}
        onPress={open}
        style={styles.button}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={title}
        bottomSheetHeight="70%"
        renderContent={() =>
          loading ? (
            <Spinner size="large" />
          ) : failure !== undefined ? (
            <LoadFailure onRetry={reload} />
          ) : (
            choices.map((choice) => {
              const isPicked = includesId(value, choice.id);
              return (
                <PickRow
                  key={choice.id}
                  text={choice.adi}
                  arrow
                  onPress={() => press(choice)}
                  style={[styles.row, isPicked && styles.picked]}
                  textStyle={isPicked && styles.pickedText}
                />
              );
            })
          )
        }
      />
    </>
  );
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  /** Clear of the caption. */
  button: { marginTop: 15, paddingTop: 13, paddingBottom: 13 },
  row: {
    minHeight: 52,
    marginBottom: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
  },
  picked: { borderColor: colors.NeonBlue },
  pickedText: { color: colors.NeonBlue },
});
