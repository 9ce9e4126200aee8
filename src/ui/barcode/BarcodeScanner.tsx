import { Component } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { navheight, navTop, Size } from '@/base/constStr';
import { onEvent } from '@/base/events';
import { AppColor } from '@/base/theme';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { lazyPart } from '../lazyPart';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch } from '../press/Touch';
import { prepareDecoder } from './camera';

const BarcodeCamera = lazyPart(async () => {
  await prepareDecoder();
  return import('./BarcodeCamera');
});

/**
 * The scanner of the whole app, which `PluginList.startBarCode` opens: the camera, and a field for codes that no camera
 * can read.
 */
export class BarcodeScanner extends Component<{}, { open: boolean; typed: string }> {
  override state = { open: false, typed: '' };
  /** Who waits for the code. The camera may read several at once, and goes on while the scanner closes. */
  private answer?: (code: string) => void;
  private stopListening = () => {};

  override componentDidMount() {
    this.stopListening = onEvent('startBarCode', (answer) => {
      this.answer = answer;
      this.setState({ open: true, typed: '' });
    });
  }

  override componentWillUnmount() {
    this.stopListening();
  }

  private close = () => {
    this.answer = undefined;
    this.setState({ open: false });
  };

  private found = (code: string) => {
    const { answer } = this;
    if (!answer || !code) return;
    this.close();
    answer(code);
  };

  private confirm = () => this.found(this.state.typed.trim());

  override render() {
    const { open, typed } = this.state;
    return (
      <OverlayModal visible={open} onRequestClose={this.close} overlayStyle={styles.dark}>
        <View style={StyleSheet.absoluteFill}>
          <BarcodeCamera onCode={this.found} />
        </View>
        <View style={styles.bar}>
          <Touch onPress={this.close} style={styles.close} aria-label="关闭">
            <IconFont name="guanbi" color={colours.white} size={Size(24)} />
          </Touch>
          <Text style={styles.title}>扫一扫</Text>
          <View style={styles.close} />
        </View>
        <View style={styles.fill} pointerEvents="none" />
        <View style={[styles.hand, basestyle.bottomPadding]}>
          <TextInput
            style={styles.input}
            value={typed}
            placeholder="手动输入条码"
            placeholderTextColor={colours.hint}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            onChangeText={(text) => this.setState({ typed: text })}
            onSubmitEditing={this.confirm}
          />
          <Touch
            disabled={!typed.trim()}
            onPress={this.confirm}
            style={[styles.confirm, { backgroundColor: AppColor }, !typed.trim() && styles.off]}
          >
            <Text style={styles.confirmText}>确定</Text>
          </Touch>
        </View>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dark: { backgroundColor: '#000' },
  bar: { flexDirection: 'row', alignItems: 'center', height: navheight, paddingTop: navTop },
  close: { width: 56, height: 48, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, color: colours.white, fontSize: Size(18), textAlign: 'center' },
  hand: { flexDirection: 'row', paddingTop: 12, paddingHorizontal: 16, backgroundColor: colours.white },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 14,
    paddingVertical: 0,
    borderRadius: 5,
    backgroundColor: colours.tint,
    color: colours.ink,
    fontSize: Size(15),
  },
  confirm: {
    height: 44,
    marginLeft: 12,
    paddingHorizontal: 22,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.5 },
  confirmText: { color: colours.white, fontSize: Size(15) },
});
