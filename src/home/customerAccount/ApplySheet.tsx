import { createRef } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { ensureToken } from '@/kit/enterBackend';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { IconFont } from '@/ui/IconFont';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { Sheet, SheetHeader } from '@/ui/pickers/Sheet';
import { Touch } from '@/ui/press/Touch';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import { ToastView } from '@/ui/Toast';
import type { CustomerAccount } from './ApplyMenu';

const usualWishes = ['我想看价格', '我想看产品', '我想联系销售专员'];

interface ApplySheetProps {
  customerAccount: CustomerAccount;
  visible: boolean;
  onClose(): void;
  onApplied(): void;
}

interface ApplySheetState {
  wish?: string;
  isMissing?: boolean;
}

/** The application for a customer account. */
export class ApplySheet extends Holder<ApplySheetProps, ApplySheetState> {
  protected override backend = 'customer' as const;
  override state: ApplySheetState = {};
  private readonly toast = createRef<ToastView>();
  override tell = (text: string) => void this.toast.current?._show(text);

  private apply = async (checkType: string) => {
    const { tokenUrl = '', applyUrl = '' } = this.props.customerAccount;
    const entry = await ensureToken(this.backend, { tokenUrl });
    return entry.ok ? this.api.post(applyUrl, { checkType }) : entry;
  };

  private submit = () => {
    const { wish } = this.state;
    if (!wish) return this.setState({ isMissing: true });
    return this.run({ wait: '', send: () => this.apply(wish), then: this.props.onApplied });
  };

  private close = () => {
    if (this.mayLeave()) this.props.onClose();
  };

  private renderWish = (text: string) => {
    const isChosen = text === this.state.wish;
    return (
      <Touch
        key={text}
        onPress={() => this.setState({ wish: text, isMissing: false })}
        role="radio"
        aria-checked={isChosen}
        style={styles.wish}
      >
        <IconFont
          name={isChosen ? 'choosed' : 'choose'}
          size={Size(18)}
          color={isChosen ? AppColor : colours.faint}
        />
        <Text style={styles.text}>{text}</Text>
      </Touch>
    );
  };

  override render() {
    const { customerAccount, visible } = this.props;
    const { showData } = customerAccount;
    return (
      <Sheet visible={visible} onClose={this.close} share={0.4} minHeight={330}>
        <SheetHeader title="申请客户账户" />
        <Text style={styles.question}>是否确认申请客户账户?</Text>
        <Text style={styles.prompt}>
          请选择要查看的数据类型
          {this.state.isMissing && <Text style={styles.required}>{'\u2003必选'}</Text>}
        </Text>
        <ScrollView style={styles.wishes}>
          {(Array.isArray(showData) ? showData : usualWishes).map(this.renderWish)}
        </ScrollView>
        <SubmitButton text="立即申请" onPress={this.submit} style={styles.button} />
        <Touch onPress={this.close} style={styles.cancel}>
          <Text style={styles.cancelText}>取消</Text>
        </Touch>
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
        <ToastView ref={this.toast} />
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  question: { ...text.body, marginTop: 12, textAlign: 'center' },
  prompt: { ...text.label, marginTop: 10, paddingHorizontal: 16 },
  required: { color: colours.red },
  wishes: { flex: 1 },
  wish: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40, paddingHorizontal: 16 },
  text: { ...text.body, flex: 1 },
  button: { marginTop: 6 },
  cancel: { height: 44, alignItems: 'center', justifyContent: 'center' },
  cancelText: { ...text.body, color: colours.label },
});
