import { labels } from '../labels';
import type { MenuItem } from '../records';
import { getRecord, tabKey } from '../storage/store';
import { within } from '../within';

let arrival: Promise<unknown> = Promise.resolve();

/** Tells that the home is on its way. */
export const homeArrives = (load: Promise<unknown>) => (arrival = load);

/** The home that the phone keeps of its user. */
export const keptHome = async (tab = 'vkq') => getRecord(await tabKey(`maindata_${tab}`));

/** The home as its user was served it last. That of somebody who has just logged in is waited for. */
export async function readHome(tab = 'vkq') {
  const kept = await keptHome(tab);
  if (kept) return kept;
  await within(arrival);
  return keptHome(tab);
}

/** Completes a menu item that a message or a screen knows by its label alone from the stored home menu. */
export async function findLocalModuleMaindata<T extends Pick<MenuItem, 'label'>>(
  item: T,
): Promise<T & Partial<MenuItem>> {
  const home = await readHome();
  if (!home) return item;
  const { page, params, noNeedLogin } = labels.vkq?.[item.label] ?? {};
  const modules = Array.isArray(home.function) ? home.function : [];
  const module = modules.find(({ label }) => label === item.label);
  return {
    ...item,
    ...(page && { ...params, label: page, noNeedLogin }),
    ...(module && { pageTitle: module.name, urls: module.urls }),
  };
}
