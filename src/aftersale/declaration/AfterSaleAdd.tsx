import { isDataValid } from '@/base/isDataValid';
import { today } from '@/base/tools/days';
import type { CallOptions } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { loadInTurn } from '@/kit/loadInTurn';
import type { Row } from '@/ui/form/rows';
import type { BatchCaseRecord, CaseUser } from '../cases/records';
import { evidenceOf } from '../evidence/evidence';
import { afterCustomer, getOrderNumTotal, getOrderNumTotalBase } from '../orders/orderLine';
import { getAccidentLevel } from '../problems/accidentLevel';
import { emptyDetail, formatDefaultTypes, getSelFaultTypes } from '../problems/problemDetail';
import { ProblemDetails, type FaultTypes, type ProblemOptions } from '../problems/ProblemDetails';
import { declaredQuantities, quantityProblem } from '../problems/quantityRules';
import {
  emptyDeclaration,
  handlingRows,
  siteRows,
  storedDeclaration,
  type BatchDeclaration,
} from './batchDeclaration';
import { BatchDeclarationForm, type BatchDeclarationParams } from './BatchDeclarationForm';

export interface AfterSaleAddParams extends BatchDeclarationParams {
  /** In an edit: whether the user may change the orders. */
  isApplicant?: boolean;
}

interface Customer {
  customerName: string;
  [field: string]: unknown;
}

interface Declaration extends BatchDeclaration, FaultTypes {
  dept?: string;
  apply_user_name?: string;
  create_link_phone?: string;
  business_type?: string;
  customer?: Customer;
  linkPhone?: string;
  cc_user_1?: CaseUser;
  cc_user_2?: CaseUser;
  cc_user_3?: CaseUser;
  project_number?: string;
}

/** What the form offers, and the case that is edited. A second feedback offers less. */
interface Options extends ProblemOptions {
  customers?: Customer[];
  reviewers?: CaseUser[];
  ccUsers?: CaseUser[];
  handlingMethods?: string[];
  businessTypes?: string[];
  stored?: BatchCaseRecord;
}

/** The applicant's office handles the case itself, so nobody has to review it. */
const handlesItself = '销售自行处理';

/** An applicant declares a batch of faulty doors, edits the case, or follows up one that was handled. */
export class AfterSaleAdd extends BatchDeclarationForm<AfterSaleAddParams> {
  private readonly options = this.loads<Options>(() => loadInTurn<Options>(this.getSelectData()));
  protected override entry = this.options;
  private readonly evidence = this.evidenceSection(evidenceOf.declaration, () => this.params.urls.upload);

  private readonly keepsOrders = this.isEdit && !this.params.isApplicant;
  private readonly details: ProblemDetails = new ProblemDetails({
    urls: this.params.urls,
    form: () => this.form,
    options: () => this.options.data!,
    picker: () => this.picker.current,
    businessType: () => this.form.values.business_type,
    customer: () => this.form.values.customer?.customerName,
    keepsOrders: this.keepsOrders,
  });

  protected override form = this.rowForm<Declaration>(
    {
      ...emptyDeclaration,
      faultTypes: [emptyDetail],
      dept: this.params.userInfo.dept?.pname,
      apply_user_name: this.params.userInfo.name,
      create_link_phone: this.params.userInfo.phone,
    },
    (declaration) => {
      const shown = !this.secondFlag;
      const { apply_handle_method, project_number } = declaration;
      const { handlingMethods, reviewers } = this.options.data ?? {};
      return [
        ...this.applicantRows(declaration),
        ...siteRows(declaration, { shown, address: ['客户地址', '详细地址'], freeAddress: true }),
        { kind: 'number', title: '申报总量', field: 'apply_count', maxLength: 8, unit: '樘' },
        this.details.row(),
        ...ownOrderRows(declaration),
        { kind: 'text', title: '补充说明', field: 'footnote', multiline: true, shown: !shown },
        ...this.evidence.rows(),
        ...handlingRows({
          shown,
          level: this.levelOf(declaration),
          methods: handlingMethods,
          reviewers,
          noReview: apply_handle_method === handlesItself,
        }),
        ...this.copyRows(),
        {
          kind: 'show',
          title: '项目序号',
          text: project_number,
          shown: shown && isDataValid(project_number),
        },
      ];
    },
  );

  private getSelectData() {
    const questionTypeList = () => this.fetchHttpData<Options['questionTypeList']>('qualityClass');
    const products = {
      productTypeList: () => this.fetchHttpData<string[]>('productType'),
      keyProductTypeList: () => this.fetchHttpData<Options['keyProductTypeList']>('keyProductType'),
    };
    const { doortype } = this.params;
    const stored = this.isEdit && { stored: () => this.editEcho<BatchCaseRecord>({ applyType: doortype }) };
    if (this.secondFlag) return { questionTypeList, ...products, ...stored };
    return {
      customers: () => this.fetchHttpData<Customer[]>('customer'),
      questionTypeList,
      reviewers: () => this.fetchHttpData<CaseUser[]>('getRoleUsers', { path: { roleid: 3 } }),
      ccUsers: () => this.fetchHttpData<CaseUser[]>('getRoleUsers'),
      handlingMethods: () => this.fetchHttpData<string[]>('chuliWay'),
      businessTypes: () => this.fetchHttpData<string[]>('businessType'),
      ...products,
      ...stored,
    };
  }

  private fetchHttpData<T>(endpoint: string, options?: CallOptions) {
    return this.api.get<T | null>(endpoint, { applyType: this.params.doortype }, options);
  }

  protected override opened() {
    const stored = this.options.data?.stored;
    if (stored) this.form.fill(this.storedValues(stored));
  }

  private storedValues(stored: BatchCaseRecord): Partial<Declaration> {
    const { userInfo } = this.params;
    const { secondFlag } = this;
    const [cc_user_1, cc_user_2, cc_user_3] = listOf(stored.cc_user);
    return {
      ...storedDeclaration(stored, secondFlag),
      faultTypes: formatDefaultTypes(secondFlag ? stored.second_class_info : stored.detailsOfQualityProblems),
      // Whoever corrects a case in place of its applicant leaves him his name.
      dept: stored.dept || userInfo.dept?.pname,
      apply_user_name: stored.apply_user_name || userInfo.name,
      create_link_phone: stored.create_link_phone,
      business_type: stored.business_type,
      customer: stored.customer ? { customerName: stored.customer } : undefined,
      linkPhone: stored.customer_link_phone,
      cc_user_1,
      cc_user_2,
      cc_user_3,
      project_number: stored.project_number,
    };
  }

  private applicantRows({ dept, apply_user_name, customer, faultTypes }: Declaration): Row<Declaration>[] {
    const shown = !this.secondFlag;
    const { businessTypes, customers } = this.options.data ?? {};
    return [
      { kind: 'show', title: '日期', text: today(), shown },
      { kind: 'show', title: '部门', text: dept, shown },
      { kind: 'show', title: '申请人', text: apply_user_name, shown },
      { kind: 'text', title: '申请人电话', field: 'create_link_phone', keyboard: 'phone-pad', shown },
      {
        kind: 'choice',
        title: '业务性质',
        field: 'business_type',
        options: businessTypes,
        chips: true,
        shown,
      },
      {
        kind: 'choice',
        title: '客户姓名',
        field: 'customer',
        options: customers,
        label: 'customerName',
        follows: (chosen) =>
          this.keepsOrders
            ? {}
            : {
                faultTypes: faultTypes.map((detail) => ({
                  ...detail,
                  selectOrderList: afterCustomer(detail.selectOrderList, customer, chosen),
                })),
              },
        shown,
      },
      { kind: 'text', title: '客户电话', field: 'linkPhone', keyboard: 'phone-pad', shown },
    ];
  }

  private copyRows(): Row<Declaration>[] {
    const copy = {
      kind: 'choice',
      hint: '请选择抄送人员',
      options: this.options.data?.ccUsers,
      label: 'username',
      shown: !this.secondFlag,
    } as const;
    return [
      { ...copy, title: '抄送人员1', field: 'cc_user_1' },
      { ...copy, title: '抄送人员2 (选填)', field: 'cc_user_2', required: false },
      { ...copy, title: '抄送人员3 (选填)', field: 'cc_user_3', required: false },
    ];
  }

  private levelOf({ estimated_loss, business_type }: Declaration) {
    return business_type ? getAccidentLevel(estimated_loss, business_type) : '无';
  }

  protected override doSumbit = () => {
    const { apply_count, faultTypes, business_type } = this.form.values;
    const tip =
      !this.form.problem && quantityProblem(apply_count, faultTypes, business_type, declaredQuantities);
    return tip ? this.inform({ text: tip, ok: '关闭' }) : this.submit();
  };

  private submit = this.sends(this.form, { ...this.post, upload: this.evidence.postVideo });

  protected override secondBody() {
    return { detailsOfQualityProblems: getSelFaultTypes(this.form.values.faultTypes) };
  }

  protected override firstBody() {
    const { values } = this.form;
    const { cc_user_1, cc_user_2, cc_user_3 } = values;
    return {
      ...this.secondBody(),
      business_type: values.business_type,
      dept: values.dept,
      apply_user_name: values.apply_user_name,
      create_link_phone: values.create_link_phone,
      customer: { ...values.customer, linkPhone: values.linkPhone },
      product_type: '',
      class_info: [],
      footnote: '',
      accident_level: this.levelOf(values),
      next_check_user: values.apply_handle_method === handlesItself ? null : values.next_check_user,
      cc_user: [cc_user_1, cc_user_2, cc_user_3].filter((user) => user?.username),
    };
  }
}

/** Orders of the case itself, beside those of its problems. */
const ownOrderRows = ({ order_info }: Declaration): Row<Declaration>[] => {
  const shown = order_info.length > 0;
  return [
    { kind: 'show', title: '订单总量', text: getOrderNumTotal(order_info), shown },
    { kind: 'show', title: '制造部数量', text: getOrderNumTotalBase(order_info), shown },
  ];
};
