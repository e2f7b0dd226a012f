/*
 * Checks which screen and header a tab stack gives for a route name. The routes are registered
 * once, while the module loads, since the tests read the tables that `registerRoutes` fills.
 * Screens are bare labelled components, told apart by their label and never rendered.
 */
import { headerTexts } from './headers';
import { homeRoutes, modulesRoutes, registerRoutes, routesOf, routesOfBothStacks } from './routes';

const screen = (name: string) => () => Object.assign(() => null, { displayName: name });
/**
 * A key without a translation comes back as it is.
 */
const t = (key: string) => ({ Consultation: 'Konsültasyon', Lab: 'Laboratuvar' })[key] ?? key;

registerRoutes([
  routesOfBothStacks({
    ConsultationDetail: screen('result'),
    KataterTabView: screen('catheters'),
    DialysisList: screen('dialysis'),
    FormTabView: screen('forms'),
  }),
  {
    home: homeRoutes({ RadiologyList: screen('results'), DynamicFormAdd: screen('form') }),
    modules: modulesRoutes({ RadiologyList: screen('acceptance') }),
  },
]);

test('a shared name opens the screen of its own stack, under that stack’s header', () => {
  const home = routesOf('HomeTab');
  const modules = routesOf('ModulesTab');
  expect([home, modules].map((routes) => routes.get('RadiologyList')?.screen().displayName)).toEqual([
    'results',
    'acceptance',
  ]);
  // `t` would turn 'Consultation' into 'Konsültasyon', so the English title shows that the modules
  // header doesn't take it from there.
  expect([home, modules].map((routes) => texts(routes, 'ConsultationDetail').title)).toEqual([
    'Konsültasyon',
    'Consultation',
  ]);
  expect(home.get('KataterTabView')?.backTitle).toBe('Back');
  // Known to the modules stack alone; it opens from the home stack all the same.
  expect(home.get('DialysisList')?.screen().displayName).toBe('dialysis');
});

test.each([
  ['HomeTab', 'DynamicFormAdd', ''],
  ['ModulesTab', 'FormTabView', 'Diyaliz Formlar'],
] as const)('in %s, %s is titled by its caller, or "%s"', (stack, name, silent) => {
  expect(texts(routesOf(stack), name, { headerTitle: 'Ağrı Formu' })).toEqual({ title: 'Ağrı Formu' });
  expect(texts(routesOf(stack), name)).toEqual({ title: silent });
});

/**
 * Throws for an unregistered name, so that a mistyped one fails as such and not as a wrong title.
 */
function texts(routes: ReturnType<typeof routesOf>, name: string, params?: object) {
  const route = routes.get(name);
  if (!route) throw new Error(`${name} isn't registered`);
  return headerTexts(route.header, params, t);
}
