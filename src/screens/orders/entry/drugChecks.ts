import { datePart, formatDateTime } from '@/core/records/dates';
import { numberText, readNumber } from '@/core/records/numbers';
import type { Staff, Unit } from '@/core/records/person';
import { questionIn } from '@/core/service/answers';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, type FilterItem, listBody, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { setAlertDialog } from '@/core/state/appState';
import { closeDialog } from '@/core/state/dialogs';
import { store } from '@/core/state/store';
import { agreed, refuse } from '../useChecks';
import type { OrderDetail } from './orderDetail';

/** A drug or consumable of a store. */
export interface EquipmentRow {
  id: number;
  stokId: number;
  stokAdi?: string;
  stokKodu?: string;
  barkodNo?: string | number;
  depoId?: number;
  depoAdi?: string;
  birimId?: number;
  kalan?: number;
  toplamKalan?: number | null;
  rezervMiktar?: number | string;
  /** Not blank: an infectious-disease specialist has to approve it. */
  ehuDurumu?: string;
  sgkEtkinMaddeKodu?: string;
  /** 1: ordered in partial doses. */
  kismiDozDurumu?: number;
  aciklama?: string;
}

export const isPartialDose = (drug: EquipmentRow | undefined) => drug?.kismiDozDurumu === 1;

/** A report that entitles the patient to drugs. */
export interface DrugReport {
  id: number;
  birimSevk?: { hastaGelis?: { kodu?: number | string }; birim?: Unit; personel?: Staff };
  raporTarihi?: string;
  raporBitisTarihi?: string;
  raporDuzenlemeTuru?: number;
  raporTakipNo?: string;
  taniKoduAdi?: string;
}

/** Whether the patient's insurance pays; only the text "false" says that nothing stands against the order. */
export const stockMilkPaymentTypeControl = async (referralId: number, { stokId }: EquipmentRow) =>
  (await dataOf(
    HttpClient.Get(servicePath`stock/get/stockSutPaymentTypeControl/${referralId}/${stokId}`),
  )) === 'false';

const inputLine = (line: object) => ({ index: 1, listeTipi: 8, ...line });

/** Whether the store can give the drug out. `onQuestion` decides where the service asks back; without it that is a no. */
export async function checkStockInput(
  { stokId }: EquipmentRow,
  depotId: number | undefined,
  referralId: number,
  onQuestion?: (question: string) => Promise<boolean>,
): Promise<boolean> {
  const line = inputLine({
    stok: { id: stokId },
    depo: { id: depotId },
    miktar: 1,
    tarih: formatDateTime(),
    birimSevk: { id: referralId },
  });
  try {
    return Boolean((await HttpClient.Post('stock/update/checkStockInput/1', [line])).data.data);
  } catch (failure) {
    const question = questionIn(failure);
    if (question === undefined) throw failure;
    return onQuestion !== undefined && agreed(onQuestion(question));
  }
}

/**
 * Asks in the dialog of the whole application, as the service's own questions are asked. A late message can take its
 * place: that is a no, or the checks would keep the screen covered for good.
 */
export const askAsService = (question: string) =>
  new Promise<boolean>((answer) => {
    const button = (Text: string, Type: 'Submit' | 'Cancel', yes: boolean) => ({
      Text,
      Type,
      onPress: () => {
        answer(yes);
        closeDialog();
      },
    });
    store.dispatch(
      setAlertDialog({
        IsSuccess: false,
        ErrorTitle: 'Dikkat',
        Description: question,
        Buttons: [button('Evet', 'Submit', true), button('Hayır', 'Cancel', false)],
      }),
    );
    // A note of the service that joins the question leaves its buttons.
    const shown = () => store.getState().appState.alertDialog?.Buttons;
    const asked = shown();
    const leave = store.subscribe(() => {
      if (shown() === asked) return;
      leave();
      answer(false);
    });
  });

export interface StockDetail {
  /** 1: the order must say how long the drug runs. */
  orderUygulamaSureZorunlu?: number;
  /** 1: only with a report. */
  raporZorunlu?: number;
}

/** Asks at once; the returned function brings the answer. */
export function askStockDetail({ stokId }: EquipmentRow) {
  const hear = HttpClient.GetAhead<StockDetail | null>(servicePath`stock/get/stockDetail/${stokId}`);
  return () => dataOf(hear());
}

export function preparePlan(unitId: number): void {
  HttpClient.Post(servicePath`stock/get/eOrderPlanHazirlikByBirimId/${unitId}`).catch(() => undefined);
}

/** Whether the unit's plan demands to know how long a dose runs. */
export async function planDemandsDuration(unitId: number, { stokId }: EquipmentRow): Promise<boolean> {
  // An answer without data demands nothing, whatever its `success`.
  const { data: answer } = await HttpClient.Post<{ orderUygulamaSureZorunlu?: number | boolean } | null>(
    servicePath`stock/get/orderIcinEkstraBilgi/${unitId}/${stokId}`,
  );
  return Number(answer?.data?.orderUygulamaSureZorunlu) === 1;
}

const valid = (from: string, until: string): FilterItem[] => [
  criterion(from, formatDateTime(), { type: 'date', operator: '<=' }),
  criterion(until, formatDateTime(), { type: 'date', operator: '>=' }),
];
const substance = (property: string, { sgkEtkinMaddeKodu }: EquipmentRow) =>
  criterion(property, sgkEtkinMaddeKodu, { type: 'String' });

/** The patient's reports that are valid now: for the drug's active substance, or all of them. */
export async function getEReportList(patientId: number, drug?: EquipmentRow): Promise<DrugReport[]> {
  const reports = await dataOf(
    HttpClient.Post<DrugReport[] | null>(
      'ereport/list/records',
      listBody(
        [
          criterion('birimSevk.hastaGelis.hasta.id', patientId),
          criterion('skrRaporGrup', 14, { type: `${ZUVIK_ENUM}SkrRaporGrup`, isEnum: 'true' }),
          criterion('skrRaporGrupNullOlanlardaDahilEdilsin', true, { type: 'Boolean' }),
          ...valid('raporTarihi', 'raporBitisTarihi'),
          ...(drug ? [substance('sgkEtkinMaddeKodu', drug)] : []),
        ],
        sortBy('id', 'DESC'),
        10,
      ),
    ),
  );
  return reports?.length ? reports : refuse('Rapor bulunamadı');
}

export async function isCoveredBy(report: DrugReport, drug: EquipmentRow): Promise<boolean> {
  const { data: answer } = await HttpClient.Post('ereport/get/medicineReportActiveIngredient', {
    filter: [
      ...valid('rapor.raporTarihi', 'rapor.raporBitisTarihi'),
      criterion('rapor.id', report.id),
      substance('etkinMadde.sgkKodu', drug),
    ],
  });
  if (answer?.data === '1') return true;
  refuse(
    'Seçmiş olduğunuz raporda bulunan etkin madde ile order edilmek istenen ilacın etkin maddesi uyuşmuyor.',
    'Uyarı',
  );
}

type DefinedDose = { kullanimDoz1?: number | string | null; kullanimDoz2?: number | string | null };

/** Whether the dose is the one that the pharmacist has defined for the drug, where there is one. */
export async function dosageControl({ stokId }: EquipmentRow, detail: OrderDetail): Promise<boolean> {
  const day = datePart(detail.bitisTarih);
  const path = servicePath`stock/get/stockdoseinfo/${stokId}/${day}%2000:00:00`;
  // Most drugs have none, and an answer without one says just that, whatever its `success`.
  const defined = (await HttpClient.Get<DefinedDose | undefined>(path)).data?.data;
  const first = readNumber(defined?.kullanimDoz1) ?? 0;
  const second = readNumber(defined?.kullanimDoz2) ?? 0;
  if (!first || !second) return true;
  if (readNumber(detail.doz1) === first && readNumber(detail.doz2) === second) return true;
  refuse(
    `Girilen Doz (${detail.doz1}x${detail.doz2}) Eczacı tarafından bu ilaç için tanımlanan doz(${numberText(first)}x${numberText(second)}) miktarından farklıdır.`,
  );
}
