import { Screen } from '@/ui/screen/Screen';
import type { OperaSubitem } from '../contract';

export interface ScanDetailPageParams {
  subitem: OperaSubitem;
}

export class ScanDetailPage extends Screen<ScanDetailPageParams> {
  protected override renderContent() {
    return null;
  }
}
