/*
 * Turns what the service sends into what the triage form works with: the person's data, from a
 * record or a lookup by identity number, and the assessment that can be edited. Anything unknown
 * about a person comes out as undefined, which tells the form to ask for it.
 */
import { idOf } from '@/components/engines/form/inputs';
import { HttpClient } from '@/core/service/client';
import { sentBack } from '@/core/service/nulls';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { type Triage, type Vitals, vitals } from './triage';

export const IDENTITY_LENGTH = 11;

/** 1 male, 2 female */
export type Sex = 1 | 2;

/** Who has arrived. */
export interface Person {
  name: string;
  surname: string;
  /**
   * Text, as it is typed, although the service sends a number.
   */
  age: string;
  sex: Sex;
}

interface Identity {
  adi?: string | null;
  soyadi?: string | null;
  yas?: number | null;
  cinsiyet?: unknown;
}

/**
 * Empty names and a sex of 0 or none become undefined. An age of 0 stays known, as "0".
 */
export const personOf = ({ adi, soyadi, yas, cinsiyet }: Identity): Partial<Person> => {
  const sex = Number(idOf(cinsiyet) ?? 0);
  return {
    name: adi || undefined,
    surname: soyadi || undefined,
    age: yas?.toString(),
    sex: sex === 0 ? undefined : sex === 1 ? 1 : 2,
  };
};

/** What the service knows of the person with this identity number: all, a part or nothing. */
export const lookUpPerson = async (identityNumber: string): Promise<Partial<Person>> =>
  personOf(
    (
      await dataOf(
        HttpClient.Get<{ kimlik?: Identity } | null>(
          servicePath`patientAssent/get/patientByIdentityNumber/${identityNumber}`,
        ),
      )
    )?.kimlik ?? {},
  );

/** What is assessed at each triage. */
export interface Assessment extends Vitals {
  triaj?: number | null;
  agriSiddeti?: number | null;
}

/**
 * Takes its fields from `vitals`, so a vital added there is carried along here too.
 */
export const assessmentOf = (triage: Triage): Assessment =>
  sentBack(triage, 'triaj', 'agriSiddeti', ...vitals.map(({ field }) => field));

/** 0 stands for "not measured". */
export const isMeasured = (assessment: Assessment) => vitals.every(({ field }) => assessment[field]);
