import { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { turnFreely, turnTo } from '@/base/platform/orientation';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { MediaPicture } from './MediaPicture';
import { timeText } from './video/timeText';

export interface Taken {
  uri: string;
  width: number;
  height: number;
}

interface InAppCameraProps {
  isVideo: boolean;
  /** The phone may not listen. */
  mute: boolean;
  onTaken(taken: Taken): void;
  onLeave(): void;
  /** The camera doesn't start in this way. */
  onBroken(): void;
}

/** More than this is made smaller anyway, and costs a cheap phone its memory. */
const largest = '3264x2448';
/** What every form takes, in seconds and bytes: at this rate a minute. */
const recording = { maxDuration: 60, maxFileSize: 48 * 1024 * 1024 };
const bitrate = 5_000_000;

const Words = ({ words, onPress }: { words: string; onPress?(): void }) => (
  <Touch onPress={onPress} style={styles.words}>
    <Text style={styles.text}>{words}</Text>
  </Touch>
);

function Clock() {
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((before) => before + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return <Text style={styles.clock}>{timeText(seconds)}</Text>;
}

/** Takes a photo, which the user sees before he keeps it, or a video. */
export default function InAppCamera({ isVideo, mute, onTaken, onLeave, onBroken }: InAppCameraProps) {
  const camera = useRef<CameraView>(null);
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const [ready, setReady] = useState(false);
  const [torch, setTorch] = useState(false);
  const [photo, setPhoto] = useState<Taken>();
  const [isRecording, setRecording] = useState(false);
  useEffect(() => {
    // A video lies as the screen does when it begins; photos know by themselves.
    if (isVideo) void turnFreely();
    return () => void (isVideo && turnTo('PORTRAIT'));
  }, [isVideo]);

  const takePhoto = async () => {
    setReady(false);
    const taken = await camera.current?.takePictureAsync({ quality: 0.95 }).catch(() => undefined);
    setReady(true);
    if (taken) setPhoto(taken);
    else Toast.show('拍照失败，请重试');
  };

  const record = async () => {
    if (isRecording) return camera.current?.stopRecording();
    setRecording(true);
    void turnTo(isWide ? 'LANDSCAPE' : 'PORTRAIT');
    const video = await camera.current?.recordAsync(recording).catch(() => undefined);
    if (video) return onTaken({ ...video, width, height });
    setRecording(false);
    void turnFreely();
    Toast.show('录制失败，请重试');
  };

  if (photo) {
    return (
      <View style={styles.fill}>
        <View style={styles.middle}>
          <MediaPicture address={photo.uri} width={width} height={height - 120} resizeMode="contain" />
        </View>
        <View style={[styles.bar, basestyle.bottomPadding]}>
          <Words words="重拍" onPress={() => setPhoto(undefined)} />
          <Words words="使用照片" onPress={() => onTaken(photo)} />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <CameraView
        // Turned, it has to begin anew.
        key={String(isVideo && isWide)}
        ref={camera}
        style={styles.middle}
        mode={isVideo ? 'video' : 'picture'}
        mute={mute}
        pictureSize={largest}
        videoQuality="720p"
        videoBitrate={bitrate}
        enableTorch={torch}
        onCameraReady={() => setReady(true)}
        onMountError={onBroken}
      />
      {isRecording ? <Clock /> : mute && <Text style={styles.clock}>没有麦克风权限，视频将没有声音</Text>}
      <View style={[styles.bar, basestyle.bottomPadding]}>
        <Words words="取消" onPress={onLeave} />
        <Touch
          aria-label={isVideo ? (isRecording ? '停止' : '录制') : '拍照'}
          disabled={!ready}
          onPress={() => void (isVideo ? record() : takePhoto())}
          style={styles.shutter}
        >
          <View style={[styles.dot, isVideo && styles.red, isRecording && styles.square]} />
        </Touch>
        <Words words={torch ? '关闭手电筒' : '手电筒'} onPress={() => setTorch(!torch)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: '#000' },
  middle: { flex: 1, justifyContent: 'center' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: 16 },
  words: { width: 110, height: 48, alignItems: 'center', justifyContent: 'center' },
  text: { ...text.body, color: colours.white },
  clock: { ...text.body, position: 'absolute', top: 50, alignSelf: 'center', color: colours.white },
  shutter: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 36,
    borderColor: colours.white,
  },
  dot: { width: 54, height: 54, borderRadius: 27, backgroundColor: colours.white },
  red: { backgroundColor: colours.red },
  square: { width: 28, height: 28, borderRadius: 4 },
});
