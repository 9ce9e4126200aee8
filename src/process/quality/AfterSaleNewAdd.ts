import { listOf } from '@/kit/listOf';
import type { Choice, FieldKey, FormItem, WorkflowTemplateField } from '@/workflow/parts';
import { CaseForm } from './CaseForm';
import { qualityProcess, type Case } from './quality';
import { isKeyProduct, optionsRequest } from './rules';

interface Customer extends Choice {
  phone?: string;
  province?: string;
  city?: string;
  county?: string;
  addressDetail?: string;
}

const bySale = '销售自行处理';

/** What the list shows of all orders of a case. */
const extras = ['extraOrder', 'extraProductBase', 'extraProductType', 'extraProductDept'] as const;

/** The form of a quality case. */
export class AfterSaleNewAdd extends CaseForm {
  protected override process = qualityProcess(this.params.templateId);
  protected override readonly longestText = 128;

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return optionsRequest(
      {
        lb_product_category: 'category',
        lb_problem: 'category',
        lb_key_products: 'category',
        wf_problem_category: 'problemCategory',
        wf_after_sales_dept: 'alone',
        wf_product_category: 'alone',
        wf_problem_level: 'later',
      },
      field,
      { templateId: this.templateId, applyType: this.params.applyType },
    );
  }

  protected override get kinds() {
    const { title = this.process.title } = this.params;
    return { ...super.kinds, wf_type: { id: this.templateId, text: title } };
  }

  protected override buildEvent(item: FormItem<Case>, form: Case, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    if (item.postLabel === 'problemDetail') item.eventBlur = () => this.redraw();
    if (item.postLabel === 'lbProductCategory') {
      item.eventBlur = (_, row) => {
        if (isKeyProduct(row) && form.expectedProcessing?.text === bySale)
          form.expectedProcessing = undefined;
        this.redraw();
      };
    }
    const hasKeyProduct = this.listBoxInfo.problemDetail?.some(isKeyProduct);
    if (item.postLabel === 'expectedProcessing' && hasKeyProduct && Array.isArray(item.data)) {
      item.data = item.data.filter(({ text }: Choice) => text !== bySale);
    }
  }

  protected override selectSingle(value: unknown, key: FieldKey<Case>, item?: FormItem) {
    const former = this.values.customerName as Customer | undefined;
    super.selectSingle(value, key, item);
    const customer = this.values.customerName as Customer | undefined;
    if (customer?.text === former?.text && customer?.id === former?.id) return;
    this.takeCustomer(customer);
    if (former) this.dropOrders();
    this.redraw();
  }

  /** They were those of the customer who was chosen before. */
  private dropOrders() {
    this.listBoxInfo.problemDetail = this.listBoxInfo.problemDetail?.map(({ lbOrder, ...problem }) => ({
      ...problem,
      ...(lbOrder && { lbOrder: { ...lbOrder, data: [] } }),
    }));
  }

  /** What is known of the customer need not be typed. */
  private takeCustomer(customer?: Customer) {
    const { phone, province, city, county, addressDetail } = customer ?? {};
    this.values.customerPhone = phone ?? '';
    this.values.customerAddress = customer && {
      province: province ?? '',
      city: city ?? '',
      county: county ?? '',
      detail: addressDetail ?? '',
    };
  }

  protected override getPostFormData() {
    const posted = super.getPostFormData();
    const orders = (this.listBoxInfo.problemDetail ?? []).flatMap(({ lbOrder }) => listOf(lbOrder?.data));
    if (!this.isLocal) {
      for (const extra of extras) posted.formData[extra] = orders.map((order) => order[extra] ?? '').join('');
    }
    return posted;
  }
}
