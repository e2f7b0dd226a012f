/*
 * Builds the forms for the two fall risk scales from one shared definition. Each scale contributes
 * its number, the name of its part in the record, its entries and its starting values. On saving,
 * the answers are moved into that part while the parts of the other scales go out empty. The
 * screens pass in the table of points as a finished element, which is added as the last entry.
 */
import type { ReactElement } from 'react';
import { checks, type Entry, guide, pick, text } from '@/components/engines/form/fields';
import { type Inputs, replaceOr } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { t } from '@/core/texts';

/**
 * Shared by both scales and sent beside the answers, not among them, which is why body takes it
 * out by this key.
 */
const evaluationTime = pick('degerlendirmeZamani', 'EvaluationTime', 'HastaDusmeRiskDegerlendirmeZamani', {
  heading: 'EvaluationTime',
  dropdown: true,
});

/** Items of one choice: caption, input, code list, and the texts' room. A second press takes a choice back. */
const choicesOf =
  (cleared: unknown) =>
  (title: string, key: string, codes: string, cards: 'wide' | true = 'wide'): Entry =>
    pick(key, title, codes, { heading: title, cards, rule: replaceOr(cleared) });

/**
 * A choice that is taken back becomes 0 here and undefined in the harizmi form. The answers are
 * sent as they stand, so this value reaches the body.
 */
const itakiChoice = choicesOf(0);
const harizmiChoice = choicesOf(undefined);

/**
 * The input keys become field names in the body. The checks for Motility and DrugUse use the same
 * names as the marks of the detail view, so a renamed key has to change there too.
 */
const itakiEntries: Entry[] = [
  evaluationTime,
  itakiChoice('Age', 'yasGrubu', 'DusmeRiskYasGrubu'),
  itakiChoice('ConsState', 'bilincDurumu', 'DusmeRiskBilincDurumu'),
  itakiChoice('DropStory', 'dusmeHikayesi', 'DusmeRiskDusmeHikayesi', true),
  itakiChoice('Diseas', 'hastalikSayisi', 'DusmeRiskHastaliklar', true),
  itakiChoice('EvacuationNeed', 'bosaltimIhtiyaci', 'DusmeRiskBosaltimIhtiyaci'),
  itakiChoice('VisionStatus', 'gormeDurumu', 'DusmeRiskGormeDurumu'),
  itakiChoice('EquipmentUsage', 'ekipmanKullanimi', 'DusmeRiskEkipmanKullanimi'),
  checks(['basDonmesi', 'fizikselDestekIhtiyaci', 'dengeBozuklugu'], 'DusmeRiskHareketKabiliyeti', {
    heading: 'Motility',
  }),
  checks(['ilacKullanim4', 'ilacKullanim2', 'ilacKullanim3'], 'DusmeRiskIlacKullanimi', {
    heading: 'DrugUse',
  }),
];

/**
 * Two entries draw on the same code lists as the other scale, but under input keys of their own,
 * as their answers go into a different part.
 */
const harizmiEntries: Entry[] = [
  evaluationTime,
  harizmiChoice('Age', 'yas', 'HarizmiYasGrubu'),
  harizmiChoice('DropStory', 'son6AyDusmeHikayesi', 'HarizmiDusmeHikayesi', true),
  harizmiChoice('Diseas', 'hastalikBilgisi', 'DusmeRiskHastaliklar', true),
  harizmiChoice('VisionStatus', 'gormeRiskDurumu', 'DusmeRiskGormeDurumu'),
  harizmiChoice('DrugUse', 'harizmiIlacKullanimi', 'HarizmiIlacKullanimi'),
  harizmiChoice('EquipmentUsage', 'harizmiEkipmanKullanimi', 'HarizmiEkipmanKullanimi'),
  harizmiChoice('GaitAndBalance', 'yurumeVeDenge', 'YurumeVeDenge'),
  harizmiChoice('Sedation', 'sedasyonAnestezi', 'HarizmiSedasyonAnestezi'),
  harizmiChoice('MentalStatus', 'mentalDurum', 'MentalDurum'),
  harizmiChoice('VitalSigns', 'yasamBulgulari', 'YasamBulgulari'),
  checks(['uygunYatakDegil', 'aileEgitimIhtiyaci'], 'HarizmiDiger', { heading: 'Another', holdsId: true }),
  text('hemsireNotu', 'NurseNote'),
];

/** The service scores the answers. A record has a place for each scale, and only one of them is filled. */
const fallRiskForm = (
  olcek: number,
  answered: string,
  entries: Entry[],
  start: Inputs = {},
): RecordFormDef => ({
  entries,
  submitText: t('Save'),
  keep: 'never',
  // The scale's own values come last and win over the common one. Both scales begin with
  // evaluation time 1.
  start: () => ({ degerlendirmeZamani: 1, ...start }),
  // The computed key must follow the empty parts, because a later key replaces an earlier one. For
  // itaki, with yasGrubu 2 chosen, itakiIkiOlcegi ends up holding yasGrubu 2 and the other
  // answers, while harizmiIkiOlcegi and morseOlcegi stay {}. Placed above them, the answers would
  // be overwritten by {}.
  body: async ({ degerlendirmeZamani, ...answers }, { sureId }) => ({
    olcek,
    degerlendirmeZamani,
    id: null,
    indikatorHastaDusmeRisk: {},
    itakiIkiOlcegi: {},
    harizmiIkiOlcegi: {},
    morseOlcegi: {},
    [answered]: answers,
    birimSevk: { id: await sureId('referralId') },
  }),
  paths: { create: 'indicator/create/patientDropRisk' },
  doneWhen: 200,
  quiet: true,
  // The form is left when Ok is pressed, not as soon as the service has answered.
  done: () => nativeAlert(t('Success'), t('OperationIsSuccessed'), [{ text: 'Ok', onPress: goBack }]),
});

const information = (link: string, table: ReactElement) =>
  guide(link, table, { header: t('Description'), sheetHeight: '60%' });

/**
 * The number and the part belong together: the detail screen picks the part to read by comparing
 * olcek with 4.
 */
export const itakiForm = (table: ReactElement) =>
  fallRiskForm(4, 'itakiIkiOlcegi', [...itakiEntries, information('ItakiInfo', table)]);
/**
 * The note is given an empty text to start with; the choices have no starting value.
 */
export const harizmiForm = (table: ReactElement) =>
  fallRiskForm(5, 'harizmiIkiOlcegi', [...harizmiEntries, information('HarizmiInfo', table)], {
    hemsireNotu: '',
  });
