import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { withQuery } from '@/base/net/address';
import { showUserPhone } from '@/base/tools/phones';
import { wholeNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { StateTag } from '@/ui/marks/StateTag';
import { MediaPicture } from '@/ui/media/MediaPicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { getShowState, hasFixedPrice, ownBidOn, remainderOf, type BidItem, type BidRecord } from './bid';

interface RowProps {
  rowData: BidItem;
  /** Shows the user's own bid. */
  fromMine?: boolean;
}

const Red = ({ children }: { children: ReactNode }) => <Text style={styles.red}>{children}</Text>;

const Name = ({ rowData }: RowProps) => (
  <View style={styles.line}>
    {hasFixedPrice(rowData) ? (
      <StateTag outlined text="定价" color="#10DBDD" />
    ) : (
      <StateTag outlined text="竞价" color="#58A0FF" />
    )}
    <Text numberOfLines={1} style={styles.name}>
      {rowData.productName}
    </Text>
  </View>
);

const Message = ({ rowData: { productMsg } }: RowProps) =>
  isDataValid(productMsg) && (
    <Text numberOfLines={1} style={text.note}>
      {productMsg}
    </Text>
  );

const State = ({ rowData, fromMine }: RowProps) => {
  const { stateText, stateBg } = getShowState(rowData, fromMine);
  return <StateTag text={stateText} color={stateBg} />;
};

/** How many take part, and where the goods are. */
const Participants = ({ rowData, placeTitle = '' }: RowProps & { placeTitle?: string }) => (
  <>
    <Text style={text.note}>{rowData.summaryPrice?.cnt ?? 0}人参与</Text>
    <View style={styles.rule} />
    <IconFont name="dizhiguanli" size={12} color={colours.label} />
    <Text numberOfLines={1} style={styles.place}>
      {placeTitle}
      {rowData.province}
      {rowData.city}
    </Text>
  </>
);

const side = screenWidth / 3.5;

const Thumbnail = ({ rowData: { smallImg }, viewFileUrl = '' }: RowProps & { viewFileUrl?: string }) => (
  <MediaPicture
    address={
      isDataValid(smallImg) ? withQuery(viewFileUrl, { fileId: smallImg }) : TesmarImages.jiyaList_small_img
    }
    width={side}
    height={side}
    resizeMode="contain"
  />
);

interface ProgressBarViewProps {
  rowData: BidItem;
  /** The bar alone. */
  fromDetailPage?: boolean;
}

/** How much of a product is taken. */
export function ProgressBarView({ rowData, fromDetailPage }: ProgressBarViewProps) {
  const { number, state, summaryPrice, unitPrice } = rowData;
  const offered = wholeNumber(number);
  const isOver = String(state) === '2';
  const share = offered > 0 && !isOver ? wholeNumber(summaryPrice?.totalNumber) / offered : 0;
  const bar = (
    <View style={[styles.track, !fromDetailPage && styles.trackInLine]}>
      <View style={[styles.fill, { width: `${Math.min(100 * share, 100)}%` }]} />
    </View>
  );
  if (fromDetailPage) return bar;
  return (
    <View style={[styles.line, styles.wraps]}>
      {bar}
      <Text style={text.note}>
        剩余:{remainderOf(rowData)}
        <Text style={styles.offered}>/{number}</Text>
      </Text>
      <Text style={text.note}>
        价格:<Red>￥{unitPrice}</Red>
      </Text>
    </View>
  );
}

interface RowViewProps extends RowProps {
  onRowPress?(): void;
  /** Where the thumbnails lie. */
  viewFileUrl?: string;
}

/** A product in a list. */
export function RowView({ rowData, fromMine = false, onRowPress, viewFileUrl }: RowViewProps) {
  const own = ownBidOn(rowData);
  const isFixed = hasFixedPrice(rowData);
  return (
    <Touch onPress={onRowPress} style={styles.card}>
      <Thumbnail rowData={rowData} viewFileUrl={viewFileUrl} />
      <View style={styles.texts}>
        <Name rowData={rowData} />
        <Message rowData={rowData} />
        <View style={styles.foot}>
          <View style={styles.line}>
            {fromMine ? (
              <Text style={text.note}>
                竞标数量：<Red>{own?.number}</Red>樘
              </Text>
            ) : (
              !isFixed && <Text style={text.note}>总数：{rowData.number}</Text>
            )}
            {!fromMine && Number(own?.number) > 0 && <StateTag outlined text="已参与" color="#58A0FF" />}
          </View>
          {!fromMine && isFixed && <ProgressBarView rowData={rowData} />}
          <View style={styles.line}>
            <Participants rowData={rowData} />
            <State rowData={rowData} fromMine={fromMine} />
          </View>
        </View>
      </View>
    </Touch>
  );
}

/** The head of a product's page. */
export const DetailRowInfo = ({ rowData, fromMine }: RowProps) => (
  <View style={styles.head}>
    <Name rowData={rowData} />
    <Message rowData={rowData} />
    {isDataValid(rowData.remark) && <Text style={text.note}>{rowData.remark}</Text>}
    <View style={basestyle.item_space_between_row}>
      <Text style={text.label}>
        价格：<Text style={text.price}>{rowData.unitPrice}</Text>
      </Text>
      <State rowData={rowData} fromMine={fromMine} />
    </View>
    <View style={styles.line}>
      <Participants rowData={rowData} placeTitle="发货地：" />
    </View>
  </View>
);

interface JoinBidRecordRowProps {
  item: BidRecord;
  index: number;
  /** The product has a fixed price. */
  isPricing: boolean;
  isMine: boolean;
  /** On the page of the product, which has no column for the time. */
  fromDetail?: boolean;
}

/** One of the bids on a product. What others bid is nobody's business; at a fixed price all may know how many they take. */
export function JoinBidRecordRow({ item, index, isPricing, isMine, fromDetail }: JoinBidRecordRowProps) {
  const { phone, unitPrice, number, pidTime } = item;
  return (
    <View style={[styles.record, { backgroundColor: index % 2 ? colours.white : colours.lightBlue }]}>
      <View style={[styles.line, recordColumns.bidder]}>
        <IconFont
          name={isPricing && index === 0 ? 'huangguan' : 'jingpai'}
          size={16}
          color={index === 0 ? '#58A0FF' : '#D8D8D8'}
        />
        <Text style={text.value}>{showUserPhone(phone)}</Text>
        {!isPricing && isMine && (
          <>
            <View style={styles.dot} />
            <Text style={text.value}>
              <Red>￥{unitPrice}</Red> {number}樘
            </Text>
          </>
        )}
      </View>
      {isPricing && !fromDetail && <Text style={[styles.time, recordColumns.time]}>{pidTime}</Text>}
      {isPricing ? (
        <Text style={[styles.taken, !fromDetail && recordColumns.number]}>{number}樘</Text>
      ) : (
        <Text style={styles.time}>{pidTime}</Text>
      )}
    </View>
  );
}

interface ConrirmBidRowViewProps {
  rowData: BidItem;
  onCancel?(): void;
  onConfirm?(): void;
  viewFileUrl?: string;
}

/** A product that is due for dispatch to the user. */
export function ConrirmBidRowView({ rowData, onCancel, onConfirm, viewFileUrl }: ConrirmBidRowViewProps) {
  const own = ownBidOn(rowData);
  return (
    <View style={styles.card}>
      <Thumbnail rowData={rowData} viewFileUrl={viewFileUrl} />
      <View style={styles.texts}>
        <Name rowData={rowData} />
        <Message rowData={rowData} />
        <View style={[styles.line, styles.wraps]}>
          <Text style={text.note}>
            成交数量：<Red>{own?.number}</Red>樘
          </Text>
          <Text style={text.note}>
            成交价格：￥<Red>{own?.unitPrice}</Red>
          </Text>
        </View>
        <View style={styles.buttons}>
          <RowButton text="取消" onPress={onCancel} />
          <RowButton filled text="确认" onPress={onConfirm} />
        </View>
      </View>
    </View>
  );
}

/** The columns of the bids at a fixed price. */
export const recordColumns = StyleSheet.create({
  bidder: { flex: 2 },
  time: { flex: 3, textAlign: 'center' },
  number: { flex: 1, textAlign: 'center' },
});

const styles = StyleSheet.create({
  card: { ...basestyle.card, flexDirection: 'row', gap: 10, marginBottom: 10, padding: 10 },
  texts: { flex: 1, gap: 4 },
  foot: { flexGrow: 1, gap: 4, justifyContent: 'flex-end' },
  head: { gap: 6, padding: 12, backgroundColor: colours.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  wraps: { flexWrap: 'wrap' },
  name: { ...text.heading, flex: 1 },
  place: { ...text.note, flex: 1 },
  rule: { width: 1, height: 10, backgroundColor: colours.outline },
  red: { color: '#FF6E6E' },
  offered: { color: colours.faint },
  track: { height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: '#E9E9E9' },
  trackInLine: { flex: 1, minWidth: 40 },
  fill: { height: 10, borderRadius: 5, backgroundColor: '#58A0FF' },
  record: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 40, paddingHorizontal: 12 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: '#58A0FF' },
  time: text.note,
  taken: { ...text.value, color: '#FF6E6E' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10, marginTop: 4 },
});
