/*
 * Shows the triage level held in `examined` as a line to pick from and hands a new pick to
 * `change`, keeping no state of its own. The unit of the record decides whether the line appears
 * at all.
 */
import { StyleSheet, View } from 'react-native';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { codeName } from '@/core/records/person';
import { hasTriage, type PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { defaultTheme } from '@/core/theme';
import { TriageTypeEnum } from '@/core/theme/levels';
import { ListPick } from './PickLine';
import type { ExaminedProps } from './useExamined';

/** How urgent the patient was found to be, on the colour of that level; nothing in a unit that doesn't triage. */
export function TriageLine({
  record,
  examined: { triaj },
  change,
  editing,
}: ExaminedProps & { record: PolyclinicRecordEnvelope }) {
  // Must stay above the early return, since React needs the same hooks on each render.
  const { TriajKodu2: TriajKodu } = useCodeLists(['TriajKodu2'], { keep: 'ever' });
  if (!hasTriage(record.birimSevk?.birim)) return null;
  const name = codeName(TriajKodu, triaj);
  // A missing level is looked up as 0. Where the table gives no colour, the line is left without a
  // background.
  const color = TriageTypeEnum[triaj ?? 0]?.color;
  // The name stands in quotes, and a dash replaces it while there is no level or its list hasn't
  // come.
  return (
    <View style={[styles.line, color !== undefined && { backgroundColor: color }]}>
      <View style={styles.plate}>
        <ListPick
          label="Triaj:"
          value={name ? `"${name}"` : '-'}
          editing={editing}
          choices={TriajKodu}
          onPick={({ id }) => change({ triaj: id })}
        />
        <MissingNames lists={[TriajKodu]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    marginVertical: 8,
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderRadius: 10,
  },
  // No text can be read on all three colours.
  plate: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: defaultTheme.colors.White },
});
