import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkPhone } from '@/base/tools/phones';
import { listOf } from '@/kit/listOf';
import type { Row } from '@/ui/form/rows';
import { OptionText } from '@/ui/popups/MenuOption';
import { RetryView } from '@/ui/RetryView';
import {
  changePayWay,
  isProjectInputRequired,
  isSameHandler,
  isStaff,
  paysNothing,
  showsPrices,
  wantsPrices,
  wantsSecondCustomer,
  type ConfirmForm,
  type OrderContext,
} from './orderForm';
import { ProjectInfoField } from './ProjectInfoField';
import { projectNumber, type ProjectNumber } from './ProjectNumber';
import { ReceiptAddressRow } from './ReceiptAddressRow';
import type { HandlerRecord, ProjectInput, SelOption } from './records';
import { formatEndPrice } from './settlementPrice';
import { termRows } from './termRows';

/** What the rows need of their screen. */
export interface ConfirmHost {
  order: OrderContext;
  project: Pick<ProjectNumber, 'result'>;
  /** Why the service could not tell what it offers. */
  errorText?: string;
  getOrderInfo(): unknown;
  goSelectAdd(): void;
  toInputPrice(): void;
  changeProject(label: string, value: string): void;
  checkProjectXh(): unknown;
  /** Has the total worked out anew for these changes, and gives them. */
  repriced(changes: Partial<ConfirmForm>): Partial<ConfirmForm>;
  renderTopSel(): ReactNode;
  renderFacts(): ReactNode;
}

type Rows = Row<ConfirmForm>[];

const taxTypes = [
  { id: 1, name: '含税' },
  { id: 0, name: '不含税' },
];

const gap: Row<ConfirmForm> = { kind: 'own', render: () => <View style={styles.gap} /> };

/** The rows of the confirmation, from top to bottom. */
export function confirmRows(form: ConfirmForm, host: ConfirmHost): Rows {
  const { order, errorText } = host;
  const head: Rows = [
    {
      kind: 'own',
      field: 'address',
      missing: !Object.keys(form.address).length && '请选择收货地址',
      render: () => <ReceiptAddressRow address={form.address} onPress={host.goSelectAdd} />,
    },
    {
      kind: 'own',
      field: 'customer_phone',
      missing: problemOfPhone(form, order),
      render: host.renderTopSel,
    },
  ];
  if (errorText !== undefined) {
    const retry = () => <RetryView text={errorText} onRetry={() => void host.getOrderInfo()} />;
    return [...head, { kind: 'own', missing: errorText || '加载失败', render: retry }];
  }
  return [
    ...head,
    { kind: 'own', render: host.renderFacts },
    ...partnerRows(form, order),
    ...(isStaff(order) ? staffRows(form, host) : priceRows(form, host)),
    ...projectRows(form, host),
  ];
}

function problemOfPhone({ party, customer_phone }: ConfirmForm, { usedPhone }: OrderContext) {
  if (party === 1 && !customer_phone) return '请输入客户联系电话';
  // Whoever was picked from the list has the phone that he has.
  return party === 1 && customer_phone !== usedPhone ? checkPhone(customer_phone) : null;
}

function partnerRows(form: ConfirmForm, order: OrderContext): Rows {
  const { handler, deptName } = form.handlerVos;
  const lacksDept = isStaff(order) && !deptName;
  return [
    {
      kind: 'choice',
      title: '业务经理',
      field: 'handlerVos',
      options: order.info.handlerVos,
      label: 'handler',
      draw: (one: HandlerRecord) => (
        <OptionText
          text={`${one.handler ?? ''}（${one.deptName ?? ''}）`}
          numberOfLines={3}
          isCurrent={isSameHandler(one, form.handlerVos)}
        />
      ),
      filled: Boolean(handler) && !lacksDept,
      missing: lacksDept ? '请选择订货部门' : undefined,
    },
    {
      kind: 'choice',
      title: '次客户',
      field: 'second_customer',
      options: order.info.seloption?.second_customer,
      required: wantsSecondCustomer(form, order),
      missing: '请选择次客户！',
    },
  ];
}

const isPositive = (value: unknown) => Number(value) > 0;

function priceRows(form: ConfirmForm, { order, toInputPrice }: ConfirmHost): Rows {
  const { lines } = form;
  if (!showsPrices(order, form)) return [];
  return [
    {
      kind: 'pick',
      title: '结算价',
      field: 'lines',
      text: formatEndPrice(lines),
      pick: toInputPrice,
      // Dealers don't see the delivery type that wants it.
      required: isStaff(order) && wantsPrices(order, form),
      filled: lines.every(({ ywy_endprice }) => isPositive(ywy_endprice)),
      hint: '请输入结算价',
      missing: lines.length > 1 ? '请输入每项产品的结算价' : '请输入产品结算价',
    },
  ];
}

/** The commercial terms, which the staff settles. */
function staffRows(form: ConfirmForm, host: ConfirmHost): Rows {
  const { header, info } = host.order;
  const { pre_payment_type, pre_payment_amount, is_tax } = form;
  const isClassified = Boolean(header.door_type) && header.door_type!.toLowerCase() !== 'p2';
  const free = isClassified ? {} : { required: false };
  const rows = termRows(form, info.seloption, {
    pre_payment_type: {
      follows: (way: SelOption) =>
        way.id === pre_payment_type?.id ? {} : host.repriced({ ...changePayWay(form, way) }),
    },
    business_type: free,
    order_used: free,
    order_nature: free,
  });
  return [
    gap,
    rows.delivery_type,
    rows.delivery_way,
    { kind: 'date', title: '开工日期', field: 'pay_date', required: false, earliest: new Date() },
    gap,
    rows.pre_payment_type,
    {
      kind: 'number',
      title: '预付款金额',
      field: 'pre_payment_amount',
      decimals: 2,
      locked: paysNothing(pre_payment_type),
      filled: isPositive(pre_payment_amount),
      missing: '请输入有效的预付款金额',
    },
    ...priceRows(form, host),
    {
      kind: 'choice',
      title: '是否含税',
      field: 'is_tax',
      options: taxTypes,
      label: 'name',
      keeps: 'id',
      first: true,
      required: false,
      follows: (tax) => (Number(tax) === Number(is_tax) ? {} : host.repriced({ is_tax: tax })),
    },
    gap,
    rows.order_catergery,
    rows.business_type,
    rows.order_used,
    rows.order_nature,
    rows.remark,
  ];
}

/** What the service asks about the project that an order is for. Dealers may leave it open. */
function projectRows(form: ConfirmForm, host: ConfirmHost): Rows {
  const { order, project } = host;
  const inputs = listOf(order.info.proInfoInputs).filter(
    ({ class_label, class_name }) => class_label && class_name,
  );
  const problemOf = (input: ProjectInput) => {
    if (!form.projectinfo[input.class_label]) {
      return isProjectInputRequired(input, form) && '请输入必需的工程信息';
    }
    return input.class_label === projectNumber && project.result.error && '项目序号有误，请重新填写！';
  };
  return [
    { kind: 'heading', title: '工程信息', shown: inputs.length > 0 },
    ...inputs.map((input): Row<ConfirmForm> => ({
      kind: 'own',
      missing: isStaff(order) && problemOf(input),
      render: () => (
        <ProjectInfoField
          input={input}
          // The service may know a number.
          value={String(form.projectinfo[input.class_label] ?? '')}
          isRequired={isProjectInputRequired(input, form)}
          check={project.result}
          onChange={(value) => host.changeProject(input.class_label, value)}
          onLeaveNumber={host.checkProjectXh}
        />
      ),
    })),
  ];
}

const styles = StyleSheet.create({ gap: { height: 10 } });
