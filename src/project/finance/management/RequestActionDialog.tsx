import { StyleSheet, Text, TextInput, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { checkPrice } from '@/base/tools/checks';
import { AppColor } from '@/base/theme';
import { decimal } from '@/kit/money';
import { colours } from '@/ui/colours';
import { finishedNumber } from '@/ui/form/numbers';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import type { MediaItem } from '@/ui/media/mediaItem';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { requestActions, type PaymentRequestRecord, type RequestAction } from './request';

export interface ActionDraft {
  action: RequestAction;
  id: PaymentRequestRecord['id'];
  date: string;
  amount: string;
  /** The signed document. */
  files: MediaItem[];
}

const startOf = (action: RequestAction, request: PaymentRequestRecord): ActionDraft => {
  const { id, sign_url, check_date = '', checked_price = '' } = request;
  return action === 'sign'
    ? { action, id, date: '', amount: '', files: sign_url ? [sign_url] : [] }
    : { action, id, date: check_date ?? '', amount: String(checked_price ?? ''), files: [] };
};

const keyOf = ({ action, id }: Pick<ActionDraft, 'action' | 'id'>) => `${action} ${id}`;

const amountHints = { sign: '请输入审定金额', notice: '请输入发票金额' };

function problemOf({ action, date, amount, files }: ActionDraft) {
  if (!date) return action === 'sign' ? '请选择审定日期' : '请选择发票提交日期';
  if (!decimal(amount).gt(0)) return amountHints[action];
  return action === 'sign' && !files.length ? '请选择要上传的附件' : '';
}

interface RequestActionDialogProps {
  onSubmit(draft: ActionDraft): void;
}

/** Asks for what an action on a payment request needs. What was given comes back for the same request. */
export class RequestActionDialog extends OpenedByRef<RequestActionDialogProps, ActionDraft> {
  /** What the user gave, by action and request. Everything else is as the request has it by now. */
  private readonly given = new Map<string, Partial<ActionDraft>>();

  show = (action: RequestAction, request: PaymentRequestRecord) =>
    this.open({ ...startOf(action, request), ...this.given.get(keyOf({ action, id: request.id })) });

  /** Changes a draft, and keeps the change for the next time. */
  keep(draft: ActionDraft, change: Partial<ActionDraft>) {
    const key = keyOf(draft);
    this.given.set(key, { ...this.given.get(key), ...change });
    this.setState({ data: { ...draft, ...change } });
  }

  forget = (draft: ActionDraft) => void this.given.delete(keyOf(draft));

  private submit = () => {
    const draft = this.state.data!;
    const problem = problemOf(draft);
    if (problem) return this.tell(problem);
    this.close();
    this.props.onSubmit({ ...draft, amount: finishedNumber(draft.amount) });
  };

  private chooseDate = async (draft: ActionDraft) => {
    const date = await this.pickDate(draft.date, { titleIOS: '请选择审定日期' });
    if (date) this.keep(draft, { date });
  };

  private renderFields(draft: ActionDraft) {
    const { action, date, amount, files } = draft;
    const isSign = action === 'sign';
    return (
      <View style={styles.fields}>
        {isSign && (
          <Touch style={styles.line} onPress={() => this.chooseDate(draft)}>
            <Text style={[text.body, !date && styles.hint]}>{date || '请选择审定日期'}</Text>
          </Touch>
        )}
        <View style={styles.line}>
          <TextInput
            value={amount}
            onChangeText={(typed) => this.keep(draft, { amount: checkPrice(typed, amount) })}
            placeholder={amountHints[action]}
            placeholderTextColor={colours.hint}
            keyboardType="decimal-pad"
            style={styles.input}
          />
          <Text style={text.body}>元</Text>
        </View>
        {isSign && (
          <>
            <Text style={text.body}>附件</Text>
            <AttachmentPicker
              returnType="str"
              maxLength={1}
              width={0.6 * screenWidth}
              column={2}
              imageArray={files}
              callback={(chosen) => this.keep(draft, { files: chosen })}
            />
          </>
        )}
      </View>
    );
  }

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.close} style={styles.layer}>
        {data && (
          <DialogBox
            title={requestActions[data.action].title}
            buttons={[
              { text: '取消', callback: this.close },
              { text: '提交', style: { color: AppColor }, callback: this.submit },
            ]}
            onButton={(button) => this.answer({ ...button, notClose: true })}
            style={styles.box}
          >
            {this.renderFields(data)}
          </DialogBox>
        )}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.82 * screenWidth, maxHeight: '80%' },
  fields: { gap: 12 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 42,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
  },
  input: { ...text.input, flex: 1, minWidth: 0, height: 40, padding: 0 },
  hint: { color: colours.hint },
});
