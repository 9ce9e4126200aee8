import type { ProjectOrderLine } from './records';

export const routes = {
  order_manager: 'OrderManager',
  addOrder: 'AddOrder',
  placeOrder: 'PlaceOrder',
  confirmOrder: 'ConfirmOrder',
  preOrder: 'PreOrderList',
  reviewCheck: 'ReviewCheck',
  proOrderState: 'ProjectOrderState',
  proStateDetail: 'ProjectOrderLineDetail',
} as const;

declare module '@/base/events' {
  interface AppEvents {
    /** An order of a project was placed or changed. */
    projectChanged: void;
    /** An order of a project was changed. It carries the first of its lines. */
    projectOrderDetailChanged: ProjectOrderLine | undefined;
  }
}
