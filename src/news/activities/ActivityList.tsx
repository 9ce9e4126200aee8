/*
 * Lists activities in one of two modes, chosen by the `pagename` param. Both modes load the same
 * address and draw the same rows; the title, the button of the bar and the target of a press
 * differ. A press goes through `afterLogin` first, then pushes either `activitydetail` with the
 * address of the records, or `activity` with the addresses of the page and its data.
 */
import { StyleSheet, Text, View } from 'react-native';
import { afterLogin } from '@/base/nav/loginGuard';
import { settings } from '@/base/settings';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import type { NavBarProps } from '@/ui/NavBar';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { Banner } from './Banner';

interface ActivityRow {
  act_name?: string;
  start_time?: string;
  ban_pic?: string;
  state_text?: string;
  /**
   * Without it the state text turns grey and `openPage` stops with a message.
   */
  detail_url?: string;
  /** 1 = it has a page of its own. */
  act_type?: string | number;
  html_url?: string;
  navbg?: string;
  /** Where the user's own records of it are. */
  record_detail?: string;
}

interface ActivityListParams {
  /** "huodong" are the activities themselves, anything else what the user has won in them. */
  pagename?: string;
}

const address = `${settings.platformUrl}/tesmar.php/Api/Activity/activity_list/ptype/vkq`;

/** The activities of the maker. */
export class ActivityList extends ListScreen<ActivityRow, ActivityListParams> {
  /**
   * Has to stand above `title`, whose initializer reads it. A missing `pagename` counts as
   * records, which is why the button of the bar can push this list without params.
   */
  private readonly isRecords = this.params.pagename !== 'huodong';
  override title = this.params.pageTitle || (this.isRecords ? '活动记录' : '活动列表');

  /** They come whole. */
  list = this.paged({ load: () => this.api.get(address) });

  private openRecords = ({ record_detail }: ActivityRow) => {
    if (record_detail) this.push('activitydetail', { url: record_detail });
  };

  private openPage = ({ detail_url, act_type, html_url, act_name, navbg }: ActivityRow) => {
    if (!detail_url) return this.tell('暂无活动信息');
    // Both 1 and '1' pass. Another type, or a missing page, ends the press without a message.
    if (String(act_type) !== '1' || !html_url) return;
    this.push('activity', { htmlurl: html_url, detailurl: detail_url, title: act_name, navbg });
  };

  /**
   * The records offer no button, so they don't lead to a second list of records.
   */
  protected override navBar(): NavBarProps {
    return this.isRecords
      ? {}
      : { rightButtonTitle: '活动记录', onRightButtonPress: () => this.push('activitylist') };
  }

  override renderRow = (activity: ActivityRow) => (
    <View style={styles.row}>
      <Text style={styles.time}>{activity.start_time}</Text>
      <Touch
        style={styles.card}
        onPress={() => afterLogin(() => (this.isRecords ? this.openRecords : this.openPage)(activity))}
      >
        <Banner uri={activity.ban_pic} style={styles.banner} />
        <View style={styles.foot}>
          <Text style={styles.name}>{activity.act_name}</Text>
          <Text style={[text.label, { color: activity.detail_url ? '#ff4500' : '#cdcdcd' }]}>
            {activity.state_text}&gt;&gt;
          </Text>
        </View>
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, marginTop: 12 },
  time: { ...text.note, color: '#888', textAlign: 'center' },
  card: { ...basestyle.card, overflow: 'hidden', borderWidth: 1, borderColor: colours.rule },
  banner: { height: 150 },
  foot: { ...basestyle.horizontal, gap: 10, padding: 12 },
  name: { ...text.body, flex: 1 },
});
