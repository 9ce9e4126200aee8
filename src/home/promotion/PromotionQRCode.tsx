import { createRef } from 'react';
import { Image, Keyboard, StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { captureView } from '@/base/files/captureView';
import { PluginList } from '@/base/native/PluginList';
import { failure, success } from '@/base/outcome';
import { colours } from '@/ui/colours';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { IconFont } from '@/ui/IconFont';
import { ImagePicker } from '@/ui/media/ImagePicker';
import { SharePanel } from '@/ui/media/SharePanel';
import type { NavBarButton } from '@/ui/NavBarButton';
import { Touch } from '@/ui/press/Touch';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import { backgroundOf, type Background } from './background';
import { codeKinds, fitsCode, type CodeKind } from './codeKinds';
import { CodeOnPicture } from './CodeOnPicture';
import type { ZoomArea } from './ZoomArea';

interface PromotionState {
  kind: CodeKind;
  picture?: Background;
  /** The text of the code that is shown; none while the form is. */
  code?: string;
  isZoomed: boolean;
}

/** Puts a QR code of the user's contact or web address on a picture of his, to be shared. */
export class PromotionQRCode extends RowFormScreen<{}, PromotionState> {
  override title = '生成二维码';
  override state: PromotionState = { kind: codeKinds[0]!, isZoomed: false };

  form = this.rowForm({ name: '', phone: '', addr: '', web: '' }, () => this.state.kind.rows);
  private readonly result = createRef<View>();
  private readonly zoomArea = createRef<ZoomArea>();
  private readonly sharePanel = createRef<SharePanel>();

  protected override opened() {
    PluginList.eventCountWithAttributes('QRCode_page', { type: '推广二维码界面' });
  }

  protected override backPressed() {
    if (!this.state.code) return false;
    this.setState({ code: undefined, isZoomed: false });
    return true;
  }

  private choosePicture = () =>
    ImagePicker.showImagePicker(
      { minimumCompressSize: 900, imageCount: 1, quality: 95 },
      ([picture]) => picture && this.setState({ picture: backgroundOf(picture) }),
      this.tell,
    );

  private next = () => {
    Keyboard.dismiss();
    this.form.tidy();
    const { kind, picture } = this.state;
    const code = kind.codeOf(this.form.values);
    if (!picture) return this.tell('请选择背景图片');
    if (!fitsCode(code)) return this.tell('内容过长，无法生成二维码');
    kind.report(this.form.values);
    this.setState({ code });
  };

  private share = () =>
    this.run({
      wait: '',
      reads: true,
      send: () =>
        captureView(this.result, { format: 'jpg', quality: 0.9 }).then(success, () => failure('分享失败')),
      then: (imagePath) => this.sharePanel.current?.show({ title: '', imagePath }),
    });

  private resetZoom = () => {
    this.zoomArea.current?.reset();
    this.setState({ isZoomed: false });
  };

  protected override navBar() {
    const { code, isZoomed } = this.state;
    if (!code) return {};
    const rightBtns: NavBarButton[] = [
      // It keeps its place while there is nothing to reset.
      isZoomed
        ? { iconName: 'r-cancel', onButtonPress: this.resetZoom }
        : { iconName: 'r-cancel', buttonTitleColor: 'transparent' },
      { iconName: 'share', onButtonPress: this.share },
    ];
    return { rightBtns };
  }

  protected override renderContent() {
    const { code, picture } = this.state;
    if (!code || !picture) return super.renderContent();
    return (
      <>
        <CodeOnPicture
          ref={this.result}
          zoomArea={this.zoomArea}
          background={picture}
          code={code}
          onZoom={() => this.state.isZoomed || this.setState({ isZoomed: true })}
        />
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }

  protected override renderFields() {
    const { kind, picture } = this.state;
    const isReady = !this.form.problem;
    return (
      <>
        <View style={styles.preview}>
          {picture ? (
            <Image source={{ uri: picture.uri }} style={StyleSheet.absoluteFill} />
          ) : (
            <IconFont name="picture" color={colours.faint} size={48} />
          )}
        </View>
        <SubmitButton text="选择文件" onPress={this.choosePicture} style={styles.choose} />
        <View style={styles.box}>
          <View style={styles.kinds}>
            {codeKinds.map((one) => (
              <Touch
                key={one.title}
                onPress={() => this.setState({ kind: one })}
                style={[styles.kind, one === kind && styles.chosen]}
              >
                <Text style={[styles.kindText, one === kind && styles.chosenText]}>{one.title}</Text>
              </Touch>
            ))}
          </View>
          {super.renderFields()}
        </View>
        <SubmitButton
          text="下一步"
          disabled={!isReady}
          onPress={this.next}
          titleColor={isReady ? colours.white : '#999999'}
          style={[styles.next, !isReady && styles.grey]}
        />
      </>
    );
  }
}

const grey = '#e9e9e9';

const styles = StyleSheet.create({
  preview: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 0.4 * screenWidth,
    height: screenHeight / 3,
    marginTop: 16,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
  choose: { width: screenWidth / 2, marginTop: 12 },
  box: {
    margin: 16,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: grey,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
  kinds: { flexDirection: 'row', gap: 10, padding: 12 },
  kind: {
    flex: 1,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: grey,
  },
  kindText: { ...text.body, color: '#999999' },
  chosen: { backgroundColor: colours.blue },
  chosenText: { color: colours.white },
  next: { marginBottom: 24 },
  grey: { backgroundColor: grey },
});
