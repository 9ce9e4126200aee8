import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { AlbumList, nameOf, type AlbumColumn } from './AlbumList';
import { recommendRows, type RecommendFields } from './recommendRows';
import type { AlbumClasses, SharedAlbumRow } from './records';

const isRecommended = ({ is_recommend }: SharedAlbumRow) => Number(is_recommend) === 1;
const actionWidth = 75;

/** The albums that the user has saved. */
export class AlbumShareList extends AlbumList {
  override title = '电子图册';
  protected override endpoint = 'getShareDataList';
  protected override tip = '提示：点击产品数量可以查看分享的产品';
  private readonly classes = this.loads<AlbumClasses | null>(() => this.api.get('getAlbumClass'));

  protected override columns: AlbumColumn[] = [
    { title: 'ID', flex: 1.5, draw: ({ id }) => <Text style={text.note}>{id}</Text> },
    this.numberOfProducts,
    this.created,
    this.remark,
    {
      title: '操作',
      flex: 3,
      draw: (album) => (
        <>
          <RowButton
            text="分享"
            filled
            onPress={() => this.share(album, { jobnum: this.list.reply?.jobnum, date: 'yyyyMMdd' })}
          />
          {isRecommended(album) && Boolean(album.recommend_class_name) && (
            <Text style={styles.recommended}>{album.recommend_class_name}</Text>
          )}
        </>
      ),
    },
  ];

  private remove = (album: SharedAlbumRow) =>
    this.run({
      ask: { title: '删除', text: `是否把${nameOf(album, '该条图册')}删除到【回收站】中？` },
      wait: '删除中',
      send: () => this.api.post('hideShowAbulmShare', { data: { id: album.id, type: '2' } }),
      done: '删除成功',
      then: this.refreshData,
    });

  private withdraw = ({ id }: SharedAlbumRow) =>
    this.run({
      wait: '',
      send: () => this.api.post('setRecommend', { data: { id } }),
      done: '操作成功',
      then: this.refreshData,
    });

  private recommend = async (album: SharedAlbumRow) => {
    const { id } = album;
    const chosen = await this.askForm<RecommendFields>({
      title: '推荐',
      start: {},
      rows: () => [
        { kind: 'heading', title: `${nameOf(album, '')}设置为推荐图册` },
        ...recommendRows({
          classes: this.classes,
          retry: () => this.busy.during(this.classes.reload()),
          titles: ['请设置图册分类', '发布范围'],
        }),
      ],
      of: String(id),
      wait: '',
      send: (recommendation) => this.api.post('setRecommend', { data: { id, ...recommendation } }),
      done: '操作成功',
    });
    if (chosen) await this.refreshData();
  };

  protected override navBar() {
    return {
      rightButtonTitle: '回收站',
      rightIconName: 'huishouzhan' as const,
      onRightButtonPress: () => this.push('albumRecyle', { ...this.params, callback: this.refreshData }),
    };
  }

  protected override listLook() {
    const mayRecommend = Boolean(this.list.reply?.set_recommand_auth);
    return {
      rightOpenValue: -actionWidth * (mayRecommend ? 2 : 1),
      renderHiddenItem: (album: SharedAlbumRow) => (
        <View style={styles.actions}>
          <Action
            title="删除"
            glyph="shanchu2"
            color={colours.orange}
            onPress={() => void this.remove(album)}
          />
          {mayRecommend && (
            <Action
              title={isRecommended(album) ? '取消推荐' : '推荐'}
              glyph="tuijian"
              color="#23B5C8"
              onPress={() => void (isRecommended(album) ? this.withdraw(album) : this.recommend(album))}
            />
          )}
        </View>
      ),
    };
  }
}

interface ActionProps {
  title: string;
  glyph: GlyphName;
  color: string;
  onPress(): void;
}

const Action = ({ title, glyph, color, onPress }: ActionProps) => (
  <Touch onPress={onPress} style={[styles.action, { backgroundColor: color }]}>
    <IconFont name={glyph} size={Size(16)} color={colours.white} />
    <Text style={styles.actionText}>{title}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  recommended: { ...text.note, marginTop: 4, color: '#12908A', textAlign: 'center' },
  actions: { ...basestyle.row, flex: 1 },
  action: { width: actionWidth, alignItems: 'center', justifyContent: 'center', gap: 4 },
  actionText: { ...text.note, color: colours.white },
});
