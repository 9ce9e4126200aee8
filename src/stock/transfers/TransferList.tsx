import { StyleSheet, Text, View } from 'react-native';
import { getCurrentMonthFirst, today } from '@/base/tools/days';
import { colours } from '@/ui/colours';
import { PeriodBar } from '@/ui/PeriodBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { TransferRow, type TransferData } from './TransferRow';

export interface TransferListParams {
  /** The address of the list, with what narrows it for good. */
  address: string;
  option?: string;
  /** It tells how much there is. */
  hasCounts?: boolean;
}

interface TransferPage {
  list?: TransferData[];
  body?: TransferData[];
  total?: number;
  total_barcode?: number;
}

/** Goods that came from the bases in a period. */
export class TransferList extends ListScreen<TransferData, TransferListParams> {
  protected override searchWait = '正在加载…';
  protected override hasFreePeriod = true;

  list = this.paged({
    query: () => ({
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: today(),
    }),
    load: ({ page, pagesize, searchKey, startDate, endDate }) =>
      this.api.get<TransferPage | null>(this.params.address, {
        option: this.params.option,
        page,
        pageSize: pagesize,
        searchString: searchKey,
        sdate: startDate,
        edate: endDate,
      }),
    rows: (reply) => reply?.list ?? reply?.body,
    onFirstFailure: 'keep',
  });

  override renderRow = (transfer: TransferData) => <TransferRow transfer={transfer} />;

  protected override renderHeader() {
    const { count, first, query } = this.list;
    return (
      <View style={styles.head}>
        {this.params.hasCounts && (
          <View>
            <Text style={text.note}>总条数:{count}</Text>
            <Text style={text.note}>总数量:{first?.total_barcode ?? 0}</Text>
          </View>
        )}
        <PeriodBar period={query} onPress={this.changeDate} style={styles.period} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    paddingLeft: 12,
    backgroundColor: colours.white,
  },
  period: { flex: 1, marginBottom: 0 },
});
