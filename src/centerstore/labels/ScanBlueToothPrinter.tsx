import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { EscPrinterModule } from '@/base/native/printer';
import type { PrinterDevice } from '@/base/native/printerBridge';
import { pending } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { RowButton } from '@/ui/press/RowButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

export interface PrinterPickerParams {
  /** Gets the printer that is connected when the screen is left, if any. */
  callback(device?: PrinterDevice): void;
}

/** The user chooses a printer and connects it. */
export class ScanBlueToothPrinter extends Screen<PrinterPickerParams> {
  override title = '选择打印机';
  private readonly paired = this.loads(() => pending(EscPrinterModule.paired), { isEmpty: () => false });
  private nearby: PrinterDevice[] = [];

  protected override opened() {
    this.endsWith(() => this.params.callback(EscPrinterModule.device));
  }

  /** Every printer once, those that the phone knows first. */
  private get devices() {
    const all = [...(this.paired.data ?? []), ...this.nearby];
    return [...new Map(all.map((device) => [device.address, device])).values()];
  }

  private search = () =>
    this.run({
      wait: '搜索中...',
      reads: true,
      send: EscPrinterModule.nearby,
      done: (found) => (found.length ? '' : '未找到附近的打印机'),
      then: (found) => {
        this.nearby = found;
        this.redraw();
      },
    });

  private connect = ({ name, address }: PrinterDevice) =>
    this.run({
      wait: '连接中',
      reads: true,
      send: () => EscPrinterModule.connect(name, address),
      then: () => this.back(),
    });

  private renderDevice = (device: PrinterDevice) => {
    const isConnected = device.address === EscPrinterModule.device?.address;
    return (
      <View key={device.address} style={styles.card}>
        <View style={styles.device}>
          <Text style={text.heading}>{device.name || device.address}</Text>
          <Text style={text.note}>{device.address}</Text>
        </View>
        <RowButton
          filled={!isConnected}
          text={isConnected ? '已连接' : '连接'}
          onPress={() => void this.connect(device)}
        />
      </View>
    );
  };

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(this.paired, () => (
          <ScrollView style={basestyle.scrollview} contentContainerStyle={styles.page}>
            {this.devices.length ? (
              this.devices.map(this.renderDevice)
            ) : (
              <Text style={basestyle.errToastText}>没有已配对的打印机，请打开打印机后搜索</Text>
            )}
          </ScrollView>
        ))}
        <FootBar>
          <FootButton text="搜索附近的打印机" onPress={() => void this.search()} />
        </FootBar>
      </>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingVertical: 10 },
  card: { ...basestyle.card, ...basestyle.horizontal, gap: 10, padding: 12 },
  device: { flex: 1, gap: 2 },
});
