import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Choice, InstanceForm, ListBoxValue } from '../records';
import { ActionBar } from './ActionBar';
import { RowCard } from './RowCard';
import type { RowAction } from './rowActions';
import { statusBadgeColors } from './StatusBadge';

/** Goods that are sold at a discount or scrapped. */
export interface ScrapForm extends InstanceForm {
  wfApplyDate?: string;
  wfProcessingMethod?: Choice;
  wfTotalQuantity?: string | number | null;
  lbScrapDetail?: ListBoxValue<{ lbScrapQuantity?: string | number }>;
}

interface ContentCardProps {
  form: ScrapForm;
  statusName?: string;
  count: number | string;
  actions: RowAction[];
  onPress(): void;
  /** Given where it is the user's turn. */
  onCheck?(): void;
}

/** An application for a discount or for scrapping in its list. */
export const ContentCard = ({ form, statusName, count, actions, onPress, onCheck }: ContentCardProps) => (
  <RowCard
    status={{ text: statusName, colors: statusBadgeColors(form.status) }}
    title={form.applyDept}
    aside={
      onCheck && (
        <Touch onPress={onCheck} hitSlop={10} style={styles.check}>
          <Text style={[text.value, styles.checkText]}>审核</Text>
          <IconFont name="right" size={Size(14)} color={colours.link} />
        </Touch>
      )
    }
    holdsButtons={Boolean(onCheck)}
    fields={[
      ['申请编号', form.billNo],
      ['折价报废数量', count],
      ['日期', form.wfApplyDate],
      ['处理方式', form.wfProcessingMethod?.text],
    ]}
    onPress={onPress}
  >
    <ActionBar actions={actions} />
  </RowCard>
);

const styles = StyleSheet.create({
  check: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  checkText: { color: colours.link },
});
