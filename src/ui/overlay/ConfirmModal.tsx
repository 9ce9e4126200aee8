/*
 * A yes-or-no dialog whose action is supplied at the moment of opening. `onShow` passes the
 * function on to `open`, and `render` puts `this.state.data` behind 确定, so one instance can serve
 * many different deletions. 取消 has no callback.
 */
import { StyleSheet, Text } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '../colours';
import { DialogBox } from './DialogBox';
import { OpenedByRef } from './OpenedByRef';
import { OverlayModal } from './OverlayModal';

/** Asks before something is deleted or taken back. */
export class ConfirmModal extends OpenedByRef<{ tipText?: string }, () => void> {
  onShow = (callback: () => void) => this.open(callback);
  /**
   * Gives holders of a ref a partner for `onShow`; the overlay itself uses the inherited `close`.
   */
  onClose = () => this.close();

  /**
   * The default question appears only when `tipText` is null or undefined. Both buttons keep their
   * pressed look for 200 ms before `answer` gets the tapped one.
   */
  override render() {
    return (
      <OverlayModal visible={this.state.isVisible} onClose={this.close} style={styles.layer}>
        <DialogBox
          title="提示"
          titleStyle={styles.title}
          ruleColor="#cdcdcd"
          buttons={[{ text: '取消' }, { text: '确定', callback: this.state.data }]}
          buttonTextStyle={styles.button}
          buttonDelay={200}
          onButton={this.answer}
          style={styles.box}
        >
          <Text style={styles.text}>{this.props.tipText ?? '是否确定删除?'}</Text>
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.8 * screenWidth, maxHeight: '80%' },
  title: { color: '#000', fontSize: Size(18) },
  text: { color: colours.ink, fontSize: Size(16), lineHeight: Size(24), textAlign: 'center' },
  button: { color: colours.blue, fontSize: Size(17) },
});
