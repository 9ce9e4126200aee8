import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { CustomerRecord } from '../contract';

export interface AddCustomFormParams {
  urls?: Urls;
  /** The customer to change; without an `id` one is added. */
  userData?: CustomerRecord;
  /** Called with 1 after each success. */
  getResult?(done: 1): void;
}

export class AddCustomForm extends Screen<AddCustomFormParams> {
  protected override renderContent() {
    return null;
  }
}
