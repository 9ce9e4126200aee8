import { Keyboard, StyleSheet, Text, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';

interface Asked {
  reason: string;
  /** What is wrong with it. */
  hint?: string;
  callback(reason: string): void;
}

/** "3<5" begins none, and "2 < 3 > 1" is none. */
const tag = /<\/?[a-z][\w-]*(\s+[\w:-]+(\s*=\s*("[^"]*"|'[^']*'|[^\s"'<>]+))?)*\s*\/?>/gi;

/** One line of plain text. */
const cleaned = (text: string) =>
  text
    .replace(tag, '')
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
            { text: '确定', style: { color: AppColor }, notClose: true, callback: this.confirm },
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
            placeholderTextColor={colours.hint}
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
    ...text.input,
    height: 110,
    padding: 10,
    borderRadius: 4,
    backgroundColor: colours.tint,
    textAlignVertical: 'top',
  },
  hint: { ...text.note, minHeight: Size(18), marginTop: 6, color: colours.red },
});
