import type { Urls } from '@/base/records';
import type { Form } from '@/kit/Form';
import type { CustomerPick } from '@/stock/parts';
import type { Row } from '@/ui/form/rows';
import type { HandlingOtherInfo, SaleMode } from './handling';

export const incomplete = '请录入完整信息';

/** The parameters of the screen that picks the customer: his phone comes with him. */
export const customerSearch = (urls: Urls | undefined, form: Form<HandlingOtherInfo>) => ({
  isSaleModes: [''],
  searchUrls: urls,
  selectCallback: ({ customerName, customerTel = '' }: CustomerPick) =>
    form.set({ customer: customerName, customerTel }),
});

export const saleModeRow = (options: SaleMode[]) =>
  ({
    kind: 'choice',
    title: '选择销售模式',
    field: 'saleMode',
    options,
    label: 'name',
    keeps: 'id',
    chips: true,
    missing: incomplete,
  }) satisfies Row<HandlingOtherInfo>;
