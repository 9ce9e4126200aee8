import type { Row } from '@/ui/form/rows';
import type { Consignee } from '../records';

/** Who receives the goods at one place, and where that is. */
export const consigneeRows = (required: boolean): Row<Consignee>[] => [
  { kind: 'text', title: '姓名', field: 'linkman', hint: '输入客户姓名', required },
  {
    kind: 'text',
    title: '电话',
    field: 'telphone',
    hint: '输入电话号码',
    keyboard: 'phone-pad',
    maxLength: 11,
    required,
  },
  {
    kind: 'region',
    title: '省/市/区',
    field: ['province', 'city', 'county'],
    hint: '选择省/市/区',
    required: false,
  },
  {
    kind: 'text',
    title: '详细地址',
    field: 'street',
    hint: '详细地址如街道门牌等',
    missing: '请输入详细地址',
    multiline: true,
    required,
  },
];
