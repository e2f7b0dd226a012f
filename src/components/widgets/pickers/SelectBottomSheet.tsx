import { useRef, useState } from 'react';
import { wayToAskAgain } from '@/core/codeLists';
import { isEmpty } from '@/core/records/values';
import { isFoundBy, t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { TextField } from '../inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '../layers/CustomBottomSheetNew';
import { NAMES_MISSING } from '../lists/MissingNames';
import { VisibleRows } from '../lists/VisibleRows';
import { ChoiceRow } from './ChoiceRow';
import { NoChoices } from './NoChoices';
import { PickFace } from './PickFace';

type Id = number | string;

interface PickAnswer {
  id: Id;
  adi?: string | null;
  disabled?: boolean;
  /** Not listed; only the field names it, when it is chosen. */
  hidden?: boolean;
}

interface SelectBottomSheetProps {
  answerList?: readonly PickAnswer[];
  /** What is chosen, in the order in which the field names it. The caller keeps it. */
  chosenIds: readonly (Id | null | undefined)[];
  /** Gets the id of the pressed answer, be it chosen or not. */
  onChange: (id: Id) => void;
  multiple?: boolean;
  labelText?: string;
  placeholder?: string;
  /** As for `PickFace`. */
  prompts?: boolean;
  /** Of the sheet; without it the placeholder with "Seçiniz". */
  header?: string;
  disabled?: boolean;
  /** Draws the field in another way. */
  Face?: typeof PickFace;
}

const { NeonBlue, White } = defaultTheme.colors;

/** The search field in the sheet of a drop-down. */
export const dropdownSearch = {
  placeholder: 'Arama',
  outlineColor: NeonBlue,
  textColor: NeonBlue,
  style: { backgroundColor: White },
};

const isSame = (one: unknown, other: unknown) => String(one) === String(other);

/** A field to pick one or several answers of a list. */
export const SelectBottomSheet = (props: SelectBottomSheetProps) => <Select {...props} />;

interface SelectDropdownProps extends Omit<SelectBottomSheetProps, 'labelText' | 'header' | 'multiple'> {
  /** Names the field, and heads the sheet. */
  title: string;
  noSearch?: boolean;
}

/** A field to pick one entry of a longer list, in a higher sheet. */
export const SelectDropdown = ({ title, noSearch = false, ...props }: SelectDropdownProps) => (
  <Select placeholder={title} {...props} labelText={title} header={title} isDropdown hasSearch={!noSearch} />
);

function Select({
  answerList = [],
  chosenIds,
  onChange,
  multiple = false,
  isDropdown = false,
  hasSearch = false,
  labelText,
  placeholder,
  prompts,
  header = placeholder ? `${placeholder} Seçiniz` : 'Lütfen seçiniz',
  disabled,
  Face = PickFace,
}: SelectBottomSheetProps & { isDropdown?: boolean; hasSearch?: boolean }) {
  const sheetRef = useRef<SheetController>(null);
  const [search, setSearch] = useState('');

  const isMissing = wayToAskAgain(answerList) !== undefined;
  const text =
    isMissing && !chosenIds.every(isEmpty)
      ? NAMES_MISSING
      : chosenIds.flatMap((id) => answerList.find((answer) => isSame(answer.id, id))?.adi ?? []).join(', ');
  const offered = answerList.filter(({ hidden }) => !hidden);
  const opens = offered.length > 0 || isMissing;
  const listed = search ? offered.filter(({ adi }) => isFoundBy(adi ?? '', search)) : offered;

  const drawRow = (index: number) => {
    const { id, adi, disabled: locked } = listed[index] as PickAnswer;
    return (
      <ChoiceRow
        key={id}
        text={t(adi ?? '')}
        chosen={chosenIds.some((chosen) => isSame(chosen, id))}
        square={multiple}
        type={isDropdown ? 'mediumBold' : undefined}
        disabled={locked}
        onPress={() => {
          if (!multiple) sheetRef.current?.close();
          onChange(id);
        }}
      />
    );
  };

  return (
    <>
      <Face
        text={text}
        prompts={prompts}
        label={
          text ? labelText : placeholder || (labelText ? `${labelText} lütfen seçiniz` : 'Lütfen seçiniz')
        }
        onPress={disabled || !opens ? undefined : () => sheetRef.current?.present()}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={header}
        bottomSheetHeight={isDropdown ? '60%' : '50%'}
        renderContent={() => (
          <>
            {hasSearch && <TextField {...dropdownSearch} value={search} onChangeText={setSearch} />}
            <VisibleRows count={listed.length} renderRow={drawRow} />
            <NoChoices choices={answerList} />
          </>
        )}
      />
    </>
  );
}
