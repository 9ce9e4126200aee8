import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { shipmentsOf, type CarriedWorkOrder, type Shipment } from './shipments';

const kinds = {
  delivery: {
    title: '发货信息',
    endpoint: 'getDeliveryNumber',
    carrier: 'invoice_num',
    column: '发货单',
    date: 'departure_date',
  },
  transport: {
    title: '运输信息',
    endpoint: 'getTransByOrder',
    carrier: 'car_number',
    column: '车牌号码',
    date: 'time',
  },
} as const;

export interface OrderDeliveryParams {
  /** The waybills of the order; with any other label, its vehicles. */
  pageLabel?: string;
  /** The order system's endpoint table. */
  urls?: Urls;
  /** The number of the order. */
  oea01: string;
}

/** What carries the work orders of one order. */
export class OrderDeliveryInfoList extends ListScreen<Shipment, OrderDeliveryParams> {
  private readonly kind =
    kinds[(this.params.pageLabel ?? 'deliverInfo') === 'deliverInfo' ? 'delivery' : 'transport'];
  override title = this.kind.title;
  protected override backend = 'order' as const;

  list = this.paged<{}, CarriedWorkOrder[] | null>({
    load: () => this.api.get(this.kind.endpoint, { orderNum: this.params.oea01 }),
    rows: (rows) => shipmentsOf(rows ?? [], this.kind.carrier),
  });

  private openCarrier({ oeblist: _, offset: __, ...carrier }: Shipment) {
    const { urls } = this.params;
    const { invoice_num, id, car_info_id } = carrier;
    if (this.kind === kinds.transport) {
      const orderInfo = { ...carrier, id: id ?? car_info_id };
      return this.push('transportManagDetail', { url: urls?.getTransDetail, orderInfo });
    }
    this.push('deliverInfoDetail', { url: urls?.getDeliveryDetail, invoice_num: invoice_num ?? '' });
  }

  override renderRow = (shipment: Shipment) => {
    const carrier = shipment[this.kind.carrier];
    return (
      <View style={styles.row}>
        <View style={styles.cell}>
          {shipment.oeblist.map((lot, index) => (
            <Text
              key={index}
              selectable
              style={[styles.lot, (shipment.offset + index) % 2 === 0 && styles.striped]}
            >
              {lot}
            </Text>
          ))}
        </View>
        <Touch
          disabled={!isDataValid(carrier)}
          onPress={() => this.openCarrier(shipment)}
          style={[styles.cell, styles.middle]}
        >
          <Text style={styles.link}>{carrier}</Text>
        </Touch>
        <View style={[styles.cell, styles.middle]}>
          <Text style={styles.text}>{shipment[this.kind.date]}</Text>
        </View>
      </View>
    );
  };

  protected override listLook = () => ({
    renderHeader: () => (
      <View style={[styles.row, styles.header]}>
        {['工单号', this.kind.column, '装货日期'].map((title) => (
          <Text key={title} style={[styles.cell, styles.title]}>
            {title}
          </Text>
        ))}
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  row: { ...basestyle.card, flexDirection: 'row', borderRadius: 0 },
  header: { marginTop: 10, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  cell: {
    flex: 1,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  middle: { alignItems: 'center', justifyContent: 'center', paddingVertical: 6 },
  title: { ...text.heading, paddingVertical: 10, textAlign: 'center' },
  lot: { ...text.value, paddingVertical: 10, paddingHorizontal: 4, textAlign: 'center' },
  striped: { backgroundColor: '#F7F9FC' },
  text: { ...text.value, textAlign: 'center' },
  link: { ...text.value, color: colours.link, textAlign: 'center', textDecorationLine: 'underline' },
});
