import { WorkFlowIndex, type IndexListParams, type StatusEntry } from '@/workflow/parts';
import { exitNote } from './exitNote';
import { ExiteNoteList } from './ExiteNoteList';

const tabs: (StatusEntry & { action: string })[] = [
  { dictName: '待处理', dictValue: -1, action: 'userTaskApp' },
  { dictName: '参与流程', dictValue: -60, action: 'userJoinListApp' },
  { dictName: '抄送流程', dictValue: -61, action: 'userCCListApp' },
  { dictName: '全部流程', dictValue: -26, action: 'adminListApp' },
];

export class ExiteNoteIndex extends WorkFlowIndex {
  protected override process = exitNote;
  protected override list = ExiteNoteList;
  protected override apiVer = 'v1';

  protected override get statuses() {
    return tabs;
  }

  protected override renderTab(_: StatusEntry, params: IndexListParams) {
    const { action } = tabs[params.index]!;
    return this.renderPart(this.list, { ...params, action, choosesStatus: params.index > 0 });
  }
}
