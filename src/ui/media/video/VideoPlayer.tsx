import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { sourceOf } from '@/base/files/sources';
import { isDataValid } from '@/base/isDataValid';
import { Latest } from '@/base/outcome';
import { turnTo } from '@/base/platform/orientation';
import { LocalFiles } from '@/kit/LocalFiles';
import { LoadingViews } from '../../LoadingViews';
import { FullScreenModal } from './FullScreenModal';
import { VideoView, type VideoViewProps } from './VideoView';

interface VideoPlayerProps extends Omit<
  VideoViewProps,
  'videoUriAnl' | 'changeFullScreen' | 'quitFullScreen' | 'rotateScreen' | 'isFullScreen' | 'initial'
> {
  /** Nothing is drawn without one. */
  videoUri?: string;
  /** The name under which a video of the file service is kept on the phone. */
  originalFilename?: string;
  /** The box. By default it fills the screen but for `paddingH` at each side, at 16:9. */
  width?: number;
  height?: number;
  paddingH?: number;
  /** It makes no difference: the bar stays away until the picture is tapped. */
  notShowBoot?: boolean;
  /** The video itself; they decide how it lies in full screen. */
  videoWidth?: number;
  videoHeight?: number;
}

const copies = new LocalFiles();
const download = { headers: { 'Content-Type': 'application/octet-stream' } };

/** The video that screens place: inline, with a way into full screen and back. */
export class VideoPlayer extends Component<VideoPlayerProps, { address?: string }> {
  override state: { address?: string } = {};
  private readonly inline = createRef<VideoView>();
  private readonly fullScreen = createRef<FullScreenModal>();
  private readonly fetching = new Latest();
  /** What shows the video inline. */
  protected readonly View: typeof VideoView = VideoView;

  override componentDidMount() {
    void this.load();
  }

  override componentDidUpdate({ videoUri }: VideoPlayerProps) {
    if (videoUri !== this.props.videoUri) void this.load();
  }

  override componentWillUnmount() {
    this.fetching.abort();
  }

  /**
   * A video of the file service is played from a copy on the phone; without one, from where it is. What just went up
   * needs none: its view finds the file that it was sent from.
   */
  private async load() {
    const { videoUri = '', originalFilename = '视频.mp4' } = this.props;
    this.fetching.abort();
    if (!videoUri.includes('fileId') || sourceOf(videoUri)) return this.setState({ address: videoUri });
    this.setState({ address: undefined });
    const fileId = /[?&]fileId=([^&#]+)/.exec(videoUri)?.[1];
    const file = { fileId, url: videoUri, originalFilename };
    const copy = await this.fetching.run(copies.fetch(file, download));
    return this.setState({ address: copy.ok ? copy.data : videoUri });
  }

  isPlaying = () => [this.inline, this.fullScreen].some((video) => video.current?.isPlaying());

  changeFullScreen = (time: number, total: number) => {
    this.inline.current?.pause();
    this.fullScreen.current?.show(time, total);
  };

  quitFullScreen = (time: number, turnBack = true) => {
    if (turnBack) void turnTo('PORTRAIT');
    this.inline.current?.changeSeek(time);
    this.inline.current?.play(time);
  };

  protected renderLoading(): ReactNode {
    return LoadingViews.loadingContent();
  }

  override render() {
    const { videoUri, originalFilename, paddingH = 0, videoWidth, videoHeight, style, ...rest } = this.props;
    const widest = screenWidth - 2 * paddingH;
    const { width = widest, height = (widest * 9) / 16, ...video } = rest;
    const { address } = this.state;
    if (!isDataValid(videoUri)) return null;
    const box = [styles.box, { width, height }, style];
    if (!address) return <View style={box}>{this.renderLoading()}</View>;
    const { View: InlineView } = this;
    return (
      <View style={box}>
        <InlineView
          {...video}
          key={address}
          ref={this.inline}
          videoUriAnl={address}
          changeFullScreen={this.changeFullScreen}
        />
        <FullScreenModal
          {...video}
          ref={this.fullScreen}
          videoUriAnl={address}
          videoWidth={videoWidth}
          videoHeight={videoHeight}
          quitFullScreen={(time) => this.quitFullScreen(time)}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ box: { backgroundColor: '#000' } });
