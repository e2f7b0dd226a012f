import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList, type CustomListProps } from '@/components/widgets/lists/CustomList';
import type { PatientPanel } from '@/core/records/patient';
import { t } from '@/core/texts';

interface DetailProps<Row extends object> extends Pick<CustomListProps<Row>, 'cellFlexes' | 'centred'> {
  /** The headline table; without it neither the patient nor a title stands above the fields. */
  header?: CustomListProps<Row>['header'];
  data?: CustomListProps<Row>['data'];
  /** No title stands above that table. */
  uncaptioned?: boolean;
  /** Without it the patient header shows the open patient. */
  patientData?: PatientPanel;
  /** The record's fields, below the headline table. */
  children?: ReactNode;
  /** Without it there is no button to edit; so with deleting. */
  onEditPress?: () => void;
  onDeletePress?: () => void;
  /** The record to edit is still on its way. */
  loading?: boolean;
}

/** The body of a simple detail screen. */
export function Detail<Row extends object>({
  patientData,
  header,
  data,
  cellFlexes,
  centred,
  uncaptioned,
  loading,
  children,
  onEditPress,
  onDeletePress,
}: DetailProps<Row>) {
  return (
    <Container useScrollView scrollViewProps={{ showsVerticalScrollIndicator: false }}>
      {header && (
        <>
          <PatientInfo data={patientData} />
          {!uncaptioned && (
            <Label text={`${t('Result')} ${t('Detail')}`} type="normalBold" containerStyle={styles.title} />
          )}
          <CustomList
            data={data}
            header={header}
            cellFlexes={cellFlexes}
            centred={centred}
            withIndicator={false}
            isDetail
          />
        </>
      )}
      {children}
      {onEditPress && (
        <Button
          type="primary"
          text={t('Edit')}
          disabled={loading}
          onPress={onEditPress}
          style={styles.edit}
        />
      )}
      {onDeletePress && (
        <Button type="delete" text={t('Delete')} onPress={onDeletePress} style={styles.delete} />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 12 },
  edit: { marginVertical: 5 },
  delete: { marginVertical: 10 },
});
