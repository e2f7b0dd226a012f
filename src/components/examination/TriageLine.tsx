import { StyleSheet, View } from 'react-native';
import { useCodeLists } from '@/core/codeLists';
import { codeName } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import { TriageTypeEnum } from '@/core/theme/levels';
import { ListPick } from './PickLine';
import type { ExaminedProps } from './useExamined';

/** How urgent the patient was found to be, on the colour of that level. */
export function TriageLine({ examined: { triaj }, change, editing }: ExaminedProps) {
  const { TriajKodu } = useCodeLists(['TriajKodu'], { keep: 'ever' });
  const name = codeName(TriajKodu, triaj);
  const color = TriageTypeEnum[triaj]?.color;
  return (
    <View style={[styles.line, color !== undefined && { borderLeftColor: color }]}>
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
    borderLeftWidth: 14,
    borderRadius: 10,
    borderLeftColor: defaultTheme.colors.LilyWhite,
    backgroundColor: defaultTheme.colors.AliceBlue,
  },
});
