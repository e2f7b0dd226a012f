/*
 * Describes two form pages: the mother's pregnancies with the parents' kinship, and the birth with
 * the child's first days. Follow-up inputs name the key of an earlier answer and the value that
 * shows them; for breast milk, 0 asks for the reason and 1 for the months. Labour and jaundice are
 * each asked in two inputs that store into one list, so the second can depend on what the first
 * put there. The entries are built once at import, and so is the picker title taken from `t`.
 */
import { after, NO_OR_YES, opening } from '@/components/clinical/assessment/openedCodes';
import { check, type Entry, label, number, pick, picks, text, time } from '@/components/engines/form/fields';
import { holds } from '@/components/engines/form/inputs';
import { t } from '@/core/texts';
import { codes } from './cards';

/** The mother's pregnancies, and how the parents are related. */
export const mother: Entry[] = [
  label('Anne Bilgileri'),
  pick('gebeliginSekli', 'Gebeliğin şekli', codes('GebeliginSekli')),
  number('fetusSayisi', 'Gebelik için fetüs sayısı'),
  pick('anneTetanozAsisi', 'Annenin tetanoz aşıları', codes('AnneninTetanozAsilari')),
  label('Annenin bir önceki gebeliği ile ölen bebeğin doğumu arasındaki süre'),
  [
    number('anneOlenBebekDogumSureAy', 'Ay', { counted: true, emptiesToZero: true }),
    number('anneOlenBebekDogumSureYil', 'Yıl', { counted: true, emptiesToZero: true }),
  ],
  pick('anneBabaAkrabalikDurumu', 'Anne baba arasındaki akrabalık durumu', 'VarYok'),
  text('anneBabaAkrabalikDurumuAciklama', 'Yakınlık derecesini belirtiniz', {
    visible: holds('anneBabaAkrabalikDurumu', 1),
  }),
  pick('anneBabaKanUyusmazligi', 'Anne baba arasındaki kan uyuşmazlığı', 'VarYok'),
  text('anneBabaKanUyusmazligiAciklama', 'Tipini belirtiniz', {
    visible: holds('anneBabaKanUyusmazligi', 1),
  }),
  number('anneGebelikIzlemSayisi', 'Annenin gebelikteki izlem sayısı'),
  text('anneGebelikIzlemKurum', 'İzlemin gerçekleştiği kurum'),
  picks('anneninOncekiGebelikleriList', 'Annenin önceki gebelikleri', codes('AnneninOncekiGebelikleri'), {
    hiddenWhenEmpty: true,
  }),
  picks('belirlenenSorunlarList', 'Belirlenen Sorunlar', codes('BelirlenenSorunlar'), {
    hiddenWhenEmpty: true,
  }),
];

/**
 * Serves as the id of the first card, as the code the rule depends on and as the condition that
 * shows the second input, so these three can't drift apart.
 */
const LABOUR = 1;
/**
 * Both labour inputs write to dogumSancisiList and get this one rule, so codes 1, 2 and 3 obey the
 * same dependency whichever input is touched.
 */
const labourRule = opening(after(LABOUR));
/**
 * The choices are written here instead of being taken from a code list. Object.entries gives the
 * keys as strings, so '2' has to become the number 2 again to serve as an id, and it lists such
 * keys in ascending order however they are written. The options are spread last: { cards: 'wide' }
 * replaces `cards: true` for the first question.
 */
const labour = (answers: Record<number, string>, options?: Parameters<typeof picks>[3]) =>
  picks(
    'dogumSancisiList',
    'Doğum sancısı',
    Object.entries(answers).map(([id, adi]) => ({ id: Number(id), adi })),
    { cards: true, rule: labourRule, ...options },
  );

/**
 * Given to both jaundice inputs, because they store into the same list; the second one is shown
 * only while that list holds code 1.
 */
const jaundiceRule = opening(after(1), NO_OR_YES);
/** One code list and one input hold both answers: whether there was jaundice, and what it went by. */
const jaundice = (title: string, options: Parameters<typeof picks>[3]) =>
  picks('dogumSonrasiFizyoSarilikList', title, codes('DogumSonrasiFizyolojikSarilik'), {
    sharesList: true,
    rule: jaundiceRule,
    ...options,
  });

/** The birth, and the child's first days. */
export const baby: Entry[] = [
  label('Doğum Bilgileri'),
  text('dogumCocukKomplikasyon', 'Doğumda çocukta olan komplikasyonlar ve sorunlar'),
  time('bebekDogumSaati', 'Bebek doğum saati', { placeholder: '--:--', picker: { title: t('SelectDate') } }),
  pick('dogumSekli', 'Doğum Şekli', codes('DogumSekli')),
  number('apgarSkoru', 'Apgar skoru(Biliniyorsa)'),
  pick('bebekDogduguYer', 'Doğduğu yer', codes('DogduguYer')),
  text('bebekDogduguYerAciklama', 'Doğduğu yer açıklama', { visible: holds('bebekDogduguYer', 2) }),
  pick('dogumuYaptiran', 'Doğumu yaptıran', codes('DogumuYaptiran')),
  text('dogumuYaptiranAciklama', 'Doğumu yaptıran açıklama', { visible: holds('dogumuYaptiran', 3) }),
  pick('prematureErkenDogum', 'Prematüre/Erken doğum', 'EvetHayir'),
  number('dogumAgirligi', 'Doğum ağırlığı(gr)', { whole: true }),
  number('dogumBoyu', 'Doğum boyu(cm)'),
  labour({ [LABOUR]: 'Doğum sancısı oldu mu?' }, { cards: 'wide' }),
  labour({ 2: 'Spontan', 3: 'İlaç yardımı' }, { visible: holds('dogumSancisiList', LABOUR) }),

  label('Yenidoğan Bilgileri'),
  check('dogumSonrasiAglama', 'Doğum sonrası ağlama veya spontan 1-2 saniyede nefes alma oldu mu?'),
  text('dogumSonrasiKomplikasyon', 'Doğum sonrası olan komplikasyonlar ve sorunlar'),
  pick('dogumdanSonraKalis', 'Doğumdan sonra hastanede kalış', codes('DogumdanSonraKalis')),
  pick('dogumdanSonraAnneSutu', 'Doğumdan sonra anne sütü kullandı mı?', 'EvetHayir'),
  text('dogumdanSonraAnneSutuNeden', 'Nedeni', { visible: holds('dogumdanSonraAnneSutu', 0) }),
  number('dogumdanSonraAnneSutuAy', 'Kaç ay', { visible: holds('dogumdanSonraAnneSutu', 1) }),
  pick('kuvozdeKaldiMi', 'Küvözde kaldı mı?', 'EvetHayir'),
  number('kuvozSaat', 'Kaç saat', { visible: holds('kuvozdeKaldiMi', 1) }),
  jaundice('Doğum sonrası fizyolojik sarılık gelişti mi?', { offers: (choices) => choices.slice(0, 2) }),
  jaundice('Nasıl düzeldi?', {
    hiddenWhenEmpty: true,
    // The list is split by position and not by id: the first input offers entries 0 and 1, this
    // one the rest. Of five codes they would offer two and three. The code list therefore has to
    // begin with the two answers, or a choice lands under the wrong question.
    offers: (choices) => choices.slice(2),
    visible: holds('dogumSonrasiFizyoSarilikList', 1),
  }),
];
