import { navigate } from '@/core/navigation/navigate';
import { datePart } from '@/core/records/dates';
import type { Inpatient, PatientPanel } from '@/core/records/patient';
import { dueDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { criterion } from '@/core/service/query';
import { inquireBreastMilkForm } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import type { useOpenPatient } from '@/core/state/openPatient';
import { t } from '@/core/texts';

/** What was typed or scanned at the bedside. */
export interface Scanned {
  /** The process number on the patient's bracelet. */
  bracelet: string;
  item: string;
  staff: string;
  /** A second person's number. */
  witness: string;
}

/** Tells the answer, or acts on it; true once the item is confirmed. It isn't run once the screen has been left. */
type Verdict = () => boolean;

/** One kind of item that must belong to the patient. The service alone decides; nothing is compared here. */
export interface ItemCheck {
  captions: () => { bracelet: string; item: string };
  /** The organisation parameter that says by which number staff are known. */
  staffParameter: string;
  /** What the field for an identity number is called, where that differs. */
  identityHint?: string;
  /** Codes hold letters, the staff number is required, and a second person can be named. */
  blood?: boolean;
  ask: (scanned: Scanned, patient: ReturnType<typeof useOpenPatient>) => Promise<Verdict>;
}

interface ItemCheckResult {
  sonuc?: boolean;
  /** Why the item must not be used. */
  hata?: string;
}

interface Wording {
  confirmed: () => [title: string, text: string];
  refused: (hata?: string) => [title: string, text: string, button?: string];
  /** Without pictures the title says it alone. */
  pictures?: boolean;
}

const UNEXPLAINED = 'Doğrulama yapılamadı.';

/** Asks with the item's number under the name `property`. */
const judged =
  (
    path: string,
    property: string,
    type: 'Long' | 'String',
    { confirmed, refused, pictures = true }: Wording,
    withWitness = false,
  ): ItemCheck['ask'] =>
  async ({ bracelet, item, staff, witness }) => {
    const text = { type: 'String' };
    const answer = await HttpClient.Post<ItemCheckResult | undefined>(path, {
      json: [
        criterion('islemNo', bracelet),
        criterion(property, item, { type }),
        criterion('personelKartNo', staff, text),
        ...(withWitness ? [criterion('personelKartNo2', witness, text)] : []),
      ],
    });
    const result = answer.data?.data;
    const fits = result?.sonuc === true;
    const [title, description, button = t('Okay')] = fits ? confirmed() : refused(result?.hata || undefined);
    // The bracelet's number can be that of the bed before, and the item's that of the one before.
    const checked = [`${t('PatientBarcode')}: ${bracelet}`, `Barkod: ${item}`];
    return () => {
      notice(title, [description, ...checked].filter(Boolean).join('\n'), {
        ...(pictures && { IsSuccess: fits }),
        Buttons: [{ Text: button, Type: 'None' }],
      });
      return fits;
    };
  };

/** One planned dose of breast milk. */
export interface BreastMilkPractice {
  eorderPlanDetId?: number;
  anneSutuHareketDetId?: number;
  tarih?: string;
  planlananUygulamaSaati?: string;
  /** In ml. */
  miktar?: number;
  patientData?: PatientPanel;
}

interface ClinicPatient {
  klinik?: Inpatient;
  hastaGelis?: { id: number; kodu: number | string };
}

/** The doses of this milk that the baby is still to have. */
export const plannedMilk = async ({ bracelet, item, staff }: Scanned) =>
  (await dataOf(inquireBreastMilkForm<BreastMilkPractice>(bracelet, item, staff))) ?? [];

/** Milk that fits leads on to giving it, with the baby as the open patient. */
const giveMilk: ItemCheck['ask'] = async (scanned, patient) => {
  const dose = dueDose(
    await plannedMilk(scanned),
    // The hour may come with its day.
    ({ tarih, planlananUygulamaSaati = '' }) =>
      `${datePart(tarih)} ${planlananUygulamaSaati.split(' ').at(-1)}`,
  );
  if (!dose)
    return () => {
      notice('Uyarı', 'Okutulan süt için bu bebeğe planlanmış bir uygulama bulunamadı.');
      return false;
    };
  const [found] =
    (await dataOf(
      HttpClient.Post<ClinicPatient[] | null>('clinic/get/patientByTcknOrCode', {
        tckn: '',
        hastaGelisKodu: scanned.bracelet,
      }),
    )) ?? [];
  const { klinik, hastaGelis } = found ?? {};
  const birimSevkId = klinik?.birimSevk?.id;
  return () => {
    if (birimSevkId !== undefined) {
      void patient.openPatient({
        klinikId: klinik?.id,
        birimSevkId,
        hastaGelisId: hastaGelis?.id,
        hastaGelisKodu: hastaGelis?.kodu,
      });
    } else {
      // The next screen must not name the patient before.
      void patient.openPatient(
        { birimSevkId: 0, hastaGelisId: dose.patientData?.hastaGelis?.id },
        { loads: [] },
      );
    }
    navigate('BreastMilkApplication', { ...dose, scanned });
    return true;
  };
};

export const itemChecks = {
  blood: {
    captions: () => ({ bracelet: `${t('PatientBarcode')}*`, item: `${t('BloodBarcode')}*` }),
    staffParameter: 'KANMERKEZI51',
    identityHint: 'Personel TCK No',
    blood: true,
    ask: judged(
      'bloodcenter/transfusion/getPatientProductAvailabilityCheck',
      'torbaIsbtNo',
      'String',
      {
        confirmed: () => [t('BloodProductConfirmed'), t('BloodVerificationSucceed')],
        refused: (hata = t('BloodVerificationNotSucceed')) => [
          t('BloodProductNotConfirmed'),
          hata,
          t('TryAgain'),
        ],
      },
      true,
    ),
  },
  milk: {
    captions: () => ({ bracelet: t('BabyBraclet'), item: t('MilkBarcode') }),
    staffParameter: 'KANMERKEZI51',
    ask: giveMilk,
  },
  sample: {
    captions: () => ({ bracelet: 'Hasta Bileklik', item: 'Tüp Barkodu' }),
    staffParameter: 'LIS105',
    ask: judged('report/get/hastaTupUygunlukKontrol', 'barkodNo', 'Long', {
      confirmed: () => [t('Success'), 'Doğrulama başarılı.'],
      refused: (hata = UNEXPLAINED) => ['Uyarı', hata],
      pictures: false,
    }),
  },
  nutrition: {
    captions: () => ({ bracelet: 'Hasta Bileklik', item: 'TPN Barkod' }),
    staffParameter: 'SEHIRHASTANESI130',
    ask: judged('system/get/tpnOrderHastaTpnOrderUygunlukKontrol', 'barkodNo', 'String', {
      confirmed: () => ['Tpn Order Doğrulandı', ''],
      refused: (hata = UNEXPLAINED) => ['Tpn Order Doğrulanamadı', hata],
    }),
  },
} satisfies Record<string, ItemCheck>;
