import { Keyboard, StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { tokenInQuery } from '@/kit/Api';
import { PagedList } from '@/kit/PagedList';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PagedListView } from '@/ui/list/PagedListView';
import { Tick } from '@/ui/marks/Tick';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** "1": the user does not want to be reminded any more. */
    closeProjectConsJournalToast: string;
  }
}

interface Reminder {
  projectNumber: string;
  /** What is due. */
  state?: string;
}

interface ReminderProps {
  urls?: Urls;
  /** Told whether there is anything to enter. */
  updateData(isWaiting: boolean): void;
}

/** Opens by itself over the journal while processes of some projects wait to be entered. */
export class ConsJournalProcessReminder extends OpenedByRef<ReminderProps, true> {
  protected override backend = 'project' as const;

  private readonly list = this.uses(
    new PagedList<Reminder>({
      size: 20,
      load: ({ page, pagesize: pageSize }) =>
        this.api.get('getProcessRemind', { page, pageSize }, tokenInQuery),
      onFailure: (text) => this.state.isVisible && this.tell(text),
    }),
  );

  private get count() {
    return this.list.count || this.list.dataSize;
  }

  protected override opened() {
    this.list.subscribe(this.update);
    void this.remind();
  }

  private update = () => {
    if (!this.list.busy && this.list.page) this.props.updateData(this.count > 0);
  };

  private async remind() {
    const [isClosed] = await Promise.all([
      getAsyncStorage('closeProjectConsJournalToast'),
      this.list.reload(),
    ]);
    if (!this.here || !this.count || isClosed === '1') return;
    Keyboard.dismiss();
    this.open(true);
  }

  private closeForGood = () => {
    void setStorage('closeProjectConsJournalToast', '1');
    this.close();
  };

  private openDetail = ({ projectNumber }: Reminder) =>
    nav.push('ConsJournalProcessInfo', { urls: this.props.urls, projectNumber, closeCallback: this.close });

  private renderRow = (reminder: Reminder, index: number) => (
    <View style={[styles.row, index % 2 === 1 && styles.tinted]}>
      <Text style={[text.note, styles.cell]}>{reminder.projectNumber}</Text>
      <Text style={[text.note, styles.state]}>{reminder.state}</Text>
      <PressText style={[styles.cell, styles.detail]} onPress={() => this.openDetail(reminder)}>
        详情
      </PressText>
    </View>
  );

  override render() {
    return (
      <OverlayModal
        visible={this.state.isVisible}
        coverScreen={false}
        onRequestClose={this.close}
        style={styles.layer}
      >
        <View style={styles.box}>
          <Text style={[text.heading, styles.title]}>工序填报提醒</Text>
          <Touch aria-label="关闭" onPress={this.close} style={styles.close}>
            <IconFont name="guanbi" size={18} color={colours.faint} />
          </Touch>
          <Text style={text.body}>
            你有需要填报的施工工序<Text style={styles.count}>{this.count}</Text>条
          </Text>
          <View style={[styles.row, styles.head]}>
            <Text style={[text.label, styles.cell]}>项目序号</Text>
            <Text style={[text.label, styles.state]}>状态</Text>
            <Text style={[text.label, styles.cell]}>详情</Text>
          </View>
          <View style={styles.list}>
            <PagedListView list={this.list} renderRow={this.renderRow} moreToastText=" " />
          </View>
          <Touch role="checkbox" aria-checked={false} onPress={this.closeForGood} style={styles.never}>
            <Tick isOn={false} size={16} />
            <Text style={text.label}>不再显示此提示</Text>
          </Touch>
        </View>
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: {
    width: '85%',
    maxWidth: 480,
    height: '70%',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colours.white,
  },
  title: { paddingVertical: 14, textAlign: 'center' },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: colours.red },
  list: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  tinted: { backgroundColor: colours.tint },
  head: { marginTop: 8, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  cell: { flex: 1, textAlign: 'center' },
  state: { flex: 2 },
  detail: { ...text.note, paddingVertical: 10, color: colours.red, textDecorationLine: 'underline' },
  never: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, height: 44 },
});
