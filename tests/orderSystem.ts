import type { OrderRouteTable } from '@/order';
import { backend, bodiesTo } from './backend';
import { enter } from './systems';

/** The endpoint table that the order system gives to a person, whose token for it is stored. */
export async function orderUrls(as: string): Promise<OrderRouteTable> {
  const { routes } = await enter('order', '/order', as);
  const reply = await backend.app.fetch(new Request(`${routes}?token=order-${as}.1`));
  return (await reply.json()).data;
}

/** The bodies of the calls to an endpoint, in their order. */
export const sentTo = (endpoint: string) => bodiesTo(`/order/${endpoint}`);
