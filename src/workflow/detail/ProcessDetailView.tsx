import { StyleSheet, Text, View } from 'react-native';
import { success } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { WorkflowProcess } from '../process';
import type { InstanceForm } from '../records';
import { WorkflowDetailView, type DetailParams } from './WorkflowDetailView';

export interface ProcessDetailParams extends DetailParams {
  /** "approval" where the approval of this application lies below. */
  formWhere?: string;
}

/** The detail of a process whose reader may have to decide on it: it leads to the approval, or back there. */
export abstract class ProcessDetailView<
  Form extends InstanceForm = InstanceForm,
  Params extends ProcessDetailParams = ProcessDetailParams,
> extends WorkflowDetailView<Form, Params> {
  override title = '详情';
  protected abstract override readonly process: WorkflowProcess;
  protected override readonly shownKinds: readonly number[] = [0, 3];
  protected override readonly emptyText: string = '-';
  protected override readonly requestDetail: boolean = true;

  /** There is nothing yet but what the opener had of the application. It is shown without a history. */
  private isGiven = true;

  protected override get hasHistory() {
    return !this.isGiven && super.hasHistory;
  }

  protected override async getDetail() {
    const detail = await super.getDetail();
    if (detail.ok) this.isGiven = false;
    if (detail.ok || !this.params.rowData?.form) return detail;
    this.tell(`出现错误 ${detail.text}`);
    return success(this.data);
  }

  /** Whoever comments sees the history, also where there was none. */
  protected override getTaskHistory() {
    this.isGiven = false;
    return super.getTaskHistory();
  }

  private get canCheck() {
    return this.formBlock.phase === 'ready' && Boolean(this.data.operateList?.includes('check'));
  }

  protected toCheck = () => {
    const { templateId, urls, dropDownDataMap, instanceId: apply_id, data: rowData, currentNode } = this;
    const { title, userInfo, apiVer, formWhere, callback } = this.params;
    if (formWhere === 'approval') return this.back();
    const params = {
      templateId,
      title,
      urls,
      dropDownDataMap,
      userInfo,
      apply_id,
      rowData,
      nodeId: currentNode.nodeId ?? null,
      apiVer,
      callback: () => {
        callback?.();
        void this.busy.during(this.formBlock.reload());
      },
    };
    this.openModule(this.process.approval, params);
  };

  protected override renderLog() {
    return <View style={this.canCheck && basestyle.underFloating}>{super.renderLog()}</View>;
  }

  protected override renderContent() {
    return (
      <>
        {super.renderContent()}
        {this.canCheck && (
          <Touch onPress={this.toCheck} style={styles.check}>
            <Text style={styles.words}>审核</Text>
          </Touch>
        )}
      </>
    );
  }
}

const side = 52;

const styles = StyleSheet.create({
  check: {
    position: 'absolute',
    right: 16,
    bottom: 90,
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: side / 2,
    backgroundColor: '#28314E',
    boxShadow: '0 3px 8px rgba(40, 49, 78, 0.25)',
  },
  words: { ...text.value, color: colours.white },
});
