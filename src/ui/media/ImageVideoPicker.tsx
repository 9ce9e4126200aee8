import { StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { clearHalfway } from '@/kit/draftFiles';
import { colours } from '../colours';
import { OpenedByRef } from '../overlay/OpenedByRef';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch } from '../press/Touch';
import { chooseImg, type ChosenMedia } from './chooseImg';
import { openAlbum, openCamera, readable, type PickPictures } from './ImagePicker';

type Request = Parameters<PickPictures>;

/** Asks whether a picture shall come from the camera or the album. It also leads to the phone's videos. */
export class ImageVideoPicker extends OpenedByRef<{}, Request> {
  private opening?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.opening);
  }

  openImage: PickPictures = (...request) => this.open(request);
  showImagePicker = openAlbum;

  openVideo = (
    _options: unknown,
    onSuccess: (videos: ChosenMedia[]) => void,
    onFailure: (text: string) => void,
  ) =>
    chooseImg(
      (video) => onSuccess([video]),
      (text) => onFailure(readable(text, '视频选择失败')),
      {
        title: '选择视频',
        takePhotoButtonTitle: '录制视频',
        chooseFromLibraryButtonTitle: '选择视频',
        mediaType: 'video',
        durationLimit: 60,
      },
    );

  clean = clearHalfway;

  /** An iPhone opens no window of its own while ours is closing. */
  private later = (open: PickPictures, delay: number) => {
    const { data } = this.state;
    if (data) this.opening = setTimeout(() => open(...data), delay);
  };

  private renderRow = (text: string, size: number, callback?: () => void) => (
    <Touch style={styles.row} onPress={() => this.answer({ callback })}>
      <Text style={[styles.text, { fontSize: Size(size) }]}>{text}</Text>
    </Touch>
  );

  override render() {
    return (
      <OverlayModal
        visible={this.state.isVisible}
        animationDuration={200}
        onClose={this.close}
        style={styles.layer}
      >
        <View style={styles.box}>
          <Text style={styles.title}>选择图片</Text>
          {this.renderRow('照相机', 20, () => this.later(openCamera, 400))}
          {this.renderRow('相册', 20, () => this.later(openAlbum, 500))}
          {this.renderRow('取消', 19)}
        </View>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 0.8 * screenWidth,
    height: 0.35 * screenHeight,
    maxHeight: '100%',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
  title: {
    paddingVertical: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    color: colours.ink,
    fontSize: Size(16),
    textAlign: 'center',
  },
  row: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: colours.ink },
});
