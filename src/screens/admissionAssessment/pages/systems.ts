/*
 * Builds the entries for the review of the body systems, mostly lists of findings, each followed
 * by notes tied to single ids. The shared helper gives a list its rule and narrows what it offers
 * according to the answers held at that moment. The neurological list adds a second dependency, in
 * which one finding opens the choice of limbs. Flags of the setting decide which general questions
 * appear and whether one of the cardiovascular findings is offered.
 */
import { note, without } from '@/components/clinical/assessment/entries';
import { listed, opening } from '@/components/clinical/assessment/openedCodes';
import { type Entry, pick, picks } from '@/components/engines/form/fields';
import {
  alone,
  type Choice,
  holds,
  type Inputs,
  includesId,
  only,
  replaceOr,
} from '@/components/engines/form/inputs';
import type { Setting } from '../setting';
import { codes } from './parts';

/**
 * Narrows the entries of a code list. It also gets the current inputs, so what is offered can
 * follow from an answer already given.
 */
type Offer = (entries: readonly Choice[], inputs: Inputs) => readonly Choice[];

/** "Normal" in every list of findings. */
const NORMAL = 1;
/**
 * The finding in norolojikList that opens the limbs. Both the offer and the `opening` rule of that
 * list use it, so the two cannot drift apart.
 */
const PARALYSIS = 18;
/** Paralysed limbs can be picked once there is a paralysis. */
const LIMBS = [6, 10, 11, 12];

/** Findings of a body system: as long as it is normal, nothing else can be picked. */
const findings = (
  key: string,
  title: string,
  name: string,
  offers: Offer = (entries) => entries,
  rule = alone(NORMAL),
) =>
  picks(key, title, codes(name), {
    rule,
    // A held NORMAL goes before the list's own filter. If gisList holds 1, just the entry with id
    // 1 is offered, and it has to be released before others come back; if it holds 4, the own
    // filter runs and leaves out "Ağrı" and "İshal". The second use of `includesId` is given a
    // bare id instead of a list.
    offers: (entries, inputs) =>
      includesId(inputs[key], NORMAL)
        ? entries.filter(({ id }) => includesId(NORMAL, id))
        : offers(entries, inputs),
  });

/**
 * With [18] held, the limbs 6, 10, 11 and 12 are offered and only id 0 is filtered out; with [2]
 * held, the four limbs are filtered out. As `findings` calls this only while NORMAL is not held,
 * that case needs no handling here.
 */
const neurological: Offer = (entries, { norolojikList }) =>
  (includesId(norolojikList, PARALYSIS) ? without(0) : without(...LIMBS))(entries);

/** The review of the body systems. */
export function Page4({ hemsirelik7 }: Setting): Entry[] {
  // Spread into the entries for isolation and for the type of nutrition, which the short form
  // leaves out.
  const long = { visible: () => !hemsirelik7 };
  return [
    picks('gormeList', 'Görme Tipi', codes('GormeTipi'), { rule: alone(NORMAL) }),
    note('gormeAciklama', 'gormeList', 7),
    picks('izolasyonSekliList', 'İzolasyon Tipi', codes('IzolasyonSekli'), {
      offers: without('Sıkı Temas', 5),
      ...long,
    }),
    pick('fizikselDurumList', 'Fiziksel Durum', codes('FizikselDurum'), {
      rule: only,
      offers: without(1, 2, 3, 4),
      // The opposite condition of `long`: this question appears just where isolation and the type
      // of nutrition are not asked.
      visible: () => hemsirelik7,
    }),
    picks('beslenmeList', 'Beslenme Tipi', codes('BeslenmeTipi'), {
      rule: alone(NORMAL, { yields: true }),
      ...long,
    }),

    findings(
      'kardiyovaskulerList',
      'Kardiyovasküler Tipi',
      'KardiyovaskulerTipi',
      without('Siyanoz', 'Bacaklarda Şişlik', ...(hemsirelik7 ? [] : ['Ritm Bozukluğu'])),
    ),
    note('kardiyovaskulerAciklama', 'kardiyovaskulerList', 9),
    findings('genitoUrinerList', 'Genito Üriner Tipi', 'GenitoUrinerTipi', without('Olugüri')),
    note('genitoUrinerAciklama', 'genitoUrinerList', 7),
    findings('kasIskeletList', 'Kas İskelet Tipi', 'KasIskeletTipi'),
    pick('kasIskeletTipiYurume', 'Yürüme Ekipmanı', codes('KasIskeletTipiYurume'), {
      hiddenWhenEmpty: true,
      rule: replaceOr(0),
      visible: holds('kasIskeletList', 9),
    }),
    findings(
      'isitmeKonusmaList',
      'İşitme Konuşma Tipi',
      'IsitmeKonusmaTipi',
      without('Sorun Yok', 'Bipap', 'Anlaşılmaz'),
    ),
    note('isitmeKonusmaAciklama', 'isitmeKonusmaList', 8),

    picks('deriList', 'Cilt Değerlendirme', codes('DeriTipi'), { offers: without('Siyanotik') }),
    note('deriPetesiAciklama', 'deriList', 3, 'Peteşi Değerlendirme'),
    note('deriEkimozAciklama', 'deriList', 6, 'Ekimoz Değerlendirme'),
    note('deriDokuntuAciklama', 'deriList', 8, 'Döküntü Değerlendirme'),
    note('deriKizariklikAciklama', 'deriList', 11, 'Kızarıklık Değerlendirme'),
    note('deriAcikYaraAciklama', 'deriList', 17, 'Açık Yara Değerlendirme'),
    note('deriKasintiAciklama', 'deriList', 18, 'Kaşıntı Değerlendirme'),
    note('deriAciklama', 'deriList', 99, 'Diğer Değerlendirme'),

    findings(
      'norolojikList',
      'Nörolojik Tipi',
      'NorolojiTipi',
      neurological,
      opening(listed({ [PARALYSIS]: LIMBS }), [], alone(NORMAL)),
    ),
    note('norolojikAciklama', 'norolojikList', 14),

    findings('solunumList', 'Solunum  Tipi', 'SolunumTipi'),
    note('solunumOksurukAciklama', 'solunumList', 2, 'Solunum Öksürük Açıklama'),
    note('solunumBalgamAciklama', 'solunumList', 3, 'Solunum Balgam Açıklama'),
    pick('solunumSiyanoz', 'Siyanoz Tipi', codes('SolunumSiyanoz'), {
      placeholder: 'Siyanoz  Tipi',
      hiddenWhenEmpty: true,
      rule: replaceOr(null),
      visible: holds('solunumList', 4),
    }),
    pick('yardimciSolunum', 'Yardımcı Solunum Tipi', codes('YardimciSolunum'), {
      placeholder: 'Yardımcı Solunum  Tipi',
      hiddenWhenEmpty: true,
      rule: replaceOr(null),
      visible: holds('solunumList', 13),
    }),
    note('solunumAciklama', 'solunumList', 11, 'Solunum Diğer Açıklama'),

    findings('emosyonelList', 'Emosyonel Tipi', 'EmosyonelTipi'),
    note('emosyonelAciklama', 'emosyonelList', 8),
    findings('gisList', 'Gis Tipi', 'GisTipi', without('Ağrı', 'İshal')),
    note('gisDiyareAciklama', 'gisList', 4, 'Diyare Açıklama'),
    note('gisKonsAciklama', 'gisList', 6, 'Konstipasyon Açıklama'),
    note('gisMelenaAciklama', 'gisList', 8, 'Melena Açıklama'),
    note('gisAciklama', 'gisList', 10, 'Diğer Açıklama'),
  ];
}
