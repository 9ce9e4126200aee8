import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { DriverPhone } from '../logistics/DriverPhone';
import type { Shipment } from './shipments';

interface Product {
  title?: string;
  attribute?: string;
  amount?: number | string;
}

export interface TransportDetailParams {
  url?: string;
  orderInfo: Omit<Shipment, 'oeblist' | 'offset'>;
}

/** What a vehicle carries of an order, and who drives it. */
export class TransportDetail extends Screen<TransportDetailParams> {
  override title = '详情';
  protected override backend = 'order' as const;

  private readonly products = this.loads<Product[] | null>(() => {
    const { id, address, flag } = this.params.orderInfo;
    return this.api.get(this.params.url ?? '', { id, address, flag });
  });

  private renderProduct = ({ title, attribute, amount }: Product, index: number) => (
    <View key={index} style={[basestyle.item_space_between_row, styles.product]}>
      <Text style={styles.name}>
        {title}
        {'\u00a0'}
        <Text style={text.note}>{attribute}</Text>
      </Text>
      <Text style={text.value}>{amount}</Text>
    </View>
  );

  protected override renderContent() {
    return this.renderLoadable(
      this.products,
      (products) => {
        const { car_number, car_driver, phone, freight } = this.params.orderInfo;
        return (
          <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
            <View style={styles.card}>
              <View style={basestyle.item_space_between_row}>
                <Text style={text.heading}>产品信息</Text>
                <Text style={text.heading}>数量</Text>
              </View>
              {products.map(this.renderProduct)}
            </View>
            <View style={styles.card}>
              <Text style={text.heading}>运输信息</Text>
              <Fields
                empty=""
                fields={[
                  ['车牌号码', car_number],
                  ['司机姓名', car_driver],
                  ['电\u2003\u2003话', <DriverPhone key="phone" phone={phone} />],
                  ['运费信息', freight],
                ]}
              />
            </View>
          </ScrollView>
        );
      },
      '暂无数据',
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  card: { ...basestyle.card, gap: 8, padding: 12 },
  product: {
    gap: 10,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  name: { ...text.value, flex: 1 },
});
