import type { Page } from '@/kit/PagedList';
import {
  AcceptBar,
  type DiaoboCheckParams,
  type GroupQuery,
  type OneKeyKind,
  type PendingAcceptDetailParams,
  type StockTypeSelection,
} from '@/stock/parts';
import type { ScrollTableProps } from '@/ui/table/props';
import { GroupList } from '../acceptance/GroupList';
import { balanceOf, type IncomeType } from './incomeTypes';

interface BalanceAcceptListParams extends DiaoboCheckParams {
  /** The kind of goods. */
  checkProType: number;
}

const columns = [
  { headerName: '源部门', field: 'source_dept_name' },
  { headerName: '客户姓名', field: 'customer_name' },
  { headerName: '总数', field: 'total_amount' },
  { headerName: '总金额', field: 'cost_of_sales' },
];

/** What customers still have in the stock, by the department that it came from and by day. */
export class BalanceAcceptList extends GroupList<BalanceAcceptListParams> {
  protected override cells = {};
  private readonly incomeTypes = this.loads<IncomeType[] | null>(
    () => this.api.get('getIncomeType', { type: this.params.checkProType }),
    { later: true },
  );

  protected override getHeader = () => columns;

  /** Asks for them again as long as there are none. */
  private async getIncomeTypes() {
    const { incomeTypes } = this;
    if (incomeTypes.phase !== 'ready') await incomeTypes.reload();
    if (incomeTypes.errorText) this.tell(`收入类别获取失败！${incomeTypes.errorText}`);
    return incomeTypes.data ?? [];
  }

  protected override asked({ page, pagesize, searchKey }: Page & GroupQuery) {
    return { page, pageSize: pagesize, keyWord: searchKey, type: this.params.checkProType };
  }

  protected override async getData(page: Page & GroupQuery) {
    await this.getIncomeTypes();
    return super.getData(page);
  }

  protected override async openDetail(group: PendingAcceptDetailParams) {
    const { checkProType } = this.params;
    const incomeTypeDatas = await this.busy.until(this.getIncomeTypes());
    this.push('InvoicingAcceptJiecunDetail', {
      ...group,
      currentPage: 'jiecunAccept',
      checkProType,
      incomeTypeDatas,
    });
  }

  protected override async oneKey(kind: OneKeyKind, data: object[]) {
    const incomeTypeDatas = await this.busy.until(this.getIncomeTypes());
    super.oneKey(kind, data, { incomeTypeDatas });
  }

  protected override oneKeyBody(kind: OneKeyKind, data: object[], selection: StockTypeSelection) {
    return { ...balanceOf(kind, selection), data, pageType: 'list' };
  }

  protected override doPostData(address = '', body: object, word: string) {
    return super.doPostData(address, body, word, { query: { type: this.params.checkProType } });
  }

  protected override tableLook(): Partial<ScrollTableProps> {
    return {
      ...super.tableLook(),
      labelWidth: { total_amount: 60, cost_of_sales: 70 },
      autoWidth: true,
      hideOrientation: true,
    };
  }

  /** It has no period. */
  protected override renderHeader() {
    return null;
  }

  protected override renderFooter() {
    return <AcceptBar choice={this.choice!} rows={this.list.rows} onOneKey={this.toCheckOutSale} />;
  }
}
