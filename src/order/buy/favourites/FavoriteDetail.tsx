import { createRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import { OrderConfigTools } from '../../config/OrderConfigTools';
import type { DoorTypeEntry, OrderRouteTable, ProductRow } from '../../records';
import { DoorAttrDetailTable } from '../../views/DoorAttrDetailTable';
import { BuyCountModal } from '../BuyCountModal';
import { QuantityStepper, type QuantityActions } from '../QuantityStepper';

export interface FavoriteDetailParams {
  urls: OrderRouteTable;
  rowData: ProductRow;
  tabItem: DoorTypeEntry;
  /** The favourite as its list has it now. */
  current(): ProductRow | undefined;
  /** Gets the favourite whenever its quantity or title changed. */
  callback(row: ProductRow): void;
  /** Opens it in the configuration, to order it. */
  orderCallback(row: ProductRow): void;
  /** Puts it into the cart. */
  shopCallback(row: ProductRow): Promise<unknown>;
}

/** One favourite with all its attributes. */
export class FavoriteDetail extends Screen<FavoriteDetailParams, { row: ProductRow }> {
  protected override backend = 'order' as const;
  override state = { row: this.params.rowData };
  private readonly countModal = createRef<BuyCountModal<ProductRow>>();
  private readonly classes = this.loads(() =>
    OrderConfigTools.getConfigClass(this.params.urls, this.params.tabItem.door_type, 2),
  );

  /** How many are wanted ends with the cart that they went into. */
  protected override shown() {
    this.setState(({ row }) => ({ row: this.params.current() ?? row }));
  }

  private add = async () => {
    await this.busy.until(this.params.shopCallback(this.state.row), '添加中…');
    this.shown();
  };

  private take = (row: ProductRow) => {
    this.setState({ row });
    this.params.callback(row);
  };

  private rename = async () => {
    const { id, collect_name = '' } = this.state.row;
    const answer = await this.askForm({
      title: '编辑标题',
      start: { title: collect_name },
      rows: () => [
        { kind: 'text', field: 'title', multiline: true, hint: '请输入标题……', missing: '请输入标题' },
      ],
      of: String(id),
      ok: '确认',
      wait: '修改中…',
      send: ({ title }) => this.api.post('collect_update', { data: { id, favRemark: title } }),
      done: '修改成功',
    });
    if (answer) this.take({ ...this.state.row, collect_name: answer.title });
  };

  private readonly on: QuantityActions = {
    count: (row, amount) => this.take({ ...row, amount: String(amount) }),
    askCount: (row) => this.countModal.current?.show(row),
  };

  protected override navBar() {
    const { row } = this.state;
    return {
      title: row.collect_name || this.params.tabItem.name,
      rightButtonTitle: '编辑标题',
      onRightButtonPress: this.rename,
    };
  }

  protected override renderContent() {
    const { row } = this.state;
    const { orderCallback } = this.params;
    return (
      <>
        {this.renderLoadable(this.classes, () => (
          <ScrollView style={basestyle.scrollview} contentContainerStyle={styles.page}>
            <DoorAttrDetailTable header={this.classes.data ?? []} rowData={row} width={screenWidth - 20} />
          </ScrollView>
        ))}
        <FootBar lead={<QuantityStepper row={row} on={this.on} />}>
          <FootButton text="下单" delayPressOut={500} onPressOut={() => orderCallback(row)} />
          <FootButton filled text="添加购物车" delayPressOut={500} onPressOut={this.add} />
        </FootBar>
        <BuyCountModal<ProductRow> ref={this.countModal} onOk={this.take} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  page: { padding: 10, backgroundColor: colours.white },
});
