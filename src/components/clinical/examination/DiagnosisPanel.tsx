/*
 * Lists the diagnoses of an examination and lets them be added, removed and given a type while
 * editing. The list itself lives with the caller: each action builds a new array and hands it to
 * `change`, and the panel shows whatever comes back in `examined`. Only the count that opens the
 * search sheet is kept here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DiagnosisSearchSheet } from '@/components/clinical/diagnoses/DiagnosisSearchSheet';
import type { Diagnosis } from '@/components/clinical/diagnoses/diagnoses';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { codeName } from '@/core/records/person';
import { holdSecondPress } from '@/core/state/secondPress';
import { showToast } from '@/core/state/toasts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { withDiagnoses } from './examination';
import { Panel } from './Lines';
import { ListPick } from './PickLine';
import type { ExaminedProps } from './useExamined';

/** The diagnoses of the examination, each with its type. */
export function DiagnosisPanel({ examined: { diagnoses }, change, editing }: ExaminedProps) {
  const { TaniTipi } = useCodeLists(['TaniTipi'], { keep: 'ever' });
  // A count rather than a flag: each press of the add button hands the sheet a new number, so
  // asking again is a change even though nothing here sets the value back after the sheet closes.
  const [searches, setSearches] = useState(0);

  const onAddTani = () => setSearches(searches + 1);
  const onApplied = (picked: readonly Diagnosis[]) => {
    // The merge can refuse what was picked by giving nothing back. Then the list stays as it was
    // and the user is pointed to the web application instead.
    const next = withDiagnoses(diagnoses, picked);
    if (next) change({ diagnoses: next });
    else
      showToast(
        'error',
        'Uyarı',
        'Eklenen ICD10 Tanı kodu için form zorunluluğu bulunmaktadır.WEB uygulama üzerinden işlem yapmalısınız!',
      );
  };

  return (
    <Panel title="TANI PANELİ:">
      {diagnoses.length === 0 && !editing && <Label text="-" type="normalMedium" />}
      {diagnoses.map((diagnosis, index) => {
        const { tani, taniTipi } = diagnosis;
        // A diagnosis without a code still shows its brackets: no code and the name "Astım" give
        // "() Astım". The same text names the remove button, so that a screen reader tells which
        // diagnosis it belongs to.
        const text = `(${tani.kodu ?? ''}) ${tani.adi ?? ''}`;
        const type = codeName(TaniTipi, taniTipi);
        // The key is the position, so after a removal the next diagnosis takes over the row, and
        // the button, of the one that went.
        return (
          <View key={index} style={styles.diagnosis}>
            <View style={styles.head}>
              <Label text={text} type="normalMedium" containerStyle={styles.name} />
              {editing && (
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={`${text}, kaldır`}
                  onPress={() => {
                    // The next one moves up.
                    holdSecondPress();
                    // Matched by the id of the diagnosis, while picking a type below matches the
                    // entry object itself and leaves the others as they are.
                    change({ diagnoses: diagnoses.filter((other) => other.tani.id !== tani.id) });
                  }}
                  style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
                >
                  <Icons.Close width={14} height={14} fill={defaultTheme.colors.Grey} />
                </Pressable>
              )}
            </View>
            <ListPick
              label="Tanı Tipi:"
              value={type ? `"${type}"` : '-'}
              editing={editing}
              choices={TaniTipi}
              onPick={({ id }) =>
                change({
                  diagnoses: diagnoses.map((other) =>
                    other === diagnosis ? { ...other, taniTipi: id } : other,
                  ),
                })
              }
            />
          </View>
        );
      })}
      {diagnoses.length > 0 && <MissingNames lists={[TaniTipi]} />}
      {editing && <Button type="secondary" text="Tanı Ekle" leftIcon={Icons.Add} onPress={onAddTani} />}
      <DiagnosisSearchSheet opened={searches} onApplied={onApplied} />
    </Panel>
  );
}

/**
 * The close icon measures 14, but its pressable area is 44 by 44, to be easy to hit.
 */
const styles = StyleSheet.create({
  diagnosis: { marginBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
