import { addLabels, type LabelTable } from '../labels';
import type { RouteTable, ScreenLoader, TabName, TabParams } from './routes';

/** What a module of the app hands to the frame. */
export interface Feature {
  routes?: Partial<RouteTable>;
  tabs?: Partial<Record<TabName, ScreenLoader<TabParams>>>;
  /** Its entries of the menu route table, by home tab. Their order is the default order of the menus. */
  labels?: LabelTable;
}

/** The route table: one loader per route name. */
export const screens = new Map<string, ScreenLoader>();
export const tabScreens = new Map<TabName, ScreenLoader<TabParams>>();

export function registerFeatures(features: Feature[]) {
  for (const { routes = {}, tabs = {}, labels = {} } of features) {
    for (const [name, load] of Object.entries(routes)) screens.set(name, load as ScreenLoader);
    for (const [name, load] of Object.entries(tabs)) tabScreens.set(name as TabName, load);
    addLabels(labels);
  }
}
