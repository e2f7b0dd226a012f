/*
 * Draws the patient header of the operating-room screens out of a patient panel. Both exported
 * headers flatten an admission with valuesOf, adjust the result in their own way and pass it to
 * Header, which lays it out as captioned facts. One puts in a blood group that its caller
 * supplies, the other merges the admissions found in two places of the panel.
 */
import { idOf, isEmpty } from '@/components/engines/form/inputs';
import { PatientTag } from '@/components/patient/PatientTag';
import { PhotoContainer } from '@/components/patient/PhotoContainer';
import type { PatientPanel } from '@/core/records/patient';
import { staffName } from '@/core/records/person';
import { t } from '@/core/texts';

type Admission = PatientPanel['hastaGelis'];

const valuesOf = (admission: Admission) => {
  const { id, adi, soyadi, adiSoyadi, tcKimlikNo, cinsiyet, kanGrubuAdi } = admission?.hasta?.kimlik ?? {};
  const { kodu, yas } = admission ?? {};
  return { id, adi, soyadi, adiSoyadi, tcKimlikNo, sex: idOf(cinsiyet), kanGrubuAdi, kodu, yas };
};

interface HeaderProps {
  patient: ReturnType<typeof valuesOf>;
  referral: PatientPanel['hastaBirimSevk'];
  /** The doctor's row stands without a doctor, too. */
  alwaysDoctor?: boolean;
}

/** The operating room knows neither bed nor diet, and its patient need not be the open one. */
function Header({ patient, referral, alwaysDoctor }: HeaderProps) {
  const { id, adi, soyadi, sex, yas = '-', kanGrubuAdi } = patient;
  // The id 1 reads as Erkek and every other filled id as Kadın; Number lets the id come as text,
  // too.
  const sexName = isEmpty(sex) ? '-' : Number(sex) === 1 ? 'Erkek' : 'Kadın';
  const doctor = staffName(referral?.personel);
  return (
    <PatientTag
      name={patient.adiSoyadi}
      facts={[
        { caption: t('ProcessNo'), value: patient.kodu },
        { caption: t('Tckn'), value: patient.tcKimlikNo },
        { caption: t('PersonInfo'), value: [yas, sexName, kanGrubuAdi || '-'].join('/') },
      ]}
      more={[
        { caption: t('Unit'), value: referral?.birim?.adi },
        ...(doctor || alwaysDoctor ? [{ caption: t('DoctorName'), value: doctor }] : []),
      ]}
      photo={<PhotoContainer key={id} kimlikId={id} adi={adi} soyadi={soyadi} />}
    />
  );
}

/**
 * The blood group comes after the spread, so it replaces the panel's own even when it is empty;
 * Header then shows a dash.
 */
export const SurgeryPatientHeader = ({ data, kanGrubuAdi }: { data: PatientPanel; kanGrubuAdi: string }) => (
  <Header
    patient={{ ...valuesOf(data.hastaGelis), kanGrubuAdi }}
    referral={data.hastaBirimSevk}
    alwaysDoctor
  />
);

/** The patient stands under the referral, beside it, or partly in both. */
export function SurgeryTimesPatientHeader({ data }: { data: PatientPanel }) {
  // Empty values are dropped here because the referral's values win in the spread below: a blank
  // tcKimlikNo under the referral would otherwise hide the '123' that stands beside it.
  const referred = Object.entries(valuesOf(data.hastaBirimSevk?.hastaGelis)).filter(
    ([, value]) => !isEmpty(value),
  );
  return (
    <Header
      patient={{ ...valuesOf(data.hastaGelis), ...Object.fromEntries(referred) }}
      referral={data.hastaBirimSevk}
    />
  );
}
