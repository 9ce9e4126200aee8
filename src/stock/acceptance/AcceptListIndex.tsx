import { PluginList } from '@/base/native/PluginList';
import type { Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { TabPages } from '@/ui/tabs/TabPages';
import { DiaoboCheck, type DiaoboCheckParams } from './DiaoboCheck';
import { OneKeyScreen, type OneKeyParams } from './OneKeyScreen';

export interface AcceptListIndexParams extends OneKeyParams {
  /** Goods that were delivered straight to the department; else transfers. */
  isDirect?: boolean;
  pricingMethods?: string[];
}

/** Goods that wait for acceptance into the stock. */
export class AcceptListIndex extends OneKeyScreen<AcceptListIndexParams> {
  override title = this.params.isDirect ? '直发验收' : '调拨验收';

  /** The addresses of the transfers. */
  private readonly tabs = this.loads(() => this.getTypeUrl(), { later: this.params.isDirect });

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  protected getTypeUrl(): Pending<Urls> {
    return this.api.get('get_diaoboyanshou_url');
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: this.title });
  }

  protected renderPage(page: Pick<DiaoboCheckParams, 'url' | 'label' | 'saveCustomerUrl'>) {
    return this.renderPart(
      DiaoboCheck,
      { ...page, showType: this.showType, opener: this.params },
      this.searched,
    );
  }

  protected override renderPages() {
    if (this.params.isDirect) return this.renderPage({ url: 'get_zhifadata_group_url', label: 'direct' });
    return this.renderLoadable(this.tabs, (urls) => (
      <TabPages
        locked
        pages={[
          {
            title: '总部验收',
            render: () =>
              this.renderPage({
                url: urls.getHeadquartersList ?? '',
                label: 'HQ',
                saveCustomerUrl: urls.saveWarehouseAdditional,
              }),
          },
          {
            title: '经营部验收',
            render: () =>
              this.renderPage({
                url: urls.getBusinessDeptList ?? '',
                label: 'local',
                saveCustomerUrl: urls.saveRecordAdditional,
              }),
          },
        ]}
      />
    ));
  }
}
