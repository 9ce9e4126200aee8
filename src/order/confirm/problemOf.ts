import { checkPhone } from '@/base/tools/phones';
import { listOf } from '@/kit/listOf';
import {
  isProjectInputRequired,
  isStaff,
  paysNothing,
  wantsPrices,
  type ConfirmForm,
  type OrderContext,
} from './orderForm';

type Check = [isWrong: boolean, text: string];

const isPositive = (value: unknown) => Number(value) > 0;

/** What keeps an order from being sent: the text of the first thing that is wrong. */
export function problemOf(form: ConfirmForm, order: OrderContext, projectError?: string) {
  const staff = isStaff(order);
  const { handlerVos } = form;
  const phoneProblem = problemOfPhone(form, order);
  const checks: Check[] = [
    [!Object.keys(form.address).length, '请选择收货地址'],
    [Boolean(phoneProblem), phoneProblem ?? ''],
    [staff && !handlerVos.deptName, '请选择订货部门'],
    [wantsSecondCustomer(form, order) && !form.second_customer, '请选择次客户！'],
    [!handlerVos.handler, '请选择业务经理'],
    ...(staff ? termsOf(form, order, projectError) : []),
  ];
  return checks.find(([isWrong]) => isWrong)?.[1];
}

function problemOfPhone({ party, customer_phone }: ConfirmForm, { usedPhone }: OrderContext) {
  if (party === 1 && !customer_phone) return '请输入客户联系电话';
  // Whoever was picked from the list has the phone that he has.
  return party === 1 && customer_phone !== usedPhone ? checkPhone(customer_phone) : null;
}

/** The commercial terms, which the staff fills in. */
function termsOf(form: ConfirmForm, order: OrderContext, projectError?: string): Check[] {
  const { header, info } = order;
  const { pre_payment_type, business_type, order_nature, projectinfo, lines } = form;
  const offers = (list: 'order_catergery' | 'business_type') => Boolean(info.seloption?.[list]?.length);
  const isClassified = Boolean(header.door_type) && header.door_type!.toLowerCase() !== 'p2';
  return [
    [!form.delivery_type?.id, '请选择发货类型'],
    [!form.delivery_way?.delivery_way, '请选择发货方式'],
    [!pre_payment_type?.pre_payment_type, '请选择预付款方式'],
    [!paysNothing(pre_payment_type) && !isPositive(form.pre_payment_amount), '请输入有效的预付款金额'],
    [
      wantsPrices(order, form) && !lines.every(({ ywy_endprice }) => isPositive(ywy_endprice)),
      lines.length > 1 ? '请输入每项产品的结算价' : '请输入产品结算价',
    ],
    [offers('order_catergery') && !form.order_catergery, '请选择订单类型'],
    [isClassified && offers('business_type') && !business_type, '请选择业务类型'],
    [isClassified && !order_nature, '请选择订单性质'],
    [
      isClassified && wantsNatureRemark(form) && !form.order_nature_remark,
      `请输入${order_nature?.order_nature}的备注说明`,
    ],
    [isClassified && wantsUse(form) && !form.order_used, '请选择订单用途'],
    [
      listOf(info.proInfoInputs).some(
        (input) => isProjectInputRequired(input, form) && !projectinfo[input.class_label],
      ),
      '请输入必需的工程信息',
    ],
    [Boolean(projectError), '项目序号有误，请重新填写！'],
  ];
}

/** A dealer names the one he orders for, and so does the staff for a dealer. */
export const wantsSecondCustomer = ({ party }: ConfirmForm, order: OrderContext) =>
  isStaff(order) ? party === 1 : String(order.urls.is_kefu) === '0';

/** Some natures of an order want to be explained. */
export const wantsNatureRemark = ({ order_nature }: Pick<ConfirmForm, 'order_nature'>) =>
  [2, 4].includes(Number(order_nature?.id));

/** Some kinds of business want to know what the doors are for. */
export const wantsUse = ({ business_type }: Pick<ConfirmForm, 'business_type'>) =>
  [2, 3].includes(Number(business_type?.id));
