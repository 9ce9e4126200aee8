import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import type { Period, PeriodEnd } from '@/kit/period';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PeriodBar } from '@/ui/PeriodBar';
import { Touch } from '@/ui/press/Touch';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import type { TablePage } from '@/ui/table/PagedTable';

interface OutputValuePage extends TablePage {
  head?: TableColumn[] | null;
  body?: TableRow[] | null;
  count?: number;
}

export interface OutputValueTabParams {
  pjId: number | string;
  /** 1 = inside the contract, 2 = outside. */
  type: 1 | 2;
}

/** What was fitted, and what it is worth. */
export class OutputValueTab extends TableScreen<TableRow, OutputValueTabParams> {
  protected override backend = 'project' as const;
  protected override hasFreePeriod = true;

  override list = this.paged<Period, OutputValuePage | null>({
    size: 30,
    query: { startDate: '', endDate: '' },
    load: ({ startDate: startTime, endDate: endTime, ...page }) => {
      const { pjId: projectid, type } = this.params;
      return this.api.get('listurl', { projectid, type, ...page, startTime, endTime });
    },
    rows: (reply) => listOf(reply?.body),
    onFirstFailure: 'keep',
  });

  protected override columns = () => listOf(this.list.reply?.head);
  protected override tableLook = () => ({
    headerHeight: 22,
    labelWidth: { price: 100, ggxh_kuang: 60, ggxh_gao: 60 },
  });

  /** The start alone narrows nothing yet: mostly the user goes on to the end. */
  private choose = async (end: PeriodEnd) => {
    if (end === 'endDate') return this.changeDate(end);
    const date = await this.pickDate(this.list.query.startDate, { titleIOS: '开始日期' });
    if (!date) return;
    void this.list.type('startDate', date);
    this.redraw();
  };

  protected override renderHeader() {
    return (
      <View style={styles.bar}>
        <PeriodBar period={this.list.query} onPress={this.choose} style={styles.period} />
        <Touch aria-label="搜索" style={basestyle.searchBtn} onPress={this.searchTyped}>
          <IconFont name="search" size={Size(18)} color={colours.blue} />
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', marginBottom: 8, backgroundColor: colours.white },
  period: { flex: 1, marginBottom: 0 },
});
