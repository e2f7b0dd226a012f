import { goBack, navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useOpenPatient } from '@/core/state/openPatient';
import type { PatientStack } from '@/core/state/patientState';

/** In what the forms of the two tab stacks differ. */
export interface Variant {
  /** A new record asks fields of unknown kinds as texts; otherwise they don't show. */
  asksUnknown: boolean;
  /** After a record was saved or deleted; `detail` is the patient's screen that the form was opened from. */
  leave(detail: RouteName | undefined, about: { formId?: number; formAlldata?: object }): void;
  /** The referrals of the scopes are asked for again whenever their screen is returned to. */
  renewsScopes: boolean;
}

const variants: Record<PatientStack, Variant> = {
  HomeTab: { asksUnknown: true, leave: () => goBack(), renewsScopes: true },
  ModulesTab: {
    asksUnknown: false,
    leave: (detail, about) => (detail ? navigate(detail, about) : goBack()),
    renewsScopes: false,
  },
};

export const useVariant = () => variants[useOpenPatient().stack];
