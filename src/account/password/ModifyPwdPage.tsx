import { FormScreen } from '@/ui/screen/FormScreen';
import { FormButton } from '../login/FormButton';
import { LineInput } from '../login/LineInput';
import { passwordBar } from './passwordBar';
import { newPasswordProblem } from './passwordRule';

export class ModifyPwdPage extends FormScreen<{ url: string }> {
  override title = '密码修改';
  protected override readonly leavesFreely = true;
  protected override navBar = passwordBar;

  form = this.fields({ oldpwd: '', newpwd: '', repeated: '' });

  submit = this.sends(this.form, {
    check: ({ newpwd, repeated }) => newPasswordProblem(newpwd, repeated),
    wait: '修改中...',
    send: ({ newpwd, oldpwd }) => this.api.postBase64(this.params.url, { newpwd, oldpwd }),
    done: '修改密码成功',
    failed: (text) => `修改密码失败,失败原因:${text}`,
    then: () => this.back(),
  });

  protected override renderFields() {
    return (
      <>
        <LineInput {...this.form.text('oldpwd')} placeholder="请输入旧密码" secureTextEntry autoFocus />
        <LineInput {...this.form.text('newpwd')} placeholder="请输入新密码(6-20数字或字母)" secureTextEntry />
        <LineInput {...this.form.text('repeated')} placeholder="请确认新密码" secureTextEntry />
        <FormButton
          text="确认"
          ready={this.form.isFilled('oldpwd', 'newpwd', 'repeated')}
          onClick={this.submit}
        />
      </>
    );
  }
}
