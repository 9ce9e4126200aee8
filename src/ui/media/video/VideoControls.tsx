import Slider from '@react-native-community/slider';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { isIphoneX, navTop, Size } from '@/base/constStr';
import type { Orientation } from '@/base/platform/orientation';
import { colours } from '../../colours';
import { IconFont } from '../../IconFont';
import type { GlyphName } from '../../icons/glyphs';
import { Touch } from '../../press/Touch';
import { text } from '../../text';
import { bottomInset } from '../../WindowInsets';
import { timeText } from './timeText';

interface VideoControlsProps {
  playing: boolean;
  time: number;
  total: number;
  showsBar: boolean;
  isFullScreen?: boolean;
  orientation?: Orientation;
  onPressPicture(): void;
  onPressPlay(): void;
  onSlide(time: number): void;
  onSlideEnd(time: number): void;
  onFullScreen(): void;
  onQuit(): void;
  onRotate(): void;
}

/** What a video that fills the screen leaves free below its bar. */
const footRoom = () => (isIphoneX ? navTop : bottomInset());

/** Phones read the number, browsers the style. */
const thumb = { thumbSize: 12, thumbStyle: { width: 12, height: 12 } };

const button = (name: GlyphName, size: number, label: string, onPress: () => void, round = false) => (
  <Touch
    onPress={onPress}
    hitSlop={round ? 6 : 0}
    style={round ? styles.round : styles.button}
    aria-label={label}
  >
    <IconFont name={name} size={Size(size)} color={colours.white} />
  </Touch>
);

/** What lies over a video: the layer that answers to taps, the sign in the middle, the bars. */
export function VideoControls({ playing, time, total, showsBar, isFullScreen, ...on }: VideoControlsProps) {
  const landscape = on.orientation === 'LANDSCAPE';
  const notched = isIphoneX && isFullScreen;
  const foot = isFullScreen ? footRoom() : 0;
  return (
    <>
      <Pressable
        aria-label="视频画面"
        onPress={on.onPressPicture}
        style={[StyleSheet.absoluteFill, !playing && styles.dimmed]}
      />
      <View style={[StyleSheet.absoluteFill, styles.middle]}>
        {!playing && (
          <Touch onPress={on.onPressPlay} hitSlop={20} aria-label="播放">
            <IconFont name="bofang" size={Size(48)} color="rgba(255,255,255,0.9)" />
          </Touch>
        )}
        {playing && time <= 0 && <ActivityIndicator size="large" color={colours.white} />}
      </View>
      {showsBar && isFullScreen && (
        <View
          style={[
            styles.top,
            notched && { top: landscape ? 30 : 45, paddingHorizontal: landscape ? 30 : 10 },
          ]}
        >
          {button('return', 18, '返回', on.onQuit, true)}
          {button('xuanzhuan', 20, '旋转屏幕', on.onRotate, true)}
        </View>
      )}
      {showsBar && (
        <View style={[styles.bar, { height: 44 + foot, paddingBottom: foot }]}>
          {button(playing ? 'zanting' : 'bofang', 22, playing ? '暂停' : '播放', on.onPressPlay)}
          <Text style={styles.time}>{timeText(time)}</Text>
          <Slider
            style={styles.slider}
            value={time}
            maximumValue={total || 1}
            step={1}
            tapToSeek
            {...thumb}
            thumbTintColor={colours.white}
            minimumTrackTintColor={colours.white}
            maximumTrackTintColor="#666"
            onValueChange={on.onSlide}
            onSlidingComplete={on.onSlideEnd}
          />
          <Text style={styles.time}>{timeText(total)}</Text>
          {!isFullScreen && button('quanping', 20, '全屏', on.onFullScreen)}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  dimmed: { backgroundColor: 'rgba(0,0,0,0.5)' },
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  top: {
    position: 'absolute',
    top: Math.max(30, navTop),
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    pointerEvents: 'box-none',
  },
  round: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 10,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  time: { ...text.note, minWidth: Size(38), color: colours.white, textAlign: 'center' },
  slider: { flex: 1, height: 40 },
});
