/*
 * Checks which cards of the nursing record a search, the patient's age and the site's switches
 * leave on view, and which tab a staff kind starts on. The groups are built afresh from one set of
 * conditions with single values overridden, then read through the same isFound and shownCards that
 * the cards' component module exports.
 */
import { isFound, shownCards } from '@/components/clinical/cards/CardGroups';
import { type GroupConditions, nursingGroups } from './nursingGroups';
import { recordTabs } from './Tabs';

/**
 * An adult outside speciality 3000 with the restraint card switched off. The restraint card would
 * otherwise turn up in the results of its group for any search text.
 */
const conditions: GroupConditions = {
  age: 40,
  speciality: '1000',
  painAsDiagnosis: false,
  hidesPain: false,
  hidesRestraint: true,
};

/** Titles of the cards in the groups that a search opens. */
const search = (text: string, who: Partial<GroupConditions> = {}) =>
  Object.fromEntries(
    Object.values(nursingGroups({ ...conditions, ...who }))
      .filter((group) => !group.ignoresSearch && isFound(group, text))
      .map((group) => [group.title, shownCards(group, true, text).map(({ card }) => card.title)]),
  );

// An empty list is a real expectation: the group is found, yet none of its cards is. "yara" opens
// the indicator group through its alsoFoundBy alone, and "Doğum" names a card that speciality 1000
// doesn't get.
test.each([
  [
    'dü',
    { IndicatorTrackingDataSheets: ['DusmeForm'], RiskIdentificationEvaluation: ['PatientDropRiskForm'] },
  ],
  ['yara', { IndicatorTrackingDataSheets: [], RiskIdentificationEvaluation: ['BasincYarasiRisk'] }],
  ['ağrı', { RiskIdentificationEvaluation: ['PainAssessment'] }],
  ['Sıvı', { NursingServices: ['LiquidTracking'] }],
  ['SIVI', { NursingServices: ['LiquidTracking'] }],
  ['Doğum', { NursingServices: [] }],
  ['hemşirelik tanısı', { MaintenanceForm: ['MaintenanceForm'] }],
  ['katater formu', { NursingServices: ['KataterForm'] }],
])('the search for "%s"', (text, found) => {
  // The whole object is compared, so a group that opens needlessly fails the case too.
  expect(search(text)).toEqual(found);
});

test('a group that the search has not found shows all its cards when it is opened', () => {
  const { PatientEducation: group } = nursingGroups(conditions);
  expect(group && shownCards(group, true, 'vital')).toEqual(group?.cards);
});

test('switches, site and speciality decide on single cards', () => {
  // The search still finds the group by a card that its condition takes away, hence an empty list
  // and not a missing group.
  expect(search('ağrı', { hidesPain: true })).toEqual({ RiskIdentificationEvaluation: [] });
  expect(search('ağrı', { painAsDiagnosis: true }).RiskIdentificationEvaluation).toEqual(['PainDiagnosis']);
  expect(search('Doğum', { speciality: '3000' }).NursingServices).toEqual(['Güvenli Doğum Kontrol Listesi']);
  // The text doesn't match this card; it is listed because it is marked as always shown.
  expect(search('dü', { hidesRestraint: false }).RiskIdentificationEvaluation).toContain('Hasta Kısıtlama');
});

// The two limits differ at 18: the child's assessment still shows, which makes two, while the
// nutrition card is already the adult one.
test.each([
  [0, 3, 'NutritionChild'],
  [1, 3, 'NutritionChild'],
  [17, 2, 'NutritionChild'],
  [18, 2, 'Nutrition'],
  [19, 1, 'Nutrition'],
  [Number.NaN, 1, 'Nutrition'],
  // What only some ages have is asked for again until the patient's panel is there.
  [undefined, 2, 'NutritionalRiskScreening'],
])('a patient aged %p has %p assessments and the card %s', (age, assessments, nutrition) => {
  // This group ignores searches and the helper above leaves it out, so its cards are counted
  // directly.
  const { PatientIdentification: first } = nursingGroups({ ...conditions, age });
  expect(first && shownCards(first, true, '')).toHaveLength(assessments);
  expect(search('Nütrisyonel', { age }).RiskIdentificationEvaluation).toEqual([nutrition]);
});

// The kind may come as a number or as text, and an unknown one must still give a usable order.
test.each([
  [1, 'service'],
  ['1', 'service'],
  [34, 'service'],
  [2, 'nurseservice'],
  [undefined, 'nurseservice'],
])('staff of kind %p start on %s', (kind, first) => {
  expect(recordTabs(kind)[0]?.key).toBe(first);
});
