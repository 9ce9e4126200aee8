/*
 * Shows one person's assignment of a leaflet: who he is, whether he has shared it, how often it
 * was viewed and when he may share it. The card only reads the record. A press on the button is
 * reported through `onWithdraw`, and the card changes once the parent passes a record with another
 * `isCancel`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { MicroLeafletCache } from '../kit/MicroLeafletCache';
import { isCode, type Code } from '../kit/records';

/** A person who is to share a leaflet. */
export interface LeafletAssignDetail {
  id: Code;
  userName?: string;
  userNo?: string;
  deptName?: string;
  userPhone?: string;
  /** "1" once he need no longer. */
  isCancel?: Code;
  /** "1" once he has. */
  isShare?: Code;
  /** How often others have looked at what he shared. */
  shareViewNumber?: number | null;
  /** 2 from `shareStartDate` to `shareEndDate`. */
  sharePeriodType?: Code;
  /**
   * Both dates count only where `sharePeriodType` is 2; otherwise they are ignored, even if they
   * are filled in.
   */
  shareStartDate?: string;
  shareEndDate?: string;
}

interface AssignmentCardProps {
  assignment: LeafletAssignDetail;
  /**
   * Can't be called again for a cancelled assignment, because its button is disabled.
   */
  onWithdraw(): void;
}

/**
 * The flags are compared through isCode() and not with `===`, since a `Code` need not be a number.
 */
export function AssignmentCard({ assignment, onWithdraw }: AssignmentCardProps) {
  const { userName, userNo, deptName, userPhone, shareViewNumber, shareStartDate, shareEndDate } = assignment;
  const isCancelled = isCode(assignment.isCancel, 1);
  const isShared = isCode(assignment.isShare, 1);
  // A missing count becomes NaN and null becomes 0. Neither is above 0, so both read 无, while 3
  // reads "3/次".
  const views = Number(shareViewNumber);
  // Any other type, or none, reads as 无限制, without a limit.
  const period = isCode(assignment.sharePeriodType, 2)
    ? MicroLeafletCache.formatDateStr(shareStartDate, shareEndDate)
    : '无限制';
  return (
    <ListCard
      title={
        <>
          {userName} <Text style={styles.number}>{userNo}</Text>
        </>
      }
      aside={
        <RowButton
          text={isCancelled ? '已取消' : '取消'}
          color={isCancelled ? colours.faint : colours.orange}
          disabled={isCancelled}
          onPress={onWithdraw}
        />
      }
    >
      <Fields
        fields={[
          ['部门', deptName],
          ['电话号码', userPhone],
        ]}
      />
      <View style={styles.facts}>
        <Fact
          title="分享状态"
          value={isShared ? '已分享' : '未分享'}
          color={isShared ? '#08CFD1' : '#85A8CD'}
        />
        <Fact title="分享情况" value={views > 0 ? `${views}/次` : '无'} />
        <Fact title="分享时段" value={period} isWide />
      </View>
    </ListCard>
  );
}

interface FactProps {
  title: string;
  value: string;
  /**
   * Left out, the value keeps the colour of its text style.
   */
  color?: string;
  /**
   * Gives the fact twice the share of the row: with shares of 1, 1 and 2 the period gets half of
   * the width left beside the gaps.
   */
  isWide?: boolean;
}

const Fact = ({ title, value, color, isWide }: FactProps) => (
  <View style={{ flex: isWide ? 2 : 1 }}>
    <Text style={text.note}>{title}</Text>
    <Text style={[text.value, color && { color }]}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  number: { ...text.label, fontWeight: 'normal' },
  facts: {
    flexDirection: 'row',
    gap: 8,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
});
