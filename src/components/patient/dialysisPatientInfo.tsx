import { staffName } from '@/core/records/person';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { type Fact, PatientTag } from './PatientTag';
import { PhotoContainer } from './PhotoContainer';
import { WarningChips } from './Warnings';

/** The patient header and warnings of dialysis and imaging, whose patients are known by their admission's panel. */

/** What the two headers say in the same way. */
export function usePanelFacts() {
  const { hastaGelis } = usePatientState((state) => state.dialysisClinicRecord);
  const stay = usePatientState((state) => state.clinicRecord.klinik?.birimSevk);
  // Where there is no clinic record, the panel of the open referral names the unit and the doctor.
  const visit = usePatientState((state) => state.patient.hastaBirimSevk);
  const person = hastaGelis?.hasta?.kimlik;
  const sex = typeof person?.cinsiyet === 'object' ? person.cinsiyet.adi : undefined;
  return {
    person,
    unit: stay?.birim?.adi ?? visit?.birim?.adi,
    doctor: staffName(stay?.personel ?? visit?.personel),
    facts: [
      { caption: t('ProcessNo'), value: hastaGelis?.kodu },
      { caption: t('Tckn'), value: person?.tcKimlikNo },
      {
        caption: t('PersonInfo'),
        value: [hastaGelis?.yas, sex, person?.kanGrubuAdi].map((part) => part ?? '-').join('/'),
      },
    ],
    more: [
      { caption: 'Vaka Türü', value: hastaGelis?.vakaTuru?.adi },
      { caption: 'Hasta Türü', value: hastaGelis?.hastaTuru?.adi },
      { caption: 'Hasta Sınıf:', value: hastaGelis?.sinif?.adi },
      { caption: 'Hasta Kurum:', value: hastaGelis?.kurum?.adi },
    ] as Fact[],
  };
}

export function PatientInfo() {
  const { person, unit, doctor, facts, more } = usePanelFacts();
  if (unit) more.push({ caption: t('Unit'), value: unit, apart: true });
  if (doctor) more.push({ caption: t('DoctorName'), value: doctor, apart: !unit });
  return (
    <PatientTag
      name={person?.adiSoyadi}
      facts={facts}
      more={more}
      photo={
        <PhotoContainer key={person?.id} kimlikId={person?.id} adi={person?.adi} soyadi={person?.soyadi} />
      }
    />
  );
}

export const Warnings = () => (
  <WarningChips warnings={usePatientState((state) => state.dialysisClinicRecord.hastaUyari)} />
);
