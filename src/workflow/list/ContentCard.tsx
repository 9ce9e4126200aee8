import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import type { InstanceForm } from '../records';
import { ActionBar } from './ActionBar';
import { card } from './card';
import { CardField } from './CardField';
import type { RowAction } from './rowActions';
import { StatusBadge, statusBadgeColors } from './StatusBadge';

interface ContentCardProps {
  form: InstanceForm;
  statusName?: string;
  count: number | string;
  actions: RowAction[];
  onPress(): void;
  /** Given where it is the user's turn. */
  onCheck?(): void;
}

/** An application for a discount or for scrapping in its list. */
export const ContentCard = ({ form, statusName, count, actions, onPress, onCheck }: ContentCardProps) => (
  <View style={card.frame}>
    <Touch onPress={onPress} style={card.body}>
      <View style={card.header}>
        {statusName ? <StatusBadge text={statusName} colors={statusBadgeColors(form.status)} /> : null}
        <Text numberOfLines={1} style={card.title}>
          {form.applyDept}
        </Text>
        {onCheck && (
          <Touch onPress={onCheck} hitSlop={10} style={styles.check}>
            <Text style={styles.checkText}>审核</Text>
            <IconFont name="right" size={Size(14)} color="#3689F5" />
          </Touch>
        )}
      </View>
      <View style={card.fields}>
        <CardField half label="申请编号" value={form.billNo ?? ''} />
        <CardField half label="折价报废数量" value={count} />
        <CardField half label="日期" value={form.wfApplyDate ?? ''} />
        <CardField half label="处理方式" value={form.wfProcessingMethod?.text ?? ''} />
      </View>
    </Touch>
    <ActionBar actions={actions} />
  </View>
);

const styles = StyleSheet.create({
  check: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  checkText: { color: '#3689F5', fontSize: Size(13), lineHeight: Size(20) },
});
