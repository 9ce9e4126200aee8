import type { ReactNode } from 'react';
import { withQuery } from '@/base/net/address';
import { pending, success, type Pending } from '@/base/outcome';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { fetchHttpData } from '../fetchHttpData';
import { getWorkflowToken } from '../login';
import { declareProcess, type WorkflowProcess } from '../process';
import type { StatusEntry, WorkflowUrls } from '../records';
import type { WorkflowUrlTable } from '../urls';
import { IndexList } from './IndexList';
import type { IndexListParams } from './params';

export interface WorkFlowIndexParams {
  urls?: WorkflowUrls;
  templateId?: string | number;
  pageTitle?: string;
  /** The tab shown first. */
  index?: number;
  type?: string | number;
}

/**
 * The list of a process: a tab for each status. A process states itself, and what a tab of it is:
 *
 *     export class FilingIndex extends WorkFlowIndex {
 *       protected override process = filingProcess;
 *       protected override renderTab(_: StatusEntry, params: IndexListParams) {
 *         return this.renderPart(FilingList, params);
 *       }
 *     }
 */
export class WorkFlowIndex<Params extends WorkFlowIndexParams = WorkFlowIndexParams> extends Screen<Params> {
  protected process: WorkflowProcess = declareProcess;
  /** "v1" selects the action protocol. */
  protected apiVer?: string;
  private readonly dropDownDataMap: IndexListParams['dropDownDataMap'] = {};
  private readonly login = this.loads(() => this.logIn(), {
    isEmpty: ({ userInfo }) => !userInfo.statusArr.length,
  });

  protected get templateId() {
    return String(this.params.templateId || this.process.templateId);
  }

  protected get pageTitle() {
    return this.title || this.params.pageTitle || this.process.title;
  }

  /** The tabs. */
  protected get statuses(): StatusEntry[] {
    return this.login.data?.userInfo.statusArr ?? [];
  }

  private logIn() {
    return pending(async () => {
      const login = await getWorkflowToken(this.params.urls?.main, this.templateId);
      if (!login.ok) return login;
      const { urls: workflow, userInfo } = login.data;
      const statuses = await this.getSelectData(workflow);
      if (!statuses.ok) return statuses;
      const statusArr = Array.isArray(statuses.data) ? statuses.data : [];
      // A copy: the forms add addresses, which are not for the next process of the same menu.
      const urls = { ...this.params.urls, workflow };
      return success({ urls, userInfo: { ...userInfo, statusArr } });
    });
  }

  protected getSelectData({ salesSubsidiesGetSysDict }: WorkflowUrlTable): Pending<StatusEntry[]> {
    return fetchHttpData(withQuery(salesSubsidiesGetSysDict, { dictType: 'WF_COMMON_STATUS' }));
  }

  protected override navBar() {
    return { title: this.pageTitle };
  }

  protected renderTab(_entry: StatusEntry, params: IndexListParams): ReactNode {
    return this.renderPart(IndexList, params);
  }

  protected override renderContent() {
    const emptyText = '获取数据失败,请稍后再试!';
    return this.renderLoadable(this.login, () => this.renderTabs(), emptyText);
  }

  private renderTabs() {
    const { process, templateId, apiVer, dropDownDataMap, pageTitle } = this;
    const common = {
      ...this.login.data!,
      process,
      templateId,
      apiVer,
      dropDownDataMap,
      title: pageTitle,
      type: this.params.type,
    };
    const pages = this.statuses.map((entry, index) => {
      const { dictName: statusName, dictValue: status } = entry;
      const tabLabel = statusName || String(index + 1);
      const params = { ...common, status, statusName, tabLabel, index };
      return { title: tabLabel, render: () => this.renderTab(entry, params) };
    });
    return <TabPages pages={pages} initialPage={Number(this.params.index ?? 0)} lazy />;
  }
}
