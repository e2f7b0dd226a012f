/*
 * Builds a list page from optional parts: patient header, label, table and an add button. Rows for
 * display and the records behind them arrive as two arrays, joined by position when a row is
 * pressed. Row and add presses follow the same path: stop if disabled, prefer the caller's
 * callback, else open the named page, else do nothing.
 */
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import type { PatientPanel } from '@/core/records/patient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Button } from './Button';
import { CustomList } from './CustomList';
import type { Header } from './CustomRow';
import { Label } from './Label';
import { PatientInfo } from './patient/PatientInfo';
import { ScrollArea } from './ScrollArea';

interface ListingProps<Row extends object> {
  showPatientInfo?: boolean;
  /** Without it the patient header shows the open patient. */
  patientData?: PatientPanel;
  showLabel?: boolean;
  /**
   * A text key, passed through `t` like the button text.
   */
  labelText?: string;
  /** The rows as they are shown. */
  data?: readonly Row[] | null;
  /** The records behind them, in the same order; a press hands its record to the detail as `item`. */
  list?: readonly unknown[] | null;
  header?: Header;
  detailsPage?: string;
  /**
   * Takes precedence over `detailsPage` and gets the displayed row, not the record from `list`.
   */
  navigateToDetails?: (row: Row, index: number) => void;
  isAddNew?: boolean;
  addNewButtonText?: string;
  addNewPage?: string;
  onAddNewPress?: () => void;
  /**
   * Stops presses inside the two handlers. It isn't passed on to the button or the table, so their
   * looks don't change.
   */
  disabled?: boolean;
  containerProps?: ScrollViewProps;
}

/** The body of a simple list screen or tab; its `Container` gives the margins. */
export function Listing<Row extends object>({
  showPatientInfo = true,
  patientData,
  showLabel = true,
  labelText = '',
  data,
  list,
  header = {},
  detailsPage,
  navigateToDetails,
  isAddNew = false,
  addNewButtonText = '',
  addNewPage,
  onAddNewPress,
  disabled = false,
  containerProps,
}: ListingProps<Row>) {
  // The row's index picks the record: pressing the row at index 2 opens the page with `list[2]`.
  // Sorting or filtering `data` without doing the same to `list` would open the wrong record.
  // Without a `list`, the page still opens, with `item` undefined.
  const open = (row: Row, index: number) => {
    if (disabled) return;
    if (navigateToDetails) navigateToDetails(row, index);
    else if (detailsPage) navigate(detailsPage, { item: list?.[index] });
  };
  // Opens the page without parameters, as there is no record yet.
  const add = () => {
    if (disabled) return;
    if (onAddNewPress) onAddNewPress();
    else if (addNewPage) navigate(addNewPage);
  };
  // Null, missing and empty data all leave out the table together with its header. The comparison
  // with 0 matters: a bare length would render the number 0, which React Native rejects outside a
  // text.
  return (
    <ScrollArea style={styles.white} {...containerProps}>
      {showPatientInfo && <PatientInfo data={patientData} />}
      {showLabel && <Label text={t(labelText)} type="normalBold" containerStyle={styles.label} />}
      {data && data.length > 0 && <CustomList data={data} header={header} onItemPress={open} />}
      {isAddNew && (
        <View style={styles.add}>
          <Button type="primary" rounded text={t(addNewButtonText)} leftIcon={Icons.Add} onPress={add} />
        </View>
      )}
    </ScrollArea>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: defaultTheme.colors.White },
  label: { marginTop: 12 },
  add: { marginTop: 24 },
});
