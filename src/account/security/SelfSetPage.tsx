import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isIOS } from '@/base/constStr';
import { settings } from '@/base/settings';
import { pause } from '@/kit/pause';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PromptModal } from '@/ui/overlay/PromptModal';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { forgetAccount } from './forgetAccount';

const green = '#0bd92d';

export interface SelfSetParams {
  url?: { updatepwdurl?: string };
}

export class SelfSetPage extends Screen<SelfSetParams> {
  override title = '安全设置';
  private readonly prompt = createRef<PromptModal>();

  /** A deletion that has begun is seen to its end: the phone must not keep the login of a deleted account. */
  protected override backPressed() {
    return this.busy.loadingWait;
  }

  private changePassword = () => this.push('modifyPwd', { url: this.params.url?.updatepwdurl ?? '' });

  private askDelete = () =>
    this.prompt.current?.show({
      title: '温馨提示',
      content: '是否注销账号？\n此操作将删除用户相关数据\n请谨慎使用!',
      btns: [
        { text: '否', bgstyle: { backgroundColor: colours.tint } },
        {
          text: '是',
          bgstyle: { backgroundColor: '#FCAB52' },
          style: { color: colours.white },
          callback: this.deleteAccount,
        },
      ],
    });

  private deleteAccount = () =>
    this.run({
      wait: '操作中...',
      send: async () => {
        await pause(2000);
        return this.api.get(`${settings.platformUrl}/ucenter.php/Api/UCenter/logout`, {}, { changes: true });
      },
      done: '注销成功!',
      then: () => {
        this.back();
        return forgetAccount();
      },
    });

  protected override renderContent() {
    return (
      <>
        <View style={styles.sign}>
          <View style={styles.circle}>
            <IconFont name="security-setting" size={70} color={green} />
          </View>
          <Text style={styles.text}>账号保护中</Text>
        </View>
        <ListRow {...row} title="登录密码修改" onPress={this.changePassword} />
        {isIOS && <ListRow {...row} title="账号注销" onPress={this.askDelete} />}
        <PromptModal ref={this.prompt} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  sign: { alignItems: 'center', paddingVertical: 40, backgroundColor: colours.white },
  circle: {
    width: 140,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 5,
    borderRadius: 70,
    borderColor: green,
  },
  text: { ...text.body, marginTop: 14 },
  row: { minHeight: 52, marginTop: 10, marginBottom: 0, paddingHorizontal: 16 },
  title: text.body,
});

const row = {
  showType: 'onPress',
  isHasRightIcon: true,
  style: styles.row,
  titleStyle: styles.title,
} as const;
