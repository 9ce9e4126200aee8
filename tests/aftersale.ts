import type { DoorUrls } from '@/aftersale/service';
import { startApp } from './app';
import { enter } from './systems';

/** Who declares batches, who declares single doors from outside, and who reviews and handles both. */
export type AfterSaleUser = 'u1' | 'u2' | 'u4';

/** Opens the after-sales of doors as the menu of the module does. */
export const openAfterSale = (as: AfterSaleUser, type = 'door') =>
  startApp({
    as,
    at: 'AfterSaleIndex',
    params: { type, pageTitle: '门产品', urls: { quality: 'http://localhost/demo/aftersale/doors/entry' } },
  });

/** The endpoint table for a screen behind the entry. */
export const enterAfterSale = async (as: AfterSaleUser) =>
  (await enter('afterSale', '/aftersale/doors', as)) as DoorUrls;
