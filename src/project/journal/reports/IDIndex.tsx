import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success } from '@/base/outcome';
import { findLocalModuleMaindata } from '@/base/tools/homeModules';
import { tokenInQuery } from '@/kit/Api';
import { ensureToken } from '@/kit/enterBackend';
import { colours } from '@/ui/colours';
import type { NavBarButton } from '@/ui/NavBarButton';
import { PeriodBar } from '@/ui/PeriodBar';
import { stateColours } from '@/ui/stateColours';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import type { ProjectMenuParams } from '../../kit/menu';
import { AuditTable, type AuditAnswer, type AuditPage } from '../audit/AuditTable';
import type { ReportFilter } from './InstallDailyFilter';
import type { InstallDailyRow, InstallDailySelectInfo, Labelled, ReportParams } from './report';

export interface IDIndexParams extends ProjectMenuParams {
  /** A message led to this report. */
  batch?: string;
}

interface ReportQuery {
  startDate: string;
  endDate: string;
  filter: ReportFilter;
}

/** An empty value would stand for one that is searched. */
const filled = (values: object) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => isDataValid(value)));

const colourOf: Record<string, string> = {
  1: colours.link,
  2: stateColours.passed,
  3: stateColours.refused,
};

/** What the installers of a project did each day. */
export class IDIndex extends AuditTable<InstallDailyRow, IDIndexParams> {
  override title = '安装日报';
  protected override backTitle = this.params.pjName;

  private readonly selectInfo = this.loads<InstallDailySelectInfo>(() =>
    pending(async () => {
      if (this.params.batch) {
        const token = await this.enterByMessage();
        if (!token.ok) return token;
      }
      const expenseCategory = await this.dictionary('expense_category');
      const expenseBase = await this.dictionary('expense_base');
      const { pjId: project_id } = this.params;
      const info = await this.api.get<InstallDailySelectInfo | null>(
        'getcondition',
        { project_id },
        tokenInQuery,
      );
      if (!info.ok) return info;
      return info.data ? success({ ...info.data, expenseCategory, expenseBase }) : failure('暂无数据');
    }),
  );
  protected override entry = this.selectInfo;

  /** Nobody has opened the projects yet, so their token may be missing or old. */
  private async enterByMessage() {
    const projects = await findLocalModuleMaindata({ label: 'progdoor' });
    const { urls } = projects as { urls?: Record<string, string> };
    return ensureToken('project', { tokenUrl: urls?.tokenurl ?? '' });
  }

  private async dictionary(type: string) {
    const entries = await this.api.get<Labelled[] | null>('daylogdic', { type }, tokenInQuery);
    return (entries.ok && entries.data) || [];
  }

  list = this.paged<ReportQuery, AuditPage | null>({
    size: 20,
    query: { startDate: '', endDate: '', filter: { batch: this.params.batch } },
    load: ({ page, pagesize, startDate, endDate, filter }) => {
      const { productCategory, costCategory, processName, dealer, ...others } = filter;
      const conditions = { startDate, endDate, ...others };
      const named = { fix_mode: productCategory, cost_cate: costCategory, processname: processName };
      return this.api.get(
        'dayloglist',
        {
          project_id: this.params.pjId,
          page,
          pagesize,
          appver: 'v1',
          ...filled({ ...conditions, ...named, name: dealer }),
        },
        tokenInQuery,
      );
    },
  });

  private get isLeader() {
    return this.selectInfo.data?.position === '队长';
  }

  private get auth() {
    return this.list.reply?.auth;
  }

  protected override keyOf = ({ batch }: InstallDailyRow) => String(batch);
  protected override mayPick = ({ check_flag }: InstallDailyRow) => Boolean(check_flag);
  protected override mayChange = ({ modify_flag }: InstallDailyRow) => this.isLeader && Boolean(modify_flag);

  protected override get mayAudit() {
    return isDataValid(this.endpoints?.daylogcheck) && isDataValid(this.auth?.check);
  }

  protected override get auditText() {
    return this.auth?.check_name || '项目经理审核';
  }

  private get behind(): ReportParams {
    const { pjId, pjName } = this.params;
    return { urls: this.endpoints, pjId, pjName, selectInfo: this.selectInfo.data! };
  }

  protected override edit(row: InstallDailyRow) {
    if (!isDataValid(row.batch)) return this.tell('无法编辑！');
    this.push('InstallDailyBox', { ...this.behind, rowData: row, callback: () => void this.reload() });
  }

  protected override deleteQuestion = {
    text: '此操作将删除同一流水号下的所有数据，请仔细核对！',
    ok: '删除',
  };

  private get ofProject() {
    return { path: { project_id: this.params.pjId } };
  }

  protected override sendDelete = ({ batch }: InstallDailyRow) =>
    this.api.post('daylogdel', { data: { batch } }, this.ofProject);

  protected override sendAudit = (list: string[], { result, auditRemark: remark }: AuditAnswer) =>
    this.api.post('daylogcheck', { data: { list, result, remark, type: this.auth?.check } }, this.ofProject);

  private add = () => this.push('InstallDailyBox', { ...this.behind, callback: () => void this.reload() });

  private openFilter = () =>
    this.push('InstallDailyFilter', {
      ...this.behind,
      filterObj: this.list.query.filter,
      callback: (filter) => void this.list.search({ filter }),
    });

  protected override navBar() {
    if (!this.selectInfo.data) return {};
    const rightBtns: NavBarButton[] = [{ iconName: 'chemistry', onButtonPress: this.openFilter }];
    if (this.isLeader && isDataValid(this.endpoints?.daylogadd)) {
      rightBtns.unshift({ iconName: 'plus-square', onButtonPress: this.add });
    }
    return { rightBtns };
  }

  protected override tableLook() {
    return {
      labelWidth: widths,
      hightLabel: ['statetext'],
      getHightLabelStyle: (_: TableColumn, { state }: TableRow) => ({
        color: colourOf[String(state)] ?? colours.link,
      }),
    };
  }

  protected override renderHeader() {
    return <PeriodBar period={this.list.query} onPress={this.changeDate} />;
  }
}

const widths = {
  batch: 100,
  statetext: 125,
  group: 120,
  building: 100,
  product_cate: 160,
  processname: 100,
  measurement_value: 160,
  guige: 120,
  avg_num: 60,
  remark: 160,
  area: 60,
  unit_price: 60,
  actual_unit_price: 70,
  total_cost: 60,
};
