import { Screen } from '@/ui/screen/Screen';
import type { ApplicationParams } from './records';
import { SpecialApplyDetailView } from './SpecialApplyDetailView';

export class SpecialApplyDetail extends Screen<ApplicationParams> {
  override title = '详情';

  protected override renderContent() {
    return <SpecialApplyDetailView {...this.params} containScrollView />;
  }
}
