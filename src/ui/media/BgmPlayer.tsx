import { Component } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { LoopingSound } from './music/LoopingSound';

interface BgmPlayerProps {
  /** Another one ends the music before it. */
  videoUri?: string | null;
  /** Nothing is drawn: the owner starts and stops the music. */
  backPlay?: boolean;
  /** It has started or stopped, also by itself. */
  onChange?(isPlaying: boolean): void;
}

interface State {
  address?: string | null;
  playing: boolean;
  hasFailed: boolean;
}

/** Background music that repeats, with "试听" to start and stop it. It is silent while the app is in the background. */
export class BgmPlayer extends Component<BgmPlayerProps, State> {
  override state: State = { playing: false, hasFailed: false };

  static getDerivedStateFromProps({ videoUri }: BgmPlayerProps, { address }: State): State | null {
    return videoUri === address ? null : { address: videoUri, playing: false, hasFailed: false };
  }

  override componentDidUpdate(_: BgmPlayerProps, { playing }: State) {
    if (playing !== this.state.playing) this.props.onChange?.(this.state.playing);
  }

  isPlaying = () => this.state.playing;

  play = () => {
    const { address, hasFailed } = this.state;
    if (!isDataValid(address)) return;
    // Who taps tries again, and reads again why he hears nothing.
    if (!hasFailed || !this.props.backPlay) this.setState({ playing: true, hasFailed: false });
  };

  pause = () => this.setState({ playing: false });

  private failed = () => {
    this.setState({ playing: false, hasFailed: true });
    Toast.show('视频加载失败!');
  };

  override render() {
    const { address, playing, hasFailed } = this.state;
    return (
      <>
        {isDataValid(address) && !hasFailed && (
          <LoopingSound key={address} address={address} playing={playing} onFailure={this.failed} />
        )}
        {!this.props.backPlay && (
          <Touch aria-pressed={playing} onPress={playing ? this.pause : this.play} style={styles.button}>
            <IconFont name={playing ? 'zanting1' : 'shiting'} size={Size(14)} color={colours.blue} />
            <Text style={styles.text}>试听</Text>
          </Touch>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
  text: { ...text.value, color: colours.link },
});
