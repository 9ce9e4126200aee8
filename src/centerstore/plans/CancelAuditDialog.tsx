import { Keyboard, StyleSheet, Text, TextInput } from 'react-native';
import { screenWidth } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import { centerStore, tokenInPath } from '../centerStore';

interface AuditedPlan {
  id: string | number;
  hint?: string;
  /** Called after every answer of the server: a refusal may mean that the plan has changed. */
  done(): void;
}

/** More than this is no text for a toast. */
const longest = 10;

/** Takes back the audit of a plan. The reason stays until it has served. */
export class CancelAuditDialog extends OpenedByRef<{ urls?: Urls }, AuditedPlan> {
  protected override backend = centerStore;
  private reason = '';

  show = (plan: AuditedPlan) => this.open(plan);

  private type = (reason: string) => {
    this.reason = reason;
    this.redraw();
  };

  private tellWhy = (reason: string) => {
    if (reason.length <= longest) return reason || '操作失败！';
    void this.inform({ title: '', text: reason });
    return '';
  };

  private submit = ({ id, done }: AuditedPlan) => {
    Keyboard.dismiss();
    return this.run({
      check: () => !this.reason.trim() && '请输入取消审核的原因！',
      wait: '操作中',
      send: () => this.api.post('cancelCheck_url', { id, cancel_check_reason: this.reason }, tokenInPath),
      done: '操作成功',
      failed: this.tellWhy,
      then: () => {
        this.reason = '';
        this.close();
        done();
      },
      otherwise: done,
    });
  };

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.leave} style={styles.layer}>
        {data && (
          <DialogBox title="取消审核" onCloseMark={this.leave} style={styles.box}>
            {data.hint ? <Text style={styles.hint}>{data.hint}</Text> : null}
            <TextInput
              multiline
              value={this.reason}
              onChangeText={this.type}
              placeholder="请输入取消审核原因"
              placeholderTextColor={colours.hint}
              style={styles.reason}
            />
            <SubmitButton text="确定" onClick={() => void this.submit(data)} style={styles.submit} />
          </DialogBox>
        )}
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.82 * screenWidth, maxHeight: '70%' },
  hint: { ...text.label, marginBottom: 8, textAlign: 'center' },
  reason: {
    ...text.input,
    height: 90,
    padding: 10,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
    textAlignVertical: 'top',
  },
  submit: { width: 0.5 * screenWidth, marginTop: 14 },
});
