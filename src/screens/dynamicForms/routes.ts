/*
 * Gives the form screens their route names; each module is required only when its function is
 * called, and two names open `FormTabView`.
 */
import { type AreaRoutes, routesOfBothStacks } from '@/core/navigation/routes';

export const routes: AreaRoutes = routesOfBothStacks({
  DynamicFormAdd: () => require('./DynamicForm').DynamicForm,
  DynamicFormAddEdit: () => require('./DynamicFormEdit').DynamicFormEdit,
  FormTabView: () => require('./FormTabView').FormTabView,
  FormList: () => require('./FormTabView').FormTabView,
});
