import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Choice, InstanceForm, ListBoxValue, WorkflowInstanceRow } from '../records';
import { ActionBar } from './ActionBar';
import { calculateNumCount } from './calculateNumCount';
import { IndexList } from './IndexList';
import type { IndexListParams } from './params';
import type { Card } from './RowCard';
import type { RowCode } from './rowActions';
import { statusBadgeColors } from './StatusBadge';

/** Goods that are sold at a discount or scrapped. */
export interface ScrapForm extends InstanceForm {
  wfApplyDate?: string;
  wfProcessingMethod?: Choice;
  wfTotalQuantity?: string | number | null;
  lbScrapDetail?: ListBoxValue<{ lbScrapQuantity?: string | number }>;
}

export interface ContentIndexListParams extends IndexListParams {
  /** By status: its name. */
  statusMap: Record<string, string>;
}

/** A tab with compact cards and a bar of actions below each. */
export class ContentIndexList<
  Form extends ScrapForm = ScrapForm,
  Params extends ContentIndexListParams = ContentIndexListParams,
> extends IndexList<Form, Params> {
  protected override get operations(): RowCode[] {
    return ['edit', 'takeBack', 'cancel', 'urging', 'transfer'];
  }

  protected calculateNumCount(form: Form) {
    return calculateNumCount(form);
  }

  protected override stateOf({ status }: Form) {
    const { statusMap, statusName } = this.params;
    return { text: statusMap[String(status)] || statusName, colors: statusBadgeColors(status) };
  }

  protected override card(form: Form, row: WorkflowInstanceRow<Form>): Card {
    return {
      title: form.applyDept,
      aside: row.operateList?.includes('check') && (
        <Touch onPress={() => this.toCheck(row)} hitSlop={10} style={styles.check}>
          <Text style={[text.value, styles.checkText]}>审核</Text>
          <IconFont name="right" size={Size(14)} color={colours.link} />
        </Touch>
      ),
      fields: [
        ['申请编号', form.billNo],
        ['折价报废数量', this.calculateNumCount(form)],
        ['日期', form.wfApplyDate],
        ['处理方式', form.wfProcessingMethod?.text],
      ],
    };
  }

  protected override below(_row: WorkflowInstanceRow<Form>): React.ReactNode {
    return null;
  }

  protected override renderOperateView(row: WorkflowInstanceRow<Form>): React.ReactNode {
    return <ActionBar actions={this.getOperateList(row)} />;
  }
}

const styles = StyleSheet.create({
  check: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  checkText: { color: colours.link },
});
