import { StyleSheet, Text, View } from 'react-native';
import { pending, success } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { hideTip, isTipHidden } from './BluetoothTip';

/** The preferences of the stock screens. */
export class InvoicingSettingPage extends Screen {
  override title = '偏好设置';
  private readonly hidden = this.loads(() => pending(async () => success(await isTipHidden())));

  private flip = () => {
    const hidden = !this.hidden.data;
    this.hidden.set(hidden);
    void hideTip(hidden);
  };

  private renderCell(label: string, isChosen: boolean, colour: string) {
    return (
      <View style={[styles.cell, isChosen && { backgroundColor: colour }]}>
        <Text style={[text.label, isChosen && label === '开' && styles.on]}>{label}</Text>
      </View>
    );
  }

  protected override renderContent() {
    return this.renderLoadable(this.hidden, () => (
      <View style={[basestyle.item_space_between_row, styles.row]}>
        <Text style={text.body}>蓝牙关闭提示</Text>
        <Touch
          role="switch"
          aria-label="蓝牙关闭提示"
          aria-checked={!this.hidden.data}
          onPress={this.flip}
          style={styles.switch}
        >
          {this.renderCell('开', !this.hidden.data, colours.blue)}
          {this.renderCell('关', Boolean(this.hidden.data), '#BDC3CB')}
        </Touch>
      </View>
    ));
  }
}

const styles = StyleSheet.create({
  row: { minHeight: 52, marginTop: 10, paddingHorizontal: 16, backgroundColor: colours.white },
  switch: { flexDirection: 'row', borderRadius: 5, overflow: 'hidden', backgroundColor: colours.tint },
  cell: { width: 44, height: 36, alignItems: 'center', justifyContent: 'center' },
  on: { color: colours.white },
});
