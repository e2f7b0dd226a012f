/*
 * Ties the consultation area's route names to loaders that require a screen's module only when
 * called; both list names share one loader.
 */
import { modulesRoutes } from '@/core/navigation/routes';

const list = () => require('./list/ConsultationListPoliclinic').ConsultationListPoliclinic;

export const routes = {
  modules: modulesRoutes({
    ConsultationListPoliclinic: list,
    ConsultationListPoliclinic2: list,
    ConsultationDetailPoliclinic: () =>
      require('./detail/ConsultationDetailPoliclinic').ConsultationDetailPoliclinic,
    ConsDiagnosisAdd: () => require('./ConsDiagnosisAdd').ConsDiagnosisAdd,
  }),
};
