import { CustomForm } from '@/components/engines/form/CustomForm';
import { check, date, text, time } from '@/components/engines/form/fields';
import { useFormState } from '@/components/engines/form/useFormState';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { datePart, formatDateTime, timePart } from '@/core/records/dates';
import type { MonitoringNote } from '@/core/records/patient';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { loadedId, save } from '@/core/service/save';
import { usePatientState } from '@/core/state/openPatient';
import { store, useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { useStayPart } from './useStayPart';

const PHYSICIAN = 1;

/** Only physicians write these notes; others are told so. */
function mayWrite(): boolean {
  const allowed = Number(store.getState().appState.user.personelTuru) === PHYSICIAN;
  if (!allowed) nativeAlert(t('Error'), 'Yetkiniz yetersiz');
  return allowed;
}

/** What a patient can be in, with its text key. */
const conditions = {
  ventilasyonDurumu: 'VentilationStatus',
  septikSok: 'SepticShock',
  sepsisDurumu: 'SepsisCondition',
} as const;
const conditionNames = Object.keys(conditions) as (keyof typeof conditions)[];

const notes: RecordTableDef<MonitoringNote> = {
  columns: { Doctor: ({ personel }) => staffName(personel), Date: ({ tarih }) => tarih },
  onRow: (item) => ['ClinicMonitoringDetail', { item }],
  add: { text: 'AddClinicMonitoring', opens: ['AddClinicMonitoring'], allowed: mayWrite },
};

const note: RecordDetailDef<MonitoringNote> = {
  headline: notes,
  remove: 'clinic/delete/clinicObservation',
  list: 'ClinicMonitoring',
};

export const ClinicMonitoringList = () => (
  <RecordPage
    title="ClinicMonitoringList"
    list={notes}
    records={useStayPart(({ klinikIzlemList }) => klinikIzlemList ?? [])}
  />
);

export const ClinicMonitoringDetail = () => (
  <RecordDetail detail={note}>
    {(record) => (
      <>
        <ResultDetail.Content headerText="Description" contentText={record.klinikIzlem} />
        {conditionNames.map(
          (name) =>
            Boolean(Number(record[name])) && (
              <SelectableCard key={name} type="row" text={t(conditions[name])} selected disabled />
            ),
        )}
      </>
    )}
  </RecordDetail>
);

const entries = [
  [date('tarih', 'Date', { dayOnly: true, separator: '.' }), time('saat', 'Time')],
  text('klinikIzlem', 'Description', { height: 112 }),
  ...conditionNames.map((name) => check(name, conditions[name])),
];

export function AddClinicMonitoring() {
  const klinikId = usePatientState(({ clinicRecord }) => clinicRecord.klinik?.id);
  const personelID = useAppSelector(({ appState }) => appState.user.personelID);
  const form = useFormState(() => {
    const now = formatDateTime();
    return {
      tarih: now,
      saat: timePart(now),
      klinikIzlem: '',
      ...Object.fromEntries(conditionNames.map((name) => [name, 0])),
    };
  });

  const submit = () => {
    if (!mayWrite()) return;
    const { tarih, saat, ...written } = form.inputs;
    // The picker sets no seconds; they tell the notes of one minute apart.
    const seconds = String(form.stored?.tarih ?? tarih).slice(-2);
    const send = async () =>
      HttpClient.Post('clinic/create/clinicObservation', {
        id: null,
        tarih: `${datePart(tarih as string)} ${saat}:${seconds}`,
        ...written,
        personel: { id: personelID },
        klinik: { id: loadedId(klinikId) },
      });
    void save(send, { doneWhen: 'data', done: goBack });
  };

  return <CustomForm entries={entries} form={form} submitText={t('Save')} onSubmit={submit} />;
}
