import { Fragment } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { TabParams } from '@/base/nav/routes';
import { useUnread } from '@/base/unread';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { SystemMessageList } from './SystemMessageList';

const UnreadBadge = () => {
  const count = useUnread();
  return count > 0 ? <Text style={styles.badge}>{count}</Text> : null;
};

/** The tab with what the systems of the maker tell the user. */
export class SystemMessageIndex extends Screen<Partial<TabParams>> {
  override title = '系统消息';
  private openings = 0;

  protected override opened() {
    this.listen('refreshHomeLogin', () => {
      this.openings += 1;
      this.redraw();
    });
  }

  protected override navBar() {
    return { leftIconName: undefined, titleIcon: <UnreadBadge /> };
  }

  protected override renderContent() {
    const { MainData } = this.params;
    // Another user begins with a list of his own.
    return <Fragment key={this.openings}>{this.renderPart(SystemMessageList, { MainData })}</Fragment>;
  }
}

const styles = StyleSheet.create({
  badge: {
    ...text.tag,
    minWidth: 16,
    marginLeft: 6,
    paddingHorizontal: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#FF5E5E',
    textAlign: 'center',
  },
});
