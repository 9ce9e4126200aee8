import { emitEvent } from '@/base/events';

declare module '@/base/events' {
  interface AppEvents {
    /** Something in the file of a customer was saved; always 0. */
    updataCustomerList: number;
  }
}

/** Who opened a section of a customer's file. */
export interface SectionOpener {
  /** The tag of his screen. */
  fromPage?: string;
  callback?(): void;
}

/** Tells who shows the customer that a section of his file was saved. */
export function fileSaved({ fromPage = '', callback }: SectionOpener) {
  if (['customerInfo', 'customerDetails'].includes(fromPage)) emitEvent('updataCustomerList', 0);
  callback?.();
}
