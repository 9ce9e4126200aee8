import { StyleSheet, Text } from 'react-native';
import { checkPhone } from '@/base/tools/phones';
import { colours } from '@/ui/colours';
import { FormScreen } from '@/ui/screen/FormScreen';
import { text } from '@/ui/text';
import { addressOf, checkAddresses } from './addresses';
import { FormButton } from './FormButton';
import { LineInput } from './LineInput';
import { loginData } from './loginData';
import type { LoginParams } from './LoginPage';
import { PhoneLine } from './PhoneLine';
import type { LoginReply } from './session';
import { SmsButton } from './SmsButton';

export interface BindPhoneParams extends LoginParams {
  /** The WeChat account. */
  openid: string;
  /** Goes on with the login that led here. */
  reflashCallback(reply: LoginReply, phone: string): void;
}

/** Gives a phone number to a WeChat account that logs in for the first time. */
export class BindPhonePage extends FormScreen<BindPhoneParams> {
  override title = '绑定手机号';
  protected override readonly leavesFreely = true;
  protected override navBar = () => ({ backgroundColor: colours.white });

  form = this.fields({ phone: '', yzm: '' });

  submit = this.sends(this.form, {
    check: ({ phone }) => checkPhone(phone),
    wait: '登录中...',
    reads: true,
    send: async (fields) => {
      const data = { ...(await loginData()), ...fields, openid: this.params.openid };
      return this.api.post<LoginReply>(await addressOf('getAccessToken'), { data }, { token: 'none' });
    },
    then: (reply, { phone }) => {
      this.back();
      this.params.reflashCallback(reply, phone);
    },
  });

  protected override opened() {
    void checkAddresses();
  }

  protected override renderFields() {
    return (
      <>
        <Text style={styles.hint}>首次使用微信登录，请先绑定手机号</Text>
        <PhoneLine {...this.form.text('phone')}>
          <SmsButton phone={this.form.values.phone} />
        </PhoneLine>
        <LineInput
          {...this.form.text('yzm')}
          title="验证码"
          placeholder="请输入验证码"
          keyboardType="numeric"
        />
        <FormButton text="绑定并登录" ready={this.form.isFilled('phone', 'yzm')} onClick={this.submit} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  hint: { ...text.label, margin: 16 },
});
