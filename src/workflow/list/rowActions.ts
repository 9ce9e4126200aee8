import { colours } from '@/ui/colours';
import type { GlyphName } from '@/ui/icons/glyphs';
import type { OperateCode, WorkflowInstanceRow } from '../records';

/** What the user can do with an application in a list. */
export interface RowAction {
  title: string;
  icon: GlyphName;
  iconSize?: number;
  color?: string;
  onPress(): void;
}

/** The operations of a list that its row actions run. */
export interface RowOperations {
  toCheck(row: WorkflowInstanceRow): void;
  toEdit(row: WorkflowInstanceRow): void;
  toAgainUp(row: WorkflowInstanceRow): void;
  toTransfer(row: WorkflowInstanceRow): void;
  toTakeBack(row: WorkflowInstanceRow): void;
  cancel(row: WorkflowInstanceRow): void;
  doNotice(row: WorkflowInstanceRow): void;
}

interface ActionPlan extends Omit<RowAction, 'onPress'> {
  operation: keyof RowOperations;
}

/** The service names all but "again", which is up to the list. */
export type RowCode = Exclude<OperateCode, 'comment'> | 'again';

const plans: Record<RowCode, ActionPlan> = {
  check: { title: '审核', icon: 'right', operation: 'toCheck' },
  edit: { title: '修改', icon: 'edit-square', operation: 'toEdit' },
  takeBack: { title: '撤回', icon: 'chexiao', color: colours.orange, operation: 'toTakeBack' },
  cancel: { title: '取消', icon: 'circle', color: colours.orange, operation: 'cancel' },
  urging: { title: '催办', icon: 'alert', operation: 'doNotice' },
  transfer: { title: '转交', icon: 'zhipai', operation: 'toTransfer' },
  again: { title: '再次提交', icon: 'copy', operation: 'toAgainUp' },
};

const isFinished = ({ form }: WorkflowInstanceRow) => [3, 4].includes(Number(form?.status));

/** Those of the actions `codes`, in their order, that can be taken for a row. */
export const rowActions = (list: RowOperations, row: WorkflowInstanceRow, codes: RowCode[]): RowAction[] =>
  codes
    .filter((code) => (code === 'again' ? isFinished(row) : row.operateList?.includes(code)))
    .map((code) => {
      const { operation, ...look } = plans[code];
      return { ...look, onPress: () => list[operation](row) };
    });
