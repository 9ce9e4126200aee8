import { ScanIndex } from '@/stock/parts';
import { colours } from '@/ui/colours';
import type { NavBarProps } from '@/ui/NavBar';
import { BaseStoreHandInput } from './BaseStoreHandInput';
import { BaseStoreScanInput } from './BaseStoreScanInput';

/** The entry of goods into the base general store or out of it, and onto its trains. */
export class BaseStoreScan extends ScanIndex {
  override title = '基地总库扫码';
  protected override readonly hasUsualTypes = false;
  protected override readonly ScanPage = BaseStoreScanInput;
  protected override readonly HandPage = BaseStoreHandInput;

  protected override get store() {
    return 'basestore' as const;
  }

  protected override get endpoints() {
    return this.params.urls;
  }

  protected override navBar(): NavBarProps {
    return { backgroundColor: colours.white };
  }
}
