import { FormScreen } from '@/ui/screen/FormScreen';
import { FormButton } from '../login/FormButton';
import { LineInput } from '../login/LineInput';
import { passwordBar } from './passwordBar';
import { newPasswordProblem } from './passwordRule';

export interface SetPwdParams {
  /** Of the login that has just taken place. */
  phone: string;
  token: string;
  url: string;
}

/** The first password of an account that has none. */
export class SetPwdPage extends FormScreen<SetPwdParams> {
  override title = '密码设置';
  protected override readonly leavesFreely = true;
  protected override navBar = passwordBar;

  form = this.fields({ pwd: '', repeated: '' });

  submit = this.sends(this.form, {
    check: ({ pwd, repeated }) => newPasswordProblem(pwd, repeated),
    wait: '登录中...',
    send: ({ pwd }) => {
      const { url, phone, token } = this.params;
      const data = { phone, usertype: 'vkq', pwd };
      return this.api.post(url, { data }, { token: 'none', path: { token } });
    },
    then: () => this.backToTabs(),
  });

  protected override renderFields() {
    return (
      <>
        <LineInput
          {...this.form.text('pwd')}
          placeholder="请输入密码(6-20数字或字母)"
          secureTextEntry
          autoFocus
        />
        <LineInput {...this.form.text('repeated')} placeholder="请确认密码" secureTextEntry />
        <FormButton text="确认" ready={this.form.isFilled('pwd', 'repeated')} onClick={this.submit} />
      </>
    );
  }
}
