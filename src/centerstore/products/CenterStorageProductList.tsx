import type { ReactNode, Ref } from 'react';
import type { MyListComponent } from '@/ui/list/MyListComponent';
import { MyFlatList } from '@/ui/MyFlatList';
import type { CenterStorageProductRow } from '../records';
import { ProductRow, type ProductLook } from './ProductRow';
import type { ProductSelection } from './ProductSelection';

export const productKey = ({ product_md5 }: CenterStorageProductRow) => product_md5;

interface CenterStorageProductListProps extends ProductLook {
  ref?: Ref<MyListComponent<CenterStorageProductRow>>;
  /** All that are chosen. Whoever owns them redraws this with them. */
  products: ProductSelection;
  /** A product can be taken out. */
  canDelete?: boolean;
  /** Stands above the products and scrolls with them. */
  renderHeader?(): ReactNode;
}

/** The products of a plan. */
export const CenterStorageProductList = ({
  ref,
  products,
  canDelete,
  renderHeader,
  ...look
}: CenterStorageProductListProps) => (
  <MyFlatList
    ref={ref}
    data={products.rows}
    keyExtractor={productKey}
    renderHeader={renderHeader}
    renderRow={(product) => (
      <ProductRow
        {...look}
        product={product}
        products={products}
        onDelete={canDelete ? products.drop : undefined}
      />
    )}
  />
);
