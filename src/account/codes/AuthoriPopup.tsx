/*
 * A popup with two modes, opened through `show`: it either fetches a login code to be copied or
 * renewed, or takes a code and switches to the account behind it. What it displays lives in `data`
 * in the state, which `open` fills and `update` patches, and the button actions read the code back
 * from there. The opener learns the result through the callback kept from the latest `show`.
 */
import * as Clipboard from 'expo-clipboard';
import { Keyboard, StyleSheet, Text, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { settings } from '@/base/settings';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import type { DialogButton } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { PromptBox } from '@/ui/overlay/PromptBox';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { loginData } from '../login/loginData';
import { startSession, type LoginReply } from '../login/session';

interface Options {
  /** 0 has a code issued for the user's own account, 1 switches to the account that a code stands for. */
  type: 0 | 1;
  title: string;
}

/**
 * `code` is the issued code in type 0 and the text of the input field in type 1.
 */
interface Shown extends Options {
  content: string;
  code: string;
  errString?: string;
  /** The text of the overlay while something is sent. */
  wait?: string;
}

/** Nothing: ready. 0: done. 1: given up. */
type Callback = (result?: 0 | 1) => void;

interface IssuedCode {
  authCode?: string;
  message?: string;
}

/**
 * Turns a reply into the popup's fields. Success leaves `errString` out, so merging the result
 * keeps an older error unless it was cleared before, as `renew` does.
 */
const issued = ({ authCode = '', message }: IssuedCode, withoutCode: string) =>
  authCode
    ? {
        code: authCode,
        content: message || '授权登录码已生成，复制授权码通过微信或QQ发给对方授权登录您的账户',
      }
    : { code: '', content: '获取授权码失败', errString: withoutCode };

/** A browser gives the clipboard only to those whom its user trusts. */
const readClipboard = () => Clipboard.getStringAsync().catch(() => '');

/** Lets another person into the user's account by a code, and the user into another person's. */
export class AuthoriPopup extends OpenedByRef<{}, Shown> {
  private callback: Callback = () => {};

  /**
   * Type 1 opens at once with whatever the clipboard held and reports nothing yet. Type 0 asks the
   * server first and opens only when an answer with data came, so a refusal leaves a toast and the
   * result 1 instead of a popup.
   */
  show = async (options: Options, callback: Callback = () => {}) => {
    this.callback = callback;
    if (options.type === 1) {
      const code = await readClipboard();
      const content = code
        ? '已经将剪贴板内容填充到下方输入框，如不正确，请重新输入授权码'
        : '请在下方输入授权登录码';
      return this.open({ ...options, code, content });
    }
    const reply = await this.askCode();
    // A reply can be ok and still bring no data. Its explanation is then in `message`, while a
    // failed one has it in `text`.
    if (!reply.ok || !reply.data) {
      Toast.show(`获取授权码失败：${reply.ok ? reply.message : reply.text}`);
      return callback(1);
    }
    // Called without a result, this tells the opener that the wait is over, before the popup
    // appears.
    callback();
    this.open({ ...options, ...issued(reply.data, '未获取到授权码，请点击"刷新授权码"重试') });
  };

  closeModal = () => {
    this.api.abortAll();
    this.close();
  };

  /**
   * Merges into the latest state, so updates in a row build on one another. Where there is no data
   * it stays absent, and a late answer can't create a half-filled popup.
   */
  private update(changes: Partial<Shown>) {
    this.setState(({ data }) => ({ data: data && { ...data, ...changes } }));
  }

  private askCode = (query = {}) =>
    this.api.get<IssuedCode | null>(`${settings.platformUrl}/api/user/generateAuthCode`, query, tokenInQuery);

  private cancel = () => {
    this.closeModal();
    this.callback(1);
  };

  /**
   * A missing code or a failed copy leaves the popup open with an error. The missing code also
   * reports 1, although the user can still renew and copy afterwards, so the callback may run more
   * than once for one opening.
   */
  private copy = async () => {
    const code = this.state.data?.code;
    if (!code) {
      this.update({ errString: '授权码错误，请点击"刷新授权码"' });
      return this.callback(1);
    }
    if (!(await Clipboard.setStringAsync(code))) return this.update({ errString: '复制失败' });
    this.closeModal();
    Toast.show('复制成功');
    this.callback(0);
  };

  private renew = async () => {
    this.update({ errString: '', wait: '刷新中' });
    const reply = await this.askCode({ refresh: 1 });
    const problem = reply.ok ? '刷新授权码失败,请重试' : `刷新授权码失败：${reply.text}`;
    // A failed reply and an ok one without data both become `{}` here, which empties the code. The
    // old code thus disappears from view, and `copy` refuses until another renewal succeeds.
    this.update({ wait: undefined, ...issued((reply.ok && reply.data) || {}, problem) });
  };

  /**
   * Spaces around a pasted code are dropped, and a blank field is refused before anything is sent.
   * When the server refuses, the popup stays open with the typed code, ready to be corrected.
   */
  private switchUser = async () => {
    const authCode = this.state.data?.code.trim();
    if (!authCode) return this.update({ errString: '请输入授权码' });
    Keyboard.dismiss();
    this.update({ errString: '', wait: '切换中' });
    // `authCode` comes last so that it wins over a field of that name in the login data.
    const data = { ...(await loginData()), authCode };
    const reply = await this.api.post<LoginReply>(
      `${settings.platformUrl}/api/user/authorizedLogin`,
      { data },
      tokenInQuery,
    );
    this.update({ wait: undefined });
    if (!reply.ok) return this.update({ errString: reply.text });
    // Awaited before the popup closes, so the opener hears of success after the new session has
    // been started.
    await startSession(reply.data, reply.data.phone ?? '');
    this.closeModal();
    Toast.show('切换成功');
    this.callback(0);
  };

  /**
   * Has to stay below the four actions: fields are set in order, and these entries read them while
   * the instance is made. `button` may stand further down the module, since no instance exists
   * until the module has loaded.
   */
  private readonly buttons: Record<Options['type'], DialogButton[]> = {
    0: [
      button('取消', colours.tint, this.cancel),
      button('立即复制', '#F1AB52', this.copy, colours.white),
      button('刷新授权码', '#7385A4', this.renew, colours.white),
    ],
    1: [
      button('取消', colours.tint, this.cancel),
      button('立即切换', '#FCAB52', this.switchUser, colours.white),
    ],
  };

  /**
   * The box is drawn only while there is data. Both the back request and the box's own close go
   * through `cancel`, so they report 1 like the cancel button.
   */
  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal
        visible={isVisible}
        onClose={Keyboard.dismiss}
        onRequestClose={this.cancel}
        style={styles.layer}
      >
        {data && (
          <PromptBox
            title={data.title || '提示'}
            content={data.content}
            btns={this.buttons[data.type]}
            onButton={({ callback }) => callback?.()}
            onClose={this.cancel}
          >
            {data.type === 0 ? (
              <Text selectable style={styles.code}>
                {data.code}
              </Text>
            ) : (
              <TextInput
                multiline
                value={data.code}
                onChangeText={(code) => this.update({ code })}
                placeholder="请输入或长按粘贴授权码..."
                placeholderTextColor={colours.hint}
                underlineColorAndroid="transparent"
                style={styles.input}
              />
            )}
            {data.errString ? (
              <Text numberOfLines={2} style={styles.failure}>
                {data.errString}
              </Text>
            ) : null}
          </PromptBox>
        )}
        <LoadingOverlay loading={Boolean(data?.wait)} text={data?.wait} />
      </OverlayModal>
    );
  }
}

/** They share one row, however many they are. */
const button = (
  text: string,
  backgroundColor: string,
  callback: () => void,
  color?: string,
): DialogButton => ({
  text,
  callback,
  bgstyle: { flex: 1, backgroundColor },
  style: [styles.buttonText, color ? { color } : undefined],
});

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  code: { ...text.title, marginTop: 12, color: colours.link, textAlign: 'center' },
  input: {
    ...text.input,
    height: 78,
    marginTop: 12,
    padding: 10,
    borderRadius: 6,
    backgroundColor: colours.tint,
    textAlignVertical: 'top',
  },
  failure: { ...text.note, marginTop: 8, color: colours.red, textAlign: 'center' },
  buttonText: { fontSize: Size(12) },
});
