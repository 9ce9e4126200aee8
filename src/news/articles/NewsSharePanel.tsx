import * as Clipboard from 'expo-clipboard';
import { createRef } from 'react';
import { Linking } from 'react-native';
import { backends, type Backend } from '@/base/backends';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { requireLogin } from '@/kit/requireLogin';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SharePanel, type ShareAction, type ShareData } from '@/ui/media/SharePanel';

/** What the server offers for a product or a piece of news. */
export interface NewsOperation {
  label: string;
  name?: string;
  url?: string;
  newurl?: string;
}

interface NewsSharePanelProps {
  /** Products and news are collected at different places. */
  mark: 'product' | 'news';
  collectingId?: string | number;
  iscollecting?: unknown;
  operate?: NewsOperation[];
  /** It is among the favourites now, or may be. */
  reFresh(isCollected: boolean): unknown;
}

/** Hangs below the bar of a product or a piece of news: to collect it, to copy or open its link, to share it. */
export class NewsSharePanel extends Holder<NewsSharePanelProps> {
  protected override backend: Backend = { ...backends.platform, wrapsBody: true };
  private readonly panel = createRef<SharePanel>();

  /** What has no link can only be collected. */
  show = (data: ShareData, ids: string[] | null, address?: string, callback?: () => void) =>
    this.panel.current?.show(data, isDataValid(address) ? ids : ['sc'], address, callback);

  showShare = async (address?: string, operations?: NewsOperation[]) =>
    this.panel.current?.showShare(address, operations, this.show);

  isOpen = () => Boolean(this.panel.current?.isOpen());
  closeShareModal = () => this.panel.current?.closeShareModal();

  private collect = async () => {
    if (!(await requireLogin())) return this.closeShareModal();
    const { mark, collectingId = '', operate, reFresh } = this.props;
    const { url, newurl } = listOf(operate).find(({ name }) => name === '收藏') ?? {};
    const isProduct = mark === 'product';
    await this.run({
      wait: '收藏中',
      send: () =>
        this.api.post((isProduct ? url : newurl) ?? '', {
          id: '',
          labelid: isProduct ? '1' : '2',
          collectingid: collectingId,
        }),
      done: '收藏成功',
      then: () => {
        this.closeShareModal();
        return reFresh(true);
      },
      unanswered: () => reFresh(false),
    });
  };

  private openBrowser = async (address: string) => {
    this.closeShareModal();
    await Linking.openURL(address).catch(() => undefined);
  };

  private copy = async (address: string) => {
    // A browser gives the clipboard only to those whom its user trusts.
    const isCopied = await Clipboard.setStringAsync(address).catch(() => false);
    this.tell(isCopied ? '复制成功' : '复制失败');
    if (isCopied) this.closeShareModal();
  };

  private offers = ({ address }: { address: string }): ShareAction[] => {
    const isCollected = Boolean(this.props.iscollecting);
    const collect: ShareAction = {
      id: 'sc',
      title: isCollected ? '已收藏' : '收藏',
      glyph: 'shoucang1',
      color: '#FF88AA',
      disabled: isCollected,
      onPress: () => void this.collect(),
    };
    if (!isDataValid(address)) return [collect];
    return [
      collect,
      {
        id: 'openBrowser',
        title: '浏览器打开',
        glyph: 'liulanqidakai',
        color: '#D088FF',
        onPress: () => void this.openBrowser(address),
      },
      {
        id: 'copyUrl',
        title: '复制链接地址',
        glyph: 'fuzhilianjiedizhi',
        color: '#58A0FF',
        onPress: () => void this.copy(address),
      },
    ];
  };

  override render() {
    return (
      <>
        <SharePanel ref={this.panel} belowBar actions={this.offers} />
        <LoadingOverlay nativemodal loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </>
    );
  }
}
