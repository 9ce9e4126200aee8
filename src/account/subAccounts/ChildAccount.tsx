import { ListScreen } from '@/ui/screen/ListScreen';
import { withToken, type AccountsParams, type SubAccount } from './accounts';
import { SubAccountRow } from './SubAccountRow';

/** The accounts that belong to the user's own. */
export class ChildAccount extends ListScreen<SubAccount, AccountsParams> {
  override title = '子账号';
  protected override backend = 'customer' as const;
  protected override searchBox = { placeholder: '姓名或电话' };

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: (page) => withToken(this.params.url, (getUrl) => this.api.get(getUrl, { ...page })),
  });

  private edit = (rowData?: SubAccount) =>
    this.push('childAccountEdit', {
      urls: this.params.url ?? {},
      rowData,
      callback: () => void this.list.reload(),
    });

  private remove = ({ id }: SubAccount) =>
    this.run({
      ask: '删除后将无法恢复，是否确定删除?',
      wait: '删除中..',
      send: () => this.api.post(this.params.url?.deleteUrl ?? '', { id }),
      done: '删除成功',
      then: () => this.list.reload(),
    });

  protected override navBar = () => ({
    rightButtonTitle: '添加',
    onRightButtonPress: () => this.edit(),
  });

  renderRow = (account: SubAccount) => (
    <SubAccountRow
      account={account}
      onDelete={() => void this.remove(account)}
      onEdit={() => this.edit(account)}
    />
  );
}
