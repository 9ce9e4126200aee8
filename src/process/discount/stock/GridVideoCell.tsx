import { ActivityIndicator, StyleSheet } from 'react-native';
import { Size } from '@/base/constStr';
import { turnTo } from '@/base/platform/orientation';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { VideoPlayer } from '@/ui/media/video/VideoPlayer';
import { VideoView } from '@/ui/media/video/VideoView';
import { Touch } from '@/ui/press/Touch';
import { Toast } from '@/ui/Toast';

/** Too small to be watched: it stands still, and a tap opens the whole screen. */
class GridVideoView extends VideoView {
  private open = () => {
    if (this.state.failed) return Toast.show('视频加载失败,无法播放');
    this.props.changeFullScreen?.(0, this.state.total);
  };

  protected override renderControls() {
    return (
      <Touch onPress={this.open} style={styles.cover} aria-label="播放">
        <IconFont name="bofang" size={Size(24)} color={colours.white} />
      </Touch>
    );
  }
}

/** A video in a cell of a grid. */
export class GridVideoCell extends VideoPlayer {
  protected override readonly View = GridVideoView;

  override quitFullScreen = () => void turnTo('PORTRAIT');

  protected override renderLoading() {
    return <ActivityIndicator size="small" color={colours.white} style={styles.waiting} />;
  }
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  waiting: { flex: 1 },
});
