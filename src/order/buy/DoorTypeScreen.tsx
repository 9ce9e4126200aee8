import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingViews } from '@/ui/LoadingViews';
import { RetryView } from '@/ui/RetryView';
import { SidePopupList } from '@/ui/pickers/SidePopupList';
import { Screen } from '@/ui/screen/Screen';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { DoorTypeTabs, type DoorTypeStart } from '../doorTypes';
import type { DoorTypeEntry, OrderRouteTable } from '../records';
import { DoorTypeTabBar } from './DoorTypeTabBar';

interface Base {
  basecompany: string;
}

export interface DoorTypeScreenParams extends DoorTypeStart {
  urls: OrderRouteTable;
}

/** A screen with a page for each door type, each at one of its production bases. Pages are made when first seen. */
export abstract class DoorTypeScreen<Params extends DoorTypeScreenParams> extends Screen<Params> {
  protected override backend = 'order' as const;
  protected readonly doorTypes = this.uses(new DoorTypeTabs(this.params.urls, this.params));
  private readonly baseMenu = createRef<SidePopupList<Base>>();

  protected abstract renderPage(type: DoorTypeEntry, base: string): ReactNode;
  /** A door type that no base makes has no page. */
  protected needsBase = true;

  protected override opened() {
    void this.doorTypes.reload();
  }

  protected chooseBase({ basecompany }: Base) {
    return this.doorTypes.chooseBase(this.doorTypes.current!, basecompany);
  }

  /** The bar of a screen that names nothing but its door types. */
  protected renderTabBar(pager: Pager): ReactNode {
    const { current, data, baseOf } = this.doorTypes;
    return (
      <>
        <DoorTypeTabBar
          {...pager}
          selBase={baseOf(data![Number(pager.activeTab)]!)}
          onLeftButtonPress={this.back}
          onClickCallback={() => this.baseMenu.current?.toggle(current?.companys, baseOf(current!))}
        />
        <SidePopupList
          ref={this.baseMenu}
          label="basecompany"
          onItemClick={(base) => this.chooseBase(base)}
          contentStyle={styles.menu}
        />
      </>
    );
  }

  protected override renderNavBar() {
    return this.doorTypes.phase === 'ready' ? null : super.renderNavBar();
  }

  private drawPage(type: DoorTypeEntry) {
    return type.companys?.length || !this.needsBase
      ? this.renderPage(type, this.doorTypes.baseOf(type))
      : LoadingViews.noDataContent('获取数据失败：未获取到基地信息');
  }

  private changeTab = (index: number) => {
    this.baseMenu.current?.close();
    this.doorTypes.show(index);
  };

  private renderPages() {
    const { data, index } = this.doorTypes;
    return (
      <TabPages
        lazy
        initialPage={index}
        onChangeTab={this.changeTab}
        renderTabBar={(pager) => this.renderTabBar(pager)}
        pages={data!.map((type) => ({ title: type.name, render: () => this.drawPage(type) }))}
      />
    );
  }

  protected override renderContent(): ReactNode {
    const { phase, errorText } = this.doorTypes;
    if (phase === 'loading') return LoadingViews.loadingContent();
    if (phase === 'ready') return this.renderPages();
    const text = phase === 'empty' ? '没有查询到门类型' : errorText;
    return <RetryView text={`获取数据失败：${text}`} onRetry={() => void this.doorTypes.reload()} />;
  }
}

const styles = StyleSheet.create({ menu: { left: 44, right: 'auto' } });
