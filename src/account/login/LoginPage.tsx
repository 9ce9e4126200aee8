import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { isIOS, screenWidth } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import type { RouteTarget } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import { isAmongOthers } from '@/base/nav/screenUsers';
import { checkPhone } from '@/base/tools/phones';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { FormScreen } from '@/ui/screen/FormScreen';
import { text } from '@/ui/text';
import { FacadePopup } from '../face/FacadePopup';
import { addressOf, checkAddresses } from './addresses';
import { CustomerContextMenu } from './CustomerContextMenu';
import { FormButton } from './FormButton';
import { LineInput } from './LineInput';
import { LoginAgreement } from './LoginAgreement';
import { findPlaceEarly, loginData } from './loginData';
import { isWholePhone, PhoneLine } from './PhoneLine';
import { rememberedPhones } from './rememberedPhones';
import { startSession, type LoginReply } from './session';
import { SmsButton } from './SmsButton';

export interface LoginParams {
  /** Where the user wanted to go. */
  routeObj?: RouteTarget;
  /** Runs once he is in, before anything else opens. */
  callback?(): void;
}

interface LoginState {
  showWeixin: boolean;
}

const notAgreed = '请阅读并同意《服务协议》和《隐私政策》';
const waiting = '登录中...';

export class LoginPage extends FormScreen<LoginParams, LoginState> {
  override title = '登录';
  protected override readonly leavesFreely = true;
  override state: LoginState = { showWeixin: !isIOS };
  private readonly facadePopup = createRef<FacadePopup>();
  private readonly phones = this.uses(rememberedPhones());

  form = this.fields({ phone: '', password: '', yzm: '', byCode: false, agreed: false });

  submit = this.sends(this.form, {
    check: ({ byCode, phone, password, yzm, agreed }) =>
      (byCode ? !yzm && '请输入验证码' : checkPhone(phone) || (!password && '密码不能为空')) ||
      (!agreed && notAgreed),
    wait: waiting,
    reads: true,
    send: ({ byCode, phone, password, yzm }) =>
      byCode
        ? this.logIn('login_code', { phone, yzm, logintype: '2' })
        : this.logIn('login', { phone, pwd: password }),
    then: async (reply, { byCode, phone }) => {
      if (!byCode) await this.phones.remember({ phone });
      await this.checkFace(reply, phone);
    },
  });

  protected override async opened() {
    void findPlaceEarly();
    if (isIOS) {
      PluginList.checkQQAndWechatInstalled((apps) =>
        this.setState({ showWeixin: String(apps).includes('Wechat') }),
      );
    }
    await checkAddresses();
    await this.phones.ready;
    // The user may have begun to type.
    if (!this.form.values.phone) this.form.set({ phone: this.phones.items[0]?.phone ?? '' });
  }

  private async logIn(way: 'login' | 'login_code' | 'getAccessToken', fields: object) {
    const data = { ...(await loginData()), ...fields };
    return this.api.post<LoginReply>(await addressOf(way), { data }, { token: 'none' });
  }

  /** Goes on once the platform is sure who this is. Waits for the first answer; a better one may follow. */
  private checkFace(reply: LoginReply, phone: string) {
    this.busy.show(waiting);
    return new Promise<void>((answered) =>
      this.facadePopup.current?.show({ token: reply.token }, (result) => {
        this.busy.clear();
        if (result === 0) void this.enter(reply, phone);
        answered();
      }),
    );
  }

  private async enter(reply: LoginReply, phone: string) {
    await startSession(reply, phone);
    const url = await addressOf('login_code');
    const isOthers = await isAmongOthers(String(reply.uid));
    const { routeObj, callback } = isOthers ? {} : this.params;
    callback?.();
    this.tell('登录成功');
    // The callback may have led the user on, so this screen goes from wherever it stands by now.
    this.link.close();
    // What an earlier user has left open is not for this one.
    if (isOthers) nav.backToTabs();
    if (routeObj?.name) nav.openModule(routeObj.name, routeObj.param);
    else if (Number(reply.isset) === 1) nav.push('setPwd', { phone, token: reply.token, url });
  }

  private weChat = async () => {
    Keyboard.dismiss();
    if (!this.form.values.agreed) return this.tell(notAgreed);
    // Outside of the action: who turns back in WeChat leaves this without an answer.
    const { code, data, msg } = await new Promise<WeChatAnswer>((done) =>
      PluginList.thirdLogin('Wechat', done),
    );
    if (code !== '0') return this.tell(msg || '授权登录失败');
    await this.run({
      wait: waiting,
      reads: true,
      send: () => this.logIn('getAccessToken', { code: data?.code }),
      then: (reply) => (reply.phone ? this.checkFace(reply, reply.phone) : this.bindPhone(reply)),
    });
  };

  private bindPhone({ openid = '' }: LoginReply) {
    const reflashCallback = (reply: LoginReply, phone: string) => void this.checkFace(reply, phone);
    this.push('bindPhone', { ...this.params, openid, reflashCallback });
  }

  protected override navBar = () => ({ backgroundColor: colours.white });

  private renderMode(title: string, byCode: boolean) {
    const active = this.form.values.byCode === byCode;
    return (
      <Touch role="tab" aria-selected={active} style={styles.mode} onPress={() => this.form.set({ byCode })}>
        <Text style={[styles.modeText, active && styles.activeText]}>{title}</Text>
        <View style={[styles.rule, active && styles.activeRule]} />
      </Touch>
    );
  }

  private renderLines() {
    const { phone, byCode } = this.form.values;
    return (
      <>
        <PhoneLine {...this.form.text('phone')} onClear={() => this.form.set({ phone: '', password: '' })}>
          <SmsButton phone={phone} disabled={!isWholePhone(phone)} hidden={!byCode} />
          {!byCode && (
            <CustomerContextMenu
              phones={this.phones.items.map((item) => item.phone)}
              onSelect={(chosen) => this.form.set({ phone: chosen })}
              onRemove={(removed) => void this.phones.forget({ phone: removed })}
            />
          )}
        </PhoneLine>
        {byCode ? (
          <LineInput
            key="yzm"
            {...this.form.text('yzm')}
            title="验证码"
            placeholder="请输入验证码"
            keyboardType="numeric"
          />
        ) : (
          <LineInput
            key="password"
            {...this.form.text('password')}
            title="密    码"
            placeholder="请输入密码"
            secureTextEntry
            canShow
          />
        )}
      </>
    );
  }

  protected override renderFields() {
    const { phone, agreed } = this.form.values;
    return (
      <>
        <View style={styles.sheet}>
          <View style={styles.modes}>
            {this.renderMode('密码登录', false)}
            {this.renderMode('验证码登录', true)}
          </View>
          {this.renderLines()}
        </View>
        <View style={styles.agreement}>
          <LoginAgreement checked={agreed} onToggle={() => this.form.set({ agreed: !agreed })} />
        </View>
        <FormButton text="登录" ready={isWholePhone(phone)} onClick={this.submit} />
        <View style={styles.links}>
          <Touch style={styles.link} onPress={() => this.form.set({ byCode: true })}>
            <Text style={styles.linkText}>新用户请选择验证码登录</Text>
          </Touch>
          <Touch style={styles.link} onPress={() => this.push('findPwd')}>
            <Text style={styles.linkText}>找回密码</Text>
          </Touch>
        </View>
        {this.state.showWeixin && (
          <View style={styles.others}>
            <Text style={styles.caption}>其他登录方式</Text>
            <Touch onPress={this.weChat} aria-label="微信登录">
              <Picture name="weixlogin" size={56} />
            </Touch>
          </View>
        )}
        <FacadePopup ref={this.facadePopup} />
      </>
    );
  }
}

type WeChatAnswer = Parameters<Parameters<typeof PluginList.thirdLogin>[1]>[0];

const styles = StyleSheet.create({
  sheet: { paddingBottom: 12, backgroundColor: colours.white },
  modes: { flexDirection: 'row', paddingVertical: 8 },
  mode: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  modeText: { ...text.body, color: '#444444' },
  activeText: { color: '#2d83f6' },
  rule: { width: 0.35 * screenWidth, height: 2, marginTop: 8 },
  activeRule: { backgroundColor: '#2d83f6' },
  agreement: { marginTop: 12 },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8, paddingHorizontal: 16 },
  link: { minHeight: 40, justifyContent: 'center' },
  linkText: { ...text.value, color: colours.link },
  others: { alignItems: 'center', gap: 16, paddingVertical: 32 },
  caption: text.label,
});
