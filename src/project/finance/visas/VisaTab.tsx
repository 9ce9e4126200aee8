import { createRef } from 'react';
import { ListScreen } from '@/ui/screen/ListScreen';
import { VisaCheckModal, type VisaAnswer } from '@/ui/VisaCheckModal';
import type { VisaParams, VisaRecord, VisaType } from './visa';
import { VisaRow } from './VisaRow';

export interface VisaTabParams extends VisaParams {
  type: VisaType;
}

/** The audits of a visa, as the dialog numbers them. */
const audits = { 1: 'fkcheckurl', 2: 'ywcheckurl' };

/** The records of one kind. */
export class VisaTab extends ListScreen<VisaRecord, VisaTabParams> {
  protected override backend = 'project' as const;
  override searchBox = { placeholder: '请输入搜索关键字', missing: '请输入搜索关键字' };
  protected override searchWait = '加载中';
  private readonly dialog = createRef<VisaCheckModal>();
  /** Answers that did not arrive, by audit and visa. */
  private readonly unsent = new Map<string, VisaAnswer>();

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
    const { type, pjId, pjName, urls } = this.params;
    this.push('addVisa', { pjId, pjName, urls, type, oldData, code, reBack: this.reload });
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

  private check = (visa: VisaRecord, kind: keyof typeof audits) => {
    const key = `${kind} ${visa.id}`;
    const send = (result: VisaAnswer['result'], remark: string) => {
      this.unsent.set(key, { result, remark });
      const data = { id: visa.id, audit: remark, state: result === 'pass' ? '1' : '2' };
      void this.run({
        wait: '审核中',
        send: () => this.api.post(audits[kind], { data }, { path: { projectid: this.params.pjId } }),
        done: '审核成功',
        then: () => {
          this.unsent.delete(key);
          return this.reload();
        },
      });
    };
    this.dialog.current?.show(visa, kind, send, this.unsent.get(key));
  };

  override renderRow = (visa: VisaRecord) => (
    <VisaRow
      visa={visa}
      type={this.params.type}
      urls={this.params.urls}
      onOpen={() => this.openForm(visa, 'onlyRead')}
      onEdit={() => this.openForm(visa)}
      onDelete={() => this.delete(visa)}
      onCheck={(kind) => this.check(visa, kind)}
    />
  );

  protected override renderFooter() {
    return <VisaCheckModal ref={this.dialog} />;
  }
}
