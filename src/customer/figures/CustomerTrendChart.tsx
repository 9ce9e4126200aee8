/*
 * Shows a customer's sales or profit by month, as a table or as a line chart, both drawn from the
 * same loaded list. The button in the bar only flips isChart, so changing the view asks the server
 * for nothing new. The columns come with the reply, while the chart reads month and money from its
 * rows. Whether it is sales or profit is settled once, from mark, and then decides the title, the
 * address and the name of the line.
 */
import { StyleSheet, Text } from 'react-native';
import { navheight, screenHeight, screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import type { ChartOption } from '@/ui/chart/Chart';
import { ChartView } from '@/ui/chart/ChartView';
import { colours } from '@/ui/colours';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import type { TablePage } from '@/ui/table/PagedTable';
import { text } from '@/ui/text';

interface TrendParams {
  customer?: string;
  /** His numbers, joined. */
  phone?: string;
  /** "salesTrend"; anything else is what the customer brought in. */
  mark?: string;
}

interface Month extends TableRow {
  month?: string;
  money?: number | string;
}

interface TrendPage extends TablePage {
  head?: TableColumn[] | null;
}

const palette = [
  '#77B6F1',
  '#F7C38D',
  '#D3858D',
  '#DCE8A2',
  '#34CECF',
  '#65BAF1',
  '#FFC18B',
  '#DD858B',
  '#DD858B',
  '#BEACE2',
];

/** The months come newest first; a line goes on to the right. */
function lineOf(name: string, rows: Month[]): ChartOption {
  // Copied first, because reverse works in place and would turn round the list's own rows, which
  // the table shows as well.
  const months = [...rows].reverse();
  return {
    tooltip: { trigger: 'axis' },
    // Below the months stands the button that turns the phone.
    grid: [{ left: '0%', right: '5%', top: '2%', bottom: 60, containLabel: true }],
    xAxis: { type: 'category', boundaryGap: false, data: months.map(({ month }) => month) },
    yAxis: { type: 'value' },
    color: palette,
    series: [{ name, type: 'line', areaStyle: {}, smooth: true, data: months.map(({ money }) => money) }],
  };
}

/** What a customer bought, or brought in, month by month: as a table or as a line. */
export class CustomerTrendChart extends TableScreen<Month, TrendParams, { isChart: boolean }> {
  /**
   * Has to stand above title, which reads it: fields are set in the order they are written.
   */
  private readonly isSales = this.params.mark === 'salesTrend';
  override title = this.isSales ? '客户年度销售额趋势' : '客户利润走势';
  override state = { isChart: false };

  list = this.paged<{}, TrendPage | null>({
    load: () => {
      const { phone, customer: username } = this.params;
      // The endpoint table gives the base, and the last part of the address picks the report.
      const address = `${this.endpoints?.jxcCountUrl ?? ''}/${this.isSales ? 'salesTrend' : 'profitTrend'}`;
      return this.api.get(address, { phone, username });
    },
  });

  protected override columns() {
    return listOf(this.list.reply?.head);
  }

  protected override navBar() {
    return {
      rightButtonTitle: this.state.isChart ? '数据' : '图表',
      onRightButtonPress: this.turnOver,
    };
  }

  private turnOver = () => {
    // A press during loading does nothing, so the view doesn't change under a running call.
    if (this.list.phase !== 'loading') this.setState({ isChart: !this.state.isChart });
  };

  protected override pageStyle() {
    return { backgroundColor: colours.white };
  }

  protected override renderHeader() {
    return <Text style={styles.customer}>{this.params.customer}</Text>;
  }

  /** Up to five columns share the width; more scroll sideways. */
  protected override tableLook() {
    // The 40 leaves room for the margins of 10 and some more. On a screen 390 wide, two columns
    // get 175 each, five get 70, and eight keep 70 and run past the edge.
    return {
      width: (screenWidth - 40) / Math.min(this.columns().length, 5),
      style: { marginHorizontal: 10 },
      borderColor: colours.outline,
    };
  }

  private renderChart = () => {
    const { rows } = this.list;
    // Four months fill the screen and each further one adds a quarter of it: twelve months make a
    // chart three screens wide.
    return (
      <ChartView
        option={lineOf(this.isSales ? '销售额' : '利润', rows)}
        width={rows.length > 4 ? (rows.length * screenWidth) / 4 : screenWidth}
        height={screenHeight - navheight - 55}
      />
    );
  };

  protected override renderList() {
    // The chart goes through renderLoadable so that it depends on the state of the same list; the
    // table leaves that to the base class.
    return this.state.isChart ? this.renderLoadable(this.list, this.renderChart) : super.renderList();
  }
}

const styles = StyleSheet.create({ customer: { ...text.heading, padding: 12, textAlign: 'center' } });
