import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { Consignees } from '../kit/Consignees';
import { getStatusColor } from '../kit/statuses';
import { shipping } from '../shipping';

interface Product {
  menkuang?: string;
  guige?: string;
  amount?: number | string;
  huase?: string;
  biaomcl?: string;
  kaixiang?: string;
}

interface Receiver {
  linkman?: string;
  telphone?: string;
  /** Where it goes: province, city and county. */
  detail?: string;
  street?: string;
}

interface WaybillOrder {
  status?: number | string;
  status_str?: string;
  pianqu?: string;
  dept_name?: string;
  load_date?: string;
  arrive_date?: string;
  /** What is asked of the vehicle. */
  remark?: string;
  num?: number | string;
  car_type?: string;
  address?: string;
}

interface WaybillRecord {
  list?: Product[] | null;
  order?: WaybillOrder | null;
  /** One receiver, or several. */
  address?: Receiver | Receiver[] | null;
}

export interface WaybillDetailParams {
  url?: string;
  invoice_num?: string;
}

const joined = (...values: unknown[]) => values.filter(isDataValid).join('\u00a0');

/** The doors on a waybill, their vehicle, and who receives them. */
export class WaybillDetail extends Screen<WaybillDetailParams> {
  override title = '详情';
  protected override backend = shipping;
  private readonly waybill = this.loads<WaybillRecord | null>(
    () => this.api.get(this.params.url ?? '', { deliveryNumber: this.params.invoice_num ?? '' }),
    { isEmpty: () => false },
  );

  private renderHead({ status, status_str }: WaybillOrder) {
    const color = getStatusColor(status);
    return (
      <View style={styles.head}>
        <Text selectable style={styles.number}>
          {this.params.invoice_num || '无'}
        </Text>
        {isDataValid(status_str) && (
          <Text style={[styles.status, { color, borderColor: color }]}>{status_str}</Text>
        )}
      </View>
    );
  }

  private renderProduct = ({ menkuang, guige, amount, ...look }: Product, index: number) => (
    <View key={index} style={styles.product}>
      <View style={basestyle.item_space_between_row}>
        <Text numberOfLines={1} style={styles.name}>
          {joined(menkuang, guige)}
        </Text>
        <Text style={text.label}>
          数量 <Text style={text.value}>{amount}</Text>
        </Text>
      </View>
      <Text style={text.label}>{joined(look.huase, look.biaomcl, look.kaixiang)}</Text>
    </View>
  );

  protected override renderContent() {
    return this.renderLoadable(this.waybill, () => {
      const { list, order, address } = this.waybill.data ?? {};
      const header = order ?? {};
      return (
        <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
          <View style={styles.card}>
            {this.renderHead(header)}
            {listOf(list).map(this.renderProduct)}
          </View>
          <View style={styles.card}>
            <Text style={text.heading}>订单信息</Text>
            <Fields
              empty=""
              fields={[
                ['片\u2003区', header.pianqu],
                ['经\u00a0 营\u00a0 部', header.dept_name],
                ['装货日期', header.load_date],
                ['到厂时间', header.arrive_date],
                ['找车要求', header.remark],
                ['找车数量', header.num],
                ['发货车辆', header.car_type],
                ['装货地址', header.address],
              ]}
            />
          </View>
          {address && (
            <View style={styles.card}>
              <Consignees
                consignees={[address].flat()}
                fieldsOf={({ linkman, telphone, detail, street }) => [
                  ['收\u00a0 货\u00a0人', linkman || '无'],
                  ['联系电话', telphone || '无'],
                  ['发\u00a0 往\u00a0地 ', detail],
                  ['详细地址', street || '无'],
                ]}
              />
            </View>
          )}
        </ScrollView>
      );
    });
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  card: { ...basestyle.card, gap: 8, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { ...text.heading, flexShrink: 1 },
  status: { ...text.tag, paddingHorizontal: 5, borderWidth: 1, borderRadius: 3 },
  product: {
    gap: 4,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  name: { ...text.value, flex: 1, fontWeight: 'bold' },
});
