import { pending, success } from '@/base/outcome';
import { LoadingViews } from '@/ui/LoadingViews';
import type { TablePage } from '@/ui/table/PagedTable';
import type { ScrollTableProps } from '@/ui/table/props';
import type { FieldValues } from '@/workflow/parts';
import type { ProductReply } from '../ScrapCostTools';
import { ScrapPicker, type LinesQuery } from '../ScrapPicker';
import { lineKeys, lineQuery } from './shippingScrap';

const columns = [
  { headerName: '订单号', field: 'lbOrderNo' },
  { headerName: '项次', field: 'lbItemNo' },
  { headerName: '客户', field: 'lbCustomer' },
  { headerName: '数量', field: 'lbScrapQuantity' },
];

/** Lines of orders. There are too many to show them all: the user looks for an order or a customer. */
export class ScrapOrderPicker extends ScrapPicker {
  override title = '选择订单';
  protected override searchBox = { placeholder: '请输入客户名称' };
  protected override readonly keys = lineKeys;

  protected override getMapKey = (line: FieldValues) => Object.values(lineQuery(line)).join(' ');

  protected override getFetchList = (query: LinesQuery) =>
    query.searchKey
      ? this.api.post<TablePage | null>('getOrderList', query)
      : pending<TablePage | null>(async () => success(null));

  protected override getFetchDetail = (line: FieldValues) =>
    this.api.get<ProductReply | null>('getProductDetail', lineQuery(line));

  protected override lineColumns = () => columns;

  protected override tableLook(): Partial<ScrollTableProps> {
    const { labelWidth, ...look } = super.tableLook();
    return { ...look, autoWidth: true, labelWidth: { ...labelWidth, lbItemNo: 40 } };
  }

  protected override renderList() {
    if (this.list.query.searchKey) return super.renderList();
    return LoadingViews.noDataContent('请先输入订单号或客户姓名关键字筛选！');
  }
}
