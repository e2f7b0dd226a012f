/*
 * Shows the service's diet list as a table under the patient's header, with a button that leads to
 * the DietAdd route. A single load feeds both the table and the failure notice. The retry button
 * and the screen's refresh share that load's reload, so whichever one runs, its result reaches the
 * same table.
 */
import { StyleSheet } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';

/** The hospital's diets. */
export function DietList() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  // Nothing in this component triggers a second request, because the dependency list is empty;
  // later reads come through reload. Without data yet, the table and the notice both receive
  // undefined.
  const { data, failure, reload } = useLoad(
    () => dataOf(HttpClient.Get<object[]>('Sistem/SelectList/getList/diyetTanimList')),
    [],
    { overlay: true },
  );
  useFresh(reload);
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('DietList')} />
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      <CustomList
        data={data}
        header={{ kodu: 'DietCode', adi: 'Name', tipi: 'Type' }}
        cellFlexes={{ kodu: 0.6, adi: 1.9, tipi: 1 }}
        withIndicator={false}
      />
      <Button
        type="primary"
        text={t('AddNewDiet')}
        leftIcon={Icons.Add}
        onPress={() => navigate('DietAdd')}
        style={styles.add}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ add: { marginTop: 16 } });
