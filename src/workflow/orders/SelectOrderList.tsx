import { StyleSheet, Text } from 'react-native';
import type { StorageKey } from '@/base/storage/keys';
import { Choice } from '@/kit/Choice';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { Fields } from '@/ui/Fields';
import { Tick } from '@/ui/marks/Tick';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { ordersWith, type OrderLine } from './orderLine';

export interface SelectOrderParams {
  urls: { getOrder: string };
  /** Of the process. */
  tokenName?: StorageKey;
  /** Whose orders it begins with. */
  customer?: string;
  /** What was chosen before. */
  selectOrderList?: OrderLine[];
  callback(lines: OrderLine[], total: number): void;
}

/** Chooses the orders that an application is about. The choice outlives every search. */
export class SelectOrderList extends ListScreen<OrderLine, SelectOrderParams> {
  override title = '选择订单';
  protected override backend = ordersWith(this.params.tokenName);
  protected override searchBox = { placeholder: '搜索订单号、客户' };

  list = this.paged({
    size: 20,
    query: { searchKey: this.params.customer ?? '' },
    load: (data) => this.api.post('getOrder', { data }),
  });

  private readonly choice = this.uses(new Choice<OrderLine>(({ orderNo }) => orderNo));

  protected override opened() {
    for (const line of this.params.selectOrderList ?? []) this.choice.set(line, true);
  }

  private get total() {
    return this.choice.sum(({ orderAmount }) => orderAmount);
  }

  private submit = () => {
    this.params.callback(this.choice.rows, this.total);
    this.back();
  };

  override renderRow = (line: OrderLine) => {
    const isChosen = this.choice.has(line);
    return (
      <Touch
        role="checkbox"
        aria-checked={isChosen}
        onPress={() => this.choice.toggle(line)}
        style={styles.card}
      >
        <Tick isOn={isChosen} />
        <Fields
          columns={2}
          fields={[
            ['订单号', <Text style={text.value}>{line.orderNo}</Text>],
            ['数量', line.orderAmount],
            ['下单日期', line.orderDate],
            ['出货日期', line.shipDate],
          ]}
          style={styles.facts}
        />
      </Touch>
    );
  };

  protected override renderFooter() {
    if (this.list.phase === 'failed') return null;
    return (
      <ChoiceBar choice={this.choice} rows={this.list.rows} note={`已选订单总数 ${this.total}`}>
        <FootButton text="重置" onPress={() => this.choice.clear()} />
        <FootButton filled text="保存" onPress={this.submit} />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 10,
    padding: 12,
  },
  facts: { flex: 1 },
});
