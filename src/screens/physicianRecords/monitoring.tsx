/*
 * Lists the monitoring notes of the open stay, shows one in detail and creates new ones. The list
 * hands its tapped row to the detail screen as the route parameter `item`. One map of conditions
 * feeds both the cards of the detail and the check boxes of the form, so a condition added there
 * appears in both. The role of the signed-in user is read from the store at the moment of adding
 * or submitting, not when the screen is drawn.
 */
import { check, date, text, time } from '@/components/engines/form/fields';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { nativeAlert } from '@/core/device/alert';
import { datePart, formatDateTime, parseDate, timePart, withPresentDay } from '@/core/records/dates';
import type { MonitoringNote } from '@/core/records/patient';
import { staffName } from '@/core/records/person';
import { store } from '@/core/state/store';
import { t } from '@/core/texts';
import { useStayPart } from './useStayPart';

const PHYSICIAN = 1;

/** Only physicians write these notes; others are told so. */
function mayWrite(): boolean {
  // The role may arrive as text or as a number, so '1' and 1 both pass. A missing role becomes
  // NaN, which equals nothing, and is refused.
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

/**
 * A loaded record whose list is null counts as an empty list; a load that fails stays a failure
 * and is not shown as "none".
 */
export const ClinicMonitoringList = () => (
  <RecordPage
    title="ClinicMonitoringList"
    list={notes}
    records={useStayPart(({ klinikIzlemList }) => klinikIzlemList ?? [])}
  />
);

/**
 * A condition counts as present when its number isn't zero, so both 0 and '0' leave the card out.
 * Boolean keeps a bare 0 from being rendered as a child.
 */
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

const ofItsNight = (moment: string) => formatDateTime(withPresentDay(parseDate(moment) ?? new Date()));

/** The day and the time of day are picked apart. A picked day stays; a time that is picked alone belongs to its night. */
export const monitoringForm: RecordFormDef = {
  entries: [
    [date('tarih', 'Date', { dayOnly: true, separator: '.' }), time('saatExclude', 'Time')],
    text('klinikIzlem', 'Description', { height: 112 }),
    ...conditionNames.map((name) => check(name, conditions[name])),
  ],
  submitText: t('Save'),
  // The conditions start at 0, not undefined, so an untouched form still sends a value for each of
  // them.
  start: () => ({ klinikIzlem: '', ...Object.fromEntries(conditionNames.map((name) => [name, 0])) }),
  stamped: ['tarih'],
  stampedBy: 'device',
  derive: ({ tarih }) => ({ saatExclude: timePart(tarih as string) }),
  brings({ tarih, saatExclude }, before) {
    // Without a picked time, a change of the day merely leaves the mark that the branch below
    // reads, and any other change brings nothing along.
    if (saatExclude === undefined) return tarih === undefined ? {} : { dayPickedExclude: true };
    const moment = `${datePart(before.tarih as string)} ${saatExclude}:00`;
    // At 00:10 on 02.05.2026, picking 23:45 first gives 02.05.2026 23:45:00, which ofItsNight
    // moves to 01.05.2026. With the mark set, the day in `before` is kept.
    return { tarih: before.dayPickedExclude ? moment : ofItsNight(moment) };
  },
  instead: () => !mayWrite() && (() => undefined),
  body: async (note, { sureId }) => ({
    id: null,
    ...note,
    personel: { id: store.getState().appState.user.personelID },
    klinik: { id: await sureId('stayId') },
  }),
  paths: { create: 'clinic/create/clinicObservation' },
  doneWhen: 'data',
};

export const AddClinicMonitoring = () => <RecordForm form={monitoringForm} />;
