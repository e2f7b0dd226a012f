import type { AuditFields } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { CORE_ENUM, criterion, listBody, sortBy } from '@/core/service/query';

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

const ofPatientRecord = criterion('yetkiFormTanim.id', '100020002', { isEnum: false });
const onPhone = criterion('zuvikPlatform', 1, {
  type: `${CORE_ENUM}ZuvikPlatform`,
  operator: '!=',
  isEnum: true,
});

/** The forms that a patient's record offers. */
export const getForms = (subject: FormSubject) =>
  HttpClient.Post<{ dinamikEkran: ServiceForm }[]>('dynamicScreen/list/screenForms/', {
    filter: [ofPatientRecord, onPhone],
    ...subject,
  });

/** The records of one form, of one unit referral or of several. */
export function getFormRecords(formId: number, referrals: readonly number[], subject: FormSubject) {
  const inBar = { filterType: 'filterBar', isEnum: false };
  const [first, ...others] = referrals;
  const ofReferrals =
    others.length > 0
      ? criterion('iliski', referrals, { ...inBar, operator: 'IN' })
      : criterion('iliski', first, inBar);
  return HttpClient.Post<FormRecord[]>(
    'dynamicScreen/list/screenDataList',
    listBody([criterion('dinamikEkran.id', formId, inBar), ofReferrals], sortBy('id'), 20, { ...subject }),
  );
}

type Way = [route: string, params: Record<string, unknown>];

/** Where a new record of the form is filled in. `navigateTo` is the patient's screen to return to. */
export const newFormRecord = (
  { id, adi }: ServiceForm,
  from: { iliski?: number; _data?: object; navigateTo?: string },
): Way => ['DynamicFormAdd', { formId: id, headerTitle: adi, ...from }];

/** Where a saved record is changed. */
export const savedFormRecord = ({ id, adi }: ServiceForm, record: FormRecord, navigateTo?: string): Way => [
  'DynamicFormAddEdit',
  { formId: id, headerTitle: adi, id: record.id, formAlldata: record, navigateTo },
];
