import { Keyboard, StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { checkPhone } from '@/base/tools/phones';
import { Countdown } from '@/kit/Countdown';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { addressOf } from './addresses';

interface SmsButtonProps {
  phone: string;
  disabled?: boolean;
  /** Out of sight it goes on counting. */
  hidden?: boolean;
}

/** Sends a code to a phone, and then not again for a minute. */
export class SmsButton extends Holder<SmsButtonProps> {
  private readonly countdown = this.uses(new Countdown());

  private send = async () => {
    const { phone } = this.props;
    const problem = checkPhone(phone);
    if (problem) return Toast.show(problem);
    Keyboard.dismiss();
    this.busy.show();
    const options = { token: 'none', path: { sendtype: 1 } } as const;
    const fields = { phone, state: '', sendtype: 'msg' };
    const sent = await this.api.postBase64(await addressOf('sms'), fields, options);
    this.busy.clear();
    Toast.show(sent.ok ? '验证码发送中...' : sent.text);
    if (sent.ok) this.countdown.start(60);
  };

  override render() {
    const { isShowTime, timeOut } = this.countdown;
    const off = isShowTime || this.busy.loadingWait || this.props.disabled;
    return (
      <Touch
        disabled={off}
        onPress={this.send}
        hitSlop={6}
        style={[
          styles.button,
          { backgroundColor: off ? '#e9e9e9' : AppColor },
          this.props.hidden && styles.hidden,
        ]}
      >
        <Text style={[styles.text, { color: off ? '#999' : colours.white }]}>
          {isShowTime ? `重试(${timeOut}s)` : '发送验证码'}
        </Text>
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  button: {
    minWidth: Size(86),
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  hidden: { display: 'none' },
  text: { ...text.value, fontVariant: ['tabular-nums'] },
});
