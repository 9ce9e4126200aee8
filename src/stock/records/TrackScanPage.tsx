import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';

export interface TrackScanPageParams {
  /** Looked up at once. */
  code?: string;
  searchUrls?: Urls;
}

export class TrackScanPage extends Screen<TrackScanPageParams> {
  protected override renderContent() {
    return null;
  }
}
