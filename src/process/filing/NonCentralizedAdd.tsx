import { isDataValid } from '@/base/isDataValid';
import { failure, pending, type Pending } from '@/base/outcome';
import { leadingNumber } from '@/kit/money';
import { WorkflowApplyForm, type BoxRow, type FormItem } from '@/workflow/parts';
import {
  calcContractAmount,
  calcIntermediaryFeeAmount,
  calcIntermediaryFeeAmountTotal,
  isSameAmount,
} from './amounts';
import { filing, type Filing, type Product } from './filing';
import { conditionViews, resultColor, standards } from './results';

type Item = FormItem<Filing>;

type Standards = Pick<Product, 'lbYesOrNoSalesPrice' | 'lbYesOrNoGrossMargin'>;

const conditions = ['wfCondition1', 'wfCondition2', 'wfCondition3', 'wfFilingStatus'] as const;
type Conditions = Pick<Filing, (typeof conditions)[number]>;

/** What the check of a price goes by, beside the business area. */
const priceBasis = [
  'lbContractQuantity',
  'lbGuidingPrice',
  'lbSalesUnitPrice',
  'lbFreightEstimation',
  'lbInstallationCostEstimation',
  'lbTaxEstimation',
  'lbOtherEstimation',
  'lbGrossMargin',
] as const;

/** Costs that must be estimated where the contract includes them. */
const estimates: Record<string, 'wfIsInvoiced' | 'wfIsIncludeInstallation' | 'wfIncludeShippingCosts'> = {
  lbTaxEstimation: 'wfIsInvoiced',
  lbInstallationCostEstimation: 'wfIsIncludeInstallation',
  lbFreightEstimation: 'wfIncludeShippingCosts',
};

const addedUp = ['lbSalesUnitPrice', 'lbContractQuantity', 'lbIntermediaryFeeStandard'];
const pricing = new Set<string>([...priceBasis, ...addedUp]);
const totals = new Set(['wfTotalGrossProfit', 'wfContractAmount', 'wfIntermediaryFee']);
/** They fall below 0 where something is sold at a loss. */
const gains = new Set(['wfTotalGrossProfit', 'lbGrossMargin']);

/** The form of a filing. What is filled in is tested by the service at once: each price, and the filing as a whole. */
export class NonCentralizedAdd extends WorkflowApplyForm<Filing> {
  protected override process = filing;

  protected override buildEvent(item: Item, form: Filing, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    const key = String(item.postLabel);
    item.renderView = conditionViews[key];
    item.signed = gains.has(key);
    if (totals.has(key)) item.onBlur = () => void this.calcFilingStatus();
    if (key === 'wfBusinessArea') item.onBlur = () => void this.checkAgain(item, [...this.products]);
    if (key === 'lbProductList') {
      item.eventBlur = () => {
        this.addUp();
        void this.calcFilingStatus();
      };
    }
    if (pricing.has(key)) item.eventBlur = (_, row) => void this.checkAgain(item, [row]);
    if (totals.has(key) || pricing.has(key)) item.onFocus = () => this.expect('conditions');
    if (addedUp.includes(key)) item.onBoxChange = () => this.addUp();

    const cost = estimates[key];
    if (cost) item.notRequired = form[cost]?.text !== '是';
    if (standards.includes(key)) {
      item.checkIsHidden = (_, cell) => {
        cell!.valueColor = resultColor(cell!.content);
        return false;
      };
    }
    if (key === 'lbGrossMargin') {
      item.checkIsHidden = (row, cell) => {
        cell!.notRequired = isDataValid(row?.lbGuidingPrice);
        return false;
      };
    }
  }

  private get products() {
    return this.listBoxInfo.lbProductList ?? [];
  }

  /** Amounts follow what is typed. */
  private addUp() {
    const { products } = this;
    for (const one of products) one.lbIntermediaryFeeAmount = calcIntermediaryFeeAmount(one);
    this.form.wfContractAmount = calcContractAmount(products);
    this.form.wfIntermediaryFee = calcIntermediaryFeeAmountTotal(products);
    this.redraw();
  }

  /** The prices of these products, then the conditions, which go by them. */
  private async checkAgain(item: Item, products: BoxRow<Filing>[]) {
    this.expect('conditions');
    if (isDataValid(this.form.wfBusinessArea)) {
      for (const one of products) await this.calcYesOrNoSalesPrice(item, one);
    } else this.tell('请先选择"申请人所在业务区域"');
    await this.calcFilingStatus();
  }

  /** Whether price and margin of a product meet the standard. The field that was changed knows who tells so. */
  private calcYesOrNoSalesPrice(item: Item, product: Product) {
    const basis = priceBasis.map((key) => [key, leadingNumber(product[key]) || null]);
    const data = { wfBusinessArea: this.form.wfBusinessArea, ...Object.fromEntries(basis) };
    return this.derive(
      'price',
      () => this.calculate<Standards>(item.fieldLabel, data, '计算失败：'),
      (found) => {
        product.lbYesOrNoSalesPrice = found?.lbYesOrNoSalesPrice || '';
        product.lbYesOrNoGrossMargin = found?.lbYesOrNoGrossMargin || '';
      },
      { of: product },
    );
  }

  /** Whether the filing meets the conditions, and what its status is by that. */
  private async calcFilingStatus() {
    const { formData: form } = this.getPostFormData();
    const isKnown = await this.derive(
      'conditions',
      () => this.calculate<Conditions>('lb_product_list', { form }, '条件标准计算失败：'),
      (found) => this.takeConditions(found),
    );
    if (!isKnown) this.takeConditions();
  }

  private takeConditions(found?: Conditions | null) {
    for (const key of conditions) this.form[key] = found?.[key] || '';
    this.redraw();
  }

  /** Asks the address that a field names for when it was left. */
  private calculate<Reply>(
    fieldLabel: string | undefined,
    data: object,
    failed: string,
  ): Pending<Reply | null> {
    return pending(async () => {
      const { lostFocus } = this.eventsOf({ fieldLabel });
      if (!lostFocus) return failure(`${failed}未配置计算地址`);
      const reply = await this.api.post<Reply | null>(lostFocus, { data });
      return reply.ok ? reply : failure(failed + reply.text, reply);
    });
  }

  protected override whyNotYet(failed?: string) {
    return failed === undefined
      ? '正在计算条件标准，请稍候再点击保存！'
      : '计算条件标准失败，请修改相关选项后再试！';
  }

  protected override otherItemCheck({ wfContractAmount, wfIntermediaryFee }: Filing) {
    const { products } = this;
    const problem =
      (!isSameAmount(wfContractAmount, calcContractAmount(products)) &&
        '业务合同金额前后不一致，请修改产品销售单价') ||
      (!isSameAmount(wfIntermediaryFee, calcIntermediaryFeeAmountTotal(products)) &&
        '居间费金额前后不一致，请修改产品居间费标准、合同量');
    if (problem) this.tell(problem);
    return !problem;
  }
}
