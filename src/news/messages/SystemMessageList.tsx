import { StyleSheet, Text } from 'react-native';
import { emitEvent } from '@/base/events';
import { failure, pending } from '@/base/outcome';
import type { MainConfig, MessageUrlTable, Urls } from '@/base/records';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { unreadCount } from '@/base/unread';
import { tokenInQuery } from '@/kit/Api';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { goOtherPage } from './goOtherPage';
import { MessageRow } from './MessageRow';
import type { SystemMessage } from './message';

interface MessagePage {
  data?: SystemMessage[];
  count?: number;
  count_noread?: number | string;
}

interface SystemMessageParams {
  MainData?: MainConfig;
}

/** The messages of the user. A tap on one marks it read and opens what it is about. */
export class SystemMessageList extends ListScreen<SystemMessage, SystemMessageParams> {
  private counted?: MessagePage;

  /** Read anew whenever it is needed: a configuration that comes after the start brings another one. */
  private get table() {
    return this.params.MainData?.qvzk_message_urls ?? ({} as MessageUrlTable);
  }

  protected override get endpoints(): Urls {
    const { jump_urls: _, ...urls } = this.table;
    return urls;
  }

  list = this.paged<{}, MessagePage>({
    load: (page) =>
      pending(async () =>
        isTokenLogin(await readMainToken())
          ? this.api.get('msg_getlist', { appver: 'v1', ...page }, tokenInQuery)
          : failure('需要登录！'),
      ),
  });

  protected override opened() {
    this.list.subscribe(this.takeUnread);
    this.listen('refreshMsgList', this.refresh);
  }

  /** Some may have been read on another phone. A reply without the number says nothing of it. */
  private takeUnread = () => {
    const { reply } = this.list;
    if (!reply || reply === this.counted) return;
    this.counted = reply;
    const unread = parseInt(String(reply.count_noread), 10);
    if (unread >= 0 && unread !== unreadCount()) emitEvent('installDailyNum', unread);
  };

  private refresh = () => void this.busy.during(this.list.reload(), '');

  private openMessage = (message: SystemMessage) => {
    if (String(message.state) !== '1') void this.markOpened(message);
    goOtherPage(message, this.table.jump_urls);
  };

  /** Nobody waits for that. */
  private async markOpened({ id }: SystemMessage) {
    const marked = await this.markRead({ type: 1, id });
    if (marked.ok) void this.list.reloadShown();
    else this.tell(marked.text);
  }

  private markRead = (which: { type: 1 | 2; id?: SystemMessage['id'] }) =>
    this.api.get('msg_getdetail', which, tokenInQuery);

  /** It does no harm to mark a message twice, so nobody is kept or asked about it. */
  private clearUnread = () =>
    unreadCount() > 0 &&
    this.run({
      reads: true,
      wait: '请稍等…',
      send: () => this.markRead({ type: 2 }),
      then: () => this.list.reloadShown(),
    });

  protected override renderHeader() {
    if (!this.list.page) return null;
    return (
      <Touch onPress={this.clearUnread} style={styles.clear}>
        <IconFont name="qingchu" size={16} color={text.label.color} />
        <Text style={text.label}>清除未读</Text>
      </Touch>
    );
  }

  override renderRow = (message: SystemMessage) => (
    <MessageRow message={message} onPress={() => this.openMessage(message)} />
  );
}

const styles = StyleSheet.create({
  clear: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 4,
    paddingHorizontal: 15,
    paddingVertical: 10,
  },
});
