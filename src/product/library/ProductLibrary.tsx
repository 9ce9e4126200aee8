import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { afterLogin } from '@/base/nav/loginGuard';
import { pending } from '@/base/outcome';
import { checkLogin } from '@/base/tools/tokens';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { requireLogin } from '@/kit/requireLogin';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PagedListView } from '@/ui/list/PagedListView';
import { LoadingViews } from '@/ui/LoadingViews';
import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { Touch } from '@/ui/press/Touch';
import { PagedScreen } from '@/ui/screen/PagedScreen';
import { text } from '@/ui/text';
import { allBases } from './bases';
import { ClassTree } from './ClassTree';
import type { ProductClass, ProductModuleEntry } from './modules';
import { hasFilter, ProductFilterModal, type ProductFilter } from './ProductFilterModal';
import { ProductPicture } from './ProductPicture';
import { pickForAlbum, type AlbumChange, type ProductCallback, type ProductRow } from './products';

interface LibraryParams {
  rowData?: Pick<ProductModuleEntry, 'classname'>;
  /** Belongs to the address of the products. */
  urlVersion?: string;
  /** The library with bases, a filter, and the list for the next album. */
  isNew?: boolean;
  /** The production bases, with the entry for all of them. */
  baseData?: string[];
}

interface LibraryQuery extends ProductFilter {
  searchKey: string;
  isnew: boolean;
  is_hit_product: boolean;
  /** The chosen class: the root at first, and none where the user takes his choice back. */
  classid?: ProductClass['id'];
  base: string;
}

/** The servers know no name for all bases. */
const nameOf = (base: string) => (base === allBases ? '' : base);

/** The products of the maker by class. */
export class ProductLibrary extends PagedScreen<ProductRow, LibraryParams> {
  /** Who comes back from the albums for more products brings no parameters. */
  private readonly start = this.params;
  private readonly isNew = Boolean(this.start.isNew);
  private readonly root = this.isNew ? 39 : 1;
  override title = this.start.rowData?.classname || '产品库';
  protected override searchBox = { placeholder: '搜索关键字名称...', style: { flex: 1, margin: 0 } };

  private readonly filterPanel = createRef<ProductFilterModal>();
  /** The classes below the root, by base. */
  private readonly trees = new Map<string, ProductClass[]>();
  private readonly album = this.loads<AlbumChange>(() => this.api.get('countTempShare'), {
    later: !this.isNew,
    forgets: true,
  });

  list = this.paged<LibraryQuery>({
    size: 20,
    query: { searchKey: '', isnew: false, is_hit_product: false, classid: this.root, base: allBases },
    load: (page) => this.loadPage(page),
  });

  protected override get endpoints() {
    return this.start.urls;
  }

  protected override opened() {
    PluginList.eventCountWithAttributes('product_news', { page: this.isNew ? '新产品库' : '产品库' });
    if (!this.isNew) return;
    this.listen('refreshHomeLogin', () => checkLogin((loggedIn) => loggedIn && this.loadMarks()));
    this.listen('outdated', () => void this.album.reload());
  }

  /** The first products of a base come with its classes, so that both are always of the same one. */
  private loadPage = ({ page, pagesize, ...query }: LibraryQuery & { page: number; pagesize: number }) =>
    pending(async () => {
      const { searchKey, base, isnew, is_hit_product, classid, ...filter } = query;
      if (!this.trees.has(base)) {
        const roots = await this.api.get<ProductClass[] | null>(
          'productClassifyNew',
          { productBase: nameOf(base) },
          tokenInQuery,
        );
        if (!roots.ok) return roots;
        const root = roots.data?.find(({ id }) => Number(id) === this.root);
        this.trees.set(base, listOf(root?.children));
      }
      return this.api.get(
        (this.endpoints?.productList ?? '') + (this.start.urlVersion ?? ''),
        {
          query: searchKey,
          classid,
          page,
          pagesize,
          isnew: Number(isnew),
          is_hit_product: Number(is_hit_product),
          base: nameOf(base),
          ...filter,
        },
        tokenInQuery,
      );
    });

  /** What is on the list for the next album belongs to the user. */
  private loadMarks() {
    void this.album.reload();
    void this.refreshData();
  }

  private chooseBase = (base: string) => {
    if (base === this.list.query.base) return;
    this.trees.delete(base);
    // The page itself shows that it loads.
    this.list.query = { ...this.list.query, base, classid: this.root };
    void this.list.reload();
  };

  private chooseClass = (id: ProductClass['id']) =>
    void this.list.search({ classid: id === this.list.query.classid ? undefined : id });

  private openFilter = () => this.filterPanel.current?.show(this.list.query, this.applyFilter);

  private applyFilter = ({ doorframe, colors, surfacemode, surfacecode }: ProductFilter) =>
    void this.busy.during(this.list.search({ doorframe, colors, surfacemode, surfacecode }), '筛选中');

  private showPicked(id: ProductRow['productid'], { handelType, ...album }: AlbumChange) {
    if (album.count !== undefined) this.album.set(album);
    this.list.update((rows) =>
      rows.map((row) => (row.productid === id ? { ...row, is_pick_share: handelType === 'add' } : row)),
    );
  }

  private pick = async ({ productid, is_pick_share }: ProductRow) => {
    if (!(await requireLogin())) return;
    const handelType = is_pick_share ? 'cancel' : 'add';
    const word = is_pick_share ? '移除' : '添加';
    await this.run({
      wait: '',
      send: () => pickForAlbum(this.api, productid, handelType),
      done: `${word}成功！`,
      failed: (reason) => `${word}失败！${reason}`,
      then: (album) => this.showPicked(productid, { ...album, handelType }),
    });
  };

  /** What the screens behind the library are opened with. */
  private paramsFor(productId: ProductRow['productid']) {
    const callback: ProductCallback = (kind, info = {}) => {
      if (kind === 'changeSel') this.showPicked(productId, info);
      if (kind !== 'refreshData') return;
      this.album.set(info);
      void this.refreshData();
    };
    const urls = this.endpoints;
    return { urls, detailUrl: urls?.getProductDetail, fromPage: 'productLibrary', productId, callback };
  }

  private openAlbum = () => afterLogin(() => this.visit('tempStorageAlbum', this.paramsFor('')));

  protected override renderNavBar() {
    if (!this.isNew) return super.renderNavBar();
    return (
      <NavBarSelBase
        goback={this.leave}
        title={this.title}
        baseData={this.start.baseData ?? [allBases]}
        selBase={this.list.query.base}
        onSelect={this.chooseBase}
        rightText={hasFilter(this.list.query) ? '取消筛选' : '筛选'}
        onRightPress={this.openFilter}
      />
    );
  }

  private renderToggle(name: 'isnew' | 'is_hit_product', title: string) {
    const isOn = this.list.query[name];
    const color = isOn ? colours.link : colours.label;
    return (
      <Touch
        role="checkbox"
        aria-checked={isOn}
        onPress={() => void this.list.search({ [name]: !isOn })}
        style={styles.toggle}
      >
        <IconFont name={isOn ? 'check-circle-fill' : 'xuankuang'} size={Size(15)} color={color} />
        <Text style={[text.value, { color }]}>{title}</Text>
      </Touch>
    );
  }

  protected override renderHeader() {
    return (
      <View style={styles.search}>
        {this.renderToggle('isnew', '新品')}
        {this.renderToggle('is_hit_product', '爆款')}
        {super.renderHeader()}
      </View>
    );
  }

  private renderProduct = (product: ProductRow) => (
    <Touch
      holdsButtons
      onPress={() => this.push('RecommedProDetail', this.paramsFor(product.productid))}
      style={styles.cell}
    >
      <ProductPicture product={product} side={pictureSide} />
      <View style={styles.name}>
        <Text numberOfLines={1} style={styles.nameText}>
          {product.productname}
        </Text>
        {this.isNew && (
          <Touch
            hitSlop={10}
            onPress={() => this.pick(product)}
            aria-label={product.is_pick_share ? '移除图册' : '加入图册'}
          >
            <IconFont
              name={product.is_pick_share ? 'minus-circle' : 'plus-circle'}
              size={Size(18)}
              color={product.is_pick_share ? '#FF5454' : '#BCC6D3'}
            />
          </Touch>
        )}
      </View>
    </Touch>
  );

  protected override renderList() {
    const { list } = this;
    return (
      <View style={styles.body}>
        <ClassTree
          classes={this.trees.get(list.query.base) ?? []}
          chosen={list.query.classid}
          onPress={this.chooseClass}
        />
        <View style={styles.panel}>
          <PagedListView
            list={list}
            renderRow={this.renderProduct}
            numColumns={2}
            width={panelWidth}
            contentContainerStyle={styles.products}
          />
          {this.isNew && (
            <Touch onPress={this.openAlbum} style={styles.album} aria-label="电子图册">
              <IconFont name="gouwuche1" size={24} color={colours.white} />
              <Text style={styles.count}>{this.album.data?.count ?? 0}</Text>
            </Touch>
          )}
        </View>
      </View>
    );
  }

  protected override renderContent() {
    const hasTree = this.trees.has(this.list.query.base);
    return (
      <>
        {hasTree
          ? super.renderContent()
          : this.renderLoadable(this.list, () => LoadingViews.loadingContent())}
        {this.isNew && <ProductFilterModal ref={this.filterPanel} url={this.endpoints?.dropDown ?? ''} />}
      </>
    );
  }
}

const panelWidth = 0.7 * screenWidth;
const pictureSide = 0.4 * panelWidth;

const styles = StyleSheet.create({
  search: { ...basestyle.horizontal, gap: 10, minHeight: 45, padding: 6, paddingLeft: 10 },
  toggle: { ...basestyle.horizontal, gap: 3, minHeight: 36 },
  body: { ...basestyle.row, flex: 1 },
  panel: { width: panelWidth, backgroundColor: colours.white },
  products: { padding: 4, paddingTop: 12, paddingBottom: 80 },
  cell: { alignItems: 'center', gap: 6, marginBottom: 16 },
  name: { ...basestyle.horizontal, width: pictureSide, gap: 4 },
  nameText: { ...text.note, flex: 1, color: colours.ink },
  album: {
    position: 'absolute',
    right: 14,
    bottom: 30,
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  count: {
    ...text.tag,
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 20,
    paddingHorizontal: 5,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colours.red,
    textAlign: 'center',
  },
});
