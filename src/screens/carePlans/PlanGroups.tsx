/*
 * Turns a care plan into titled groups of text lines and draws each as a panel that folds. The
 * diagnosis comes first, then one group for each component type that the plan uses. The caller can
 * add content below the lines of a group through below, which gets the group's type.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { AccordionView } from '@/components/widgets/layout/AccordionView';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { codeName, type EnumItem } from '@/core/records/person';
import { t } from '@/core/texts';
import { type CarePlanRecord, typeOf } from './carePlan';

/**
 * Lies outside the component types, among which typeOf gives 0 to a component without one, so the
 * diagnosis panel has a key of its own.
 */
const DIAGNOSIS = -1;

interface Group {
  type: number;
  title: string;
  lines: string[];
}

/** What the plan consists of: its diagnosis, then its components by their type. */
function groupsOf(
  { hastaTani, hastaTaniBilesenList = [] }: CarePlanRecord,
  types: readonly EnumItem[],
): Group[] {
  const { tani, aciklama } = hastaTani ?? {};
  const name = tani?.adi ?? '';
  // A Set keeps the order of first appearance. Since getCarePlan sorts the components by type,
  // types 1, 1, 3 give group 1 and then group 3.
  const used = new Set(hastaTaniBilesenList.map(typeOf));
  return [
    {
      type: DIAGNOSIS,
      title: 'Tanı',
      lines: [aciklama ? `${name} \n\n${t('Description')}: ${aciklama}` : name],
    },
    ...[...used].map((type) => ({
      type,
      title: codeName(types, type),
      lines: hastaTaniBilesenList
        .filter((component) => typeOf(component) === type)
        .map(({ bilesen, aciklama: note }) => [bilesen?.adi, note].filter(Boolean).join(': ')),
    })),
  ];
}

interface PlanGroupsProps {
  plan: CarePlanRecord;
  types: readonly EnumItem[];
  /** What else a group holds. */
  below: (type: number) => ReactNode;
}

/** A care plan as panels to open. */
export function PlanGroups({ plan, types, below }: PlanGroupsProps) {
  // Holds the types of the open panels, so a panel stays open when the lines in it change.
  const open = useIdList();
  return groupsOf(plan, types).map(({ type, title, lines }) => (
    <AccordionView
      key={type}
      renderSummary={title}
      isCollapsed={!open.has(type)}
      setIsCollapsed={() => open.toggle(type)}
      containerStyle={styles.group}
      renderContent={() => (
        <>
          <Label text={lines.map((line) => `• ${line}`).join('\n')} />
          {below(type)}
        </>
      )}
    />
  ));
}

const styles = StyleSheet.create({ group: { width: '100%' } });
