import type { ComponentType } from 'react';
import type { PatientStack } from '@/core/state/patientState';
import type { RouteHeader } from './headers';
import { homeHeaders, homeRoutesWithBackText } from './homeHeaders';
import { modulesHeaders } from './modulesHeaders';

/** One screen of a tab stack. */
export interface RouteDef {
  name: string;
  /** Evaluated when the route is first opened: `() => require('./GlukometreDetail').GlukometreDetail`. */
  screen: () => ComponentType;
  header: RouteHeader;
  /** The label of the back button; none without it. */
  backTitle?: string;
  /** Another copy opens on top, even from the route itself. Otherwise an open one is returned to. */
  opensAnew?: boolean;
}

/** What an area brings to the two stacks. The same name may show another screen in each. */
export interface AreaRoutes {
  home?: RouteDef[];
  modules?: RouteDef[];
}

type Screen = RouteDef['screen'] | Pick<RouteDef, 'screen' | 'opensAnew'>;
type HomeRoute = keyof typeof homeHeaders;
type ModulesRoute = keyof typeof modulesHeaders;
export type RootRoute =
  | 'SignInScreen'
  | 'SignInDetailScreen'
  | 'Register'
  | 'TwoFactorAuthScreen'
  | 'TabNavigator'
  | 'PdfViewer'
  | 'BarcodeScanner'
  | 'TrafficInspector';
type TabRoute = PatientStack | 'AnnouncementsScreen' | 'ProfileTab';

/** Every name that can be opened. */
export type RouteName = HomeRoute | ModulesRoute | RootRoute | TabRoute;

type Screens<Name extends string> = { [name in Name]?: Screen };

const routesWith =
  <Name extends string>(headers: Record<Name, RouteHeader>, withBackText: readonly Name[] = []) =>
  (screens: Screens<Name>): RouteDef[] =>
    (Object.keys(screens) as Name[]).map((name) => {
      const given = screens[name] as Screen;
      return {
        name,
        header: headers[name],
        backTitle: withBackText.includes(name) ? 'Back' : undefined,
        ...(typeof given === 'function' ? { screen: given } : given),
      };
    });

/** Routes of one stack: `homeRoutes({ LabList: () => require('./LabList').LabList })`. */
export const homeRoutes = routesWith(homeHeaders, homeRoutesWithBackText);
export const modulesRoutes = routesWith(modulesHeaders);

const only = (screens: Screens<string>, headers: object) =>
  Object.fromEntries(Object.entries(screens).filter(([name]) => name in headers));

/** Screens that are the same in each stack that has a route of their name. */
export const routesOfBothStacks = (screens: Screens<HomeRoute | ModulesRoute>): Required<AreaRoutes> => ({
  home: homeRoutes(only(screens, homeHeaders)),
  modules: modulesRoutes(only(screens, modulesHeaders)),
});

type Tables = Record<PatientStack, ReadonlyMap<string, RouteDef>>;

let tables: Tables = { HomeTab: new Map(), ModulesTab: new Map() };

/**
 * Each stack opens its own routes first; a name that only the other stack knows opens inside the current one,
 * so that the way back and the open patient stay right.
 */
export function registerRoutes(areas: readonly AreaRoutes[]): void {
  const home = areas.flatMap((area) => area.home ?? []);
  const modules = areas.flatMap((area) => area.modules ?? []);
  const table = (own: RouteDef[], other: RouteDef[]) => {
    const byName = new Map(other.map((route) => [route.name, route]));
    const names = new Set<string>();
    for (const route of own) {
      if (names.has(route.name)) console.warn(`The route ${route.name} stands twice in one stack`);
      names.add(route.name);
      byName.set(route.name, route);
    }
    return byName;
  };
  tables = { HomeTab: table(home, modules), ModulesTab: table(modules, home) };
}

export const routesOf = (stack: PatientStack) => tables[stack];
