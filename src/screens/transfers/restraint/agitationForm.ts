/*
 * Defines the form for one agitation entry of a restrained patient. The entry has no request of
 * its own: saving reads the restraint, puts the entry into its list, and sends the change through
 * the restraint's update path, for new and changed entries alike.
 */
import { entryOf } from '@/components/clinical/assessment/whole';
import { pick, text } from '@/components/engines/form/fields';
import { type Inputs, textOf } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { showToast } from '@/core/state/toasts';
import { changedRestraint, demands, keptLists, moment, UPDATE_RESTRAINT } from './restraint';

/**
 * `codes('DolasimDurumu')` gives `HastaKisitlamaDolasimDurumu`, the name of the code list.
 */
const codes = (name: string) => `HastaKisitlama${name}`;

const circulation = [
  moment('tarih', '* Tarih'),
  pick('dolasim', 'Dolaşım', codes('DolasimDurumu')),
  pick('kisitlamaKomlikasyonu', 'Kısıtlama Komplikasyonu', codes('KomplikasyonuDurumu')),
  text('kdKisitliKomplikasyonDiger', 'Komplikasyon Diğer'),
  pick('komplikasyonDiger2', 'Komplikasyon Diğer 2', codes('KomplikasyonDiger')),
];

const needs = [
  pick('beslenme', 'Beslenme', codes('BeslenmeDurumu')),
  pick('kisitlamayaCevap', 'Kısıtlamaya Cevap', codes('Davranis')),
  pick('eliminasyon', 'Eliminasyon', 'VarYok'),
  pick('hijyenGereksinimi', 'Hijyen Gereksinimi', 'VarYok'),
  pick('kisitlamaSonlandirma', 'Kısıtlama Sonlandırma', 'EvetHayir'),
  pick('kisitlamaDirektifiAlindi', 'Kısıtlama Direktifi Alındı', 'EvetHayir'),
  pick('mobilizasyon', 'Mobilizasyon', 'EvetHayir'),
  pick('oksijenIhtiyaci', 'Oksijen İhtiyacı', 'EvetHayir'),
];

const vitalSigns = [
  text('nabiz', 'Nabız (Dakika)', { oneLine: true }),
  text('solunumSayisi', 'Solunum Sayısı (Dakika)', { oneLine: true }),
  text('tansiyon', 'Tansiyon', { oneLine: true, hint: 'Yalnızca ilk sayı kaydedilir: 120/80 için 120' }),
  pick('bilincDuzeyi', 'Bilinç Düzeyi', codes('BilincDuzeyi')),
  text('aciklama', 'Açıklama'),
];

/** The first number of "120/80"; NaN for what is no number, null for an emptied field. */
function pressureOf({ tansiyon }: Inputs) {
  // An untouched field stays undefined, apart from null for one that was emptied. Neither is NaN,
  // so both pass the check in `instead`.
  if (tansiyon === undefined) return undefined;
  const typed = textOf(tansiyon).trim();
  return typed === '' ? null : Number.parseInt(typed, 10);
}

const title = 'Ajite Durumu';

/** How a restrained patient is doing, entered by the nurse who is signed in. */
export const agitationForm = (restraintId: number, nurseId: number, editing: boolean): RecordFormDef => ({
  pages: () => [
    { title, entries: circulation, saves: editing },
    { title, entries: needs },
    { title, entries: vitalSigns },
  ],
  numbered: true,
  keep: 'ever',
  listLoading: { also: ['SagSol', ...keptLists] },
  // The missing date comes first, then the unreadable pressure: "abc" gives the toast, "95" gives
  // false and lets the saving go on.
  instead: (inputs) =>
    demands({ tarih: 'Lütfen Tarihi giriniz' })(inputs) ||
    (Number.isNaN(pressureOf(inputs)) &&
      (() => showToast('error', 'Uyarı', 'Tansiyon sayı olarak okunamıyor'))),
  body: (all, { sureId, record: { id = null }, over }) =>
    changedRestraint(restraintId, sureId, ({ ajiteDurumuList = [] }) => {
      // When editing, the user's changes go over the entry as it now stands in the list, not as it
      // was when the form opened.
      const sent = editing ? over(entryOf(ajiteDurumuList, id)) : all;
      // The spread comes first so that the parsed pressure, the signed-in nurse and the id replace
      // what it holds.
      const entry = { ...sent, tansiyon: pressureOf(sent), hemsire: { id: nurseId }, id };
      // The old version is filtered out and the new one appended: with entries 4 and 7, changing 4
      // gives 7, 4. For a new entry the id is null, so stored entries with an id all remain.
      return { ajiteDurumuList: [...ajiteDurumuList.filter((other) => other.id !== id), entry] };
    }),
  paths: { create: UPDATE_RESTRAINT, update: UPDATE_RESTRAINT },
  doneWhen: 200,
});
