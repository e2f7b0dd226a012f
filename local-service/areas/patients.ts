/*
 * Answers what a client asks about one patient, reading the hospital's stays and visits afresh on
 * each request. Both panel answers pick a referral in their own way and hand it to one function,
 * which adds the admission's warnings or refuses when there is none. The searches walk the stays
 * or the distinct admissions and cut the patient down to name and identity number. Photos are the
 * exception to all this reading: they live in a collection that the answers here fill, replace and
 * empty.
 */
import { bare, defineArea, refuse, type ServiceRequest } from '../engine/area';
import { same } from '../engine/values';
import type { Admission, Referral } from '../hospital';

/** A patient as searches name them. */
const named = ({ kimlik: { adiSoyadi, tcKimlikNo } }: Admission['hasta']) => ({
  kimlik: { adiSoyadi, tcKimlikNo },
});

/** The open patient: panel, warnings, companions, photo, and how a patient is found. */
export const area = defineArea(({ hospital, everyStay, collection }) => {
  // Stays come first and visits after them. The panel's fallback to the last referral depends on
  // this order: an admission with both a stay and a visit falls back to the visit.
  const referrals = () =>
    [...hospital.stays.map(({ klinik }) => klinik), ...hospital.visits].map((one) => one.birimSevk);

  // A stay holds its referral under klinik and a visit holds it directly, so stays are lifted to
  // the visits' shape before the search. The first match decides, and an admission without one has
  // no warnings.
  const warningsOf = (hastaGelisId: number) =>
    [
      ...hospital.stays.map((stay) => ({ ...stay, birimSevk: stay.klinik.birimSevk })),
      ...hospital.visits,
    ].find(({ birimSevk }) => birimSevk.hastaGelis.id === hastaGelisId)?.warnings ?? [];

  const panel = (hastaBirimSevk: Referral | undefined) => {
    if (!hastaBirimSevk) return refuse('Hasta bulunamadı.', 'CORE-00011', 404);
    const { hastaGelis } = hastaBirimSevk;
    // The ids are positions counted from 1, so two warnings get 1 and 2; they identify a warning
    // within this answer only.
    const hastaUyari = warningsOf(hastaGelis.id).map((uyariMesaji, index) => ({
      id: index + 1,
      uyariMesaji,
    }));
    // The same referral goes out under two names, hastaBirimSevk and birimSevk.
    return { hastaGelis, hastaBirimSevk, birimSevk: hastaBirimSevk, hastaUyari };
  };

  return {
    collections: {
      companions: () =>
        everyStay(1, ({ companion }) => (companion ? { kimlik: { adiSoyadi: companion } } : undefined)),
      // Starts empty; rows come from the update answer below.
      photos: () => [],
    },
    lists: {
      'clinic/list/patientAttendanceRecords': { from: 'companions', map: ({ kimlik }) => ({ kimlik }) },
      'patientAssent/list/patientIncoming': {
        // The Set compares by object identity, so an admission with several referrals is listed
        // once as long as they share one hastaGelis object.
        from: () => [...new Set(referrals().map(({ hastaGelis }) => hastaGelis))],
        map: ({ id, kodu, muracaatTarihi, hasta }: Admission) => ({
          id,
          kodu,
          muracaatTarihi,
          hasta: { kodu: hasta.kodu, ...named(hasta) },
        }),
      },
    },
    answers: {
      'patientAssent/get/patientPanelInfoPost/:hastaGelisId': ({ params, body }) => {
        const own = referrals().filter(({ hastaGelis }) => same(hastaGelis.id, params.hastaGelisId));
        // A birimSevkId that is missing or belongs to another admission falls back to the
        // admission's last referral. With no referral at all, at(-1) gives undefined and the panel
        // refuses with 404.
        return panel(own.find(({ id }) => same(id, body.birimSevkId)) ?? own.at(-1));
      },
      'GET patientAssent/get/hastaGelisPanelInfoByBirimSevkId/:id': ({ params }) =>
        panel(hospital.referral(params.id)),
      'clinic/get/patientByTcknOrCode': ({
        body,
      }: ServiceRequest<{ tckn?: string; hastaGelisKodu?: string }>) =>
        hospital.stays
          .map(({ klinik }) => ({ klinik, hastaGelis: klinik.birimSevk.hastaGelis }))
          .filter(({ hastaGelis }) =>
            body.tckn
              ? hastaGelis.hasta.kimlik.tcKimlikNo === body.tckn.trim()
              : same(hastaGelis.kodu, String(body.hastaGelisKodu ?? '').trim()),
          )
          .map(({ klinik: { id, cikisTarihi, yatak, birimSevk }, hastaGelis }) => ({
            hastaGelis: { id: hastaGelis.id, kodu: hastaGelis.kodu, hasta: named(hastaGelis.hasta) },
            hasta: named(hastaGelis.hasta),
            klinik: {
              id,
              cikisTarihi,
              yatak: { oda: { odaNo: yatak.oda.odaNo } },
              birimSevk: { id: birimSevk.id },
            },
            muracaatTarihi: hastaGelis.muracaatTarihi,
          })),

      'GET administration/get/photoByIdentity/:kimlikId/:turu': ({ params }) =>
        collection('photos').rows.find((row) => same(row.kimlikId, params.kimlikId))?.fotograf,
      'administration/update/photoByIdentity': ({ body, account }) => {
        const photos = collection('photos');
        // The photo is looked up by kimlikId, so a second upload for the same identity replaces
        // the first instead of adding a row.
        const former = photos.rows.find((row) => same(row.kimlikId, body.kimlikId));
        if (former) photos.update(former.id, body, account);
        else photos.create(body, account);
        return null;
      },
      'GET administration/delete/photoByIdentity/:kimlikId/:turu': ({ params }) => {
        const photos = collection('photos');
        const former = photos.rows.find((row) => same(row.kimlikId, params.kimlikId));
        // Deleting a photo that isn't held changes nothing and is still answered with success.
        if (former) photos.remove(former.id);
        return bare({ success: true });
      },
    },
  };
});
