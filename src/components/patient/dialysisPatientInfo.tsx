import { staffName } from '@/core/records/person';
import { usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { type Fact, PatientTag } from './PatientTag';
import { PhotoContainer } from './PhotoContainer';
import { WarningChips } from './Warnings';

/** The patient header and warnings of dialysis and imaging, whose patients are known by their admission's panel. */

export function PatientInfo() {
  const { hastaGelis } = usePatientState((state) => state.dialysisClinicRecord);
  const referral = usePatientState((state) => state.clinicRecord.klinik?.birimSevk);
  const person = hastaGelis?.hasta?.kimlik;
  const sex = typeof person?.cinsiyet === 'object' ? person.cinsiyet.adi : undefined;
  const unit = referral?.birim?.adi;
  const doctor = staffName(referral?.personel);

  const more: Fact[] = [
    { caption: 'Vaka Türü', value: hastaGelis?.vakaTuru?.adi },
    { caption: 'Hasta Türü', value: hastaGelis?.hastaTuru?.adi },
    { caption: 'Hasta Sınıf:', value: hastaGelis?.sinif?.adi },
    { caption: 'Hasta Kurum:', value: hastaGelis?.kurum?.adi },
  ];
  if (unit) more.push({ caption: t('Unit'), value: unit, apart: true });
  if (doctor) more.push({ caption: t('DoctorName'), value: doctor, apart: !unit });

  return (
    <PatientTag
      name={person?.adiSoyadi}
      facts={[
        { caption: t('ProcessNo'), value: hastaGelis?.kodu },
        { caption: t('Tckn'), value: person?.tcKimlikNo },
        {
          caption: t('PersonInfo'),
          value: [hastaGelis?.yas, sex, person?.kanGrubuAdi].map((part) => part ?? '-').join('/'),
        },
      ]}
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
