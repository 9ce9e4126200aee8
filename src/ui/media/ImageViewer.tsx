import { LinearGradient } from 'expo-linear-gradient';
import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, Text, View, type LayoutChangeEvent } from 'react-native';
import { isIphoneX, navheight, navTop, screenHeight, screenWidth } from '@/base/constStr';
import { useInFront } from '@/base/nav/useInFront';
import { saveImgToCamera } from '@/base/tools/files';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { gestureComponent } from '../gestureComponent';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { OverlayModal } from '../overlay/OverlayModal';
import { useBackKey } from '../overlay/useBackKey';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { bottomInset } from '../WindowInsets';
import { mediaAddress, type MediaItem, type MediaRecord } from './mediaItem';
import { isDrawing, type Extent } from './MediaPicture';
import { SharePanel } from './SharePanel';

/** What makes a picture follow the fingers is large: it arrives with the first picture. */
const ZoomGallery = gestureComponent('ZoomGallery');

/** Draws for one of the items handed to `open`. */
type ItemRenderer = (items: MediaItem[], position: number) => ReactNode;

interface ImageViewerProps {
  /** Where records hold their address. */
  label?: string;
  /** Stands in for a missing address: another one, or the name of a drawing that ships with the app. */
  defaultImg?: string;
  coverScreen?: boolean;
  isHideDown?: boolean;
  isHideShare?: boolean;
  /** Shows the text that the items hold under `introLabel`. */
  showIntro?: boolean;
  introLabel?: string;
  /** The content of the bottom bar, in place of that text. */
  renderBottom?: ItemRenderer;
  /** A layer over everything. */
  renderOther?: ItemRenderer;
  /** The back key while no picture is open. */
  goback?(): void;
}

interface ShownPicture {
  address: string;
  /** Its position among the items, of which some may have no picture. */
  position: number;
}

interface ImageViewerState {
  isOpen: boolean;
  /** Each opening begins anew. */
  opening: number;
  items: MediaItem[];
  pictures: ShownPicture[];
  title: string;
  current: number;
  area: Extent;
}

/** The phone's back key while the viewer is closed. A covered screen must not answer for the one above it. */
function ClosedBackKey({ goback }: { goback(): void }) {
  useBackKey(useInFront(), goback);
  return null;
}

/** The full-screen picture viewer. A screen draws it once and opens it by reference. */
export class ImageViewer extends Component<ImageViewerProps, ImageViewerState> {
  override state: ImageViewerState = {
    isOpen: false,
    opening: 0,
    items: [],
    pictures: [],
    title: '',
    current: 0,
    area: { width: screenWidth, height: screenHeight },
  };
  private readonly sharePanel = createRef<SharePanel>();

  open = (given: MediaItem[] | null, position = 0, title = '') => {
    const items = listOf(given);
    const { label, defaultImg = '' } = this.props;
    const pictures = items
      .map((item, index) => ({ address: mediaAddress(item, { label }) || defaultImg, position: index }))
      .filter(({ address }) => address);
    if (!pictures.length) return Toast.show('图片地址错误');
    const current = Math.max(
      pictures.findIndex((picture) => picture.position >= position),
      0,
    );
    this.setState(({ opening }) => ({
      isOpen: true,
      opening: opening + 1,
      items,
      pictures,
      title,
      current,
    }));
  };

  close = () => this.setState({ isOpen: false });

  private get address() {
    return this.state.pictures[this.state.current]?.address ?? '';
  }

  private save = () =>
    saveImgToCamera(
      this.address,
      '',
      () => Toast.show('保存成功'),
      (text) => Toast.show(`保存失败：${text}`),
    );

  private share = () => {
    const { address } = this;
    const picture = /^https?:\/\//.test(address)
      ? { imageurl: address }
      : { imagePath: address.replace('file://', '') };
    this.sharePanel.current?.show({ title: '', ...picture });
  };

  private layOut = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    this.setState({ area: { width, height } });
  };

  private renderButton = (name: GlyphName, size: number, label: string, onPress: () => void) => (
    <Touch onPress={onPress} style={styles.button} aria-label={label}>
      <IconFont name={name} size={size} color={colours.white} />
    </Touch>
  );

  private renderTop() {
    const { pictures, current, title } = this.state;
    const { isHideDown, isHideShare } = this.props;
    const isPicture = !this.address.startsWith('data:image/jpeg;base64') && !isDrawing(this.address);
    return (
      <LinearGradient colors={['rgba(0,0,0,0.6)', 'transparent']} style={styles.top}>
        {this.renderButton('return', 16, '返回', this.close)}
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {pictures.length > 1 && <Text style={styles.count}>{`${current + 1} / ${pictures.length}`}</Text>}
        {isPicture && !isHideDown && this.renderButton('jieshou', 18, '保存', this.save)}
        {isPicture && !isHideShare && this.renderButton('fenxiang', 22, '分享', this.share)}
      </LinearGradient>
    );
  }

  private renderBottom(position: number) {
    const { renderBottom, showIntro, introLabel } = this.props;
    const { items } = this.state;
    const intro = showIntro && introLabel && (Object(items[position]) as MediaRecord)[introLabel];
    const content = renderBottom
      ? renderBottom(items, position)
      : intro && <Text style={styles.intro}>{intro}</Text>;
    if (!content) return null;
    const foot = isIphoneX ? 20 : bottomInset();
    return (
      <LinearGradient
        colors={['transparent', 'rgba(0,0,0,0.6)']}
        style={[styles.bottom, { minHeight: 45 + foot, paddingBottom: 10 + foot }]}
      >
        {content}
      </LinearGradient>
    );
  }

  override render() {
    const { coverScreen, renderOther, goback } = this.props;
    const { isOpen, opening, items, pictures, current, area } = this.state;
    const position = pictures[current]?.position ?? 0;
    return (
      <>
        {goback && <ClosedBackKey goback={goback} />}
        <OverlayModal
          visible={isOpen}
          coverScreen={coverScreen}
          onRequestClose={this.close}
          overlayStyle={styles.backdrop}
        >
          <View style={styles.fill} onLayout={this.layOut}>
            <ZoomGallery
              {...area}
              key={opening}
              addresses={pictures.map(({ address }) => address)}
              start={current}
              onPosition={(next) => this.setState({ current: next })}
            />
            {this.renderTop()}
            {this.renderBottom(position)}
            {renderOther?.(items, position)}
          </View>
          <SharePanel ref={this.sharePanel} coverScreen={coverScreen} />
        </OverlayModal>
      </>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { backgroundColor: '#000' },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: navheight,
    paddingTop: navTop,
    paddingHorizontal: 4,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { ...text.body, flex: 1, color: colours.white },
  count: { ...text.body, marginHorizontal: 8, color: colours.white },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingTop: 10,
  },
  intro: { ...text.body, color: colours.white },
});
