import { pending, success } from '@/base/outcome';
import type { WorkflowUrlTable } from '@/workflow';
import { WorkFlowIndex, type Choice, type IndexListParams, type StatusEntry } from '@/workflow/parts';
import { GoodsList } from './GoodsList';
import { goodsTemplate } from './transfer';

/** Records with a tab for each kind, and a tab for the goods. The user chooses the status within a tab. */
export abstract class TransferIndex extends WorkFlowIndex {
  protected abstract readonly kinds: StatusEntry[];
  protected override readonly needsStatuses = false;

  protected override get statuses() {
    return this.kinds;
  }

  /** A reminder leads to the kind that waits. */
  protected override get firstTab() {
    const wanted = this.kinds.findIndex(({ dictValue }) => String(dictValue) === this.templateId);
    return this.params.index === undefined ? Math.max(wanted, 0) : super.firstTab;
  }

  protected override getSelectData({ transFileTypeStatusList }: WorkflowUrlTable) {
    return pending<StatusEntry[]>(async () => {
      const states = await this.api.get<Choice[] | null>(transFileTypeStatusList);
      if (!states.ok) return states;
      return success(
        (states.data ?? []).map(({ id = '', text = '' }) => ({ dictName: text, dictValue: id })),
      );
    });
  }

  protected override renderTab({ dictName: title, dictValue }: StatusEntry, params: IndexListParams) {
    if (dictValue === goodsTemplate) return this.renderPart(GoodsList, { urls: params.urls });
    return this.renderPart(this.list, { ...params, title, templateId: String(dictValue) });
  }
}
