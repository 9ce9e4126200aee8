import * as Clipboard from 'expo-clipboard';
import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { captureView } from '@/base/files/captureView';
import { failure, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { saveImgToCamera } from '@/base/tools/files';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SharePanel, type ShareAction } from '@/ui/media/SharePanel';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { MicroLeafletCache } from '../kit/MicroLeafletCache';
import { SharePicture } from './SharePicture';

export interface MicroLeafletShareData {
  /** The link. */
  url: string;
  title?: string;
  intro?: string;
  /** The address of a picture. */
  image?: string;
  typeName?: string;
}

interface Drawing {
  done(): void;
  fail(): void;
}

interface ShareState {
  leaflet?: MicroLeafletShareData;
  /** Of the QR code, once the user has chosen one. */
  color?: string;
  /** The picture for the album is being made. */
  drawing?: Drawing;
}

const usualColours = ['#00223C', '#0169B6', '#01B695', '#E5B000', '#EB6F3D'];

/** The sheet from which a leaflet goes out: as a link, as a code, or as a picture with that code. */
export class LeafletShareModal extends Holder<{ urls?: Urls }, ShareState> {
  override state: ShareState = {};
  private readonly panel = createRef<SharePanel>();
  private readonly picture = createRef<View>();
  private readonly options = this.loads(() => MicroLeafletCache.getDropDown(this.endpoints?.dropDown ?? ''));

  /** False where there is nothing to share. */
  open = ({ url, ...leaflet }: Partial<MicroLeafletShareData> = {}) => {
    if (!url) {
      this.tell('无分享链接！');
      return false;
    }
    const { title, image: imageurl, intro: describtion } = leaflet;
    this.setState({ leaflet: { ...leaflet, url } });
    void this.panel.current?.show({ title, imageurl, describtion }, null, url);
    return true;
  };

  closeShareModal = () => this.panel.current?.close();

  private get colours() {
    const offered = this.options.data?.qrcodeColorData;
    return offered?.length ? offered : usualColours;
  }

  private get color() {
    return this.state.color ?? this.colours[0]!;
  }

  private savePicture = async () => {
    await new Promise<void>((done, fail) => this.setState({ drawing: { done, fail } }));
    const file = await captureView(this.picture, { format: 'jpg', quality: 0.9 });
    return new Promise<string>((done, fail) => saveImgToCamera(file, '', done, fail));
  };

  private download = async () => {
    await this.run({
      reads: true,
      wait: '',
      send: () => this.savePicture().then(success, () => failure('下载失败')),
      done: '下载成功',
    });
    this.setState({ drawing: undefined });
  };

  private copy = async (url: string) => {
    const isCopied = await Clipboard.setStringAsync(url).catch(() => false);
    this.tell(isCopied ? '已复制' : '复制失败');
  };

  private offers = ({ address }: { address: string }): ShareAction[] => [
    {
      id: 'download',
      title: '下载图片',
      glyph: 'mobanxiazai',
      color: colours.blue,
      onPress: () => void this.download(),
    },
    {
      id: 'copy',
      title: '复制链接',
      glyph: 'attachment',
      color: colours.blue,
      onPress: () => void this.copy(address),
    },
  ];

  private renderHead = () => {
    const { leaflet, drawing } = this.state;
    if (!leaflet) return null;
    const { color } = this;
    return (
      <>
        <View style={styles.head}>
          <View style={[styles.block, styles.row]}>
            <View style={styles.code}>
              <QRCode value={leaflet.url} size={65} color={color} />
            </View>
            <View style={styles.choice}>
              <Text style={text.label}>选择二维码颜色</Text>
              <View style={styles.swatches}>
                {this.colours.map((one) => (
                  <Touch
                    key={one}
                    role="radio"
                    aria-label={one}
                    aria-checked={one === color}
                    onPress={() => this.setState({ color: one })}
                    style={[styles.frame, one === color && { borderColor: one }]}
                  >
                    <View style={[styles.swatch, { backgroundColor: one }]} />
                  </Touch>
                ))}
              </View>
            </View>
          </View>
          <Text selectable style={[text.note, styles.block]}>
            {leaflet.url}
          </Text>
          {drawing && (
            <SharePicture
              ref={this.picture}
              leaflet={leaflet}
              color={color}
              onDrawn={drawing.done}
              onFailed={drawing.fail}
            />
          )}
        </View>
        <LoadingOverlay loading={this.busy.loadingWait} text="" parentStyle={styles.over} />
      </>
    );
  };

  override render() {
    return (
      <SharePanel
        ref={this.panel}
        actions={this.offers}
        renderHead={this.renderHead}
        titles={{ wxline: '朋友圈' }}
      />
    );
  }
}

const styles = StyleSheet.create({
  head: { gap: 10, padding: 12, paddingBottom: 0 },
  block: { padding: 12, borderRadius: 6, backgroundColor: colours.tint },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  code: { padding: 6, backgroundColor: colours.white },
  choice: { flex: 1, gap: 10 },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  frame: { padding: 2, borderWidth: 1, borderColor: 'transparent' },
  swatch: { width: 25, height: 25 },
  over: { zIndex: 1 },
});
