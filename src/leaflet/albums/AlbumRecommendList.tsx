import { Image, StyleSheet, Text } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { AlbumList, type AlbumColumn } from './AlbumList';
import type { AlbumClasses, RecommendClass, SharedAlbumRow } from './records';

interface RecommendParams {
  /** The entry of the menu that leads here. */
  rowData?: { classname?: string };
}

const allClasses: RecommendClass = { recommend_class_name: '全部分类' };
const iconSize = 15;
const iconColor = '#97A2BA';

/** The albums that colleagues of the user's department recommend. */
export class AlbumRecommendList extends AlbumList<RecommendParams> {
  override title = this.params.rowData?.classname || '部门推荐图册';
  protected override endpoint = 'getRecommendDataList';
  private readonly classes = this.loads<AlbumClasses | null>(() => this.api.get('getAlbumClass'));
  private chosen = allClasses;

  protected override columns: AlbumColumn[] = [
    { title: '', flex: 1, draw: (album) => <ClassIcon album={album} /> },
    this.numberOfProducts,
    this.created,
    {
      title: '分类',
      flex: 3,
      draw: ({ recommend_class_name }) => <Text style={text.note}>{recommend_class_name}</Text>,
    },
    {
      title: '操作',
      flex: 3,
      draw: (album) => <RowButton text="分享" filled onPress={() => this.share(album, album)} />,
    },
  ];

  private choose = (albumClass: RecommendClass) => {
    this.chosen = albumClass;
    this.redraw();
    void this.list.filter({ class_id: albumClass.recommend_class_id || undefined });
  };

  private renderClasses = () => {
    const classes = listOf(this.classes.data?.class_info);
    if (!classes.length) return null;
    return (
      <MenuTriggerView
        data={[allClasses, ...classes]}
        label="recommend_class_name"
        currentValue={this.chosen}
        onSelect={this.choose}
        ContextMenuStyle={styles.menu}
        style={styles.trigger}
      >
        <Text numberOfLines={1} style={styles.className}>
          {this.chosen.recommend_class_name}
        </Text>
        <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.white} />
      </MenuTriggerView>
    );
  };

  protected override navBar() {
    return { renderRight: this.renderClasses };
  }
}

/** That of the class, where it has one. */
const ClassIcon = ({ album: { icon_url = '' } }: { album: SharedAlbumRow }) =>
  /^https?:\/\//.test(icon_url) ? (
    <Image source={{ uri: icon_url }} tintColor={iconColor} style={styles.icon} />
  ) : (
    <IconFont name="icon-test3" size={iconSize} color={iconColor} />
  );

const styles = StyleSheet.create({
  menu: { width: 140 },
  trigger: { ...basestyle.horizontal, gap: 4, minHeight: 44, paddingHorizontal: 12 },
  className: { ...text.value, maxWidth: 0.25 * screenWidth, color: colours.white },
  icon: { width: iconSize, height: iconSize },
});
