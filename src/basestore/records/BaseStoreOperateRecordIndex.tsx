import { OperaRecordPage, type SubContentParams } from '@/stock/parts';
import { BaseStoreRecords } from './BaseStoreRecords';

/** What was done with the base general store. */
export class BaseStoreOperateRecordIndex extends OperaRecordPage {
  /** The ordinary stock alone accepts balances. */
  protected override get operations() {
    return super.operations.filter(([title]) => title !== '结存验收');
  }

  protected override renderItemPage(page: SubContentParams) {
    return this.renderPart(BaseStoreRecords, { ...page, urls: this.endpoints });
  }
}
