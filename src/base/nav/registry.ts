import { addLabels, type LabelTable } from '../labels';
import type { ScreenLoader, ScreenOf, TabName, TabParams } from './routes';

/** What a module of the app states of itself. */
export interface Feature {
  /** Its screens by route name. */
  routes?: Record<string, string>;
  tabs?: Partial<Record<TabName, string>>;
  /** Its entries of the menu route table, by home tab. Their order is the default order of the menus. */
  labels?: LabelTable;
}

/** The module with the file that has its screens. */
export interface Module extends Feature {
  screens(): Promise<object>;
}

/** The route table: one loader per route name. */
export const screens = new Map<string, ScreenLoader>();
export const tabScreens = new Map<TabName, ScreenLoader<TabParams>>();

export function registerModules(modules: Module[]) {
  for (const { screens: load, routes = {}, tabs = {}, labels = {} } of modules) {
    const loaderOf = (screen: string) => async () => ({
      default: ((await load()) as Record<string, ScreenOf<any>>)[screen]!,
    });
    for (const [name, screen] of Object.entries(routes)) screens.set(name, loaderOf(screen));
    for (const [name, screen] of Object.entries(tabs)) tabScreens.set(name as TabName, loaderOf(screen));
    addLabels(labels);
  }
}
