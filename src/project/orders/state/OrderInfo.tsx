import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { text } from '@/ui/text';
import type { ProjectOrderDetail } from './orderDetail';

const hasValue = ([, value]: Field) => isDataValid(value);

/** What is known of an order beside its lines. */
export function OrderInfo({ detail }: { detail: ProjectOrderDetail }) {
  const head: Record<string, any> = detail.oea_info ?? {};
  const { order_nature, address_info, projectinfo } = head;
  const isUrgent = ['加急', '暂停'].includes(order_nature);
  const kind: Field[] = [
    ['订单类型', head.order_catergery],
    ['业务类型', head.business_type],
    ['订单用途', head.dict_name],
    ['订单性质', isUrgent ? <Text style={styles.urgent}>{order_nature}</Text> : order_nature],
    ['备注说明', order_nature && head.order_nature_remark],
  ];
  const delivery: Field[] = [
    ['预制订单号', detail.yzordercode],
    ['基地', head.base],
    ['下单方式', detail.createorder_way],
    ['总数量', head.total_amount],
    ['提交时间', head.pay_time],
    ['收货地址', address_info?.address_detail],
    ['收货人', [address_info?.linkman, address_info?.telphone].filter(isDataValid).join('  ')],
  ];
  const project: Field[] = [
    ['工程地址', head.project_address],
    ['工程联系人', projectinfo?.pj_uname],
    ['联系方式', projectinfo?.pj_phone],
    ['工程名称', projectinfo?.pj_name],
    ['楼号信息', projectinfo?.pj_floorinfo],
  ];
  const blocks = [kind.filter(hasValue), [...delivery, ...project.filter(hasValue)]];
  return blocks.map(
    (fields, index) =>
      fields.length > 0 && (
        <Fields key={index} empty="" labelWidth={90} fields={fields} style={styles.block} />
      ),
  );
}

const styles = StyleSheet.create({
  block: { ...basestyle.card, marginBottom: 10, padding: 12 },
  urgent: { ...text.value, color: colours.red },
});
