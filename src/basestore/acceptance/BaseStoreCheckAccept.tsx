import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { AcceptListIndex, type DiaoboCheckParams } from '@/stock/parts';
import { AcceptList } from './AcceptList';

/** Goods that wait for acceptance into the base general store. */
export class BaseStoreCheckAccept extends AcceptListIndex {
  protected override get store() {
    return 'basestore' as const;
  }

  protected override get endpoints() {
    return this.params.urls;
  }

  protected override chooserUrls() {
    return this.endpoints;
  }

  protected override getTypeUrl() {
    const { saveWarehouseAdditional = '', saveRecordAdditional = '', ...urls } = this.endpoints ?? {};
    return pending(async () =>
      success<Urls>({
        getHeadquartersList: urls.getTransferCentralGroupUrl ?? '',
        getBusinessDeptList: urls.getTransferDeptGroupUrl ?? '',
        saveWarehouseAdditional,
        saveRecordAdditional,
      }),
    );
  }

  protected override renderPage(page: Pick<DiaoboCheckParams, 'url' | 'label' | 'saveCustomerUrl'>) {
    return this.renderPart(
      AcceptList,
      {
        ...page,
        url: page.label === 'direct' ? 'getTransferDirectGroupUrl' : page.url,
        showType: this.showType,
        opener: { ...this.params, searchUrls: this.endpoints },
      },
      this.searched,
    );
  }
}
