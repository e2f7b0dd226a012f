import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Panel } from '@/components/widgets/layout/Panel';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { PickFace } from '@/components/widgets/pickers/PickFace';
import { SelectBottomSheet, SelectDropdown } from '@/components/widgets/pickers/SelectBottomSheet';
import { COMING, wayToAskAgain } from '@/core/codeLists';
import { t } from '@/core/texts';
import {
  type Choice,
  type ControlProps,
  type Id,
  type Inputs,
  idsOf,
  includesId,
  replace,
  replaceOr,
  textOf,
  toggle,
  type WriteRule,
} from '../inputs';

export interface PickOptions {
  /** A code list's name, or the choices themselves. */
  choices: string | readonly Choice[];
  several?: boolean;
  /** Of the sheet, in place of the title with "Seçiniz". */
  header?: string;
  /** Stands in the empty field, in place of the title. */
  placeholder?: string;
  /** The empty field reads "Seçiniz", with the title on its border. */
  prompts?: boolean;
  /**
   * By default one choice takes the place of another, and a second press takes it out. Cards, drop-downs and `required`
   * fields keep their one choice.
   */
  rule?: WriteRule;
  /** The choices that can be picked now, and others than the code list has; all of them by default. */
  offers?: (choices: readonly Choice[], inputs: Inputs) => readonly Choice[];
  /** Another field writes into the same list, so this one names only what it offers. */
  sharesList?: boolean;
  disabled?: boolean;
  /** Stands in the sheet and can't be picked, nor taken back, for now. */
  locked?: (id: Id, inputs: Inputs) => boolean;
  /** There is no field until the code list has arrived with entries. */
  hiddenWhenEmpty?: boolean;
  /** The choices stand on the page instead of in a sheet: two to a row, or one for long texts, also in a panel. */
  cards?: boolean | 'wide' | 'panel';
  /** The cards of a single choice bear check boxes, too. */
  boxes?: boolean;
  /** Wide cards that need words, with the input for them: its field stands under the card while that is chosen. */
  explained?: Readonly<Record<Id, string>>;
  /** For cells that have no more room than for the choice itself. */
  small?: boolean;
  /** One choice in a higher sheet, headed by the field's title alone; it can have a search field. */
  dropdown?: boolean | 'withSearch';
}

const SmallFace: typeof PickFace = ({ text, label, onPress }) => (
  <Button type="dateTime" title={label} text={text} textType="small" onPress={onPress} style={styles.small} />
);

export function PickControl({
  field,
  title,
  value,
  write,
  inputs,
  change,
  choices,
  readOnly,
}: ControlProps<PickOptions>) {
  const { several = false, disabled = readOnly } = field;
  const keeps = field.required || field.cards || field.dropdown;
  const { rule = several ? toggle : keeps ? replace : replaceOr(null) } = field;
  const askAgain = wayToAskAgain(choices);
  if (field.hiddenWhenEmpty && choices.length === 0 && !askAgain) return null;
  // Some code lists hold entries without a name: nobody would know what they say of the patient.
  const offered = (field.offers?.(choices, inputs) ?? choices).filter(({ adi }) => adi);
  if (field.cards) {
    const explanation = (key: string | undefined) =>
      key && (
        <View style={styles.wide}>
          <TextField
            multiline
            placeholder={t('Description')}
            value={textOf(inputs[key])}
            onChangeText={(text) => change({ [key]: text })}
            editable={!disabled}
          />
        </View>
      );
    const cards = askAgain ? (
      <LoadFailure onRetry={askAgain} />
    ) : (
      <View style={styles.cards} role="group" aria-label={title || t(field.heading ?? '')}>
        {offered.map(({ id, adi }) => (
          <Fragment key={id}>
            <SelectableCard
              type="row"
              text={adi}
              hasCheckbox={several || field.boxes}
              hasRadio={!several && !field.boxes}
              selected={includesId(value, id)}
              disabled={disabled}
              onPress={() => write(rule(value, id))}
              containerStyle={field.cards === true ? styles.card : styles.wide}
            />
            {includesId(value, id) && explanation(field.explained?.[id])}
          </Fragment>
        ))}
      </View>
    );
    return field.cards === 'panel' ? <Panel title={title}>{cards}</Panel> : cards;
  }
  // What is held is named, even where it can't be picked.
  const held = choices.filter(
    ({ id }) => !field.sharesList && includesId(value, id) && !offered.some((choice) => choice.id === id),
  );
  const answers = [
    ...offered.map(({ id, adi }) => ({ id, adi, disabled: field.locked?.(id, inputs) })),
    ...held.map(({ id, adi }) => ({ id, adi, hidden: true })),
  ];
  const list = {
    placeholder: field.placeholder ?? title,
    prompts: field.prompts,
    // A list that isn't there says so itself.
    answerList: askAgain || choices === COMING ? choices : answers,
    chosenIds: idsOf(value),
    onChange: (id: Id) => write(rule(value, id)),
    disabled,
    Face: field.small ? SmallFace : undefined,
  };
  return field.dropdown ? (
    <SelectDropdown {...list} title={title} noSearch={field.dropdown !== 'withSearch'} />
  ) : (
    <SelectBottomSheet {...list} labelText={title} header={field.header} multiple={several} />
  );
}

const styles = StyleSheet.create({
  small: { marginTop: 12, paddingHorizontal: 2 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  card: { width: '48.5%' },
  wide: { width: '100%' },
});
