import { Screen } from '@/ui/screen/Screen';
import { HandlingProductList } from './HandlingProductList';
import type { AddedProducts } from './products';

/** The products that a new application has so far. */
export class AddedBox extends Screen<{ productsNum: number; products: AddedProducts }> {
  override title = `已添加（${this.params.productsNum}）`;

  protected override renderContent() {
    return <HandlingProductList data={this.params.products} />;
  }
}
