import { Keyboard } from 'react-native';
import { failure, pending, success } from '@/base/outcome';
import { tokenInPath } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import type { NavBarProps } from '@/ui/NavBar';
import {
  type ProjectReportInit,
  type ProjectReportRecord,
  type ReportOption,
  type ReportParams,
} from './filing';
import { ReportCard } from './ReportCard';
import { ReportSearchScreen } from './ReportSearchScreen';

const withAll = (name: string, options?: ReportOption[] | null) => [{ id: '', name }, ...listOf(options)];

/** The filings of engineering projects: the user files them, or audits those of others. */
export class ProjectReportList extends ReportSearchScreen<{ url: string }> {
  override title = '工程项目报备';
  protected override entry = this.loads<ProjectReportInit>(() => pending(this.getInitInfo));

  /** Without a table of endpoints nothing behind it could work, and another try may bring it. */
  private getInitInfo = async () => {
    const reply = await this.api.get<ProjectReportInit | null>(this.params.url, undefined, tokenInPath);
    if (!reply.ok) return reply;
    return reply.data ? success(reply.data) : failure('初始化接口获取失败！');
  };

  private get init(): ProjectReportInit {
    return this.entry.data ?? {};
  }

  protected override get stateList() {
    return withAll('全部状态', this.init.state_list);
  }

  protected override get invoicingDemandList() {
    return withAll('全部', this.init.invoicing_demand);
  }

  private get isFiler() {
    return Boolean(this.init.user_info?.is_show);
  }

  /** What all screens behind the list are given. */
  private get common(): ReportParams {
    const { init } = this;
    return {
      urls: this.endpoints,
      reportLevelMenu: init.reporter_level ?? {},
      businessTypeMenu: init.business_type ?? {},
      progressData: listOf(init.progress),
      projectProductData: listOf(init.project_product),
      supportingProduct: listOf(init.supporting_product),
      researchProduct: listOf(init.research_product),
      buildTypeData: listOf(init.build_type),
      customerTypeData: listOf(init.customer_type),
      invoicingDemandData: listOf(init.invoicing_demand),
      developType: listOf(init.developType),
      userInfo: init.user_info ?? {},
      callback: this.refreshData,
    };
  }

  protected override navBar(): NavBarProps {
    if (this.entry.phase !== 'ready') return {};
    const query = { buttonTitle: '冲突查询', onButtonPress: this.queryConflicts };
    const add = { buttonTitle: '新增', onButtonPress: () => this.edit() };
    return { rightBtns: this.isFiler ? [query, add] : [query] };
  }

  private queryConflicts = () => {
    const { stateList, invoicingDemandList } = this;
    this.push('ProjectReportConflict', { stateList, invoicingDemandList });
  };

  private edit = (rowData?: ProjectReportRecord) => this.push('editReport', { ...this.common, rowData });

  private audit = (rowData: ProjectReportRecord) =>
    this.push('approvalProjectReport', { ...this.common, rowData });

  private openDetail = (rowData: ProjectReportRecord, reportAgain = false) => {
    Keyboard.dismiss();
    this.push('reportDetail', { ...this.common, rowData, reportAgain });
  };

  private delete = ({ report_id }: ProjectReportRecord) => {
    Keyboard.dismiss();
    return this.run({
      ask: { title: '提示', text: '即将删除该报备，是否确定？', cancel: '关闭' },
      wait: '删除中…',
      send: () => this.api.post('delReportUrl', { report_id }, tokenInPath),
      then: this.refreshData,
    });
  };

  private renew = async ({ report_id: id }: ProjectReportRecord) => {
    const renewed = await this.askForm<{ progress: ReportOption['id'] }>({
      title: '续期',
      start: { progress: '' },
      rows: () => [
        {
          kind: 'choice',
          title: '工程进度',
          field: 'progress',
          options: this.init.progress,
          label: 'name',
          keeps: 'id',
          chips: true,
          missing: '请选择工程进度',
        },
      ],
      of: String(id),
      ok: '确定续期',
      ask: {
        title: '续期',
        text: '是否确认续期？',
        ok: { text: '确定', color: colours.white, backgroundColor: colours.blue },
      },
      wait: '',
      send: ({ progress }) => this.api.post('renewalUrl', { id, project_progress: progress }, tokenInPath),
    });
    if (renewed) await this.refreshData();
  };

  override renderRow = (report: ProjectReportRecord) => (
    <ReportCard
      report={report}
      isFiler={this.isFiler}
      on={{
        open: () => this.openDetail(report),
        renew: () => this.renew(report),
        fileAgain: () => this.openDetail(report, true),
        delete: () => this.delete(report),
        edit: () => this.ifUnchanged(report, this.edit),
        audit: () => this.ifUnchanged(report, this.audit),
      }}
    />
  );
}
