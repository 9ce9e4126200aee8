import { Screen } from '@/ui/screen/Screen';
import type { DoorType, DoorUrls } from '../service';
import { SporadicProblemList } from './SporadicProblemList';

export interface ProgressQueryParams {
  urls: DoorUrls;
  doortype: DoorType;
}

/** An external user sees how far his cases are. */
export class ProgressQuery extends Screen<ProgressQueryParams> {
  override title = '进度查询';

  protected override renderContent() {
    return this.renderPart(SporadicProblemList, { doortype: this.params.doortype });
  }
}
