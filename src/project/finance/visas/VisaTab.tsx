import { reviewForm } from '@/ui/form/reviewForm';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { VisaParams, VisaRecord, VisaType } from './visa';
import { VisaRow } from './VisaRow';

export interface VisaTabParams extends VisaParams {
  type: VisaType;
}

/** The audits of a visa, by the risk control and by the business. */
const audits = {
  1: { title: '风控审核', endpoint: 'fkcheckurl' },
  2: { title: '业务审核', endpoint: 'ywcheckurl' },
};

/** The records of one kind. */
export class VisaTab extends ListScreen<VisaRecord, VisaTabParams> {
  protected override backend = 'project' as const;
  override searchBox = { placeholder: '请输入搜索关键字', missing: '请输入搜索关键字' };
  protected override searchWait = '加载中';

  list = this.paged<{ searchKey: string }>({
    size: 15,
    query: { searchKey: '' },
    load: ({ searchKey: search, ...page }) => {
      const { pjId: projectid, type } = this.params;
      return this.api.get('listurl', { search, projectid, type: type.typeid, ...page });
    },
    onFirstFailure: 'keep',
  });

  private reload = () => this.list.search();

  openForm = (oldData: VisaRecord, code: '' | 'onlyRead' = '') => {
    const { type, pjId, pjName } = this.params;
    this.push('addVisa', { pjId, pjName, type, oldData, code, reBack: this.reload });
  };

  private delete = ({ id }: VisaRecord) => {
    const { pjId: projectid } = this.params;
    return this.run({
      ask: '删除后将无法恢复，是否确定删除?',
      wait: '删除中',
      send: () => this.api.post('delurl', { data: { id: [id], projectid } }, { path: { projectid } }),
      done: '删除成功',
      then: this.reload,
    });
  };

  private check = async ({ id }: VisaRecord, kind: keyof typeof audits) => {
    const { title, endpoint } = audits[kind];
    const audited = await this.askForm({
      // Each audit has an opinion of its own.
      ...reviewForm({ title }),
      of: String(id),
      wait: '审核中',
      send: ({ result, remark }) => {
        const data = { id, audit: remark, state: result === 'pass' ? '1' : '2' };
        return this.api.post(endpoint, { data }, { path: { projectid: this.params.pjId } });
      },
      done: '审核成功',
    });
    if (audited) await this.reload();
  };

  override renderRow = (visa: VisaRecord) => (
    <VisaRow
      visa={visa}
      type={this.params.type}
      urls={this.params.urls}
      onOpen={() => this.openForm(visa, 'onlyRead')}
      onEdit={() => this.ifUnchanged(visa, () => this.openForm(visa))}
      onDelete={() => this.delete(visa)}
      onCheck={(kind) => this.ifUnchanged(visa, () => this.check(visa, kind))}
    />
  );
}
