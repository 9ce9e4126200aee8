import type { InvestRole } from '@/invest/records';
import { backend } from './backend';
import { enter } from './systems';

/** What the hall opens a module with: "signups" or "funds". */
export async function enterInvest(module: string, as: string, roleType: InvestRole) {
  const own = await enter('zhaoshang', `/invest/${module}`, as);
  return { roleType, urls: { ...backend.world.urls('/invest'), ...own } };
}
