import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { PickMark } from '@/ui/marks/PickMark';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { UnreadDot } from '../UnreadDot';
import { isFree, isOpen, stateOf, type CooperationBid } from './bid';

interface BidRowProps {
  bid: CooperationBid;
  /** It shows whether it was read. */
  isMarked: boolean;
  /** While the user picks bids to share: whether this is one of them. */
  isPicked?: boolean;
  onPress(): void;
  /** Without it there is nothing to sign up for. */
  onJoin?(): void;
}

export const BidRow = ({ bid, isMarked, isPicked, onPress, onJoin }: BidRowProps) => {
  const { text: state, color, textColor } = stateOf(bid);
  const isInspected = !isOpen(bid) && Number(bid.fjNum) > 0;
  return (
    <Touch holdsButtons onPress={onPress} style={styles.row}>
      <View style={styles.head}>
        {isPicked === undefined ? (
          isMarked && <UnreadDot isRead={String(bid.isread) === '1'} />
        ) : (
          <PickMark name={bid.projectName ?? ''} isPicked={isPicked} onPress={onPress} />
        )}
        <StateTag text={state} color={color} textColor={textColor} />
        <Text numberOfLines={1} style={styles.name}>
          {bid.projectName}
        </Text>
        {onJoin && isOpen(bid) && (
          <RowButton
            filled
            text={isFree(bid) ? '报名' : '已报名'}
            color={isFree(bid) ? '#4299FF' : '#B4B9C6'}
            disabled={!isFree(bid)}
            onPress={onJoin}
          />
        )}
      </View>
      <Fields
        columns={2}
        fields={[
          ['产品类别', bid.productType],
          ['项目金额', bid.projectMoney],
          isInspected && ['综合评分', bid.score],
          isInspected && ['飞检次数', bid.fjNum],
        ]}
      />
      <Fields fields={[['项目地点', bid.projectPlace], !isOpen(bid) && ['中标人', bid.customercode]]} />
    </Touch>
  );
};

const styles = StyleSheet.create({
  row: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  head: { ...basestyle.horizontal, gap: 8, minHeight: 28 },
  name: { ...text.heading, flex: 1 },
});
