import { fakeService } from '@/testing/fakeService';
import { assessmentCards } from './assessmentCards';
import { physicianCards } from './physicianCards';
import { resultCards } from './resultCards';

test.each([
  ['medical/list/nutritionalRiskRecords', 'DESC', assessmentCards.Nutrition],
  ['medical/list/nutritionalChildRecords', 'DESC', assessmentCards.NutritionChild],
  ['medical/get/patientAnamnezRecords', 'ASC', physicianCards.Anamnez],
  ['epicrisis/list/epicrisisRecords', 'ASC', physicianCards.Epikriz],
  ['patient/list/patientConsultations', 'ASC', resultCards.Consultation],
])('the card over %s sorts %s', async (path, direction, card) => {
  const { sent } = fakeService({ [path]: { data: [] } });
  await card.load(7);
  expect(sent).toMatchObject([{ path, body: { sort: [{ direction }] } }]);
});
