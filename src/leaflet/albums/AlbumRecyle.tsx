import { Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { AlbumList, nameOf, type AlbumColumn } from './AlbumList';
import type { SharedAlbumRow } from './records';

interface AlbumRecyleParams {
  /** An album is on the list again. */
  callback?(): void;
}

/** The albums that the user has thrown away. */
export class AlbumRecyle extends AlbumList<AlbumRecyleParams> {
  override title = '电子图册回收站';
  protected override endpoint = 'getRecycleBinList';
  protected override tip = '提示：还原操作把数据恢复到电子图册中可继续分享';

  protected override columns: AlbumColumn[] = [
    { title: 'ID', flex: 1.5, draw: ({ id }) => <Text style={text.note}>{id}</Text> },
    { ...this.numberOfProducts, title: '数量', flex: 1.5 },
    this.created,
    this.remark,
    {
      title: '操作',
      flex: 3,
      draw: (album) => (
        <View style={{ gap: 8 }}>
          <RowButton text="删除" color={colours.orange} onPress={() => void this.remove(album)} />
          <RowButton text="还原" filled onPress={() => void this.restore(album)} />
        </View>
      ),
    },
  ];

  private remove = (album: SharedAlbumRow) =>
    this.run({
      ask: {
        title: '删除',
        text: `是否删除${nameOf(album, '该条')}信息？\n删除后将无法恢复`,
        ok: { text: '删除', color: colours.orange },
      },
      wait: '删除中',
      send: () => this.api.post('delShareData', { data: { id: album.id } }),
      done: '删除成功',
      then: this.refreshData,
    });

  private restore = ({ id }: SharedAlbumRow) =>
    this.run({
      wait: '',
      send: () => this.api.post('hideShowAbulmShare', { data: { id, type: '1' } }),
      done: '操作成功',
      then: async () => {
        await this.refreshData();
        this.params.callback?.();
      },
    });
}
