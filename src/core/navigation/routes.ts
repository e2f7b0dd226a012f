import type { ComponentType } from 'react';
import type { PatientStack } from '@/core/state/patientState';

/** Texts are keys of the text table or finished texts. */
export type RouteHeader =
  | { kind: 'none' }
  | { kind: 'title'; title: string }
  | { kind: 'block'; title: string; subtitle?: string }
  /** The title that the caller hands over as the parameter `headerTitle`. */
  | { kind: 'param' };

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

export const title = (text: string): RouteHeader => ({ kind: 'title', title: text });
export const block = (text: string, subtitle?: string): RouteHeader => ({
  kind: 'block',
  title: text,
  subtitle,
});

/** What an area brings to the two stacks. The same name may show another screen in each. */
export interface AreaRoutes {
  home?: RouteDef[];
  modules?: RouteDef[];
}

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
