/*
 * Shows a physician's notes on a referral and, for polyclinic visits, lets them be changed one at
 * a time. Notes reads from the stay and leaves out notes without text; NotesEdit reads the visit
 * and offers a button below each note. The button copies the note into the edited state and opens
 * the bottom sheet, whose confirm button saves. Saving builds the update from the newest record
 * handed to it, with the edited text laid over the notes held there.
 */
import { Fragment, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type NoteName, noteTitles } from '@/components/clinical/examination/examination';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { useParams } from '@/core/navigation/screen';
import type { DoctorNotes, PatientPanel } from '@/core/records/patient';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { sentBack } from '@/core/service/nulls';
import { unchangedParts, updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { save } from '@/core/service/save';
import { t, textWith } from '@/core/texts';
import { useStayPart } from './useStayPart';
import { useVisitRecord } from './useVisitRecord';

/**
 * Sets the order of display in both screens, and also names the notes sent back on saving. A name
 * missing here would be left out of the update as well.
 */
const names: readonly NoteName[] = [
  'sikayet',
  'ozgecmis',
  'hikaye',
  'kararTedavi',
  'fizikiMuayene',
  'soygecmis',
];

/**
 * Trimming comes before the fallback, so a note of blanks such as '  ' shows the not-found text,
 * just as a missing one does.
 */
function Note({ name, notes }: { name: NoteName; notes: DoctorNotes }) {
  const title = t(noteTitles[name]);
  const text = notes[name]?.trim() || textWith('DynamicNotFound', title);
  return <ResultDetail.Content headerText={title} contentText={text} />;
}

/**
 * One shared object, so the fallback keeps its identity between renders. It is truthy, so a loaded
 * stay without notes is not taken for one still loading.
 */
const noNotes: DoctorNotes = {};

/** What the physician has noted on the open referral. */
export function Notes() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const { data, loading, failure, retry } = useStayPart(
    ({ klinik }) => klinik?.birimSevk?.birimSevkDoktorNotlar ?? noNotes,
  );
  // The spinner needs both no data and a load under way, so notes already on screen stay there
  // during a reload. A failure is shown above whatever data there is.
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      {!data && loading && <Spinner size="large" />}
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && names.map((name) => data[name] && <Note key={name} name={name} notes={data} />)}
    </Container>
  );
}

/** Changes the notes of a polyclinic referral one by one. */
export function NotesEdit() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const { data: record, failure, reload, retry } = useVisitRecord();
  const notes = record?.birimSevk?.birimSevkDoktorNotlar ?? noNotes;
  const sheetRef = useRef<SheetController>(null);
  // Name and text are kept together, so the text being typed cannot end up under another note. The
  // starting value is replaced by editButtonFunc before it opens the sheet.
  const [edited, setEdited] = useState<{ name: NoteName; text: string }>({ name: 'sikayet', text: '' });

  const editButtonFunc = (name: NoteName) => {
    // Typing alters this copy alone; the note on the page keeps its text until the record is
    // loaded again.
    setEdited({ name, text: notes[name]?.trim() ?? '' });
    sheetRef.current?.present();
  };
  const postNotEkleme = () => {
    if (!record) return;
    // Works from the newest record, not the one on screen, so the other notes go out as they now
    // stand. The computed key comes last and wins: with hikaye held as 'B' and edited to 'X',
    // hikaye is sent as 'X'. Likewise poliklinik and birimSevk follow unchangedParts and replace
    // parts of the same name.
    const change = (newest: PolyclinicRecordEnvelope) => {
      const { birimSevk, poliklinik } = newest;
      const held = birimSevk?.birimSevkDoktorNotlar;
      return {
        ...unchangedParts(newest),
        poliklinik: sentBack(poliklinik, 'musahadeCikisTarihi'),
        birimSevk: {
          birimSevkDoktorNotlar: { id: held?.id, ...sentBack(held, ...names), [edited.name]: edited.text },
        },
      };
    };
    void save(() => updatePolyclinicRecord(record, change), {
      message: false,
      // Closing is left to done, so the sheet and its text are not dismissed by the press itself.
      done: () => sheetRef.current?.close(),
      reload,
    });
  };

  // A complaint can be changed but not started here: without text it is filtered out, button
  // included. The other notes appear even when empty, so that a first text can be written.
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      {failure !== undefined && <LoadFailure onRetry={retry} above={record} />}
      {record &&
        names
          .filter((name) => name !== 'sikayet' || notes.sikayet)
          .map((name) => (
            <Fragment key={name}>
              <Note name={name} notes={notes} />
              <Button type="secondary" text={t('Update')} onPress={() => editButtonFunc(name)} />
            </Fragment>
          ))}
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header="Notu Güncelle"
        bottomSheetHeight="55%"
        renderContent={() => (
          <TextField
            multiline
            placeholder={t('Description')}
            value={edited.text}
            onChangeText={(text) => setEdited({ ...edited, text })}
            style={styles.field}
          />
        )}
        renderFooter={() => <Button type="primary" text="Tamam" onPress={postNotEkleme} />}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ field: { minHeight: 200 } });
