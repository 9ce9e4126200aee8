import { StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import {
  ApprovalProgressView,
  callWorkflow,
  filesUpTo,
  WorkflowApprovalForm,
  type TaskHistoryEntry,
  type WorkflowNode,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { askDictionary } from './askDictionary';
import { transfer, type Transfer } from './transfer';

export class TransFileApproval extends WorkflowApprovalForm<Transfer> {
  protected override process = transfer;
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

  protected override isFirstNode(node?: WorkflowNode | null) {
    return Number(node?.nodeId) % 10 === 1;
  }

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return askDictionary(this.templateId, field);
  }

  protected override get itemRules() {
    const { fields, types } = super.itemRules;
    return { fields: { ...fields, nf_invoice_upload_file: filesUpTo(20) }, types };
  }

  protected override toDetail() {
    super.toDetail('TransFileDetail');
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
