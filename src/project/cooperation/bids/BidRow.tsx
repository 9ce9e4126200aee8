import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { PickMark } from '@/ui/marks/PickMark';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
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
    <ListCard
      holdsButtons
      onPress={onPress}
      mark={
        <>
          {isPicked === undefined ? (
            isMarked && <UnreadDot isRead={String(bid.isread) === '1'} />
          ) : (
            <PickMark name={bid.projectName ?? ''} isPicked={isPicked} onPress={onPress} />
          )}
          <StateTag text={state} color={color} textColor={textColor} />
        </>
      }
      title={bid.projectName}
      titleLines={1}
      aside={
        onJoin &&
        isOpen(bid) && (
          <RowButton
            filled
            text={isFree(bid) ? '报名' : '已报名'}
            color={isFree(bid) ? '#4299FF' : '#B4B9C6'}
            disabled={!isFree(bid)}
            onPress={onJoin}
          />
        )
      }
      fields={[
        ['产品类别', bid.productType],
        ['项目金额', bid.projectMoney],
        isInspected && ['综合评分', bid.score],
        isInspected && ['飞检次数', bid.fjNum],
      ]}
    >
      <Fields fields={[['项目地点', bid.projectPlace], !isOpen(bid) && ['中标人', bid.customercode]]} />
    </ListCard>
  );
};
