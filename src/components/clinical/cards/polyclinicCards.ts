/*
 * Derives the card sets for polyclinic and emergency patients from the ward's nursing, result and
 * physician cards. Each entry spreads a ward card first and then lists the fields that differ,
 * mostly the routes that its rows and buttons open, so a listed field wins over the ward's. What
 * isn't listed, such as how the rows are loaded, follows the ward card, and a change there reaches
 * these cards too.
 */
import type { RecordCardDef } from '@/components/engines/records/RecordCard';
import type { Way } from '@/core/navigation/navigate';
import { withoutSeconds } from '@/core/records/dates';
import type { FallRisk } from '@/core/records/rows';
import { assessmentCards } from './assessmentCards';
import { entryTime, ofEitherAdmission } from './common';
import { nursingCards } from './nursingCards';
import { physicianCards } from './physicianCards';
import { resultCards } from './resultCards';

/** Where the cards of a polyclinic or emergency patient differ from a ward patient's. */

const withoutLastWord = (text = '') => text.split(' ').slice(0, -1).join(' ');

/**
 * Compared after `Number()`, so a row's `olcek` matches as 4 and as '4'.
 */
const ITAKI_SCALE = 4;

/**
 * `codes: undefined` has to stand after the spread: it switches off whatever the ward card sets
 * there.
 */
const PatientDropRisk: RecordCardDef<FallRisk> = {
  ...assessmentCards.PatientDropRisk,
  // `??` falls back to `admissionId` only for null or undefined; a 0 would be kept.
  ids: ({ visitAdmissionId, admissionId }) => [visitAdmissionId ?? admissionId],
  codes: undefined,
  columns: {
    Date: entryTime,
    Scale: ({ olcekAdi }) => olcekAdi,
    RiskSituation: ({ riskDurumu }) => riskDurumu,
  },
  // The detail gets the scale's name without its last word: 'A B C' becomes 'A B', while a single
  // word or a missing name becomes ''.
  onRow: (row) => [
    'PatientDropRiskDetail',
    {
      recordId: row.id,
      isItaki: Number(row.olcek) === ITAKI_SCALE,
      info: {
        etar: entryTime(row),
        olcekAdi: withoutLastWord(row.olcekAdi),
        riskDurumu: row.riskDurumu,
      },
    },
  ],
};

export const polyclinicNursingCards = {
  PatientDropRisk,
  VitalFindings: { ...nursingCards.VitalFindings, empty: 'NoVitalObservationResult' },
  PatientEducationFollowForm: {
    ...nursingCards.PatientEducationFollowForm,
    ids: ofEitherAdmission,
    onRow: (row: object): Way => ['PatientEducationFormTabView', row],
  },
};

export const polyclinicResultCards = {
  Lab: { ...resultCards.Lab, onSeeAll: () => ['LabList', { shortcut: 1 }] },
  RadiologyPoliclinic: {
    ...resultCards.Radiology,
    onRow: (row) => ['RadiologyDetailPoliclinic', row],
    onSeeAll: () => 'RadiologyListPoliclinic',
    seeAllWhenEmpty: false,
  },
  Service: {
    ...resultCards.ServiceList,
    columns: {
      'Makro Adı': ({ makroKoduAdi }) => makroKoduAdi,
      'İstem Tarih': ({ istemTarihi }) => istemTarihi && withoutSeconds(istemTarihi),
    },
    widths: [2.5, 1.5],
    seeAllWhenEmpty: false,
  } satisfies typeof resultCards.ServiceList,
  RequestAccepted: {
    ...resultCards.RequestAccepted,
    // The flag stands after the row's own fields so that none of them can override it.
    onRow: (row) => ['RadiologyDetailPoliclinic', { ...row, isRequestAccepted: true }],
    onSeeAll: () => ['RadiologyListPoliclinic', { isRequestAccepted: true, shortcut: 1 }],
  },
  Consultation: {
    ...resultCards.Consultation,
    onSeeAll: () => ['ConsultationList', { isEhu: false, step: 1, shortcut: 1 }],
    onAdd: () => 'AddConsultation',
  },
} satisfies Record<string, RecordCardDef>;

export const polyclinicPhysicianCards = {
  Anamnez: physicianCards.Anamnez,
  PreAneshesiaEvaluationCardPolyclinic: {
    ...physicianCards.PreAneshesiaEvaluationCard,
    title: 'Anestezi Öncesi Değerlendirme Formu.',
    // A row hands its record over as `data`; adding opens the same route without it.
    onRow: (data) => ['PreAnesthesiaEvaluationFormPolyclinic', { data }],
    onSeeAll: () => 'PreAnesthesiaEvaluationListPolyclinic',
    onAdd: () => 'PreAnesthesiaEvaluationFormPolyclinic',
  },
  PhysicianPreoperativeFormCard: {
    ...physicianCards.PhysicianPreoperativeFormCard,
    onAdd: () => 'NewPhysicianPreoperativeFormPolyclinic',
  },
  DigitalFileCard: {
    ...physicianCards.DigitalFileCard,
    // The row, see-all and add lead to one route, and only the row brings an `item`.
    onRow: (item) => ['DigitalFileListPolyclinic', { item }],
    onSeeAll: () => 'DigitalFileListPolyclinic',
    onAdd: () => 'DigitalFileListPolyclinic',
  },
} satisfies Record<string, RecordCardDef>;
