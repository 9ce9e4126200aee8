import { today } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import { loadInTurn } from '@/kit/loadInTurn';
import { wholeNumber } from '@/kit/money';
import type { Row } from '@/ui/form/rows';
import type { BatchCaseRecord, CaseUser } from '../cases/records';
import { evidenceOf } from '../evidence/evidence';
import { OrderBlock } from '../orders/OrderBlock';
import { afterCustomer, getOrderNumTotal, getOrderNumTotalBase } from '../orders/orderLine';
import { getOlderAccidentLevel } from '../problems/accidentLevel';
import {
  emptyDeclaration,
  handlingRows,
  siteRows,
  storedDeclaration,
  type BatchDeclaration,
} from './batchDeclaration';
import { BatchDeclarationForm } from './BatchDeclarationForm';

interface Customer {
  customerName: string;
  province?: string;
  city?: string;
  county?: string;
  addressDetail?: string;
  [field: string]: unknown;
}

interface OlderDeclaration extends BatchDeclaration {
  customer?: Customer;
  /** The problems as texts. */
  class_info: string[];
  projectNumber?: string;
  managerSupplement?: string;
}

/** A case as this form knows it. */
interface OlderCase extends Omit<BatchCaseRecord, 'second_class_info'> {
  customer_addr_province?: string;
  customer_addr_city?: string;
  customer_addr_county?: string;
  customer_addr_detail?: string;
  class_info?: string[] | null;
  second_class_info?: string[] | null;
  manager_supplement?: string;
}

interface Options {
  customers?: Customer[];
  reviewers?: CaseUser[];
  handlingMethods?: string[];
  stored?: OlderCase;
}

/** The form that `AfterSaleAdd` replaced. Problems and evidence come with a stored case and stay as they are. */
export class AfterSaleAddOld extends BatchDeclarationForm {
  private readonly options = this.loads<Options>(() => loadInTurn<Options>(this.getSelectData()));
  protected override entry = this.options;
  private readonly evidence = this.evidenceSection(
    evidenceOf.olderDeclaration,
    () => this.params.urls.upload,
  );

  protected override form = this.rowForm<OlderDeclaration>(
    {
      ...emptyDeclaration,
      class_info: [],
      customer: this.rowData?.customer ? { customerName: this.rowData.customer } : undefined,
    },
    (declaration) => {
      const shown = !this.secondFlag;
      const { order_info, estimated_loss } = declaration;
      const { handlingMethods, reviewers } = this.options.data ?? {};
      return [
        ...this.customerRows(declaration),
        ...siteRows(declaration, { shown, address: ['维修地址', '维修详细地址'] }),
        this.orderRow(declaration),
        { kind: 'show', title: '订单总量', text: getOrderNumTotal(order_info) },
        { kind: 'show', title: '制造部数量', text: getOrderNumTotalBase(order_info) },
        { kind: 'number', title: '申报数量', field: 'apply_count', unit: '樘' },
        ...problemRows(declaration),
        { kind: 'text', title: '质量问题描述', field: 'footnote', multiline: true },
        ...this.evidence.rows(),
        ...handlingRows({
          shown,
          level: getOlderAccidentLevel(estimated_loss),
          methods: handlingMethods,
          reviewers,
        }),
        { kind: 'text', title: '项目序号', field: 'projectNumber', required: false, shown },
        {
          kind: 'text',
          title: '业务主管补充意见',
          field: 'managerSupplement',
          multiline: true,
          required: false,
          shown,
        },
      ];
    },
  );

  private getSelectData() {
    const stored = this.isEdit && { stored: () => this.editEcho<OlderCase>() };
    if (this.secondFlag) return { ...stored };
    return {
      customers: () => this.api.get<Customer[]>('customer'),
      reviewers: () => this.api.get<CaseUser[]>('getRoleUsers'),
      handlingMethods: () => this.api.get<string[]>('chuliWay'),
      ...stored,
    };
  }

  protected override opened() {
    const stored = this.options.data?.stored;
    if (!stored) return;
    const { secondFlag } = this;
    this.form.fill({
      ...storedDeclaration(stored, secondFlag),
      class_info: listOf(secondFlag ? stored.second_class_info : stored.class_info),
      customer: {
        customerName: stored.customer ?? '',
        province: stored.customer_addr_province,
        city: stored.customer_addr_city,
        county: stored.customer_addr_county,
        addressDetail: stored.customer_addr_detail,
      },
      projectNumber: stored.project_number,
      managerSupplement: stored.manager_supplement,
    });
  }

  private customerRows({
    customer = { customerName: '' },
    order_info,
  }: OlderDeclaration): Row<OlderDeclaration>[] {
    const shown = !this.secondFlag;
    const { province = '', city = '', county = '', addressDetail } = customer;
    return [
      { kind: 'show', title: '日期', text: today(), shown },
      { kind: 'show', title: '部门', text: this.params.userInfo.dept?.name, shown },
      {
        kind: 'choice',
        title: '客户姓名',
        field: 'customer',
        options: this.options.data?.customers,
        label: 'customerName',
        follows: (chosen) => ({ order_info: afterCustomer(order_info, customer, chosen) }),
        shown,
      },
      { kind: 'show', title: '客户地址', text: province + city + county, shown },
      { kind: 'show', title: '详细地址', text: addressDetail, shown },
    ];
  }

  private orderRow({ order_info, customer }: OlderDeclaration): Row<OlderDeclaration> {
    return {
      kind: 'own',
      field: 'order_info',
      missing: !order_info.length && '请选择订单',
      render: () => (
        <OrderBlock
          urls={this.params.urls}
          customer={customer?.customerName}
          lines={order_info}
          change={(lines) => this.form.set({ order_info: lines })}
        />
      ),
    };
  }

  protected override doSumbit = () => {
    const { apply_count, order_info } = this.form.values;
    const exceeds = wholeNumber(apply_count) > getOrderNumTotal(order_info);
    return !this.form.problem && exceeds
      ? this.inform({
          text: '申报数量不能大于订单数量,请在订单中选择与申报产品相关的订单',
          ok: '关闭',
        })
      : this.submit();
  };

  private submit = this.sends(this.form, { ...this.post, upload: this.evidence.postVideo });

  protected override secondBody() {
    return { class_info: this.form.values.class_info };
  }

  protected override firstBody() {
    const { values } = this.form;
    return {
      ...this.secondBody(),
      customer: values.customer,
      footnote: values.footnote,
      accident_level: getOlderAccidentLevel(values.estimated_loss),
      projectNumber: values.projectNumber,
      managerSupplement: values.managerSupplement,
    };
  }
}

/** Nobody chooses a problem here, but there must be one. */
const problemRows = ({ class_info }: OlderDeclaration): Row<OlderDeclaration>[] => [
  ...(class_info.length ? class_info : ['无']).map((text): Row<OlderDeclaration> => ({
    kind: 'show',
    title: '质量问题（可多选）',
    text,
  })),
  {
    kind: 'own',
    field: 'class_info',
    missing: !class_info.length && '请选择第1个质量问题！',
    render: () => null,
  },
];
