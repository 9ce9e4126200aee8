import { StyleSheet, Text, View } from 'react-native';
import { settings } from '@/base/settings';
import { dial } from '@/kit/dial';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { FormScreen } from '@/ui/screen/FormScreen';
import { text } from '@/ui/text';
import { addressOf, checkAddresses } from '../login/addresses';
import { FormButton } from '../login/FormButton';
import { LineInput } from '../login/LineInput';
import { isWholePhone, PhoneLine } from '../login/PhoneLine';
import { SmsButton } from '../login/SmsButton';
import { passwordProblem } from './passwordRule';

export class FindPwdPage extends FormScreen {
  override title = '找回密码';
  protected override readonly leavesFreely = true;
  protected override navBar = () => ({ backgroundColor: colours.white });

  form = this.fields({ phone: '', yzm: '', newpwd: '' });

  submit = this.sends(this.form, {
    check: ({ newpwd }) => passwordProblem(newpwd),
    wait: '登录中...',
    send: async (fields) => this.api.postBase64(await addressOf('findpwd'), fields, { token: 'none' }),
    done: '密码找回成功',
    then: () => this.back(),
  });

  protected override opened() {
    void checkAddresses();
  }

  protected override renderFields() {
    const { phone } = this.form.values;
    return (
      <>
        <PhoneLine {...this.form.text('phone')} placeholder="请输入注册手机号" />
        <LineInput
          {...this.form.text('yzm')}
          title="验证码"
          placeholder="请输入短信验证码"
          keyboardType="numeric"
        >
          <SmsButton phone={phone} />
        </LineInput>
        <LineInput
          {...this.form.text('newpwd')}
          title="新密码"
          placeholder="请输入密码(6-20数字或字母)"
          secureTextEntry
          canShow
        />
        <FormButton
          text="提交"
          ready={isWholePhone(phone) && this.form.isFilled('yzm', 'newpwd')}
          onClick={this.submit}
        />
        <View style={styles.help}>
          <Touch style={styles.hotline} onPress={() => dial(settings.hotline)}>
            <Text style={styles.text}>
              遇到问题？您可以联系客服: <Text style={styles.number}>{settings.hotline}</Text>
            </Text>
          </Touch>
          <Text selectable style={styles.text}>
            QQ群: {settings.supportGroups}
          </Text>
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  help: { alignItems: 'center', marginTop: 16, paddingHorizontal: 16 },
  hotline: { minHeight: 40, justifyContent: 'center' },
  text: { ...text.label, textAlign: 'center' },
  number: { textDecorationLine: 'underline' },
});
