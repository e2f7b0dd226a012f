import type { Entry } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef, Saving, StartingRecord } from '@/components/engines/form/RecordForm';
import type { RouteName } from '@/core/navigation/routes';
import { HttpClient } from '@/core/service/client';
import { recordInList } from '@/core/service/listedRecord';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import type { SignedInUser } from '@/core/session/user';
import { keyedList } from './keyedList';

/** How one kind of nursing record is entered, changed and deleted. The smallest one is `forms/wound.ts`. */
export interface KeyedForm {
  /** Text key or finished text; without it the caller names the screen. */
  title?: string;
  entries: readonly Entry[];
  pageSize: number;
  /** The same entries on pages to swipe. */
  pages?: RecordFormDef['pages'];
  keep?: RecordFormDef['keep'];
  listLoading?: RecordFormDef['listLoading'];
  /** What a record holds before anything is filled in. */
  empty?: Inputs;
  /** Inputs that start as the service's time unless the record has its own. */
  stamped?: readonly string[];
  /** What the form shows of a record, or of a new one, beside its own fields. */
  opening?(record: Inputs, user: SignedInUser): Inputs;
  /** Inputs that are asked for while the form is already in use. */
  later?: RecordFormDef['later'];
  /** As for `RecordFormDef`; without it a change would undo what others have entered meanwhile. */
  newest: ReadNewest;
  /** Totals, bands, days: worked out from the inputs whenever they change. */
  derive?(inputs: Inputs): Inputs;
  /** What else changes when the user changes these inputs. */
  brings?: RecordFormDef['brings'];
  /** What ties the record to the open patient; its unit referral unless told otherwise. */
  ties?(sureId: Saving['sureId'], sent: Inputs): Promise<Inputs>;
  /** Why the record can't be saved as it is. */
  refusal?(inputs: Inputs): string | undefined;
  /** The button under that reason; "Tamam" unless told otherwise. */
  refusalButton?: string;
  /** Whether the inputs go to an opener that asked for them, or are saved; they go there unless told otherwise. */
  leadsOn?(inputs: Inputs): boolean;
  /** Parts of a record that only the service fills. */
  unsent?: readonly string[];
  /** Inputs that show more than the record holds: until the user changes them, they go back as they came, if at all. */
  sentWhenChanged?: readonly string[];
  /** The body, where the service wants another shape than the inputs have. */
  body?(inputs: Inputs, editing: boolean): Inputs | Promise<Inputs>;
  /** The body of a new record has no `id`, where the others have null. */
  newWithoutId?: boolean;
  /** `remove` and the record's id make the path of a delete. */
  paths: { create: string; update: string; remove?: string };
  /** The route of the records of this kind. */
  list: RouteName;
  /** The list leads straight to the form. */
  withoutDetail?: boolean;
}

type ReadNewest = NonNullable<RecordFormDef['newest']>;

/** How the form takes what it is opened with. */
type Taken = (record: StartingRecord) => StartingRecord;

/** The `newest` of a record that the service gives by its id. */
export const readById =
  (path: string, taken: Taken = (record) => record): ReadNewest =>
  async ({ id }) =>
    taken(await recordOf(HttpClient.Get<StartingRecord>(path + servicePath`/${loadedId(id)}`)));

/**
 * The same for one that only lists bring. A row that doesn't name its stay may be of an earlier one: a catheter is often
 * removed in another unit than the one that inserted it.
 */
export const readInList =
  (
    path: string,
    taken: Taken = (record) => record,
    asking: Parameters<typeof recordInList>[3] = keyedList,
  ): ReadNewest =>
  async ({ id, birimSevk }, sureId) => {
    const stayId = birimSevk?.id;
    const scope = stayId
      ? (['birimSevk.id', stayId] as const)
      : (['birimSevk.hastaGelis.hasta.id', await sureId('patientId')] as const);
    return taken(await recordInList<StartingRecord>(path, id, scope, asking));
  };

/** For a record of which parts are only known to the service by their id. */
export const referralOf = async (sureId: Saving['sureId']): Promise<Inputs> => ({
  birimSevk: { id: await sureId('referralId') },
});
