/*
 * Shows the triage level of an examination as one list pick and hands a new choice to `change` as
 * a patch holding `triaj` alone. The code list gives the choices and the shown name; the
 * background comes from a separate table keyed by the same number.
 */
import { StyleSheet, View } from 'react-native';
import { useCodeLists } from '@/core/codeLists';
import { codeName } from '@/core/records/person';
import { TriageTypeEnum } from '@/core/theme/levels';
import { ListPick } from './PickLine';
import type { ExaminedProps } from './useExamined';

/** How urgent the patient was found to be, on the colour of that level. */
export function TriageLine({ examined: { triaj }, change, editing }: ExaminedProps) {
  const { TriajKodu2: TriajKodu } = useCodeLists(['TriajKodu2'], { keep: 'ever' });
  const name = codeName(TriajKodu, triaj);
  // Without a level, entry 0 is looked up; a number the table lacks gives undefined, and the line
  // then gets no background.
  const color = TriageTypeEnum[triaj ?? 0]?.color;
  return (
    <View style={[styles.line, color !== undefined && { backgroundColor: color }]}>
      <ListPick
        label="Triaj:"
        value={name && `"${name}"`}
        editing={editing}
        choices={TriajKodu}
        onPick={({ id }) => change({ triaj: id })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    marginVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
});
