import { StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { ApprovalProgressView } from '../detail/ApprovalProgressView';
import { callWorkflow } from '../protocol';
import type { InstanceForm, TaskHistoryEntry } from '../records';
import { WorkflowApprovalForm, type ApprovalParams } from './WorkflowApprovalForm';

/** An approval that shows below its fields how the application came here. */
export abstract class ApprovalWithHistory<
  Form extends InstanceForm = InstanceForm,
  Params extends ApprovalParams = ApprovalParams,
> extends WorkflowApprovalForm<Form, Params> {
  private readonly history = this.loads(() => {
    const { templateId, apply_id: instanceId, nodeId } = this;
    return callWorkflow<TaskHistoryEntry[]>(this.protocol, 'history', {
      query: { templateId, instanceId, nodeId },
      data: {},
    });
  });

  protected override renderBelow() {
    // What was only just saved has none.
    if (this.history.phase === 'empty') return null;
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
