/*
 * Runs the open patients of both tabs against a faked service and checks which answers may reach
 * the store. Tests register answers by request path, open patients and read the outcome from the
 * stack's current state. Answers held back with later() are settled after another step has
 * happened, which puts the races in a fixed order. The store and the turn counters outlive a test,
 * so both stacks are emptied before each one.
 */
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { closePatients, openPatientOf } from './openPatient';
import { noPatient } from './patientState';
import { quietly } from './quiet';

const home = openPatientOf('HomeTab');
const modules = openPatientOf('ModulesTab');

const panel = (id: number) => ({ data: { hastaGelis: { id } } });
const clinic = (id: number) => ({ data: { klinik: { birimSevk: { id } } } });
/**
 * The attendance and surgery paths carry no id: where two sets are spread, the later one answers
 * for both patients. Tests with two patients therefore judge by panel or clinic record.
 */
const answersFor = (id: number) => ({
  [`patientAssent/get/patientPanelInfoPost/${id}`]: panel(id),
  [`clinic/get/clinicRecord/${id}`]: clinic(id),
  'clinic/list/patientAttendanceRecords/': { data: [{ id }] },
  'surgery/list/surgeryRecords': { data: [], postOp: id },
});
const ids = (id: number) => ({ klinikId: id, birimSevkId: id, hastaGelisId: id, hastaGelisKodu: id });
const openReferral = (patient = home) => patient.current().clinicRecord.klinik?.birimSevk?.id;

beforeEach(() => {
  // Writing every field also raises its turn, so an answer still under way from an earlier test is
  // dropped.
  home.write(noPatient);
  modules.write(noPatient);
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});

test('an opened patient arrives whole, and the opener gets the panel', async () => {
  fakeService(answersFor(1));
  expect(await home.openPatient(ids(1))).toEqual(panel(1).data);
  expect(home.current()).toMatchObject({
    birimSevkId: 1,
    surgeryInfo: { postOp: 1 },
    attendance: [{ id: 1 }],
  });
  expect(openReferral()).toBe(1);
});

test('when the next patient fails to load, nothing of the patient before is left', async () => {
  const { answers } = fakeService({ ...answersFor(1), ...answersFor(2) });
  await home.openPatient(ids(1));
  // Opening a ward patient asks for neither of these, so only the emptying at a change of patient
  // can clear them.
  home.write({ dialysisClinicRecord: panel(1).data, treatmentRecord: { id: 1 } });
  answers['clinic/get/clinicRecord/2'] = new Refusal({ errorCode: 'X' });
  await home.openPatient(ids(2));
  expect(home.current()).toMatchObject({ clinicRecord: {}, dialysisClinicRecord: {}, treatmentRecord: {} });
  expect(home.current().patient.hastaGelis?.id).toBe(2);
});

test('a slow answer for the patient before never replaces the open one', async () => {
  const slow = later<unknown>();
  fakeService({ ...answersFor(1), ...answersFor(2), 'clinic/get/clinicRecord/1': slow.promise });
  const first = home.openPatient(ids(1));
  await home.openPatient(ids(2));
  // If patient 1 asked at turn n, opening patient 2 has raised the field to n+1 by emptying it and
  // n+2 by its own request, so this answer no longer matches.
  slow.settle(clinic(1));
  await first;
  expect(openReferral()).toBe(2);
});

test('an answer that was asked for in an earlier session never reaches the next one', async () => {
  const slow = later<unknown>();
  fakeService({ ...answersFor(1), 'clinic/get/clinicRecord/1': slow.promise });
  const opened = home.openPatient(ids(1));
  closePatients();
  slow.settle(clinic(1));
  await opened;
  expect(home.current()).toEqual(noPatient);
});

test('each tab keeps its own patient', async () => {
  fakeService({ ...answersFor(1), ...answersFor(2) });
  await home.openPatient(ids(1));
  await modules.openPatient(ids(2));
  expect([openReferral(home), openReferral(modules)]).toEqual([1, 2]);
});

test('opening the same patient again keeps the record on screen while it loads', async () => {
  const { answers } = fakeService(answersFor(1));
  await home.openPatient(ids(1));
  // For the same stay nothing is emptied, and a refusal only notes the field as failed, so
  // referral 1 stays.
  answers['clinic/get/clinicRecord/1'] = new Refusal({ errorCode: 'X' });
  await home.openPatient(ids(1));
  expect(openReferral()).toBe(1);
});

test('a polyclinic patient brings the record that stands for the clinic record, and takes it along', async () => {
  const { sent, answers } = fakeService({ ...answersFor(3), ...answersFor(4) });
  const record = { poliklinik: { id: 9 }, birimSevk: { id: 3 } };
  // A given polyclinic record leaves the clinic record out of the loads; the opened referral, 3,
  // is written in its place without a request.
  await modules.openPatient({ birimSevkId: 3, hastaGelisId: 3 }, { polyclinicRecord: record });
  expect(openReferral(modules)).toBe(3);
  expect(sent.map((request) => request.path)).not.toContain('clinic/get/clinicRecord/3');

  answers['polyclinic/get/record/3'] = { data: record };
  // Asked for before the next patient opens: the emptying raises the field's turn, and patient 4
  // brings no such record to refill it.
  const late = modules.getPolyclinicRecord({ birimSevkId: 3 });
  await modules.openPatient({ birimSevkId: 4, hastaGelisId: 4 });
  await late;
  expect(modules.current().polyclinicRecord).toBeUndefined();
});

describe('an id that a new record can’t do without', () => {
  const CLINIC = 'clinic/get/clinicRecord/1';
  const refused = new Refusal({ errorCode: 'X' });
  const unnamed = { data: { klinik: { id: 5 } } };

  /** The answers in their order; the last one stays. */
  const inTurn = (...replies: unknown[]) => {
    let turn = 0;
    // With two replies the calls get number 0, 1, 1 and so on.
    return () => replies[Math.min(turn++, replies.length - 1)];
  };

  // In the third row both the opening and the one retry are refused, so the record counts as
  // failed and referral 1 may not stand in. In the last two an answer has arrived without a
  // referral, so it may.
  test.each<[string, unknown, number | undefined]>([
    ['comes from the record', { data: { klinik: { birimSevk: { id: 77 } } } }, 77],
    ['is asked for again after a refusal', inTurn(refused, clinic(77)), 77],
    ['is none while the record is refused', refused, undefined],
    ['is the opened referral where the record names none', unnamed, 1],
    ['… or there is no record', { data: null }, 1],
  ])('%s', async (_case, answer, found) => {
    fakeService({ ...answersFor(1), [CLINIC]: answer });
    await home.openPatient(ids(1));
    await expect(home.sureId('referralId').catch(() => undefined)).resolves.toBe(found);
  });

  test('is waited for while its record is on its way', async () => {
    const slow = later<unknown>();
    const { sent } = fakeService({ ...answersFor(1), [CLINIC]: slow.promise });
    void home.openPatient(ids(1));
    // The opening runs as far as its requests before it returns, so the clinic record is already
    // noted as running here.
    const id = home.sureId('referralId');
    slow.settle(clinic(77));
    expect(await id).toBe(77);
    expect(sent.filter(({ path }) => path === CLINIC)).toHaveLength(1);
  });

  test('is there at once while its record is only read anew, and never that of the patient before', async () => {
    const slow = later<unknown>();
    const next = 'clinic/get/clinicRecord/2';
    const { answers } = fakeService({ ...answersFor(1), ...answersFor(2), [CLINIC]: clinic(77) });
    await home.openPatient(ids(1));
    Object.assign(answers, { [CLINIC]: later().promise, [next]: slow.promise });
    // This answer never comes. Asked for quietly over a held record, the field doesn't count as
    // awaited, so 77 is given without waiting.
    void quietly(() => home.openPatient(ids(1)));
    expect(await home.sureId('referralId')).toBe(77);
    expect(openReferral()).toBe(77);

    // Opened without quiet, the field counts as awaited again, and the id has to wait for 78.
    void home.openPatient(ids(2));
    const id = home.sureId('referralId');
    slow.settle(clinic(78));
    expect(await id).toBe(78);
  });
});
