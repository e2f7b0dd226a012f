import type { PatientPanel } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { getSurgeryInfoByHastaGelisKodu, type SurgeryRecord } from '@/core/service/patientRequests';
import { criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { showToast } from '@/core/state/toasts';
import { loadPanel } from '../detail/openSurgery';
import type { Surgery } from '../surgery';

/** A request for a surgery, with the patient's referral to the operating room that came of it. */
export type RequestedSurgery = NonNullable<Surgery['istek']> & {
  baslangicTarihi?: string;
  onayTarihi?: string;
  surgeryInfo?: SurgeryRecord;
};

/** The first operation that the request names; "-" stands for none. */
export const operationOf = ({ makro1, makro2, makro3, makro4 }: RequestedSurgery) =>
  [makro1, makro2, makro3, makro4].map((operation) => operation?.koduAdi).find(isNamed);

export const isNamed = (operation: string | undefined) => Boolean(operation) && operation !== '-';

export interface TimeStampsParams {
  /** Goes along with every stamp: the admission's id, or the process number while nothing is recorded. */
  islemNo: string | number;
  data: RequestedSurgery[];
  patientData?: PatientPanel;
}

const loadRequests = (islemNo: string) => {
  const filter = [criterion('isteyenBirimSevk.hastaGelis.kodu', islemNo, { index: 1, ...panel })];
  return dataOf(
    HttpClient.Post<RequestedSurgery[] | null>(
      '/surgery/list/surgeryDemands',
      listBody(filter, sortBy('id'), 50, { filterMap: { filter } }),
    ),
  );
};

/**
 * A referral that names its request belongs to it. The others follow the order of the requests that are left: always
 * where none names one, else only when they are equally many.
 */
function withReferrals(requests: readonly RequestedSurgery[], referrals: readonly SurgeryRecord[]) {
  const requestId = ({ ameliyat }: SurgeryRecord) => ameliyat?.istek?.id;
  const naming = ({ id }: RequestedSurgery) => referrals.find((referral) => requestId(referral) === id);
  const left = requests.filter((request) => !naming(request));
  const nameless = referrals.filter((referral) => requestId(referral) === undefined);
  const inOrder = nameless.length === referrals.length || nameless.length === left.length;
  return requests.map((request) => ({
    ...request,
    surgeryInfo: naming(request) ?? (inOrder ? nameless[left.indexOf(request)] : undefined),
  }));
}

/** Whose surgeries these are. A panel is taken only when it is about the process number that was asked for. */
async function loadPatient(islemNo: string, id: string | number, referralId: number | undefined) {
  const warned = await dataOf(
    HttpClient.Get<PatientPanel | null>(servicePath`/medical/get/dispatchWarning/${id}`),
  );
  const hastaGelis = warned?.hastaBirimSevk?.hastaGelis;
  const processNumber = hastaGelis?.kodu || warned?.hastaGelis?.kodu;
  if (warned && hastaGelis?.hasta?.kimlik?.adi && Number(processNumber) === Number(islemNo)) return warned;
  return referralId === undefined ? undefined : ((await loadPanel(referralId)) ?? undefined);
}

/** The surgeries that an admission was asked for with. Of an admission without any the user is told. */
export async function findSurgeries(islemNo: string): Promise<TimeStampsParams | undefined> {
  const requests = (await loadRequests(islemNo)) ?? [];
  if (requests.length === 0) {
    showToast('error', 'Uyarı', 'Kayıt bulunamadı');
    return undefined;
  }
  const referrals = (await dataOf(getSurgeryInfoByHastaGelisKodu(islemNo))) ?? [];
  const id = referrals[0]?.hastaGelis?.id ?? islemNo;
  const referralId = referrals[0]?.id ?? requests[0]?.isteyenBirimSevk?.id;
  return {
    islemNo: id,
    data: withReferrals(requests, referrals),
    patientData: await loadPatient(islemNo, id, referralId),
  };
}
