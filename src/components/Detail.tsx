/*
 * Stacks a detail screen in one scrolling container: patient header, title and headline table,
 * then the record's fields, then the edit and delete buttons. The first three depend on `header`,
 * while the fields and buttons appear without it. A button's press goes to the caller's handler
 * or, failing that, to the screen named for it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import type { PatientPanel } from '@/core/records/patient';
import { t } from '@/core/texts';
import { Button } from './Button';
import { Container } from './Container';
import { CustomList, type CustomListProps } from './CustomList';
import { Label } from './Label';
import { PatientInfo } from './patient/PatientInfo';

/**
 * Row types are tied to `CustomListProps`, so the headline table and its press handler agree on
 * what a row is.
 */
interface DetailProps<Row extends object> extends Pick<CustomListProps<Row>, 'onItemPress' | 'cellFlexes'> {
  /** The headline table; without it neither the patient nor a title stands above the fields. */
  header?: CustomListProps<Row>['header'];
  data?: CustomListProps<Row>['data'];
  /** Without it the patient header shows the open patient. */
  patientData?: PatientPanel;
  /**
   * Spread last onto the table, so it overrides `data`, `header` and the other props given
   * separately.
   */
  customListProps?: Partial<CustomListProps<Row>>;
  /** The record's fields, below the headline table. */
  children?: ReactNode;
  /**
   * Shows the button, whether or not a handler or screen is given; with neither, a press does
   * nothing.
   */
  isEdit?: boolean;
  onEditPress?: () => void;
  /** Opened with `item`, unless `onEditPress` is given. */
  editScreen?: string;
  /**
   * Travels to the edit screen under the key `item`. A custom `onEditPress` doesn't receive it and
   * has to hold the record itself.
   */
  item?: unknown;
  isDelete?: boolean;
  onDeletePress?: () => void;
  /**
   * Opened without parameters, unlike the edit screen, and ignored when `onDeletePress` is given.
   */
  deleteScreen?: string;
}

/** The body of a simple detail screen. */
export function Detail<Row extends object>({
  patientData,
  header,
  data,
  onItemPress,
  cellFlexes,
  customListProps,
  children,
  isEdit = false,
  editScreen,
  item,
  onEditPress = () => editScreen && navigate(editScreen, { item }),
  isDelete = false,
  deleteScreen,
  onDeletePress = () => deleteScreen && navigate(deleteScreen),
}: DetailProps<Row>) {
  // `data` isn't checked here: a header without rows still renders the table. `rounded` is passed
  // outright, although both button types are round by default.
  return (
    <Container useScrollView scrollViewProps={{ showsVerticalScrollIndicator: false }}>
      {header && (
        <>
          <PatientInfo data={patientData} />
          <Label text={`${t('Result')} ${t('Detail')}`} type="normalBold" containerStyle={styles.title} />
          <CustomList
            data={data}
            header={header}
            cellFlexes={cellFlexes}
            onItemPress={onItemPress}
            {...customListProps}
          />
        </>
      )}
      {children}
      {isEdit && <Button type="primary" rounded text={t('Edit')} onPress={onEditPress} style={styles.edit} />}
      {isDelete && (
        <Button type="delete" rounded text={t('Delete')} onPress={onDeletePress} style={styles.delete} />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 12 },
  edit: { marginTop: 20, marginBottom: 5 },
  delete: { marginVertical: 10 },
});
