/*
 * Lists the questions of the admission page in the order they are asked. Most are picks from a
 * code list, some followed by a note tied to one code of that pick. The question about past
 * illnesses goes further: which codes it offers depends on what is already held, and its rule
 * clears codes that no longer fit.
 */
import { note } from '@/components/clinical/assessment/entries';
import { after, NO_OR_YES, opening } from '@/components/clinical/assessment/openedCodes';
import { type Entry, picks } from '@/components/engines/form/fields';
import { alone, type Choice, holds, type Inputs } from '@/components/engines/form/inputs';
import { codes } from './cards';

/**
 * The height comes after the spread, so it wins over one that `note` may set.
 */
const tallNote = (...asked: Parameters<typeof note>) => ({ ...note(...asked), height: 100 });

/**
 * The order of the pair matters: the first is the code for none, the second the one that opens the
 * rest.
 */
const [NO_ILLNESS, SOME_ILLNESS] = NO_OR_YES;

/** First whether there are any; which ones, once there are. */
function offeredIllnesses(illnesses: readonly Choice[], inputs: Inputs) {
  // The cuts go by position, not by id, so the code list has to begin with these two codes. With 0
  // held only the first choice is left, and this is checked first, so it also wins if both are
  // held.
  if (holds('gecirilmisKronikHastalikList', NO_ILLNESS)(inputs)) return illnesses.slice(0, 1);
  // Holding `[1, 3]` offers the full list; holding nothing offers just the first two.
  return holds('gecirilmisKronikHastalikList', SOME_ILLNESS)(inputs) ? illnesses : illnesses.slice(0, 2);
}

/** Who tells, in which state and why the child came, and how the family lives. */
export const admission: Entry[] = [
  picks('bilgiKaynagiList', 'Bilgi Kaynağı', codes('BilgiKaynagi')),
  picks('hastaKolBandiDurumList', 'Kol Bandı Durumu', codes('KolBandiDurum')),
  tallNote('hastaKolBandiDurumAciklama', 'hastaKolBandiDurumList', 0, 'Kol bandı durumu açıklama'),
  picks('hastaninSuurDurumuList', 'Hastanın Şuur Durumu', codes('SuurDurumu')),
  tallNote('hastaninSuurDurumuAciklama', 'hastaninSuurDurumuList', 0, 'Şuur durumu açıklama'),
  picks('hastaKolBandiList', 'Hastanın Kol Bandı', codes('HastaninKolBandi')),
  picks('gelisNedeniList', 'Geliş nedeni', codes('GelisNedeni')),
  tallNote('gelisNedeniAciklama', 'gelisNedeniList', 2, 'Geliş nedeni açıklama'),
  picks('gonderenBolumList', 'Gönderen Bölüm', codes('GonderenBolum')),
  tallNote('gonderenBolumAciklama', 'gonderenBolumList', 3, 'Gönderen bölüm açıklama'),
  picks('hastaninSosyalGuvencesiList', 'Sosyal Güvencesi', codes('SosyalGuvencesi')),
  tallNote('hastaninSosyalGuvencesiAciklama', 'hastaninSosyalGuvencesiList', 2, 'Sosyal güvence açıklama'),
  picks('sosyoEkonomikDuzeyList', 'Sosyo-ekonomik düzey', codes('SosyoEkonomikDuzey')),
  picks('hastaninTercumanGereksinimiList', 'Tercüman Gereksinimi', codes('TercumanGereksinimi')),
  picks('gecirilmisKronikHastalikList', 'Geçirilmiş/Kronik hastalık', codes('GecirilmisKronikHastaliklar'), {
    offers: offeredIllnesses,
    rule: opening(after(SOME_ILLNESS), NO_OR_YES, alone(SOME_ILLNESS)),
  }),
  tallNote(
    'gecirilmisKronikHastalikAciklama',
    'gecirilmisKronikHastalikList',
    17,
    'Kronik hastalık açıklama',
  ),
];
