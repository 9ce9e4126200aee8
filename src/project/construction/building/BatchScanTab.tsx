import { Keyboard } from 'react-native';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { CodeCollector } from '../codes/CodeCollector';
import { CollectedCodes } from '../codes/CollectedCodes';
import type { BuildingParams } from './building';

/** Collects the doors of a building, to enter what has been done at all of them. */
export class BatchScanTab extends CodeCollector<BuildingParams> {
  override readonly codes = this.uses(
    new CollectedCodes(`batch ${this.params.pjId}/${this.params.floor.building}`),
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
    return (
      this.codes.list.length > 0 && (
        <FootBar>
          <FootButton filled text="确定" onPress={this.match} />
        </FootBar>
      )
    );
  }
}
