/*
 * Lets the user collect diagnoses, give each one a type and save them. `DiagnosisPicks` holds the
 * picks: the search sheet hands rows to `apply`, the type sheet calls `giveType` for the row
 * pressed before, and Save passes the result to `onSave`. `DiagnosisEntry` wraps it for the usual
 * case, where saving is a request and `onSaved` runs when that is done. The picks are local state
 * that saving doesn't clear, so they are still there after a refused save.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { ScrollArea } from '@/components/widgets/layout/ScrollArea';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { PickCount } from '@/components/widgets/pickers/PickedRows';
import { PickRow } from '@/components/widgets/pickers/PickRow';
import { useCodeLists } from '@/core/codeLists';
import { codeName, type EnumItem } from '@/core/records/person';
import type { Answer } from '@/core/service/envelope';
import { save } from '@/core/service/save';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { DiagnosisSearchSheet } from './DiagnosisSearchSheet';
import { MAIN_TYPE, type PickedDiagnosis, textOf } from './diagnoses';

interface DiagnosisEntryProps {
  /** Sends the picked diagnoses; `newDiagnoses` puts them as the service takes them. */
  send: (picked: readonly PickedDiagnosis[]) => Promise<Answer<unknown>>;
  onSaved: () => void;
}

/** Searches diagnoses, gives each a type, and saves them into a record of the open patient. */
export const DiagnosisEntry = ({ send, onSaved }: DiagnosisEntryProps) => (
  <DiagnosisPicks
    onSave={(picked) => void save(() => send(picked), { doneWhen: 200, message: false, done: onSaved })}
  />
);

interface DiagnosisPicksProps {
  /** Picked earlier. They are handed back only after a search has been applied. */
  present?: readonly PickedDiagnosis[];
  /**
   * Called only with at least one pick, since Save is disabled for an empty list.
   */
  onSave: (picked: readonly PickedDiagnosis[]) => void;
}

/** The screen itself, for whoever keeps the picks in another way. */
export function DiagnosisPicks({ present = [], onSave }: DiagnosisPicksProps) {
  const { TaniTipi: types } = useCodeLists(['TaniTipi'], { keep: 'never' });
  // A counter and not a flag: each press on the field raises it, so `opened` changes every time,
  // also when the sheet has been closed in between.
  const [searches, setSearches] = useState(0);
  // `present` is only the starting value; a later change of the prop doesn't reach the picks.
  const [picked, setPicked] = useState(present);
  // Set by the first applied search that has rows, and not reset afterwards. Until then Save stays
  // disabled, even with diagnoses from `present` on the screen.
  const [isApplied, setIsApplied] = useState(false);
  const typeSheet = useRef<SheetController>(null);
  // Index in `picked` of the row whose type is being chosen, undefined while none is. 0 is a valid
  // row, so don't test it for truth.
  const [typed, setTyped] = useState<number>();

  // The applied rows replace the whole list and aren't appended. A row that already carries a type
  // keeps it, and one without gets `MAIN_TYPE` by id alone; its name is then looked up in the code
  // list for display.
  const apply = (rows: readonly PickedDiagnosis[]) => {
    if (rows.length > 0) setIsApplied(true);
    // Whoever adds a diagnosis keeps the types that the others have been given.
    setPicked(rows.map((row) => ({ ...row, diagnosisType: row.diagnosisType ?? { id: MAIN_TYPE } })));
  };
  // Must run from the press itself, as the row below slides under the finger and a quick second
  // press would otherwise hit its remove button. `isApplied` isn't touched, so what remains can
  // still be saved.
  const remove = (kodu: PickedDiagnosis['kodu']) => {
    // The next one moves up.
    holdSecondPress();
    setPicked(picked.filter((one) => one.kodu !== kodu));
  };
  // Only the row at `typed` is copied with the new type: with three picks and `typed` 1, the first
  // and third stay as they are. With `typed` undefined, no row changes.
  const giveType = ({ id, adi }: EnumItem) => {
    setPicked(picked.map((one, index) => (index === typed ? { ...one, diagnosisType: { id, adi } } : one)));
    typeSheet.current?.close();
  };

  return (
    <Container useScrollView>
      <View>
        <TextField
          editable={false}
          multiline
          placeholder={t('DiagnosisAdd')}
          value={picked[0] && textOf(picked[0])}
          onPress={() => setSearches(searches + 1)}
          style={picked.length > 1 && styles.besideCount}
        />
        <PickCount count={picked.length} />
      </View>
      <ScrollArea style={styles.picked}>
        {picked.length > 0 && (
          <Label
            text={`(${picked.length}) ${t('SelectedDiagnoses')}`}
            type="normalBold"
            containerStyle={styles.heading}
          />
        )}
        {picked.map((diagnosis, index) => (
          <View key={diagnosis.id} style={styles.row}>
            <View style={styles.field}>
              <TextField
                editable={false}
                multiline
                placeholder={codeName(types, diagnosis.diagnosisType?.id) || diagnosis.diagnosisType?.adi}
                value={textOf(diagnosis)}
                onPress={() => {
                  // Set before the sheet is presented, because `giveType` finds its row by this
                  // index.
                  setTyped(index);
                  typeSheet.current?.present();
                }}
              />
            </View>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`${textOf(diagnosis)}, kaldır`}
              onPress={() => remove(diagnosis.kodu)}
              style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
            >
              <Icons.Close width={16} height={16} fill={defaultTheme.colors.Grey} />
            </Pressable>
          </View>
        ))}
      </ScrollArea>
      <Button
        type="primary"
        text={t('Save')}
        disabled={!isApplied || picked.length === 0}
        onPress={() => onSave(picked)}
      />

      <CustomBottomSheetNew
        sheetRef={typeSheet}
        header={t('DiagnosisTypes')}
        bottomSheetHeight="60%"
        onClose={() => setTyped(undefined)}
        renderContent={() => (
          <>
            {types.map((type) => (
              <PickRow key={type.id} text={type.adi} onPress={() => giveType(type)} style={styles.type} />
            ))}
            <NoChoices choices={types} />
          </>
        )}
      />
      <DiagnosisSearchSheet opened={searches} appliedItemList={picked} onApplied={apply} />
    </Container>
  );
}

/**
 * `picked` starts from a height of 160 and grows into free space. `remove` is 44 square around an
 * icon of 16, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  besideCount: { paddingRight: 44 },
  picked: { height: 160, flexGrow: 1, marginVertical: 12 },
  heading: { paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  type: { borderBottomWidth: 0.5, borderColor: defaultTheme.colors.LightGray },
});
