/*
 * Checks that five record cards ask the service for descending order, by loading each one against
 * a fake service and looking at the request it sent.
 */
import { fakeService } from '@/testing/fakeService';
import { assessmentCards } from './assessmentCards';
import { physicianCards } from './physicianCards';
import { resultCards } from './resultCards';

test.each([
  ['medical/list/nutritionalRiskRecords', assessmentCards.Nutrition],
  ['medical/list/nutritionalChildRecords', assessmentCards.NutritionChild],
  ['medical/get/patientAnamnezRecords', physicianCards.Anamnez],
  ['epicrisis/list/epicrisisRecords', physicianCards.Epikriz],
  ['patient/list/patientConsultations', resultCards.Consultation],
])('the card over %s shows the newest records', async (path, card) => {
  // The empty answer is enough, as the request is what counts. Matching against a list of one also
  // fails if a card sends a second request.
  const { sent } = fakeService({ [path]: { data: [] } });
  await card.load(7);
  expect(sent).toMatchObject([{ path, body: { sort: [{ direction: 'DESC' }] } }]);
});
