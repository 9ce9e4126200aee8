import { PersonRow } from '@/ui/rows/PersonRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { serviceOf, type WorkflowProcess } from '../process';
import type { WorkflowNode, WorkflowUser } from '../records';
import type { WorkflowUrlTable } from '../urls';

export interface WorkflowTransferParams {
  templateId: string;
  instanceId?: number | string;
  /** The step that is handed over. */
  currentNode?: WorkflowNode | null;
  workflowUrls: WorkflowUrlTable;
  process?: WorkflowProcess;
  /** Without a node it is the step that the opener knows. */
  reBack(user: WorkflowUser, node?: WorkflowNode): void;
}

/** The address book of the workflow service, for the person who takes a step over. */
export class WorkflowTransfer extends ListScreen<WorkflowUser, WorkflowTransferParams> {
  override title = '选择转交人';
  protected override searchBox = { placeholder: '搜索关键字..' };
  override list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize: pageSize, searchKey }) =>
      this.api.get(this.params.workflowUrls.addressBook, { page, pageSize, searchKey: searchKey || null }),
  });

  protected override get calledAs() {
    return serviceOf(this.params.process);
  }

  private choose(user: WorkflowUser) {
    // A second tap comes while the screen is on its way out.
    if (!this.link.isFocused()) return;
    this.link.close();
    this.params.reBack(user);
  }

  override renderRow = (user: WorkflowUser) => (
    <PersonRow name={user.username} onPress={() => this.choose(user)} />
  );
}
