import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { DoorPicture } from './DoorPicture';
import { encyclopedia, productIntro, type EncyclopediaProduct, type Kind } from './encyclopedia';
import { TopSwichView } from './TopSwichView';

/** What the user chose in the filter; empty texts for what may be anything. */
type Chosen = Partial<Record<'menleixh' | 'menkuanghd' | 'biaomianfs', string>>;

interface ProductsListParams {
  url: string;
  title: string;
  /** A label or a type of the catalogue, or what was chosen in the filter. */
  searchData: Kind | Chosen;
  typeArr: Kind[];
}

const filters = ['menleixh', 'menkuanghd', 'biaomianfs'] as const;

/** The products of a label or a type, or those that the filter found. */
export class ProductsList extends ListScreen<EncyclopediaProduct, ProductsListParams> {
  override title = this.params.title;
  protected override backend = encyclopedia;

  list = this.paged<{ searchData: Kind | Chosen }>({
    query: { searchData: this.params.searchData },
    load: ({ searchData, ...page }) => this.api.get(this.params.url, { ...searchData, ...page }),
  });

  private showType = (index: number) => {
    const type = this.params.typeArr[index]!;
    this.title = type.name;
    void this.list.search({ searchData: type });
  };

  private takeBack = (filter: keyof Chosen) =>
    void this.list.search({ searchData: { ...this.list.query.searchData, [filter]: '' } });

  private renderFilters() {
    const searchData = this.list.query.searchData as Chosen;
    const chosen = filters.filter((filter) => searchData[filter]);
    if (!chosen.length) return null;
    return (
      <View style={styles.filters}>
        {chosen.map((filter) => (
          <View key={filter} style={styles.filter}>
            <Text numberOfLines={1} style={styles.value}>
              {searchData[filter]}
            </Text>
            <Touch hitSlop={8} onPress={() => this.takeBack(filter)} aria-label={`取消${searchData[filter]}`}>
              <IconFont name="guanbi" size={14} color={colours.faint} />
            </Touch>
          </View>
        ))}
      </View>
    );
  }

  protected override renderHeader() {
    const { name } = this.list.query.searchData as Partial<Kind>;
    const { typeArr } = this.params;
    return (
      <>
        <TopSwichView
          typeArr={typeArr}
          section={typeArr.findIndex((type) => type.name === name)}
          changeSelection={this.showType}
        />
        {this.renderFilters()}
      </>
    );
  }

  override renderRow = (product: EncyclopediaProduct) => (
    <Touch style={styles.row} onPress={() => this.push('productsDetail', { url: product.detail_url })}>
      <DoorPicture pic={product.pic} style={styles.picture} />
      <View style={styles.texts}>
        <Text style={text.body}>{product.productname}</Text>
        <Text style={text.label}>{productIntro(product)}</Text>
      </View>
    </Touch>
  );

  protected override listLook() {
    return { contentContainerStyle: { paddingTop: 10 } };
  }
}

const styles = StyleSheet.create({
  filters: { ...basestyle.row, gap: 10, padding: 10, paddingBottom: 0 },
  filter: {
    ...basestyle.horizontal,
    width: (screenWidth - 40) / 3,
    gap: 4,
    height: 32,
    paddingHorizontal: 8,
    borderRadius: 3,
    backgroundColor: colours.white,
  },
  value: { ...text.value, flex: 1 },
  row: { ...basestyle.card, ...basestyle.row, gap: 10, marginBottom: 10, padding: 10 },
  picture: { width: 105, height: 140 },
  texts: { flex: 1, gap: 8 },
});
