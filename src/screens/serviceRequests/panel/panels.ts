/*
 * Loads the three levels of a panel request: a user's form groups, the panels of one group and the
 * items of one panel, where the id chosen at one level goes into the next call. Groups come from
 * device storage when it holds some for the same user; panels and items are asked for at each call
 * and sorted by id. needsOf then tells which further inputs an item's service demands.
 */
import { plainStorage, readStoredJson } from '@/core/device/storage';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { getLabProcessFormGroupList, type RequestFormGroup } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { isSet } from '../check';

export interface ServicePanel {
  id: number;
  adi?: string;
}

interface ServiceNeeds {
  birimZorunlu?: unknown;
  personelZorunlu?: unknown;
  personelZorunluTuru?: number;
  girisAciklamaZorunlu?: unknown;
}

export interface PanelItem {
  id?: number;
  detayList?: {
    id?: number;
    kodu?: string;
    koduAdi?: string;
    /** 1: the patient has the service already. */
    hizmetVar?: number;
    /** What the item stands for, when that is more than one service. */
    hizmetMakroGrup?: { id?: number } | null;
    makro?: { hizmet?: ServiceNeeds };
  };
}

const NURSE = 2;

/**
 * An item without makro or hizmet falls back to an empty object instead of throwing; nurse is then
 * false, since Number(undefined) is NaN.
 */
export const needsOf = ({ detayList }: PanelItem) => {
  const { birimZorunlu, personelZorunlu, personelZorunluTuru, girisAciklamaZorunlu } =
    detayList?.makro?.hizmet ?? {};
  return {
    unit: isSet(birimZorunlu),
    doctor: isSet(personelZorunlu),
    nurse: Number(personelZorunluTuru) === NURSE,
    explanation: isSet(girisAciklamaZorunlu),
  };
};

const STORED_GROUPS = 'getServiceGrupAdi';
const ON_PHONES = [2, 3];

/** The device keeps a user's groups for good. */
export async function loadGroups(userId: number): Promise<RequestFormGroup[]> {
  const stored = await readStoredJson<{ userId: number; groups: RequestFormGroup[] }>(STORED_GROUPS);
  // Another user's list or an empty one doesn't count, so a user without groups is asked for again
  // at each call.
  if (stored?.userId === userId && stored.groups?.length > 0) return stored.groups;
  const groups = ((await dataOf(getLabProcessFormGroupList(userId))) ?? []).filter(({ platformTuru }) =>
    ON_PHONES.includes(Number(platformTuru)),
  );
  // Not awaited, so the groups are returned without waiting for the write. All users share one
  // key: the next user's groups replace these.
  void plainStorage.set(STORED_GROUPS, JSON.stringify({ userId, groups }));
  return groups;
}

/**
 * Sorts a copy, which leaves the answer's own array as it was, and turns null into an empty list.
 */
const byId = <Row extends { id?: number }>(rows: Row[] | null) =>
  [...(rows ?? [])].sort((one, other) => Number(one.id) - Number(other.id));

export const loadPanels = async (groupId: number | undefined) =>
  byId(
    await dataOf(
      HttpClient.Post<ServicePanel[] | null>(servicePath`definition/list/processFormPanelList/${groupId}`),
    ),
  );

export const loadItems = async (panelId: number | undefined, patientId: number | undefined) =>
  byId(
    await dataOf(
      HttpClient.Post<PanelItem[] | null>(
        servicePath`definition/list/processFormPanelDetailList/${panelId}/${patientId}`,
      ),
    ),
  );
