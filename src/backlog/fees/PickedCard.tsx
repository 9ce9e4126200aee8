import { ProductCard } from '@/stock/parts';
import { feeColumns } from '../columns';
import { AgeLine } from './AgeLine';
import type { JiyaFeeProduct } from './fees';
import { amountOf } from './products';

/** A product of an application. */
export const PickedCard = ({ product }: { product: JiyaFeeProduct }) => (
  <ProductCard
    {...feeColumns}
    product={product}
    figure={`数量：${amountOf(product)}`}
    above={<AgeLine {...product} />}
  />
);
