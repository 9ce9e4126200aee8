import { getCurrentMonthFirst, today } from '@/base/tools/days';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { requireLogin } from '@/kit/requireLogin';
import { keepsUnsent, losesGoods } from '@/ui/overlay/keepsUnsent';
import { PeriodBar } from '@/ui/PeriodBar';
import type { EffectiveType } from '../types';
import { CachedGoodsRow, type CachedGoods, type PriceEdits } from './CachedGoodsRow';
import { PricedGoods, type PricedGoodsParams } from './PricedGoods';

interface ListParams extends PricedGoodsParams {
  urls?: Urls;
  /** The half of the opening stock; missing for the goods that wait for their sale data. */
  effectiveType?: EffectiveType;
  /** Nobody is asked before he leaves. */
  leavesFreely: boolean;
}

interface GoodsPage {
  list?: CachedGoods[];
  total?: number;
  submit_url?: string;
  deliver_method?: string[];
}

/** The opening stock, or the goods that wait for their sale data. */
export class ScanCacheDetailList extends PricedGoods<CachedGoods, PriceEdits, ListParams> {
  private readonly isOpening = this.params.effectiveType !== undefined;

  list = this.paged({
    query: () => ({
      searchKey: '',
      startDate: this.isOpening ? '' : getCurrentMonthFirst(true),
      endDate: this.isOpening ? '' : today(),
    }),
    load: ({ page, pagesize, searchKey, startDate, endDate }) =>
      this.api.get<GoodsPage>(this.isOpening ? 'get_qichu_url' : 'get_fdmxsmx_url', {
        type: this.params.effectiveType,
        page,
        pageSize: pagesize,
        searchString: searchKey,
        sdate: startDate,
        edate: endDate,
      }),
    onFirstFailure: 'keep',
  });

  private changeCustomer = async (row: CachedGoods) => {
    if (!(await requireLogin())) return;
    this.push('invoicingTypeSearch', {
      isSaleModes: true,
      searchUrls: this.params.urls,
      selectCallback: ({ customerId, customerName }) =>
        this.edit(row, { customer_id: customerId, customer_name: customerName }),
    });
  };

  protected override identityOf({
    qichusl,
    amount,
    benyuedj,
    xiayuedj,
    sale_price,
    allot_fee,
    owe_fee,
    customer_id,
    customer_name,
    deliver_method,
    ...goods
  }: CachedGoods) {
    return goods;
  }

  protected override send(data: CachedGoods[]) {
    const { submit_url = '' } = this.list.reply ?? {};
    return this.api.post(submit_url, { data }, { path: { type: this.params.effectiveType ?? 1 } });
  }

  protected override backPressed() {
    return (
      this.list.dataSize > 0 && !this.params.leavesFreely && keepsUnsent(this.ask, this.back, losesGoods)
    );
  }

  protected override listLook = () => ({ style: { marginTop: this.isOpening ? 10 : 0 } });

  protected override renderHeader() {
    return this.isOpening ? null : <PeriodBar period={this.list.query} onPress={this.changeDate} />;
  }

  override renderRow = (row: CachedGoods) => (
    <CachedGoodsRow
      goods={this.edited(row)}
      isOpening={this.isOpening}
      deliverMethods={listOf(this.list.reply?.deliver_method)}
      onEdit={(changes) => this.edit(row, changes)}
      onCustomer={() => void this.changeCustomer(row)}
    />
  );
}
