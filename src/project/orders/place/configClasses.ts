import { pending, success } from '@/base/outcome';
import type { Api } from '@/kit/Api';
import { OrderConfigTools, type ConfigMode } from '@/order/parts';

/** The attribute classes of a door type in the project system, from the phone when they are there. */
export const configClasses = (api: Api, doorType: string, mode: ConfigMode) =>
  pending(async () => {
    const kept = await OrderConfigTools.getLocalConfigClass(doorType, mode);
    return kept ? success(kept) : OrderConfigTools.requestConfigClass(api, 'ConfigClassurl', doorType, mode);
  });
