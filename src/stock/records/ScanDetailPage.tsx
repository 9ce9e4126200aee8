import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import type { OperaSubitem } from '../types';
import { ScanDetailContent, type ScanDetailContentParams } from './ScanDetailContent';

export interface ScanDetailPageParams {
  subitem: OperaSubitem;
}

/** The barcodes of one submission: those that were booked, and those that were refused. */
export class ScanDetailPage extends Screen<ScanDetailPageParams> {
  override title = '条码详情';

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: '操作记录详情' });
  }

  protected renderPage(page: ScanDetailContentParams) {
    return this.renderPart(ScanDetailContent, page);
  }

  protected override renderContent() {
    const { dept_name, user_name, create_time, total_true, total_error, detail_url } = this.params.subitem;
    const requrl = detail_url;
    return (
      <>
        <View style={styles.head}>
          <Fact icon="kufangguanli" fact={[dept_name, user_name].filter(isDataValid).join('-')} />
          <Fact icon="shizhong" fact={create_time} />
        </View>
        <TabPages
          pages={[
            {
              title: `提交成功/${total_true ?? 0}`,
              render: () => this.renderPage({ requrl, stateType: 'success' }),
            },
            {
              title: `提交失败/${total_error ?? 0}`,
              render: () => this.renderPage({ requrl, stateType: 'fail' }),
            },
          ]}
        />
      </>
    );
  }
}

const Fact = ({ icon, fact }: { icon: GlyphName; fact?: string }) => (
  <View style={[basestyle.horizontal, styles.fact]}>
    <IconFont name={icon} size={Size(14)} color={colours.blue} />
    <Text style={[text.value, styles.text]}>{fact}</Text>
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 4, marginBottom: 1, padding: 12, backgroundColor: colours.white },
  fact: { gap: 8 },
  text: { flex: 1 },
});
