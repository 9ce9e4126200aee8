import { setRecord } from '@/base/storage/store';
import type { OrderRouteTable } from '@/order';
import { backend, bodiesTo } from './backend';

/** The endpoint table that the order system gives to a person, whose token for it is stored. */
export async function orderUrls(as: string): Promise<OrderRouteTable> {
  const token = `order-${as}.1`;
  await setRecord('orderSysToken', { token, expiration: Date.now() + 3600_000 });
  const reply = await backend.app.fetch(new Request(`http://localhost/demo/order/routes?token=${token}`));
  return (await reply.json()).data;
}

/** The bodies of the calls to an endpoint, in their order. */
export const sentTo = (endpoint: string) => bodiesTo(`/order/${endpoint}`);
