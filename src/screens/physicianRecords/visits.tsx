/*
 * Lists the visit notes of the open stay, shows one and lets it be added, changed or deleted. What
 * a screen receives as a parameter is treated as possibly outdated: the detail loads the note
 * anew, and editing, deleting and saving each read it once more just before they act. These reads
 * go through noteOf, which fails when the note is gone. After a save or a deletion the user is led
 * back to the list.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { asTable } from '@/components/engines/records/columns';
import { Detail } from '@/components/engines/records/Detail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { returnToList, useClosesWithForm } from '@/components/engines/records/returnToList';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { WebPage } from '@/core/device/webPage';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { isChanged } from '@/core/records/changes';
import { withoutSeconds } from '@/core/records/dates';
import type { ClinicRecord, PatientPanel, VisitNote } from '@/core/records/patient';
import { staffName } from '@/core/records/person';
import { useCompared } from '@/core/records/useCompared';
import { HttpClient } from '@/core/service/client';
import { NoRecord, tellFailure } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { getClinicRecords } from '@/core/service/resultRequests';
import { confirmDelete, loadedId, save } from '@/core/service/save';
import { useSeen } from '@/core/service/useSeen';
import { covered } from '@/core/state/busy';
import { useNow } from '@/core/state/clock';
import { type OpenPatient, useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { RichTextField } from './RichTextField';
import { useStayPart } from './useStayPart';

const visits: RecordTableDef<VisitNote> = {
  columns: {
    // A note without a date keeps its empty value, so withoutSeconds isn't called for it.
    Date: ({ tarih }) => tarih && withoutSeconds(tarih),
    'Ekleyen Kullanıcı': ({ personel }) => staffName(personel),
  },
  widths: [0.7, 1],
  alwaysTable: true,
  onRow: (data) => ['ClinicalVisitDetail', { data }],
  add: { text: 'AddClinicalVisit', opens: ['ClinicalVisitAddOrEdit'] },
};

/**
 * A null list and a list without the wanted note end the same way, in NoRecord, so callers needn't
 * tell them apart.
 */
function noteOf({ klinikVizitList }: ClinicRecord, wanted: number | undefined): VisitNote {
  const note = klinikVizitList?.find(({ id }) => id === wanted);
  if (!note) throw new NoRecord();
  return note;
}

/** The note as it is by now. */
const readNote = async (sureId: OpenPatient['sureId'], id: number | undefined) =>
  noteOf(await recordOf(getClinicRecords(await sureId('referralId')), 'klinik'), loadedId(id));

/**
 * Shared by deleting and saving. The patient panel is handed back to the list when there is one;
 * otherwise no parameters are passed.
 */
const returning = (patientData?: PatientPanel) => ({
  message: false,
  done: () => returnToList('ClinicalVisitList', patientData && { patientData }),
});

export const ClinicalVisitList = () => (
  <RecordPage
    title="ClinicalVisitList"
    list={visits}
    records={useStayPart(({ klinikVizitList }) => klinikVizitList ?? [])}
  />
);

export function ClinicalVisitDetail() {
  const { data: listed, patientData } = useParams<{ data: VisitNote; patientData: PatientPanel }>();
  // The note may have been changed or deleted since it was listed.
  const { data: visit, round, failure, retry, reload } = useStayPart((record) => noteOf(record, listed?.id));
  const { sureId } = useOpenPatient();
  useClosesWithForm();
  // The listed note fills the screen until the fresh one arrives, and also stands in when loading
  // fails.
  const shown = visit ?? listed;
  // The version the user has had in view, which may be older than `visit` after a reload in the
  // background. Until there is one, the shown note takes its place.
  const [seen = shown] = useSeen(visit ? [visit] : [], round);
  // A failed reload with an earlier note still at hand isn't "missing": the note stays visible
  // below the failure, and editing stays possible.
  const isMissing = !visit && failure !== undefined;
  const edit = async () =>
    navigate('ClinicalVisitAddOrEdit', { data: await readNote(sureId, shown?.id), patientData });
  // Deletes just what the user has read. If '<p>a</p>' was seen and the server now holds '<p>a,
  // b</p>', refuseOvertaken stops the deletion before the request is made.
  const erase = async () => {
    const { id, vizitNotu } = await readNote(sureId, shown?.id);
    if (vizitNotu !== seen?.vizitNotu) refuseOvertaken();
    return HttpClient.Post(servicePath`clinic/delete/clinicVisit/${id}`);
  };
  // A refusal triggers a reload, so that the user gets to see the text that stood in the way.
  const deleteClinicalVisitNote = () =>
    confirmDelete(erase, {
      question: `Kaydı silmek istediğinizden emin misiniz?\n\n${withoutSeconds(shown?.tarih ?? '')}`.trim(),
      doneWhen: 200,
      refused: reload,
      ...returning(patientData),
    });
  return (
    <Detail
      patientData={patientData}
      {...asTable(visits, shown ? [shown] : [])}
      loading={!visit}
      onEditPress={isMissing ? undefined : () => void covered(edit).catch(tellFailure)}
      onDeletePress={deleteClinicalVisitNote}
    >
      {failure !== undefined && <LoadFailure onRetry={retry} above={visit} />}
      {!isMissing && (
        <>
          <ListHeader text="Not" />
          <WebPage html={shown?.vizitNotu} />
        </>
      )}
    </Detail>
  );
}

/** A changed note carries the time and the name of whoever changed it. */
export function ClinicalVisitAddOrEdit() {
  const { data: visit } = useParams<{ data: VisitNote }>();
  const { sureId } = useOpenPatient();
  const personelID = useAppSelector(({ appState }) => appState.user.personelID);
  const tarih = useNow();
  // Kept in state so that the starting text stays the one the form was opened with, even if the
  // component is rendered again.
  const [opened] = useState({ vizitNotu: visit?.vizitNotu ?? '' });
  const [vizitNotu, setVizitNotu] = useState(opened.vizitNotu);
  const { before, form } = useCompared(opened, { vizitNotu });

  // Without a visit a new note is created with a null id. Otherwise an untouched text gives way to
  // the newest one: opened with 'a', left at 'a' while a colleague saved 'b', it sends 'b'. If the
  // user typed 'c', 'c' is sent. Without this, saving an untouched form would undo the colleague's
  // change.
  const send = async () => {
    const newest = visit && (await readNote(sureId, visit.id));
    return HttpClient.Post(newest ? 'clinic/update/clinicVisit' : 'clinic/create/clinicVisit', {
      id: newest?.id ?? null,
      tarih,
      vizitNotu: newest && !isChanged(before.vizitNotu, vizitNotu) ? (newest.vizitNotu ?? '') : vizitNotu,
      personel: { id: personelID },
      klinik: { id: await sureId('stayId') },
    });
  };
  const onSubmit = () => void save(send, { form, ...returning() });

  return (
    <Container useKeyboardAware>
      <TextField editable={false} placeholder={t('Date')} value={tarih} />
      <RichTextField label={t('Description')} html={vizitNotu} onChange={setVizitNotu} />
      <Button type="primary" text={t('Save')} onPress={onSubmit} style={styles.save} />
    </Container>
  );
}

const styles = StyleSheet.create({ save: { marginTop: 24 } });
