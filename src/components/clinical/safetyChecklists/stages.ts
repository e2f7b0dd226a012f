import type { RouteName } from '@/core/navigation/routes';

/** One stage of a checklist: its row, its form, and what comes before it. */
export interface Stage {
  title: string;
  /** The screen of its form. */
  route: RouteName;
  /** The checklist's field that is set once the stage is done. */
  done: string;
  /** Without it the stage can always be filled in. */
  after?: {
    /** The order is kept while none of these fields is set. */
    fields: readonly string[];
    /** What the user is then told to fill in. */
    name: string;
    /** The order holds also where the hospital lifts it for the other stages. */
    always?: boolean;
  };
}

/** A checklist as the service keeps it: one record for all its stages. */
export type Checklist = Record<string, unknown> & { id?: number };

/** While it isn't known whether the hospital lifts the order, the order holds. */
export const canFill = ({ after }: Stage, checklist: Checklist, orderLifted: boolean | undefined) =>
  !after || (orderLifted && !after.always) || after.fields.some((field) => Boolean(checklist[field]));

const first: Stage = {
  title: 'I. Klinikten ayrılmadan önce',
  route: 'NewBeforeLeavingTheClinicForm',
  done: 'asama1SorumluPersonel',
};

const second: Stage = {
  title: 'II. Anestezi Verilmeden Önce',
  route: 'NewBeforeAnesthesiaGivenForm',
  done: 'asama2SorumluPersonel',
  after: {
    fields: ['asama1SorumluPersonel', 'asama2SorumluPersonel'],
    name: 'I.Klinikten Ayrılmadan Önce',
  },
};

const undivided: readonly Stage[] = [
  first,
  second,
  {
    title: 'III. Ameliyat Kesisinden Önce',
    route: 'NewBeforeTheIncisionForm',
    done: 'asama3SorumluPersonel',
    after: {
      fields: ['asama2SorumluPersonel', 'asama3SorumluPersonel'],
      name: 'II.Anestezi Verilmeden Önce',
    },
  },
  {
    title: 'IV. Ameliyattan Çıkmadan Önce',
    route: 'NewBeforeLeavingTheSurgery',
    done: 'asama4SorumluPersonel',
    after: {
      fields: ['asama3SorumluPersonel', 'asama4SorumluPersonel'],
      name: 'III. Ameliyat Kesisinden Önce',
    },
  },
];

/** Where anaesthetist and nurse each fill in a half of the last two stages. */
const split: readonly Stage[] = [
  first,
  second,
  {
    title: 'III. Ameliyat Kesisinden Önce (Anestezi)',
    route: 'NewBeforeTheIncisionAnestesiaForm',
    done: 'asama3SorumluPersonel2',
    after: {
      fields: ['asama2SorumluPersonel', 'asama3SorumluPersonel2'],
      name: 'II.Anestezi Verilmeden Önce',
      always: true,
    },
  },
  {
    title: 'III. Ameliyat Kesisinden Önce (Hemşire)',
    route: 'NewBeforeTheIncisionNurseForm',
    done: 'asama3SorumluPersonelHemsire',
    after: {
      fields: ['asama2SorumluPersonel', 'asama3SorumluPersonelHemsire'],
      name: 'II.Anestezi Verilmeden Önce',
      always: true,
    },
  },
  {
    title: 'IV. Ameliyattan Çıkmadan Önce (Anestezi)',
    route: 'NewBeforeLeavingTheSurgeryAnestesia',
    done: 'asama4SorumluPersonel2',
    after: {
      fields: ['asama3SorumluPersonel2', 'asama4SorumluPersonel2'],
      name: 'III.Ameliyattan Kesisinden Önce(Anestezi)',
      always: true,
    },
  },
  {
    title: 'IV. Ameliyattan Çıkmadan Önce (Hemşire)',
    route: 'NewBeforeLeavingTheSurgeryNurse',
    done: 'asama4SorumluPersonelHemsire',
    after: {
      fields: ['asama3SorumluPersonelHemsire', 'asama4SorumluPersonelHemsire'],
      name: 'III.Ameliyattan Kesisinden Önce(Hemşire)',
      always: true,
    },
  },
];

export const SafeSurgeryChecklistStage = { undivided, split };

export const SafeBirthChecklistStage: readonly Stage[] = [
  { title: 'I. Başvuru Anında', route: 'AtTheTimeOfApplicationForm', done: 'basvuruKullanici' },
  {
    title: 'II. Doğumdan Önce',
    route: 'BeforeBirthForm',
    done: 'onceKullanici',
    after: { fields: ['basvuruKullanici'], name: 'I. Başvuru Anında' },
  },
  {
    title: 'III. Doğumdan Sonrası',
    route: 'AfterBirthForm',
    done: 'sonraKullanici',
    after: { fields: ['onceKullanici'], name: 'II. Doğumdan Önce' },
  },
  {
    title: 'IV. Taburculuk Öncesinde',
    route: 'BeforeDischargeForm',
    done: 'taburcuKullanici',
    after: { fields: ['sonraKullanici'], name: 'III. Doğumdan Sonrası' },
  },
];
