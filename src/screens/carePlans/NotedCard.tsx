/*
 * Joins a selectable card with a text field that is mounted only while the card is selected; the
 * caller keeps both the selection and the note.
 */
import { SelectableCard, type SelectableCardProps } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { t } from '@/core/texts';

interface NotedCardProps extends Pick<SelectableCardProps, 'hasRadio' | 'hasCheckbox'> {
  text: string;
  selected: boolean;
  onPress: () => void;
  /**
   * Undefined shows as an empty text, so the field has a value from the start.
   */
  note: string | undefined;
  onNote: (note: string) => void;
}

/** A card to choose, with room for a note while it is chosen. */
export const NotedCard = ({ selected, note, onNote, ...card }: NotedCardProps) => (
  <>
    <SelectableCard type="row" selected={selected} {...card} />
    {selected && (
      <TextField multiline placeholder={t('Description')} value={note ?? ''} onChangeText={onNote} />
    )}
  </>
);
