import { Keyboard, StyleSheet, Text, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';

interface Asked {
  reason: string;
  /** What is wrong with it. */
  hint?: string;
  callback(reason: string): void;
}

/** One line of plain text. */
const cleaned = (text: string) =>
  text
    .replace(/<[^>]*>/g, '')
    .replace(/[\r\n]/g, '')
    .trim();

/** Asks for the reason of an application. */
export class SpecialApplyReasonModal extends OpenedByRef<{}, Asked> {
  onShow = (reason = '', callback: Asked['callback']) => this.open({ reason, callback });

  private type = (reason: string) => this.open({ ...this.state.data!, reason, hint: '' });

  private confirm = () => {
    const { reason, callback } = this.state.data!;
    const text = cleaned(reason);
    if (!text) return this.open({ reason: '', callback, hint: '请输入申请开工原因' });
    this.close();
    callback(text);
  };

  protected override leave = () => {
    Keyboard.dismiss();
    this.close();
  };

  override render() {
    const { isVisible, data } = this.state;
    return (
      // What was typed is not lost by a tap beside the box.
      <OverlayModal visible={isVisible} onClose={Keyboard.dismiss} style={styles.layer}>
        <DialogBox
          title="申请开工原因"
          buttons={[
            { text: '取消', callback: this.leave },
            { text: '确定', style: styles.ok, notClose: true, callback: this.confirm },
          ]}
          buttonDelay={200}
          onButton={this.answer}
          onCloseMark={this.leave}
          style={styles.box}
        >
          <TextInput
            multiline
            value={data?.reason}
            onChangeText={this.type}
            placeholder="请输入申请开工原因…"
            placeholderTextColor="#CAD6E1"
            style={styles.input}
          />
          <Text style={styles.hint}>{data?.hint}</Text>
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: '80%' },
  input: {
    height: 110,
    padding: 10,
    borderRadius: 4,
    backgroundColor: '#F4F6F9',
    color: '#293A54',
    fontSize: Size(14),
    lineHeight: Size(21),
    textAlignVertical: 'top',
  },
  hint: { minHeight: Size(18), marginTop: 6, color: '#F0625D', fontSize: Size(12), lineHeight: Size(18) },
  ok: { color: '#58A0FF' },
});
