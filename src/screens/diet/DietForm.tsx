/*
 * Shows a patient's diet, its meals and the companion's meals, and while `editing` is set lets
 * them be changed and saved. Picks go through one sheet: `open` notes the target, and `pick`
 * writes the choice into a local copy that takes the place of the loaded diet. Saving first
 * compares the newest stay with the loaded diet, and passes `startAgain` on if somebody else has
 * replaced it meanwhile. A finished save refreshes the open patient's records and goes back.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { CustomList, type CustomListProps } from '@/components/widgets/lists/CustomList';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import type { Inpatient } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import { useCompared } from '@/core/records/useCompared';
import { isSame } from '@/core/records/values';
import { updateClinicRecord } from '@/core/service/clinicRecordUpdate';
import { tellFailure } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { save } from '@/core/service/save';
import { raiseCover } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import {
  changedDiet,
  companionMeals,
  companionsAligned,
  type Diet,
  type DietLists,
  dietFields,
  dietOf,
  isWithout,
  type Meal,
  meals,
  propertyName,
  withDiet,
} from './diet';
import { PickList } from './PickList';

interface DietFormProps {
  stay: Inpatient;
  diet: Diet;
  lists: DietLists;
  editing: boolean;
  /** Reads the diet as it is by now, to be changed. */
  onEdit: () => Promise<Diet>;
}

/**
 * What the sheet is open for. The diet and its property have lists of their own; the meals all
 * pick from `lists.menu`.
 */
type Target = 'diyet' | 'diyetOzellik' | Meal;

/** Shows a diet, and lets the user change it after "Değiştir". */
export function DietForm({ stay, diet: loaded, lists, editing, onEdit }: DietFormProps) {
  // Undefined until something is changed; until then the form follows `loaded`, also when that is
  // read anew.
  const [changed, setDiet] = useState<Diet>();
  const diet = changed ?? (editing ? companionsAligned(loaded) : loaded);
  const { before, form } = useCompared(loaded, diet, loaded);
  const [target, setTarget] = useState<Target>('diyet');
  const sheet = useRef<SheetController>(null);
  const { getPatientClinicRecords } = useOpenPatient();

  const open = (next: Target) => {
    // The first two checks leave only meals for `isWithout`: a meal that the diet goes without
    // can't be picked.
    if (next !== 'diyet' && next !== 'diyetOzellik' && isWithout(diet, next)) {
      nativeAlert('Uyarı', 'Bu öğünü değiştiremezsiniz.', [{ text: 'Tamam' }]);
      return;
    }
    setTarget(next);
    sheet.current?.present();
  };

  const pickDiet = async (picked: EnumItem) => {
    // Lifted in `finally`, so that a failure can't leave the cover over the screen.
    const lift = raiseCover();
    try {
      setDiet(await withDiet(diet, picked, loaded));
    } catch (failure) {
      // The diet stays as it was.
      tellFailure(failure);
    } finally {
      lift();
    }
  };
  const pick = (picked: EnumItem) => {
    sheet.current?.close();
    // The diet itself takes an asynchronous step, the rest is set at once. A property is kept as
    // its id, a meal as the whole item.
    if (target === 'diyet') void pickDiet(picked);
    else setDiet(companionsAligned({ ...diet, [target]: target === 'diyetOzellik' ? picked.id : picked }));
  };

  const switchCompanionMeal = (index: number) => {
    const [, , , meal] = companionMeals[index] as (typeof companionMeals)[number];
    // If filtering removes nothing, the meal wasn't chosen and is added: with two chosen,
    // switching one of them leaves one, and switching another makes three.
    const others = diet.companion.filter((other) => other !== meal);
    setDiet({ ...diet, companion: others.length < diet.companion.length ? others : [...others, meal] });
  };

  /** What was picked goes with the diet that a colleague has replaced. A typed note stays, unless there is another one. */
  const startAgain = async () => {
    const newest = await onEdit();
    // With a loaded note A and a typed note B: if the newest is still A, B stays; if it is C, a
    // colleague wrote it and C replaces B.
    const { diyetAciklama } = newest.diyetAciklama === loaded.diyetAciklama ? diet : newest;
    setDiet(companionsAligned({ ...newest, diyetAciklama }));
  };
  /** The stay may have one of these: the answer got lost. */
  const maybeSaved = useRef<Diet[]>([]);
  const send = () =>
    updateClinicRecord(stay, (newest) => {
      // Only the diet itself is compared, not its note or meals. If a save from diet 4 to 5 lost
      // its answer, finding 5 in the stay is put down to that save, and the retry goes on.
      if (![loaded, ...maybeSaved.current].some(({ diyet }) => isSame(diyet, newest.diyet)))
        refuseOvertaken(() => startAgain().catch(tellFailure));
      const newestDiet = dietOf(newest, { diyetOzellik: loaded.diyetOzellik });
      // Built on the newest record, with `before` and `diet` telling what was changed in the form.
      return { klinik: dietFields(changedDiet(newestDiet, before, diet)) };
    });
  /** Without a diet, nobody is shown what was entered. */
  const saveDiet = () =>
    diet.diyet
      ? save(send, { form, doneWhen: 'data', done: leave, lost: () => maybeSaved.current.push(diet) })
      : nativeAlert('Uyarı', 'Lütfen diyet adını seçiniz.', [{ text: 'Tamam' }]);

  const leave = () => {
    // The patient's header names the diet, too.
    const birimSevkId = stay.birimSevk?.id;
    // Not awaited: the form closes at once while the records are read. A stay without a referral
    // id skips the reading.
    if (birimSevkId) void getPatientClinicRecords({ birimSevkId });
    goBack();
  };

  const dietRows: [string, string, Target][] = [
    ['Diyet Adı', diet.diyet?.adi ?? '', 'diyet'],
    ['Diyet Özellik', propertyName(lists.diyetOzellik, diet), 'diyetOzellik'],
  ];
  const mealRows = meals.map(([name, meal]): [string, string, Target] => [name, diet[meal]?.adi ?? '', meal]);
  // False while not editing, which makes the rows only show; otherwise the third entry of the
  // pressed row is its target.
  const opener = (rows: typeof dietRows) => editing && ((index: number) => open(rows[index]![2]));

  return (
    <>
      <Rows title="Diyet Bilgileri" rows={dietRows} onPress={opener(dietRows)} />
      <TextField
        placeholder="Diyet Açıklama Giriniz"
        value={diet.diyetAciklama}
        editable={editing}
        onChangeText={(diyetAciklama) => setDiet({ ...diet, diyetAciklama })}
      />
      <Rows title="Öğün Bilgileri" rows={mealRows} onPress={opener(mealRows)} />
      <Rows
        title="Refakatçi"
        rows={companionMeals.map(([name, menu]) => [name, diet[menu]?.adi ?? ''])}
        onPress={editing && switchCompanionMeal}
        withIndicator={false}
        isCheckBox={editing}
        checkedList={companionMeals.flatMap(([, , , meal], index) =>
          diet.companion.includes(meal) ? [index] : [],
        )}
        onCheckboxValueChange={({ index }) => switchCompanionMeal(index)}
      />
      <Button
        type="primary"
        text={editing ? t('Save') : 'Değiştir'}
        onPress={() => void (editing ? saveDiet() : onEdit().catch(tellFailure))}
        style={styles.button}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Diyet Bilgileri"
        renderContent={() => (
          <PickList
            list={target === 'diyet' || target === 'diyetOzellik' ? lists[target] : lists.menu}
            onPick={pick}
          />
        )}
      />
    </>
  );
}

interface RowsProps extends Partial<Omit<CustomListProps<object>, 'data' | 'header' | 'onItemPress'>> {
  title: string;
  rows: readonly (readonly [name: string, value: string, ...unknown[]])[];
  /** Without it the rows only show. */
  onPress: ((index: number) => void) | false;
}

/**
 * `list` is spread last, so a caller can override the indicator, as the companion's rows do.
 */
const Rows = ({ title, rows, onPress, ...list }: RowsProps) => (
  <CustomList
    data={rows.map(([name, value]) => ({ name, value }))}
    header={{ name: title, value: '' }}
    cellFlexes={{ name: 1, value: 1.5 }}
    isDetail
    withIndicator={Boolean(onPress)}
    onItemPress={onPress ? (_row, index) => onPress(index) : undefined}
    {...list}
  />
);

const styles = StyleSheet.create({ button: { marginTop: 24 } });
