import { createRef } from 'react';
import { isIOS } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { LoadingViews } from '@/ui/LoadingViews';
import { Screen } from '@/ui/screen/Screen';
import { WebPage, type WebPageHandle } from '@/ui/web/WebPage';
import { CatalogueView } from './CatalogueView';
import {
  encyclopedia,
  productCatalogueAddress,
  productCataloguePageAddress,
  type EncyclopediaCatalogue,
  type EncyclopediaProduct,
  type Kind,
} from './encyclopedia';

interface EncyclopediaParams {
  /** The address of the catalogue. */
  url?: string;
  /** With a `weburl` the catalogue is that web page; without any table it is the product service's own. */
  urls?: Urls;
  /** The screen stands in another one, which has the bar and the back key. */
  conFrom?: string;
}

interface State {
  webUrl?: string;
  canGoBack: boolean;
}

/** The door catalogue, which needs no login: a web page, or the best products of each type. */
export class ProductEncyclopedia extends Screen<EncyclopediaParams, State> {
  override title = this.params.pageTitle || '产品大全';
  override state: State = { canGoBack: false };
  protected override backend = encyclopedia;

  private readonly web = createRef<WebPageHandle>();
  private readonly pageAddress = this.params.urls ? this.params.urls.weburl : productCataloguePageAddress;

  private readonly catalogue = this.loads<EncyclopediaCatalogue>(
    () => this.api.get(this.params.url || productCatalogueAddress),
    { later: true },
  );

  protected override opened() {
    PluginList.eventCountWithAttributes('page', { type: '产品大全' });
    PluginList.eventCountWithAttributes('vkq_products', { type: '产品大全' });
    const { pageAddress } = this;
    if (!pageAddress) return void this.catalogue.reload();
    PluginList.getUtdId((utdid) => {
      if (this.here) this.setState({ webUrl: withQuery(pageAddress, { from: 'app', utdid }) });
    });
  }

  protected override backPressed() {
    const { canGoBack } = this.state;
    if (this.params.conFrom || !canGoBack) return false;
    this.web.current?.goBack();
    return true;
  }

  private openKind = (kind: Kind) => {
    PluginList.eventCountWithAttributes('vkq_products', { name: kind.name });
    const { search_url, condition_url, type } = this.catalogue.data!;
    const typeArr = listOf(type);
    if (kind.name === '筛选') {
      this.push('screenProducts', { url: condition_url, searchUrl: search_url, typeArr });
    } else {
      this.push('productsList', { url: search_url, title: kind.name, searchData: kind, typeArr });
    }
  };

  private openProduct = ({ detail_url }: EncyclopediaProduct) =>
    this.push('productsDetail', { url: detail_url });

  /** A page that has gone deeper has a bar of its own. */
  protected override renderNavBar() {
    return this.params.conFrom || this.state.canGoBack ? null : super.renderNavBar();
  }

  protected override renderContent() {
    const { webUrl } = this.state;
    if (!this.pageAddress) {
      return this.renderLoadable(
        this.catalogue,
        (catalogue) => (
          <CatalogueView catalogue={catalogue} onKind={this.openKind} onProduct={this.openProduct} />
        ),
        '暂无数据~',
      );
    }
    if (!webUrl) return LoadingViews.loadingContent();
    return (
      <WebPage
        ref={this.web}
        source={{ uri: webUrl }}
        domStorageEnabled
        // On an iPhone a swipe goes back in the page.
        onNavigationStateChange={({ canGoBack }) => !isIOS && this.setState({ canGoBack })}
      />
    );
  }
}
