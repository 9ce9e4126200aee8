import { StyleSheet, Text, View } from 'react-native';
import { isIOS, Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

export interface DnsParams {
  /** "dns" shows the switch, anything else the menu that leads to it. */
  pagetype?: string;
}

const key = 'closeHttpDns';

/** Whether the phone looks up host names by itself or asks the HTTP DNS service. It reads the setting when the app starts. */
export class HttpDnsSetting extends Screen<DnsParams, { isClose: boolean }> {
  override state = { isClose: false };
  private readonly isSwitch = this.params.pagetype === 'dns';
  override title = this.isSwitch ? 'DNS设置' : '网络设置';

  protected override opened() {
    PluginList.getLocalStorage(key, (text) => this.setState({ isClose: text === '1' }));
  }

  private change = async () => {
    if (!(await this.ask('切换设置后需重启应用，是否确定切换？'))) return;
    const isClose = !this.state.isClose;
    this.setState({ isClose });
    PluginList.setLocalStorage(key, isClose ? '1' : '0');
    // The phone answers in order: by then the setting is written.
    PluginList.getLocalStorage(key, () => PluginList.reStartApp());
  };

  private renderSwitch() {
    const { isClose } = this.state;
    return (
      <>
        <Text style={styles.hint}>提示：切换该设置后可能会影响部分模块的网络请求，请谨慎选择操作</Text>
        <Touch role="switch" aria-checked={isClose} style={styles.row} onPress={this.change}>
          <Text style={styles.text}>关闭DNS</Text>
          <View style={[styles.track, isClose && styles.on]}>
            <View style={styles.knob} />
          </View>
        </Touch>
      </>
    );
  }

  private renderMenu() {
    return (
      <Touch style={styles.row} onPress={() => this.push('HttpDnsSetting', { pagetype: 'dns' })}>
        <Text style={styles.text}>http设置</Text>
        <IconFont name="return-01" color={colours.faint} size={Size(16)} />
      </Touch>
    );
  }

  protected override renderContent() {
    if (isIOS) return null;
    return this.isSwitch ? this.renderSwitch() : this.renderMenu();
  }
}

const styles = StyleSheet.create({
  hint: { ...text.note, paddingHorizontal: 16, paddingTop: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    marginTop: 10,
    paddingHorizontal: 16,
    backgroundColor: colours.white,
  },
  text: text.body,
  track: { width: 32, height: 18, padding: 1, borderRadius: 9, backgroundColor: '#CAD6E1' },
  on: { alignItems: 'flex-end', backgroundColor: '#36D9AD' },
  knob: { width: 16, height: 16, borderRadius: 8, backgroundColor: colours.white },
});
