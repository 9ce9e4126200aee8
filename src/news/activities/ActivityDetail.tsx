/*
 * Shows one activity above the user's records of it, and lets a prize be shared or claimed. One
 * request to the `url` param feeds both parts: `record_detail` becomes the rows, and the header
 * reads the activity from the first reply the list keeps. A claim passes the approval check, then
 * `get_prize_view` picks the way: by address, by phone number or at once. Each way posts to the
 * record's own `getprize_url`, and the records are loaded again after a claim.
 */
import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { getRecord } from '@/base/storage/store';
import { checkPhone } from '@/base/tools/phones';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { SharePanel } from '@/ui/media/SharePanel';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { Banner } from './Banner';
import { needsApproval, RecordRow, type ActivityParticipation } from './RecordRow';

interface ActivityInfo {
  act_name?: string;
  start_time?: string;
  ban_pic?: string;
  act_desc?: string;
  state_text?: string;
}

interface ActivityReply {
  /** The activity alone. */
  activity_detail?: ActivityInfo[];
  record_detail?: ActivityParticipation[];
}

/** An activity, and what the user has won in it. */
export class ActivityDetail extends ListScreen<ActivityParticipation, { url: string }> {
  override title = '活动详情';
  private readonly sharePanel = createRef<SharePanel>();

  /** The records come whole. */
  list = this.paged<{}, ActivityReply | null>({
    // ActivityList passes a row's `record_detail` here as the complete address.
    load: () => this.api.get(this.params.url),
    rows: (reply) => reply?.record_detail,
  });

  private share = ({ share_prize_title, share_prize_img_url, share_prize_url }: ActivityParticipation) => {
    // Without a link the panel stays shut and a message shows. The null further down stands where
    // Activity passes a page's `sharelist`: a record names no targets.
    if (!isDataValid(share_prize_url)) return this.tell('暂时无法分享！');
    const data = { title: share_prize_title, imageurl: share_prize_img_url };
    void this.sharePanel.current?.show(data, null, share_prize_url);
  };

  /** How a claim goes out, whatever it needs to know. */
  private claiming = ({ getprize_url = '' }: ActivityParticipation) => ({
    wait: '领取中…',
    // The address belongs to the record, while the body holds just what the chosen way has
    // gathered.
    send: (body: object) => this.api.post(getprize_url, body),
    done: '领取奖品成功',
    failed: (reason: string) => `领取失败:${reason}`,
  });

  private claimAtOnce = (record: ActivityParticipation, body = {}) =>
    this.run({ ...this.claiming(record), then: this.refreshData }, body);

  private claimToAddress = async (record: ActivityParticipation) => {
    // The fallback keeps the destructuring from throwing when no configuration is stored. The
    // address is then undefined, and the address screen opens all the same.
    const { jump_urls } = (await getRecord('maincfg'))?.qvzk_message_urls ?? {};
    this.visit('receiptAddr', {
      coFrom: 'firmOrder',
      url: jump_urls?.order?.token,
      // Nothing is posted until the other screen hands an address back.
      reBack: ({ linkman, telphone, address_detail }) =>
        void this.claimAtOnce(record, {
          recvname: linkman,
          recvphone: telphone,
          recvaddr: address_detail,
        }),
    });
  };

  private claimByPhone = async (record: ActivityParticipation) => {
    const claimed = await this.askForm<{ recvphone: string }>({
      title: '输入电话号码',
      start: { recvphone: '' },
      // Takes the current values, so `wrong` follows the typing: the ten digits 1380000000 keep
      // the form from posting.
      rows: ({ recvphone }) => [
        {
          kind: 'text',
          field: 'recvphone',
          hint: '电话号码',
          keyboard: 'phone-pad',
          maxLength: 11,
          wrong: checkPhone(recvphone),
        },
      ],
      of: record.getprize_url,
      ...this.claiming(record),
    });
    // No `then` is passed to the form, so the reload happens here, and only after a claim.
    if (claimed) await this.refreshData();
  };

  /** By `get_prize_view`. */
  private readonly claims: Record<string, (record: ActivityParticipation) => unknown> = {
    1: this.claimToAddress,
    2: this.claimByPhone,
    // The two entries above are read while the instance is built, so their fields must be declared
    // earlier. This arrow looks up `claimAtOnce` at the press.
    3: (record) => this.claimAtOnce(record),
    4: (record) => this.claimAtOnce(record),
  };

  private claim = (record: ActivityParticipation) => {
    if (needsApproval(record)) return this.tell('分享奖品！待审核通过后方可领取');
    // String lets 2 and '2' find the same entry. A kind without one, such as 5, makes the press do
    // nothing.
    return this.claims[String(record.get_prize_view)]?.(record);
  };

  private renderActivity = () => {
    // With no activity in the reply the header still renders, with 暂无相关信息 as its state.
    const [activity = {}] = listOf(this.list.first?.activity_detail);
    return (
      <>
        <View style={styles.activity}>
          <Text style={text.heading}>{activity.act_name}</Text>
          <Text style={styles.time}>{activity.start_time}</Text>
          <Banner uri={activity.ban_pic} resizeMode="contain" style={styles.banner} />
          <Text style={text.label}>
            {'   '}
            {activity.act_desc}
          </Text>
          <Text style={styles.state}>
            {activity.state_text ? `${activity.state_text}>>` : '暂无相关信息'}
          </Text>
        </View>
        <Text style={styles.caption}>参与记录</Text>
      </>
    );
  };

  protected override listLook() {
    return { renderHeader: this.renderActivity };
  }

  override renderRow = (record: ActivityParticipation, index: number) => (
    <RecordRow
      record={record}
      number={index + 1}
      onShare={() => this.share(record)}
      onClaim={() => void this.claim(record)}
    />
  );

  protected override renderFooter() {
    return <SharePanel ref={this.sharePanel} />;
  }
}

/**
 * The banner leaves out the padding of 10 on both sides: 370 on a screen 390 wide.
 */
const styles = StyleSheet.create({
  activity: { gap: 6, marginBottom: 12, padding: 10, backgroundColor: colours.white },
  time: { ...text.note, color: '#888888' },
  banner: { width: screenWidth - 20, height: 100 },
  state: { ...text.label, color: '#F29A85' },
  caption: { ...text.heading, padding: 10, color: '#10a6e2', backgroundColor: colours.white },
});
