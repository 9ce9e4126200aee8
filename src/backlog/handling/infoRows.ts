import type { Urls } from '@/base/records';
import type { CustomerPick } from '@/stock/parts';
import type { Form } from '@/kit/Form';
import type { Row } from '@/ui/form/rows';
import type { HandlingOtherInfo, SaleMode } from './handling';

const missing = '请录入完整信息';

/** The rows that the form and the panel beside the scans have in common. Some of their words differ. */
export const infoRows = (saleModes: SaleMode[], pickCustomer: () => void) =>
  ({
    customer: {
      kind: 'pick',
      title: '客户姓名',
      field: 'customer',
      hint: '请选择客户姓名',
      missing,
      pick: pickCustomer,
    },
    reason: {
      kind: 'text',
      title: '处理原因',
      field: 'clReason',
      hint: '请输入处理原因',
      missing,
      maxLength: 100,
      multiline: true,
    },
    saleMode: {
      kind: 'choice',
      title: '选择销售模式',
      field: 'saleMode',
      options: saleModes,
      label: 'name',
      keeps: 'id',
      chips: true,
      missing,
    },
    handler: {
      kind: 'text',
      title: '经手人',
      field: 'hander',
      hint: '请输入经手人',
      missing,
      maxLength: 100,
    },
    remark: {
      kind: 'text',
      title: '备注',
      field: 'remark',
      hint: '输入备注信息（选填）',
      required: false,
      maxLength: 100,
    },
  }) as const satisfies Record<string, Row<HandlingOtherInfo>>;

/** The parameters of the screen that picks the customer: his phone comes with him. */
export const customerSearch = (urls: Urls | undefined, form: Form<HandlingOtherInfo>) => ({
  isSaleModes: [''],
  searchUrls: urls,
  selectCallback: ({ customerName, customerTel = '' }: CustomerPick) =>
    form.set({ customer: customerName, customerTel }),
});
