import { StyleSheet, Text, View } from 'react-native';
import { isIOS, isIphoneX, screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { SharePlatform } from '@/base/native/bridge';
import { PluginList } from '@/base/native/PluginList';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { OpenedByRef } from '../overlay/OpenedByRef';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { bottomInset } from '../WindowInsets';

interface Operation {
  label: string;
  url?: string;
}

export interface ShareData {
  title?: string;
  /** The address of a picture, and the local path of one. */
  imageurl?: string;
  imagePath?: string;
  describtion?: string;
  /** The one labelled "share" holds the link, where none is given. */
  operate?: Operation[];
}

export type ShareTargetId = 'qq' | 'Qzone' | 'wx' | 'wxline';

interface ShareTarget {
  id: ShareTargetId;
  title: string;
  glyph: GlyphName;
  color: string;
  platform: SharePlatform;
  app: 'QQ' | 'Wechat';
}

const blue = '#4dafea';
const green = '#3eb135';

export const targets: ShareTarget[] = [
  { id: 'qq', title: 'QQ', glyph: 'qqfenxiang', color: blue, platform: 'QQ', app: 'QQ' },
  { id: 'Qzone', title: 'QQ空间', glyph: 'qqkongjianfenxiang', color: blue, platform: 'Qzone', app: 'QQ' },
  {
    id: 'wx',
    title: '微信好友',
    glyph: 'weixinfenxiang',
    color: green,
    platform: 'WechatSession',
    app: 'Wechat',
  },
  {
    id: 'wxline',
    title: '微信朋友圈',
    glyph: 'pengyouquanfenxiang',
    color: green,
    platform: 'WechatTimeline',
    app: 'Wechat',
  },
];

interface Share {
  data: ShareData;
  address: string;
  targets: ShareTarget[];
  /** How many tiles fill a row. */
  columns: number;
  callback?(): void;
}

const urlOf = (operations: Operation[] | undefined, label: string) =>
  operations?.find((operation) => operation.label === label)?.url ?? '';

const installedApps = () =>
  new Promise<string | number>((answer) => PluginList.checkQQAndWechatInstalled(answer));

/** The sheet from which a link or a picture goes to QQ or WeChat. */
export class SharePanel extends OpenedByRef<{ coverScreen?: boolean }, Share> {
  /** Without an address the share carries the link of its own data, or none. An empty list of ids means every target. */
  show = (data: ShareData, ids?: ShareTargetId[] | null, address?: string | null, callback?: () => void) =>
    this.offer({
      data,
      address: isDataValid(address) ? address : urlOf(data.operate, 'share'),
      targets: targets.filter(({ id }) => !ids?.length || ids.includes(id)),
      columns: Math.min(ids?.length || 4, 4),
      callback,
    });

  /** Asks the platform service what to share. */
  showShare = async (address?: string, operations?: Operation[]) => {
    const reply = await this.api.get<{ title?: string; imgurl?: string; shareurl?: string }>(
      address || urlOf(operations, 'newshare'),
    );
    if (!reply.ok || !reply.data) return Toast.show('分享数据初始化失败');
    const { title, imgurl, shareurl } = reply.data;
    return this.show({ title, imageurl: imgurl }, null, shareurl);
  };

  isOpen = () => this.state.isVisible;
  closeShareModal = this.close;

  /** An iPhone offers only what is installed. */
  private async offer(share: Share) {
    const installed = isIOS ? String(await installedApps()) : 'QQ,Wechat';
    const offered = share.targets.filter(({ app }) => installed.includes(app));
    if (offered.length) this.open({ ...share, targets: offered });
    else Toast.show('请先安装QQ或微信');
  }

  private share = async ({ platform, app }: ShareTarget, { data, address, callback }: Share) => {
    if (!isIOS && app === 'Wechat' && Number(await installedApps()) < 0) return Toast.show('请先安装微信');
    PluginList.eventCountWithAttributes('huoyun_share', { type: `${platform}分享` });
    callback?.();
    PluginList.shareSNS(
      platform,
      data.title ?? '',
      address,
      data.imageurl || null,
      data.imagePath || null,
      data.describtion ?? '',
    );
  };

  override render() {
    const { isVisible, data: share } = this.state;
    const foot = isIphoneX ? 24 : bottomInset();
    return (
      <OverlayModal
        {...this.props}
        visible={isVisible}
        onClose={this.close}
        animationType="slide"
        style={styles.layer}
      >
        {share && (
          <View style={[styles.sheet, { height: 160 + foot, paddingBottom: foot }]}>
            <View style={styles.tiles}>
              {share.targets.map((target) => (
                <Touch
                  key={target.id}
                  delayPressOut={500}
                  onPressOut={() => void this.share(target, share)}
                  style={[styles.tile, { width: (screenWidth - 20) / share.columns }]}
                >
                  <IconFont name={target.glyph} size={45} color={target.color} />
                  <Text style={styles.title}>{target.title}</Text>
                </Touch>
              ))}
            </View>
            <Touch onPress={this.close} style={[styles.cancel, { backgroundColor: AppColor }]}>
              <Text style={styles.cancelText}>取消</Text>
            </Touch>
          </View>
        )}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  sheet: { backgroundColor: colours.white },
  tiles: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
  },
  tile: { alignItems: 'center', gap: 8 },
  title: { ...text.note, color: colours.ink },
  cancel: { height: 40, alignItems: 'center', justifyContent: 'center' },
  cancelText: { color: colours.white, fontSize: Size(15) },
});
