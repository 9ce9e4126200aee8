import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { success } from '@/base/outcome';
import { getAsyncStorage } from '@/base/storage/store';
import { listOf } from '@/kit/listOf';
import {
  bringOrderToken,
  DoorAttrDetailTable,
  isRemark,
  type AttributeClass,
  type ConfigMode,
} from '@/order/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { configClasses } from '../place/configClasses';
import type { PlaceOrderParams } from '../place/PlaceOrder';
import type { ProjectOrderHead } from '../records';
import { LineSummary } from './LineSummary';
import { orderButtons, type PlacedLine } from './orderDetail';

export interface ProjectOrderLineDetailParams extends PlaceOrderParams {
  defaultData: PlacedLine;
  oeaInfo: ProjectOrderHead;
  /** How many lines the order has. */
  listDataLength: number;
  /** Called after the line was deleted. */
  refreshcallback?(): void;
}

/** One line of an order with all its attributes. */
export class ProjectOrderLineDetail extends Screen<ProjectOrderLineDetailParams> {
  override title = '项次详情';
  protected override backend = 'project' as const;
  private readonly line = this.params.defaultData;
  private readonly head = this.params.oeaInfo;
  private readonly classes = this.loads<AttributeClass[]>(() => {
    const mode = (Number(this.line.config_mode) || 2) as ConfigMode;
    return configClasses(this.api, this.head.door_type ?? '', mode);
  });

  private remove = () =>
    void this.run({
      ask: '是否确定删除？',
      wait: '删除中',
      // The token stands in front here.
      send: () =>
        this.api.get(
          'delorder',
          { token: '', oea01: this.head.oea01, oeb03: this.line.oeb03 },
          { changes: true },
        ),
      done: '删除成功',
      then: () => {
        const { refreshcallback, listDataLength } = this.params;
        refreshcallback?.();
        // An order without lines is gone as well.
        if (listDataLength > 1) this.back();
        else this.backTo('order_manager');
      },
    });

  private showPrice = (screen: 'ReferenceTransferPriceView' | 'ConfirmedTransferPriceView') =>
    this.run({
      wait: '加载中',
      reads: true,
      // The prices are those of the order system.
      send: async () => {
        await bringOrderToken();
        return success((await getAsyncStorage('phone')) ?? '');
      },
      then: (phoneNo) => {
        this.push(screen, { itemId: this.line.oeb03, orderNo: this.head.oea01 ?? '', phoneNo });
      },
    });

  private edit = () => this.push('placeOrder', this.params);

  protected override navBar() {
    return { rightBtns: orderButtons(this.head, this.params.urls, { remove: this.remove, edit: this.edit }) };
  }

  private renderAttributes() {
    const classes = listOf(this.classes.data);
    // Remarks are long.
    const header = [...classes.filter((row) => !isRemark(row)), ...classes.filter(isRemark)];
    return (
      <DoorAttrDetailTable header={header} rowData={this.line} height={Size(30)} width={screenWidth - 20} />
    );
  }

  protected override renderContent() {
    const { line } = this;
    return (
      <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
        <View style={styles.card}>
          <View style={styles.head}>
            <Text style={styles.number}>编号: {line.oeb03}</Text>
            {Boolean(line.oeb_lot) && (
              <Text selectable style={text.label}>
                工单号：{line.oeb_lot}
              </Text>
            )}
          </View>
          <LineSummary order={line} line={line} />
          {Boolean(line.qxremarks) && <Text style={text.note}>{line.qxremarks}</Text>}
        </View>
        {isDataValid(this.params.urls.getPriceList) && (
          <View style={styles.prices}>
            <ListRow
              title="查看参考调拨价"
              showType="onPress"
              isHasRightIcon
              onPress={() => this.showPrice('ReferenceTransferPriceView')}
            />
            <ListRow
              title="查看确定调拨价"
              showType="onPress"
              isHasRightIcon
              onPress={() => this.showPrice('ConfirmedTransferPriceView')}
            />
          </View>
        )}
        <Text style={styles.doorType}>{this.head.door_type_name}</Text>
        <View style={styles.table}>{this.renderLoadable(this.classes, () => this.renderAttributes())}</View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  number: {
    ...text.heading,
    paddingLeft: 8,
    borderLeftWidth: 3,
    borderColor: colours.blue,
    color: colours.blue,
  },
  prices: { marginBottom: 10 },
  doorType: {
    ...text.body,
    marginHorizontal: 10,
    padding: 8,
    color: colours.blue,
    backgroundColor: colours.lightBlue,
  },
  table: { minHeight: 120, marginHorizontal: 10 },
});
