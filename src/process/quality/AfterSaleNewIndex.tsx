import { getDegreeLabelColor } from '@/aftersale/parts';
import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { colours } from '@/ui/colours';
import type { WorkflowUrlTable } from '@/workflow';
import {
  getVlaue,
  StatusFilter,
  WorkFlowIndex,
  type Card,
  type IndexListParams,
  type StatusEntry,
} from '@/workflow/parts';
import { CaseList } from './CaseList';
import { qualityProcess, type Case } from './quality';

interface Tab extends StatusEntry {
  /** Narrows the list to a state that is no status of its own. */
  stateName?: string;
}

const all: Tab = { dictName: '全部', dictValue: '' };
const toCheck: Tab = { dictName: '待审批', dictValue: '-1' };
const toFillIn: Tab = { dictName: '待填制', dictValue: '', stateName: '待填制' };

/** White words can be read on these alone. */
const darkLevels = ['特大', '重大'];

/** The service says 0 where nothing was given. */
const amount = (value: unknown) => (value === 0 ? undefined : getVlaue(value));

interface CaseListParams extends IndexListParams {
  tab: Tab;
}

class QualityList extends CaseList<Case, CaseListParams> {
  protected override getPostData({ data }: { data: { status?: unknown } }) {
    const { type: category, tab } = this.params;
    const status = isDataValid(data.status) ? data.status : undefined;
    return { data: { ...data, status, category, stateName: tab.stateName } };
  }

  protected override renderHeader() {
    const { tab, userInfo } = this.params;
    const isFixed = tab === toCheck && '待审核';
    return <StatusFilter list={this.list} statuses={userInfo?.statusArr} field="status" isFixed={isFixed} />;
  }

  private get isMiddle() {
    return this.params.process.list === 'afterSaleNewMiddleList';
  }

  /** How bad the loss is. */
  protected override stateOf({ problemLevel: level = '' }: Case) {
    if (this.isMiddle) return undefined;
    const color = getDegreeLabelColor(level);
    const textColor = darkLevels.includes(level) ? colours.white : colours.ink;
    return { text: level, colors: [color, color] as const, textColor };
  }

  protected override card(form: Case): Card {
    if (this.isMiddle) {
      return {
        fields: [
          ['申请部门', form.applyDept],
          ['产品大类', getVlaue(form.productCategory)],
          ['投诉类别', getVlaue(form.complaintCategory)],
          ['申请日期', form.applyDate],
        ],
      };
    }
    return {
      title: getVlaue(form.customerName),
      fields: [
        ['部门', form.applyDept],
        ['申报数量', amount(form.applyTotalNum)],
        ['预估损失(元)', amount(form.estimatedLosses)],
        ['日期', form.createTime],
      ],
    };
  }
}

/** The quality cases of one kind of product. */
export class AfterSaleNewIndex extends WorkFlowIndex {
  protected override process = qualityProcess(
    this.params.workflow?.templateId?.[0] ?? this.params.templateId,
  );

  protected override list = QualityList;
  protected override readonly needsStatuses = false;

  protected override getSelectData({ statusList }: WorkflowUrlTable) {
    return pending<StatusEntry[]>(async () => {
      const reply = await this.api.get<{ id: number | string; text: string }[]>(statusList);
      if (!reply.ok) return reply;
      const found = Array.isArray(reply.data) ? reply.data : [];
      return success(found.map(({ id, text: dictName }) => ({ dictName, dictValue: id })));
    });
  }

  protected override get statuses(): Tab[] {
    return this.templateId === '22' ? [all, toCheck, toFillIn] : [all, toCheck];
  }

  protected override renderTab(tab: StatusEntry, params: IndexListParams) {
    return this.renderPart(this.list, { ...params, tab });
  }
}
