import { Keyboard } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { pending, success } from '@/base/outcome';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { basestyle } from '@/ui/basestyle';
import { FilterRow } from '@/ui/FilterRow';
import { RoundButton } from '@/ui/press/RoundButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { MaterialClass, PublicityItem } from './materials';
import { MaterialRow } from './MaterialRow';

export interface PublicityListParams {
  /** The class of the product centre that led here. Its `extraInfo` has the classes of the materials. */
  rowData?: { classname?: string; extraInfo?: unknown };
}

const all: MaterialClass = { id: '', name: '全部' };

/** The posters, brochures and films of the maker and his areas. */
export class PublicityListIndex extends ListScreen<PublicityItem, PublicityListParams> {
  override title = this.params.rowData?.classname || '宣传资料库';
  private readonly classes = this.params.rowData?.extraInfo as MaterialClass[] | undefined;
  private readonly isMember = this.loads(() =>
    pending(async () => success(isTokenLogin(await readMainToken()))),
  );

  list = this.paged<{ searchKey: string; classid: MaterialClass['id'] }>({
    size: 20,
    query: { searchKey: '', classid: '' },
    load: ({ searchKey: query, classid, ...page }) =>
      this.api.get('getPublicizeList', { query, classid, ...page }),
  });

  protected override opened() {
    const { classname: page } = this.params.rowData ?? {};
    if (page) PluginList.eventCountWithAttributes('product_news', { page });
    this.listen('refreshHomeLogin', () => {
      void this.isMember.reload();
      void this.list.reload();
    });
  }

  private go = (route: 'publicityDetails' | 'creactProfiles', rowData?: PublicityItem) => {
    Keyboard.dismiss();
    this.push(route, {
      rowData,
      extraInfo: this.classes,
      callback: this.refreshData,
    });
  };

  private remove = ({ id }: PublicityItem) =>
    this.run({
      ask: { text: '您是否确认删除该产品？', cancel: '关闭' },
      wait: '删除中…',
      send: () => this.api.get('delPublicize', { id }, { changes: true }),
      done: '删除成功',
      then: this.refreshData,
      otherwise: () => this.list.reloadShown(),
    });

  protected override renderHeader() {
    return (
      <FilterRow
        list={this.list}
        needsKey
        options={this.classes && [all, ...this.classes]}
        field="classid"
        keeps="id"
      />
    );
  }

  protected override listLook() {
    return { contentContainerStyle: basestyle.underFloating };
  }

  override renderRow = (material: PublicityItem) => (
    <MaterialRow
      material={material}
      onPress={() => this.go('publicityDetails', material)}
      onEdit={() => this.go('creactProfiles', material)}
      onRemove={() => this.remove(material)}
    />
  );

  protected override renderFooter() {
    return (
      this.isMember.data && (
        <RoundButton icon="add-to" label="新增资料" onPress={() => this.go('creactProfiles')} />
      )
    );
  }
}
