import { failure, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { Page } from '@/kit/PagedList';
import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import type { ProjectReportRecord, ReportOption } from './filing';
import { ReportSearchScreen, type ReportQuery } from './ReportSearchScreen';
import { stateColour } from './states';

export interface ConflictParams {
  urls?: Urls;
  stateList: ReportOption[];
  invoicingDemandList: ReportOption[];
}

/** Other people's projects are told apart by half of their address; the rest is nobody's business. */
const halfOf = (address?: string | null) =>
  address ? `${address.slice(0, Math.floor(address.length / 2))}....` : '';

/** Finds out whether anybody has filed a project yet. */
export class ProjectReportConflict extends ReportSearchScreen<ConflictParams> {
  override title = '冲突查询';
  protected override stateList = this.params.stateList;
  protected override invoicingDemandList = this.params.invoicingDemandList;

  protected override find(query: Page & ReportQuery) {
    return pending(async () => {
      if (!query.searchKey || !query.province) return success({});
      const found = await super.find(query, { query_all: '1' });
      if (!found.ok) return found;
      // Only a server that has looked can tell that there is no conflict.
      const { list, count } = found.data ?? {};
      if ((list ?? count) == null || (Number(count) > 0 && !list?.length)) return failure('数据获取失败');
      return success({ list: listOf(list), count, searchedKey: query.searchKey });
    });
  }

  protected override listLook() {
    const { reply, query } = this.list;
    const isSearched = reply?.searchedKey && reply.searchedKey === query.searchKey;
    return { toastText: isSearched ? '初步判断无冲突' : '请选择省市区后输入关键字查询' };
  }

  override renderRow = (report: ProjectReportRecord) => (
    <ListCard
      mark={<StateTag text={report.report_state || '无'} color={stateColour(report.report_state)} />}
      title={report.project_name || '无'}
    >
      <Fields
        empty=""
        fields={[
          ['报备人员', report.report_personnel],
          ['工程详细地址', halfOf(report.project_address)],
        ]}
      />
    </ListCard>
  );
}
