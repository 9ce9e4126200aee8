import { success } from '@/base/outcome';
import { FailedCodes } from '@/scan';
import { CodeEntry } from '../cache/CodeEntry';
import { ScanCache } from '../cache/ScanCache';
import type { StockTypeSelection } from '../types';
import type { HalfParams } from './CachedList';

interface ScanFailListParams extends HalfParams {
  queryUrl?: string;
  callback?(): void;
  typeData?: StockTypeSelection;
  region?: string;
}

/** Barcodes without a product. */
export class ScanFailList extends FailedCodes<ScanFailListParams> {
  private readonly cache = new ScanCache(this.params.store);
  private readonly codes = new CodeEntry(this.cache, () => this.params.queryUrl);

  protected override async read() {
    const { issuccess, effectiveType } = this.params;
    const rows = await this.cache.getHistoryLocalDataFail(issuccess, effectiveType);
    return success(rows.map(({ scan }) => scan));
  }

  protected override enter(code: string) {
    const { effectiveType, typeData: selection = {}, region } = this.params;
    return this.codes.enter(code, { effectiveType, selection, region });
  }

  protected override entered() {
    this.params.callback?.();
  }
}
