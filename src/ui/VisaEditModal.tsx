/*
 * A dialog in which the user picks passed or rejected and types a remark. Opening it fills the
 * whole state, including the callback; the chips and the text field then edit that state, and
 * confirming checks it, closes the dialog and hands the answer over. Cancelling closes it without
 * calling back. Subclasses can change the words, the colour and the rule for when a remark is
 * required.
 */
import { Component } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from './colours';
import { DialogBox } from './overlay/DialogBox';
import { OverlayModal } from './overlay/OverlayModal';
import { ChipSelectList } from './pickers/ChipSelectList';
import { text } from './text';
import { Toast } from './Toast';

export type Result = 'pass' | 'reject';
export type OnResult = (result: Result, remark: string) => void;

interface VisaEditState {
  isVisible: boolean;
  title: string;
  /**
   * On opening, a rejection is taken over only together with its remark: "价格有误" with `isPassed`
   * false starts as `reject`, but an empty remark with false starts as `pass`.
   */
  result: Result;
  remark: string;
  /**
   * Belongs to one opening; the next one replaces it.
   */
  callback?: OnResult;
}

/**
 * The order here is the order of the chips, and the `id` is what the callback receives.
 */
const results: { id: Result; name: string }[] = [
  { id: 'pass', name: '通过' },
  { id: 'reject', name: '不通过' },
];

/** Passes or rejects a thing, with a remark. A screen draws one and opens it by reference. */
export class VisaEditModal extends Component<{ mustReason?: boolean }, VisaEditState> {
  override state: VisaEditState = { isVisible: false, title: '', result: 'pass', remark: '' };

  /** Of the chosen result, where it is not that of the theme. */
  protected colourOf?(result: Result): string;
  /**
   * A subclass may replace these as a whole. `missing` is the toast on confirming; the placeholder
   * comes from `hint` and has to be changed there.
   */
  protected words = { cancel: '取消', ok: '确定', missing: '请输入审核意见' };

  /**
   * Both the placeholder and the check on confirming ask this, so an override keeps the two in
   * agreement. It receives the result so that a subclass can demand a remark for one of them only.
   */
  protected needsReason(_result: Result) {
    return Boolean(this.props.mustReason);
  }

  protected hint(result: Result): string {
    return this.needsReason(result) ? '请输入审核意见（必填）' : '请输入审核意见';
  }

  /** Begins with the remark of the last audit, and with its result. Who rejects a thing says why. */
  open = (remark: string | null | undefined, isPassed: boolean, callback: OnResult, title = '审核') =>
    this.setState({
      isVisible: true,
      title,
      remark: remark ?? '',
      result: isPassed || !remark ? 'pass' : 'reject',
      callback,
    });

  /**
   * Leaves title, remark and result as they are. That does no harm, since opening sets them all
   * anew.
   */
  close = () => this.setState({ isVisible: false });

  private confirm = () => {
    const { isVisible, result, callback } = this.state;
    // The field keeps what was typed; only the checked and delivered remark is trimmed.
    const remark = this.state.remark.trim();
    // A further press after closing must not answer a second time.
    if (!isVisible) return;
    if (this.needsReason(result) && !remark) return Toast.show(this.words.missing);
    // Closing comes before the callback, so a callback that opens this dialog again has the last
    // word. The other way round, the new opening would be closed at once.
    this.close();
    callback?.(result, remark);
  };

  override render() {
    const { isVisible, title, result, remark } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.close} style={styles.layer}>
        <DialogBox
          title={title}
          buttons={[
            { text: this.words.cancel, callback: this.close },
            { text: this.words.ok, style: { color: AppColor }, callback: this.confirm },
          ]}
          onButton={({ callback }) => callback?.()}
          style={styles.box}
        >
          <ChipSelectList
            data={results}
            selectValue={result}
            onclick={({ id }) => this.setState({ result: id })}
            activeBgColor={this.colourOf?.(result)}
            itemStyle={styles.choice}
          />
          <TextInput
            multiline
            value={remark}
            onChangeText={(text) => this.setState({ remark: text })}
            placeholder={this.hint(result)}
            placeholderTextColor={colours.hint}
            allowFontScaling={false}
            style={styles.remark}
          />
        </DialogBox>
      </OverlayModal>
    );
  }
}

/**
 * The width is worked out once, when the module loads, and does not follow a later change of the
 * window.
 */
const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.82 * screenWidth, maxHeight: '70%' },
  choice: { flex: 1, alignItems: 'center', minHeight: 36 },
  remark: {
    ...text.input,
    height: 90,
    marginTop: 12,
    padding: 10,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
    textAlignVertical: 'top',
  },
});
