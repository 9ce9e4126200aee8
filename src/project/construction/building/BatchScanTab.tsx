import { Keyboard } from 'react-native';
import { takesLost } from '@/scan';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { CodeCollector } from '../codes/CodeCollector';
import { CollectedCodes } from '../codes/CollectedCodes';
import type { BuildingParams } from './building';

/** Collects the doors of a building, to enter what has been done at all of them. */
export class BatchScanTab extends CodeCollector<BuildingParams> {
  override readonly codes = this.uses(
    new CollectedCodes(`batch ${this.params.pjId}/${this.params.floor.building}`, takesLost(this)),
  );

  private match = () => {
    const { problem, list } = this.codes;
    if (problem) return this.tell(problem);
    Keyboard.dismiss();
    this.push('scanMoreResult', {
      ...this.params,
      codeArray: list,
      submitted: this.codes.markSent,
    });
  };

  protected override renderFooter() {
    return this.codes.list.length > 0 && <CusBottomButton text="确定" onPress={this.match} />;
  }
}
