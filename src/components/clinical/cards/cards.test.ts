/*
 * Checks the card definitions through their `load` functions, without rendering anything.
 * fakeService stands in for the service: it answers by path and records what was sent.
 */
import { noteChange } from '@/core/service/outdated';
import { fakeService, later, type SentRequest } from '@/testing/fakeService';
import { assessmentCards } from './assessmentCards';
import { physicianCards } from './physicianCards';
import { resultCards } from './resultCards';

// A card that lists only a few rows depends on the direction, so both directions are pinned.
test.each([
  ['medical/list/nutritionalRiskRecords', 'DESC', assessmentCards.Nutrition],
  ['medical/list/nutritionalChildRecords', 'DESC', assessmentCards.NutritionChild],
  ['medical/get/patientAnamnezRecords', 'ASC', physicianCards.Anamnez],
  ['epicrisis/list/epicrisisRecords', 'ASC', physicianCards.Epikriz],
  ['patient/list/patientConsultations', 'DESC', resultCards.Consultation],
])('the card over %s sorts %s', async (path, direction, card) => {
  const { sent } = fakeService({ [path]: { data: [] } });
  await card.load(7);
  expect(sent).toMatchObject([{ path, body: { sort: [{ direction }] } }]);
});

test('a request that was accepted shows beside many EKGs', async () => {
  // Five requests with `ekgOrderKabul` come before the one expected. The fake cuts its answer at
  // the limit asked for, so a limit of 5 would lose request 6 before the EKGs are filtered out.
  const ecgs = [1, 2, 3, 4, 5].map((risOrderId) => ({ risOrderId, ekgOrderKabul: true }));
  const accepted = [...ecgs, { risOrderId: 6 }];
  fakeService({
    'radiology/get/radiologyRequestAcceptanceInfoList': ({ body }: SentRequest) => ({
      data: accepted.slice(0, (body as { limit: number }).limit),
    }),
  });
  expect(await resultCards.RequestAccepted.load(7)).toMatchObject([{ risOrderId: 6 }]);
});

test('cards that read one record share a request, but not one from before a change', async () => {
  const before = later<unknown>();
  const { sent, answers } = fakeService({ 'clinic/get/clinicRecord/7': before.promise });
  const { ClinicMonitoring, ClinicalVisitNote } = physicianCards;
  const first = [ClinicMonitoring.load(7), ClinicalVisitNote.load(7)];
  // The first answer is still pending here. The two loads before the change count as one request
  // and the load after it as the second, hence two in all.
  answers['clinic/get/clinicRecord/7'] = { data: { klinikIzlemList: [{ id: 2 }] } };
  noteChange();
  expect(await ClinicMonitoring.load(7)).toEqual([{ id: 2 }]);
  before.settle({ data: {} });
  await Promise.all(first);
  expect(sent).toHaveLength(2);
});
