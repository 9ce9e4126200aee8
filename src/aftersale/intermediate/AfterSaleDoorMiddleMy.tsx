import type { CommonParams } from '@/base/nav/routes';
import type { Content } from '@/kit/Content';
import type { BackendEntry } from '@/kit/enterBackend';
import type { NavBarProps } from '@/ui/NavBar';
import { TabPages, type TabPage } from '@/ui/tabs/TabPages';
import { CaseListsScreen } from '../CaseListsScreen';
import { intermediates, type DoorMiddleUrls } from '../service';
import { AfterSaleDoorMiddleListView } from './AfterSaleDoorMiddleListView';
import { getFilterList, type AfterSaleDoorMiddleEntryReply, type DropList } from './records';

export interface DoorMiddleMyParams extends CommonParams {
  /** In place of the states that the service names. */
  stateDatas?: string[];
}

/** Cases of what the factory makes for itself. */
export class AfterSaleDoorMiddleMy extends CaseListsScreen<DoorMiddleMyParams> {
  override title = this.params.pageTitle ?? '我的售后';
  protected override backend = intermediates;
  protected override entry: Content<BackendEntry<AfterSaleDoorMiddleEntryReply, DoorMiddleUrls>> =
    this.enters<AfterSaleDoorMiddleEntryReply, DoorMiddleUrls>({
      tokenUrl: this.params.urls?.middleRoot ?? '',
      by: 'query',
      table: ({ urls }) => urls,
    });
  private readonly dropList = this.loads<DropList | null>(() => this.api.get('dropDown'), {
    isEmpty: () => false,
  });

  protected override navBar(): NavBarProps {
    if (this.dropList.phase !== 'ready') return {};
    return { rightIconName: 'plus-square', onRightButtonPress: this.goNewApply };
  }

  private goNewApply = () => {
    this.push('AfterSaleDoorMiddleAdd', {
      pageTitle: '新增申请',
      dropList: this.dropList.data,
      tokenInfo: this.entry.data!.reply.tokenInfo,
      callback: this.doRefreshPage,
    });
  };

  private page = (tabLabel: '全部' | '待审批'): TabPage => ({
    title: tabLabel,
    render: () =>
      this.renderPart(
        AfterSaleDoorMiddleListView,
        {
          tabLabel,
          dropList: this.dropList.data,
          stateDatas: this.params.stateDatas ?? getFilterList(this.dropList.data, '流程状态'),
          callback: this.doRefreshPage,
        },
        this.lists.keep,
      ),
  });

  protected override renderContent() {
    return this.renderLoadable(this.dropList, () => (
      <TabPages pages={[this.page('全部'), this.page('待审批')]} />
    ));
  }
}
