/** How a module of the home menu opens, where its code has a screen of the app. */
export interface LabelEntry {
  /** The route name. */
  page?: string;
  /** Further route parameters. */
  params?: Record<string, unknown>;
  /** Opens without the login guard. */
  noNeedLogin?: boolean;
  /** The module's title, where the menu item has no name. */
  title?: string;
  /** The name of its icon picture. */
  img?: string;
  /** The menu label itself, in entries added at run time. */
  label?: string;
}

/** By home tab, then by menu label. */
export type LabelTable = Record<string, Record<string, LabelEntry>>;

/**
 * The menu route table. The order of a tab's labels is the default order of its menus. The home tab adds entries
 * for web pages while the app runs.
 */
export const labels: LabelTable = { vkq: {} };

export function addLabels(table: LabelTable) {
  for (const [tab, entries] of Object.entries(table)) labels[tab] = { ...labels[tab], ...entries };
}
