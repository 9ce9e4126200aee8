/*
 * Draws one record and holds the rule for when a prize still waits for approval. The state decides
 * how much shows: 0 leaves just the head line, 4 hides the buttons, and other values show the
 * prize with both. A claim button that waits for approval turns grey but can still be pressed,
 * because ActivityDetail checks `needsApproval` again and tells the user why nothing is claimed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';

/** Once that the user took part in an activity. */
export interface ActivityParticipation {
  createtime?: string;
  /** 0 nothing won, 1 under review, 2 approved, 3 not approved, 4 claimed. */
  state?: number | string;
  /** 1 = the prize is to be shared, and the share approved, before it can be claimed. */
  must_share?: number | string;
  /** 1 to an address, 2 by a phone number, 3 or 4 at once, anything else not at all. */
  get_prize_view?: number | string;
  /**
   * Where the claim is posted.
   */
  getprize_url?: string;
  pic?: string;
  pname?: string;
  state_text?: string;
  share_prize_title?: string;
  share_prize_img_url?: string;
  share_prize_url?: string;
}

/**
 * States without an entry, approved or not, read 未领奖 in the head line.
 */
const results: Record<string, string> = { 0: '未中奖', 4: '已领奖' };
/**
 * Shown just for prizes that are to be shared; a state without an entry reads 未中奖.
 */
const reviews: Record<string, string> = { 1: '审核中', 2: '审核通过', 3: '审核未通过', 4: '已领取' };

const isToBeShared = ({ must_share }: ActivityParticipation) => Number(must_share) === 1;

/**
 * With `must_share` 1, state 3 gives true and state 2 gives false; without it the state doesn't
 * matter. A claimed prize, state 4, can give true as well, but its buttons are hidden.
 */
export const needsApproval = (record: ActivityParticipation) =>
  isToBeShared(record) && Number(record.state) !== 2;

interface RecordRowProps {
  record: ActivityParticipation;
  /**
   * Counts from 1, as it is shown to the user.
   */
  number: number;
  onShare(): void;
  onClaim(): void;
}

export function RecordRow({ record, number, onShare, onClaim }: RecordRowProps) {
  // Makes '4' and 4 compare alike. A missing state becomes NaN, which is neither 0 nor 4, so the
  // prize and its buttons show.
  const state = Number(record.state);
  return (
    <View style={styles.row}>
      <View style={basestyle.item_space_between_row}>
        <Text style={text.label}>
          第{number}次{'  '}
          {record.createtime}
        </Text>
        <Text style={styles.result}>{results[state] ?? '未领奖'}</Text>
      </View>
      {state !== 0 && (
        <View style={styles.prize}>
          <RemotePicture
            uri={record.pic}
            placeholder={<Picture name="load_bg" size={70} />}
            style={styles.picture}
          />
          <View style={styles.texts}>
            <Text style={text.body}>{record.pname}</Text>
            {isToBeShared(record) ? (
              <Text style={text.label}>
                状态:<Text style={styles.review}>{reviews[state] ?? '未中奖'}</Text>
              </Text>
            ) : (
              Boolean(record.state_text) && <Text style={text.label}>({record.state_text})</Text>
            )}
          </View>
          {state !== 4 && (
            <View style={styles.buttons}>
              <RowButton text="分享奖品" color="#10a6e2" onPress={onShare} />
              <RowButton
                filled
                text="领取奖品"
                color={needsApproval(record) ? '#BBBBBB' : '#ff5400'}
                onPress={onClaim}
              />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 8,
    padding: 10,
    borderBottomWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  result: { ...text.label, color: '#F29A85' },
  prize: { ...basestyle.horizontal, gap: 10, padding: 8, borderRadius: 4, backgroundColor: colours.tint },
  picture: { width: 70, height: 70 },
  texts: { flex: 1, gap: 4 },
  review: { color: '#10a6e2' },
  buttons: { gap: 12 },
});
