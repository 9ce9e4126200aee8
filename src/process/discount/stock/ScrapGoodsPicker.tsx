import { screenWidth } from '@/base/constStr';
import { columnsOf, type TablePage } from '@/ui/table/PagedTable';
import type { ScrollTableProps } from '@/ui/table/props';
import type { FieldValues } from '@/workflow/parts';
import { ScrapCostTools, type ProductReply } from '../ScrapCostTools';
import { ScrapPicker, type LinesQuery, type ScrapPickerParams } from '../ScrapPicker';

interface GoodsPickerParams extends ScrapPickerParams {
  navTitle?: string;
  /** Where the goods come from. */
  listUrl: string;
}

const usualColumns = [
  { headerName: '制造部门', field: 'manufacturingSector' },
  { headerName: '档次', field: 'grade' },
  { headerName: '花色', field: 'suit' },
  { headerName: '其他', field: 'other' },
  { headerName: '数量', field: 'quantity' },
];

/** Goods of the stock, from one of their sources. */
export class ScrapGoodsPicker extends ScrapPicker<GoodsPickerParams> {
  override title = this.params.navTitle || '选择报废商品';
  protected override searchBox = { placeholder: '输入关键字筛选' };
  protected override readonly keys = { quantity: 'quantity', balance: 'balance' };

  protected override getMapKey = ({ dataId }: FieldValues) => String(dataId);

  protected override getFetchList = (query: LinesQuery) =>
    this.api.post<TablePage | null>(this.params.listUrl, query);

  protected override getFetchDetail = ({ dataId }: FieldValues) =>
    this.api.get<ProductReply | null>('getProductDetail', { dataId: String(dataId) });

  protected override handedBack(line: FieldValues) {
    const row = super.handedBack(line);
    return { ...row, amount: ScrapCostTools.calcuteCostTotal(row.quantity, row.price) };
  }

  protected override lineColumns() {
    const columns = columnsOf(this.list);
    return columns.length ? columns : usualColumns;
  }

  protected override tableLook(): Partial<ScrollTableProps> {
    const { labelWidth, ...look } = super.tableLook();
    return {
      ...look,
      width: screenWidth / 5,
      labelWidth: { ...labelWidth, grade: 40, date: 70, price: 40, amount: 60 },
      onPress: (line) => this.showDetail(line),
    };
  }
}
