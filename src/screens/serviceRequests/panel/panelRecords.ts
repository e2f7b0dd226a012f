import { Modules } from '@/core/codes';
import { readNumber } from '@/core/records/numbers';
import type { CheckedLine } from '../check';
import type { CheckedPick } from '../useCheckedPicks';
import type { RequestTarget } from '../useRequestTarget';
import type { LineDetails } from './lineDetails';
import type { Performers } from './Performers';
import { needsOf, type PanelItem } from './panels';

interface PanelRequest extends RequestTarget {
  time: string;
  performers: Performers;
  explanationOf: (item: PanelItem) => string | undefined;
  detailsOf: (line: CheckedLine) => LineDetails;
}

const PANEL = 2;
const hizmetGirisYapilanModul = Modules.POLIKLINIK;

const codeOf = ({ detayList }: PanelItem) => {
  const makroGrupId = detayList?.hizmetMakroGrup?.id;
  return makroGrupId ? { makroGrupId } : { makroKodu: detayList?.kodu };
};

const reference = (record: { id?: number } | undefined) => record && { id: record.id };

const performersOf = (item: PanelItem, { performers: { unit, doctor, nurse } }: PanelRequest) => {
  const needs = needsOf(item);
  return {
    yapanBirim: needs.unit ? reference(unit) : undefined,
    yapanPersonel: reference((needs.nurse && nurse) || (needs.doctor && doctor) || undefined),
  };
};

/** The question which rules hold for an item. */
export const checkedItem = (
  item: PanelItem,
  { referralId, time }: Pick<PanelRequest, 'referralId' | 'time'>,
  more: object = {},
) => ({
  ...codeOf(item),
  hastaHizmet: { istemTuru: PANEL, istemTarihi: time, birimSevk: { id: referralId }, ...more },
  hizmetGirisYapilanModul,
});

const itemRecord = (item: PanelItem, request: PanelRequest) => ({
  ...checkedItem(item, request, {
    istemAciklama: request.explanationOf(item) || null,
    ...performersOf(item, request),
  }),
  hizmetAciklamaGirisiZorunlu: false,
  molekulerTetkikCokluOzelDurum: false,
  fromTopluPanel: true,
});

function lineRecord(line: CheckedLine, item: PanelItem, request: PanelRequest) {
  const details = request.detailsOf(line);
  const general = performersOf(item, request);
  const { birimSevk, yapanBirim } = line.hastaHizmet ?? {};
  return {
    makroKodu: line.makroKodu,
    hastaHizmet: {
      faturaEngeli: 0,
      istemTuru: PANEL,
      istemTarihi: request.time,
      istemAciklama: details.hizmetAciklamaGirisi,
      puan: 0,
      miktar: 1,
      yapanPersonel: reference(details.selectedDoctor) ?? general.yapanPersonel,
      sagSol: details.selectedYon?.id,
      uygulamaSekli: details.selectedDogumUygulamaSekli?.id,
      kesi: details.selectedKesi?.id,
      risRaporIstensin: details.risRapor === undefined ? undefined : Number(details.risRapor),
      birimSevk: {
        id: birimSevk?.id ?? request.referralId,
        hastaGelis: {
          hasta: { id: birimSevk?.hastaGelis?.hasta?.id ?? request.patientId },
          id: birimSevk?.hastaGelis?.id ?? request.admissionId,
        },
      },
      yapanBirim: reference(details.selectedUnit) ?? general.yapanBirim ?? { id: yapanBirim?.id },
    },
    hizmetAciklamaGirisiZorunlu: line.hizmetAciklamaGirisiZorunlu,
    molekulerTetkikCokluOzelDurum: false,
    fromTopluPanel: true,
    hizmetGirisYapilanModul,
    istemAciklama: details.hizmetAciklamaGirisi,
    kesiBoyut: readNumber(details.kesiBoyu) ?? 0,
    kesiSayi: readNumber(details.kesiSayisi) ?? 0,
  };
}

/**
 * The records to save, and the items to check once more. Those whose lines are known have been checked and completed
 * on the screen. The others go unchecked only beside such ones, and only when the service has said that they have no
 * lines.
 */
export function panelRecords(items: readonly CheckedPick<PanelItem>[], request: PanelRequest) {
  const whole = items.filter(({ lines = [] }) => lines.length === 0);
  const needsCheck = whole.length === items.length || whole.some(({ lines }) => !lines);
  return {
    records: [
      ...whole.map(({ pick }) => itemRecord(pick, request)),
      ...items.flatMap(({ pick, lines = [] }) => lines.map((line) => lineRecord(line, pick, request))),
    ],
    toCheck: needsCheck
      ? whole.map(({ pick }) =>
          checkedItem(pick, request, { istemAciklama: request.explanationOf(pick) ?? '' }),
        )
      : [],
  };
}
