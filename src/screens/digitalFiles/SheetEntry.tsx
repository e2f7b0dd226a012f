import { StyleSheet } from 'react-native';
import { PickRow } from '@/components/widgets/pickers/PickRow';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface SheetEntryProps {
  text: string;
  onPress: () => void;
  arrow?: boolean;
  chosen?: boolean;
}

/** A framed line of a sheet: something to do, or something to choose. */
export const SheetEntry = ({ chosen = false, ...row }: SheetEntryProps) => (
  <PickRow {...row} style={[styles.entry, chosen && styles.chosen]} textStyle={chosen && styles.chosenText} />
);

const styles = StyleSheet.create({
  entry: {
    minHeight: 50,
    marginBottom: 10,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
  },
  chosen: { borderColor: colors.NeonBlue },
  chosenText: { color: colors.NeonBlue },
});
