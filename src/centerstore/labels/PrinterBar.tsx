import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { PrinterDevice } from '@/base/native/printerBridge';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface PrinterBarProps {
  device?: PrinterDevice;
  isConnected: boolean;
  isBluetoothOn: boolean;
  onConnect(): void;
  onSelect(): void;
}

/** The chosen printer and its link, above what is printed. */
export const PrinterBar = ({ device, isConnected, isBluetoothOn, ...act }: PrinterBarProps) => {
  const isChosen = Boolean(device?.address);
  const colour = isChosen ? colours.white : colours.label;
  const words = isChosen
    ? `打印机: ${device!.name || device!.address}`
    : `未连接打印机${isBluetoothOn ? '' : ';未开启蓝牙'}`;
  const way = isChosen ? '切换' : isBluetoothOn ? '去连接' : '打开蓝牙并连接';
  return (
    <View style={[styles.bar, isChosen && styles.chosen]}>
      <Touch disabled={!isChosen} onPress={act.onConnect} style={[styles.part, styles.device]}>
        <IconFont name="print" size={Size(18)} color={colour} />
        <Text style={[text.body, styles.words, { color: colour }]}>{words}</Text>
        {isChosen && (
          <Text style={[text.note, { color: colour }]}>{isConnected ? '已连接' : '未连接,点击连接'}</Text>
        )}
      </Touch>
      <Touch onPress={act.onSelect} style={styles.part}>
        <Text style={[text.body, { color: colour }]}>{way}</Text>
        <IconFont name="right" size={Size(12)} color={colour} />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: 12, gap: 12, backgroundColor: colours.rule },
  chosen: { backgroundColor: colours.blue },
  part: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  device: { flex: 1 },
  words: { flexShrink: 1 },
});
