import { Component, createRef } from 'react';
import { turnTo, type Orientation } from '@/base/platform/orientation';
import { OverlayModal } from '../../overlay/OverlayModal';
import { VideoView, type VideoViewProps } from './VideoView';

interface FullScreenModalProps extends Omit<VideoViewProps, 'quitFullScreen' | 'rotateScreen'> {
  /** A video that is wider than high turns the screen. */
  videoWidth?: number;
  videoHeight?: number;
  quitFullScreen?(time: number, turned: boolean): void;
}

interface FullScreenState {
  isVisible: boolean;
  orientation: Orientation;
  time: number;
  total: number;
}

/** What the screen needs to turn back; the video hides the app meanwhile. */
const turning = 300;

/** A video over the whole app, however the phone is held. */
export class FullScreenModal extends Component<FullScreenModalProps, FullScreenState> {
  override state: FullScreenState = { isVisible: false, orientation: 'PORTRAIT', time: 0, total: 0 };
  private readonly video = createRef<VideoView>();
  private hiding?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.hiding);
  }

  show = (time = 0, total = 0) => {
    clearTimeout(this.hiding);
    const { videoWidth = 0, videoHeight = 0 } = this.props;
    const orientation = videoWidth > videoHeight ? 'LANDSCAPE' : 'PORTRAIT';
    if (orientation === 'LANDSCAPE') void turnTo(orientation);
    this.setState({ isVisible: true, orientation, time, total }, () => this.video.current?.play(time));
  };

  quitFullScreen = (time: number) => {
    const turned = this.state.orientation === 'LANDSCAPE';
    this.video.current?.pause();
    this.props.quitFullScreen?.(time, turned);
    if (turned) this.hiding = setTimeout(this.hide, turning);
    else this.hide();
  };

  rotateScreen = () => {
    const orientation = this.state.orientation === 'PORTRAIT' ? 'LANDSCAPE' : 'PORTRAIT';
    void turnTo(orientation);
    this.setState({ orientation });
  };

  isPlaying = () => this.video.current?.isPlaying() ?? false;

  private hide = () => this.setState({ isVisible: false, orientation: 'PORTRAIT' });

  override render() {
    const { videoWidth: _width, videoHeight: _height, style: _style, ...video } = this.props;
    const { isVisible, orientation, time, total } = this.state;
    return (
      <OverlayModal
        visible={isVisible}
        animationType="none"
        overlayStyle={{ backgroundColor: '#000' }}
        onRequestClose={() => this.quitFullScreen(this.video.current?.getCurrentTime() ?? 0)}
      >
        <VideoView
          {...video}
          ref={this.video}
          currentTime={time}
          duration={total}
          initial={orientation}
          isFullScreen
          noNowPage={false}
          quitFullScreen={this.quitFullScreen}
          rotateScreen={this.rotateScreen}
        />
      </OverlayModal>
    );
  }
}
