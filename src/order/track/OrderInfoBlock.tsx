import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OrderHeader, Role } from '../records';
import { roleLooks } from '../views/roleLooks';
import { groupsOf, orderInfoOf, type ShownEntry } from './orderInfo';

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
  const entries = (shown: ShownEntry[]) =>
    groupsOf(shown).map((group, index) => (
      <View key={index} style={index > 0 && styles.ruled}>
        <Fields
          columns={isStaff ? 1 : 2}
          labelWidth={labelWidth}
          style={styles.fields}
          fields={group.map(({ title, value }) => [title, value])}
        />
      </View>
    ));
  return (
    <View style={[styles.block, roleLooks[roleType].block]}>
      <View style={[basestyle.horizontal, styles.start]}>
        <Text style={[text.label, { width: labelWidth }]}>开工日期：</Text>
        <Text style={styles.date}>{header.pay_date || '无'}</Text>
        {onEditDate && (
          <Touch
            aria-label="修改开工日期"
            hitSlop={12}
            onPress={onEditDate}
            style={[basestyle.horizontal, styles.edit]}
          >
            <IconFont name={isStaff ? 'icon-edit' : 'bianji3'} size={15} color={colours.blue} />
            {!isStaff && <Text style={styles.editText}>修改</Text>}
          </Touch>
        )}
      </View>
      {entries(showBottomMore ? order : first)}
      {showBottomMore && project.length > 0 && <View style={styles.ruled}>{entries(project)}</View>}
      {order.length + project.length > first.length && (
        <Touch style={styles.more} onPress={() => setShowBottomMore(!showBottomMore)}>
          <Text style={[styles.moreText, showBottomMore && styles.open]}>
            {showBottomMore ? '收起更多' : '查看更多'}
          </Text>
          <IconFont
            name={showBottomMore ? 'liebiaoshouqi' : 'liebiaozhankai'}
            size={13}
            color={showBottomMore ? colours.blue : colours.faint}
          />
        </Touch>
      )}
    </View>
  );
}

/** Five characters and their colon. */
const labelWidth = 6 * text.label.fontSize;

const styles = StyleSheet.create({
  block: { paddingHorizontal: 12, paddingTop: 4 },
  start: { minHeight: 40 },
  date: text.heading,
  edit: { gap: 3, marginLeft: 10 },
  editText: { ...text.value, color: colours.link },
  fields: { gap: 8 },
  ruled: { marginTop: 8, paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, height: 44 },
  moreText: text.label,
  open: { color: colours.blue },
});
