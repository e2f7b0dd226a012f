/*
 * Maps the screen names of the operating-room module to loaders and hands them to modulesRoutes.
 * Each loader is a function around its require call, so building this table loads none of the
 * screens; a screen's file is first required when its loader runs.
 */
import { modulesRoutes } from '@/core/navigation/routes';

/**
 * Shared by the two names GuvenliAnesteziveHavaYoluYonetimiTabView and
 * GuvenliAnesteziveHavaYoluYonetimiList, so both lead to the same component.
 */
const airwayList = () => require('./airway/records').GuvenliAnesteziveHavaYoluYonetimiTabView;

export const routes = {
  modules: modulesRoutes({
    ConsultationListOperation: () => require('./list/ConsultationListOperation').ConsultationListOperation,
    ConsultationDetailOperation2: () =>
      require('./detail/ConsultationDetailOperation2').ConsultationDetailOperation2,
    ConsultationDetailOperation: () =>
      require('./detail/ConsultationDetailOperation').ConsultationDetailOperation,

    AmeliyatSaatBilgisiForm: () => require('./times/AmeliyatSaatBilgisiForm').AmeliyatSaatBilgisiForm,
    AmeliyatSaatBilgisiFormDetail: () =>
      require('./times/AmeliyatSaatBilgisiFormDetail').AmeliyatSaatBilgisiFormDetail,

    GuvenliAnesteziveHavaYoluYonetimiTabView: airwayList,
    GuvenliAnesteziveHavaYoluYonetimiList: airwayList,
    GuvenliAnesteziveHavaYoluYonetimiDetail: () =>
      require('./airway/records').GuvenliAnesteziveHavaYoluYonetimiDetail,
    AddGuvenliAnesteziHavaYoluYonetimi: () => require('./airway/forms').AddGuvenliAnesteziHavaYoluYonetimi,
    AddHavaYoluYonetimiIslem: () => require('./airway/forms').AddHavaYoluYonetimiIslem,
    AddHavaYoluYonetimiSonrasi: () => require('./airway/forms').AddHavaYoluYonetimiSonrasi,
  }),
};
