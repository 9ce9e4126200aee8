import { Fragment, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import type { OrderHeader, Role } from '../records';
import { roleLooks } from '../views/roleLooks';
import { orderInfoOf, type ShownEntry } from './orderInfo';

interface OrderInfoBlockProps {
  header: OrderHeader;
  roleType: Role;
  /** Absent where the start can't be changed. */
  onEditDate?(): void;
}

/** When an order starts, and what else is known of it. */
export function OrderInfoBlock({ header, roleType, onEditDate }: OrderInfoBlockProps) {
  const [showBottomMore, setShowBottomMore] = useState(false);
  const { first, order, project } = orderInfoOf(header, roleType);
  const isStaff = roleType === 'in';
  const entries = (shown: ShownEntry[]) => (
    <View style={styles.entries}>
      {shown.map(({ title, value, width = 1, topLine }, index) => (
        <Fragment key={title}>
          {topLine && index > 0 && <View style={styles.rule} />}
          <View style={[styles.entry, { width: isStaff ? '100%' : `${100 * width}%` }]}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
  return (
    <View style={[styles.block, roleLooks[roleType].block]}>
      <View style={[basestyle.horizontal, styles.start]}>
        <Text style={styles.title}>开工日期</Text>
        <Text style={styles.date}>{header.pay_date || '无'}</Text>
        {onEditDate && (
          <Touch
            aria-label="修改开工日期"
            hitSlop={12}
            onPress={onEditDate}
            style={[basestyle.horizontal, styles.edit]}
          >
            <IconFont name={isStaff ? 'icon-edit' : 'bianji3'} size={15} color="#58A0FF" />
            {!isStaff && <Text style={styles.editText}>修改</Text>}
          </Touch>
        )}
      </View>
      {entries(showBottomMore ? order : first)}
      {showBottomMore && project.length > 0 && (
        <>
          <View style={styles.rule} />
          {entries(project)}
        </>
      )}
      {order.length + project.length > first.length && (
        <Touch style={styles.more} onPress={() => setShowBottomMore(!showBottomMore)}>
          <Text style={[styles.moreText, showBottomMore && styles.open]}>
            {showBottomMore ? '收起更多' : '查看更多'}
          </Text>
          <IconFont
            name={showBottomMore ? 'liebiaoshouqi' : 'liebiaozhankai'}
            size={13}
            color={showBottomMore ? '#58A0FF' : '#9FB1C4'}
          />
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 12, paddingTop: 4 },
  start: { minHeight: 40 },
  date: { color: '#28314E', fontSize: Size(15), lineHeight: Size(21), fontWeight: 'bold' },
  edit: { gap: 3, marginLeft: 10 },
  editText: { color: '#58A0FF', fontSize: Size(13) },
  entries: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { flexDirection: 'row', paddingVertical: 5, paddingRight: 6 },
  rule: { width: '100%', height: StyleSheet.hairlineWidth, marginVertical: 5, backgroundColor: '#E2E8F0' },
  title: { width: 5 * Size(13) + 8, color: '#9FB1C4', fontSize: Size(13), lineHeight: Size(19) },
  value: { flex: 1, color: '#5A6984', fontSize: Size(13), lineHeight: Size(19) },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, height: 44 },
  moreText: { color: '#9FB1C4', fontSize: Size(13) },
  open: { color: '#58A0FF' },
});
