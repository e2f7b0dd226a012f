/*
 * Shows the labels of the chosen records in a field and lists the records in a bottom sheet when
 * it is pressed. The choice lives here as whole records: it is seeded from `initialVal` while
 * rendering, changed by presses in the sheet, and reported to the owner by id. Searching is done
 * either here, over the labels, or by the owner, who then passes the matching `data`.
 */
import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { isFoundBy } from '@/core/texts';
import { ChoiceRow } from './ChoiceRow';
import { CustomBottomSheetNew, type SheetController } from './CustomBottomSheetNew';
import { PickFace } from './PickFace';
import { TextField } from './TextField';
import { VisibleRows } from './VisibleRows';

type Id = number | string;

interface Entry {
  id?: Id;
}

export interface SelectDropdownProps<Row extends Entry> {
  data: readonly Row[];
  labelKey: keyof Row & string;
  /** The label's name inside the record under `labelKey`. */
  labelSubKey?: string;
  title?: string;
  /** Taken again whenever `data` becomes another list with entries. */
  initialVal?: Id | readonly Id[] | null;
  /** Gets the pressed entry's id, in both modes. */
  onChange: (id: Id) => void;
  multipleSelection?: boolean;
  noSearch?: boolean;
  /** Takes the search out of the field's hands: it lists `data` as given. */
  onSearchTextChange?: (text: string) => void;
  /**
   * Doesn't hold back `onPress` or the clearing by `setNullOnReselect`; it just keeps the sheet
   * shut.
   */
  disable?: boolean;
  /** Takes the place of opening the sheet. */
  onPress?: () => void;
  setNullOnReselect?: boolean;
  onReselect?: () => void;
  /**
   * Blanks the field's text while the choice is kept and still marked in the sheet.
   */
  valueEmpty?: boolean;
}

function initialChoice<Row extends Entry>(
  data: readonly Row[],
  initialVal: SelectDropdownProps<Row>['initialVal'],
  multiple: boolean,
): readonly Row[] {
  // Several ids are matched strictly, so 5 doesn't find "5", whereas the single choice below
  // compares them as text and takes the first match.
  if (multiple) return Array.isArray(initialVal) ? data.filter(({ id }) => initialVal.includes(id)) : [];
  return data.filter(({ id }) => String(id) === String(initialVal)).slice(0, 1);
}

/** A field to pick entries of any record list, with a search. */
export function SelectDropdown<Row extends Entry>({
  data,
  labelKey,
  labelSubKey,
  title,
  initialVal = 0,
  onChange,
  multipleSelection = false,
  noSearch = false,
  onSearchTextChange,
  disable = false,
  onPress,
  setNullOnReselect = false,
  onReselect,
  valueEmpty = false,
}: SelectDropdownProps<Row>) {
  const sheetRef = useRef<SheetController>(null);
  const { height } = useWindowDimensions();
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<readonly Row[]>([]);
  const [taken, setTaken] = useState<readonly Row[]>();

  // Compared by identity: a caller that builds a new array on each render would put the choice
  // back to `initialVal` each time. An empty list changes nothing, so the choice outlasts a reload
  // that passes through one.
  if (data.length > 0 && data !== taken) {
    setTaken(data);
    setChosen(initialChoice(data, initialVal, multipleSelection));
  }

  const searchFor = (text: string) => {
    setSearch(text);
    onSearchTextChange?.(text);
  };
  // Tells the owner once, on mounting, that the search starts out empty.
  useEffect(() => {
    onSearchTextChange?.('');
  }, []);

  const labelOf = (row: Row): string => {
    const field: unknown = row[labelKey];
    const label = labelSubKey ? (field as Record<string, unknown> | undefined)?.[labelSubKey] : field;
    return String(label ?? '');
  };
  const rows = onSearchTextChange ? data : data.filter((row) => isFoundBy(labelOf(row), search));

  const press = (row: Row) => {
    if (multipleSelection) {
      const others = chosen.filter(({ id }) => id !== row.id);
      // A shorter list means that the entry was chosen and is now taken out. With 3 and 5 chosen,
      // pressing 5 leaves 3, while pressing 7 gives 3, 5, 7.
      setChosen(others.length < chosen.length ? others : [...chosen, row]);
    } else {
      setChosen([row]);
      sheetRef.current?.close();
    }
    // An entry without an id can be chosen, but isn't reported.
    if (row.id !== undefined) onChange(row.id);
  };

  const pressField = () => {
    if (onPress) onPress();
    else if (!disable) sheetRef.current?.present();
    // Runs on each press of the field, also after `onPress` and when nothing was chosen.
    if (setNullOnReselect) {
      setChosen([]);
      onReselect?.();
    }
  };

  return (
    <>
      <PickFace
        text={valueEmpty ? '' : chosen.map(labelOf).join(',')}
        label={title}
        onPress={disable && !onPress && !setNullOnReselect ? undefined : pressField}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={title}
        bottomSheetHeight={height * 0.6}
        renderFooter={() => null}
        renderContent={() => (
          <>
            {!noSearch && <TextField placeholder="Arama" value={search} onChangeText={searchFor} />}
            <VisibleRows
              count={rows.length}
              renderRow={(index) => {
                const row = rows[index]!;
                return (
                  <ChoiceRow
                    key={row.id}
                    text={labelOf(row)}
                    type="mediumBold"
                    chosen={chosen.some(({ id }) => id === row.id)}
                    multiple={multipleSelection}
                    onPress={() => press(row)}
                  />
                );
              }}
            />
          </>
        )}
      />
    </>
  );
}
