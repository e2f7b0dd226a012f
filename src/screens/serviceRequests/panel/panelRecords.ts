import { Modules } from '@/core/codes';
import { readNumber } from '@/core/records/numbers';
import type { CheckedLine } from '../check';
import type { CheckedPick } from '../useCheckedPicks';
import type { RequestTarget } from '../useRequestTarget';
import type { LineDetails } from './lineDetails';
import type { Performers } from './Performers';
import { needsOf, type PanelItem } from './panels';

/** One of the lines that an item expands to, and its place among them. */
export type PanelLine = [item: PanelItem, line: CheckedLine, place: number];

interface PanelRequest extends RequestTarget {
  time: string;
  performers: Performers;
  explanationOf: (item: PanelItem) => string | undefined;
  detailsOf: (...line: PanelLine) => LineDetails;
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

function lineRecord(request: PanelRequest, ...[item, line, place]: PanelLine) {
  const details = request.detailsOf(item, line, place);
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
 * The records to save, and the items to check once more: those with lines have been checked and completed on the screen,
 * and beside such ones the others go unchecked.
 */
export function panelRecords(items: readonly CheckedPick<PanelItem>[], request: PanelRequest) {
  const whole = items.filter(({ lines = [] }) => lines.length === 0);
  return {
    records: [
      ...whole.map(({ pick }) => itemRecord(pick, request)),
      ...items.flatMap(({ pick, lines = [] }) =>
        lines.map((line, place) => lineRecord(request, pick, line, place)),
      ),
    ],
    toCheck:
      whole.length === items.length
        ? whole.map(({ pick }) =>
            checkedItem(pick, request, { istemAciklama: request.explanationOf(pick) ?? '' }),
          )
        : [],
  };
}
