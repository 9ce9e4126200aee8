import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import type { Values } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { TableScreen } from '@/ui/screen/TableScreen';
import { leavesOf, type TableColumn, type TableRow } from '@/ui/table/columns';
import { text } from '@/ui/text';

interface StockReply {
  header?: TableColumn[] | null;
  subitem?: TableRow[] | null;
  /** The sums of the columns. */
  heji?: TableRow | null;
}

export interface StockSumParams {
  urls?: Urls;
  /** "one" has a row for every department, "two" those of the customers of one. */
  level: 'one' | 'two';
  /** The row that was tapped in the table in front. */
  rowData?: TableRow;
}

const sums = '合计';

/** What lies in the stock of the bases. The sums stand in the first row. */
export class StockSumTable extends TableScreen<TableRow, StockSumParams> {
  private readonly isDetail = this.params.level === 'two';
  override title = this.isDetail ? '科室库存明细' : '基地库存结存汇总';
  protected override backend = 'project' as const;
  private readonly dialog = createRef<DialogModal>();
  private date = '';

  list = this.paged<{}, StockReply>({
    load: () => this.api.get(...this.source()),
    rows: ({ heji, subitem }) => [...(Object.keys(heji ?? {}).length ? [heji!] : []), ...listOf(subitem)],
  });

  /** The endpoint, and what it is asked for. */
  protected source(): [string, Values?] {
    const { rowData } = this.params;
    return this.isDetail ? ['inventorydetailurl', { sales_dept: rowData?.sales_dept }] : ['inventoryurl'];
  }

  protected override tableLook() {
    const columns = leavesOf(this.columns()).length;
    return {
      width: screenWidth / Math.min(Math.max(columns, 1), 5),
      labelWidth: { sales_dept: 110, ...(this.isDetail && { customer: 110 }) },
      hightLabel: [this.isDetail ? 'customer' : 'sales_dept'],
      hightPress: this.goOtherPage,
    };
  }

  private goOtherPage = (rowData: TableRow) => {
    const { sales_dept } = rowData;
    if (!isDataValid(sales_dept) || sales_dept === sums) return;
    this.push(this.isDetail ? 'orderDetails' : 'stockSumTable', {
      level: 'two',
      rowData,
    });
  };

  protected override renderHeader() {
    return this.isDetail && <Text style={styles.department}>{this.params.rowData?.sales_dept}</Text>;
  }

  protected override navBar() {
    const mayExport = !this.isDetail && isDataValid(this.params.urls?.inventoryExcelOut_url);
    return mayExport ? { rightButtonTitle: '导出', onRightButtonPress: this.export } : {};
  }

  private export = () =>
    this.dialog.current?.confirm({
      title: '选择日期',
      contentView: this.getChooseDateContentView(),
      cancel: { text: '关闭' },
      ok: { text: '导出', notClose: true, style: styles.export, callback: this.doExport },
    });

  private getChooseDateContentView = () => (
    <Touch style={styles.date} onPress={this.chooseDate}>
      <Text style={[text.body, !this.date && styles.hint]}>{this.date || '选择日期'}</Text>
      <IconFont name="rili" size={18} color={colours.faint} />
    </Touch>
  );

  private chooseDate = async () => {
    const date = await this.pickDate(this.date, { maximumDate: new Date() });
    if (!date) return;
    this.date = date;
    this.dialog.current?.updateContentView(this.getChooseDateContentView());
  };

  private doExport = () => {
    const { date } = this;
    if (!date) return this.tell('请选择日期');
    this.dialog.current?.close();
    void this.run({
      reads: true,
      wait: '导出中',
      send: () => this.api.download('inventoryExcelOut_url', `基地结存汇总${date}.xls`, { date }),
      done: '导出成功',
      then: (path) => PluginList.openFile(path),
    });
  };

  protected override renderFooter() {
    return <DialogModal ref={this.dialog} />;
  }
}

const styles = StyleSheet.create({
  department: { ...text.heading, padding: 10, textAlign: 'center', backgroundColor: colours.white },
  date: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 44 },
  hint: { color: colours.hint },
  export: { color: colours.link, fontWeight: '500' },
});
