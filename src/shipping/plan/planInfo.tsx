import { Text } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import type { Field, FieldList } from '@/ui/Fields';
import { text } from '@/ui/text';
import type { Consignee, PlanCustomer, PlanDetailRecord, PlanFittings } from '../records';

const regionOf = ({ province, city, county }: Consignee) => [province, city, county].join('');

/** One text for all customers of a plan. */
const namesOf = (
  text: string | null | undefined,
  customers: PlanCustomer[] | null | undefined,
  nameOf: (customer: PlanCustomer) => string | null | undefined,
) =>
  text ||
  listOf(customers)
    .map((customer) => nameOf(customer) ?? '')
    .join('/');

type Customers = Pick<PlanDetailRecord, 'customer' | 'customerName' | 'secondCustomer'>;

export const customersOf = (plan: Customers) =>
  namesOf(plan.customerName, plan.customer, ({ customerName, linkman }) => customerName || linkman);

export const secondCustomersOf = (plan: Customers) =>
  namesOf(plan.secondCustomer, plan.customer, ({ secondCustomer }) => secondCustomer);

/** The fittings of a plan come as a record, or as the first of a list. */
export const fittingsOf = ({ partInfo }: PlanDetailRecord): PlanFittings => [partInfo].flat()[0] ?? {};

// The labels are as long as each other.
export const orderInfoOf = (plan: PlanDetailRecord): FieldList => [
  ['片\u2003\u2003区 ', plan.area],
  ['经\u00a0 营\u00a0部', plan.deptName],
  customersOf(plan) && ['客\u2003\u2003户', customersOf(plan)],
  secondCustomersOf(plan) && ['次\u00a0\u00a0客\u00a0\u00a0户', secondCustomersOf(plan)],
  ['装货日期', plan.loadDate],
  ['到厂时间', plan.arriveDate],
  ['找车要求', plan.findCarRemark],
  ['找车数量', plan.findCarNum],
  ['发货车辆', plan.trunkType],
  ['装货地址', plan.fromDetail],
  ['卸货地址', plan.unloadAddress],
  ['运\u2003\u2003费', plan.freightPayType],
  ['转\u00a0基\u00a0地', plan.convertBaseName || '否'],
  plan.jhdRemark && ['计划单备注', plan.jhdRemark],
];

export const totalsInfoOf = (plan: PlanDetailRecord): FieldList => [
  Number(plan.totalWeight) > 0 && ['总重量', `${plan.totalWeight} T`],
  ['总方量', `${plan.totalCube || '0'} m³`],
  ['总数量', plan.totalAmount || '0'],
  [
    '总货款',
    <Text key="fee" style={[text.value, { color: colours.red }]}>
      ￥{plan.totalGoodsFee || '0'}
    </Text>,
  ],
  ['差缺总数', plan.totalDeficiency || '0'],
];

export const consigneeOf = (consignee: Consignee): Field[] => [
  ['收\u00a0 货\u00a0人', consignee.linkman || '无'],
  ['联系电话', consignee.telphone || '无'],
  ['发\u00a0 往\u00a0地 ', regionOf(consignee)],
  ['详细地址', consignee.street || '无'],
];

export const fittingConsigneeOf = (consignee: Consignee): Field[] => [
  ['姓名', consignee.linkman],
  ['联系电话', consignee.telphone],
  ['发往地(省市区)', regionOf(consignee)],
  ['详细地址', consignee.street],
];

export const fittingLoadOf = (plan: PlanDetailRecord): Field[] => {
  const { fromDetail, jhdRemark } = fittingsOf(plan);
  return [
    ['装货日期', plan.loadDate],
    ['装货地址', fromDetail],
    ['运费方式', plan.freightPayType],
    ['备注', jhdRemark],
  ];
};
