import * as Clipboard from 'expo-clipboard';
import { createRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { isIOS, screenHeight, Size } from '@/base/constStr';
import { captureView } from '@/base/files/captureView';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { settings } from '@/base/settings';
import { saveImgToCamera } from '@/base/tools/files';
import { checkAndroidPermissions } from '@/base/tools/permissions';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { IconFont } from '@/ui/IconFont';
import { ClearMark } from '@/ui/marks/ClearMark';
import { SharePanel } from '@/ui/media/SharePanel';
import { DropDownTrigger } from '@/ui/popups/DropDownTrigger';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

interface State {
  /** What is diagnosed; the phone may correct it. */
  urlText: string;
  result: string;
  isChecking: boolean;
}

/** Diagnoses the way to a server. The phone tells its log as it grows. */
export class NetTrace extends Screen<{}, State> {
  override title = '网络诊断';
  override state: State = { urlText: new URL(settings.platformUrl).host, result: '', isChecking: false };
  private readonly log = createRef<View>();
  private readonly sharePanel = createRef<SharePanel>();
  private readonly explanation = createRef<DialogModal>();

  protected override opened() {
    this.listen('NetTraceUpdate', ({ url, log }) => this.setState({ urlText: url, result: log }));
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    PluginList.finishNetTrace();
  }

  private start = async () => {
    const missing = await checkAndroidPermissions([
      'android.permission.CAMERA',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ]);
    if (!missing) return this.diagnose();
    this.explanation.current?.confirm({
      title: '权限说明',
      content: '网络诊断，需要您授予读取通话状态和移动网络信息的权限?',
      cancel: { text: '取消' },
      ok: { text: '确定', callback: () => void setTimeout(this.diagnose, 500) },
    });
  };

  private diagnose = () => {
    Keyboard.dismiss();
    const { isChecking } = this.state;
    const urlText = this.state.urlText.trim();
    if (!isDataValid(urlText)) return this.tell('请输入需要诊断的网址');
    if (isChecking) return;
    this.setState({ isChecking: true });
    PluginList.NetTrace(urlText, () => this.setState({ isChecking: false }));
  };

  private share = async () => {
    const picture = await captureView(this.log, { format: 'jpg', quality: 0.9 }).catch(() => '');
    if (!picture) return this.tell('分享失败');
    const open = (imagePath: string) => this.sharePanel.current?.show({ title: '', imagePath });
    if (isIOS) open(picture);
    saveImgToCamera(picture, '', isIOS ? undefined : open, isIOS ? undefined : () => this.tell('分享失败'));
  };

  private copy = async () => {
    await Clipboard.setStringAsync(this.state.result);
    this.tell('诊断结果复制成功');
  };

  private readonly menu = { 分享: this.share, 复制: this.copy };

  private renderMenu = () => (
    <DropDownTrigger
      menuList={Object.keys(this.menu)}
      onPress={(item: keyof typeof this.menu) => void this.menu[item]()}
      modalStyle={styles.menu}
      containerStyle={styles.menuButton}
    >
      <IconFont name="caidan" color={colours.white} size={Size(20)} />
    </DropDownTrigger>
  );

  protected override navBar() {
    return { renderRight: this.renderMenu };
  }

  private renderInput() {
    const { urlText, isChecking } = this.state;
    return (
      <View style={styles.inputRow}>
        <TextInput
          value={urlText}
          onChangeText={(text) => this.setState({ urlText: text })}
          editable={!isChecking}
          placeholder="请输入需要诊断的网址"
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="url"
          style={styles.input}
        />
        {!isChecking && <ClearMark value={urlText} onPress={() => this.setState({ urlText: '' })} />}
        <Touch
          disabled={isChecking}
          onPress={this.start}
          style={[styles.button, isChecking && styles.waiting]}
        >
          <Text style={styles.buttonText}>开始诊断</Text>
        </Touch>
      </View>
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderInput()}
        <ScrollView contentContainerStyle={basestyle.bottomPadding0}>
          <View ref={this.log} collapsable={false} style={styles.log}>
            <Text selectable style={styles.logText}>
              {this.state.result}
            </Text>
          </View>
        </ScrollView>
        <DialogModal ref={this.explanation} />
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  menu: { width: 120, right: 10 },
  menuButton: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  inputRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    backgroundColor: colours.white,
  },
  input: { ...text.input, flex: 1, minWidth: 0, height: 40, padding: 0 },
  button: {
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 5,
    backgroundColor: '#EBEFF5',
  },
  waiting: { opacity: 0.5 },
  buttonText: text.body,
  log: { minHeight: screenHeight, padding: 12, backgroundColor: '#EBEFF5' },
  logText: text.value,
});
