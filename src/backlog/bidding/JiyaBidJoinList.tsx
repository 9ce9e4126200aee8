import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { RowList } from '@/ui/list/RowList';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { BidRecord } from './bid';
import { JoinBidRecordRow, recordColumns } from './bidRows';

interface BidJoinListParams {
  isPricing: boolean;
  /** In the order of their rank. */
  joinListData: BidRecord[];
  myJoinInfo?: BidRecord;
  fromPage?: string;
}

/** Everybody who bids for a product, and the user's place among them. */
export class JiyaBidJoinList extends Screen<BidJoinListParams> {
  override title = '竞拍记录';

  /** Counted from 0; -1 where he doesn't take part. */
  private get rank() {
    const { joinListData, myJoinInfo } = this.params;
    const phone = myJoinInfo?.phone;
    return isDataValid(phone)
      ? joinListData.findIndex((record) => String(record.phone) === String(phone))
      : -1;
  }

  private renderHead() {
    if (!this.params.isPricing) {
      return (
        <View style={[styles.columns, styles.spread]}>
          <Text style={text.label}>用户</Text>
          <Text style={text.label}>竞拍时间</Text>
        </View>
      );
    }
    return (
      <>
        <Text style={styles.rank}>当前排名 {this.rank < 0 ? '未参加' : `第 ${this.rank + 1} 名`}</Text>
        <View style={styles.columns}>
          <Text style={[text.label, recordColumns.bidder]}>用户</Text>
          <Text style={[text.label, recordColumns.time]}>竞拍时间</Text>
          <Text style={[text.label, recordColumns.number]}>数量</Text>
        </View>
      </>
    );
  }

  protected override renderContent() {
    const { isPricing, joinListData } = this.params;
    const { rank } = this;
    return (
      <RowList
        rows={joinListData}
        drawRow={(record, index) => (
          <JoinBidRecordRow item={record} index={index} isPricing={isPricing} isMine={index === rank} />
        )}
        header={this.renderHead()}
      />
    );
  }
}

const styles = StyleSheet.create({
  rank: { ...text.heading, padding: 12, backgroundColor: colours.white },
  columns: { flexDirection: 'row', gap: 6, paddingHorizontal: 12, paddingVertical: 8 },
  spread: { justifyContent: 'space-between' },
});
