/*
 * Keeps the state of a short consultation answer and offers the actions on it. What the user
 * enters lies as changes over the loaded record, and the values shown are worked out anew on each
 * render. An answer goes from `accept`, which asks the service and opens the panel, to `send`,
 * which posts the whole record. For a consultation that is already accepted, `mayCancel` has to be
 * asked before `cancel`, which checks nothing itself. Saving and deleting both end at the
 * consultation list.
 */
import { createContext, useState } from 'react';
import { newDiagnoses, type PickedDiagnosis } from '@/components/clinical/diagnoses/diagnoses';
import { hoursSince } from '@/components/clinical/examination/examination';
import { useCodeLists } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import { codeName, type Staff } from '@/core/records/person';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { POLYCLINIC_FORM } from '@/core/service/polyclinicRecordUpdate';
import { loadedId, noticeRefusal, save } from '@/core/service/save';
import { covered } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { requestOf } from '../consultation';

/**
 * What the panel changes through `change`. Diagnoses aren't among it because they come back from
 * their own screen as a route parameter.
 */
interface Entries {
  doctor?: Pick<Staff, 'id' | 'kimlik'>;
  assistant?: Pick<Staff, 'id' | 'kimlik'>;
  result: string;
}

const LONGEST_WAIT = 12;
const ASK_ADMINISTRATOR = 'Lütfen Sistem Yöneticiniz ile görüşünüz.';

/** Counts whole hours, so it refuses from the thirteenth on. A time that can't be read refuses nothing. */
const isOverdue = (since?: string | null) => hoursSince(since) > LONGEST_WAIT;

const refuse = (text: string) => notice('Hata', text);

/**
 * Shared by saving and cancelling, so both lead back to the list at step 1.
 */
const toList = { message: false, done: () => navigate('ConsultationListPoliclinic', { step: 1 }) };

/**
 * Dates that the record already has are kept, while missing or empty ones become the present time.
 * The assistant's key is left out when nobody is chosen. `diagnoses` may be undefined, and the
 * list then stays undefined instead of turning into an empty one.
 */
const answerBody = (
  { birimSevk, poliklinik }: PolyclinicRecordEnvelope,
  { doctor, assistant, result }: Entries,
  diagnoses: readonly PickedDiagnosis[] | undefined,
) => ({
  poliklinik: {
    id: null,
    kabulTarihi: poliklinik?.kabulTarihi || formatDateTime(),
    muayeneBitisTarihi: poliklinik?.muayeneBitisTarihi || formatDateTime(),
    yatisTarihi: '',
    musahadeGirisTarihi: '',
    musahadeCikisTarihi: '',
    ...(assistant?.id !== undefined && { asistan: { id: assistant.id } }),
    zuvikForm: Number(POLYCLINIC_FORM),
  },
  gunubirlikInfo: {},
  yatisInfo: {},
  birimSevk: {
    id: loadedId(birimSevk?.id),
    personel: { id: doctor?.id },
    birimSevkDoktorNotlar: { id: null },
    hastaGelis: { id: loadedId(birimSevk?.hastaGelis?.id) },
  },
  konsultasyon: { sonucAciklama: result },
  poliklinikCozger: { id: null },
  yenidoganGozMuayene: { id: null },
  hastaTaniInfoList: diagnoses && newDiagnoses(diagnoses),
});

/** The short answer to a consultation, without an examination: what its panel holds and its action row does. */
export function useAnswer(record: PolyclinicRecordEnvelope) {
  const { birimSevk, poliklinik } = record;
  // Picks handed back by the diagnosis screen go before the record's list. The default steps in
  // for undefined alone, so an empty pick list stays empty and `send` refuses it.
  const { taniList = record.hastaTaniInfoList } = useParams<{
    taniList: PolyclinicRecordEnvelope['hastaTaniInfoList'];
  }>();
  const ownId = useAppSelector((state) => state.appState.user.personelID);
  const { TaniTipi } = useCodeLists(['TaniTipi'], { keep: 'never' });
  // Remembers a yes of the service for as long as this hook is mounted. The loaded record isn't
  // touched, so `mark` still reads 0 and the panel needs both values to know whether it is open.
  const [acceptedNow, setAcceptedNow] = useState(false);
  const [changes, setChanges] = useState<Partial<Entries>>({});

  // `changes` comes last to win over the record. Clearing the doctor stores the key with
  // undefined, and the spread copies that too, so the loaded doctor doesn't reappear.
  const entries: Entries = {
    doctor: birimSevk?.personel,
    assistant: poliklinik?.asistan,
    result: requestOf(record).sonucAciklama ?? '',
    ...changes,
  };
  // Entries without a `tani` are dropped. The type is compared with undefined because 0 is a real
  // code: with "Ön Tanı" listed under 0 it becomes `{ id: 0, adi: 'Ön Tanı' }`. The name is empty
  // when the code list has none for it.
  const diagnoses = taniList?.flatMap(({ hastaTani: { tani, taniTipi: id } = {} }): PickedDiagnosis[] =>
    tani
      ? [
          {
            id: tani.id,
            adi: tani.adi,
            kodu: tani.kodu,
            diagnosisType: id === undefined ? undefined : { id, adi: codeName(TaniTipi, id) ?? '' },
          },
        ]
      : [],
  );
  const doctorId = entries.doctor?.id;
  // The first half matters when neither id is known: two undefined values would be equal and make
  // the user the doctor.
  const isDoctor = doctorId !== undefined && doctorId === ownId;

  // Just a literal `true` opens the panel; other answers are shown as a refusal. A failed request
  // isn't caught here but in `accept`.
  const checkAcceptance = async () => {
    const { data } = await HttpClient.Post('polyclinic/get/checkAcceptance', {
      birimSevk: { id: loadedId(birimSevk?.id) },
      varsayilanDoktorId: 0,
      cagirilanZuvikFormu: Number(POLYCLINIC_FORM),
    });
    if (data?.success === true) setAcceptedNow(true);
    else noticeRefusal();
  };

  return {
    ...entries,
    record,
    diagnoses,
    isDoctor,
    acceptedNow,
    mark: Number(birimSevk?.kabul ?? 0),
    // Merges into the latest state, so two changes made before the next render are both kept.
    change: (change: Partial<Entries>) => setChanges((now) => ({ ...now, ...change })),

    // The limit counts from the time of the referral, and a late one is refused before the service
    // is asked. `mayCancel` applies the same limit to the time of acceptance.
    accept: () => {
      if (isOverdue(birimSevk?.sevkTarihi))
        refuse(
          `HIMSS standartları gereği 12 saati geçen konsültasyonlar kabul edilemez. ${ASK_ADMINISTRATOR}`,
        );
      else covered(checkAcceptance).catch(tellFailure);
    },
    // Stops at the first thing that is missing, so the user sees one refusal at a time. An
    // undefined `diagnoses` passes, as its length is undefined and not 0.
    send: () => {
      if (doctorId === undefined) refuse('Doktor seçimi yapmalısınız.');
      else if (entries.result === '') refuse('Sonuç açıklaması boş geçilemez.');
      else if (diagnoses?.length === 0) refuse('ICD10 Tanı Kodu seçimi yapmalısınız.');
      else
        void save(
          () => HttpClient.Post('polyclinic/add/record', answerBody(record, entries, diagnoses)),
          toList,
        );
    },
    /** Tells the user why not. */
    mayCancel: () => {
      // Time is checked before the person, so a late request gets the reason that holds for the
      // doctor as well.
      if (isOverdue(birimSevk?.kabulTarihi))
        refuse(`Kabul iptal işlemi gerçekleştirilemez. ${ASK_ADMINISTRATOR}`);
      else if (!isDoctor) refuse('Sadece sevk doktoru kabul iptal yapabilir.');
      else return true;
      // Reached after a refusal. The action row uses the value directly as the visibility of its
      // question.
      return false;
    },
    // Deletes the polyclinic record by its own id, which is not the id of the referral.
    cancel: () =>
      void save(
        () => HttpClient.Post(servicePath`polyclinic/delete/record/${loadedId(poliklinik?.id)}`),
        toList,
      ),
  };
}

export type ConsultationAnswer = ReturnType<typeof useAnswer>;

/** Carries the answer from the screen to the panel in its tab. */
export const AnswerContext = createContext<ConsultationAnswer | undefined>(undefined);
