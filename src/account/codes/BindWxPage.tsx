/*
 * Shows a QR code for binding WeChat, with tips, a button for a new code and a way to save the
 * picture. The same address from the page's parameters is read with GET on opening and posted to
 * for a renewal. Both answers carry a ticket, from which the picture's address is made, and an
 * empty address stands for having no code throughout the page.
 */
import { ActivityIndicator, Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { failure, success, type Outcome } from '@/base/outcome';
import { settings } from '@/base/settings';
import { saveImgToCamera } from '@/base/tools/files';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { colours } from '@/ui/colours';
import { Screen } from '@/ui/screen/Screen';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';

const tips = [
  '二维码有效期1个小时',
  '若用不同的微信绑定同一个柘岭掌册账号，则后面的微信将覆盖前面的微信',
  '若二维码失效，请重置',
  '需要关注公众号才能绑定成功',
];

/** The code of a refusal that still brings a ticket. */
const alreadyBound = -3;

/**
 * Takes `unknown` because a refusal's data passes through here as well. A missing ticket gives an
 * empty string rather than an address without a ticket.
 */
const pictureOf = (ticket: unknown) =>
  ticket ? withQuery(`${settings.wechatQrUrl}/cgi-bin/showqrcode`, { ticket }) : '';

interface BindWxState {
  /**
   * False until the first answer, whether good or bad. The button is disabled for as long.
   */
  loaded: boolean;
  /** The address of the QR code. */
  picture: string;
  isBound: boolean;
  /** There has been a code before, or an attempt to get one. */
  isAgain: boolean;
}

/** Shows the QR code by which a WeChat account is bound to the user's account. */
export class BindWxPage extends Screen<{ url: string }, BindWxState> {
  override title = '绑定微信';
  override state: BindWxState = { loaded: false, picture: '', isBound: false, isAgain: false };

  /**
   * The picture is made before looking at `ok`, since a refusal with -3 still brings a ticket: the
   * page then shows the code, the note and the reason. An ok reply without a ticket leaves
   * `isAgain` false, so the button offers a first code.
   */
  protected override async opened() {
    const reply = await this.api.get<string>(this.params.url);
    const picture = pictureOf(reply.data);
    const isBound = !reply.ok && reply.code === alreadyBound;
    this.setState({ loaded: true, picture, isBound, isAgain: !reply.ok || Boolean(picture) });
    if (!reply.ok) this.tell(reply.text);
  }

  private renew = async () => {
    if (!isTokenLogin(await readMainToken())) return this.tell('需要登录');
    // Serves success and failure alike. Without a ticket it clears the picture and `isAgain`, and
    // the button loses its "重新".
    const show = (ticket?: string) => {
      const picture = pictureOf(ticket);
      this.setState({ picture, isBound: false, isAgain: Boolean(picture) });
    };
    await this.run({
      wait: '',
      reads: true,
      // The old picture goes as the request starts, which makes room for the spinner: it is drawn
      // only where there is no picture.
      send: () => {
        this.setState({ picture: '' });
        return this.api.post<string>(this.params.url);
      },
      then: show,
      failed: (text) => text || '二维码生成失败',
      otherwise: () => show(),
    });
  };

  private save = () =>
    this.run(
      {
        wait: '',
        reads: true,
        // `saveImgToCamera` reports through two callbacks. Both resolve the promise, a failure as
        // an `Outcome`, so `run` receives either one as a value and nothing is thrown.
        send: (picture: string) =>
          new Promise<Outcome<string>>((done) =>
            saveImgToCamera(
              picture,
              '',
              (address) => done(success(address)),
              (text) => done(failure(text)),
            ),
          ),
        done: '二维码保存成功',
        failed: (text) => `二维码保存失败：${text}`,
      },
      this.state.picture,
    );

  /**
   * The save button exists only while there is a picture, so `save` has an address to work with.
   */
  protected override navBar() {
    return this.state.picture ? ({ rightIconName: 'jieshou', onRightButtonPress: this.save } as const) : {};
  }

  protected override renderContent() {
    const { loaded, picture, isBound, isAgain } = this.state;
    return (
      <ScrollView contentContainerStyle={styles.page}>
        {isBound && <Text style={styles.bound}>*你已经绑定过微信了</Text>}
        <View style={styles.square}>
          {picture ? (
            <Image source={{ uri: picture }} style={styles.code} />
          ) : (
            this.busy.loadingWait && <ActivityIndicator size="small" color={colours.blue} />
          )}
        </View>
        <View style={styles.tips}>
          {tips.map((tip, index) => (
            <View key={tip} style={styles.tip}>
              <Text style={styles.tipText}>{index + 1}. </Text>
              <Text style={[styles.tipText, styles.words]}>{tip}</Text>
            </View>
          ))}
        </View>
        <SubmitButton
          text={`${isAgain ? '重新' : ''}生成二维码`}
          disabled={!loaded}
          onClick={this.renew}
          style={[styles.button, !loaded && styles.waiting]}
        />
      </ScrollView>
    );
  }
}

/**
 * On a screen 390 wide the square is 234, and its padding of 10 leaves 214 for the code.
 */
const side = 0.6 * screenWidth;

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: 30, paddingBottom: 40 },
  bound: { ...text.body, marginBottom: 14, color: colours.red },
  square: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    backgroundColor: colours.white,
  },
  code: { width: '100%', height: '100%' },
  tips: { width: 0.8 * screenWidth, gap: 6, marginVertical: 28 },
  tip: { flexDirection: 'row' },
  tipText: text.label,
  words: { flex: 1 },
  button: { width: screenWidth / 2, height: 40, borderRadius: 20 },
  waiting: { opacity: 0.5 },
});
