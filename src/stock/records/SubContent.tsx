import { StyleSheet, View } from 'react-native';
import type { Urls } from '@/base/records';
import type { Page } from '@/kit/PagedList';
import type { Period } from '@/kit/period';
import { ListScreen } from '@/ui/screen/ListScreen';
import { lastDay } from '../minutes';
import type { OperaSubitem } from '../types';
import { RecordHead, StockRecordRow, type OperaRecordItem } from './StockRecordRow';

/** Without an end the period goes on with the time. */
export interface SubContentParams extends Required<Period> {
  urls?: Urls;
  /** What the server calls the way in which the goods were submitted. */
  opertype: number;
  /** The kinds of business, separated by commas; all of them where it is empty. */
  oper_id: string;
  /** Told up to when the list in front has asked. */
  onAsk(endDate: string): void;
}

type RecordQuery = Omit<SubContentParams, 'urls' | 'opertype' | 'onAsk'>;

const queryOf = ({ oper_id, startDate, endDate }: SubContentParams): RecordQuery => ({
  oper_id,
  startDate,
  endDate: endDate || lastDay().endDate,
});

export interface RecordPage {
  list?: OperaRecordItem[];
  total?: number;
  dept_name?: string;
  /** The name of the base general store. */
  deptName?: string;
}

/** The records of one way to submit goods. */
export class SubContent extends ListScreen<OperaRecordItem, SubContentParams> {
  protected override searchWait = '加载中';

  list = this.paged({
    size: 20,
    query: () => queryOf(this.params),
    load: (page) => {
      this.params.onAsk(page.endDate);
      return this.getHttpData(page);
    },
    onFirstFailure: 'keep',
  });

  protected override shown() {
    this.params.onAsk(this.list.query.endDate);
  }

  protected override paramsChanged() {
    void this.list.filter(queryOf(this.params));
  }

  protected getHttpData({ page, pagesize, oper_id, startDate, endDate }: Page & RecordQuery) {
    return this.api.get<RecordPage>('get_usertracelist_url', {
      oper_id,
      sdate: startDate,
      edate: endDate,
      opertype: this.params.opertype,
      pageSize: pagesize,
      page,
    });
  }

  protected goDetail = (subitem: OperaSubitem) => this.push('scanDetail', { subitem });

  override renderRow = (record: OperaRecordItem) => {
    const { dept_name, deptName = dept_name } = this.list.reply ?? {};
    return (
      <View style={styles.record}>
        <RecordHead rowData={record} />
        <StockRecordRow rowData={record} dept_name={deptName} onPress={this.goDetail} />
      </View>
    );
  };
}

const styles = StyleSheet.create({ record: { marginBottom: 10 } });
