import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { t } from '@/core/texts';
import { ChoiceRow } from './ChoiceRow';
import { CustomBottomSheetNew, type SheetController } from './CustomBottomSheetNew';
import { PickFace } from './PickFace';

type Id = number | string;

export interface PickAnswer {
  id: Id;
  answer: string;
  disabled?: boolean;
  /** Not listed; only the field names it, when it is chosen. */
  hidden?: boolean;
}

export interface SelectBottomSheetProps {
  answerList?: readonly PickAnswer[];
  /** Gets the pressed answer's id, in both modes. */
  onChange: (id: Id) => void;
  multiple?: boolean;
  labelText?: string;
  placeholder?: string;
  /** Decides the single choice; -1 means none. */
  selectedItemPrev?: Id | null;
  /** Taken once, when the answers are there; later presses are the field's own. */
  selectedItemsPrev?: readonly Id[];
  /** Decides the choice alone, in both modes: the field then keeps none of its own. */
  chosenIds?: readonly Id[];
  disabled?: boolean;
  /** Draws the field in another way. */
  Face?: typeof PickFace;
}

const isSame = (one: Id, other: Id) => String(one) === String(other);

/** A field to pick one or several answers of a short list. */
export function SelectBottomSheet({
  answerList = [],
  onChange,
  multiple = false,
  labelText,
  placeholder,
  selectedItemPrev,
  selectedItemsPrev,
  chosenIds,
  disabled,
  Face = PickFace,
}: SelectBottomSheetProps) {
  const sheetRef = useRef<SheetController>(null);
  const { height } = useWindowDimensions();
  const [picked, setPicked] = useState<readonly PickAnswer[]>([]);
  const [taken, setTaken] = useState(false);

  const isGiven =
    !multiple && selectedItemPrev !== undefined && selectedItemPrev !== null && !isSame(selectedItemPrev, -1);
  const find = (id: Id) => answerList.filter((answer) => isSame(answer.id, id)).slice(0, 1);

  if (isGiven && picked.length > 0) setPicked([]);
  if (multiple && !taken && picked.length === 0 && selectedItemsPrev?.length && answerList.length) {
    setTaken(true);
    setPicked(selectedItemsPrev.flatMap(find));
  }
  const chosen = chosenIds ? chosenIds.flatMap(find) : isGiven ? find(selectedItemPrev) : picked;
  const isChosen = ({ id }: PickAnswer) => chosen.some((answer) => isSame(answer.id, id));

  const press = (answer: PickAnswer) => {
    const others = multiple ? picked.filter(({ id }) => !isSame(id, answer.id)) : [];
    setPicked(isChosen(answer) ? others : [...others, answer]);
    if (!multiple) sheetRef.current?.close();
    onChange(answer.id);
  };

  const listed = answerList.filter(({ hidden }) => !hidden);
  const text = chosen.map(({ answer }) => answer).join(', ');
  return (
    <>
      <Face
        text={text}
        label={
          text ? labelText : placeholder || (labelText ? `${labelText} lütfen seçiniz` : 'Lütfen seçiniz')
        }
        onPress={disabled || listed.length === 0 ? undefined : () => sheetRef.current?.present()}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={placeholder ? `${placeholder} Seçiniz` : 'Lütfen seçiniz'}
        bottomSheetHeight={height / 2}
        renderContent={() =>
          listed.map((answer) => (
            <ChoiceRow
              key={answer.id}
              text={t(answer.answer)}
              chosen={isChosen(answer)}
              square={multiple}
              disabled={answer.disabled}
              onPress={() => press(answer)}
            />
          ))
        }
      />
    </>
  );
}
