import { StyleSheet, Text } from 'react-native';
import { ProductPicture } from '@/product/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { isCode, type Code } from '../kit/records';

export interface LeafletProduct {
  id: Code;
  productName?: string;
  piclist?: string[] | null;
}

interface ProductChoiceParams {
  /** Is marked. */
  selProduct?: LeafletProduct;
  callback?(product: LeafletProduct): void;
}

/** Lets the user choose the product whose pictures a leaflet gets. */
export class MicroLeafletChooseFromProduct extends ListScreen<LeafletProduct, ProductChoiceParams> {
  override title = '选择产品';
  override searchBox = { placeholder: '产品名称' };
  protected override backend = 'microLeaflet' as const;

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ pagesize: pageSize, ...query }) => this.api.get('getProductList', { ...query, pageSize }),
  });

  private choose = (product: LeafletProduct) => {
    if (!product.piclist?.length) return this.tell('该产品暂无图片');
    this.params.callback?.(product);
    this.back();
  };

  renderRow = (product: LeafletProduct) => {
    const isChosen = isCode(this.params.selProduct?.id, product.id);
    return (
      <Touch onPress={() => this.choose(product)} style={styles.row}>
        <ProductPicture product={{ picurl: product.piclist?.[0] ?? '' }} side={64} />
        <Text style={styles.name}>{product.productName}</Text>
        {isChosen && <IconFont name="choosed" size={18} color={colours.blue} />}
      </Touch>
    );
  };
}

const styles = StyleSheet.create({
  row: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 10,
    padding: 8,
  },
  name: { ...text.body, flex: 1 },
});
