/*
 * Answers who lies in which unit and which beds are free, reading the shared `hospital` through
 * functions and keeping no collection of its own. The lists turn stays and beds into small rows,
 * and their aliases map the names of filters onto other fields or onto tests. The counts and the
 * list of free beds both rest on `emptyBeds()`, so they agree with the bed report.
 */
import { bare, defineArea, type ServiceRequest } from '../engine/area';
import { dateOf } from '../engine/clock';
import { momentOf, same } from '../engine/values';
import type { Bed, Klinik } from '../hospital';

type Counted = { birimListesi?: unknown[]; yatakBirimListesi?: unknown[]; personelId?: unknown };

const DAY = 86_400_000;
/**
 * False for an empty list: a count asked for without units is 0, not that of the whole hospital.
 */
const among = (ids: unknown[], id: number) => ids.some((wanted) => same(wanted, id));

/** Who lies where: counts, in-patients and beds of the units. */
export const area = defineArea(({ hospital, now }) => {
  // Drops stays that have a leaving date, so the counts cover only people who are still in the
  // ward.
  const here = () => hospital.inpatients.filter(({ cikisTarihi }) => !cikisTarihi);

  // `yattigiGun` counts full periods of 24 hours, not calendar dates: 47 hours after admission it
  // is 1.
  const wardRow = ({ klinik: { id, yatisTarihi, yatak, birimSevk } }: { klinik: Klinik }) => {
    const { hastaGelis, birim } = birimSevk;
    const { adiSoyadi, tcKimlikNo, cinsiyet } = hastaGelis.hasta.kimlik;
    return {
      hastaGelis: {
        id: hastaGelis.id,
        kodu: hastaGelis.kodu,
        hasta: { kimlik: { adiSoyadi, tcKimlikNo, cinsiyet: cinsiyet.id } },
      },
      klinik: { id, yatak: { oda: { odaNo: yatak.oda.odaNo } }, birimSevk: { id: birimSevk.id } },
      yattigiGun: Math.floor((now().getTime() - dateOf(yatisTarihi).getTime()) / DAY),
      birim: { adi: birim.adi },
    };
  };

  const bedRow = (bed: Bed, yatakDoluBos: 0 | 1) => ({
    birimAdi: bed.oda.birim.adi,
    birimId: bed.oda.birim.id,
    birimYatakId: bed.id,
    medulaYatakKodu: bed.medulaYatakKodu,
    odaId: bed.oda.id,
    odaNo: bed.oda.odaNo,
    organizasyonAdi: hospital.organisations[0]?.adi,
    yatakDoluBos,
    yatakNo: bed.yatakNo,
    yatakTuru: 'Normal Yatak',
  });

  return {
    lists: {
      'clinic/list/clinicRecords': {
        from: () => hospital.stays,
        map: wardRow,
        aliases: {
          // In the ward at some time between the two dates.
          baslangicTarihi: ({ klinik }, from) => {
            // Half of an overlap test: the stay must not end before the first date, and
            // `bitisTarihi` checks that it doesn't begin after the second. Someone without a
            // leaving date passes this half.
            const { cikisTarihi } = klinik as Klinik;
            return !cikisTarihi || Number(momentOf(cikisTarihi)) >= Number(momentOf(from));
          },
          bitisTarihi: ({ klinik }, until) =>
            Number(momentOf((klinik as Klinik).yatisTarihi)) <= Number(momentOf(until)),
          // Accepts any value, so this filter never narrows the list.
          yatisDurumu: () => true,
          'birim.id': 'klinik.birimSevk.birim.id',
          'personel.id': 'klinik.birimSevk.personel.id',
          'hastaGelis.hasta.kimlik.adiSoyadi': 'klinik.birimSevk.hastaGelis.hasta.kimlik.adiSoyadi',
        },
      },
      'clinic/list/bedReport': {
        // 1 is an empty bed.
        from: () => {
          // The set compares by object identity, so `emptyBeds()` has to return the same objects
          // as `beds`, not copies.
          const empty = new Set(hospital.emptyBeds());
          return hospital.beds.map((bed) => bedRow(bed, empty.has(bed) ? 1 : 0));
        },
        aliases: { 'br.id': 'birimId' },
      },
    },
    answers: {
      'clinic/get/patientAndBedCount': ({ body }: ServiceRequest<Counted>) => {
        const { birimListesi = [], yatakBirimListesi = [], personelId } = body;
        // Matches the unit of the referral or the unit that owns the bed; a patient who fits both
        // counts once.
        const inUnits = here().filter(
          ({ yatak, birimSevk }) =>
            among(birimListesi, birimSevk.birim.id) || among(yatakBirimListesi, yatak.oda.birim.id),
        );
        // An empty bed has no referral, so both lists of units are tested against its owner.
        const emptyBeds = hospital
          .emptyBeds()
          .filter(({ oda }) => among([...birimListesi, ...yatakBirimListesi], oda.birim.id));
        return bare({
          yatanHastaSayisi: inUnits.length,
          hastalarimSayisi: here().filter(({ birimSevk }) => same(birimSevk.personel.id, personelId)).length,
          bosYatakSayisi: emptyBeds.length,
        });
      },
      'clinic/list/getBirimKlinikYatak': () =>
        hospital.emptyBeds().map(({ id, yatakNo, oda }) => ({ id, adi: `${oda.birim.adi} ${yatakNo}` })),
    },
  };
});
