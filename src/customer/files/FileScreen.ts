import type { Urls } from '@/base/records';
import { needed } from '@/kit/needed';
import { Screen } from '@/ui/screen/Screen';
import { orderInQuery } from '../calls';
import type { BusinessSection, CustomerFile, RelationRecord, StoreSection } from '../records';
import type { FileSection } from './completion';

export interface CustomerFileParams {
  urls: Urls;
  customerId?: string;
  /** What the opener knows of him. From the global search it lacks his `id`. */
  defaultData?: CustomerFile;
  /** Something of his file was saved. */
  callback?(): void;
}

export interface StoreDetail extends StoreSection {
  storageTypeName?: string;
  storeTypeName?: string;
}

export interface BusinessDetail extends BusinessSection {
  businessProductList?: { productName?: string }[];
  businessBrandName?: string[];
}

export interface CustomerDetail {
  pictureList?: string[];
  base_info?: CustomerFile;
  market_info?: StoreDetail;
  business_info?: BusinessDetail;
  relation_list?: RelationRecord[];
}

/** Shows the file of a customer, and leads to where its sections are filled in. */
export abstract class FileScreen extends Screen<CustomerFileParams> {
  protected override backend = orderInQuery;
  /** How the sections know this screen. */
  protected abstract readonly fromPage: string;

  protected readonly details = this.loads(() =>
    needed(this.api.get<CustomerDetail | null>('costomerDetailUrl', { id: this.params.customerId ?? '' })),
  );

  protected openSection = ({ route }: Pick<FileSection, 'route'>) => {
    const { customerId, defaultData, callback } = this.params;
    this.push(route, {
      fromPage: this.fromPage,
      defaultData: { ...defaultData, id: customerId },
      callback: () => {
        void this.details.retry();
        callback?.();
      },
    });
  };
}
