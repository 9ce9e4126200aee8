import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useInFront } from '@/base/nav/useInFront';
import { turnTo, type Orientation } from '@/base/platform/orientation';
import { lazyPart } from '../../lazyPart';
import { Toast } from '../../Toast';
import { useReadable } from '../useReadable';
import { useSource } from '../useSource';
import { VideoControls } from './VideoControls';
import type { VideoSurfaceProps, VideoSurfaceRef } from './VideoSurface.types';

/** The player arrives with the first video. */
const VideoSurface = lazyPart(() => import('./VideoSurface'));

/** A video rests while another screen covers its own. */
function Surface({ address, playing, onError, ...rest }: VideoSurfaceProps) {
  const { source, lose } = useSource(address);
  const readable = useReadable(source);
  const inFront = useInFront();
  return (
    readable && (
      <VideoSurface
        key={readable}
        {...rest}
        waiting={null}
        address={readable}
        playing={playing && inFront}
        onError={lose ?? onError}
      />
    )
  );
}

/** Times are in seconds. */
export interface VideoViewProps {
  videoUriAnl?: string;
  /** Wins over the video's own length. */
  duration?: number;
  currentTime?: number;
  isPlaying?: boolean;
  /** Holds the video while its page is not the one that shows. */
  noNowPage?: boolean;
  isFullScreen?: boolean;
  /** How the full-screen layer stands. */
  initial?: Orientation;
  hideErrToast?: boolean;
  /** Whether a video plays now. In full screen it always does. */
  onPlayChange?(playing: boolean): void;
  changeFullScreen?(time: number, total: number): void;
  quitFullScreen?(time: number): void;
  rotateScreen?(): void;
  style?: StyleProp<ViewStyle>;
}

interface VideoViewState {
  total: number;
  currentTime: number;
  playing: boolean;
  showsBar: boolean;
  failed: boolean;
  sliding: boolean;
}

const barTime = 5000;

/** A video with the app's own controls. */
export class VideoView extends Component<VideoViewProps, VideoViewState> {
  override state: VideoViewState = {
    total: this.props.duration ?? 0,
    currentTime: this.props.currentTime ?? 0,
    playing: this.props.isPlaying ?? false,
    showsBar: false,
    failed: false,
    sliding: false,
  };
  private readonly surface = createRef<VideoSurfaceRef>();
  private hiding?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.hiding);
    void turnTo('PORTRAIT');
  }

  isPlaying = () => this.state.playing;
  getCurrentTime = () => this.state.currentTime;

  play = (time = 0) => {
    this.setState(({ currentTime }) => ({ playing: true, currentTime: time || currentTime }));
    this.props.onPlayChange?.(true);
  };

  pause = () => {
    this.setState({ playing: false });
    this.tellStopped();
  };

  changeSeek = (time = 0) => this.surface.current?.seek(time);

  private tellStopped = () => this.props.onPlayChange?.(Boolean(this.props.isFullScreen));

  private onPressPlayButton = () => {
    if (this.state.failed) {
      Toast.show('视频加载失败,无法播放');
      return this.tellStopped();
    }
    const playing = !this.state.playing;
    clearTimeout(this.hiding);
    this.setState({ playing, showsBar: !playing });
    this.props.onPlayChange?.(playing || Boolean(this.props.isFullScreen));
  };

  private hideBarLater() {
    clearTimeout(this.hiding);
    this.hiding = setTimeout(() => this.setState({ showsBar: false }), barTime);
  }

  private toggleBar = () => {
    this.setState(({ showsBar }) => ({ showsBar: !showsBar }));
    this.hideBarLater();
  };

  private slide = (time: number) => {
    clearTimeout(this.hiding);
    this.setState({ sliding: true, currentTime: time, playing: true });
  };

  private slideEnd = (time: number) => {
    this.setState({ sliding: false });
    this.hideBarLater();
    this.changeSeek(time);
    this.props.onPlayChange?.(true);
  };

  private loaded = (duration: number) => this.setState({ total: this.props.duration || duration });

  private progress = (time: number) =>
    this.setState(({ sliding }) => (sliding ? null : { currentTime: time }));

  private ended = () => {
    this.setState({ playing: false, currentTime: 0 });
    this.changeSeek(0);
    this.tellStopped();
  };

  private loadFailed = () => {
    this.setState({ failed: true });
    if (!this.props.hideErrToast) Toast.show('视频加载失败');
  };

  /** What lies over the picture. */
  protected renderControls(): ReactNode {
    const { isFullScreen, initial } = this.props;
    const { playing, currentTime, total, showsBar } = this.state;
    return (
      <VideoControls
        playing={playing}
        time={currentTime}
        total={total}
        showsBar={showsBar}
        isFullScreen={isFullScreen}
        orientation={initial}
        onPressPicture={this.toggleBar}
        onPressPlay={this.onPressPlayButton}
        onSlide={this.slide}
        onSlideEnd={this.slideEnd}
        onFullScreen={() => this.props.changeFullScreen?.(currentTime, total)}
        onQuit={() => this.props.quitFullScreen?.(currentTime)}
        onRotate={() => this.props.rotateScreen?.()}
      />
    );
  }

  override render() {
    const { videoUriAnl = '', currentTime: start = 0, noNowPage, style } = this.props;
    const { playing } = this.state;
    return (
      <View style={[styles.box, style]}>
        <Surface
          ref={this.surface}
          address={videoUriAnl}
          playing={playing && !noNowPage}
          start={start}
          onLoad={this.loaded}
          onProgress={this.progress}
          onEnd={this.ended}
          onError={this.loadFailed}
        />
        {this.renderControls()}
      </View>
    );
  }
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden', backgroundColor: '#000' } });
