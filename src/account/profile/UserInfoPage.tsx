import { Image, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { clearuserInfo } from '@/base/net/session';
import { failure, pending, success } from '@/base/outcome';
import { notStored } from '@/base/tools/uploads';
import { colours } from '@/ui/colours';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { IconFont } from '@/ui/IconFont';
import { LoadingViews } from '@/ui/LoadingViews';
import { explainPermissions } from '@/ui/media/explainPermissions';
import { ImagePicker } from '@/ui/media/ImagePicker';
import { keepsUnsent } from '@/ui/overlay/keepsUnsent';
import { Touch } from '@/ui/press/Touch';
import { ListRow } from '@/ui/rows/ListRow';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import type { UserInfo } from '../my/UserCentre';

export interface ProfileParams {
  userinfo?: UserInfo;
}

interface ProfileReply {
  0?: Partial<Record<'nickname' | 'qq' | 'wx' | 'homeaddr', string | null>>;
  /** Where the profile is saved. */
  updateuser?: string;
}

const picture = {
  imageCount: 1,
  minimumCompressSize: 800,
  quality: 90,
  isCrop: true,
  showCropCircle: true,
  CropW: 0.4 * screenWidth,
  CropH: 0.4 * screenWidth,
  enableBase64: true,
};

export class UserInfoPage extends RowFormScreen<ProfileParams, { avatar?: string }> {
  override title = '我的资料';
  private readonly userinfo = this.params.userinfo ?? {};
  override state = { avatar: this.userinfo.imageurl };

  form = this.rowForm({ nickname: '', qq: '', wx: '', homeaddr: '' }, ({ qq, wx }) => [
    { kind: 'own', render: this.renderAvatar },
    { kind: 'text', title: '昵称', field: 'nickname', required: false, arrow: true },
    {
      kind: 'text',
      title: 'QQ',
      field: 'qq',
      wrong: !/^[\d.]{5,11}$/.test(qq) && 'QQ格式错误',
      required: false,
      arrow: true,
    },
    {
      kind: 'text',
      title: '微信',
      field: 'wx',
      wrong: !/^[a-z0-9_]+$/.test(wx) && '微信号格式错误',
      required: false,
      arrow: true,
    },
    { kind: 'text', title: '地址', field: 'homeaddr', required: false, arrow: true },
  ]);

  /** A profile that can't be read leaves its fields empty. */
  profile = this.loads(() =>
    pending(async () => {
      const reply = await this.api.get<ProfileReply | null>(this.userinfo.getuserinfourl ?? '');
      if (reply.ok) {
        const { nickname, qq, wx, homeaddr } = reply.data?.[0] ?? {};
        this.form.fill({
          nickname: nickname ?? '',
          qq: qq ?? '',
          wx: wx ?? '',
          homeaddr: homeaddr ?? '',
        });
      }
      return reply;
    }),
  );

  save = this.sends(this.form, {
    wait: '信息修改中..',
    send: ({ nickname, homeaddr, qq, wx }) =>
      this.api.postBase64(this.profile.data?.updateuser ?? '', {
        homeaddr: encodeURIComponent(homeaddr),
        nickname: encodeURIComponent(nickname),
        qq,
        wx,
      }),
    done: '修改成功',
    then: (_, { nickname }) => emitEvent('userInfoChange', { nickname }),
  });

  private changeAvatar = () =>
    explainPermissions('修改头像，需要您授予摄像头权限或存储权限?', () =>
      ImagePicker.showImagePicker(
        picture,
        ([picked]) => picked?.base64 && void this.sendAvatar(picked.base64),
        this.tell,
      ),
    );

  private async sendAvatar(avatar: string) {
    const before = this.state.avatar;
    this.setState({ avatar });
    const { uploadimageurl = '', setimageurl = '' } = this.userinfo;
    const isSet = await this.run({
      wait: '头像上传中..',
      send: async () => {
        const sent = await this.api.post<{ url?: string } | null>(
          uploadimageurl,
          { data: avatar },
          { token: 'none', query: { token: '', token_from: 'zavaDor' } },
        );
        // It is set only by the second call.
        if (!sent.ok) return failure(sent.text);
        const url = sent.data?.url;
        if (!isDataValid(url)) return failure(notStored);
        const set = await this.api.postBase64(setimageurl, { hdimg: url });
        return set.ok ? success(url) : set;
      },
      done: '修改头像成功',
      then: (imageurl) => emitEvent('userInfoChange', { imageurl }),
    });
    if (!isSet) this.setState({ avatar: before });
  }

  private endSession = async () => {
    const removed = await clearuserInfo();
    Toast.show(removed.ok ? '退出登录' : '登录信息未能从手机清除，重新打开应用后若仍为登录状态，请再次退出');
    this.replace('login');
  };

  /** The button stands right below the one that saves. */
  private logOut = () => {
    if (this.isUnsent) keepsUnsent(this.ask, this.endSession);
    else void this.endSession();
  };

  private renderAvatar = () => {
    const { avatar } = this.state;
    return (
      <ListRow
        title="头像"
        showType="onPress"
        onPress={this.changeAvatar}
        isHasRightIcon
        style={styles.avatarRow}
      >
        {avatar ? (
          <Image source={{ uri: avatar }} style={styles.avatar} />
        ) : (
          <View style={[styles.avatar, styles.noAvatar]}>
            <IconFont name="touxiang" size={40} color={colours.faint} />
          </View>
        )}
      </ListRow>
    );
  };

  protected override renderContent() {
    return this.profile.phase === 'loading' ? LoadingViews.loadingContent() : super.renderContent();
  }

  protected override renderFields() {
    return (
      <>
        {super.renderFields()}
        <Touch style={styles.save} onPress={this.save}>
          <Text style={styles.saveText}>保 存</Text>
        </Touch>
        <SubmitButton text="退出登录" style={styles.logOut} onClick={this.logOut} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  avatarRow: { minHeight: 90 },
  avatar: { alignSelf: 'flex-end', width: 70, height: 70, borderRadius: 35 },
  noAvatar: { alignItems: 'center', justifyContent: 'center' },
  save: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: screenWidth - 70,
    height: 45,
    marginTop: 24,
    marginBottom: 14,
    borderWidth: 1,
    borderColor: colours.rule,
    borderRadius: 5,
    backgroundColor: colours.white,
  },
  saveText: { ...text.body, color: colours.blue },
  logOut: { width: screenWidth - 70, height: 45 },
});
