import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { asTable } from '@/components/engines/records/columns';
import { Detail } from '@/components/engines/records/Detail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { returnToList } from '@/components/engines/records/returnToList';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { WebPage } from '@/core/device/webPage';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { datePart, formatDateTime } from '@/core/records/dates';
import type { PatientPanel, VisitNote } from '@/core/records/patient';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { confirmDelete, loadedId, save } from '@/core/service/save';
import { usePatientState } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { RichTextField } from './RichTextField';
import { useStayPart } from './useStayPart';

const visits: RecordTableDef<VisitNote> = {
  columns: {
    Date: ({ tarih }) => datePart(tarih),
    'Ekleyen Kullanıcı': ({ personel }) => staffName(personel),
  },
  widths: [0.7, 1],
  alwaysTable: true,
  onRow: (data) => ['ClinicalVisitDetail', { data }],
  add: { text: 'AddClinicalVisit', opens: ['ClinicalVisitAddOrEdit'] },
};

const useVisits = () => useStayPart(({ klinikVizitList }) => klinikVizitList ?? []);

const returning = (patientData?: PatientPanel) => ({
  message: false,
  done: () => returnToList('ClinicalVisitList', patientData && { patientData }),
});

export const ClinicalVisitList = () => (
  <RecordPage title="ClinicalVisitList" list={visits} records={useVisits()} />
);

export function ClinicalVisitDetail() {
  const { data, patientData } = useParams<{ data: VisitNote; patientData: PatientPanel }>();
  // The note may have been changed since it was listed.
  const visit = useVisits().data?.find(({ id }) => id === data?.id) ?? data;
  const deleteClinicalVisitNote = () =>
    confirmDelete(() => HttpClient.Post(servicePath`clinic/delete/clinicVisit/${visit?.id}`), {
      doneWhen: 200,
      ...returning(patientData),
    });
  return (
    <Detail
      patientData={patientData}
      {...asTable(visits, visit ? [visit] : [])}
      onEditPress={() => navigate('ClinicalVisitAddOrEdit', { data: visit, patientData })}
      onDeletePress={deleteClinicalVisitNote}
    >
      <ListHeader text="Not" />
      <WebPage html={visit?.vizitNotu} />
    </Detail>
  );
}

/** A changed note carries the time and the name of whoever changed it. */
export function ClinicalVisitAddOrEdit() {
  const { data: visit } = useParams<{ data: VisitNote }>();
  const klinikId = usePatientState(({ clinicRecord }) => clinicRecord.klinik?.id);
  const personelID = useAppSelector(({ appState }) => appState.user.personelID);
  const [tarih] = useState(formatDateTime);
  const [vizitNotu, setVizitNotu] = useState(visit?.vizitNotu ?? '');

  const onSubmit = () =>
    void save(
      async () =>
        HttpClient.Post(visit ? 'clinic/update/clinicVisit' : 'clinic/create/clinicVisit', {
          id: visit ? loadedId(visit.id) : null,
          tarih,
          vizitNotu,
          personel: { id: personelID },
          klinik: { id: loadedId(klinikId) },
        }),
      returning(),
    );

  return (
    <Container useKeyboardAware>
      <TextField editable={false} placeholder={t('Date')} value={tarih} />
      <RichTextField label={t('Description')} html={vizitNotu} onChange={setVizitNotu} />
      <Button type="primary" text={t('Save')} onPress={onSubmit} style={styles.save} />
    </Container>
  );
}

const styles = StyleSheet.create({ save: { marginTop: 24 } });
