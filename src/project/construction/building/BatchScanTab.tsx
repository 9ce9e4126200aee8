import { Keyboard } from 'react-native';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { CodeCollector } from '../codes/CodeCollector';
import type { BuildingParams } from './building';

/** Collects the doors of a building, to enter what has been done at all of them. */
export class BatchScanTab extends CodeCollector<BuildingParams> {
  private readonly sent = new Set<string>();

  /** Nothing has been entered for these doors. */
  get unsent() {
    return this.codes.list.filter((code) => !this.sent.has(code));
  }

  private match = () => {
    const { problem, list } = this.codes;
    if (problem) return this.tell(problem);
    Keyboard.dismiss();
    this.push('scanMoreResult', {
      ...this.params,
      codeArray: list,
      submitted: (codes) => codes.forEach((code) => this.sent.add(code)),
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
