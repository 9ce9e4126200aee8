import { labels } from '@/base/labels';
import type { HomeMainData, MenuItem } from '@/base/records';
import { getRecord, setRecord, tabKey } from '@/base/storage/store';
import { iswebviewModule } from '../toItemModule';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user, and by home tab: the codes of its modules in his own order. */
    OrderMenus: Record<string, string[]>;
  }
}

declare module '@/base/events' {
  interface AppEvents {
    /** The user has put the modules of the home in a new order. */
    SortMenuChange: void;
  }
}

export const readOrder = async (tab: string) => {
  const order = (await getRecord(await tabKey('OrderMenus')))?.[tab];
  return Array.isArray(order) ? order : [];
};

export async function storeOrder(tab: string, order: string[]) {
  const place = await tabKey('OrderMenus');
  await setRecord(place, { ...(await getRecord(place)), [tab]: order });
}

/** The modules that the home may show. Web pages need no line in the menu route table. */
export function filterModuleMenu(tab: string, data: HomeMainData): MenuItem[] {
  const allowLabels = labels[tab];
  const all = Array.isArray(data.function) ? data.function : [];
  return all.filter(
    (module) => module?.label && (iswebviewModule(module) || !allowLabels || module.label in allowLabels),
  );
}

/** The menu route table learns the web pages that the server names, last one first. */
function getWebModule(tab: string, modules: MenuItem[]) {
  for (const module of [...modules].reverse()) {
    if (!iswebviewModule(module)) continue;
    labels[tab]![module.label] ??= { title: module.name, label: module.label };
  }
}

/** The user's own order, with the modules that were new since he made it at its end. Empty when he has none. */
async function completeOrder(tab: string, modules: MenuItem[]) {
  getWebModule(tab, modules);
  const stored = await readOrder(tab);
  const added = Object.keys(labels[tab]!).filter((code) => !stored.includes(code));
  if (!stored.length || !added.length) return stored;
  const order = [...stored, ...added];
  await storeOrder(tab, order);
  return order;
}

/** The modules of a home tab in the order in which the user sees them. */
export async function orderedModules(tab: string, data: HomeMainData): Promise<MenuItem[]> {
  const modules = filterModuleMenu(tab, data);
  const order = data.closeSelfSort || !labels[tab] ? [] : await completeOrder(tab, modules);
  if (!order.length) return modules;
  return order.flatMap((code) => modules.find(({ label }) => label === code) ?? []);
}
