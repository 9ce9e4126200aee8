import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { tokenInQuery } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { RoundButton } from '@/ui/press/RoundButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { ProductModuleEntry } from './modules';
import { ownProducts } from './ownProducts';
import { ProductPicture } from './ProductPicture';
import type { ProductRow } from './products';

interface ThumbnailParams {
  /** Its `extraInfo` tells what products these are: "newProduct", "custom" for the user's own, or "followList". */
  rowData?: Partial<ProductModuleEntry>;
  queryUrl: string;
}

/** The user's own products have an id of their own. */
type Thumbnail = ProductRow & { id?: number | string };

/** New products, those that the user follows, or his own. */
export class ProductThumbnailList extends ListScreen<
  Thumbnail,
  ThumbnailParams,
  { acting?: Thumbnail['id'] }
> {
  override state: { acting?: Thumbnail['id'] } = {};
  override title = this.params.rowData?.classname ?? '';
  protected override backend = ownProducts;
  protected override searchBox = { placeholder: '搜索关键字名称...' };
  private readonly isOwn = this.params.rowData?.extraInfo === 'custom';

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ searchKey, ...page }) =>
      this.api.get(this.params.queryUrl, { query: searchKey, ...page }, tokenInQuery),
  });

  protected override opened() {
    if (this.title) PluginList.eventCountWithAttributes('product_news', { page: this.title });
  }

  private openProduct = (product: Thumbnail) => {
    const { urls } = this.params;
    if (this.isOwn) return this.push('customProductDetail', { rowData: product });
    this.push('RecommedProDetail', {
      detailUrl: urls?.getProductDetail,
      fromPage: 'proThumbnail',
      productId: product.productid,
      callback: this.refreshData,
    });
  };

  private edit = (product?: Thumbnail) => {
    this.hideActions();
    this.push('addProductInfo', {
      rowData: product,
      callback: this.refreshData,
    });
  };

  private remove = ({ id, productname }: Thumbnail) => {
    this.hideActions();
    return this.run({
      ask: `确认删除“${productname}”？`,
      wait: '删除中',
      send: () => this.api.post('delCustomizeProduct', { id }),
      done: '删除成功',
      then: this.refreshData,
    });
  };

  private hideActions = () => this.setState({ acting: undefined });

  private renderActions = (product: Thumbnail) => (
    <View style={styles.actions}>
      <Touch style={styles.action} onPress={() => this.edit(product)}>
        <Text style={text.tag}>编辑</Text>
      </Touch>
      <Touch style={styles.action} onPress={() => this.remove(product)}>
        <Text style={text.tag}>删除</Text>
      </Touch>
    </View>
  );

  override renderRow = (product: Thumbnail) => {
    const isActing = this.state.acting !== undefined && this.state.acting === product.id;
    const act = () => this.setState({ acting: product.id });
    return (
      <View style={styles.cell}>
        <Touch
          onPress={() => this.openProduct(product)}
          onLongPress={this.isOwn ? act : undefined}
          style={styles.product}
        >
          <ProductPicture product={product} side={pictureSide} />
          <Text numberOfLines={1} style={text.note}>
            {product.productname}
          </Text>
        </Touch>
        {this.isOwn && (
          <Touch aria-label="更多" onPress={act} hitSlop={10} style={styles.more}>
            <IconFont name="gengduo" size={14} color={colours.label} />
          </Touch>
        )}
        {isActing && this.renderActions(product)}
      </View>
    );
  };

  protected override listLook() {
    return { numColumns: 3, contentContainerStyle: [styles.grid, this.isOwn && basestyle.underFloating] };
  }

  /** A tap that nothing else takes hides the actions. */
  private takeTap = () => {
    if (this.state.acting !== undefined) this.hideActions();
    return false;
  };

  protected override renderContent() {
    return (
      <View style={styles.page} onStartShouldSetResponder={this.takeTap}>
        {super.renderContent()}
      </View>
    );
  }

  protected override renderFooter() {
    return this.isOwn && <RoundButton icon="tianjia" label="添加产品" onPress={() => this.edit()} />;
  }
}

const inside = screenWidth - 30;
const pictureSide = 0.3 * inside;

const styles = StyleSheet.create({
  page: { flex: 1 },
  grid: { paddingHorizontal: 6 },
  cell: {
    alignSelf: 'center',
    width: inside / 3,
    marginBottom: 6,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
  product: { alignItems: 'center', gap: 6, paddingHorizontal: 4, paddingVertical: 10 },
  more: {
    position: 'absolute',
    top: 10,
    right: 8,
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: '#FFFFFFCC',
  },
  actions: {
    ...StyleSheet.absoluteFill,
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000066',
  },
  action: {
    width: inside / 4,
    alignItems: 'center',
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: '#F07C1E',
  },
});
