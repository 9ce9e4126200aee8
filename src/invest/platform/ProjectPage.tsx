import { basestyle } from '@/ui/basestyle';
import { RoundButton } from '@/ui/press/RoundButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { lumpSum } from '../calls';
import type { ContractSystemParams } from './ContractSystemIndex';
import { readProject, type LumpSumProject } from './lumpSum';
import { modeOf } from './modes';
import { ProjectRow } from './ProjectRow';
import { signingUp } from './signUp';

interface ProjectPageParams {
  /** What the platform was opened with. */
  platform: ContractSystemParams;
  half: number;
}

/** One half of the platform, or of what the user has signed up for there. */
export class ProjectPage extends ListScreen<LumpSumProject, ProjectPageParams> {
  protected override backend = lumpSum;
  private readonly isMine = this.params.platform.pageType === 'mylist';
  private readonly isZhaoShang = this.params.platform.menuType === 'zhaoshang';
  protected override searchBox = this.isMine ? undefined : { placeholder: '搜索项目名称...' };

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize: pageSize, searchKey }) => {
      const { half } = this.params;
      const [endpoint, values] = modeOf(this.isZhaoShang).list({ half, isMine: this.isMine, searchKey });
      return this.api.get(endpoint, { page, pageSize, ...values });
    },
  });

  protected override opened() {
    this.listen('lumpSumChange', this.refreshData);
  }

  renderRow = (row: LumpSumProject) => (
    <ProjectRow
      project={readProject(row)}
      isMine={this.isMine}
      onPress={() =>
        this.push('ContractSystemDetail', {
          rowData: row,
          isZhaoShang: this.isZhaoShang,
        })
      }
      onSignUp={() => void this.run(signingUp(this.api, row))}
    />
  );

  private get leadsToMine() {
    return !this.isMine && this.params.half === 0;
  }

  protected override listLook() {
    return {
      style: this.isMine && { paddingTop: 10 },
      footerStyle: this.leadsToMine && basestyle.underFloating,
    };
  }

  protected override renderFooter() {
    return (
      this.leadsToMine && (
        <RoundButton
          icon="geren"
          label="我的工程业务"
          onPress={() => this.push('ContractSystemIndex', { ...this.params.platform, pageType: 'mylist' })}
        />
      )
    );
  }
}
