import { StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { ApprovalProgressView } from '../detail/ApprovalProgressView';
import { callWorkflow } from '../protocol';
import type { InstanceForm, TaskHistoryEntry } from '../records';
import { filesUpTo } from './items';
import { WorkflowApprovalForm, type ApprovalParams } from './WorkflowApprovalForm';

/** An approval that shows below its fields how the application came here. Only "不同意" sends it back. */
export abstract class ApprovalWithHistory<
  Form extends InstanceForm = InstanceForm,
  Params extends ApprovalParams = ApprovalParams,
> extends WorkflowApprovalForm<Form, Params> {
  protected override readonly buttonText = '提交';
  private readonly history = this.loads(() => {
    const { templateId, apply_id: instanceId, nodeId } = this;
    return callWorkflow<TaskHistoryEntry[]>(this.protocol, 'history', {
      query: { templateId, instanceId, nodeId },
      data: {},
    });
  });

  override isRefusal() {
    return this.result === '不同意';
  }

  protected override get itemRules() {
    const { fields, types } = super.itemRules;
    return { fields: { ...fields, nf_invoice_upload_file: filesUpTo(20) }, types };
  }

  protected override renderBelow() {
    return (
      <View style={styles.history}>
        {this.renderLoadable(this.history, () => (
          <ApprovalProgressView data={this.history.data} />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({ history: { ...basestyle.card, marginTop: 10, padding: 12 } });
