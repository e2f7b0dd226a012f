/*
 * Draws the parts of a result: a headline with one row of values, and titled blocks of text. The
 * headline is two `CustomRow`s that share `headerData` and `cellFlexes`, which keeps each title
 * above its value; changing either for one row alone would shift the columns. Neither part keeps
 * state.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Label } from '../basics/Label';
import { CustomRow, type CustomRowProps, type Header } from './CustomRow';

const { colors } = defaultTheme;

interface ResulItemProps<Row extends object> {
  /**
   * Looked up by the keys of `headerData`; a key without a value leaves its cell empty but keeps
   * the cell's width.
   */
  data: Row;
  /** Finished titles. */
  headerData: Header;
  cellFlexes?: CustomRowProps<Row>['cellFlexes'];
}

/** The headline of a result: titles over one highlighted row of values. */
function ResulItem<Row extends object>({ data, headerData, cellFlexes }: ResulItemProps<Row>) {
  // The first row gets the titles as its data too, so each key finds its own title: with `{ unit:
  // 'Unit' }` it draws "Unit", and the second row draws `data.unit`. `isDetail` lets long values
  // grow, while titles end after two lines.
  return (
    <View>
      <CustomRow
        data={headerData}
        headerData={headerData}
        cellFlexes={cellFlexes}
        numberOfLines={2}
        containerStyle={styles.titles}
        textStyle={styles.title}
      />
      <CustomRow
        data={data}
        headerData={headerData}
        cellFlexes={cellFlexes}
        isDetail
        containerStyle={styles.values}
        textStyle={styles.value}
      />
    </View>
  );
}

/** A titled block of report text. */
function ResultContent({ headerText, contentText }: { headerText?: string; contentText?: string }) {
  // A missing title skips `t` and leaves the "-" to the `Label`. `contentText` is shown as it
  // comes, without a lookup.
  return (
    <View style={styles.block}>
      <Label
        text={headerText && t(headerText)}
        emptyTextPlaceholder="-"
        type="normalMedium"
        style={styles.headerText}
        containerStyle={styles.header}
      />
      <Label text={contentText} emptyTextPlaceholder="-" type="small" containerStyle={styles.text} />
    </View>
  );
}

export const ResultDetail = { Item: ResulItem, Content: ResultContent };

const styles = StyleSheet.create({
  titles: { marginVertical: 0, borderWidth: 0, backgroundColor: colors.Transparent },
  title: { color: colors.Grey, lineHeight: 18 },
  values: { borderColor: colors.RoyalBlue, backgroundColor: colors.RoyalBlue },
  value: { color: colors.White },
  block: {
    marginVertical: 10,
    borderWidth: 0.5,
    borderColor: colors.RoyalBlue,
    borderRadius: 14,
    overflow: 'hidden',
  },
  header: { minHeight: 40, paddingHorizontal: 10, paddingVertical: 6, backgroundColor: colors.LightBlue },
  headerText: { fontWeight: '500' },
  text: { margin: 10 },
});
