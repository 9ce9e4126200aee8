import { StyleSheet, Text, View } from 'react-native';
import { isIOS, screenHeight, screenWidth } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

/** The app and its version. */
export class AboutIndex extends Screen<{}, { version: string }> {
  override title = '关于我们';
  override state = { version: '' };

  protected override opened() {
    PluginList.getAppVersion((version) => this.here && this.setState({ version }));
  }

  protected override renderContent() {
    return (
      <View style={[styles.page, basestyle.bottomPadding]}>
        <View style={styles.picture}>
          <Picture name="launchImg" width={screenWidth} height={0.75 * screenHeight} />
        </View>
        {!isIOS && (
          <FootButton text="检查更新" onPress={() => PluginList.forceUpdate()} style={styles.button} />
        )}
        <Text style={text.label}>版本号:柘岭掌册{this.state.version}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 12, backgroundColor: colours.white },
  picture: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  button: { flexGrow: 0, width: '100%' },
});
