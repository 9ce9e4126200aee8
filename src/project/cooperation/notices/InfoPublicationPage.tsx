import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { PlatformList } from '../PlatformList';
import { UnreadDot } from '../UnreadDot';

interface NoticeRow {
  id: string | number;
  title?: string;
  create_time?: string;
  img?: string | string[];
  /** "1" once the user has opened it. */
  isread?: string | number;
}

/** The notices of one kind. */
export class InfoPublicationPage extends PlatformList<NoticeRow, { tabLabel: string }> {
  protected override searchBox = { placeholder: '搜索关键字...' };

  list = this.listed<{ searchKey: string }>({
    query: { searchKey: '' },
    load: ({ searchKey: searchkey, ...page }) =>
      this.api.get('getNoticeList', { label: this.params.tabLabel, searchkey, ...page }),
  });

  private openNotice({ id }: NoticeRow) {
    const markRead = () =>
      this.list.update((rows) => rows.map((row) => (row.id === id ? { ...row, isread: '1' } : row)));
    this.push('projectYwNoticeDetail', {
      id,
      url: this.endpoints?.getNoticeDetail,
      classname: this.params.tabLabel,
      callback: markRead,
    });
  }

  override renderRow = (notice: NoticeRow) => {
    const [picture] = [notice.img].flat();
    return (
      <Touch onPress={() => this.openNotice(notice)} style={styles.row}>
        <UnreadDot isRead={String(notice.isread) === '1'} />
        <View style={styles.texts}>
          <Text numberOfLines={3} style={styles.title}>
            {notice.title}
          </Text>
          <Text style={text.note}>{notice.create_time}</Text>
        </View>
        {picture && <RemotePicture uri={picture} placeholder={null} style={styles.picture} />}
      </Touch>
    );
  };
}

const styles = StyleSheet.create({
  row: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 10,
    padding: 12,
  },
  texts: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between', gap: 6 },
  title: { ...text.heading, color: '#28314E' },
  picture: { width: 90, height: 80, borderRadius: 6 },
});
