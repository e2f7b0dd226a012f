import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordCard, type RecordCardDef } from '@/components/engines/records/RecordCard';
import { TextField } from '@/components/widgets/inputs/TextField';
import { AccordionView, accordionItemStyles } from '@/components/widgets/layout/AccordionView';
import type { PatientPanel } from '@/core/records/patient';
import { isFoundBy, t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { CardColumns } from './CardColumns';

const { colors } = defaultTheme;

/** Titles are text keys or finished texts. */
interface CardGroup {
  title: string;
  cards: readonly GroupedCard[];
  /** The search neither opens nor closes the group. */
  ignoresSearch?: boolean;
  /** Further texts that open the group; they belong to no card. */
  alsoFoundBy?: readonly string[];
}

/** In their order on the screen. */
export type CardGroupsByName = Readonly<Record<string, CardGroup>>;

interface GroupedCard {
  card: RecordCardDef;
  /** What the search finds it by besides its title. */
  foundBy?: string;
  /** Whether this patient has the card; always when nothing is said. */
  when?: boolean;
  /** Stands in its group whatever is searched, and loads before the group is opened. */
  always?: boolean;
}

const matches = (title: string, search: string) => isFoundBy(t(title), search);

const isCardFound = ({ card, foundBy = card.title }: GroupedCard, search: string) =>
  matches(card.title, search) || matches(foundBy, search);

export const isFound = ({ cards, alsoFoundBy = [] }: CardGroup, search: string) =>
  cards.some((entry) => !entry.always && isCardFound(entry, search)) ||
  alsoFoundBy.some((title) => matches(title, search));

/** A group that the search hasn't found can be opened by hand, and then shows all it has. */
export function shownCards(group: CardGroup, isOpen: boolean, search: string) {
  const isSearched = !group.ignoresSearch && isFound(group, search);
  return group.cards.filter(
    (entry) =>
      entry.when !== false && (entry.always || (isOpen && (!isSearched || isCardFound(entry, search)))),
  );
}

interface CardGroupsProps {
  groups: CardGroupsByName;
  patientData?: PatientPanel;
}

/** Record cards in groups that open by a press or by a search over their titles. */
export function CardGroups({ groups, patientData }: CardGroupsProps) {
  const [search, setSearch] = useState('');
  const [open, setOpen] = useState<readonly string[]>([]);

  const change = (text: string) => {
    setSearch(text);
    const found = (group: CardGroup) => text.length > 1 && isFound(group, text);
    setOpen((now) =>
      Object.entries(groups)
        .filter(([name, group]) => (group.ignoresSearch ? now.includes(name) : found(group)))
        .map(([name]) => name),
    );
  };

  return (
    <View style={styles.groups}>
      <TextField
        placeholder={t('SearchForm')}
        value={search}
        onChangeText={change}
        leftIcon={Icons.Search}
        outlineColor={colors.Transparent}
      />
      {Object.entries(groups).map(([name, group]) => {
        const isOpen = open.includes(name);
        return (
          <AccordionView
            key={name}
            renderSummary={t(group.title)}
            isCollapsed={!isOpen}
            setIsCollapsed={(collapsed) =>
              setOpen(collapsed ? open.filter((other) => other !== name) : [...open, name])
            }
            fill={colors.Periwinkle}
            titleColor={colors.White}
            customCollapsStyle
            containerStyle={accordionItemStyles.itemContainer}
            renderContent={() => (
              <CardColumns>
                {shownCards(group, isOpen, search).map(({ card }) => (
                  <RecordCard key={card.title} card={card} patientData={patientData} />
                ))}
              </CardColumns>
            )}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { paddingTop: 12 },
});
