import { ScanCacheDetail, type EffectiveType } from '@/stock/parts';
import { StorageList } from './StorageList';

/** What is there, what was there when the month began, or what came and went. */
export type StorageKind = 'kucun' | 'qichu' | 'income';

const titles: Record<StorageKind, string> = { kucun: '库存', qichu: '期初', income: '收支明细' };

/** The figures of the base general store. */
export class BaseStoreStorage extends ScanCacheDetail {
  private readonly kind = (this.params.pageType ?? 'kucun') as StorageKind;
  override title = titles[this.kind];
  protected override readonly isOpening = this.kind === 'qichu';

  protected override get store() {
    return 'basestore' as const;
  }

  protected override renderList(effectiveType: EffectiveType) {
    return this.renderPart(
      StorageList,
      { kind: this.kind, effectiveType, scans: this.countOf(effectiveType) },
      this.searched,
    );
  }

  protected override renderContent() {
    return this.renderHalves();
  }
}
