import { Format } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { checkPhone } from '@/base/tools/phones';
import type { CallOptions } from '@/kit/Api';
import type { Row } from '@/ui/form/rows';
import type { BatchCaseRecord, CaseUser } from '../cases/records';
import { evidenceOf, noEvidence, type Evidence } from '../evidence/evidence';
import { EvidenceSection } from '../evidence/EvidenceSection';
import { loadInTurn } from '../loadInTurn';
import { getOrderNumTotal, getOrderNumTotalBase, type AfterSaleOrderLine } from '../orders/orderLine';
import { getAccidentLevel } from '../problems/accidentLevel';
import { emptyDetail, formatDefaultTypes, getSelFaultTypes } from '../problems/problemDetail';
import { ProblemDetails, type FaultTypes, type ProblemOptions } from '../problems/ProblemDetails';
import { declaredQuantities, quantityProblem } from '../problems/quantityRules';
import { BatchDeclarationForm, type BatchDeclarationParams } from './BatchDeclarationForm';
import { isGiven, textOf } from './given';

export interface AfterSaleAddParams extends BatchDeclarationParams {
  /** In an edit: whether the user may change the orders. */
  isApplicant?: boolean;
}

interface Customer {
  customerName: string;
  [field: string]: unknown;
}

interface Declaration extends Evidence, FaultTypes {
  dept?: string;
  apply_user_name?: string;
  create_link_phone?: string;
  business_type?: string;
  customer?: Customer;
  linkPhone?: string;
  scene_user?: string;
  scene_phone?: string;
  repair_addr_province?: string;
  repair_addr_city?: string;
  repair_addr_county?: string;
  repair_addr_detail?: string;
  apply_count: string;
  estimated_loss?: string;
  apply_handle_method?: string;
  other_handle_remark?: string;
  next_check_user?: CaseUser;
  cc_user_1?: CaseUser;
  cc_user_2?: CaseUser;
  cc_user_3?: CaseUser;
  /** Of a second feedback. */
  footnote?: string;
  /** Orders of the case itself, beside those of its problems. Nobody changes them here. */
  order_info: AfterSaleOrderLine[];
  project_number?: string;
}

/** What the form offers, and the case that is edited. A second feedback offers less. */
interface Options extends ProblemOptions {
  customers?: Customer[];
  reviewers?: CaseUser[];
  ccUsers?: CaseUser[];
  handlingMethods?: string[];
  businessTypes?: string[];
  stored?: { echo_data?: BatchCaseRecord };
}

/** The applicant's office handles the case itself, so nobody has to review it. */
const handlesItself = '销售自行处理';

const today = () => Format(new Date(), 'yyyy-MM-dd');

/** An applicant declares a batch of faulty doors, edits the case, or follows up one that was handled. */
export class AfterSaleAdd extends BatchDeclarationForm<AfterSaleAddParams> {
  private readonly options = this.loads<Options>(() => loadInTurn<Options>(this.getSelectData()), {
    later: true,
  });
  protected override entry = this.options;

  private readonly details: ProblemDetails = new ProblemDetails({
    urls: this.params.urls,
    form: () => this.form,
    options: () => this.options.data!,
    picker: () => this.picker.current,
    businessType: () => this.form.values.business_type,
    customer: () => this.form.values.customer?.customerName,
    keepsOrders: this.isEdit && !this.params.isApplicant,
  });

  private readonly evidence: EvidenceSection = new EvidenceSection({
    settings: evidenceOf.declaration,
    form: () => this.form,
    upload: () => this.params.urls.upload,
    busy: this.busy,
  });

  form = this.rowForm<Declaration>(
    {
      ...noEvidence,
      faultTypes: [emptyDetail],
      apply_count: '',
      order_info: [],
      dept: this.params.userInfo.dept?.pname,
      apply_user_name: this.params.userInfo.name,
      create_link_phone: this.params.userInfo.phone,
    },
    (declaration) => [
      ...this.applicantRows(declaration),
      { kind: 'number', title: '申报总量', field: 'apply_count', maxLength: 8, unit: '樘' },
      this.details.row(),
      ...this.orderRows(declaration),
      {
        kind: 'text',
        title: '补充说明',
        field: 'footnote',
        multiline: true,
        shown: this.secondFlag,
        filled: isGiven(declaration.footnote),
      },
      ...this.evidence.rows(),
      ...this.handlingRows(declaration),
    ],
  );

  private getSelectData() {
    const questionTypeList = () => this.fetchHttpData<Options['questionTypeList']>('qualityClass');
    const products = {
      productTypeList: () => this.fetchHttpData<string[]>('productType'),
      keyProductTypeList: () => this.fetchHttpData<Options['keyProductTypeList']>('keyProductType'),
    };
    const stored = this.isEdit && {
      stored: () =>
        this.fetchHttpData<{ echo_data?: BatchCaseRecord }>('editEcho', {
          query: { applyid: this.rowData?.apply_id },
        }),
    };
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
    const stored = this.options.data?.stored?.echo_data;
    if (stored) this.form.fill(this.storedValues(stored));
  }

  private storedValues(stored: BatchCaseRecord): Partial<Declaration> {
    const { userInfo } = this.params;
    const [cc_user_1, cc_user_2, cc_user_3] = stored.cc_user ?? [];
    return {
      ...this.storedFeedback(stored),
      // Whoever corrects a case in place of its applicant leaves him his name.
      dept: stored.dept || userInfo.dept?.pname,
      apply_user_name: stored.apply_user_name || userInfo.name,
      create_link_phone: stored.create_link_phone,
      business_type: stored.business_type,
      customer: stored.customer ? { customerName: stored.customer } : undefined,
      linkPhone: stored.customer_link_phone,
      scene_user: stored.scene_user,
      scene_phone: stored.scene_phone,
      repair_addr_province: stored.repair_addr_province,
      repair_addr_city: stored.repair_addr_city,
      repair_addr_county: stored.repair_addr_county,
      repair_addr_detail: stored.repair_addr_detail,
      estimated_loss: textOf(stored.estimated_loss),
      apply_handle_method: stored.apply_handle_method,
      other_handle_remark: stored.other_handle_remark,
      next_check_user: stored.next_check_user ?? undefined,
      cc_user_1,
      cc_user_2,
      cc_user_3,
      project_number: stored.project_number,
    };
  }

  /** What the first and the second feedback both have, each in fields of its own. */
  private storedFeedback(stored: BatchCaseRecord) {
    const feedback = this.secondFlag
      ? {
          count: stored.second_apply_count,
          details: stored.second_class_info,
          images: stored.second_images,
          video: stored.second_videos,
          footnote: stored.second_footnote,
          orders: stored.second_order_info,
        }
      : {
          count: stored.apply_count,
          details: stored.detailsOfQualityProblems,
          images: stored.images,
          video: stored.videos,
          footnote: stored.footnote,
          orders: stored.order_info,
        };
    return {
      apply_count: textOf(feedback.count),
      faultTypes: formatDefaultTypes(feedback.details),
      zl_image: feedback.images ?? [],
      videoUri: feedback.video ?? '',
      footnote: feedback.footnote,
      order_info: feedback.orders ?? [],
    };
  }

  private applicantRows(declaration: Declaration): Row<Declaration>[] {
    const { dept, apply_user_name, business_type, linkPhone, scene_user, scene_phone } = declaration;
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
        filled: isGiven(business_type),
        shown,
      },
      {
        kind: 'choice',
        title: '客户姓名',
        field: 'customer',
        options: customers,
        label: 'customerName',
        shown,
      },
      {
        kind: 'text',
        title: '客户电话',
        field: 'linkPhone',
        keyboard: 'phone-pad',
        filled: isGiven(linkPhone),
        shown,
      },
      { kind: 'text', title: '现场联系人', field: 'scene_user', filled: isGiven(scene_user), shown },
      {
        kind: 'text',
        title: '现场联系人电话',
        field: 'scene_phone',
        keyboard: 'phone-pad',
        filled: isGiven(scene_phone),
        wrong: checkPhone(scene_phone) && '输入的现场联系人电话不符合规范！',
        shown,
      },
      {
        kind: 'region',
        title: '客户地址',
        field: ['repair_addr_province', 'repair_addr_city', 'repair_addr_county'],
        required: false,
        shown,
      },
      { kind: 'text', title: '详细地址', field: 'repair_addr_detail', required: false, shown },
    ];
  }

  private orderRows({ order_info }: Declaration): Row<Declaration>[] {
    const shown = order_info.length > 0;
    return [
      { kind: 'show', title: '订单总量', text: getOrderNumTotal(order_info), shown },
      { kind: 'show', title: '制造部数量', text: getOrderNumTotalBase(order_info), shown },
    ];
  }

  private handlingRows(declaration: Declaration): Row<Declaration>[] {
    const { apply_handle_method, project_number } = declaration;
    const shown = !this.secondFlag;
    const { handlingMethods, reviewers, ccUsers } = this.options.data ?? {};
    const copies = { kind: 'choice', options: ccUsers, label: 'username', shown } as const;
    return [
      { kind: 'number', title: '预估损失', field: 'estimated_loss', decimals: 2, unit: '元', shown },
      { kind: 'show', title: '质量事故等级', text: this.getAccidentLevel(declaration), shown },
      {
        kind: 'choice',
        title: '期望现场处理方式',
        field: 'apply_handle_method',
        options: handlingMethods,
        follows: () => ({ other_handle_remark: '' }),
        shown,
      },
      { kind: 'text', title: '其它处理', field: 'other_handle_remark', required: false, shown },
      {
        kind: 'choice',
        title: '审核人',
        field: 'next_check_user',
        options: reviewers,
        label: 'username',
        shown: shown && apply_handle_method !== handlesItself,
      },
      { ...copies, title: '抄送人员1', field: 'cc_user_1' },
      { ...copies, title: '抄送人员2 (选填)', field: 'cc_user_2', required: false },
      { ...copies, title: '抄送人员3 (选填)', field: 'cc_user_3', required: false },
      { kind: 'show', title: '项目序号', text: project_number, shown: shown && isDataValid(project_number) },
    ];
  }

  private getAccidentLevel({ estimated_loss, business_type }: Declaration) {
    return business_type ? getAccidentLevel(estimated_loss, business_type) : '无';
  }

  protected override becomeSecond() {
    this.form.set({ customer: undefined });
  }

  protected override doSumbit = () => {
    const { apply_count, faultTypes, business_type } = this.form.values;
    const tip =
      !this.form.problem && quantityProblem(apply_count, faultTypes, business_type, declaredQuantities);
    return tip ? this.inform({ text: tip, ok: '关闭' }) : this.submit();
  };

  private submit = this.sends(this.form, {
    wait: '正在提交…',
    upload: this.evidence.postVideo,
    send: () => this.postCase(this.secondFlag ? this.feedbackBody() : this.declarationBody()),
    ...this.refusals,
    then: this.saved,
  });

  private declarationBody() {
    const { values } = this.form;
    const { next_check_user, cc_user_1, cc_user_2, cc_user_3 } = values;
    return {
      apply_type: this.params.doortype,
      applyid: this.rowData?.apply_id,
      createdate: today(),
      business_type: values.business_type,
      dept: values.dept,
      apply_user_name: values.apply_user_name,
      create_link_phone: values.create_link_phone,
      customer: { ...values.customer, linkPhone: values.linkPhone },
      scene_user: values.scene_user,
      scene_phone: values.scene_phone,
      repair_addr_province: values.repair_addr_province ?? '',
      repair_addr_city: values.repair_addr_city ?? '',
      repair_addr_county: values.repair_addr_county ?? '',
      repair_addr_detail: values.repair_addr_detail ?? '',
      product_type: '',
      class_info: [],
      ...this.feedback(),
      footnote: '',
      estimated_loss: values.estimated_loss,
      accident_level: this.getAccidentLevel(values),
      apply_handle_method: values.apply_handle_method,
      other_handle_remark: values.other_handle_remark ?? '',
      next_check_user: values.apply_handle_method === handlesItself ? null : next_check_user,
      cc_user: [cc_user_1, cc_user_2, cc_user_3].filter((user) => user?.username),
    };
  }

  private feedbackBody() {
    const { apply_id, step_id } = this.rowData ?? {};
    return {
      apply_type: this.params.doortype,
      apply_id,
      applyid: apply_id,
      step_id,
      ...this.feedback(),
      footnote: this.form.values.footnote,
    };
  }

  private feedback() {
    const { apply_count, faultTypes, zl_image, videoUri, order_info } = this.form.values;
    return {
      apply_count,
      detailsOfQualityProblems: getSelFaultTypes(faultTypes),
      images: zl_image,
      videos: videoUri,
      order_info,
    };
  }
}
