/*
 * Lists the questions of the arrival page, from medicines to the admission talk. The transfusion
 * question is the special one: its cards depend on whether a transfusion is held, and the same
 * constants feed both the cards and the rule for presses.
 */
import { note } from '@/components/clinical/assessment/entries';
import { listed, opening } from '@/components/clinical/assessment/openedCodes';
import { type Entry, picks } from '@/components/engines/form/fields';
import { type Choice, holds, type Inputs } from '@/components/engines/form/inputs';
import { codes } from './cards';

const TRANSFUSED = 3;
/**
 * Used for the cards and for the rule, so reactions that lose their card are also dropped: `[3,
 * 1]` with a press on 3 leaves nothing.
 */
const REACTIONS = [0, 1];
const UNKNOWN = 2;

/** Whether there was a transfusion, how it was borne if there was one, and that nobody knows. */
function transfusions(choices: readonly Choice[], inputs: Inputs) {
  // Without the code for the transfusion itself the other cards would have no question to belong
  // to, so none are offered.
  if (!choices.some(({ id }) => id === TRANSFUSED)) return [];
  const reactions = holds('kanTransfuzyonuList', TRANSFUSED)(inputs) ? REACTIONS : [];
  // Looking up each id in turn gives this order rather than that of the code list: from codes 0 to
  // 4 with 3 held come 3, 0, 1, 2. Code 4 is not named here and gets no card, and an id that the
  // list lacks is passed over.
  return [TRANSFUSED, ...reactions, UNKNOWN].flatMap((id) => choices.filter((choice) => choice.id === id));
}

/** Medicines, how the child came, whom to call, and what the family was told. */
export const arrival: Entry[] = [
  picks('kullandigiIlaclarList', 'Kullandığı İlaçlar', codes('KullanmaktaOlduguIlaclar')),
  picks('hastaneyeGelisSekliList', 'Hastaneye geliş şekli', codes('HastaneyeGelisSekli')),
  note('hastaneyeGelisSekliAciklama', 'hastaneyeGelisSekliList', 4, 'Hastaneye geliş şekli açıklama'),
  picks('kanTransfuzyonuList', '', codes('KanTransfuzyonu'), {
    heading: 'Kan transfüzyonu',
    cards: 'wide',
    offers: transfusions,
    rule: opening(listed({ [TRANSFUSED]: REACTIONS })),
  }),
  note('kanTransfuzyonuAciklama', 'kanTransfuzyonuList', 3, 'Kan transfüzyonu açıklama'),
  picks(
    'hastaYakiniList',
    'Ulaşılabilecek veya haber verilecek hasta yakını',
    codes('HaberVerilecekHastaYakini'),
    { placeholder: '' },
  ),
  note('hastaYakiniAdiSoyadi', 'hastaYakiniList', 1, 'Adı Soyadı'),
  note('hastaYakiniTel', 'hastaYakiniList', 1, 'Tel No'),
  note('hastaYakiniYakinlikDerecesi', 'hastaYakiniList', 1, 'Yakınlık derecesi'),
  picks('hastaninKabuluList', 'Hastanın Kabulü', codes('HastaninKabulu'), { placeholder: '' }),
];
