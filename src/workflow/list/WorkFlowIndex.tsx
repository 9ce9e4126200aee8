import type { Component, ReactNode } from 'react';
import { emitEvent } from '@/base/events';
import type { ScreenProps } from '@/base/nav/routes';
import { pending, success, type Pending } from '@/base/outcome';
import type { MenuItem } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { Screen } from '@/ui/screen/Screen';
import { TabPages, themedBar } from '@/ui/tabs/TabPages';
import { getWorkflowToken } from '../login';
import { serviceOf, tokenKeyOf, type WorkflowProcess } from '../process';
import type { StatusEntry, WorkflowUrls } from '../records';
import type { WorkflowUrlTable } from '../urls';
import type { IndexListParams } from './params';

export interface WorkFlowIndexParams {
  urls?: WorkflowUrls;
  /** As the home names the templates of its module. The first one is meant, before `templateId`. */
  workflow?: MenuItem['workflow'];
  templateId?: string | number;
  pageTitle?: string;
  title?: string;
  /** The tab shown first. */
  index?: number;
  type?: string | number;
}

/**
 * The list of a process: a tab for each status. A process states itself, and what a tab of it is:
 *
 *     export class FilingIndex extends WorkFlowIndex {
 *       protected override process = filingProcess;
 *       protected override list = FilingList;
 *     }
 */
export abstract class WorkFlowIndex<
  Params extends WorkFlowIndexParams = WorkFlowIndexParams,
> extends Screen<Params> {
  protected abstract process: WorkflowProcess;
  /** The list in each tab. */
  protected abstract readonly list: new (props: ScreenProps<any>) => Component;
  /** "v1" selects the action protocol. */
  protected apiVer?: string;
  /** False where the statuses only narrow the list. */
  protected readonly needsStatuses: boolean = true;
  private readonly dropDownDataMap: IndexListParams['dropDownDataMap'] = {};
  /** The addresses of the service, and who the user is there. */
  protected readonly login = this.loads(() => this.logIn(), {
    isEmpty: ({ userInfo }) => this.needsStatuses && !userInfo.statusArr.length,
  });

  protected override opened() {
    // What came while the user was here, he has seen in the list: the numbers of the home and the menus follow.
    this.endsWith(() => emitEvent('workFlowTodoChange', true));
  }

  protected get templateId() {
    const { workflow, templateId } = this.params;
    return String(workflow?.templateId?.[0] || templateId || this.process.templateId);
  }

  protected get pageTitle() {
    return this.title || this.params.pageTitle || this.params.title || this.process.title;
  }

  /** The tabs. */
  protected get statuses(): StatusEntry[] {
    return this.login.data?.userInfo.statusArr ?? [];
  }

  /** The tab shown first. */
  protected get firstTab() {
    return Number(this.params.index ?? 0);
  }

  protected override get calledAs() {
    return serviceOf(this.process);
  }

  private logIn() {
    return pending(async () => {
      const templateId = this.process.logsInWithoutTemplate ? undefined : this.templateId;
      const login = await getWorkflowToken(this.params.urls?.main, templateId, tokenKeyOf(this.process));
      if (!login.ok) return login;
      const { urls: workflow, userInfo } = login.data;
      const statuses = await this.getSelectData(workflow);
      if (!statuses.ok) return statuses;
      const statusArr = listOf(statuses.data);
      // A copy: the forms add addresses, which are not for the next process of the same menu.
      const urls = { ...this.params.urls, workflow };
      return success({ urls, userInfo: { ...userInfo, statusArr } });
    });
  }

  protected getSelectData({ salesSubsidiesGetSysDict }: WorkflowUrlTable): Pending<StatusEntry[]> {
    return this.api.get(salesSubsidiesGetSysDict, { dictType: 'WF_COMMON_STATUS' });
  }

  protected override navBar() {
    return { title: this.pageTitle };
  }

  protected renderTab(_entry: StatusEntry, params: IndexListParams): ReactNode {
    return this.renderPart(this.list, params);
  }

  protected override renderContent() {
    const emptyText = '获取数据失败,请稍后再试!';
    return this.renderLoadable(this.login, () => this.renderTabs(), emptyText);
  }

  protected renderTabs(): ReactNode {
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
    return <TabPages pages={pages} initialPage={this.firstTab} lazy renderTabBar={themedBar} />;
  }
}
