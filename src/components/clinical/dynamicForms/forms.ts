import type { Way } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import type { AuditFields } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { CORE_ENUM, criterion, type ListQuery, listBody, type SortOrder, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { wholeList } from '@/core/service/wholeList';
import { asQuiet } from '@/core/state/quiet';

/** A form that the service defines. */
export interface ServiceForm {
  id: number;
  adi: string;
  /** 1: not offered on the phone. */
  zuvikPlatform?: number;
}

/** A filled-in form as lists show it. */
export interface FormRecord extends AuditFields {
  id: number;
  /** The unit referral that it belongs to. */
  iliski: number;
}

/** Whom a form is about; 0 for what the open patient lacks. Goes with every request about forms. */
export interface FormSubject {
  hastaGelisId: number;
  hastaId: number;
}

/** Where the service's forms are offered. */
export interface FormPlace {
  /** By which the service knows the forms of this place. */
  group: string;
  /** Cards list the records of the whole admission; otherwise those of the open referral. */
  ofAdmission?: boolean;
  /** The route that lists all records of a form. */
  seeAll: RouteName;
  seeAllWhenEmpty?: boolean;
}

export const patientRecord: FormPlace = {
  group: '100020002',
  seeAll: 'FormTabView',
  seeAllWhenEmpty: true,
};

const onPhone = criterion('zuvikPlatform', 1, {
  type: `${CORE_ENUM}ZuvikPlatform`,
  operator: '!=',
  isEnum: true,
});

export const getForms = ({ group }: FormPlace, subject: FormSubject) =>
  HttpClient.Post<{ dinamikEkran: ServiceForm }[]>('dynamicScreen/list/screenForms/', {
    filter: [criterion('yetkiFormTanim.id', group, { isEnum: false }), onPhone],
    ...subject,
  });

/** The unit referrals of an admission, and of all admissions of the patient. */
interface Referrals {
  gelisSevkListId?: number[];
  hastaSevkListId?: number[];
}

export const getSevkIds = (referralId: number | undefined) =>
  HttpClient.Get<Referrals | null>(servicePath`medical/list/dispatch/${referralId}`);

const RECORDS = 'dynamicScreen/list/screenDataList';

/** Asks for the records of one form, of one unit referral or of several. */
function recordQuery(
  formId: number,
  referrals: readonly number[],
  subject: FormSubject,
  { direction, asList = referrals.length > 1 }: { direction?: SortOrder['direction']; asList?: boolean } = {},
): ListQuery {
  const inBar = { filterType: 'filterBar', isEnum: false };
  const ofReferrals = asList
    ? criterion('iliski', referrals, { ...inBar, operator: 'IN' })
    : criterion('iliski', referrals[0], inBar);
  return listBody([criterion('dinamikEkran.id', formId, inBar), ofReferrals], sortBy('id', direction), 20, {
    ...subject,
  });
}

export const getAllRecords = (formId: number, referrals: readonly number[], subject: FormSubject) =>
  wholeList<FormRecord>(RECORDS, recordQuery(formId, referrals, subject));

/** What the card of a form lists. It has room for a few, so the newest come first. */
export async function loadCardRecords(
  { ofAdmission }: FormPlace,
  formId: number,
  referralId: number,
  subject: FormSubject,
) {
  const listed = asQuiet((query: object) => dataOf(HttpClient.Post<FormRecord[]>(RECORDS, query)));
  const ofThisAdmission = ofAdmission ? (await dataOf(getSevkIds(referralId)))?.gelisSevkListId : undefined;
  const referrals = ofThisAdmission?.length ? ofThisAdmission : [referralId];
  return listed(recordQuery(formId, referrals, subject, { direction: 'DESC', asList: ofAdmission }));
}

/** Where a new record of the form is filled in. `navigateTo` is the patient's screen to return to. */
export const newFormRecord = (
  { id, adi }: ServiceForm,
  from: { iliski?: number; _data?: object; navigateTo?: RouteName },
): Way => ['DynamicFormAdd', { formId: id, headerTitle: adi, ...from }];

/** Where a saved record is changed. */
export const savedFormRecord = (
  { id, adi }: ServiceForm,
  record: FormRecord,
  navigateTo?: RouteName,
): Way => [
  'DynamicFormAddEdit',
  { formId: id, headerTitle: adi, id: record.id, formAlldata: record, navigateTo },
];
