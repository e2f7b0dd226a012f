/*
 * Enters or changes a record of what a patient has been taught. The route parameters decide which:
 * with an id the stored entry is loaded first and handed to the form, without one the form starts
 * blank. The form keeps two states, the situation fields in `form` and the rows per topic in
 * `taught`, and they meet in `bodyOf` when the user saves. A change is not sent as it was loaded:
 * the entry is read again and only what the user altered is laid over it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFields } from '@/components/engines/form/FormFields';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { useFormState } from '@/components/engines/form/useFormState';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { useCompared } from '@/core/records/useCompared';
import { HttpClient } from '@/core/service/client';
import { getDinamikHastaEgitimKayitListFilter } from '@/core/service/nursingRequests';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId, save } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { ask } from '@/core/state/dialogs';
import { useOpenPatient, usePatientIds } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import {
  bodyOf,
  type EducationRecord,
  inOrder,
  isTaught,
  savedSituation,
  situationFields,
  situationOf,
  type Topic,
  taughtInDoubt,
  taughtOf,
  taughtOver,
} from './education';
import { TopicCards } from './TopicCards';

/**
 * The types promise every parameter, but the screen reads `data` and `id` as optional, and having
 * neither is what starts a new entry.
 */
interface EducationParams {
  /** A listed entry to change; so is `id`. */
  data: { id: number };
  id: number;
  patientData: PatientPanel;
}

/**
 * Used twice for a change: to open the entry, and to read it again just before the update is sent.
 */
const loadEntry = (id: number) =>
  HttpClient.Get<EducationRecord>(servicePath`nurse/get/DinamikHastaEgitimGirisKayit/${id}`);

/** Records what a patient and the relatives have been taught, or changes such an entry. */
export function AddPatientEducationForm() {
  const { data, id } = useParams<EducationParams>();
  // The id of a listed row wins over a plain `id`: with `data.id` 12 and `id` 9, entry 12 is
  // opened.
  const entryId = data?.id ?? id;
  if (entryId === undefined) return <EducationForm />;
  return (
    <OpenedRecord id={entryId} load={loadEntry} part="dinamikHastaEgitimGiris">
      {(entry) => <EducationForm entry={entry} />}
    </OpenedRecord>
  );
}

const HELP =
  'Akordiyonlardaki veri girişi bulunan sorular için kopyalama işlemi yapıldığında, diğer sorular için aynı cevapları yapıştır butonu ile gerçekleştirebilirsiniz';

/**
 * `entry` seeds the states at mounting only. Another entry passed to a mounted form would not
 * reach `opened` or `taught`.
 */
function EducationForm({ entry }: { entry?: EducationRecord }) {
  const { patientData } = useParams<EducationParams>();
  const { referralId } = usePatientIds();
  const { sureId } = useOpenPatient();
  const organisationId = useAppSelector(({ appState }) => appState.user.organisationId);
  // Fixed at mounting, so a new entry bears this time however long the form stays open. `bodyOf`
  // prefers the stored `tarih` when there is one.
  const [openedAt] = useState(() => formatDateTime());
  const form = useFormState(() => situationOf(entry ?? {}), undefined, undefined, savedSituation);
  // Never set again, unlike `taught`: these rows are the starting point that the user's changes
  // are measured from.
  const [opened] = useState(() => taughtOf(entry ?? {}));
  const [taught, setTaught] = useState(opened);
  // `before` tells `taughtOver` what counts as changed. After a lost answer the loaded rows no
  // longer serve for that, as the service may hold either state; `taughtInDoubt` then supplies the
  // rows to compare with.
  const compared = useCompared(opened, taught, undefined, taughtInDoubt);

  // The cast of `referralId` leans on the last argument, which is false until the id of the stay
  // is known.
  const topics = usePatientLoad(
    () => dataOf(getDinamikHastaEgitimKayitListFilter<Topic>(referralId as number, organisationId as number)),
    [referralId, organisationId],
    referralId !== undefined,
  );
  // One load serves the situation fields and the topic sheet alike. The names have to match those
  // given to the pick fields, such as `EgitimiAlan` for `egitimAlan`.
  const lists = useCodeLists(
    [
      { name: 'OgrenimDurumu', kind: 'skrsEnumByType' },
      'YasamKosulu',
      'EgitimiAlan',
      'HastaYakiniEgitimiEgitimZamani',
      'OgrenmeYontemi',
      'GeriBildirim',
      'EgitimiVeren',
    ],
    { overlay: true },
  );

  const submit = () => {
    const entered = taught.filter(isTaught);
    // A new entry needs at least one taught topic, even if the situation is filled in. A change
    // may go without, since it can concern the situation alone or empty a topic.
    if (!entry && entered.length === 0) {
      nativeAlert(t('Warning'), 'Lütfen bilgileri eksiksiz giriniz.');
      return;
    }
    // The id of the stay is awaited here because `referralId` of the render can still be
    // undefined.
    const create = async () =>
      HttpClient.Post(
        'nurse/create/GirisKayitDinamikHastaEgitim',
        bodyOf({
          openedAt,
          situation: form.inputs,
          taught: entered,
          referralId: await sureId('referralId'),
        }),
      );
    const change = async (stored: EducationRecord) => {
      const newest = await recordOf(
        loadEntry(loadedId(stored.dinamikHastaEgitimGiris?.id)),
        'dinamikHastaEgitimGiris',
      );
      // `taught` goes in whole, not `entered`: an emptied topic must still be compared, or the
      // stored text would survive its removal.
      const body = bodyOf({
        entry: newest,
        openedAt,
        situation: form.over(situationOf(newest)),
        taught: taughtOver(taughtOf(newest), compared.before, taught),
        referralId: newest.dinamikHastaEgitimGiris?.birimSevk?.id ?? (await sureId('referralId')),
      });
      return HttpClient.Put('nurse/update/GirisKayitDinamikHastaEgitim', body);
    };
    const send = () => (entry ? change(entry) : create());
    save(send, { form, doneWhen: 200, lost: compared.form.maybeSaved, done: goBack });
  };

  return (
    <View style={styles.screen}>
      <Container useKeyboardAware>
        <PatientInfo data={patientData} />
        <FormFields lines={situationFields} form={form} lists={lists} />
        <Button
          type="link"
          text="Form Kullanım Bilgilendirilmesi"
          rightIcon={Icons.IndicatorDown}
          onPress={() => ask('', HELP, [{ text: 'Kapat', type: 'Cancel' }])}
        />
        {!topics.data && topics.failure ? <LoadFailure onRetry={topics.retry} /> : null}
        <TopicCards topics={inOrder(topics.data ?? [])} taught={taught} onTaught={setTaught} lists={lists} />
      </Container>
      <FormFoot rows={[[{ type: 'primary', text: t(entry ? 'Update' : 'Save'), onPress: submit }]]} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
