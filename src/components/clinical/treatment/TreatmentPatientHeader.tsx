/*
 * Turns the treatment record of the open patient into the texts of a patient tag with a photo.
 * treatmentFacts picks and formats the values without touching any state, and the component feeds
 * it the record from the patient state.
 */
import { PatientTag } from '@/components/patient/PatientTag';
import { PhotoContainer } from '@/components/patient/PhotoContainer';
import { datePart } from '@/core/records/dates';
import { staffName } from '@/core/records/person';
import type { TreatmentRecord } from '@/core/records/plannedDose';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';

/**
 * The diagnosis shown is what follows this marker, up to its next occurrence if there is one.
 * Without the marker, split gives one part and the value is undefined.
 */
const CONFIRMED = 'Kesin Tanı:';

/**
 * Missing and empty parts become a dash so that the others keep their places: 'A', null and 5 give
 * 'A/-/5'. A 0 stays '0'.
 */
const joined = (...parts: unknown[]) => parts.map((part) => String(part ?? '') || '-').join('/');

/** What the card says of the patient whose treatment is open. */
export function treatmentFacts({ hastaTani, hastaBirimSevk = {} }: TreatmentRecord) {
  const { hastaGelis, klinik, birim, personel } = hastaBirimSevk;
  const person = hastaGelis?.hasta?.kimlik;
  // The value comes bare or as an object with an id. Since typeof null is 'object' too, null
  // passes through the optional access, ends as undefined and is shown as a dash.
  const sex = typeof person?.cinsiyet === 'object' ? person.cinsiyet?.id : person?.cinsiyet;
  return {
    person,
    name: person?.adiSoyadi,
    facts: [
      { caption: t('ProcessNo'), value: hastaGelis?.kodu },
      { caption: t('Tckn'), value: person?.tcKimlikNo },
      {
        caption: t('RoomInfo'),
        value: joined(datePart(klinik?.yatisTarihi), klinik?.yatak?.oda?.odaNo, klinik?.yatak?.yatakNo),
      },
    ],
    more: [
      {
        caption: t('PersonInfo'),
        value: joined(
          hastaGelis?.yas,
          sex === undefined ? '' : sex === 1 ? 'Erkek' : 'Kadın',
          person?.kanGrubuAdi,
        ),
      },
      { caption: t('ClinicAcceptanceDiagnosisCode'), value: hastaTani?.split(CONFIRMED)[1]?.trim() },
      { caption: t('Unit'), value: birim?.adi },
      { caption: t('DoctorName'), value: staffName(personel) },
    ],
  };
}

/** Names the patient whose treatment is open, to be compared with the bracelet before anything is given. */
export function TreatmentPatientHeader() {
  const { person, ...card } = treatmentFacts(usePatientState((state) => state.treatmentRecord));
  // The key gives each person a newly mounted photo, so nothing the container holds for one
  // patient carries over to the next.
  return (
    <PatientTag
      {...card}
      photo={
        <PhotoContainer key={person?.id} kimlikId={person?.id} adi={person?.adi} soyadi={person?.soyadi} />
      }
    />
  );
}
