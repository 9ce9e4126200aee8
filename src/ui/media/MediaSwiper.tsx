import { useRef, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
  type ImageSourcePropType,
  Image,
} from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { goPageByLogin } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import { listOf } from '@/kit/listOf';
import { openInBrowser } from '@/kit/openInBrowser';
import { latePart } from '../latePart';
import { Touch } from '../press/Touch';
import { ImagePager, type ImagePagerProps } from './ImagePager';
import { ImageViewer } from './ImageViewer';
import { mediaKind } from './mediaItem';
import { MediaPicture } from './MediaPicture';

const VideoPlayer = latePart('VideoPlayer');

/** An address, or a record with an address and what a tap on it does. */
export type SwiperItem = string | SwiperRecord;

export interface SwiperRecord {
  postpicpath?: string;
  img?: string;
  /** A page for the phone's browser. */
  outlink?: string;
  /** The route that opens, with this record as its parameters. */
  pageid?: string;
  /** The address for that route, `url` first. */
  url?: string;
  newjumpurl?: string;
  needlogin?: number | string;
  [field: string]: any;
}

interface MediaSwiperProps extends Omit<
  ImagePagerProps,
  'autoplay' | 'loop' | 'showsPageIndicator' | 'height' | 'children'
> {
  data?: SwiperItem[] | null;
  /** All are pictures, whatever their addresses end in. */
  onlyPictures?: boolean;
  /** Where records hold their address. */
  label?: string;
  height?: number;
  autoPlay?: boolean;
  isLoop?: boolean;
  showsPagination?: boolean;
  /** Shown while there is nothing else: a source, an address, or the name of a drawing that ships with the app. */
  defaultPic?: ImageSourcePropType | string;
  imgStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  renderPage?(item: SwiperItem, position: number): ReactNode;
  clickPage?(): void;
  /** A tap opens the picture. */
  canOpenGallery?: boolean;
  /** The screen's link. With it a tap opens the route that a record names. */
  navigation?: object;
}

/** A record's `url` belongs to its route: it alone makes no picture. */
function addressOf(item: SwiperItem, label: string) {
  if (typeof item !== 'object') return item;
  return String([item?.[label], item?.postpicpath, item?.img].find(isDataValid) ?? '');
}

function openRoute(item: SwiperRecord) {
  const { pageid: name, url, newjumpurl, needlogin = 0 } = item;
  if (!name || !(url || newjumpurl)) return;
  const param = { ...item, url: url || newjumpurl };
  if (Number(needlogin) === 0) nav.openModule(name, param);
  else goPageByLogin({ name, param });
}

/** The banner of pictures and videos at the top of a screen. It goes on by itself while no video plays. */
export function MediaSwiper({
  data,
  onlyPictures,
  label = '',
  width = screenWidth,
  height = 168,
  autoPlay = true,
  isLoop = true,
  showsPagination = true,
  defaultPic,
  imgStyle,
  containerStyle,
  renderPage,
  clickPage,
  canOpenGallery,
  navigation,
  onPageChanged,
  ...pager
}: MediaSwiperProps) {
  const [current, setCurrent] = useState(0);
  /** The videos that were started. Each rests while another page shows. */
  const [playing, setPlaying] = useState<Record<string, boolean>>({});
  const viewer = useRef<ImageViewer>(null);
  const items = listOf(data).filter((item) => isDataValid(addressOf(item, label)));
  const isPicture = (item: SwiperItem) => onlyPictures || mediaKind(addressOf(item, label)) === 'picture';
  const currentAddress = addressOf(items[current] ?? '', label);

  const press = (item: SwiperItem, position: number) => {
    const { outlink = '' } = Object(item) as SwiperRecord;
    if (/^https?:\/\//.test(outlink)) return openInBrowser(outlink);
    if (clickPage) return clickPage();
    if (canOpenGallery) {
      return viewer.current?.open(
        items.map((other) => (isPicture(other) ? addressOf(other, label) : '')),
        position,
      );
    }
    if (navigation && typeof item === 'object') openRoute(item);
  };

  const drawPicture = (address: string) => (
    <MediaPicture address={address} width={width} height={height} resizeMode="stretch" style={imgStyle} />
  );

  const renderDefault = () => {
    if (!defaultPic) return null;
    if (typeof defaultPic === 'string') return drawPicture(defaultPic);
    return <Image source={defaultPic} resizeMode="stretch" style={[{ width, height }, imgStyle]} />;
  };

  const drawPage = (item: SwiperItem, position: number) => {
    if (renderPage) return renderPage(item, position);
    const address = addressOf(item, label);
    if (isPicture(item)) {
      return (
        <Touch activeOpacity={1} aria-label={`图片${position + 1}`} onPress={() => press(item, position)}>
          {drawPicture(address)}
        </Touch>
      );
    }
    if (mediaKind(address) !== 'video') return null;
    return (
      <VideoPlayer
        videoUri={address}
        width={width}
        height={height}
        hideErrToast
        noNowPage={position !== current}
        onPlayChange={(plays) => setPlaying((videos) => ({ ...videos, [address]: plays }))}
      />
    );
  };

  return (
    <View style={[{ height }, containerStyle]}>
      {items.length > 0 ? (
        <ImagePager
          {...pager}
          width={width}
          height={height}
          autoplay={autoPlay && !playing[currentAddress]}
          loop={isLoop}
          // A video has its own bar in that place.
          showsPageIndicator={showsPagination && items.length > 1 && mediaKind(currentAddress) !== 'video'}
          onPageChanged={(page) => {
            setCurrent(page);
            onPageChanged?.(page);
          }}
        >
          {items.map((item, position) => (
            <View key={position} style={styles.page}>
              {drawPage(item, position)}
            </View>
          ))}
        </ImagePager>
      ) : (
        renderDefault()
      )}
      <ImageViewer ref={viewer} coverScreen />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
