import { Keyboard, ScrollView, StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { pending } from '@/base/outcome';
import type { Page } from '@/kit/PagedList';
import { StoredList } from '@/kit/StoredList';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { LoadingViews } from '@/ui/LoadingViews';
import { DropSearchBar } from '@/ui/popups/DropSearchBar';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { TrackRow, type Track } from './TrackRow';

/** A shipment that the user looks for: its number, and its carrier where he names one. */
interface ShipmentQuery {
  decode: string;
  firm: string;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: his earlier queries, the newest first. */
    kuaidi: ShipmentQuery[];
  }
}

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
  showHistory: boolean;
}

/** Finds out where a shipment is. */
export class LogisticsQueryPage extends ListScreen<Track, { url: string }, QueryState> {
  override title = this.params.pageTitle || '物流查询';
  protected override searchWait = '查询中..';
  override state: QueryState = { decode: '', firm: '', showHistory: true };
  private readonly history = this.uses(
    new StoredList<ShipmentQuery>('kuaidi', {
      idOf: ({ decode }) => decode,
      newestFirst: true,
      limit: 10,
    }),
  );
  list = this.paged({
    later: true,
    query: { decode: '', firm: '' },
    load: (page) => this.look(page),
  });

  private look = (page: Page & ShipmentQuery) =>
    pending(async () => {
      const reply = await this.api.get<{ list?: Track[] } | null>(this.params.url, { ...page });
      const { decode, firm } = page;
      if (reply.ok && reply.data?.list?.length) void this.history.remember({ decode, firm });
      return reply;
    });

  private find = ({ decode, firm }: ShipmentQuery) => {
    const query = { decode: decode.trim(), firm };
    if (!query.decode) return this.tell('请输入运单号');
    this.setState({ ...query, showHistory: false });
    Keyboard.dismiss();
    void this.list.search(query);
  };

  protected override listLook = () => ({ toastText: '未查询到该运单' });

  protected override renderHeader() {
    const { decode, firm } = this.state;
    return (
      <DropSearchBar
        style={basestyle.pageSearch}
        dropDownData={firms}
        currentSel={firm || anyFirm}
        onSelect={(chosen: string) => this.setState({ firm: chosen === anyFirm ? '' : chosen })}
        placeholder="请输入运单号"
        value={decode}
        onChangeText={(text) => this.setState({ decode: text, showHistory: !text || this.state.showHistory })}
        onSearchPress={() => this.find(this.state)}
        onSubmitEditing={() => this.find(this.state)}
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
    const { items } = this.history;
    if (!items.length) return LoadingViews.noDataContent('输入运单号，查询货物到了哪里');
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding0} keyboardShouldPersistTaps="handled">
        <Text style={styles.caption}>查询记录</Text>
        {items.map((query) => (
          <Touch key={query.decode} style={styles.row} onPress={() => this.find(query)}>
            <IconFont name="shizhong" size={Size(16)} color={colours.faint} />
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
  caption: { ...text.note, padding: 14, paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    marginBottom: 1,
    paddingHorizontal: 14,
    backgroundColor: colours.white,
  },
  code: { ...text.body, flex: 1 },
  firm: text.note,
});
