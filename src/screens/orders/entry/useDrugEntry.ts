import { usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import type { EnumItem } from '@/core/records/person';
import { useOpenPatient } from '@/core/state/openPatient';
import type { AddedOrders } from '../addedOrders';
import { substanceChecks } from '../substanceChecks';
import { type Check, refuse, useChecks } from '../useChecks';
import { useQuestion } from '../useQuestion';
import {
  askStockDetail,
  checkStockInput,
  type DrugReport,
  dosageControl,
  type EquipmentRow,
  getEReportList,
  isCoveredBy,
  isPartialDose,
  planDemandsDuration,
  preparePlan,
  stockMilkPaymentTypeControl,
} from './drugChecks';
import { type AddedOrderItem, doseProblem, durationTime, type OrderDetail } from './orderDetail';
import { useEntry } from './useEntry';

/** What the service asks of an order of the drug in hand. */
interface Demands {
  /** One of these reports must be named; none is needed while the list is empty. */
  eReportList: readonly DrugReport[];
  /** How long a dose runs must be told: says the drug itself, and its plan, which can answer late. */
  durationRequired: boolean;
  planDuration?: () => Promise<boolean>;
  /** The drug has been ordered today already, so only an increase of the dose goes. */
  stockInputQuestionAsked: boolean;
}

/** Asks at once, and once more whenever the answer is wanted and the request before has failed. */
function asked<T>(request: () => Promise<T>): () => Promise<T> {
  let answer = request();
  answer.catch(() => undefined);
  return async () => {
    try {
      return await answer;
    } catch {
      answer = request();
      return answer;
    }
  };
}

const noDemands: Demands = { eReportList: [], durationRequired: false, stockInputQuestionAsked: false };

interface DrugEntryOptions {
  plannedDay: string;
  /** What has been added on the screen before. */
  handedOver?: AddedOrders<AddedOrderItem<EquipmentRow>>;
  /** Where no store is known, a drug is checked against the one that it is listed for. */
  depotId: number | undefined;
  /** What a typed duration can count. */
  durationTypes?: readonly EnumItem[];
  /** Decides where the service asks back; without it such a drug can't be ordered. */
  onStockQuestion?: (question: string) => Promise<boolean>;
  /** The unit whose plan is prepared beside the checks. */
  planUnitId?: number;
  /** Offers only reports for the drug's own substance. */
  reportsOfSubstance?: boolean;
}

/** The way of a drug or consumable into the order: the service's checks, its order details, its report. */
export function useDrugEntry({
  plannedDay,
  handedOver,
  depotId,
  durationTypes = [],
  onStockQuestion,
  planUnitId,
  reportsOfSubstance = false,
}: DrugEntryOptions) {
  const entry = useEntry<EquipmentRow>(plannedDay, handedOver);
  const { sureId } = useOpenPatient();
  const referralId = () => sureId('referralId');
  const { dialog, ...asking } = useQuestion();
  const run = useChecks();
  const [demands, setDemands] = useState(noDemands);
  const [picksReport, setPicksReport] = useState(false);

  const backToDetails = () => {
    setPicksReport(false);
    entry.sheet.current?.present();
  };
  usePreventRemove(picksReport, backToDetails);

  /** The first thing that keeps the details from being added. */
  async function problemOf(detail: OrderDetail, duration: string | null | undefined) {
    const missing = !duration;
    if (demands.stockInputQuestionAsked && !detail.dozArtirimi) return 'Lütfen doz arttırımız seçiniz';
    if (duration === undefined) return 'Uygulama veriliş süresi sayı olmalıdır.';
    if (duration && Number.parseInt(duration, 10) >= 24)
      return 'Uygulama veriliş süresi 24 saatten kısa olmalıdır.';
    if (missing && (await demands.planDuration?.())) return 'Lütfen uygulama veriliş süresini giriniz';
    if (demands.eReportList.length > 0 && !detail.raporTakipNo) return 'Lütfen rapor seçin';
    if (missing && demands.durationRequired) return 'Lütfen Uygulama Veriliş Süresi seçin';
    if (detail.ilacKullanimSekli === null) return 'Lütfen ilaç kullanım şekli seçin';
    return doseProblem(detail, isPartialDose(entry.lastSelectedItem));
  }

  return {
    entry,
    demands,
    asking,
    dialog,
    picksReport,
    openReports() {
      entry.sheet.current?.close();
      setPicksReport(true);
    },

    /** Checks the drug, and asks for its order details once nothing stands against it. */
    async order(drug: EquipmentRow, before: readonly Check[] = []) {
      entry.take(drug);
      const found: Demands = { ...noDemands };
      let hearDetail: ReturnType<typeof askStockDetail> | undefined;
      const passed = await run([
        ...before,
        async () => stockMilkPaymentTypeControl(await referralId(), drug),
        async () =>
          checkStockInput(
            drug,
            depotId ?? drug.depoId,
            await referralId(),
            onStockQuestion &&
              ((question) => {
                found.stockInputQuestionAsked = true;
                return onStockQuestion(question);
              }),
          ),
        ...substanceChecks({ referralId, stokId: drug.stokId }, asking, () => {
          hearDetail = askStockDetail(drug);
        }),
        async () => {
          if (planUnitId !== undefined) {
            preparePlan(planUnitId);
            found.planDuration = asked(() => planDemandsDuration(planUnitId, drug));
          }
          const detail = await hearDetail?.();
          found.durationRequired = detail?.orderUygulamaSureZorunlu === 1;
          if (detail?.raporZorunlu !== 1) return Boolean(detail);
          const patientId = await sureId('patientId');
          found.eReportList = await getEReportList(patientId, reportsOfSubstance ? drug : undefined);
          return true;
        },
      ]);
      if (!passed) return;
      setDemands(found);
      entry.sheet.current?.present();
    },

    /** Puts the drug in hand into the list, once its details are in order. */
    async add() {
      const { lastSelectedItem: drug, detayForm: detail } = entry;
      if (!drug) return;
      const duration = durationTime(detail, durationTypes);
      const inOrder = async () => {
        const problem = await problemOf(detail, duration);
        return problem ? refuse(problem) : true;
      };
      if (await run([inOrder, () => dosageControl(drug, detail)]))
        entry.addOrderDetay({ ...detail, uygulamaVerilisSuresi: duration ?? null });
    },

    /** Orders the drug on this report, when it covers the drug. */
    async onSubmitEreport(report: DrugReport) {
      const { lastSelectedItem: drug, form } = entry;
      if (!drug || !(await run([() => isCoveredBy(report, drug)]))) return;
      form.change({ raporTakipNo: report.raporTakipNo ?? '' });
      backToDetails();
    },
  };
}

export type DrugEntry = ReturnType<typeof useDrugEntry>;
