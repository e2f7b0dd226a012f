/*
 * Builds three record cards for a surgery or for the request behind it, each bound to one id by
 * the function that makes it. A card's load turns a single answer into a list of one record or
 * none, and its columns then read that record's fields. Presses lead to screens that get the bound
 * id or, for surgeryChecklistCard, a fixed tab. The two checklist cards share their texts and stay
 * hidden when empty.
 */
import { type RecordCardDef, recordCard } from '@/components/engines/records/RecordCard';
import type { Way } from '@/core/navigation/navigate';
import { type AnaesthesiaCheck, loadAnaesthesiaCheck, loadSurgeryRequest, surgeryChecklist } from './surgery';

export const anaesthesiaCheckColumns = {
  ID: ({ id }: AnaesthesiaCheck) => id,
  ADI: ({ ameliyat }: AnaesthesiaCheck) => ameliyat?.birimSevk?.birim?.adi,
};

/** The checklists of one surgery as cards: `<RecordCard card={anaesthesiaCheckCard(surgeryId)} />`. */
export const anaesthesiaCheckCard = (ameliyatId: number): RecordCardDef =>
  recordCard({
    title: 'Anestezi Güvenlik Kontrol Listesi',
    empty: 'Hastaya Ait Tanımlanmış Anestezi Güvenlik Kontrol Bulunamadı',
    // For a surgery id of 0, loadAnaesthesiaCheck answers with an empty list and doesn't ask the
    // service.
    ids: () => [ameliyatId],
    sendsZero: true,
    load: loadAnaesthesiaCheck,
    columns: anaesthesiaCheckColumns,
    // The form is opened with the surgery's id, not the check's own, so a row and the add button
    // lead to the same place.
    onRow: () => ['addAnesthesiaSecurityCheck', { id: ameliyatId }],
    onSeeAll: () => ['anesthesiaSecurityCheckList', { ameliyatId }],
    onAdd: () => ['addAnesthesiaSecurityCheck', { id: ameliyatId }],
  });

/** The ward has asked for the surgery: among the operating room's own requests there is none. */
const ofAdmission: Way = ['BeforeLeavingTheClinicList', { activeTab: 1 }];

export const surgeryChecklistCard = (ameliyatIstekId: number): RecordCardDef =>
  recordCard({
    title: 'SafeSurgeryChecklist',
    empty: 'FormBeforeLeavingTheClinicNotFound',
    ids: () => [ameliyatIstekId],
    // The answer counts as a record only if it has a tarih: null and an answer without that day
    // both give an empty list. A checklist that is still null doesn't matter, since the columns
    // don't read it.
    load: async (id) => {
      const answer = await surgeryChecklist(id);
      return answer?.tarih ? [answer] : [];
    },
    columns: { Date: ({ tarih }) => tarih, DesiredUnit: ({ isteyenBirim }) => isteyenBirim },
    onRow: () => ofAdmission,
    onSeeAll: () => ofAdmission,
    hiddenWhenEmpty: true,
  });

export const surgeryRequestCard = (ameliyatIstekId: number): RecordCardDef =>
  recordCard({
    title: 'SafeSurgeryChecklist',
    empty: 'FormBeforeLeavingTheClinicNotFound',
    ids: () => [ameliyatIstekId],
    load: loadSurgeryRequest,
    columns: { Date: ({ istekTarihi }) => istekTarihi, Name: ({ makro1 }) => makro1?.koduAdi },
    onRow: () => ['BeforeLeavingTheClinicList2', { ameliyatIstekId }],
    onSeeAll: () => ['BeforeLeavingTheClinicList2', { ameliyatIstekId }],
    hiddenWhenEmpty: true,
  });
