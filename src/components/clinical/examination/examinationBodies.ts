/*
 * Builds the request bodies for an examination from what the form holds: one that accepts a
 * referral, and one that changes an examination already accepted. Both take the plain findings
 * from `recorded` and turn diagnoses into the same shape with `sentDiagnoses`. The first sends the
 * full list of diagnoses, while the second sends just the difference between `before` and the
 * present form, so `before` has to match the record that is passed with it.
 */
import { formatDateTime } from '@/core/records/dates';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { sentBack } from '@/core/service/nulls';
import { POLYCLINIC_FORM, unchangedParts } from '@/core/service/polyclinicRecordUpdate';
import { loadedId } from '@/core/service/save';
import type { ExaminationDiagnosis, Examined } from './examination';

/**
 * Flags go out as 0 or 1. An unknown height or weight is still '' here; `changedExamination` turns
 * it into null afterwards, `newExamination` sends it as it is.
 */
const recorded = (examined: Examined) => ({
  triaj: examined.triaj,
  acilSevk: Number(examined.acilSevk),
  acilSevkSebebi: examined.acilSevkSebebi,
  muayeneGecBaslamaNeden: examined.lateReason,
  alkol: examined.alkol,
  boy: examined.boy,
  kilo: examined.kilo,
  vki: examined.vki,
});

/**
 * The entry's own `id` is dropped, so what goes out names the diagnosis and its type but no
 * existing entry of the patient.
 */
const sentDiagnoses = (diagnoses: readonly ExaminationDiagnosis[]) =>
  diagnoses.map(({ tani, taniTipi }) => ({
    hastaTani: { tani: { id: tani.id }, taniTipi, taniNedeni: null, birincilTani: null },
    hastaTaniBildirim: { form: null, msvs: null },
  }));

/** The body that accepts a referral with all that has been recorded. */
export const newExamination = (
  { birimSevk, poliklinik }: PolyclinicRecordEnvelope,
  examined: Examined,
  pickedAssistant: Examined['assistant'],
) => ({
  poliklinik: {
    id: null,
    kabulTarihi: examined.kabulTarihi,
    muayeneBitisTarihi: poliklinik?.muayeneBitisTarihi || formatDateTime(),
    yatisTarihi: poliklinik?.yatisTarihi ?? '',
    // Whoever waits in an observation unit is under observation already.
    musahadeGirisTarihi: poliklinik?.musahadeGirisTarihi ?? '',
    musahadeCikisTarihi: poliklinik?.musahadeCikisTarihi ?? '',
    ...(pickedAssistant && { asistan: { id: pickedAssistant.id } }),
    zuvikForm: POLYCLINIC_FORM,
    ...recorded(examined),
  },
  gunubirlikInfo: {},
  yatisInfo: {},
  birimSevk: {
    id: loadedId(birimSevk?.id),
    personel: { id: examined.doctor?.id },
    birimSevkDoktorNotlar: { id: null, ...examined.notes },
    hastaGelis: { id: loadedId(birimSevk?.hastaGelis?.id) },
  },
  triaj: examined.triaj,
  varsayilanDoktorId: 0,
  cagirilanZuvikFormu: POLYCLINIC_FORM,
  hastaTaniInfoList: sentDiagnoses(examined.diagnoses),
  zorHavayolu: Number(examined.zorHavayolu),
});

/** New diagnoses are added and missing ones taken out; one of another type than before is replaced. */
function diagnosisChanges(before: readonly ExaminationDiagnosis[], now: readonly ExaminationDiagnosis[]) {
  // An entry without an `id` matches nothing, so a newly picked diagnosis counts as added even if
  // the same `tani` was there before. If entry 7 goes from type 1 to type 2, it matches in neither
  // direction: it is sent as added, and 7 is listed for removal.
  const kept = (one: ExaminationDiagnosis) => (other: ExaminationDiagnosis) =>
    other.id !== undefined && other.id === one.id && other.taniTipi === one.taniTipi;
  const added = now.filter((one) => !before.some(kept(one)));
  const removed = before.filter((one) => !now.some(kept(one))).map(({ id }) => id);
  // A key is left out when its list is empty, so untouched diagnoses add nothing to the body.
  return {
    ...(added.length > 0 && { hastaTaniInfoList: sentDiagnoses(added) }),
    ...(removed.length > 0 && { silinecekHastaTaniIdList: removed }),
  };
}

/** What a change of an accepted examination sends, for `updatePolyclinicRecord`: the `record` held what was `before`. */
export function changedExamination(record: PolyclinicRecordEnvelope, before: Examined, examined: Examined) {
  const { birimSevk, poliklinik } = record;
  const { boy, kilo, doctor } = examined;
  // Compared with the record, not with `before`; two missing ids count as the same doctor.
  const otherDoctor = doctor?.id !== birimSevk?.personel?.id;
  // The order of the spreads matters, as later keys win: the form's findings replace those from
  // `sentBack`, and the nulls replace the '' from `recorded`.
  return {
    poliklinik: {
      ...sentBack(poliklinik, 'musahadeCikisTarihi'),
      ...recorded(examined),
      // Nobody has measured these yet: that isn't 0.
      ...(boy === '' && { boy: null }),
      ...(kilo === '' && { kilo: null }),
    },
    triaj: examined.triaj,
    ...unchangedParts(record),
    birimSevk: {
      birimSevkDoktorNotlar: { id: birimSevk?.birimSevkDoktorNotlar?.id, ...examined.notes },
      ...(otherDoctor && { personel: { id: doctor?.id } }),
    },
    zorHavayolu: Number(examined.zorHavayolu),
    ...diagnosisChanges(before.diagnoses, examined.diagnoses),
  };
}
