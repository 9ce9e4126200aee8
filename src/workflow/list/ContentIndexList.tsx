import type { WorkflowInstanceRow } from '../records';
import { calculateNumCount } from './calculateNumCount';
import { ContentCard, type ScrapForm } from './ContentCard';
import { IndexList } from './IndexList';
import type { IndexListParams } from './params';
import { rowActions, type RowAction, type RowCode } from './rowActions';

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

  protected getOperateList(row: WorkflowInstanceRow): RowAction[] {
    return rowActions(this, row, this.operations);
  }

  protected calculateNumCount(form: Form) {
    return calculateNumCount(form);
  }

  override renderRow = (row: WorkflowInstanceRow<Form>) => {
    const { form = {} as Form, operateList } = row;
    return (
      <ContentCard
        form={form}
        statusName={this.params.statusMap[String(form.status)] || this.params.statusName}
        count={this.calculateNumCount(form)}
        actions={this.getOperateList(row)}
        onPress={() => this.toDetail(row)}
        onCheck={operateList?.includes('check') ? () => this.toCheck(row) : undefined}
      />
    );
  };
}
