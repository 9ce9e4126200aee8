import { StyleSheet, Text } from 'react-native';
import { pending, success } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { Tick } from '@/ui/marks/Tick';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { FeeBarcode } from './fees';

interface CodeParams {
  /** Of the product. */
  title: string;
  codeList: FeeBarcode[];
  selCodes: FeeBarcode[];
  reBack(codes: FeeBarcode[]): void;
}

/** Lets the user choose among the barcodes of a product. */
export class JiyaSelCode extends ListScreen<FeeBarcode, CodeParams> {
  override title = `全部条码（${this.params.title}）`;
  private readonly choice = this.uses(new Choice<FeeBarcode>(({ code }) => code));
  list = this.paged({ load: () => pending(async () => success(this.params.codeList)) });

  protected override opened() {
    const { codeList, selCodes } = this.params;
    // Others may be gone since, and nobody could untick them.
    const isThere = ({ code }: FeeBarcode) => codeList.some((other) => other.code === code);
    for (const code of selCodes.filter(isThere)) this.choice.set(code, true);
  }

  private confirm = () => {
    this.params.reBack(this.choice.rows);
    this.back();
  };

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (barcode: FeeBarcode) => {
    const isOn = this.choice.has(barcode);
    return (
      <Touch
        role="checkbox"
        aria-checked={isOn}
        onPress={() => this.choice.toggle(barcode)}
        style={[basestyle.horizontal, styles.row]}
      >
        <Tick isOn={isOn} />
        <Text style={[text.body, styles.code]}>{barcode.code}</Text>
        <StateTag text="匹配成功" color="#10DBDD" />
      </Touch>
    );
  };

  protected override renderFooter() {
    return (
      <ChoiceBar choice={this.choice} rows={this.list.rows}>
        <FootButton filled text="确定" onPress={this.confirm} />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  row: { gap: 10, minHeight: 48, marginBottom: 1, padding: 12, backgroundColor: colours.white },
  code: { flex: 1 },
});
