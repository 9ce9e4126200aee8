import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Fields } from '@/ui/Fields';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { CodeLookup } from '../codes/CodeLookup';
import { firstSteps, ProcessTicks, stillOpen } from '../codes/ProcessTicks';
import type { BuildingParams, Progress } from './building';
import { placeOf, sendProgress } from './sendProgress';

interface CodeProgressResult {
  barcode: string;
  productXh?: string;
  /** The kind of door. */
  doorname?: string;
  template_name?: string;
  doortypeid?: string | number;
  process?: Progress | null;
}

interface SingleScanState {
  /** The steps that are ticked, of which door. */
  ticked?: { barcode: string; steps: string[] };
}

/** How far a door is, and what has been done at it since. */
export class SingleScanTab extends CodeLookup<CodeProgressResult, BuildingParams, SingleScanState> {
  protected override backend = 'project' as const;
  override state: SingleScanState = {};
  protected words = { placeholder: '手动输入条码 / 扫码', nothing: '请输入或扫码录入条码', wait: '搜索中' };

  protected lookUp(barcode: string) {
    return this.api.get<CodeProgressResult | null>('searchCodeOne', { ...placeOf(this.params), barcode });
  }

  /** Another door begins without ticks. */
  private get ticked() {
    const { ticked } = this.state;
    const { barcode, process } = this.found ?? {};
    return ticked && ticked.barcode === barcode ? stillOpen(process, ticked.steps) : [];
  }

  private submit = () => {
    const { barcode, productXh, doortypeid } = this.found!;
    const done = this.ticked;
    return this.run({
      wait: '提交中',
      send: () =>
        sendProgress(
          this.api,
          this.params,
          { barcodes: [barcode], productXh, doortypeid },
          done.map((step) => ({ ...step, isSel: true })),
        ),
      done: '提交成功',
      then: () => {
        this.setState({ ticked: undefined });
        void this.reload();
      },
      // Somebody else may have entered a step meanwhile.
      otherwise: (code) => code !== undefined && this.reload(),
      unanswered: () => this.checkOutcome(this.reply),
    });
  };

  private tick = (count: number) => {
    const { barcode, process } = this.found!;
    this.setState({ ticked: { barcode, steps: firstSteps(process, count) } });
  };

  protected renderFound(found: CodeProgressResult) {
    const maySubmit = isDataValid(this.params.urls.submitUrl);
    return (
      <>
        <Text style={styles.caption}>扫码结果</Text>
        <Fields
          fields={[
            ['产品条码', found.barcode],
            ['产品序号', found.productXh],
            ['产品类别', found.doorname],
            ['模板名称', found.template_name],
          ]}
          style={styles.fields}
        />
        <Text style={styles.caption}>工序进度</Text>
        <ProcessTicks
          process={found.process}
          ticked={this.ticked.length}
          onTick={maySubmit ? this.tick : undefined}
        />
      </>
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" disabled={!this.ticked.length} onPress={this.submit} />;
  }
}

const styles = StyleSheet.create({
  caption: { ...text.heading, padding: 10 },
  fields: { padding: 12, backgroundColor: colours.white },
});
