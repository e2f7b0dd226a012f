import { StyleSheet, View } from 'react-native';
import { Button } from '../../Button';
import { Panel } from '../../Panel';
import type { PickFace } from '../../PickFace';
import { SelectableCard } from '../../SelectableCard';
import { SelectBottomSheet } from '../../SelectBottomSheet';
import { type Choice, type ControlProps, idsOf, replace, toggle, type WriteRule } from '../inputs';

export interface PickOptions {
  /** A code list's name, or the choices themselves. */
  choices: string | readonly Choice[];
  several?: boolean;
  /** By default one choice takes the place of another, and one of several is taken out by a second press. */
  rule?: WriteRule;
  disabled?: boolean;
  /** The choices stand on the page instead of in a sheet: two to a row, or one for long texts, also in a panel. */
  cards?: boolean | 'wide' | 'panel';
  /** For cells that have no more room than for the choice itself. */
  small?: boolean;
}

const SmallFace: typeof PickFace = ({ text, label, onPress }) => (
  <Button type="dateTime" title={label} text={text} textType="small" onPress={onPress} style={styles.small} />
);

export function PickControl({ field, title, value, write, choices }: ControlProps<PickOptions>) {
  const { several = false, rule = several ? toggle : replace, disabled } = field;
  if (field.cards) {
    const chosen = idsOf(value).map(String);
    const cards = (
      <View style={styles.cards}>
        {choices.map(({ id, adi }) => (
          <SelectableCard
            key={id}
            type="row"
            text={adi}
            hasCheckbox={several}
            hasRadio={!several}
            selected={chosen.includes(String(id))}
            disabled={disabled}
            onPress={() => write(rule(value, id))}
            containerStyle={field.cards === true ? styles.card : styles.wide}
          />
        ))}
      </View>
    );
    return field.cards === 'panel' ? <Panel title={title}>{cards}</Panel> : cards;
  }
  return (
    <SelectBottomSheet
      labelText={title}
      placeholder={title}
      answerList={choices.map(({ id, adi }) => ({ id, answer: adi }))}
      multiple={several}
      chosenIds={idsOf(value)}
      onChange={(id) => write(rule(value, id))}
      disabled={disabled}
      Face={field.small ? SmallFace : undefined}
    />
  );
}

const styles = StyleSheet.create({
  small: { marginTop: 12, paddingHorizontal: 2 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  card: { width: '48.5%' },
  wide: { width: '100%' },
});
