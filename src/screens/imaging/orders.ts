/*
 * Fetches the imaging orders of one patient's referral and prepares an order for display.
 * `getList` puts the unit, the referral and two patient numbers in the path and the period in the
 * body; `orderFacts` then sorts the fields of one returned order under Turkish labels into two
 * groups, by whether an empty value is still shown.
 */
import { type EnumItem, type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, type FilterItem, panel } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import type { RadiologyDetailParams, RadiologyPatientItem } from './patients';

/** An examination that was asked for, with what has become of it. */
export interface RadiologyOrderInfo {
  istemTarihi?: string;
  hastaHizmet?: {
    id?: number;
    makro?: { koduAdi?: string };
    sagSol?: number;
    isteyenBirim?: EnumItem;
    isteyenPersonel?: Staff;
    istemAciklama?: string;
    yapanPersonel?: Staff;
    siraNo?: number | string;
  };
  order?: {
    id?: number;
    kabul?: number;
    oncelikli?: number;
    risCihaz?: EnumItem;
    cekimOnayTarihi?: string;
    cekimOnayTeknisyen?: Staff;
    siraNo?: number | string;
    protokolNo?: number | string;
    accessionNumber?: string;
  };
  risRapor?: { raporDurum?: string | number; onayTarihi?: string; onayPersonel?: Staff };
}

/** How the service wants to hear that a patient's row has no such number. */
const NO_SEQUENCE = '-99999999';
/**
 * Sent for a missing, null or empty protocol number, while a 0 is kept as '0'. Unit 31 and
 * referral 7 with neither number give a path ending in /31/7/-99999999/-99999998.
 */
const NO_PROTOCOL = '-99999998';

/**
 * One end of the period. `getList` joins two of these, and since the operators are >= and <=, both
 * ends belong to it.
 */
const moment = (operator: FilterItem['operator'], value: string) =>
  criterion('tarih', value, { type: 'date', operator, ...panel });

/** The orders of a patient's referral in one unit and period. */
export const getList = (
  { birimSevkId, siraNo, protokolNo }: RadiologyPatientItem,
  { yapanBirimId, startDate, endDate }: RadiologyDetailParams['filter'],
) =>
  dataOf(
    HttpClient.Post<RadiologyOrderInfo[] | null>(
      servicePath`radiology/list/getOrderInfoList/${yapanBirimId}/${birimSevkId}/${String(siraNo ?? '') || NO_SEQUENCE}/${String(protokolNo ?? '') || NO_PROTOCOL}`,
      { filter: [moment('>=', startDate), moment('<=', endDate)], page: 1, start: 0, limit: 100 },
    ),
  );

/**
 * Any other code, and the 0 used when there is none, finds no entry, so the side stays undefined
 * while its label is still listed.
 */
const SIDES: Readonly<Record<number, string>> = { 1: 'Sağ', 2: 'Sol' };

/**
 * Undefined means that there is nothing to say; the entries of `known` depend on this to be left
 * out.
 */
type Facts = Readonly<Record<string, string | number | undefined>>;

/** What always stands on an opened order, and what only does when there is something to say. */
export const orderFacts = ({
  istemTarihi,
  hastaHizmet = {},
  order = {},
  risRapor = {},
}: RadiologyOrderInfo) => ({
  always: {
    'Sağ-Sol:': SIDES[hastaHizmet.sagSol ?? 0],
    'İsteyen Birim Adı:': hastaHizmet.isteyenBirim?.adi,
  } as Facts,
  known: {
    'İstem Tarihi:': istemTarihi,
    'İsteyen Personel Adı:': staffName(hastaHizmet.isteyenPersonel),
    'İstem Açıklama:': hastaHizmet.istemAciklama,
    'Yapan Personel Adı:': staffName(hastaHizmet.yapanPersonel),
    'Cihaz:': order.risCihaz?.adi,
    'Çekim Tarihi:': order.cekimOnayTarihi,
    'Çeken Personel Adı:': staffName(order.cekimOnayTeknisyen),
    'Rapor Durumu:': risRapor.raporDurum,
    'Onay Tarihi:': risRapor.onayTarihi,
    'Onay Personel:': staffName(risRapor.onayPersonel),
    'Order Sıra No:': order.siraNo,
    'Hizmet Sıra No:': hastaHizmet.siraNo,
    'Protokol No:': order.protokolNo,
    'Accession No:': order.accessionNumber,
  } as Facts,
});
