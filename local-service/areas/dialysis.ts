/*
 * Lists dialysis sessions by bringing two sources into rows of one shape. Visits to the dialysis
 * unit keep their own time and acceptance, while a share of the adult in-patients is added with
 * both worked out from their position.
 */
import { defineArea } from '../engine/area';
import { withUnsent } from '../engine/unsent';
import type { Referral } from '../hospital';

/** Sessions of the dialysis unit: today's out-patients, and in-patients of these days. */
export const area = defineArea(({ hospital, at }) => {
  // Undefined where the hospital has no such unit, hence the optional access to its id below.
  const unit = hospital.unitsOf('dialysis')[0];

  // The index decides the details: even ones start at 08:00 and odd ones at 13:00, and of the
  // accepted sessions those at 0, 3, 6 and so on have ended.
  const session = (
    { id, hastaGelis, personel }: Referral,
    index: number,
    sevkTarihi: string,
    kabul: boolean,
  ) => {
    const { hasta } = hastaGelis;
    const { adiSoyadi, tcKimlikNo } = hasta.kimlik;
    return {
      id,
      hastaGelisId: hastaGelis.id,
      hastaGelisKodu: hastaGelis.kodu,
      birimId: unit?.id,
      personelId: personel.id,
      hastaAdiSoyadi: adiSoyadi,
      hastaTcKimlikNo: tcKimlikNo,
      hastaKodu: hasta.kodu,
      hastaGelis: { kodu: hastaGelis.kodu, hasta: { kimlik: { adiSoyadi, tcKimlikNo } } },
      kabul,
      sevkTarihi,
      baslangicSaati: at(0, index % 2 ? '13:00' : '08:00'),
      // Nobody has a machine before the acceptance.
      seansRandevu: kabul ? { seans: { sonlandi: index % 3 === 0 } } : null,
    };
  };

  return {
    lists: {
      'dialysis/list/sessionAppointmentAcceptances': {
        // The filter's index counts all in-patients and takes positions 2, 6, 10 and so on if the
        // patient is over 17. The map's index counts afresh over those kept: number 4 gets day 0
        // and isn't accepted.
        from: () => [
          ...hospital.visits
            .map(({ birimSevk }) => birimSevk)
            .filter(({ birim }) => birim === unit)
            .map((birimSevk, index) =>
              session(birimSevk, index, birimSevk.sevkTarihi, Boolean(birimSevk.kabul)),
            ),
          ...hospital.inpatients
            .filter(({ birimSevk }, index) => birimSevk.hastaGelis.yas > 17 && index % 4 === 2)
            .map(({ birimSevk }, index) =>
              session(birimSevk, index, at(-(index % 4), '07:40'), index % 5 !== 4),
            ),
        ],
        map: (row) => withUnsent(row, ['personelId', 'hastaTcKimlikNo', 'hastaKodu', 'baslangicSaati']),
      },
    },
  };
});
