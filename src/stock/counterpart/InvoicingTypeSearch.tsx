import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { SelectCallback } from '../contract';

export interface InvoicingTypeSearchParams {
  /** Anything but false and null picks customers, also an empty list; else departments are picked. */
  isSaleModes?: boolean | unknown[] | null;
  /** The list of the headquarters' departments. */
  HQdeptUrl?: string;
  searchUrls?: Urls;
  /** No free text in place of a department. */
  hideOther?: boolean;
  selectCallback?: SelectCallback;
}

export class InvoicingTypeSearch extends Screen<InvoicingTypeSearchParams> {
  protected override renderContent() {
    return null;
  }
}
