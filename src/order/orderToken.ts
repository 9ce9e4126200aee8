import { readHome } from '@/base/tools/homeModules';
import { ensureToken } from '@/kit/enterBackend';
import { listOf } from '@/kit/listOf';

/**
 * Prices are worked out by the order system. Its token is handed out where the home has the orders, and the user may
 * not have been there yet.
 */
export async function bringOrderToken() {
  const home = await readHome();
  const tokenUrl = listOf(home?.function).find(({ label }) => label === 'ddfw')?.url;
  if (tokenUrl) await ensureToken('order', { tokenUrl });
}
