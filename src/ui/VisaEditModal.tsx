import { Component } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { DialogBox } from './overlay/DialogBox';
import { OverlayModal } from './overlay/OverlayModal';
import { ChipSelectList } from './pickers/ChipSelectList';
import { Toast } from './Toast';

type Result = 'pass' | 'reject';
type OnResult = (result: Result, remark: string) => void;

interface VisaEditState {
  isVisible: boolean;
  result: Result;
  remark: string;
  callback?: OnResult;
}

const results: { id: Result; name: string }[] = [
  { id: 'pass', name: '通过' },
  { id: 'reject', name: '不通过' },
];

/** Passes or rejects a thing, with a remark. A screen draws one and opens it by reference. */
export class VisaEditModal extends Component<{ mustReason?: boolean }, VisaEditState> {
  override state: VisaEditState = { isVisible: false, result: 'pass', remark: '' };

  /** Begins with the remark of the last audit, and with its result. */
  open = (remark: string | null | undefined, isPassed: boolean, callback: OnResult) =>
    this.setState({ isVisible: true, remark: remark ?? '', result: isPassed ? 'pass' : 'reject', callback });

  close = () => this.setState({ isVisible: false });

  private confirm = () => {
    const { isVisible, result, callback } = this.state;
    const remark = this.state.remark.trim();
    if (!isVisible) return;
    if (this.props.mustReason && !remark) return Toast.show('请输入审核意见');
    this.close();
    callback?.(result, remark);
  };

  override render() {
    const { isVisible, result, remark } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.close} style={styles.layer}>
        <DialogBox
          title="审核"
          buttons={[
            { text: '取消', callback: this.close },
            { text: '确定', style: { color: AppColor }, callback: this.confirm },
          ]}
          onButton={({ callback }) => callback?.()}
          style={styles.box}
        >
          <ChipSelectList
            data={results}
            selectValue={result}
            onclick={({ id }) => this.setState({ result: id })}
            itemStyle={styles.choice}
          />
          <TextInput
            multiline
            value={remark}
            onChangeText={(text) => this.setState({ remark: text })}
            placeholder={this.props.mustReason ? '请输入审核意见（必填）' : '请输入审核意见'}
            placeholderTextColor="#CACACA"
            allowFontScaling={false}
            style={styles.remark}
          />
        </DialogBox>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.82 * screenWidth, maxHeight: '70%' },
  choice: { flex: 1, alignItems: 'center', minHeight: 36 },
  remark: {
    height: 90,
    marginTop: 12,
    padding: 10,
    borderWidth: 1,
    borderColor: '#DCE3EC',
    borderRadius: 4,
    color: '#28314E',
    fontSize: Size(14),
    textAlignVertical: 'top',
  },
});
