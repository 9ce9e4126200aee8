import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { IconFont } from '@/ui/IconFont';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { RetryView } from '@/ui/RetryView';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { text } from '@/ui/text';
import { OrderCircleChart, type ProjectOrderSummary } from '../charts/OrderCircleChart';
import type { ProjectContractLine } from '../records';
import type { BuildingOrders } from './BuildingOrders';

interface PanelProps {
  orders: BuildingOrders;
  onOrder(order: ProjectOrderSummary): void;
  onWaiting(line: ProjectContractLine): void;
}

interface BuildingCardProps extends Omit<PanelProps, 'orders'> {
  name?: string;
  /** While it is open. */
  orders?: BuildingOrders;
  onPress(): void;
}

const cardWidth = screenWidth - 20;

/** A building, and once it is open what was ordered for it and what still waits. */
export const BuildingCard = ({ name, orders, onPress, ...on }: BuildingCardProps) => (
  <View style={styles.card}>
    <Touch aria-expanded={Boolean(orders)} onPress={onPress} style={styles.head}>
      <IconFont name="building" size={18} color={colours.blue} />
      <Text style={styles.name}>{name || '无楼栋名'}</Text>
      <IconFont name={orders ? 'paixushang' : 'paixuxia'} size={14} color={colours.faint} />
    </Touch>
    {orders && (
      <>
        <CusDefaultTabBar
          containerWidth={cardWidth}
          tabs={['已下单', '未下单']}
          activeTab={orders.tab}
          goToPage={orders.changeShowType}
        />
        {orders.tab === 0 ? (
          <PlacedOrders {...on} orders={orders} />
        ) : (
          <WaitingLines {...on} orders={orders} />
        )}
      </>
    )}
  </View>
);

const PlacedOrders = ({ orders: { placed }, onOrder }: PanelProps) => (
  <View style={placed.phase !== 'ready' && styles.message}>
    {drawLoadable(
      placed,
      (orders) =>
        orders.map((order) => (
          <Touch key={order.oea01} onPress={() => onOrder(order)}>
            <OrderCircleChart rowData={order} />
          </Touch>
        )),
      () => (
        <RetryView text="暂无数据" onRetry={() => void placed.reload()} />
      ),
    )}
  </View>
);

const widths = {
  productLb: 80,
  contractType: 80,
  kqfs: 60,
  num: 70,
  contractNum: 60,
  guige: 80,
  inventoryNum: 60,
  deleverNum: 70,
};

function WaitingLines({ orders: { waiting, header, seesWaiting }, onWaiting }: PanelProps) {
  if (!seesWaiting) return <Text style={styles.nothing}>暂无权限</Text>;
  return (
    <View style={waiting.phase !== 'ready' && styles.message}>
      {drawLoadable(
        waiting,
        () => (
          <>
            <ScrollTable
              hideOrientation
              scrollEnabled={false}
              width={110}
              labelWidth={widths}
              header={header}
              data={waiting.rows}
              hightLabel={['operate']}
              hightPress={(line) => onWaiting(line as ProjectContractLine)}
            />
            {Boolean(waiting.errorText) && (
              <PressText style={styles.again} onPress={() => void waiting.more()}>
                加载失败，点击重试
              </PressText>
            )}
          </>
        ),
        () => (
          <RetryView text="暂无数据" onRetry={() => void waiting.reload()} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 12 },
  name: { ...text.heading, flex: 1 },
  message: { minHeight: 130 },
  nothing: { ...text.label, padding: 24, textAlign: 'center' },
  again: { ...text.note, padding: 12, color: colours.link, textAlign: 'center' },
});
