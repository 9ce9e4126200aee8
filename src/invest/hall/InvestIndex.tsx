import { ScrollView, StyleSheet } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { checkUser } from '@/base/nav/loginGuard';
import { pending, success, type Outcome } from '@/base/outcome';
import type { TokenRecord } from '@/base/records';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { enterBackend } from '@/kit/enterBackend';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { EmptyList } from '@/ui/list/EmptyList';
import { intiRefresh } from '@/ui/list/intiRefresh';
import { Screen } from '@/ui/screen/Screen';
import { invest } from '../calls';
import type { InvestTokenInfo } from '../records';
import { InvestTile } from './InvestTile';
import { refusalOf, roleIn, routeOf, tilesOf, type InvestModule } from './modules';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: the modules that the hall showed last. */
    InvestIndexData: InvestModule[];
  }
}

interface InvestEntryReply extends TokenRecord {
  tokenInfo?: InvestTokenInfo | null;
  urls?: InvestModule[] | null;
}

interface Hall {
  tiles: InvestModule[];
  roles: InvestTokenInfo;
  /** Why the modules are those of an earlier time, and no roles are known. */
  problem?: string;
}

/** The entry of investment promotion. Who is not logged in finds the content pages open. */
export class InvestIndex extends Screen {
  override title = this.params.pageTitle || '招商大厅';
  protected override backend = invest;

  private readonly hall = this.loads<Hall>(() => pending(() => this.enter()));

  private async enter(): Promise<Outcome<Hall>> {
    const shownLast = await ownKey('InvestIndexData');
    const entered = await enterBackend<InvestEntryReply>(this.backend, {
      tokenUrl: this.params.urls?.mainEnter ?? '',
      by: 'query',
      table: () => ({}),
    });
    if (!entered.ok) {
      const problem = entered.text || '入口获取数据失败';
      this.tell(problem);
      return success({ tiles: (await getRecord(shownLast)) ?? [], roles: {}, problem });
    }
    const { tokenInfo, urls } = entered.data.reply;
    const tiles = tilesOf(listOf(urls));
    await setRecord(shownLast, tiles);
    return success({ tiles, roles: tokenInfo ?? {} });
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_business', { type: '招商大厅' });
    this.listen('refreshHomeLogin', this.reload);
  }

  private reload = () => void this.busy.during(this.hall.reload());

  /** Whoever logs in comes back to the hall, which first has to learn his roles. */
  private openTile = (module: InvestModule) => {
    if (!module.needLogin) return this.openModuleOf(module);
    checkUser((loggedIn) => (loggedIn ? this.openModuleOf(module) : this.visit('login')));
  };

  private openModuleOf(module: InvestModule) {
    const { roles, problem } = this.hall.data!;
    const role = roleIn(module, roles);
    const refusal = refusalOf(module, role);
    if (refusal) {
      return this.tell(problem && !isDataValid(role) ? '角色权限获取失败，下拉刷新重试或联系客服!' : refusal);
    }
    const { title: pageTitle = '', urls } = module;
    this.openModule(routeOf(module, role) ?? '', { pageTitle, urls, roleType: role, userInfo: roles });
    PluginList.eventCountWithAttributes('vkq_business', { subpage: pageTitle });
  }

  protected override renderContent() {
    return this.renderLoadable(this.hall, ({ tiles, problem }) => {
      const refreshControl = intiRefresh(false, this.reload);
      if (!tiles.length) {
        return (
          <EmptyList
            showNew
            toastText={problem ?? '暂无模块功能数据'}
            subNoTextToast="下拉刷新"
            refreshControl={refreshControl}
          />
        );
      }
      return (
        <ScrollView
          refreshControl={refreshControl}
          contentContainerStyle={[styles.tiles, basestyle.bottomPadding]}
        >
          {tiles.map((module) => (
            <InvestTile key={module.label} module={module} onPress={() => this.openTile(module)} />
          ))}
        </ScrollView>
      );
    });
  }
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', padding: 5 },
});
