import { Keyboard, ScrollView, StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { LoadingViews } from '@/ui/LoadingViews';
import { DropSearchBar } from '@/ui/popups/DropSearchBar';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { readHistory, remember, type ShipmentQuery } from './queryHistory';
import { TrackRow, type Track } from './TrackRow';

/** The server finds the carrier by itself where the user names none. */
const anyFirm = '自动识别';
const firms = [
  anyFirm,
  '顺丰速运',
  '德邦快递',
  '京东快递',
  '中通快递',
  '圆通速递',
  '申通快递',
  '韵达快递',
  '邮政EMS',
];

interface QueryState extends ShipmentQuery {
  history: ShipmentQuery[];
  showHistory: boolean;
}

/** Finds out where a shipment is. */
export class LogisticsQueryPage extends ListScreen<Track, { url: string }, QueryState> {
  override title = this.params.pageTitle || '物流查询';
  override state: QueryState = { decode: '', firm: '', history: [], showHistory: true };
  list = this.paged({
    query: { decode: '', firm: '' },
    load: (page) => this.api.get(this.params.url, page),
  });

  protected override async opened() {
    this.setState({ history: await readHistory() });
  }

  private search = async ({ decode, firm }: ShipmentQuery) => {
    const query = { decode: decode.trim(), firm };
    if (!query.decode) return this.tell('请输入运单号');
    this.setState({ ...query, showHistory: false });
    Keyboard.dismiss();
    await this.busy.during(this.list.search(query), '查询中..');
    if (this.list.dataSize) this.setState({ history: await remember(query) });
  };

  protected override renderHeader() {
    const { decode, firm } = this.state;
    return (
      <DropSearchBar
        dropDownData={firms}
        currentSel={firm || anyFirm}
        onSelect={(chosen: string) => this.setState({ firm: chosen === anyFirm ? '' : chosen })}
        placeholder="请输入运单号"
        value={decode}
        onChangeText={(text) => this.setState({ decode: text, showHistory: !text || this.state.showHistory })}
        onSearchPress={() => this.search(this.state)}
        onSubmitEditing={() => this.search(this.state)}
      />
    );
  }

  override renderRow = (track: Track, index: number) => (
    <TrackRow track={track} isNewest={index === 0} isOldest={index === this.list.count - 1} />
  );

  protected override renderContent() {
    if (!this.state.showHistory) return super.renderContent();
    return (
      <>
        {this.renderHeader()}
        {this.renderHistory()}
      </>
    );
  }

  private renderHistory() {
    const { history } = this.state;
    if (!history.length) return LoadingViews.noDataContent('输入运单号，查询货物到了哪里');
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding0} keyboardShouldPersistTaps="handled">
        <Text style={styles.caption}>查询记录</Text>
        {history.map((query) => (
          <Touch key={query.decode} style={styles.row} onPress={() => this.search(query)}>
            <IconFont name="shizhong" size={Size(16)} color="#A6ADC3" />
            <Text numberOfLines={1} style={styles.code}>
              {query.decode}
            </Text>
            <Text style={styles.firm}>{query.firm}</Text>
          </Touch>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  caption: { padding: 14, paddingBottom: 8, color: '#999', fontSize: Size(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    marginBottom: 1,
    paddingHorizontal: 14,
    backgroundColor: '#fff',
  },
  code: { flex: 1, color: '#333', fontSize: Size(14) },
  firm: { color: '#999', fontSize: Size(12) },
});
