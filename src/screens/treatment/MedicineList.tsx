import type { ReactNode } from 'react';
import { DoseAccordion, type DoseSection } from '@/components/clinical/treatment/DoseAccordion';
import { DoseLegend, doseDots, doseGrounds } from '@/components/clinical/treatment/DoseLegend';
import type { ColorMeaning } from '@/components/widgets/basics/Colored';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { nativeAlert } from '@/core/device/alert';
import { datePart, timePart, today } from '@/core/records/dates';
import { writtenDose } from '@/core/records/numbers';
import { codeName } from '@/core/records/person';
import {
  doseName,
  isApplied,
  isApproved,
  isOwnVerified,
  isVerified,
  type OwnMedicineDose,
  ownProgressOf,
  type PlannedDose,
  progressOf,
} from '@/core/records/plannedDose';
import { useDoseCodeLists } from './doseCodeLists';
import { notesOf } from './doseState';

interface MedicineListProps<Dose> {
  doses: readonly Dose[];
  /** The id of the ticked dose. */
  ticked: number | undefined;
  onTick: (dose: Dose) => void;
  /** The dose whose drug has just been verified. */
  newest: { id: number } | undefined;
  /** Stands in the opened section. */
  uygulaButton: (dose: Dose) => ReactNode;
}

type AnyDose = PlannedDose | OwnMedicineDose;

interface Names {
  state: (id: unknown) => string;
  route: (id: unknown) => string;
}

interface DoseListProps<Dose> extends MedicineListProps<Dose> {
  verified: (typeof doseGrounds)['verified'];
  /** What differs between the two kinds of dose. */
  describe: (
    dose: Dose,
    names: Names,
  ) => Pick<DoseSection, 'title' | 'ground' | 'plain' | 'facts' | 'rows' | 'dot'>;
}

function DoseList<Dose extends AnyDose>({ doses, describe, verified, ...list }: DoseListProps<Dose>) {
  const lists = useDoseCodeLists('StokTuru');
  const names: Names = {
    state: (id) => codeName(lists.EOrderDurum, id),
    route: (id) => codeName(lists.StokIlacKullanimSekli, id),
  };
  return (
    <>
      <DoseLegend verified={verified} />
      <MissingNames lists={[lists.EOrderDurum, lists.StokIlacKullanimSekli]} />
      <DoseAccordion
        ticked={list.ticked}
        newest={list.newest}
        onTick={(id) => {
          const dose = doses.find((one) => one.id === id);
          if (dose) list.onTick(dose);
        }}
        sections={doses.map((dose) => ({
          id: dose.id,
          ...describe(dose, names),
          button: list.uygulaButton(dose),
        }))}
      />
    </>
  );
}

function dotOf(dose: AnyDose, isPlanned: boolean): ColorMeaning {
  const { applied, stopped, planned, unapproved } = doseDots();
  if (isApplied(dose)) return applied;
  if (isApproved(dose) && dose.eorderPlan?.eorder?.durum === 2) return stopped;
  if (isPlanned) return planned;
  return isApproved(dose) ? { color: doseGrounds.open.color } : unapproved;
}

const withSeconds = (moment: string | null | undefined) => moment?.split(' ')[1];

/** What must be known before the drug is read, so that it stands in the closed row, too. */
const planFacts = (dose: AnyDose): DoseSection['facts'] => {
  const order = dose.eorderPlan?.eorder;
  const day = datePart(dose.tarih);
  const facts = [
    [
      'Planlanan Uygulama Saati:',
      [day !== today() && day, timePart(dose.planlananUygulamaSaati)].filter(Boolean).join(' '),
    ],
    ...notesOf(dose),
    ['Açıklama:', order?.aciklama],
    ['Lüzum Hali:', order?.luzumHalinde === 1 && 'Evet'],
  ] as const;
  return facts.flatMap(([caption, value]) => (value ? [[caption, value] as const] : []));
};

const planRows = (dose: AnyDose, start: string | null | undefined, route: string): DoseSection['rows'] => {
  const order = dose.eorderPlan?.eorder;
  return [
    ['Order İstem Tarih:', start],
    ['Planlanan Uygulama Tarihi:', datePart(dose.tarih)],
    ['Planlanan Uygulama Saati:', withSeconds(dose.planlananUygulamaSaati)],
    ['Kullanım Şekli:', route],
    ...(order?.luzumHalinde === 1 ? ([['Lüzum Hali:', 'Evet']] as const) : []),
    ['Açıklama:', order?.aciklama],
  ];
};

/** The planned doses of a medication bag. */
export const MedicineList = (props: MedicineListProps<PlannedDose>) => (
  <DoseList
    {...props}
    verified={doseGrounds.verified}
    describe={(dose, names) => {
      const order = dose.eorderPlan?.eorder;
      return {
        title: doseName(dose),
        ground: doseGrounds[progressOf(dose)],
        plain: !isVerified(dose),
        dot: dotOf(dose, isApproved(dose) && order?.durum === 1),
        facts: [
          ['Barkod:', dose.stok?.barkodNo],
          ['Durum:', names.state(order?.durum)],
          ['Doz:', writtenDose(order?.doz)],
          ['Miktar:', order?.miktar],
          ...planFacts(dose),
        ],
        rows: [
          ...planRows(dose, order?.baslangicTarihi, names.route(order?.ilacKullanimSekli)),
          ['Doğrulayan Kullanıcı:', dose.hemsireDogrulamaEkul?.kimlik?.adiSoyadi],
          ['Doğrulama Tarih:', dose.hemsireDogrulamaEtar],
          ['Order Uygulayan Kullanıcı:', dose.uygulayanKullanici?.kimlik?.adiSoyadi],
          ['Order Uygulama Saati:', withSeconds(dose.uygulamaSaati)],
        ],
      };
    }}
  />
);

const refuseUnverified = () =>
  nativeAlert(
    'UYARI',
    'Doğrulaması yapılmamış kayıtlar uygulanamaz. Lütfen öncelikle doğrulama işlemini yapınız!',
  );

/** The planned doses of the medicines that the patient has brought along. */
export const MedicineListSelf = ({ onTick, ...props }: MedicineListProps<OwnMedicineDose>) => (
  <DoseList
    {...props}
    onTick={(dose) => (isOwnVerified(dose) ? onTick(dose) : refuseUnverified())}
    verified={doseGrounds.ownVerified}
    describe={(dose, names) => {
      const progress = ownProgressOf(dose);
      return {
        title: dose.adi,
        ground: progress === 'verified' ? doseGrounds.ownVerified : doseGrounds[progress],
        plain: !isOwnVerified(dose),
        dot: dotOf(dose, isOwnVerified(dose)),
        facts: [
          ['Barkod:', dose.ilacBarkodNo],
          ['Durum:', names.state(dose.durum)],
          ['Doz:', writtenDose(dose.doz)],
          ['Miktar:', dose.miktar],
          ...planFacts(dose),
        ],
        rows: [
          ...planRows(dose, dose.baslangicTarihi, names.route(dose.ilacKullanimSekli)),
          ['Doğrulayan Kullanıcı:', dose.dogrulayanKullanici],
          ['Doğrulama Tarih:', dose.dogrulamaTarihi],
          ['Order Uygulayan Kullanıcı:', dose.uygulayanKullanici],
        ],
      };
    }}
  />
);
