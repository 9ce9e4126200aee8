import { Keyboard } from 'react-native';
import { getCurrentMonthFirst } from '@/base/tools/days';
import { Format } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { Choice } from '@/kit/Choice';
import { FootBar } from '@/ui/FootBar';
import { PeriodBar } from '@/ui/PeriodBar';
import { FootButton } from '@/ui/press/FootButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { EffectiveType } from '../contract';
import { keepsUnsent } from '../keepsUnsent';
import { requireLogin } from '../requireLogin';
import { CachedGoodsRow, type CachedGoods, type PriceEdits } from './CachedGoodsRow';

interface ListParams {
  urls?: Urls;
  /** The half of the opening stock; missing for the goods that wait for their sale data. */
  effectiveType?: EffectiveType;
  /** How many barcodes of this half are on the phone and not submitted yet. */
  scans: number;
  /** Nobody is asked before he leaves. */
  leavesFreely: boolean;
}

interface GoodsPage {
  list?: CachedGoods[];
  total?: number;
  submit_url?: string;
  deliver_method?: string[];
}

/** Goods with prices to fill in. What was typed stays over searches and reloads, until it is saved. */
export class ScanCacheDetailList extends ListScreen<CachedGoods, ListParams> {
  private readonly isOpening = this.params.effectiveType !== undefined;
  /** No field tells two rows apart for sure. What was saved comes back as another row. */
  private readonly typed = this.uses(new Choice<CachedGoods, PriceEdits>(JSON.stringify));

  list = this.paged({
    query: {
      searchKey: '',
      startDate: this.isOpening ? '' : getCurrentMonthFirst(true),
      endDate: this.isOpening ? '' : Format(new Date(), 'yyyy-MM-dd'),
    },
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
  protected override searchWait = '搜索中...';

  private changeCustomer = async (row: CachedGoods) => {
    if (!(await requireLogin())) return;
    this.push('invoicingTypeSearch', {
      isSaleModes: true,
      searchUrls: this.params.urls,
      selectCallback: ({ customerId, customerName }) =>
        this.typed.edit(row, { customer_id: customerId, customer_name: customerName }),
    });
  };

  private save = async () => {
    Keyboard.dismiss();
    if (!(await requireLogin())) return;
    const { rows, reply } = this.list;
    if (rows.length && this.params.scans > 0) {
      return void this.inform('有未提交的扫码数据，请先提交扫码数据!');
    }
    await this.run({
      check: () => !rows.length && '暂无可提交的数据',
      wait: '提交中',
      send: () =>
        this.api.post(
          reply?.submit_url ?? '',
          { data: rows.map(this.typed.edited) },
          { path: { type: this.params.effectiveType ?? 1 } },
        ),
      done: '提交完成',
      then: () => this.list.reload(),
    });
  };

  protected override backPressed() {
    return this.list.dataSize > 0 && !this.params.leavesFreely && keepsUnsent(this.ask, this.back);
  }

  protected override listLook = () => ({ style: { marginTop: this.isOpening ? 10 : 0 } });

  protected override renderHeader() {
    return this.isOpening ? null : <PeriodBar period={this.list.query} onPress={this.changeDate} />;
  }

  override renderRow = (row: CachedGoods) => (
    <CachedGoodsRow
      goods={this.typed.edited(row)}
      isOpening={this.isOpening}
      deliverMethods={this.list.reply?.deliver_method ?? []}
      onEdit={(changes) => this.typed.edit(row, changes)}
      onCustomer={() => void this.changeCustomer(row)}
    />
  );

  protected override renderFooter() {
    return (
      <FootBar>
        <FootButton
          text="保存刷新"
          filled
          delayPressOut={500}
          onPressOut={() => void this.save()}
          style={{ flexGrow: 0, width: '60%' }}
        />
      </FootBar>
    );
  }
}
