/*
 * Shows one part, evening or morning, of a preoperative nursing form, with ways to change and
 * erase it. Both screens come from one factory, which loads the whole record and hands it to
 * `PartView` with the part's questions. Changing is up to the nurse of the part shown, while
 * erasing removes the record with both parts and so depends on the nurses of both.
 */
import {
  loadPreoperativeForm,
  type PreoperativeForm,
} from '@/components/clinical/safetyChecklists/preoperativeForms';
import type { Inputs } from '@/components/engines/form/inputs';
import { isEmpty } from '@/components/engines/form/inputs';
import { Detail } from '@/components/engines/records/Detail';
import { returnToList } from '@/components/engines/records/returnToList';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { TrueFalseQuestionView } from '@/components/widgets/inputs/TrueFalseQuestionView';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { Told } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { save } from '@/core/service/save';
import { type Loaded, useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { isOwnPart, mayChange } from './ownPart';
import { evening, morning, type PreoperativePart } from './preoperativeQuestions';
import { WhenLoaded } from './WhenLoaded';

/**
 * One nurse who filled in both parts is listed twice, which the wording of the erase question
 * relies on.
 */
const nursesOf = ({ bfrPersonel, onPersonel }: PreoperativeForm) =>
  [bfrPersonel, onPersonel].filter((nurse) => nurse !== undefined);

interface PartViewProps {
  part: PreoperativePart;
  record: PreoperativeForm;
  loaded: Loaded<PreoperativeForm>;
}

function PartView({ part, record, loaded: { failure, reload } }: PartViewProps) {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const staffId = useAppSelector(({ appState }) => appState.user.personelID);
  const nurse = record[part.nurse];
  const isUser = (filler: Staff) => isOwnPart(filler, staffId);
  const answers: Inputs = { ...record };

  const edit = () => {
    // `mayChange` raises the alert itself when it refuses, so nothing more is said here.
    if (mayChange(nurse, staffId)) navigate(part.form, { item: record });
  };
  /** The record goes as a whole, and with it what another nurse may have filled in meanwhile. */
  const erase = async () => {
    const newest = await loadPreoperativeForm(record.id);
    // The first test is needed because `every` is true for an empty list. If the user filled in
    // the evening and somebody else the morning, `every` fails and nothing is erased.
    if (!newest[part.nurse] || !nursesOf(newest).every(isUser)) {
      nativeAlert('Hata', 'Formu silemezsiniz!');
      throw new Told('Another nurse has filled in a part of the record');
    }
    return HttpClient.Post(servicePath`nurse/delete/nurseSurgery/${record.id}`);
  };
  const askToErase = () => {
    // Read from the record on screen and used for the wording only; `erase` decides on a newly
    // loaded one.
    const bothGo = nursesOf(record).filter(isUser).length > 1;
    nativeAlert('Ameliyat öncesi formunu sil', bothGo ? 'Akşam ve sabah formlarının ikisi de silinir.' : '', [
      { text: 'Vazgeç' },
      {
        text: 'Sil',
        style: 'destructive',
        onPress: () =>
          void save(erase, {
            doneWhen: 'success',
            done: () => returnToList('EveningBeforeSurgeryTabView'),
          }),
      },
    ]);
  };

  // `WhenLoaded` reports a failure only while there is no data, so one that comes with a record at
  // hand is shown here, above that record. The part's pages are merged into one list, and an
  // answer counts as yes for 1 and '1' alike.
  return (
    <Detail onEditPress={edit} onDeletePress={askToErase}>
      <PatientInfo data={patientData} />
      {failure !== undefined && <LoadFailure onRetry={reload} above={record} />}
      {Object.entries(Object.assign({}, ...part.pages) as Record<string, string>).map(([field, words]) => (
        <TrueFalseQuestionView
          key={field}
          question={words}
          noneAnswer={isEmpty(answers[field])}
          isAnswerTrue={Number(answers[field]) === 1}
          disabled
        />
      ))}
      {answers[part.remark] ? (
        <DetailRow label="Diğer (Açıklayınız)" value={String(answers[part.remark])} />
      ) : null}
      <DetailRow label="Ekleyen Personel" value={staffName(nurse)} />
      <DetailRow label="Eklenme Tarihi" value={datePart(record[part.time])} />
    </Detail>
  );
}

const screenOf = (part: PreoperativePart) => () => {
  const { item } = useParams<{ item: { id: number } }>();
  const id = item?.id ?? 0;
  // Without an item the id is 0 and `ready` keeps the request from being sent.
  const loaded = useLoad(() => loadPreoperativeForm(id), [id], { ready: id > 0, overlay: true });
  useFresh(loaded.reload);
  return (
    <WhenLoaded loaded={loaded}>
      {(record) => <PartView part={part} record={record} loaded={loaded} />}
    </WhenLoaded>
  );
};

export const EveningBeforeSurgeryDetail = screenOf(evening);
export const SurgeryDayMorningDetail = screenOf(morning);
