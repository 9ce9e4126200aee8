import type { MyMenuEntry } from '@/account';
import type { MenuItem } from '@/base/records';
import { listOf } from '@/kit/listOf';
import {
  customerFinding,
  entryFinding,
  moduleFinding,
  newsFinding,
  productFinding,
  type Finding,
  type FoundRecord,
} from './findings';

/** What the app finds by itself: the modules of the home, and the entries of the my-account tab. */
export interface Known {
  modules: MenuItem[];
  entries: MyMenuEntry[];
}

/** Joins what the server found with what the app itself knows under that text. */
export function searchLocal(
  key: string,
  records: FoundRecord[],
  { modules, entries }: Known,
  openCustomer: (customer: FoundRecord) => void,
): Finding[] {
  const named = new Set<string>();

  const fromServer = (record: FoundRecord) => {
    if (record.label === 'billcheck') return [];
    if (record.type === 'customer') return customerFinding(record, openCustomer);
    if (record.type === 'product') return productFinding(record);
    if (record.type === 'news') return newsFinding(record);
    const module = modules.find(({ label }) => label === record.label);
    if (!module) return [];
    named.add(module.label);
    return moduleFinding(module);
  };

  const byWord = (module: MenuItem) => {
    const word = listOf(module.search_word).find((one) => one.includes(key));
    return word && !named.has(module.label) ? moduleFinding(module, word) : [];
  };

  return [
    ...records.flatMap(fromServer),
    ...modules.flatMap(byWord),
    ...entries.filter(({ name, subName }) => name.includes(key) || subName?.includes(key)).map(entryFinding),
  ].filter(({ name }) => name);
}
