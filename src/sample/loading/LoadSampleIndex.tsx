import { pending, success } from '@/base/outcome';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import {
  getVlaue,
  IndexList,
  WorkFlowIndex,
  type Card,
  type RowCode,
  type StatusEntry,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { loading, type LoadSample } from './loading';

export class LoadSampleList extends IndexList<LoadSample> {
  protected override searchBox = { placeholder: '搜索客户姓名、经办人等信息..' };
  protected override readonly cancelText = '即将取消该上样数据\n是否确定操作？';

  protected override get operations(): RowCode[] {
    return ['cancel', 'urging', 'transfer', 'edit', 'takeBack', 'check', 'again'];
  }

  protected override getPostData({ data }: { data: object }) {
    return { data: { ...data, status: undefined } };
  }

  /** The service knows the template by its number here. */
  protected override doPost(
    ...[call, row, { body, ...more } = {}]: Parameters<IndexList<LoadSample>['doPost']>
  ) {
    const step = body ?? { currentNode: row.currentNode };
    return super.doPost(call, row, { ...more, body: { ...step, templateId: Number(loading.templateId) } });
  }

  override toDetail(row: WorkflowInstanceRow<LoadSample>) {
    void this.toOtherPage('LoadSampleDetailNew', row);
  }

  protected override stateOf() {
    return undefined;
  }

  protected override card(form: LoadSample): Card {
    return {
      icon: 'sample_icon',
      title: form.wfSigningColour,
      aside: form.isForOther?.text === '是' && <StateTag text="代写" color={colours.link} outlined />,
      fields: [
        ['二级部门', getVlaue(form.wfDeptSecond)],
        ['经营部名称', getVlaue(form.wfBusinessDept)],
        ['客户姓名', getVlaue(form.wfCustomer)],
        ['业务经办人', getVlaue(form.wfBusinessOperator)],
        ['填写日期', form.createTime],
      ],
    };
  }

  protected override below() {
    return null;
  }
}

export class LoadSampleIndex extends WorkFlowIndex {
  protected override process = loading;
  protected override list = LoadSampleList;

  /** The list isn't divided by status. */
  protected override getSelectData() {
    return pending(async () => success<StatusEntry[]>([{ dictName: this.process.title, dictValue: '' }]));
  }
}
