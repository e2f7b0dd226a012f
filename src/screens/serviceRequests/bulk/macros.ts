/*
 * Searches service types and the macros that can be requested in bulk, at most 50 of each in the
 * order of their ids. It also tells which macros need details that the bulk form has no fields
 * for.
 */
import type { ServiceListRow } from '@/components/widgets/pickers/ServiceListBottomSheet';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { criterion, type ListQuery, listBody, panel, sortBy } from '@/core/service/query';
import { isSet } from '../check';

export interface ServiceType extends ServiceListRow {
  id: number;
}

/**
 * Flags on a macro's service; `itemCheckFunc` needs only one of them set.
 */
const needs = [
  'birimZorunlu',
  'personelZorunlu',
  'personelZorunluTuru',
  'sagSolZorunlu',
  'sutKontrolSagSol',
  'bolgeZorunlu',
] as const;

export interface Macro extends ServiceListRow {
  id: number;
  hizmet?: ServiceListRow['hizmet'] & Partial<Record<(typeof needs)[number], unknown>>;
  detayList?: ServiceListRow['detayList'] & { hizmetMakroGrup?: { id?: number } };
}

/** Services that need more than this form asks for. */
export const itemCheckFunc = ({ hizmet }: Macro) => needs.some((need) => isSet(hizmet?.[need]));

const FOUND = 50;
const macroTexts = ['kodu', 'adi', 'hizmet.hizmetTuru.adi', 'hizmet.gilPuan', 'hizmet.sutResmiKoduGuncel'];
/**
 * The numbers are those that `findMacros` gives to the entries of `macroTexts`, counted from 1. A
 * sixth text would have to be added here, and would move the type's number below from 6 to 7.
 */
const anyText = { parameterType: 'OR', params: [1, 2, 3, 4, 5] } as const;

const like = (property: string, text: string, index: number) =>
  criterion(property, `%${text}`, { index, type: 'string', operator: 'LIKE', ...panel });

export const allTypes: ServiceType = { id: 0, kodu: '', adi: 'Tümü' };

export const findTypes = (text: string): Promise<Answer<ServiceType[]>> =>
  HttpClient.Post(
    'system/list/serviceTypes',
    listBody([like('adi', text, 1)], sortBy('id'), FOUND, {
      filterMap: { ...anyText },
    }),
  );

export function findMacros(text: string, type: ServiceType | undefined): Promise<Answer<Macro[]>> {
  const texts = text ? macroTexts.map((property, at) => like(property, text, at + 1)) : [];
  const ofType = type
    ? [criterion('hizmet.hizmetTuru.id', type.id, text ? {} : { filterType: 'grupPanel' })]
    : [];
  let filterMap: ListQuery['filterMap'] = {};
  // With the text 'kan' and a type, criteria 1 to 5 look for the text in one field each and the
  // type comes sixth: the type must match, and any one of the five. With a text alone the five are
  // joined by OR; without a text the map stays empty.
  if (text) filterMap = type ? { parameterType: 'AND', params: [6], groups: [{ ...anyText }] } : anyText;
  return HttpClient.Post(
    'definition/list/serviceMacroTransactions',
    listBody([...texts, ...ofType], sortBy('id'), FOUND, { filterMap }),
  );
}
