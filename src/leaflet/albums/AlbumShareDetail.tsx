import { StyleSheet } from 'react-native';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { ListScreen } from '@/ui/screen/ListScreen';
import { AlbumProductCell } from './AlbumProductCell';
import type { AlbumProductRow, SharedAlbumRow } from './records';

interface AlbumDetailReply {
  productList?: AlbumProductRow[];
}

/** The products of a saved album. */
export class AlbumShareDetail extends ListScreen<AlbumProductRow, Pick<SharedAlbumRow, 'id'>> {
  override title = '电子图册产品详情';
  list = this.paged<{}, AlbumDetailReply | null>({
    load: () => this.api.get('getShareDataDetail', { id: this.params.id }, tokenInQuery),
    rows: (reply) => reply?.productList,
  });

  protected override pageStyle() {
    return { backgroundColor: colours.white };
  }

  protected override listLook() {
    return { numColumns: 3, contentContainerStyle: styles.grid };
  }

  renderRow = (product: AlbumProductRow) => {
    const { urls } = this.params;
    const open = () =>
      this.visit('RecommedProDetail', {
        urls,
        detailUrl: urls?.getProductDetail,
        fromPage: 'shareDataDetail',
        productId: product.productid,
      });
    return <AlbumProductCell product={product} onPress={open} />;
  };
}

const styles = StyleSheet.create({ grid: { padding: 10 } });
