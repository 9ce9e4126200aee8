import { Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { PeriodBar } from '@/ui/PeriodBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { ProductCard } from '../product/ProductCard';
import { IncomeHeader, IncomeHeaderAll, SaleInfoHeader, SaleInfoHeaderAll } from './columns';

export interface RecordDetailListParams {
  /** 1 the valid, 2 the invalid goods that came or went; missing for the sales. */
  type?: 1 | 2;
}

interface RecordDetail {
  quantity?: string | number | null;
  customerName?: string;
  callType?: string;
  deptName?: string;
  recordDate?: string;
}

/** Sales, or goods that came or went otherwise. */
export class RecordDetailList extends ListScreen<RecordDetail, RecordDetailListParams> {
  protected override searchWait = '加载中...';
  protected override hasFreePeriod = true;

  list = this.paged({
    size: 20,
    query: () => ({
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
    }),
    load: ({ page, pagesize, searchKey, startDate, endDate }) => {
      const { type } = this.params;
      return this.api.get<{ list?: RecordDetail[]; total?: number }>(
        type ? 'get_record_inout_detail_url' : 'get_record_sales_detail_url',
        { page, pageSize: pagesize, keyword: searchKey, type, startDate, endDate },
        tokenInQuery,
      );
    },
  });

  protected override renderHeader() {
    return <PeriodBar color={colours.blue} period={this.list.query} onPress={this.changeDate} />;
  }

  override renderRow = (record: RecordDetail) => {
    const isSale = !this.params.type;
    const { quantity, customerName, callType, deptName, recordDate } = record;
    const facts = isSale ? [customerName, recordDate] : [callType, deptName, recordDate];
    return (
      <ProductCard
        product={record}
        figureColor={colours.blue}
        figure={`${isSale ? '销量' : '数量'}:${quantity ?? 0}`}
        header={isSale ? SaleInfoHeader : IncomeHeader}
        headerAll={isSale ? SaleInfoHeaderAll : IncomeHeaderAll}
        above={<Text style={text.note}>{facts.filter(isDataValid).join('\u2002')}</Text>}
      />
    );
  };
}
