import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isIOS, isIphoneX, navheight, screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { SharePlatform } from '@/base/native/bridge';
import { PluginList } from '@/base/native/PluginList';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { DashLine } from '../marks/DashLine';
import { OpenedByRef } from '../overlay/OpenedByRef';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch, type TouchProps } from '../press/Touch';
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

const targets: ShareTarget[] = [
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

/** Shares at once with the target of that id, if there is one. */
export function shareWith(id: string, { title = '', imageurl, describtion = '' }: ShareData, url = '') {
  const target = targets.find((one) => one.id === id);
  if (target) PluginList.shareSNS(target.platform, title, url, imageurl || null, null, describtion);
}

/** What else can be done with a share, such as to copy its link. */
export interface ShareAction {
  id: string;
  title: string;
  glyph: GlyphName;
  color: string;
  disabled?: boolean;
  onPress(): void;
}

interface Share {
  data: ShareData;
  /** The link. */
  address: string;
  /** The actions and targets that are offered; without any, all of them. */
  ids: string[];
  targets: ShareTarget[];
  callback?(): void;
}

interface SharePanelProps {
  coverScreen?: boolean;
  /** A row above the targets. With it, or with a head, the panel opens also where there is no app to share to. */
  actions?(share: Pick<Share, 'data' | 'address'>): ShareAction[];
  /** Stands above everything else, such as the link as a code. */
  renderHead?(share: Pick<Share, 'data' | 'address'>): ReactNode;
  /** Targets that are called otherwise than usual. */
  titles?: Partial<Record<ShareTargetId, string>>;
  /** It hangs below the bar of its screen, at the right button, and closes after a share. */
  belowBar?: boolean;
}

const urlOf = (operations: Operation[] | undefined, label: string) =>
  listOf(operations).find((operation) => operation.label === label)?.url ?? '';

const installedApps = () =>
  new Promise<string | number>((answer) => PluginList.checkQQAndWechatInstalled(answer));

/** An iPhone offers only what is there; on other phones it is looked for when the user has chosen. */
async function missingApp(app: ShareTarget['app']) {
  if (isIOS) return '';
  if (app === 'Wechat') return Number(await installedApps()) < 0 ? '请先安装微信' : '';
  const found = await new Promise<number>((answer) => PluginList.checkQqInstalled(answer));
  return found < 0 ? '请先安装QQ' : '';
}

const isOffered =
  (ids: string[]) =>
  ({ id }: { id: string }) =>
    !ids.length || ids.includes(id);

/** The sheet from which a link or a picture goes to QQ or WeChat. */
export class SharePanel extends OpenedByRef<SharePanelProps, Share> {
  /**
   * Without an address the share carries the link of its own data, or none. `ids` names the targets, and the actions,
   * that are offered; an empty list means all.
   */
  show = (data: ShareData, ids?: string[] | null, address?: string | null, callback?: () => void) =>
    this.offer({
      data,
      address: isDataValid(address) ? address : urlOf(data.operate, 'share'),
      ids: ids ?? [],
      targets: targets.filter(isOffered(ids ?? [])),
      callback,
    });

  /** Asks the platform service what to share. Who offers less without a link hands in a `show` of his own. */
  showShare = async (
    address?: string,
    operations?: Operation[],
    show: (data: ShareData, ids: null, address?: string) => unknown = this.show,
  ) => {
    const reply = await this.api.get<{ title?: string; imgurl?: string; shareurl?: string }>(
      address || urlOf(operations, 'newshare'),
    );
    if (!reply.ok || !reply.data) return Toast.show('分享数据初始化失败');
    const { title, imgurl, shareurl } = reply.data;
    return show({ title, imageurl: imgurl }, null, shareurl);
  };

  isOpen = () => this.state.isVisible;
  closeShareModal = this.close;

  private async offer(share: Share) {
    const { actions, renderHead } = this.props;
    const installed = isIOS ? String(await installedApps()) : 'QQ,Wechat';
    const offered = share.targets.filter(({ app }) => installed.includes(app));
    if (offered.length || actions || renderHead) this.open({ ...share, targets: offered });
    else Toast.show('请先安装QQ或微信');
  }

  private share = async ({ platform, app }: ShareTarget, { data, address, callback }: Share) => {
    const missing = await missingApp(app);
    if (missing) return Toast.show(missing);
    PluginList.eventCountWithAttributes('huoyun_share', { type: `${platform}分享` });
    callback?.();
    if (this.props.belowBar) this.close();
    PluginList.shareSNS(
      platform,
      data.title ?? '',
      address,
      data.imageurl || null,
      data.imagePath || null,
      data.describtion ?? '',
    );
  };

  private renderContent(share: Share) {
    const { actions, renderHead, titles, belowBar } = this.props;
    const width = (screenWidth - 20) / Math.min(share.ids.length || 4, 4);
    const offered = actions?.(share).filter(isOffered(share.ids)) ?? [];
    return (
      <>
        {renderHead?.(share)}
        {offered.length > 0 && (
          <View style={styles.tiles}>
            {offered.map(({ id, ...action }) => (
              <Tile key={id} {...action} width={width} />
            ))}
          </View>
        )}
        {belowBar && offered.length > 0 && share.targets.length > 0 && (
          <View style={styles.caption}>
            <DashLine width={screenWidth - 30} />
            <Text style={text.label}>分享到：</Text>
          </View>
        )}
        {share.targets.length > 0 && (
          <View style={styles.tiles}>
            {share.targets.map((target) => (
              <Tile
                key={target.id}
                title={titles?.[target.id] ?? target.title}
                glyph={target.glyph}
                color={target.color}
                width={width}
                delayPressOut={500}
                onPressOut={() => void this.share(target, share)}
              />
            ))}
          </View>
        )}
      </>
    );
  }

  override render() {
    const { coverScreen, belowBar } = this.props;
    const { isVisible, data: share } = this.state;
    const foot = isIphoneX ? 24 : bottomInset();
    return (
      <OverlayModal
        coverScreen={coverScreen}
        visible={isVisible}
        onClose={this.close}
        // A browser would leave a shadow above a panel that fades in.
        animationType={belowBar ? 'none' : 'slide'}
        style={belowBar ? styles.below : styles.layer}
      >
        {share && belowBar && (
          <>
            <View style={styles.pointer} />
            <View style={styles.sheet}>{this.renderContent(share)}</View>
          </>
        )}
        {share && !belowBar && (
          <View style={[styles.sheet, { paddingBottom: foot }]}>
            {this.renderContent(share)}
            <Touch onPress={this.close} style={[styles.cancel, { backgroundColor: AppColor }]}>
              <Text style={styles.cancelText}>取消</Text>
            </Touch>
          </View>
        )}
      </OverlayModal>
    );
  }
}

interface TileProps extends Pick<TouchProps, 'disabled' | 'onPress' | 'onPressOut' | 'delayPressOut'> {
  title: string;
  glyph: GlyphName;
  color: string;
  width: number;
}

const Tile = ({ title, glyph, color, width, ...press }: TileProps) => (
  <Touch {...press} style={[styles.tile, { width }]}>
    <IconFont name={glyph} size={45} color={color} />
    <Text style={styles.title}>{title}</Text>
  </Touch>
);

const pointerHeight = 8;

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  below: { paddingTop: navheight - pointerHeight },
  sheet: { backgroundColor: colours.white },
  /** A triangle over the bar. */
  pointer: {
    alignSelf: 'flex-end',
    marginRight: 16,
    borderWidth: pointerHeight,
    borderTopWidth: 0,
    borderColor: 'transparent',
    borderBottomColor: colours.white,
  },
  tiles: {
    minHeight: 120,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
  },
  tile: { alignItems: 'center', gap: 8 },
  title: { ...text.note, color: colours.ink },
  caption: { gap: 10, paddingHorizontal: 15 },
  cancel: { height: 40, alignItems: 'center', justifyContent: 'center' },
  cancelText: { color: colours.white, fontSize: Size(15) },
});
