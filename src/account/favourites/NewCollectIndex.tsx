/*
 * Loads the kinds of favourites from the address in the parameters and gives each its own tab. The
 * id of a kind picks the list class, which gets the kind as its `tab` parameter.
 */
import type { Component } from 'react';
import type { ScreenProps } from '@/base/nav/routes';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { CollectTab } from './NewCollectList';
import { NewsCollectList } from './NewsCollectList';
import { NoticeCollectList } from './NoticeCollectList';
import { ProductCollectList } from './ProductCollectList';

export interface NewCollectParams {
  url: string;
  /** The tab shown first, counted from 0. */
  initialPage?: number | string;
}

/** By the id of the kind. */
const lists: Record<string, new (props: ScreenProps<{ tab: CollectTab }>) => Component> = {
  1: ProductCollectList,
  2: NewsCollectList,
  3: NoticeCollectList,
};

export class NewCollectIndex extends Screen<NewCollectParams> {
  override title = '我的收藏';
  private readonly dataMenus = this.loads<CollectTab[]>(() => this.api.get(this.params.url));

  protected override renderContent() {
    return this.renderLoadable(this.dataMenus, (dataMenus) => this.renderTabs(dataMenus), '暂无收藏');
  }

  /**
   * A kind whose id has no list is dropped: an id of 4 gets no tab. `initialPage` therefore counts
   * the tabs that remain. It may come as text, so "2" becomes 2; where it is missing the first tab
   * is shown.
   */
  private renderTabs(tabs: CollectTab[]) {
    const pages = tabs
      .filter(({ id }) => lists[id])
      .map((tab) => ({ title: tab.name, render: () => this.renderPart(lists[tab.id]!, { tab }) }));
    return <TabPages lazy pages={pages} initialPage={Math.trunc(Number(this.params.initialPage ?? 0))} />;
  }
}
