/*
 * Shows and edits the observation of an emergency patient, with one form for both polyclinic
 * visits and consultations. A layout table decides which lines stand in which panel, and two thin
 * wrappers supply the acceptance, each from its own source. What the user enters is kept as a
 * patch over the observation read from the record. Starting to edit and saving both look at the
 * record they are handed for an admission, and a save builds its change from that record, not from
 * the one on screen.
 */
import { Fragment, useState } from 'react';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { choicesOf, useCodeLists } from '@/core/codeLists';
import { codeName, staffName } from '@/core/records/person';
import type { ObservationBed, PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { useCompared } from '@/core/records/useCompared';
import { HttpClient } from '@/core/service/client';
import { Told } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { criterion, panel } from '@/core/service/query';
import { save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import { DayAndTime, NO_MOMENT } from './DayAndTime';
import { EditButtons, Panel, TextLine } from './Lines';
import {
  bedText,
  isBegunTwice,
  isExplained,
  lengthOf,
  missingOf,
  type Observation,
  observationChange,
  observationOf,
  observationOver,
  taken,
} from './observation';
import { ListPick, SearchPick } from './PickLine';
import { getLoginInfoPersonel, isPhysician, type StaffRecord } from './staffRecord';
import { useListedAcceptance } from './useListedAcceptance';
import { type SharedTabProps, type VisitFormProps, VisitTab } from './VisitTab';

/**
 * The ids match `Number(observed)`: false gives 0 and shows "Hayır", true gives 1 and shows
 * "Evet".
 */
const yesNo = [
  { id: 0, adi: 'Hayır' },
  { id: 1, adi: 'Evet' },
];

/**
 * Asks for the observation beds of one unit. The caller holds the request back until a unit with
 * an id is there.
 */
const getClinicBedList = (unitId: number | undefined) =>
  dataOf(
    HttpClient.Post<ObservationBed[] | null>('clinic/get/clinicBedList', {
      filter: [
        criterion('br.id', unitId, panel),
        criterion('isTumu', false, { type: 'Boolean' }),
        criterion('isMusahadeYatak', true, { type: 'Boolean' }),
      ],
    }),
  );

/** The lines of the two panels. */
const layouts = {
  polyclinic: {
    'Müşahede Bilgileri': ['arrival', 'protocol', 'observed', 'entry', 'exit', 'stay'],
    'Müşahede Birim': ['unit', 'doctor', 'reason', 'explanation', 'longStay', 'bed', 'observer'],
  },
  consultation: {
    'Müşahede Bilgileri': ['observed', 'entry', 'exit', 'stay', 'observer'],
    'Müşahede Birim': ['unit', 'arrival', 'protocol', 'reason', 'explanation', 'bed', 'longStay', 'doctor'],
  },
} as const;

/** The observation of an emergency patient. */
export const TabEmergency = ({ ofConsultation, ...props }: SharedTabProps) =>
  ofConsultation ? (
    <VisitTab Form={ConsultationForm} shortcuts={false} />
  ) : (
    <VisitTab Form={PolyclinicForm} {...props} />
  );

/**
 * Only a 1 counts as accepted; 0 and an absent referral both mean not yet.
 */
const PolyclinicForm = (visit: VisitFormProps) => (
  <ObservationForm {...visit} accepted={visit.record.birimSevk?.kabul === 1} />
);

/**
 * A component of its own, so that the hook which looks up the acceptance runs for consultations
 * alone.
 */
const ConsultationForm = (visit: VisitFormProps) => (
  <ObservationForm {...visit} accepted={useListedAcceptance(visit.record) === 1} ofConsultation />
);

interface ObservationFormProps extends VisitFormProps {
  /**
   * Until then the entry, the exit and the length of stay show empty, and a consultation has no
   * edit buttons.
   */
  accepted: boolean;
  /** Everything can be changed, also without an observation and beside an admission; nothing before the acceptance. */
  ofConsultation?: boolean;
}

function ObservationForm({
  record,
  editing,
  edit,
  withNewest,
  cancel,
  saved,
  accepted,
  ofConsultation,
}: ObservationFormProps) {
  // Holds only the fields the user has touched; the others keep following the record.
  const [entered, setEntered] = useState<Partial<Observation>>({});
  // Builds on the latest state, so two changes made before the next render both survive.
  const change = (patch: Partial<Observation>) => setEntered((now) => ({ ...now, ...patch }));
  // Entered fields are laid over these. A key that is present but undefined also wins, which is
  // how a bed gets cleared: start { unit 5, bed A } with entered { unit 7, bed undefined } gives
  // unit 7 without a bed.
  const start = observationOf(record);
  const observation = { ...start, ...entered };
  const { before: compared, form } = useCompared(start, observation, record);
  const user = useAppSelector((state) => state.appState.user);
  const arrival = record.birimSevk?.hastaGelis;
  // These two are only shown: the service takes neither from here.
  const [typedStay, setTypedStay] = useState<string>();
  // The default steps in while nothing is picked, so the record's own arrival kind shows until
  // then.
  const [arrivalKind = arrival?.acilGelisSekli, setArrivalKind] = useState<number>();
  const [pickedObserver, setPickedObserver] = useState<StaffRecord>();
  const { data: ownStaff } = useLoad(getLoginInfoPersonel, []);
  const lists = useCodeLists(['AcilGelisSekli', 'musahadeBirimi', 'MusahadeSebebi', 'TriajKodu'], {
    keep: 'ever',
  });
  const { observed, unit, bed, reason } = observation;
  // In a polyclinic visit the details open up only once the patient counts as observed, while the
  // yes/no question itself needs just `editing`. A consultation opens them in either case.
  const changing = editing && (observed || Boolean(ofConsultation));
  // Beds belong to a unit, so another unit id loads them anew. Nothing is loaded while the form is
  // only read.
  const beds = choicesOf(
    useLoad(() => getClinicBedList(unit?.id), [unit?.id], {
      ready: changing && unit?.id !== undefined,
    }),
  );
  // A picked person comes first, then the signed-in user if a physician is editing. Otherwise this
  // stays undefined, and the line shows the name from the record.
  const observer = pickedObserver ?? (editing && isPhysician(ownStaff) ? ownStaff : undefined);

  // Tells the user as well as answering, so callers needn't show a notice of their own. In a
  // consultation an admission is no obstacle, and the answer is false.
  const refuses = ({ yatisInfo }: PolyclinicRecordEnvelope) => {
    const admitted = yatisInfo?.yatis === 1 && !ofConsultation;
    if (admitted) notice('Uyarı', 'Yatış isteği bulunmaktadır. Mobil uygulamadan müşahede işlemi yapılamaz.');
    return admitted;
  };
  // Editing starts from the record that `withNewest` passes in, so an admission found there stops
  // it before anything is typed.
  const begin = (newest: PolyclinicRecordEnvelope) => {
    if (!refuses(newest)) edit(newest);
  };
  // Runs as part of the save and works from the record it is given, which can differ from the one
  // the form was drawn with.
  const changeOf = (newest: PolyclinicRecordEnvelope) => {
    // The notice has been shown by now; throwing leaves before any change is built.
    if (refuses(newest)) throw new Told('The patient has been admitted since');
    const held = observationOf(newest);
    // After an answer that got lost it may be the user's own.
    if (compared === start && isBegunTwice(held, start, observation)) refuseOvertaken(saved);
    // Takes four views of the observation: what the given record holds, what the form started
    // from, what it shows now, and what it is compared with.
    return observationChange(newest, observationOver(held, start, observation, compared), {
      userId: user.kullanici?.id,
      observerId: observer?.kullanici?.id,
      ofConsultation,
    });
  };
  const send = () => {
    // Checked before anything is sent: the first message found ends the attempt, and the form
    // stays open with its entries.
    const missing = missingOf(observation, lists.MusahadeSebebi);
    if (missing) {
      notice('Uyarı', missing, { IsSuccess: false });
      return;
    }
    void save(() => updatePolyclinicRecord(record, changeOf), {
      form,
      message: false,
      // The toast here is the word on success, and `saved` runs only after it.
      done: () => {
        showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
        saved();
      },
    });
  };
  // One button for both steps: while reading it fetches a record and begins, while editing it
  // saves.
  const onUpdate = () => (editing ? send() : withNewest(begin));

  // Entry and exit share this. Both count as past, so at 00:10 a time of 23:45 without a picked
  // day is dated yesterday. Before the acceptance both show empty, whatever the observation holds.
  const moment = (name: 'entry' | 'exit', title: string) => (
    <DayAndTime
      title={title}
      value={accepted ? observation[name] : NO_MOMENT}
      onChange={(value) => change({ [name]: value })}
      editing={changing}
      past
    />
  );
  // All lines are built on each render, and the layout picks them by name. A line that comes out
  // false leaves its place empty: the protocol needs an arrival kind whose name contains "112",
  // the explanation an observation that calls for one.
  const lines = {
    arrival: <DetailRow label="Acil Geliş Şekli:" value={codeName(lists.AcilGelisSekli, arrivalKind)} />,
    protocol: lists.AcilGelisSekli.some(({ adi }) => adi?.includes('112')) && (
      <DetailRow label="ATN Protokol" value={arrival?.atnProtokol} />
    ),
    observed: (
      <ListPick
        label="Müşahede Alındı:"
        height="55%"
        value={codeName(yesNo, Number(observed))}
        editing={editing}
        choices={yesNo}
        onPick={(answer) => change(taken(answer, start, observation))}
      />
    ),
    entry: moment('entry', 'Müşahede Giriş Tarihi'),
    exit: moment('exit', 'Müşahede Çıkış Tarihi'),
    stay: (
      <TextLine
        label="Müşahede Kalış Süresi"
        value={typedStay ?? (accepted ? lengthOf(observation) : '')}
        editing={editing && Boolean(ofConsultation)}
        keyboardType="numeric"
        onChangeText={setTypedStay}
      />
    ),
    unit: (
      <ListPick
        label="Müşahede Birim:"
        value={unit?.adi}
        editing={changing}
        choices={lists.musahadeBirimi}
        onPick={(picked) => {
          // A bed stays only with its own unit. Picking the same unit again keeps the current bed,
          // and going back to the unit of the start restores the bed from there. Say the start has
          // unit 5 with bed A: picking 7 clears the bed, and picking 5 again brings A back.
          const held = [observation, start].find((one) => one.unit?.id === picked.id);
          change({ unit: picked, bed: held?.bed });
        }}
      />
    ),
    bed: (
      <ListPick
        label="Müşahede Yatak"
        value={bedText(bed)}
        editing={changing}
        choices={beds}
        textOf={(row) =>
          `Birim: ${row.birimAdi ?? ''}\nOda No: ${row.odaNo ?? ''} - Yatak No: ${row.yatakNo ?? ''}`
        }
        onPick={(picked) => change({ bed: picked })}
      />
    ),
    doctor: (
      <SearchPick
        label="Doktor:"
        header="Müşahede Doktor"
        value={staffName(observation.doctor)}
        editing={changing}
        kind="dialysis_doctor2"
        placeholder={t('SearchDoctor')}
        onPick={(doctor) => change({ doctor })}
      />
    ),
    reason: (
      <ListPick
        label="Müşahede Sebebi:"
        value={codeName(lists.MusahadeSebebi, reason)}
        editing={changing}
        choices={lists.MusahadeSebebi}
        onPick={({ id }) => change({ reason: id })}
      />
    ),
    explanation: isExplained(observation) && (
      <TextLine
        label="Müşahede Sebebi Açıklama"
        value={observation.explanation}
        editing={editing}
        multiline
        onChangeText={(explanation) => change({ explanation })}
      />
    ),
    longStay: (
      <TextLine
        label="Müşahede Uzun Kalış Sebebi"
        value={observation.longStayReason}
        editing={changing}
        multiline
        onChangeText={(longStayReason) => change({ longStayReason })}
      />
    ),
    observer: (
      <DetailRow
        label="Müşahede Alan Personel:"
        value={observer ? staffName(observer) : record.poliklinik?.musahadeEdenKullanici?.kullaniciAdi}
      />
    ),
  };

  // The layout fixes the order of panels and lines, so moving a line means editing the table, not
  // this part.
  return (
    <>
      <CardColumns>
        {Object.entries(layouts[ofConsultation ? 'consultation' : 'polyclinic']).map(([title, names]) => (
          <Panel key={title} title={title}>
            {names.map((name: keyof typeof lines) => (
              <Fragment key={name}>{lines[name]}</Fragment>
            ))}
          </Panel>
        ))}
      </CardColumns>
      <MissingNames lists={[lists.AcilGelisSekli, lists.MusahadeSebebi]} />
      {ofConsultation && (
        <>
          <SearchPick
            hidden
            label="Müşahede Alan Personel"
            editing={editing}
            kind="dialysis_doctor2"
            placeholder={t('SearchDoctor')}
            onPick={setPickedObserver}
          />
          <SearchPick
            hidden
            label="Asistan Seçim"
            editing={editing}
            kind="employees"
            placeholder="Asistan Ara"
            onPick={setPickedObserver}
          />
          <ListPick
            hidden
            label="Acil Geliş Şekli"
            editing={editing}
            choices={lists.AcilGelisSekli}
            onPick={({ id }) => setArrivalKind(id)}
          />
        </>
      )}
      {(accepted || !ofConsultation) && (
        <EditButtons editing={editing} onCancel={cancel} onUpdate={onUpdate} />
      )}
    </>
  );
}
